/*
 * Lays out the message window: tabs on top, the list with its buttons at the left, and the open
 * message at the right. Clicks go by method name to one of three components, for the window, the
 * list and the details. These get their nodes through `at` paths, so whoever renames or moves a
 * node has to change its path too. The details hold three reports in the same place, one for
 * fights with monsters and for mail, one for fights between players and one for gathering.
 */
import {
  Arrange,
  at,
  call,
  Label,
  type NodeAttributes,
  prefab,
  ScrollView,
  Sprite,
  type TextKey,
  Toggle,
  ToggleGroup,
} from '#engine';
import { UserItem } from '../../ui/cells/UserItem';
import { HeadLayout } from '../../ui/cells/UserItem.prefab';
import { EvenLetters } from '../../ui/controls/EvenLetters';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, Panel, Picture, RedDot, Scroll, Text, TextButton } from '../../ui/look';
import { LegionMsgLayer as MessageLogic } from './LegionMsgLayer';
import { LegionMsgLeftLayer as Left, READ_ALL } from './LegionMsgLeftLayer';
import { LegionMsgRightLayer as Right } from './LegionMsgRightLayer';
import { pvpUserHead as PvpUserHead } from './pvpUserHead';
import type { Message } from './records';

/**
 * The list spans -408 to -48 and the details -40 to 404, which leaves 8 between them and keeps
 * both inside the half width of 450.
 */
const [WIDTH, HEIGHT] = [900, 560];
/**
 * The order matters: the place of a tab gives its node name, its place in `selectLayer` and the
 * number that its click passes on.
 */
const TABS: TextKey[] = [
  ['打怪', '打怪', 'Monsters'],
  ['战报', '戰報', 'Players'],
  ['采集', '採集', 'Gathering'],
  ['邮件', '郵件', 'Mail'],
  ['公告', '公告', 'Notices'],
];
/**
 * Counts from 0 in `TABS`, while names and clicks count from 1: the mail is index 3, its node is
 * `tab4` and its click passes '4'. This is the tab that is on at the start.
 */
const MAIL = 3;

/** The messages, for any screen that shows them. */
export function Messages() {
  // The toggles are collected from `TABS` itself, so a new tab there is both built and wired. The
  // notice `empty` starts hidden, or it would lie across the list and the details before anything
  // has loaded.
  return (
    <node name="LegionMsgLayer" width={960} height={640}>
      <MessageLogic
        boxNode={at('box')}
        left={at('box/left', Left)}
        right={at('box/right', Right)}
        selectLayer={TABS.map((_, index) => at(`box/tabs/tab${index + 1}`, Toggle))}
        NotLayer={at('box/empty')}
      />
      <Panel
        name="box"
        width={WIDTH}
        height={HEIGHT}
        title={['消息中心', '訊息中心', 'Messages']}
        close={call(MessageLogic, 'onClose')}
      >
        <Tabs y={200} />
        <Text
          name="empty"
          look="heading"
          active={false}
          width={500}
          height={60}
          textKey={['这里还没有消息', '這裡還沒有訊息', 'Nothing here yet']}
        />
        <List x={-228} y={-28} />
        <Details x={182} y={-28} />
      </Panel>
    </node>
  );
}

/**
 * Five tabs of 150 with four gaps of 8 make 782, which fits the panel's 900; a sixth would make
 * 940 and stick out. The path `mark` is relative to each tab's own node, so all tabs can use the
 * same name.
 */
function Tabs({ y }: { y: number }) {
  return (
    <node name="tabs" y={y} height={50}>
      <ToggleGroup />
      <Arrange as="row" gapX={8} fits />
      <EvenLetters />
      {TABS.map((textKey, index) => (
        <node name={`tab${index + 1}`} width={150} height={50}>
          <Sprite image="ui/tab_off" />
          <Toggle
            mark={at('mark')}
            on={index === MAIL}
            click={[call(MessageLogic, 'onClickSelectBack', String(index + 1))]}
          />
          <Picture name="mark" image="ui/tab_on" width={150} height={50} />
          <Text look="button" size={20} y={2} width={120} height={30} textKey={textKey} />
          <RedDot name="sprite" x={66} y={18} width={24} height={24} />
        </node>
      ))}
    </node>
  );
}

/**
 * The two groups of buttons lie at the same height, so `choosing` starts hidden and has to take
 * turns with `buttons`. The first group begins a deletion with `onClickDeldte`, and the second
 * ticks all, deletes or goes back. Both have a button named `delete`, which is no clash, as they
 * have different parents.
 */
function List(place: NodeAttributes) {
  // A row takes 82 and a gap of 6, so not quite four rows show at once. Centred at 26, the list
  // ends at -144, and the buttons begin at -153; a greater height would soon cover them.
  const height = 340;
  return (
    <node name="left" {...place}>
      <Left
        scrollView={at('scrollView', InfScrollView<Message>)}
        buttonLayer={at('buttons')}
        buttonLayer2={at('choosing')}
        readAllText={at('buttons/readAll/text', Label)}
      />
      <Scroll
        y={26}
        width={360}
        height={height}
        list={<InfScrollView itemTemplate={prefab('prefabs/LegionMsgItem')} spacing={6} />}
      />
      <node name="buttons" y={-178}>
        <Small name="readAll" x={-90} tone="green" textKey={READ_ALL} click={call(Left, 'onClickYjYDMsg')} />
        <Small
          name="delete"
          x={90}
          tone="clay"
          textKey={['删除', '刪除', 'Delete']}
          click={call(Left, 'onClickDeldte')}
        />
      </node>
      <node name="choosing" active={false} y={-178}>
        <Small
          x={-120}
          width={112}
          tone="blue"
          textKey={['全选', '全選', 'All']}
          click={call(Left, 'onAllSelectBackTrue')}
        />
        <Small
          name="delete"
          x={0}
          width={112}
          tone="red"
          textKey={['删除', '刪除', 'Delete']}
          click={call(Left, 'onDeleteMsg')}
        />
        <Small
          x={120}
          width={112}
          tone="clay"
          textKey="prefab.qxiao"
          click={call(Left, 'onClickBackSelect')}
        />
      </node>
    </node>
  );
}

/**
 * The given attributes are spread last, so a caller can override the height and the text size as
 * well. The default width suits two buttons at -90 and 90, with 16 between them; three in a row
 * need 112, as in `choosing`.
 */
function Small({ width = 164, ...button }: Parameters<typeof TextButton>[0]) {
  return <TextButton width={width} height={50} size={20} {...button} />;
}

/**
 * The three reports `yeguaimsg`, `pvpmsg` and `ziyuanmsg` all sit at the centre of the board, so
 * only one of them can be readable at a time. The name, the time and the delete button stand
 * outside them and serve all three. That button keeps to the left half of the bottom line, since
 * the right half belongs to the report: the take button or the resource won.
 */
function Details(place: NodeAttributes) {
  return (
    <Box name="right" kind="board" width={444} height={410} {...place}>
      <Right
        MsgName={at('name', Label)}
        MsgTime={at('time', Label)}
        yeguaimsg={at('yeguaimsg')}
        pvpmsg={at('pvpmsg')}
        ziyuanmsg={at('ziyuanmsg')}
        yeguai_bg_Node={at('yeguaimsg/monster')}
        yeguai_bg_Node2={at('yeguaimsg/mail')}
        monsterSp={at('yeguaimsg/monster/monsterSp', Sprite)}
        mailText={at('yeguaimsg/mail/view/content/text', Label)}
        yeguaiLabel1={at('yeguaimsg/monster/result', Label)}
        yeguaiLabel2={at('yeguaimsg/monster/name', Label)}
        yeguaiLabel4={at('yeguaimsg/monster/power', Label)}
        yeguaiRewardLayer={at('yeguaimsg/goods/view/content')}
        yeguai_btn={at('yeguaimsg/take')}
        scrollViews={[at('yeguaimsg/mail', ScrollView), at('yeguaimsg/goods', ScrollView)]}
        Item={prefab('prefabs/CharacterFactoryItem')}
        pvpActNode={at('pvpmsg/own', PvpUserHead)}
        pvpDefNode={at('pvpmsg/other', PvpUserHead)}
        pvpZiyuan={at('pvpmsg/resource')}
        pvpZiyuanImg={at('pvpmsg/resource/icon', Sprite)}
        pvpZiyuanNum={at('pvpmsg/resource/number', Label)}
        ziyuanImg={at('ziyuanmsg/icon', Sprite)}
        ziyuanName={at('ziyuanmsg/name', Label)}
        ziyuanContent1={at('ziyuanmsg/gathered', Label)}
        ziyuanContent2={at('ziyuanmsg/lost', Label)}
      />
      <Text name="name" look="light" size={22} bold y={176} width={420} height={32} />
      <Text name="time" look="light" size={16} color="#6bbcda" y={150} width={420} height={24} />
      <FightOrMail />
      <Players />
      <Gathering />
      <Small
        name="delete"
        tone="clay"
        x={-104}
        y={-172}
        textKey={['删除', '刪除', 'Delete']}
        click={call(Right, 'onDeleteMsg')}
      />
    </Box>
  );
}

/**
 * `monster` and `mail` fill the same upper part, the mail from -30 to 130, so they exclude each
 * other, while the goods and the take button below serve both. The goods have no children here:
 * their content node goes to the right layer together with the `Item` prefab. The mail's text has
 * a width but no height, as its length is not known beforehand.
 */
function FightOrMail() {
  return (
    <node name="yeguaimsg">
      <node name="monster">
        <Picture name="monsterSp" x={-120} y={70} width={130} height={130} />
        <Text name="result" look="picture" size={26} x={80} y={106} width={230} height={36} />
        <Text name="name" look="light" x={80} y={68} width={230} height={32} />
        <Picture image="ui/battle" x={0} y={32} width={30} height={30} />
        <Text name="power" look="light" x={96} y={32} width={150} height={30} align="left" />
      </node>
      <Scroll name="mail" y={50} width={420} height={160}>
        <Arrange as="column" fits />
        <Text name="text" look="light" size={19} width={410} align="left" verticalAlign="top" />
      </Scroll>
      <Scroll name="goods" horizontal y={-92} width={420} height={106}>
        <Arrange as="row" gapX={10} fits />
      </Scroll>
      <Small
        name="take"
        x={104}
        y={-172}
        textKey={['领取', '領取', 'Take']}
        click={call(Right, 'onClickYjLq')}
      />
    </node>
  );
}

/**
 * The names `own` and `other` become parts of the paths by which the details find the two sides.
 * At 112 from the middle, texts of 200 leave 24 between the sides and 10 to each edge of the
 * board.
 */
function Players() {
  return (
    <node name="pvpmsg">
      <Side name="own" x={-112} />
      <Picture image="ui/battle" y={60} width={56} height={56} />
      <Side name="other" x={112} />
      <node name="resource" x={104} y={-172}>
        <Picture name="icon" x={-40} width={44} height={44} />
        <Text name="number" look="picture" size={22} x={40} width={120} height={32} align="left" />
      </node>
    </node>
  );
}

/**
 * `site` has the same centre and size as the head, so the one covers the other when both show. The
 * component sits on the side's own node, so the same relative paths work for either side.
 */
function Side({ name, x }: { name: string; x: number }) {
  return (
    <node name={name} x={x}>
      <PvpUserHead
        head={at('head', UserItem)}
        pvpActImg={at('site', Sprite)}
        pvpActTypeName={at('result', Label)}
        nameLabel={at('name', Label)}
        CE={at('power/value', Label)}
        life={at('life/value', Label)}
        hp={at('hp/value', Label)}
      />
      <HeadLayout name="head" size={90} y={72} />
      <Picture name="site" y={72} width={90} height={90} />
      <Text name="result" look="picture" size={18} y={10} width={200} height={26} />
      <Text name="name" look="light" size={18} y={-16} width={200} height={26} />
      <Line name="power" textKey={['战力', '戰力', 'Power']} y={-44} />
      <Line name="life" textKey={['怪兽', '怪獸', 'Monsters']} y={-70} />
      <Line name="hp" textKey={['生命', '生命', 'Health']} y={-96} />
    </node>
  );
}

/**
 * The number's node must be called `value`, because `Side` looks it up as `power/value`,
 * `life/value` and `hp/value`. The caption has no name, as nothing here refers to it.
 */
function Line({ name, textKey, y }: { name: string; textKey: TextKey; y: number }) {
  return (
    <node name={name} y={y}>
      <Text
        look="light"
        size={16}
        color="#6bbcda"
        x={-44}
        width={90}
        height={24}
        align="left"
        textKey={textKey}
      />
      <Text name="value" look="light" size={16} x={44} width={100} height={24} align="right" />
    </node>
  );
}

/**
 * What was gathered is green and what was lost is red. Both labels get their text from the right
 * layer, so they have no `textKey`.
 */
function Gathering() {
  return (
    <node name="ziyuanmsg">
      <Picture name="icon" y={60} width={110} height={110} />
      <Text name="name" look="picture" size={24} y={-16} width={400} height={34} />
      <Text name="gathered" look="light" size={24} color="#81ff3d" y={-60} width={300} height={32} />
      <Text name="lost" look="light" size={20} color="#ff6a5c" y={-94} width={300} height={28} />
    </node>
  );
}
