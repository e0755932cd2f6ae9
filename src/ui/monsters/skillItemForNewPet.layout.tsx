import { at, Button, type Call, call, Label, type NodeAttributes, Sprite } from '#engine';
import { Picture, Text } from '../look';
import { skillItemForNewPet as SkillItemForNewPet } from './skillItemForNewPet';

/** The icon of a skill, to be filled with `setIdAndLevel`. A tap tells about it, unless the screen has other plans. */
export function SkillItem({
  size = 80,
  click = call(SkillItemForNewPet, 'onClick'),
  ...place
}: NodeAttributes & { size?: number; click?: Call }) {
  return (
    <node name="skillItem" width={size} height={size} {...place}>
      <SkillItemForNewPet icon={at('icon', Sprite)} lvLabel={at('level', Label)} />
      <Button click={[click]} />
      <Picture name="icon" width={size} height={size} />
      <Text name="level" look="picture" y={-size * 0.4} width={size} height={26} />
    </node>
  );
}
