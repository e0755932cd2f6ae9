import {
  Align,
  Arrange,
  at,
  Button,
  type Call,
  type Children,
  call,
  DragonBones,
  Label,
  type NodeAttributes,
  prefab,
  ScrollView,
  Sprite,
} from '#engine';
import { Canvas, Game } from '../../core/scene';
import { chatRecordBox } from '../../social/records/chatRecordBox';
import { RecordBox } from '../../social/records/chatRecordBox.layout';
import { FriendListNode } from '../../ui/lists/FriendListNode';
import { BackButton, Backdrop, Box, Picture, PictureButton, Text, TextButton } from '../../ui/look';
import { AltarOffering } from './AltarOffering';
import { InfoNode } from './InfoNode';
import { jtSelectPetBox } from './lists/jtSelectPetBox';
import { FriendList, ListBox } from './lists/lists.layout';
import { SEAT } from './petCarItem.prefab';
import { RobParkingScene as Altar } from './RobParkingScene';
import { SeatRow } from './SeatRow';

declare module '#engine' {
  interface Scenes {
    RobParkingScene: true;
  }
}

const ROOT = '/Canvas/RobParkingScene';
const BOX = '/Canvas/jtSelectPetBox';
/** The colour of what comes on top. */
const MORE = '#9be35a';
const PANEL = { width: 290, height: 480 } as const;

export default (
  <node>
    <Canvas coversBars>
      <node name="RobParkingScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Altar
          seats={at('seats', SeatRow)}
          offering={at('offering', AltarOffering)}
          playerHeader={at('host/head', Sprite)}
          playerLevel={at('host/level/text', Label)}
          playerName={at('host/name', Label)}
          myJTBtn={at('host/mine')}
          messageInfoBtn={[at('edge/news'), at('edge/prayers')]}
          friendListBox={at('edge/friendListBox', FriendListNode)}
          firendScrollView={at('edge/friendListBox/friends/scrollView', ScrollView)}
          friendJT={at('edge/friendListBox/friends/friend')}
          jtSelectPetBox={at(BOX, jtSelectPetBox)}
          chatRecordBox={at('chatRecordBox', chatRecordBox)}
        />
        <Backdrop image="homeScene/ui_icon_beijing_qchw" />
        <node name="jtBones" y={62}>
          <DragonBones path="allBones/carTX/carTX" animation="cheweian" loop />
        </node>
        <Offering />
        <Seats />
        <Host />
        <node name="edge" height={640}>
          <Align right={0} top={0} bottom={0} />
          <Corner name="help" x={-48} click={call(Altar, 'open_info_box')}>
            <Text look="button" width={40} height={40} text="?" />
          </Corner>
          <Corner name="prayers" x={-124} click={call(Altar, 'click_wenHao_btn')}>
            <Picture image="altar/place" width={42} height={42} />
          </Corner>
          <Corner name="news" x={-200} click={call(Altar, 'openMassageBox')}>
            <Picture image="ui/mail" width={40} height={40} />
          </Corner>
          <Friends />
        </node>
        <Yield />
        <BackButton click={call(Altar, 'goToMyHome')} />
        <RecordBox title="RobParkingScene.jtxx" />
      </node>
      <ListBox />
    </Canvas>
    <Game />
  </node>
);

/** Lies on the altar. */
function Offering() {
  return (
    <node name="offering" y={212} width={150} height={130}>
      <Button click={[call(Altar, 'addArtifact')]} />
      <AltarOffering
        jtBones={at(`${ROOT}/jtBones`, DragonBones)}
        artifactName={at('name', Label)}
        artifactSp={at('picture', Sprite)}
        plus={at('plus')}
        timer={at('timer')}
        timeLabel={at('timer/time', Label)}
        infoNode={at(`${ROOT}/infoNode`, InfoNode)}
        seats={at(`${ROOT}/seats`, SeatRow)}
      />
      <Picture name="picture" y={20} width={86} height={86} />
      <Picture name="plus" image="ui/plus" active={false} y={14} width={52} height={52} />
      <Text name="name" look="picture" size={18} y={-34} width={190} height={24} />
      <Box name="timer" kind="board" y={-116} active={false} width={130} height={30}>
        <Text name="time" look="light" size={18} width={116} height={24} />
      </Box>
    </node>
  );
}

/** What the offering brings in an hour, and how much more with all that pray. */
function Yield() {
  return (
    <Box name="infoNode" kind="board" x={284} y={204} active={false} width={230} height={56}>
      <InfoNode
        sprite={at('resource', Sprite)}
        labelCount={at('words/count', Label)}
        labelAdd={at('words/bonus', Label)}
      />
      <Picture name="resource" x={-88} width={38} height={38} />
      <node name="words" x={-62} anchorX={0} height={28}>
        <Arrange as="row" fits />
        <Text name="count" look="light" bold size={20} />
        <Text look="light" size={16} textKey="RobParkingScene.ts12" />
        <Text look="light" color={MORE} size={20} text=" +" />
        <Text name="bonus" look="light" color={MORE} size={20} />
      </node>
    </Box>
  );
}

function Seats() {
  return (
    <node name="seats" y={-130} width={960} height={SEAT.height}>
      <ScrollView content={at('view/content')} horizontal vertical={false} />
      <SeatRow
        scrollView={at('.', ScrollView)}
        petCarItem={prefab('prefabs/petCarItem')}
        box={at(BOX, jtSelectPetBox)}
      />
      <Align left={0} right={0} />
      <node name="view" width={960} height={SEAT.height}>
        <Align left={0} right={0} />
        <node name="content" x={-480} anchorX={0} height={SEAT.height}>
          <Align left={0} />
        </node>
      </node>
    </node>
  );
}

/** Whose altar it is. */
function Host() {
  return (
    <Box name="host" kind="board" width={250} height={78}>
      <Align left={104} top={16} />
      <Picture name="head" x={-84} width={56} height={56} />
      <Picture image="ui/frame_head" x={-84} width={66} height={66} />
      <node name="level" x={-60} y={-22} width={30} height={30}>
        <Picture image="ui/level" width={30} height={30} />
        <Text name="text" look="picture" size={14} width={28} height={18} />
      </node>
      <Text name="name" look="light" bold size={20} x={34} width={150} height={28} align="left" />
      <TextButton
        name="mine"
        tone="blue"
        active={false}
        x={-40}
        y={-70}
        width={170}
        height={50}
        size={20}
        textKey={['回到我的祭坛', '回到我的祭壇', 'To my altar']}
        click={call(Altar, 'goToMySelfJT')}
      />
    </Box>
  );
}

/** One of the buttons in the corner. */
function Corner({ children, click, ...place }: NodeAttributes & { children: Children; click: Call }) {
  return (
    <PictureButton image="ui/button_round" click={click} width={64} height={64} {...place}>
      <Align top={16} />
      {children}
    </PictureButton>
  );
}

/** Comes in from the right. */
function Friends() {
  return (
    <Box name="friendListBox" kind="board" x={PANEL.width / 2 + 5} y={-30} {...PANEL}>
      <FriendListNode isHidden friendListNode={at('.')} arrow={at('handle/arrow')} />
      <FriendList />
      <PictureButton
        name="handle"
        image="ui/button_round"
        x={-(PANEL.width / 2 + 42)}
        y={150}
        width={60}
        height={60}
        click={call(Altar, 'clickChilunButton')}
      >
        <Picture name="arrow" image="ui/arrow_right" angle={-180} width={26} height={26} />
      </PictureButton>
    </Box>
  );
}
