import { Align, at, Clips, clip, Label, Sprite } from '#engine';
import { Cover } from '../../../ui/boxes/Cover';
import { Picture, Text } from '../../../ui/look';
import { CopyShowLayer as BannerLogic } from './CopyShowLayer';

const arrive = clip(
  'CopyShowLayer',
  { 0: { opacity: 0 }, 0.3: { opacity: 255 } },
  { below: { words: { 0: { y: 30, opacity: 0 }, 0.6: { y: 0, opacity: 255, ease: 'quadOut' } } } },
);
const leave = clip('CopyShowLayer2', { 0: { opacity: 255 }, 0.5: { opacity: 0 } });

/** Names the board when the player comes to it. */
export function Banner() {
  return (
    <node name="CopyShowLayer" width={960} height={640}>
      <BannerLogic
        frameList={['ui_SeneBtn/adventure']}
        titleLabel={at('words/title', Label)}
        contentLabel={at('words/content', Label)}
        icon={at('words/icon', Sprite)}
        bg={at('bg', Sprite)}
        clips={at('.', Clips)}
      />
      <Align left={0} right={0} top={0} bottom={0} />
      <Clips clips={[arrive, leave]} />
      <node name="bg">
        <Sprite image="Copy/zhanchang1" />
        <Cover />
      </node>
      <node name="words">
        <Picture name="icon" y={110} />
        <Text name="title" look="title" size={46} y={20} width={800} height={64} />
        <Text name="content" look="light" size={24} y={-50} width={760} height={80} />
      </node>
    </node>
  );
}
