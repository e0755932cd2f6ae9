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
    below: { hand: { 0: { x: 54, y: -60 }, 0.4: { x: 40, y: -44 }, 0.8: { x: 54, y: -60 } } },
  },
);

/** The skip button lies at the left edge, where the tutorial has nothing to tap. */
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
    <node name="ring" active={false} width={160} height={160}>
      <node name="circle">
        <Sprite image="guide/ring" />
        <Clips clips={[beckon]} playOnShow />
        <Picture name="hand" image="guide/hand" x={54} y={-60} />
      </node>
    </node>
    <TextButton
      name="skipBtn"
      tone="clay"
      y={70}
      width={84}
      height={46}
      size={18}
      textKey="AutoTrans.3001013"
    >
      <Align left={2} />
    </TextButton>
  </node>
);
