import { at, Button, call, Label, type NodeAttributes, Spine, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { monsterSkillBtn as MonsterSkillBtn } from './monsterSkillBtn';

export function SkillButton({ size = 76, ...place }: NodeAttributes & { size?: number }) {
  return (
    <node name="monsterSkillBtn" width={size} height={size} {...place}>
      <Button click={[call(MonsterSkillBtn, 'onBtnClick')]} />
      <MonsterSkillBtn
        head={at('head', Sprite)}
        Lv={at('level', Label)}
        mark={at('sprite')}
        skeleton={at('risen', Spine)}
      />
      <Picture name="head" width={size} height={size} />
      <Picture name="sprite" image="ui/select_frame" active={false} width={size + 10} height={size + 10} />
      <Text name="level" look="picture" size={18} y={-size * 0.38} width={size} height={24} />
      <node name="risen" active={false} scale={0.5}>
        <Spine path="Spine/monster_level/monster_level" />
      </node>
    </node>
  );
}
