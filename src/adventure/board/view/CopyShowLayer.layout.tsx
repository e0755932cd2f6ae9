import { Align, at, Clips, clip, Label, Sprite } from '#engine';
import { Cover } from '../../../ui/boxes/Cover';
import { Picture, Text } from '../../../ui/look';
import { copyId } from '../../stages/places';
import { CopyShowLayer as BannerLogic } from './CopyShowLayer';

const arrive = clip(
  'CopyShowLayer',
  { 0: { opacity: 0 }, 0.25: { opacity: 255 } },
  {
    below: {
      band: { 0: { scaleY: 0 }, 0.3: { scaleY: 1, ease: 'quadOut' } },
      icon: { 0.15: { scale: 0 }, 0.55: { scale: 1, ease: 'backOut' } },
      title: { 0.2: { x: -120, opacity: 0 }, 0.6: { x: 0, opacity: 255, ease: 'quadOut' } },
      content: { 0.35: { x: 120, opacity: 0 }, 0.75: { x: 0, opacity: 255, ease: 'quadOut' } },
    },
  },
);
const leave = clip('CopyShowLayer2', { 0: { opacity: 255 }, 0.5: { opacity: 0 } });

/** By the number that the banner gives the board: the trial's comes first, and elite ones show their boss. */
const ICONS = Array.from({ length: 18 }, (_, place) => `Copy/place${place}`);
for (const chapter of [1, 2, 3]) {
  for (const place of [3, 6, 9]) {
    const elite = 100 + copyId(chapter, place);
    ICONS[elite - 10] = `newStageCopy/boss_${elite}`;
  }
}

/** Names the board when the player comes to it. */
export function Banner() {
  return (
    <node name="CopyShowLayer" width={960} height={640}>
      <BannerLogic
        frameList={ICONS}
        titleLabel={at('title', Label)}
        contentLabel={at('content', Label)}
        icon={at('icon', Sprite)}
        bg={at('bg', Sprite)}
        clips={at('.', Clips)}
      />
      <Align left={0} right={0} top={0} bottom={0} />
      <Clips clips={[arrive, leave]} />
      <node name="bg">
        <Sprite image="Copy/zhanchang1" />
        <Cover />
      </node>
      <Picture name="band" image="ui/veil" width={1800} height={250} />
      <Picture name="icon" y={124} width={120} height={120} />
      <Text name="title" look="title" size={46} y={24} width={800} height={64} />
      <Text name="content" look="light" size={24} y={-54} width={760} height={80} />
    </node>
  );
}
