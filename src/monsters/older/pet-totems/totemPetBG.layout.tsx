import { Arrange, at, call, type NodeAttributes, prefab } from '#engine';
import { playerInfomation } from '../../../home/player/playerInfomation';
import { PictureButton, Text } from '../../../ui/look';
import { FilteredCard, listFields } from '../pets/FilteredList.layout';
import { mainPetBG } from '../pets/mainPetBG';
import { totemKinds } from './totem-kinds';
import { totemBottomBG } from './totemBottomBG';
import { totemPetBG as TotemPetBG } from './totemPetBG';
import { totemTableViewCell as Row } from './totemTableViewCell';

const SCENE = '/Canvas/PetScene';

export function TotemList(place: NodeAttributes) {
  return (
    <FilteredCard
      name="totemPetBG"
      active={false}
      kinds={totemKinds}
      row={[
        <Row prefabItem={prefab('prefabs/totemItem')} sceneNode={at(`${SCENE}/totemPetBG`)} />,
        <Arrange gapX={4} />,
      ]}
      {...place}
    >
      <TotemPetBG
        {...listFields}
        mainPetBG={at(`${SCENE}/mainPetBG`, mainPetBG)}
        totemBottomBG={at(`${SCENE}/totemBottomBG`, totemBottomBG)}
        playerInfomation={at(`${SCENE}/playerInfomation`, playerInfomation)}
      />
      <PictureButton
        name="help"
        image="ui/button_round"
        x={-40}
        y={192}
        width={44}
        height={44}
        click={call(TotemPetBG, 'open_totem_box')}
      >
        <Text look="button" text="?" size={22} y={2} width={30} height={30} />
      </PictureButton>
    </FilteredCard>
  );
}
