import {
  Arrange,
  at,
  type Call,
  type Children,
  Clips,
  Label,
  type NodeAttributes,
  Sprite,
  type TextKey,
} from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { MEitem } from '../../ui/cells/MEitem';
import { IconLayout } from '../../ui/cells/MEitem.prefab';
import { Box, colors, Panel, Picture, Text } from '../../ui/look';

const PLACES = [0, 1, 2, 3, 4];
const CARD = 'bg/card';

/** Where a `RivalBox` finds its parts in a `RivalPanel`. */
export const rivalParts = () => ({
  bg: at('bg', Clips),
  header: at(`${CARD}/head`, Sprite),
  nameLabel: at(`${CARD}/name`, Label),
  levelLabel: at(`${CARD}/level`, Label),
  fightLabel: at(`${CARD}/power/value`, Label),
  monsterLayout: PLACES.map((place) => at(`${CARD}/monsters/${place}`, MEitem)),
});

/** Who somebody is, with room for buttons below. */
export function RivalPanel({
  title,
  close,
  children,
  ...place
}: NodeAttributes & { title: TextKey; close: Call; children: Children }) {
  return (
    <Panel name="bg" width={680} height={530} {...{ title, close }} {...place}>
      <Clips clips={popupClips} />
      <node name="card">
        <Box y={138} width={580} height={134} />
        <Picture name="head" x={-216} y={138} width={92} height={92} />
        <Picture image="ui/frame_head" x={-216} y={138} width={108} height={108} />
        <Text name="name" look="heading" align="left" x={60} y={172} width={400} height={38} />
        <Text name="level" align="left" x={-40} y={136} width={200} height={30} />
        <node name="power" x={60} y={102} width={400} height={30}>
          <Arrange gapX={8} />
          <Text look="note" height={30} textKey="AutoTrans.D3004006" />
          <Text name="value" bold size={24} color={colors.bad} height={30} />
        </node>
        <Box name="monsters" kind="box_dark" y={-8} width={580} height={120}>
          {PLACES.map((place) => (
            <IconLayout name={String(place)} size={96} x={112 * (place - 2)} />
          ))}
        </Box>
        {children}
      </node>
    </Panel>
  );
}
