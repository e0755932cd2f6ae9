import {
  at,
  call,
  EditBox,
  Label,
  type NodeAttributes,
  ScrollView,
  Sprite,
  type TextKey,
  ToggleGroup,
} from '#engine';
import { Layer } from '../../../core/scene';
import { Tabs } from '../../../ui/lists/leftRect.layout';
import { Box, colors, Input, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { LegionList } from '../../LegionList.layout';
import { FlagChoice } from '../FlagChoice';
import { btxqLayer as Details } from './btxqLayer';
import { createLayer as Founding } from './createLayer';
import { JoinList } from './JoinList';
import { joinLegion as JoinLegion } from './joinLegion';
import { legionShowItem as LegionRow } from './legionShowItem';
import { rightRectForLegion } from './rightRectForLegion';

const PANEL = { x: -54, y: -34, width: 790, height: 552 };
/** Of what lies on the panel. */
const WIDTH = 706;
const ROW = { width: WIDTH - 24, height: 92 };

export function JoinPanel() {
  return (
    <Layer name="joinLegion" active={false}>
      <JoinLegion
        joinLayer={at('box/joinLayer', JoinList)}
        rightRect={at('leftRect', rightRectForLegion)}
        btxqLayer={at('btxqLayer', Details)}
        boardList={[at('box/joinLayer'), at('box/createLayer')]}
      />
      <Panel name="box" {...PANEL} title="associationScene.bt">
        <Legions />
        <FoundingBoard />
      </Panel>
      <Tabs as={rightRectForLegion} x={404} y={180} scale={0.84} />
      <DetailsBox />
    </Layer>
  );
}

/** The legions that there are to join. */
function Legions() {
  return (
    <node name="joinLayer">
      <JoinList
        spawnCount={6}
        spacing={6}
        scrollView={at('list/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        applyCountLabel={at('count', Label)}
        textEdit={at('search', EditBox)}
        btnList={[at('all'), at('found')]}
        nothing={at('list/nothing')}
      />
      <Text
        name="all"
        look="heading"
        size={22}
        x={-238}
        y={192}
        width={220}
        height={34}
        align="left"
        textKey="associationScene.xtbt"
      />
      <TextButton
        name="found"
        tone="clay"
        active={false}
        x={-270}
        y={192}
        width={164}
        height={52}
        size={20}
        textKey={['显示全部', '顯示全部', 'Show all']}
        click={call(JoinList, 'onCanCleSearch')}
      />
      <Input
        name="search"
        x={82}
        y={192}
        width={300}
        placeholderKey="associationScene.qsrbtmc"
        enter={call(JoinList, 'onClickSearch')}
      />
      <TextButton
        name="find"
        tone="blue"
        x={294}
        y={192}
        width={116}
        height={54}
        size={22}
        textKey="GoodFirends.cz"
        click={call(JoinList, 'onClickSearch')}
      />
      <LegionList y={-18} width={WIDTH} height={354} />
      <Text name="count" look="note" size={20} y={-214} width={400} height={28} />
      <Row />
    </node>
  );
}

/** What the rows are copies of. */
function Row() {
  return (
    <Box name="row" kind="row" active={false} {...ROW}>
      <LegionRow
        icon={at('flag', Sprite)}
        nameLabel={at('name', Label)}
        leaderName={at('leader', Label)}
        coutLabel={at('members', Label)}
        ceLabel={at('power', Label)}
        btnLabel={at('join/text', Label)}
        button={at('join', Sprite)}
        frames={['ui/button_green', 'ui/button_orange', 'ui/button_clay', 'ui/button_clay']}
        list={at('/Canvas/joinLegion/box/joinLayer', JoinList)}
      />
      <Picture name="flag" x={-294} width={76} height={76} />
      <Text name="name" look="heading" size={22} x={-121} y={19} width={254} height={34} align="left" />
      <Caption x={-210} y={-18} width={64} textKey="associationScene.leader" />
      <Text name="leader" size={19} x={-86} y={-18} width={176} height={28} align="left" />
      <Picture image="arena/power" x={26} y={19} width={26} height={26} />
      <Text name="power" bold size={20} x={86} y={19} width={86} height={28} align="left" />
      <Picture image="ui/people" x={26} y={-18} width={26} height={26} />
      <Text name="members" size={19} x={86} y={-18} width={86} height={28} align="left" />
      <TextButton
        name="details"
        tone="blue"
        x={176}
        width={84}
        height={52}
        size={18}
        textKey={['详情', '詳情', 'Details']}
        click={call(LegionRow, 'onClickShowDetail')}
      />
      <TextButton name="join" x={278} width={112} height={56} size={19} click={call(LegionRow, 'onClick')} />
    </Box>
  );
}

function Caption({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  return <Text look="note" height={28} align="left" textKey={textKey} {...place} />;
}

function FoundingBoard() {
  const column = { x: 166, width: 330 };
  return (
    <node name="createLayer" active={false}>
      <Founding
        flagList={at('flags', ToggleGroup)}
        shortEdit={at('short', EditBox)}
        longEdit={at('long', EditBox)}
        talkEdit={at('declaration', EditBox)}
        moneyLabel={at('price/amount', Label)}
      />
      <Box kind="box_dark" x={-184} y={-6} width={338} height={420} />
      <FlagChoice x={-184} y={-6} width={316} />
      <Caption {...column} y={190} textKey={['兵团名称', '兵團名稱', 'Name']} />
      <Input name="long" {...column} y={150} />
      <Caption {...column} y={106} textKey={['简称', '簡稱', 'Short name']} />
      <Input name="short" {...column} y={66} />
      <Caption {...column} y={22} textKey={['兵团宣言', '兵團宣言', 'Motto']} />
      <Input name="declaration" kind="lines" {...column} y={-54} height={120} />
      <node name="price" x={166} y={-140}>
        <Picture image="goods/ui_10001" x={-30} width={38} height={38} />
        <Text name="amount" look="heading" size={24} x={30} width={76} height={34} align="left" />
      </node>
      <TextButton
        name="found"
        x={166}
        y={-192}
        width={200}
        textKey={['创建兵团', '建立兵團', 'Create']}
        click={call(Founding, 'onClick')}
      />
    </node>
  );
}

function DetailsBox() {
  const fact = { width: 250, height: 30, align: 'left' } as const;
  return (
    <Popup name="btxqLayer">
      <Details
        boxNode={at('box')}
        nameLable={at('box/name', Label)}
        ceLabel={at('box/power', Label)}
        lvLable={at('box/level', Label)}
        leaderName={at('box/leader', Label)}
        memberCount={at('box/members', Label)}
        rankLabel={at('box/rank', Label)}
        talkLabel={at('box/declaration', Label)}
        limitList={[
          at('box/conditions/level', Label),
          at('box/conditions/power', Label),
          at('box/conditions/none', Label),
        ]}
      />
      <Panel
        name="box"
        width={640}
        height={470}
        title={['兵团详情', '兵團詳情', 'Legion']}
        close={call(Details, 'onClose')}
      >
        <Text name="name" look="heading" y={150} width={520} height={38} />
        <Text name="leader" {...fact} x={-134} y={104} />
        <Text name="level" {...fact} x={144} y={104} />
        <Text name="members" {...fact} x={-134} y={68} />
        <Text name="rank" {...fact} x={144} y={68} />
        <Picture image="arena/power" x={-246} y={32} width={28} height={28} />
        <Text name="power" bold {...fact} width={210} x={-118} y={32} />
        <Box kind="box" y={-42} width={540} height={104} />
        <Text name="declaration" y={-42} width={504} height={84} />
        <Text look="heading" size={20} y={-112} width={500} height={30} textKey="associationScene.rtyq" />
        <node name="conditions" y={-148}>
          <Text name="level" x={-120} width={270} height={30} />
          <Text name="power" x={160} width={170} height={30} align="left">
            <Picture image="arena/power" x={-100} width={28} height={28} />
          </Text>
          <Text
            name="none"
            color={colors.good}
            width={500}
            height={30}
            textKey={['没有要求', '沒有要求', 'None']}
          />
        </node>
      </Panel>
    </Popup>
  );
}
