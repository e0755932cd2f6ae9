import { Align, at, Clips, clip, Label, Sprite } from '#engine';
import { Picture, Text, TextButton } from '../ui/look';
import { aniMaskLayer as AniMaskLayer } from './aniMaskLayer';
import { GuideLayer } from './GuideLayer';

/** The ring breathes, and the hand taps. */
const beckon = clip(
  'beckon',
  { 0: { scale: 1 }, 0.4: { scale: 1.12 }, 0.8: { scale: 1 } },
  {
    loop: true,
    below: { hand: { 0: { x: 44, y: -52 }, 0.4: { x: 30, y: -36 }, 0.8: { x: 44, y: -52 } } },
  },
);

/** The skip button lies in the middle of the upper edge, where no screen has anything to tap. */
export default (
  <node name="guideLayer" width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <GuideLayer
      maskLayer={at('maskLayer', AniMaskLayer)}
      ringNode={at('ring')}
      tipsLabel={at('tips', Label)}
      skipBtn={at('skipBtn')}
    />
    <node name="maskLayer" active={false} width={100} height={100}>
      <Sprite image="guide/highlight" />
      <AniMaskLayer />
    </node>
    <Text name="tips" look="picture" />
    <node name="ring" active={false}>
      <Sprite image="guide/ring" />
      <Clips clips={[beckon]} playOnShow />
      <Picture name="hand" image="guide/hand" x={44} y={-52} />
    </node>
    <TextButton name="skipBtn" tone="clay" width={110} height={46} size={18} textKey="AutoTrans.3001013">
      <Align top={4} />
    </TextButton>
  </node>
);
