import {
  at,
  type Call,
  type Children,
  call,
  Label,
  type NodeAttributes,
  RichText,
  ScrollView,
  Sprite,
  type TextKey,
} from '#engine';
import { headerSp as HeaderSp } from '../../../ui/cells/headerSp';
import { MEDALS } from '../../../ui/cells/medal';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import { Box, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { btContriTabelViewCell as ContributionRow } from './btContriTabelViewCell';
import { btcaTableViewCell as ApplicationRow } from './btcaTableViewCell';
import { btMsgLayer as News } from './btMsgLayer';
import { btMsgTabelViewCell as NewsRow } from './btMsgTabelViewCell';
import { btvpTableViewCell as RightRow } from './btvpTableViewCell';
import { checkApplyLayer as Applications } from './checkApplyLayer';
import { roles } from './roles';
import { viewContriLayer as Contributions } from './viewContriLayer';
import { viewPowerLayer as Rights } from './viewPowerLayer';

/** Between the currencies at the top of the screen and its lower edge. */
const [MIDDLE, HEIGHT] = [-40, 540];

/** What all of them have: the list, and the box outside of which a touch closes them. */
const list = {
  boxNode: at('box'),
  scrollView: at('box/scrollView', ScrollView),
  petTableViewCell: at('row'),
};

function Sheet({
  width,
  title,
  close,
  children,
}: {
  width: number;
  title: TextKey;
  close: Call;
  children: Children;
}) {
  return (
    <Panel name="box" y={MIDDLE} width={width} height={HEIGHT} title={title} close={close}>
      {children}
    </Panel>
  );
}

function Nothing({ textKey }: { textKey: TextKey }) {
  return <Text name="nothing" look="note" size={22} width={420} height={60} textKey={textKey} />;
}

/** Somebody's head in its frame. */
export function Head(place: NodeAttributes) {
  return (
    <node name="head" width={64} height={64} {...place}>
      <node name="header" width={54} height={54}>
        <Sprite />
        <HeaderSp />
      </node>
      <Picture name="frame" image="ui/frame_head" width={64} height={64} />
    </node>
  );
}

// The news

/** The node "btMsgLayer". */
export function NewsList() {
  const width = 680;
  return (
    <Popup name="btMsgLayer">
      <News {...list} nothing={at('box/nothing')} />
      <Sheet width={width + 90} title="associationScene.dtxx" close={call(News, 'onClose')}>
        <Scroll width={width} height={440} y={-8} />
        <Nothing textKey={['还没有动态', '還沒有動態', 'No news yet']} />
      </Sheet>
      <Box name="row" kind="board" active={false} width={width} height={64}>
        <NewsRow richText={at('text', RichText)} timeLabel={at('time', Label)} />
        <Text name="text" rich look="light" size={19} x={-76} width={490} height={52} align="left" />
        <Text name="time" look="light" size={16} x={252} width={146} height={44} align="right" />
      </Box>
    </Popup>
  );
}

// Who wants to join

/** The node "checkApplyLayer", for the main panel. */
export function ApplicationList() {
  const width = 620;
  const button = { y: -198, width: 200, height: 58 };
  return (
    <Popup name="checkApplyLayer">
      <Applications {...list} nobody={at('box/nothing')} />
      <Sheet width={width + 90} title="associationScene.sqlb" close={call(Applications, 'onClose')}>
        <Scroll width={width} height={368} y={28} />
        <Nothing textKey={['暂时没有人申请', '暫時沒有人申請', 'Nobody wants to join at the moment']} />
        <TextButton
          name="no"
          tone="clay"
          x={-116}
          {...button}
          textKey="associationScene.qbjj"
          click={call(Applications, 'onClickAllNo')}
        />
        <TextButton
          name="yes"
          x={116}
          {...button}
          textKey="associationScene.qbty"
          click={call(Applications, 'onClickAllYes')}
        />
      </Sheet>
      <Box name="row" kind="row" active={false} width={width} height={86}>
        <ApplicationRow
          header={at('head/header', HeaderSp)}
          nameLabel={at('name', Label)}
          ceLabel={at('power', Label)}
          lvLabel={at('level', Label)}
          list={at('/Canvas/mainLegion/checkApplyLayer', Applications)}
        />
        <Head x={-262} />
        <Text name="name" bold x={-96} y={16} width={246} height={30} align="left" />
        <Text name="level" look="note" x={-184} y={-16} width={70} height={26} align="left" />
        <Text
          look="note"
          x={-112}
          y={-16}
          width={64}
          height={26}
          align="left"
          textKey="associationScene.zl2"
        />
        <Text name="power" size={18} x={-24} y={-16} width={102} height={26} align="left" />
        <TextButton
          name="no"
          tone="clay"
          x={104}
          width={118}
          height={56}
          size={22}
          textKey={['拒绝', '拒絕', 'Refuse']}
          click={call(ApplicationRow, 'onClickNo')}
        />
        <TextButton
          name="yes"
          x={232}
          width={118}
          height={56}
          size={22}
          textKey={['同意', '同意', 'Accept']}
          click={call(ApplicationRow, 'onClickYes')}
        />
      </Box>
    </Popup>
  );
}

// Who has given how much

const SHARES = ['con1', 'con2', 'con3'] as const;
const SHARE = { x: 154, width: 124, gap: 6 };

/** The node "viewContriLayer", for the main panel. Each tab stands above the numbers that it sorts by. */
export function ContributionList() {
  const width = 740;
  return (
    <Popup name="viewContriLayer">
      <Contributions {...list} myRankLabel={at('box/own/rank', Label)} />
      <Sheet width={width + 90} title="associationScene.gxrank" close={call(Contributions, 'onClose')}>
        <ChoiceRow
          name="tabs"
          x={SHARE.x}
          y={192}
          size={[SHARE.width, 46]}
          captions={SHARES.map((key) => `associationScene.${key}` as const)}
          choose={(index) => call(Contributions, 'onClickToggle', index)}
        />
        <Scroll width={width} height={328} y={-2} />
        <Box name="own" kind="board" y={-200} width={width} height={52}>
          <Text
            look="light"
            size={20}
            x={-190}
            width={300}
            height={32}
            align="left"
            textKey="associationScene.con6"
          />
          <Text
            name="rank"
            look="light"
            bold
            size={22}
            color={colors.gold}
            x={SHARE.x}
            width={390}
            height={34}
          />
        </Box>
      </Sheet>
      <Box name="row" kind="row" active={false} width={width} height={62}>
        <ContributionRow
          rankSp={at('place/medal', Sprite)}
          rankFrame={MEDALS}
          rankLabel={at('place/rank', Label)}
          nameLabel={at('name', Label)}
          contriLabels={SHARES.map((key) => at(key, Label))}
        />
        <Place x={-324} />
        <Text name="name" bold size={20} x={-166} width={240} height={30} align="left" />
        {SHARES.map((key, index) => (
          <Text
            name={key}
            size={20}
            x={SHARE.x + (index - 1) * (SHARE.width + SHARE.gap)}
            width={SHARE.width - 12}
            height={30}
          />
        ))}
      </Box>
    </Popup>
  );
}

/** A medal, or a number. */
export function Place({ color, ...place }: NodeAttributes) {
  return (
    <node name="place" {...place}>
      <Picture name="medal" width={50} height={50} />
      <Text name="rank" look="heading" color={color} width={58} height={38} />
    </node>
  );
}

// What each role may do

const ROLE = { x: -56, width: 112 };

/** The node "viewPowerLayer", for the main panel. */
export function RightList() {
  const width = 700;
  return (
    <Popup name="viewPowerLayer">
      <Rights {...list} spacing={6} />
      <Sheet width={width + 90} title="associationScene.qxck" close={call(Rights, 'onClose')}>
        <Box name="roles" kind="board" y={196} width={width} height={46}>
          {roles.map(({ name }, index) => (
            <Text
              look="light"
              bold
              size={20}
              x={ROLE.x + index * ROLE.width}
              width={ROLE.width - 8}
              height={30}
              textKey={name}
            />
          ))}
        </Box>
        <Scroll width={width} height={396} y={-30} />
      </Sheet>
      <Box name="row" kind="row" active={false} width={width} height={52}>
        <RightRow nameLable={at('name', Label)} nodeList={roles.map(({ column }) => at(column))} />
        <Text name="name" bold size={20} x={-226} width={210} height={32} align="left" />
        {roles.map(({ column }, index) => (
          <Picture
            name={column}
            image="ui/check_mark"
            x={ROLE.x + index * ROLE.width}
            width={36}
            height={36}
          />
        ))}
      </Box>
    </Popup>
  );
}
