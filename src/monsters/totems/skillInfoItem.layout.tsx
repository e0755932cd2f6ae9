import { at, type NodeAttributes, Sprite } from '#engine';
import { Picture } from '../../ui/look';
import { skillInfoItem as SkillInfoItem } from './skillInfoItem';

/** The icon of a set bonus, to be filled with `initData`. */
export function SetBonus({ size = 64, ...place }: NodeAttributes & { size?: number }) {
  return (
    <node name="skillInfoItem" width={size} height={size} {...place}>
      <Sprite />
      <SkillInfoItem icon={at('icon', Sprite)} frame={['ui/frame_6', 'ui/frame_0']} />
      <Picture name="icon" width={size * 0.72} height={size * 0.72} />
    </node>
  );
}
