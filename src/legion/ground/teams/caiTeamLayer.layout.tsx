/*
 * Builds the window of the gathering teams as a tree of nodes: tabs above, a team's line-up on the
 * left, its mine or the list of monsters on the right, and a popup for renaming. The components
 * get their nodes through paths given to at(), so a node's name and the paths that lead to it must
 * change together. Taps go the other way: call() names a component and its method, which then
 * fills the same nodes. Size and place are set here, while the components decide what is visible
 * and what the changing texts say.
 */
import {
  Arrange,
  at,
  Button,
  type Call,
  call,
  EditBox,
  Label,
  type NodeAttributes,
  ProgressBar,
  prefab,
  RichText,
  ScrollView,
  Sprite,
  type TextKey,
  ToggleGroup,
} from '#engine';
import monster from '../../../ui/cells/newMonsItem.prefab';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import {
  Bar,
  Box,
  Input,
  Panel,
  Picture,
  Popup,
  Scroll,
  Text,
  type TextAttributes,
  TextButton,
} from '../../../ui/look';
import { headBarTemplate1 } from '../../../ui/UIControls/headBarTemplate1';
import headBar from '../../../ui/UIControls/headBarTemplate1.prefab';
import { caiBtnSelect as Tab } from './caiBtnSelect';
import { caiTeamLayer as Teams } from './caiTeamLayer';
import { caiTeamLeft as Left } from './caiTeamLeft';
import { caiTeamRight as Right } from './caiTeamRight';
import { caiTeamTableViewCell as CandidateRow } from './caiTeamTableViewCell';
import { modifyTeamName as Names } from './modifyTeamName';

/** Of each of the two panels. */
const WIDTH = 420;
/**
 * The panels are centred at y -36, so they reach up to -36 + 197 = 161, which leaves 8 below the
 * tabs, whose lower edge is at 204 - 35 = 169. With WIDTH 420 and centres at x -216 and 216, a gap
 * of 12 stays between the two.
 */
const HEIGHT = 394;

/**
 * Teams reaches both panels and the names popup through the paths below, and Left finds Right by a
 * path from the root that contains "caiTeamLayer" and "box", so those two names matter beyond this
 * function. The order of the tabs matters too: Teams matches the tab at position 2 with the third
 * team in its data, both when it fills the tabs and when one is tapped.
 */
export function TeamsWindow() {
  return (
    <Popup name="caiTeamLayer">
      <Teams
        boxNode={at('box')}
        btnSelectLayer={at('box/tabs')}
        caiTeamLeft={at('box/caiTeamLeft', Left)}
        caiTeamRight={at('box/caiTeamRight', Right)}
        modifyTeamName={at('modifyTeamName', Names)}
        headBar={at('headBarTemplate1', headBarTemplate1)}
      />
      <Panel name="box" y={-34} width={930} height={560}>
        <node name="tabs" x={-34} y={204} width={790} height={70}>
          <Arrange gapX={6} />
          {[0, 1, 2, 3].map((slot) => (
            <TeamTab name={String(slot)} />
          ))}
        </node>
        <TextButton
          name="rename"
          tone="blue"
          x={388}
          y={204}
          width={76}
          height={54}
          size={18}
          textKey={['改名', '改名', 'Rename']}
          click={call(Teams, 'onModifyBtn')}
        />
        <TeamPanel />
        <TargetPanel />
      </Panel>
      {headBar}
      <NamesBox />
    </Popup>
  );
}

/**
 * The Button has to sit on the outermost node, because onClickBtn looks for the tapped node among
 * the direct children of "tabs". A tab without a team ignores the tap, since no team is found at
 * its position. The caller's attributes are spread last and so win over the defaults. Four tabs of
 * 190 with three gaps of 6 take 778 of the row's 790.
 */
function TeamTab(place: NodeAttributes) {
  return (
    <node width={190} height={70} {...place}>
      <Sprite />
      <Tab
        bg={at('.', Sprite)}
        bgSpriteFrame={['ui/board_selected', 'ui/board']}
        teamLog={at('log')}
        teamLogBg={at('locked')}
        teamlogText={at('condition', Label)}
        teamState={at('state', Sprite)}
        nameLabel={at('name', Label)}
      />
      <Button click={[call(Teams, 'onClickBtn')]} />
      <Picture name="log" image="tileMap/ui_icon_ziji" x={-68} width={36} height={36} />
      <Text name="name" look="light" x={8} width={96} height={40} />
      <Picture name="state" x={74} width={34} height={34} />
      <Box name="locked" kind="board" width={190} height={70} />
      <Text name="condition" look="light" size={15} width={170} height={60} />
    </node>
  );
}

/**
 * "Work" and "NoWork" share the top of the panel: initData shows "NoWork" for an idle team without
 * monsters, otherwise "Work". The row "btnSelecrLayer" shows just while the team is idle, as a
 * team that is out can't change its line-up. Its three buttons fill it exactly: 3 * 126 + 2 * 8 =
 * 394. The five places are 500 wide, but the scale of 0.8 brings them down to 400, inside the
 * panel's 420.
 */
function TeamPanel() {
  const change = { width: 126, height: 54, size: 19 };
  return (
    <Box name="caiTeamLeft" kind="board" x={-216} y={-36} width={WIDTH} height={HEIGHT}>
      <Left
        labelCE={at('Work/power', Label)}
        heroItemsLayer={at('heroItemsLayer')}
        hpProgressBar={at('hp', ProgressBar)}
        hpLable={at('hp/label', Label)}
        richtext1={at('load', RichText)}
        richtext2={at('count', RichText)}
        richtext3={at('gathered', RichText)}
        NoWork={at('NoWork')}
        Work={at('Work')}
        btnSelecrLayer={at('btnSelecrLayer')}
        _rightNode={at('/Canvas/caiTeamLayer/box/caiTeamRight', Right)}
      />
      <node name="Work" y={168}>
        <Text
          look="light"
          x={-110}
          width={170}
          height={34}
          align="right"
          textKey={['战力', '戰力', 'Power']}
        />
        <Text name="power" look="light" color="#ffd75e" x={70} width={170} height={34} align="left" />
      </node>
      <node name="NoWork" y={164}>
        <Text
          look="light"
          size={19}
          x={-74}
          width={230}
          height={48}
          textKey={['点“＋”挑选怪兽，或者', '點「＋」挑選怪獸，或者', 'Tap + to choose, or']}
        />
        <TextButton
          name="fill"
          x={122}
          width={140}
          height={52}
          size={19}
          textKey={['一键编队', '一鍵編隊', 'Fill for me']}
          click={call(Left, 'onClickOneCEHero')}
        />
      </node>
      <node name="heroItemsLayer" y={84} width={500} height={120} scale={0.8}>
        <Arrange gapX={0} />
        {[0, 1, 2, 3, 4].map((place) => (
          <Slot name={String(place)} />
        ))}
      </node>
      <Bar name="hp" tone="white" y={16} width={380} height={24}>
        <Text name="label" look="picture" size={16} width={300} height={20} />
      </Bar>
      <Fact name="load" y={-16} />
      <Fact name="count" y={-46} />
      <Fact name="gathered" y={-76} />
      <node name="btnSelecrLayer" y={-150} width={394} height={54}>
        <Arrange gapX={8} />
        <TextButton
          name="power"
          {...change}
          textKey={['战力优先', '戰力優先', 'Strongest']}
          click={call(Left, 'onClickCEHero')}
        />
        <TextButton
          name="load"
          {...change}
          textKey={['负重优先', '負重優先', 'Best load']}
          click={call(Left, 'onClickFZHero')}
        />
        <TextButton
          name="clear"
          tone="clay"
          {...change}
          textKey={['清空', '清空', 'Clear']}
          click={call(Left, 'onClearData')}
        />
      </node>
    </Box>
  );
}

/**
 * One place in the line-up. The plus sign in "TK_H" and the monster lie on the same spot, and
 * fillSlot shows one or the other, finding both by name. The Button belongs on the outer node,
 * because its position among the places tells which monster was tapped: a filled place gives its
 * monster up, a free one opens the list.
 */
function Slot(place: NodeAttributes) {
  return (
    <node width={100} height={120} {...place}>
      <Button click={[call(Left, 'onClickOneFZHero')]} />
      <Box name="TK_H" kind="box_dark" y={6} width={92} height={92}>
        <Picture image="ui/plus" width={46} height={46} />
      </Box>
      <node name="monster" y={6}>
        {monster}
      </node>
    </node>
  );
}

/**
 * It has to be rich: the panels look these lines up as RichText and write colour tags into them.
 * Attributes of the caller come last, so the mine's "kind" can replace the alignment and the size.
 */
function Fact(place: TextAttributes) {
  return <Text rich look="light" size={20} width={380} height={28} align="left" {...place} />;
}

/**
 * "NoWork", "mineInfo" and "heroBag" share this panel, and Right shows one of them at a time. The
 * last two start inactive, so the hint stands there until a team with a mine is shown. For
 * "heroBag" this matters twice, because isChoosing reads its active flag, and while that is true
 * updates leave the panels alone unless they answer a wish of the player. The inactive "row" is
 * handed to Right as petTableViewCell and holds four monsters.
 */
function TargetPanel() {
  return (
    <Box name="caiTeamRight" kind="board" x={216} y={-36} width={WIDTH} height={HEIGHT}>
      <Right
        NoWork={at('NoWork')}
        heroBag={at('heroBag')}
        order={at('heroBag/order', ToggleGroup)}
        scrollView={at('heroBag/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        mineInfo={at('mineInfo')}
        minerichtext0={at('mineInfo/kind', RichText)}
        minerichtext1={at('mineInfo/product', RichText)}
        minerichtext2={at('mineInfo/speed', RichText)}
        minerichtext3={at('mineInfo/bonus', RichText)}
        minerichtext4={at('mineInfo/time', RichText)}
        mineImg={at('mineInfo/picture', Sprite)}
        action={at('mineInfo/action', Button)}
        mBtnLabel1={at('mineInfo/action/send', Label)}
        mBtnLabel2={at('mineInfo/action/recall', Label)}
      />
      <Text
        name="NoWork"
        look="light"
        width={330}
        height={150}
        textKey={[
          '还没有采集目标。\n在地图上点一座矿场，就能派队伍去采集。',
          '還沒有採集目標。\n在地圖上點一座礦場，就能派隊伍去採集。',
          'No mine yet. Tap one on the map, and you can send a team to gather there.',
        ]}
      />
      <Mine />
      <Choice />
      <node name="row" active={false} width={400} height={104}>
        <CandidateRow prefabItem={prefab('prefabs/newMonsItem')} />
        <Arrange as="row" />
      </node>
    </Box>
  );
}

/**
 * One button serves both ways: onActOrBack calls the team back if its State is 1, and otherwise
 * sends it to the chosen tile. An idle team whose mine has no tile gets a disabled button. The
 * lines from "product" down are 30 apart with a height of 28, so each must fit on one line.
 */
function Mine() {
  return (
    <node name="mineInfo" active={false}>
      <Picture name="picture" y={116} width={130} height={130} />
      <Fact name="kind" y={38} align="center" size={23} />
      <Fact name="product" y={4} />
      <Fact name="speed" y={-26} />
      <Fact name="bonus" y={-56} />
      <Fact name="time" y={-86} />
      <TextButton name="action" y={-150} width={220} height={58} click={call(Right, 'onActOrBack')}>
        <Caption name="send" textKey={['派遣采集', '派遣採集', 'Send team']} />
        <Caption name="recall" textKey={['召回队伍', '召回隊伍', 'Call back']} />
      </TextButton>
    </node>
  );
}

/**
 * Both captions lie on the same spot of the button, and Right switches their nodes so that one is
 * visible. They are plain text, since Right looks them up as Label.
 */
function Caption(words: NodeAttributes & { textKey: TextKey }) {
  return <Text look="button" size={23} y={4} width={190} height={32} {...words} />;
}

/**
 * The position of a caption picks the call: choice 0 is by power and leads to listMonsters(0),
 * choice 1 is by load and leads to listMonsters(1). Captions and orders must therefore keep the
 * same sequence and length. While a request is under way, listMonsters sets the row back to the
 * order in use.
 */
function Choice() {
  const orders: Call[] = [call(Teams, 'onClickCEHero'), call(Teams, 'onClickFZHero')];
  return (
    <node name="heroBag" active={false}>
      <ChoiceRow
        name="order"
        y={164}
        size={[180, 46]}
        captions={[
          ['按战力', '按戰力', 'By power'],
          ['按负重', '按負重', 'By load'],
        ]}
        choose={(choice) => orders[Number(choice)]!}
      />
      <Scroll y={8} width={412} height={252} />
      <TextButton
        name="save"
        y={-155}
        width={200}
        height={54}
        size={22}
        textKey={['确认编队', '確認編隊', 'Confirm']}
        click={call(Right, 'onSaveData')}
      />
    </node>
  );
}

/**
 * Row n holds "name" + n and the input n at y 136 - 52 * n, so team 1 is at 84 and team 4 at -72,
 * with 6 between inputs of height 46. The limit of 8 goes with maxStrLen in Names, which shortens
 * the text further where needed. The button named "close" also saves.
 */
function NamesBox() {
  return (
    <Popup name="modifyTeamName">
      <Names
        boxNode={at('box')}
        Teamlabel1={at('box/1', EditBox)}
        Teamlabel2={at('box/2', EditBox)}
        Teamlabel3={at('box/3', EditBox)}
        Teamlabel4={at('box/4', EditBox)}
        Teamlabel1_1={at('box/name1', Label)}
        Teamlabel2_1={at('box/name2', Label)}
        Teamlabel3_1={at('box/name3', Label)}
        Teamlabel4_1={at('box/name4', Label)}
      />
      <Panel name="box" width={620} height={430}>
        <Text
          look="heading"
          y={140}
          width={480}
          height={36}
          textKey={['队伍名称', '隊伍名稱', 'Names of the teams']}
        />
        {[1, 2, 3, 4].map((team) => (
          <Text name={`name${team}`} x={-150} y={136 - 52 * team} width={200} height={34} align="right" />
        ))}
        {[1, 2, 3, 4].map((team) => (
          <Input
            name={String(team)}
            x={90}
            y={136 - 52 * team}
            width={250}
            height={46}
            limit={8}
            change={call(Names, 'changedText')}
          />
        ))}
        <TextButton
          name="close"
          y={-138}
          textKey={['保存', '儲存', 'Save']}
          click={call(Names, 'onClickBack')}
        />
      </Panel>
    </Popup>
  );
}
