import { at, type NodeAttributes } from '#engine';
import { MEitem } from '../../../ui/cells/MEitem';
import { IconLayout } from '../../../ui/cells/MEitem.prefab';
import { FilteredCard, listFields } from './FilteredList.layout';
import { mainPetBG as MainPetBG } from './mainPetBG';
import { petKinds } from './pet-kinds';
import { PetIcon, petTableViewCell as PetRow } from './petTableViewCell';
import { rightPetBoxBG } from './rightPetBoxBG';
import { rightUpBoxBG } from './rightUpBoxBG';

const SCENE = '/Canvas/PetScene';

export function MonsterList(place: NodeAttributes) {
  return (
    <FilteredCard
      name="mainPetBG"
      kinds={petKinds}
      row={<PetRow prefabItem={at(`${SCENE}/mainPetBG/cell`)} sceneNode={at(`${SCENE}/mainPetBG`)} />}
      {...place}
    >
      <MainPetBG
        {...listFields}
        rightPetBoxBG={at(`${SCENE}/rightPetBoxBG`, rightPetBoxBG)}
        rightUpBoxBG={at(`${SCENE}/rightUpBoxBG`, rightUpBoxBG)}
      />
      <node name="cell" active={false} width={98} height={105}>
        <PetIcon MEitem={at('MEitem', MEitem)} />
        <IconLayout size={92} y={4} />
      </node>
    </FilteredCard>
  );
}
