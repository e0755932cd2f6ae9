import { at, type NodeAttributes, RichText, type TextKey } from '#engine';
import { slideBtn } from '../../ui/controls/slideBtn';
import { SlideSwitch } from '../../ui/controls/slideBtn.layout';
import { TotemOrder } from '../../ui/lists/drop-downs';
import { Box, Text } from '../../ui/look';
import { totemPlaces } from '../totems/totemItemPos.layout';
import { totemQualities } from '../totems/totemLevelUpSxRect';
import { TotemViews as Views } from './TotemViews';

const places: TextKey[] = [
  'PetScene.qbu',
  ...totemPlaces.map((place): TextKey => [`${place}`, `${place}`, `${place}`]),
];

/** What the tab of the totems has besides: in the column of tabs at `column`, and above the list at `list`. */
export function TotemViewChoices({
  column,
  list,
  ...place
}: NodeAttributes & { column: number; list: { x: number; y: number; width: number } }) {
  return (
    <node name="totems" active={false} {...place}>
      <Views
        titleLabel={at('title', RichText)}
        chooseNode={at('chooseNode')}
        toggleStarList={at('qualities', slideBtn)}
        togglePosList={at('places', slideBtn)}
      />
      <Box kind="box_dark" x={column} y={-50} width={138} height={34} />
      <Text name="title" look="picture" rich x={column} y={-50} width={126} height={28} />
      <SlideSwitch
        name="qualities"
        active={false}
        bare
        {...list}
        height={40}
        places={totemQualities.map((textKey) => ({ textKey }))}
      />
      <SlideSwitch
        name="places"
        active={false}
        bare
        {...list}
        height={40}
        places={places.map((textKey) => ({ textKey }))}
      />
      <TotemOrder scene="/Canvas/BagScene" x={column} y={-94} width={138} />
    </node>
  );
}
