import { at, Clips, clip, Sprite } from '#engine';
import { BuffTextPrefab as BuffText, SCALE } from './BuffTextPrefab';

const pop = clip('pop', {
  0: { opacity: 0, scale: 0.4 },
  0.15: { opacity: 255, scale: SCALE, ease: 'backOut' },
  0.8: { opacity: 255 },
  1: { opacity: 0 },
});

export default (
  <node name="BuffTextPrefab">
    <BuffText sp={at('sign', Sprite)} ani={at('sign', Clips)} />
    <node name="sign" anchorY={0} y={8}>
      <Sprite />
      <Clips clips={[pop]} />
    </node>
  </node>
);
