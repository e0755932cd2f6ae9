import { Arrange, at, Button, call, type NodeAttributes, Sprite } from '#engine';
import monster from '../../../ui/cells/MCItem.prefab';
import { Picture } from '../../../ui/look';
import { MonsterChooseLayer } from '../../../ui/monsters/MonsterChooseLayer';
import { ChooseMonsterSkillItem } from './ChooseMonsterSkillItem';
import { MaterialSlots } from './MaterialSlots';

const SIZE = 72;

/** The places for monsters that are given away; the layout has a `MaterialTemplate` and the popup to choose from. */
export function Materials(place: NodeAttributes) {
  return (
    <node height={SIZE} {...place}>
      <MaterialSlots
        prefabItem={at('/material')}
        monsterChooseLayer={at('/monsterChooseLayer', MonsterChooseLayer)}
      />
      <Arrange gapX={12} fits />
    </node>
  );
}

/** What the places are copies of. */
export function MaterialTemplate() {
  return (
    <node name="material" active={false} width={SIZE} height={SIZE}>
      <Sprite image="ui/box_dark" />
      <ChooseMonsterSkillItem mcItem={at('MCItem')} />
      <Button click={[call(ChooseMonsterSkillItem, 'onClick')]} />
      <Picture image="ui/plus" width={36} height={36} />
      {monster}
    </node>
  );
}
