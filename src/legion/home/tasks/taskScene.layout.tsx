import {
  Arrange,
  at,
  Button,
  Clips,
  call,
  clip,
  Label,
  type NodeAttributes,
  ProgressBar,
  prefab,
  ScrollView,
  Sprite,
} from '#engine';
import { Bar, Box, colors, Panel, Picture, Popup, Scroll, Text } from '../../../ui/look';
import { LegionHeader } from '../LegionHeader';
import { LegionHeaderLayout } from '../LegionHeader.layout';
import { activeBoxLayer as ChestContent } from './activeBoxLayer';
import { btBoxNode as Chest } from './btBoxNode';
import { btTaskTableViewCell as TaskRow } from './btTaskTableViewCell';
import { taskScene as TaskScene } from './taskScene';

const WIDTH = 820;
const BAR = 560;
const CHESTS = [2, 3, 4, 5, 6];

export function TaskPanel() {
  return (
    <Popup name="taskScene">
      <TaskScene
        boxNode={at('panel')}
        header={at('panel/header', LegionHeader)}
        activeCount={at('panel/activity/now', Label)}
        timeLabel={at('panel/activity/time', Label)}
        taskProgressBar={at('panel/activity/bar', ProgressBar)}
        boxNode_1={at('chest')}
        boxList={at('panel/activity/chests')}
        scrollView={at('panel/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        spacing={6}
      />
      <Panel
        name="panel"
        y={-26}
        width={900}
        height={570}
        title="associationScene.task"
        close={call(TaskScene, 'onClose')}
      >
        <LegionHeaderLayout width={WIDTH} y={170} />
        <Activity />
        <Scroll width={WIDTH} height={214} y={-134} />
      </Panel>
      <ChestMarker name="chest" active={false} />
      <Row />
      <ContentBox />
    </Popup>
  );
}

/** The legion's activity of the day, with the chests that it opens. */
function Activity() {
  return (
    <Box name="activity" kind="box_dark" y={40} width={WIDTH} height={118}>
      <Text look="note" x={-322} y={38} width={150} height={26} textKey="associationScene.active" />
      <Text name="now" look="heading" size={34} x={-322} y={8} width={150} height={40} />
      <Text name="time" bold size={18} color="#c25e0c" x={-322} y={-19} width={150} height={24} />
      <Text
        look="note"
        size={15}
        x={-322}
        y={-40}
        width={150}
        height={22}
        textKey="associationScene.active4"
      />
      <Bar name="bar" tone="orange" x={76} y={-4} width={BAR} height={24} />
      <node name="chests" anchorX={0} x={76 - BAR / 2} width={BAR} height={10} />
    </Box>
  );
}

/** Turns once in two seconds. */
const turn = clip('turn', { 0: { angle: 0 }, 2: { angle: 360 } }, { loop: true });

function ChestMarker(place: NodeAttributes) {
  return (
    <node width={72} height={92} {...place}>
      <Chest
        countLabel={at('count', Label)}
        icon={at('icon', Sprite)}
        state1Frame={CHESTS.map((chest) => `hydbx/bao${chest}`)}
        state2Frame={CHESTS.map((chest) => `hydbx/open${chest}`)}
        lightNode={at('light')}
      />
      <Button click={[call(Chest, 'onClick')]} />
      <node name="light">
        <Clips clips={[turn]} playOnShow />
        <Picture image="ui/glow" width={130} height={130} />
        <Picture image="ui/sparkle" x={38} y={20} width={30} height={30} />
        <Picture image="ui/sparkle" x={-38} y={-20} width={30} height={30} />
      </node>
      <Picture name="icon" image="hydbx/bao2" width={66} height={61} />
      <Text name="count" look="picture" size={18} y={-40} width={70} height={24} />
    </node>
  );
}

/** What the rows are copies of. */
function Row() {
  return (
    <Box name="row" kind="row" active={false} width={800} height={68}>
      <TaskRow
        titleLabel={at('title', Label)}
        tipLabel={at('tip', Label)}
        progressBar={at('bar', ProgressBar)}
        barLabel={at('bar/text', Label)}
      />
      <Text name="title" look="heading" size={21} x={-150} y={13} width={460} height={28} align="left" />
      <Text name="tip" look="note" size={17} x={-150} y={-14} width={460} height={24} align="left" />
      <Bar name="bar" tone="green" x={250} width={250} height={28}>
        <Text name="text" look="picture" size={18} width={230} height={24} />
      </Bar>
    </Box>
  );
}

function ContentBox() {
  return (
    <Popup name="activeBoxLayer">
      <ChestContent
        boxNode={at('box')}
        itemList={at('box/goods')}
        tipLabel={at('box/about', Label)}
        getgood={prefab('prefabs/CharacterFactoryItem')}
      />
      <Panel name="box" width={560} height={300} title="associationScene.active5">
        <node name="goods" y={20} height={110}>
          <Arrange gapX={16} fits />
        </node>
        <Text name="about" color={colors.faded} y={-76} width={460} height={40} />
      </Panel>
    </Popup>
  );
}
