import {
  Arrange,
  at,
  Button,
  Clips,
  call,
  clip,
  Label,
  type NodeAttributes,
  prefab,
  RichText,
  Spine,
  Sprite,
} from '#engine';
import type { DateFriend } from '../../../core/records';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import { scrollViewCom as ScrollViewCom } from '../../../ui/lists/scrollViewCom';
import { Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { friendAddLayer } from '../adding/friendAddLayer';
import { friendMain } from '../friendMain';
import { DateFigure } from './DateFigure';
import { dateAwardWnd as DateAwardWnd } from './dateAwardWnd';
import { dateRoom as Room } from './dateRoom';
import { dateTypeDesItem as DateTypeDesItem } from './dateTypeDesItem';
import { dateTypeItem as DateTypeItem } from './dateTypeItem';
import type { DateEntry } from './records';

const HEIGHT = 556;
const LIST = { width: 466, height: 408 };
const ROOM = '/Canvas/friendMain/dateRoom';
const KINDS = `${ROOM}/right/kinds`;
const beat = clip('beat', { 0: { scale: 1 }, 0.5: { scale: 1.12 }, 1: { scale: 1 } }, { loop: true });

export function DateRoom(place: NodeAttributes) {
  return (
    <node name="dateRoom" active={false} {...place}>
      <Room
        LeftLabel={at('left/state/text', RichText)}
        LeftRepickBtn={at('left/repick')}
        playerAvatar={at('left/player', DateFigure)}
        targetAvatar={at('left/target', DateFigure)}
        xingmu={at('left/xingmu')}
        RightTitle={at('right/title', Label)}
        RightTips={at('right/tips', Label)}
        RightTarget={at('right/friends')}
        RightTargetOkBtn={at('right/friends/ok')}
        RightTargetAddBtn={at('right/friends/add')}
        TargetScrollView={at('right/friends/scrollView', InfScrollView<DateFriend>)}
        RightType={at('right/kinds')}
        TypeScrollView={at('right/kinds/scrollView', ScrollViewCom<DateEntry>)}
        RightAward={at('right/award')}
        AwardContent={at('right/award/goods')}
        awardItem={prefab('prefabs/CharacterFactoryItem')}
        main={at('/Canvas/friendMain', friendMain)}
        friendAddLayer={at('/Canvas/friendAddLayer', friendAddLayer)}
      />
      <Couple />
      <Box name="right" kind="box_dark" x={222} width={490} height={HEIGHT}>
        <Text name="title" look="heading" y={246} width={440} height={38} />
        <Friends />
        <Kinds />
        <Award />
        <Text name="tips" look="note" size={22} width={400} height={80} />
      </Box>
    </node>
  );
}

/** The player, and whom he meets. */
function Couple() {
  return (
    <Box name="left" x={-246} width={430} height={HEIGHT}>
      <Picture image="ui/glow" y={20} scale={1.8} />
      <Figure name="player" x={-100} />
      <Figure name="target" x={100} />
      <node name="xingmu" y={110}>
        <Clips clips={[beat]} playOnShow />
        <Picture image="yuehui/heart" />
      </node>
      <Box name="state" kind="board" y={240} width={380} height={46}>
        <Text name="text" rich look="light" size={20} width={360} height={32} />
      </Box>
      <TextButton
        name="shop"
        tone="orange"
        x={-100}
        y={-232}
        height={58}
        size={21}
        textKey={['友情商店', '友情商店', 'Friendship Store']}
        click={call(Room, 'onClickShopBtn')}
      />
      <TextButton
        name="repick"
        tone="blue"
        x={100}
        y={-232}
        height={58}
        size={21}
        textKey={['重新选择', '重新選擇', 'Somebody Else']}
        click={call(Room, 'onClickRepickBtn')}
      />
    </Box>
  );
}

function Figure(place: NodeAttributes) {
  return (
    <node {...place}>
      <DateFigure picture={at('picture')} model={at('model', Spine)} />
      <Picture name="picture" image="ui/person" y={-40} width={130} height={130} opacity={120} />
      <node name="model" y={-150} scale={0.4}>
        <Spine />
      </node>
    </node>
  );
}

function Friends() {
  return (
    <node name="friends">
      <Scroll y={10} {...LIST} list={<InfScrollView itemTemplate={prefab('prefabs/dateTargetItem')} />} />
      <TextButton name="ok" y={-236} textKey="prefab.qding" click={call(Room, 'onClickComfirmTargetBtn')} />
      <TextButton
        name="add"
        y={-236}
        textKey="AutoTrans.D4013002"
        click={call(Room, 'onClickAddFriendBtn')}
      />
    </node>
  );
}

function Kinds() {
  return (
    <node name="kinds">
      <Scroll
        y={10}
        {...LIST}
        list={
          <ScrollViewCom
            scrollView={at('.')}
            itemsArr={[at(`${KINDS}/templates/kind`), at(`${KINDS}/templates/about`)]}
            Vertical
            gap_y={5}
          />
        }
      />
      <node name="templates">
        <Kind />
        <About />
      </node>
      <TextButton
        name="startBtn"
        y={-236}
        textKey="AutoTrans.D4013014"
        click={call(Room, 'onClickStartDateBtn')}
      />
    </node>
  );
}

function Kind() {
  const size = { width: LIST.width, height: 96, anchorY: 1 };
  return (
    <Box name="kind" kind="board" {...size}>
      <DateTypeItem
        pic={at('row/picture', Sprite)}
        nameLabel={at('row/name', Label)}
        consumeLabel={at('row/price', Label)}
        opinionRequire={at('row/close', RichText)}
        timeLabel={at('row/time', RichText)}
        selFrame={at('selected')}
        room={at(ROOM, Room)}
      />
      <Button click={[call(DateTypeItem, 'onClickItem')]} zoom={1} />
      <Picture name="selected" image="ui/board_selected" {...size} />
      <node name="row" y={-48}>
        <Picture name="picture" x={-182} width={76} height={76} />
        <Text name="name" look="picture" size={22} x={-24} y={20} width={220} height={30} align="left" />
        <Text name="time" rich look="light" size={18} x={-24} y={-18} width={220} height={26} align="left" />
        <Picture image="goods/ui_10008" x={110} y={20} width={34} height={34} />
        <Text name="price" look="light" size={19} x={174} y={20} width={80} height={28} align="left" />
        <Text
          look="light"
          size={16}
          x={124}
          y={-18}
          width={60}
          height={24}
          align="left"
          textKey={['亲密', '親密', 'Bond']}
        />
        <Text name="close" rich look="light" size={18} x={186} y={-18} width={80} height={26} align="left" />
      </node>
    </Box>
  );
}

function About() {
  const size = { width: LIST.width, height: 92 };
  return (
    <node name="about" anchorY={1} {...size}>
      <DateTypeDesItem
        content={at('place/content')}
        desLabel={at('place/content/text', Label)}
        awardWnd={at('/Canvas/dateAwardWnd', DateAwardWnd)}
      />
      <node name="place" y={-size.height / 2}>
        <Box name="content" {...size}>
          <Text name="text" size={18} x={-62} width={310} height={76} align="left" />
          <TextButton
            name="award"
            tone="orange"
            x={164}
            width={116}
            height={52}
            size={20}
            textKey={['奖励', '獎勵', 'Rewards']}
            click={call(DateTypeDesItem, 'onClickDetailBtn')}
          />
        </Box>
      </node>
    </node>
  );
}

function Award() {
  return (
    <node name="award">
      <node name="goods" y={30}>
        <Arrange gapX={14} scaled fits />
      </node>
      <TextButton
        name="take"
        y={-236}
        textKey={['领取', '領取', 'Collect']}
        click={call(Room, 'onClickAwardTakeBtn')}
      />
    </node>
  );
}

/** What a kind of date brings. */
export function DatePresents() {
  return (
    <Popup name="dateAwardWnd">
      <DateAwardWnd
        boxNode={at('box')}
        girdContent={at('box/goods')}
        totemItem={prefab('prefabs/CharacterFactoryItem')}
      />
      <Panel
        name="box"
        width={560}
        height={280}
        title="AutoTrans.D4013015"
        close={call(DateAwardWnd, 'onClose')}
      >
        <node name="goods" height={110}>
          <Arrange gapX={16} scaled fits />
        </node>
      </Panel>
    </Popup>
  );
}
