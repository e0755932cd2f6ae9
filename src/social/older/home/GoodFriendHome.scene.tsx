import {
  Align,
  at,
  Button,
  Clips,
  call,
  DragonBones,
  Label,
  type NodeAttributes,
  ProgressBar,
  prefab,
  ScrollView,
  Sprite,
  type TextKey,
} from '#engine';
import type { FriendRecord } from '../../../core/records';
import { Canvas, Game } from '../../../core/scene';
import { TownView } from '../../../home/town/town-view.layout';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { UserItem } from '../../../ui/cells/UserItem';
import { HeadLayout } from '../../../ui/cells/UserItem.prefab';
import { FriendListNode } from '../../../ui/lists/FriendListNode';
import { infScrollView as InfScrollView } from '../../../ui/lists/infScrollView';
import {
  BackButton,
  Bar,
  Box,
  Panel,
  Picture,
  PictureButton,
  Popup,
  Scroll,
  Text,
  TextButton,
} from '../../../ui/look';
import { FriendItem } from './FriendItem';
import { FriendNode } from './FriendNode';
import { FriendWorkItem } from './FriendWorkItem';
import { FriendWorkSelectBox } from './FriendWorkSelectBox';
import { firendHomeScene as FirendHomeScene } from './firendHomeScene';
import { NewFriendListBox } from './NewFriendListBox';
import { PetGoodFriendWork } from './PetGoodFriendWork';
import { PetGoodFriendWorking } from './PetGoodFriendWorking';

declare module '#engine' {
  interface Scenes {
    GoodFriendHome: true;
  }
}

const HOME = '/Canvas/firendHomeScene';
const LIST = `${HOME}/edge/friends`;

/** The monsters that walk about leave the buildings free. */
const SMALLNESS = 0.5;

/** What the player can do for a friend. */
const OFFERS = ['ui/key', 'goods/ui_10002', 'home/hammer', 'ui/battle'];

export default (
  <node>
    <Canvas coversBars>
      <node name="firendHomeScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <FirendHomeScene
          home_amphibious_scene={at('home_amphibious_scene', ScrollView)}
          home_crawler_scene={at('home_crawler_scene', ScrollView)}
          home_tribal_scene={at('home_tribal_scene', ScrollView)}
          contentFirst={prefab('prefabs/contentFirst')}
          playInfo={at('edge/owner')}
          nameLabel={at('edge/owner/name', Label)}
          levelLabel={at('edge/owner/level/text', Label)}
          header={at('edge/owner/head', Sprite)}
          gradeProgressBar={at('edge/owner/gradeProgressBar', ProgressBar)}
          progressLabel={at('edge/owner/gradeProgressBar/progressLabel', Label)}
          battleLabel={at('edge/owner/power', Label)}
          friendNode={at('friendNode', FriendNode)}
          petWorking={at('petWorking', PetGoodFriendWorking)}
          newFriendListBox={at('edge/friends', NewFriendListBox)}
        />
        <TownView name="home_amphibious_scene" />
        <TownView name="home_crawler_scene" />
        <TownView name="home_tribal_scene" />
        <Monsters />
        <WithFriend />
        <node name="edge" height={640}>
          <Align right={0} top={0} bottom={0} />
          <Friends />
          <Owner />
        </node>
        <BackButton click={call(FirendHomeScene, 'goBackButton')} />
      </node>
      <Dates />
    </Canvas>
    <Game />
  </node>
);

function Owner() {
  return (
    <Box name="owner" kind="board" anchorX={1} width={330} height={104}>
      <Align top={6} />
      <Picture name="head" x={-280} width={70} height={70} />
      <Picture image="ui/frame_head" x={-280} width={84} height={84} />
      <node name="level" x={-250} y={-30} width={34} height={34}>
        <Sprite image="ui/level" />
        <Text name="text" look="picture" size={15} width={32} height={20} />
      </node>
      <Text name="name" look="light" bold size={20} x={-122} y={30} width={210} height={28} align="left" />
      <Picture image="ui/battle" x={-214} y={1} width={26} height={26} />
      <Text
        look="light"
        size={17}
        x={-168}
        y={1}
        width={58}
        height={24}
        align="left"
        textKey="associationScene.zl"
      />
      <Text name="power" look="light" size={17} x={-78} y={1} width={116} height={24} align="left" />
      <Bar name="gradeProgressBar" tone="green" x={-122} y={-28} width={206} height={22}>
        <Text name="progressLabel" look="picture" size={13} y={1} width={190} height={18} />
      </Bar>
    </Box>
  );
}

function Friends() {
  const width = 290;
  return (
    <Box name="friends" kind="board" x={-(width / 2 + 5)} {...{ width }} height={510}>
      <Align top={116} />
      <NewFriendListBox
        scrollView={at('scrollView', InfScrollView<FriendRecord>)}
        friendTotal={at('total', Label)}
        friendNode={at(`${HOME}/friendNode`, FriendNode)}
        home={at(HOME, FirendHomeScene)}
      />
      <Scroll
        y={22}
        width={270}
        height={426}
        list={<InfScrollView itemTemplateNode={at(`${LIST}/friend`)} spacing={4} />}
      />
      <Text name="total" look="light" x={-82} y={-222} width={100} height={34} />
      <TextButton
        name="delete"
        tone="clay"
        x={60}
        y={-222}
        width={140}
        height={52}
        size={20}
        textKey="GoodFirends.sc"
        click={call(NewFriendListBox, 'onDeleteFriend')}
      />
      <PictureButton
        name="handle"
        image="ui/button_round"
        x={-(width / 2 + 24)}
        width={56}
        height={56}
        click={call(FriendListNode, 'onClickMove')}
      >
        <FriendListNode friendListNode={at(LIST)} arrow={at('arrow')} />
        <Picture name="arrow" image="ui/arrow_right" width={26} height={26} />
      </PictureButton>
      <Friend />
    </Box>
  );
}

function Friend() {
  return (
    <Box name="friend" kind="row" active={false} width={264} height={92}>
      <Button zoom={1.02} click={[call(FriendItem, 'onClick')]} />
      <FriendItem
        bg={at('.', Sprite)}
        frameList={['ui/row', 'ui/row_selected']}
        header={at('head', UserItem)}
        nameLabel={at('name', Label)}
        levelLabel={at('level', Label)}
        qingmiLabel={at('intimacy', Label)}
        spriteList={OFFERS.map((_, index) => at(`offers/${index}`, Sprite))}
        boxNode={at(LIST, NewFriendListBox)}
      />
      <HeadLayout name="head" size={66} x={-90} />
      <Text name="name" bold size={18} x={42} y={28} width={170} height={24} align="left" />
      <Text name="level" look="note" size={16} x={-14} y={4} width={58} height={22} align="left" />
      <Picture image="ui/heart" x={34} y={4} width={22} height={22} />
      <Text name="intimacy" look="note" size={16} x={86} y={4} width={76} height={22} align="left" />
      <node name="offers" x={-30} y={-24}>
        {OFFERS.map((image, index) => (
          <Picture name={String(index)} {...{ image }} x={38 * index} width={28} height={28} />
        ))}
      </node>
    </Box>
  );
}

/** Stands in the town. */
function WithFriend() {
  return (
    <node name="friendNode">
      <FriendNode
        showBtn={at('actions')}
        tiliBtn={at('actions/stamina')}
        flowerBtn={at('actions/flowers')}
        yuehuiBtn={at('actions/date')}
        timerNode={at('date')}
        timerLabel={at('date/time', Label)}
        dateSprite={at('date/picture', Sprite)}
        friendWorkSelectBox={at('/Canvas/FriendWorkSelectBox', FriendWorkSelectBox)}
        list={at(LIST, NewFriendListBox)}
      />
      <node name="actions" active={false}>
        <Action
          name="stamina"
          image="goods/ui_10002"
          x={-96}
          textKey={['体力', '體力', 'Stamina']}
          click={call(FriendNode, 'chickSendTili')}
        />
        <Action
          name="flowers"
          image="goods/ui_20301"
          textKey={['鲜花', '鮮花', 'Flowers']}
          click={call(FriendNode, 'clickFlowerButton')}
        />
        <Action
          name="date"
          image="yuehui/heart"
          x={96}
          textKey={['约会', '約會', 'Date']}
          click={call(FriendNode, 'clickDateButton')}
        />
      </node>
      <Box name="date" kind="board" active={false} width={230} height={84}>
        <Picture name="picture" x={-74} width={70} height={70} />
        <Text name="time" look="picture" size={24} x={40} width={130} height={34} />
      </Box>
    </node>
  );
}

function Action({
  image,
  textKey,
  click,
  ...place
}: NodeAttributes & { image: string; textKey: TextKey; click: ReturnType<typeof call> }) {
  return (
    <PictureButton image="ui/button_round" width={76} height={76} click={click} {...place}>
      <Picture {...{ image }} y={4} width={48} height={48} />
      <Text look="picture" size={17} y={-34} width={92} height={24} textKey={textKey} />
    </PictureButton>
  );
}

function Monsters() {
  const all = [0, 1, 2, 3, 4];
  return (
    <node name="petWorking" scale={SMALLNESS}>
      <PetGoodFriendWorking petList={all.map((one) => at(String(one), PetGoodFriendWork))} />
      {all.map((one) => (
        <node name={String(one)} x={(90 * (one - 2)) / SMALLNESS} active={false}>
          <PetGoodFriendWork dragonBones={at('figure', DragonBones)} talkNode={at('talk')} />
          <node name="figure">
            <DragonBones />
          </node>
          <node name="talk" active={false} y={100 / SMALLNESS} scale={1 / SMALLNESS}>
            <Picture image="ui/bubble" x={36} width={190} height={66} />
            <Text name="label" size={16} x={36} y={8} width={168} height={40} />
          </node>
        </node>
      ))}
    </node>
  );
}

function Dates() {
  const width = 690;
  return (
    <Popup name="FriendWorkSelectBox">
      <FriendWorkSelectBox
        bg={at('bg', Clips)}
        boxNode={at('bg')}
        scrollView={at('bg/scrollView', ScrollView)}
        workItem={at('kind')}
        friends={at(LIST, NewFriendListBox)}
      />
      <Panel
        name="bg"
        width={780}
        height={540}
        title="AutoTrans.3dd4c68"
        close={call(FriendWorkSelectBox, 'close_box')}
      >
        <Clips clips={popupClips} />
        <Scroll y={-6} {...{ width }} height={440} />
      </Panel>
      <Box name="kind" kind="row" active={false} {...{ width }} height={112}>
        <FriendWorkItem
          header={at('picture', Sprite)}
          titleLabel={at('title', Label)}
          costhLabel={at('hours', Label)}
          sunLabel={at('sun/count', Label)}
          youqingLabel={at('friendship/count', Label)}
          qingmiLabel={at('intimacy/count', Label)}
          btn={at('start')}
          priceLabel={at('start/price', Label)}
          lock={at('lock')}
          lockLabel={at('lock/text', Label)}
          box={at('/Canvas/FriendWorkSelectBox', FriendWorkSelectBox)}
        />
        <Picture name="picture" x={-288} width={88} height={88} />
        <Text name="title" bold size={22} x={-106} y={28} width={250} height={32} align="left" />
        <Picture image="ui/clock" x={46} y={28} width={28} height={28} />
        <Text name="hours" look="heading" size={19} x={88} y={28} width={50} height={28} align="left" />
        <Text
          look="note"
          size={17}
          x={138}
          y={28}
          width={56}
          height={26}
          align="left"
          textKey="RobParkingScene.xshi"
        />
        <Gain name="sun" image="goods/ui_10004" x={-216} />
        <Gain name="friendship" image="goods/ui_10008" x={-92} />
        <Gain name="intimacy" image="ui/heart" x={32} />
        <node name="start" x={250}>
          <TextButton
            name="ok"
            y={16}
            width={150}
            height={56}
            textKey="AutoTrans.3001009"
            click={call(FriendWorkItem, 'click_ok_btn')}
          />
          <Picture image="goods/ui_10008" x={-24} y={-32} width={28} height={28} />
          <Text name="price" look="note" size={18} x={20} y={-32} width={50} height={26} align="left" />
        </node>
        <node name="lock" x={250}>
          <Picture image="home/camp/lock" y={20} scale={0.6} />
          <Text name="text" look="note" size={17} y={-24} width={160} height={44} />
        </node>
      </Box>
    </Popup>
  );
}

function Gain({ image, ...place }: NodeAttributes & { image: string }) {
  return (
    <node y={-22} {...place}>
      <Picture {...{ image }} width={32} height={32} />
      <Text name="count" look="note" size={18} x={58} width={72} height={26} align="left" />
    </node>
  );
}
