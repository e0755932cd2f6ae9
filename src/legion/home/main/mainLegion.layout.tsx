import { Arrange, at, type Call, call, Label, RichText, Sprite, type TextKey, ToggleGroup } from '#engine';
import { Layer } from '../../../core/scene';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import { Box, Picture, PictureButton, RedDot, Text, TextButton } from '../../../ui/look';
import { LegionHeader } from '../LegionHeader';
import { LegionHeaderLayout } from '../LegionHeader.layout';
import { checkApplyLayer } from '../lists/checkApplyLayer';
import { ApplicationList, ContributionList, RightList } from '../lists/popups.layout';
import { viewContriLayer } from '../lists/viewContriLayer';
import { viewPowerLayer } from '../lists/viewPowerLayer';
import { NewLegionScene as Home } from '../NewLegionScene';
import { btManagerLayer } from './btManagerLayer';
import { changeFlagLayer } from './changeFlagLayer';
import { changeJoinConLayer } from './changeJoinConLayer';
import { changeNameLayer } from './changeNameLayer';
import { changeNoticeLayer } from './changeNoticeLayer';
import { ConditionEditor, FlagEditor, NameEditor, WordsEditor } from './editors.layout';
import { mainLegion as MainLegion } from './mainLegion';
import { ManagementBox } from './management.layout';

const WIDTH = 912;
const GAP = 12;
/** The legion's words at the left; the boss and the news at the right. */
const WORDS = { x: -(WIDTH - 440) / 2, y: -28, width: 440, height: 268 };
const SIDE = { x: (440 + GAP) / 2, width: WIDTH - 440 - GAP };

export function MainPanel() {
  return (
    <Layer name="mainLegion" active={false}>
      <MainLegion
        content={at('content')}
        header={at('content/header', LegionHeader)}
        talkLabel={at('content/words/text', Label)}
        togggleList={at('content/words/tabs', ToggleGroup)}
        infoText={at('content/news/text', RichText)}
        BossTitle={at('content/boss/title', Label)}
        BossTitleTime={at('content/boss/time', Label)}
        redApplyList={[at('content/entries/manage/red')]}
        redTechList={[at('content/entries/techs/red'), at('content/entries/help/red')]}
        btManagerLayer={at('btManagerLayer', btManagerLayer)}
        changeNoticeLayer={at('changeNoticeLayer', changeNoticeLayer)}
        changeNameLayer={at('changeNameLayer', changeNameLayer)}
        changeFlagLayer={at('changeFlagLayer', changeFlagLayer)}
        changeJoinConLayer={at('changeJoinConLayer', changeJoinConLayer)}
        viewPowerLayer={at('viewPowerLayer', viewPowerLayer)}
        checkApplyLayer={at('checkApplyLayer', checkApplyLayer)}
        viewContriLayer={at('viewContriLayer', viewContriLayer)}
      />
      <node name="content" active={false}>
        <LegionHeaderLayout y={182} width={WIDTH} />
        <Words />
        <Boss />
        <News />
        <Entries />
      </node>
      <ManagementBox />
      <RightList />
      <ApplicationList />
      <ContributionList />
      <WordsEditor />
      <NameEditor />
      <FlagEditor />
      <ConditionEditor />
    </Layer>
  );
}

function Words() {
  return (
    <Box name="words" {...WORDS}>
      <ChoiceRow
        name="tabs"
        x={-60}
        y={100}
        size={[138, 46]}
        captions={['associationScene.gg', 'associationScene.xy']}
        choose={(tab) => call(MainLegion, 'onClickToggle', tab)}
      />
      <PictureButton
        name="edit"
        image="legion/edit"
        x={182}
        y={100}
        width={50}
        height={50}
        click={call(MainLegion, 'onClickChangeNotice')}
      />
      <Text name="text" y={-26} width={396} height={180} align="left" verticalAlign="top" />
    </Box>
  );
}

function Boss() {
  const words = { x: -8, width: 190 };
  return (
    <node name="boss" {...SIDE} y={38} height={136}>
      <Sprite image="legion/base" />
      <Text
        look="picture"
        size={22}
        {...words}
        y={40}
        height={32}
        textKey={['兵团首领', '兵團首領', 'Legion Boss']}
      />
      <Text name="title" look="picture" size={18} {...words} y={10} height={26} />
      <Text name="time" look="title" size={28} {...words} y={-22} height={40} />
      <TextButton
        name="base"
        tone="orange"
        x={154}
        width={126}
        textKey="associationScene.zd"
        click={call(MainLegion, 'onClickZhudi')}
      />
    </node>
  );
}

function News() {
  return (
    <Box name="news" kind="board" {...SIDE} y={-102} height={120}>
      <Text
        look="light"
        bold
        size={20}
        x={-90}
        y={38}
        width={240}
        height={28}
        align="left"
        textKey="associationScene.dtxx"
      />
      <TextButton
        name="more"
        tone="blue"
        x={164}
        y={30}
        width={100}
        height={46}
        size={18}
        textKey={['更多', '更多', 'More']}
        click={call(MainLegion, 'onClickMsgDetail')}
      />
      <Text
        name="text"
        rich
        look="light"
        size={18}
        y={-20}
        width={424}
        height={56}
        align="left"
        verticalAlign="top"
      />
    </Box>
  );
}

function Entries() {
  return (
    <node name="entries" y={-242} width={WIDTH}>
      <Arrange as="row" gapX={GAP} />
      <Entry name="members" textKey={['成员', '成員', 'Members']} click={call(MainLegion, 'onClickMember')} />
      <Entry name="techs" textKey="associationScene.kj" click={call(Home, 'onClickTech')} />
      <Entry name="tasks" textKey="associationScene.rw" click={call(Home, 'onClickTask')} />
      <Entry name="help" textKey={['互助', '互助', 'Help']} click={call(MainLegion, 'onClickHelp')} />
      <Entry name="shop" textKey={['商店', '商店', 'Store']} click={call(MainLegion, 'onClickShop')} />
      <Entry name="manage" textKey="associationScene.gl" click={call(MainLegion, 'onClickManage')} />
    </node>
  );
}

function Entry({ name, textKey, click }: { name: string; textKey: TextKey; click: Call }) {
  const width = (WIDTH - 5 * GAP) / 6;
  return (
    <PictureButton name={name} image="legion/entry" width={width} height={116} click={click}>
      <Picture image={`legion/${name}`} y={17} width={72} height={72} />
      <Text look="picture" size={20} y={-36} width={width - 26} height={26} textKey={textKey} />
      <RedDot name="red" x={width / 2 - 12} y={46} />
    </PictureButton>
  );
}
