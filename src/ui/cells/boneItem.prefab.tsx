/*
 * Builds a standing monster with its health, level and role above it, for `boneItem` to fill.
 */
import { at, Label, ProgressBar, Spine, Sprite } from '#engine';
import { Bar, Picture, Text } from '../look';
import { boneItem as BoneItem } from './boneItem';

/**
 * `initData` moves `hpBar` as a whole to the monster's height, so its children keep their places.
 * The bar is white because its filling is coloured by health.
 */
export default (
  <node name="boneItem" width={120} height={140}>
    <BoneItem
      bone={at('bone', Spine)}
      hpBar={at('hpBar')}
      progressBar={at('hpBar/bar', ProgressBar)}
      barSp={at('hpBar/bar/bar', Sprite)}
      posIcon={at('hpBar/position', Sprite)}
      label={at('hpBar/level', Label)}
    />
    <node name="bone">
      <Spine />
    </node>
    <node name="hpBar">
      <Bar name="bar" tone="white" x={8} width={90} height={18} />
      <Text name="level" look="picture" size={16} x={10} y={18} width={80} height={22} />
      <Picture name="position" x={-42} y={4} width={34} height={34} />
    </node>
  </node>
);
