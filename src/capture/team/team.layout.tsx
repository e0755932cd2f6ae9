/** What the layouts of the older choices of a team have in common. */

import {
  Arrange,
  at,
  Button,
  call,
  Label,
  type NodeAttributes,
  prefab,
  ScrollView,
  type TextKey,
  Toggle,
} from '#engine';
import { ChoiceRow } from '../../ui/controls/ChoiceRow';
import { Box, Picture, Scroll, Text, TextButton } from '../../ui/look';
import { MosterEmbattleItem } from './MosterEmbattleItem';
import { szTableViewCell as TeamRow } from './szTableViewCell';

/**
 * As many as `ALL_PLACES` in MosterEmbattleItem. Each number is also the index of the monster in
 * the team.
 */
const PLACES = [0, 1, 2, 3, 4];
/**
 * The index of a caption is the number of its tab, so the order must match ALL, PHYSICAL, MAGIC
 * and FLYING, 0 to 3.
 */
const TABS: TextKey[] = ['PetScene.qbu', 'PetScene.wuli', 'PetScene.mofa', ['飞行', '飛行', 'Flying']];
const WIDTH = 680;

/** Where a choice of a team finds its parts. */
export const teamParts = {
  boxNode: at('box'),
  scrollView: at('box/list/scrollView', ScrollView),
  petTableViewCell: at('row'),
  fightLabel: at('box/power/value', Label),
  boxLayout: at('box/team'),
  MEitem: prefab('prefabs/MCItem'),
  toggleGroup: TABS.map((_, index) => at(`box/tabs/${index}`, Toggle)),
};

/** The places of the team. */
export function Team(place: NodeAttributes) {
  // `showMyPet` pairs the children of this node with the team by index, so place2 shows the third
  // monster. Another child among them would shift the rest. It finds `suo` and `jia` by name.
  return (
    <node name="team" {...place}>
      <Arrange as="row" gapX={16} fits />
      {PLACES.map((place) => (
        <Box name={`place${place}`} kind="box_dark" width={100} height={100}>
          <Button click={[call(MosterEmbattleItem, 'onClickPlace', String(place))]} />
          <Picture name="suo" image="ui/lock" width={44} height={44} />
          <Picture name="jia" image="ui/plus" width={44} height={44} />
        </Box>
      ))}
    </node>
  );
}

/**
 * `showMyPet` writes the sum of the monsters' CE into `value`, which `teamParts` finds by its
 * path.
 */
export function Power(place: NodeAttributes) {
  return (
    <node name="power" {...place}>
      <Picture image="ui/battle" x={-60} width={40} height={40} />
      <Text name="value" look="heading" x={30} width={130} height={36} align="left" />
    </node>
  );
}

/** The kinds of monsters. */
export function Tabs(place: NodeAttributes) {
  // The chosen tab arrives in `onClickTab` as text and is turned into a number there.
  return (
    <ChoiceRow
      name="tabs"
      size={[150, 46]}
      captions={TABS}
      choose={(tab) => call(MosterEmbattleItem, 'onClickTab', tab)}
      {...place}
    />
  );
}

/**
 * The box is 20 wider and 16 higher than the grid, which leaves a rim around it.
 */
export function Monsters(place: NodeAttributes) {
  return (
    <Box name="list" kind="box_dark" width={WIDTH + 20} height={244} {...place}>
      <Scroll width={WIDTH} height={228} />
    </Box>
  );
}

/** What the rows of the grid are copies of. */
export function MonsterRow({ as: Row = TeamRow }) {
  // The template itself stays inactive. Seven cells of 84, six gaps of 11 and a padding of 10 on
  // both sides take 674 of the 680.
  return (
    <node name="row" active={false} width={WIDTH} height={92}>
      <Row prefabItem={prefab('prefabs/MCItem')} />
      <Arrange gapX={11} padding={10} />
    </node>
  );
}

export function FightButton(place: NodeAttributes) {
  return (
    <TextButton
      name="fight"
      tone="orange"
      textKey={['开战', '開戰', 'Fight']}
      click={call(MosterEmbattleItem, 'gotoFighting')}
      {...place}
    />
  );
}
