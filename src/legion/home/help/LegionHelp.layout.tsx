import {
  at,
  Button,
  type Children,
  call,
  Label,
  type NodeAttributes,
  ProgressBar,
  ScrollView,
  type TextKey,
} from '#engine';
import { WhyNot } from '../../../ui/controls/WhyNot';
import { Bar, Box, Panel, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { HelpRightItem } from './HelpRightItem';
import { HelpRightViewCell } from './HelpRightViewCell';
import { HelpTableViewCell } from './HelpTableViewCell';
import { LegionHelp as Help } from './LegionHelp';
import { LegionHelpItem } from './LegionHelpItem';
import { LegionHelpLeft } from './LegionHelpLeft';
import { LegionHelpRight } from './LegionHelpRight';

const NO_NEED: TextKey = ['已经不需要你帮忙了', '已經不需要你幫忙了', 'Your help is no longer needed'];
const LEFT = 330;
const RIGHT = 470;
const HEIGHT = 330;
const ROW = 96;

export function HelpWindow() {
  const parts = {
    noWorkNode: at('empty'),
    woarNode: at('scrollView'),
    scrollView: at('scrollView', ScrollView),
    petTableViewCell: at('row'),
  };
  return (
    <Popup name="LegionHelp">
      <Help
        boxNode={at('panel')}
        LegionHelpLeft={at('panel/left', LegionHelpLeft)}
        LegionHelpRight={at('panel/right', LegionHelpRight)}
        helpBtn={at('panel/help', Button)}
      />
      <Panel
        name="panel"
        y={-26}
        width={900}
        height={560}
        title="AutoTrans.D3010024"
        close={call(Help, 'onClose')}
      >
        <Part
          name="left"
          x={-240}
          width={LEFT}
          title={['我的建筑', '我的建築', 'My buildings']}
          empty={['没有等待帮助的建筑', '沒有等待幫助的建築', 'None of your buildings needs help']}
        >
          <LegionHelpLeft {...parts} />
          <Row width={LEFT - 20}>
            <HelpTableViewCell prefabItem={at('item')} />
            <OwnConstruction width={LEFT - 20} />
          </Row>
        </Part>
        <Part
          name="right"
          x={170}
          width={RIGHT}
          title={['伙伴的请求', '夥伴的請求', 'Members ask for help']}
          empty={['现在没有人需要帮助', '現在沒有人需要幫助', 'Nobody needs help right now']}
        >
          <LegionHelpRight {...parts} />
          <Row width={RIGHT - 20}>
            <HelpRightViewCell prefabItem={at('item')} />
            <Request width={RIGHT - 20} />
          </Row>
        </Part>
        <TextButton
          name="help"
          x={170}
          y={-206}
          width={220}
          textKey="AutoTrans.D3010025"
          click={call(Help, 'onClickAllHelp')}
        >
          <WhyNot reason={NO_NEED} />
        </TextButton>
      </Panel>
    </Popup>
  );
}

/** A list under its title, or words that say why there is none. */
function Part({
  width,
  title,
  empty,
  children,
  ...place
}: NodeAttributes & { width: number; title: TextKey; empty: TextKey; children?: Children }) {
  return (
    <Box kind="box_dark" y={24} width={width} height={HEIGHT + 56} {...place}>
      <Text look="heading" size={23} y={HEIGHT / 2 + 4} width={width - 40} height={34} textKey={title} />
      <Scroll y={-20} width={width} height={HEIGHT} />
      <Text name="empty" look="note" size={20} y={-10} width={width - 60} height={60} textKey={empty} />
      {children}
    </Box>
  );
}

/** What the rows of a list are copies of. */
function Row({ width, children }: { width: number; children: Children }) {
  return (
    <Box name="row" kind="row" active={false} width={width} height={ROW}>
      {children}
    </Box>
  );
}

function OwnConstruction({ width }: { width: number }) {
  return (
    <node name="item" active={false} width={width} height={ROW}>
      <LegionHelpItem {...entry} />
      <Construction width={width - 44} />
    </node>
  );
}

function Request({ width }: { width: number }) {
  const button = 110;
  return (
    <node name="item" active={false} width={width} height={ROW}>
      <HelpRightItem {...entry} btn={at('help', Button)} />
      <Construction x={-button / 2 - 4} width={width - button - 50} />
      <TextButton
        name="help"
        x={width / 2 - button / 2 - 14}
        width={button}
        height={56}
        size={22}
        textKey={['帮助', '幫助', 'Help']}
        click={call(HelpRightItem, 'onClickHelpCallBack')}
      >
        <WhyNot reason={NO_NEED} />
      </TextButton>
    </node>
  );
}

const entry = {
  titleName: at('construction/title', Label),
  progressBar: at('construction/bar', ProgressBar),
  barLable: at('construction/bar/text', Label),
};

function Construction({ width, ...place }: NodeAttributes & { width: number }) {
  return (
    <node name="construction" {...place}>
      <Text name="title" size={19} y={17} width={width} height={46} align="left" />
      <Bar name="bar" tone="green" y={-24} width={width} height={24}>
        <Text name="text" look="picture" size={16} width={width - 20} height={22} />
      </Bar>
    </node>
  );
}
