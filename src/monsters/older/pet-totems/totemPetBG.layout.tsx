/*
 * Lays out the card with the free totems: the filtered list, its rows and a button for help. The
 * list's component is tied to the monsters, the board of worn totems and the player's information,
 * which it updates when replies come in.
 */
import { at, call, type NodeAttributes } from '#engine';
import { playerInfomation } from '../../../home/player/playerInfomation';
import { TotemLayout } from '../../../ui/cells/totemItem.prefab';
import { PictureButton, Text } from '../../../ui/look';
import { FilteredCard, listFields } from '../pets/FilteredList.layout';
import { mainPetBG } from '../pets/mainPetBG';
import { totemKinds } from './totem-kinds';
import { totemBottomBG } from './totemBottomBG';
import { totemPetBG as TotemPetBG } from './totemPetBG';
import { totemTableViewCell as Row } from './totemTableViewCell';

const SCENE = '/Canvas/PetScene';

export function TotemList(place: NodeAttributes) {
  // The inactive `TotemLayout` is what `prefabItem` of the rows points to, so it must stay here
  // under that name. Through `sceneNode` a tapped row finds the list's component.
  return (
    <FilteredCard
      name="totemPetBG"
      active={false}
      kinds={totemKinds}
      row={<Row prefabItem={at(`${SCENE}/totemPetBG/totemItem`)} sceneNode={at(`${SCENE}/totemPetBG`)} />}
      {...place}
    >
      <TotemPetBG
        {...listFields}
        mainPetBG={at(`${SCENE}/mainPetBG`, mainPetBG)}
        totemBottomBG={at(`${SCENE}/totemBottomBG`, totemBottomBG)}
        playerInfomation={at(`${SCENE}/playerInfomation`, playerInfomation)}
      />
      <TotemLayout active={false} size={98} />
      <PictureButton
        name="help"
        image="ui/button_round"
        x={-36}
        y={213}
        width={44}
        height={44}
        click={call(TotemPetBG, 'open_totem_box')}
      >
        <Text look="button" text="?" size={22} y={2} width={30} height={30} />
      </PictureButton>
    </FilteredCard>
  );
}
