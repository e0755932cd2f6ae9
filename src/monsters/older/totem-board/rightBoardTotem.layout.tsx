/*
 * Builds the node tree of the board and ties the fields of its component to nodes by their paths.
 * The two popups are a tree of their own, which the board reaches by paths that begin at the root,
 * so both trees must stand under one root with these names. The order of each list of paths is the
 * order in which the component fills it.
 */
import { Align, at, Label, type NodeAttributes } from '#engine';
import { Box, Text } from '../../../ui/look';
import { TAB } from '../../detail/tab-size';
import { BonusDialog } from '../../totems/detailDialog.layout';
import { skillInfoItem } from '../../totems/skillInfoItem';
import { SetBonus } from '../../totems/skillInfoItem.layout';
import { totemItemPos } from '../../totems/totemItemPos';
import { TotemRing, totemPlaces } from '../../totems/totemItemPos.layout';
import { rightBoardTotem as RightBoardTotem } from './rightBoardTotem';
import { totemChooseLayer } from './totemChooseLayer';
import { TotemChoicePopup } from './totemChooseLayer.layout';
import { totemLevelUpLayer } from './totemLevelUpLayer';
import { TotemFeedingPopup } from './totemLevelUpLayer.layout';

const gains = ['0', '1', '2', '3'];
/**
 * The position in this list names the node, so 122 is the height of `bonuses/1`.
 */
const bonuses = [183, 122, 61];

/** It lies over the attributes, and hides them. Its popups are `TotemBoardPopups`. */
export function TotemBoard(place: NodeAttributes) {
  // The board starts hidden, and whoever uses it has to activate it. `place` is spread after
  // `TAB`, so it can override the size and position of the tab.
  return (
    <Box name="rightBoardTotem" active={false} {...TAB} {...place}>
      <RightBoardTotem
        totemList={totemPlaces.map((number) => at(`totems/${number}`, totemItemPos))}
        rankLabel={gains.map((gain) => at(`gains/${gain}/name`, Label))}
        rankValue={gains.map((gain) => at(`gains/${gain}/value`, Label))}
        skillList={bonuses.map((_, index) => at(`bonuses/${index}`, skillInfoItem))}
        detailDialog={at('detailDialog')}
        totemChooseLayer={at('/totemPopups/totemChooseLayer', totemChooseLayer)}
        totemLevelUpLayer={at('/totemPopups/totemLevelUpLayer', totemLevelUpLayer)}
      />
      <Box name="ground" kind="box_dark" y={75} width={TAB.width - 24} height={324} />
      <TotemRing name="totems" x={-44} y={75} />
      <node name="bonuses" x={164}>
        {bonuses.map((y, index) => (
          <SetBonus name={String(index)} y={y} size={56} />
        ))}
      </node>
      <node name="gains" y={-166}>
        {gains.map((gain, index) => (
          <node name={gain} y={51 - 34 * index}>
            <Text name="name" align="left" x={-65} width={250} height={28} />
            <Text name="value" bold align="right" x={125} width={130} height={28} />
          </node>
        ))}
      </node>
      <BonusDialog x={-14} />
    </Box>
  );
}

/** They cover the whole screen, so they stand at the end of the root. */
export function TotemBoardPopups() {
  // Zero distance on all four sides stretches the node with its parent.
  return (
    <node name="totemPopups" width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <TotemChoicePopup />
      <TotemFeedingPopup />
    </node>
  );
}
