import { at, Clips, clip, Sprite } from '#engine';
import { BuffTextPrefab as BuffText } from './BuffTextPrefab';

const pop = clip('pop', {
  0: { opacity: 0, scale: 0.4, y: 74 },
  0.15: { opacity: 255, scale: 0.75, ease: 'backOut' },
  0.8: { opacity: 255, y: 88 },
  1: { opacity: 0, y: 96 },
});

export default (
  <node name="BuffTextPrefab">
    <BuffText sp={at('.', Sprite)} ani={at('.', Clips)} />
    <Sprite />
    <Clips clips={[pop]} />
  </node>
);
