import {
  Arrange,
  at,
  Button,
  call,
  Label,
  type NodeAttributes,
  RichText,
  ScrollView,
  Spine,
  Sprite,
  type TextKey,
} from '#engine';
import { Layer } from '../../../core/scene';
import { headerSp as HeaderSp } from '../../../ui/cells/headerSp';
import { MEDALS } from '../../../ui/cells/medal';
import { ChoiceRow } from '../../../ui/controls/ChoiceRow';
import {
  Box,
  colors,
  Panel,
  Picture,
  Popup,
  Scroll,
  Text,
  type TextAttributes,
  TextButton,
} from '../../../ui/look';
import { btMenuLayer } from '../main/btMenuLayer';
import { ActionMenu } from '../main/btMenuLayer.layout';
import { btBtnLayer as MemberBox } from './btBtnLayer';
import { btmTableViewCell as MemberRow } from './btmTableViewCell';
import type { MemberAction } from './member-actions';
import { memberLayer as Members } from './memberLayer';
import { Head, Place } from './popups.layout';

const LIST = { x: 146, width: 640 };
const ROW = { width: 616, height: 84 };

/** The node "memberLayer". */
export function MemberList() {
  return (
    <Layer name="memberLayer" active={false}>
      <Members
        scrollView={at('list/scrollView', ScrollView)}
        petTableViewCell={at('row')}
        spacing={6}
        lvLabel={at('leader/level', Label)}
        nameLabel={at('leader/name', Label)}
        ceLabel={at('leader/power/value', Label)}
        figure={at('leader/boxNode/figure', Spine)}
        btBtnLayer={at('btBtnLayer', MemberBox)}
        noMemberNode={at('list/nobody')}
      />
      <Leader />
      <Box name="list" kind="box_dark" {...LIST} y={-33} height={550}>
        <ChoiceRow
          name="tabs"
          y={244}
          size={[196, 48]}
          captions={['associationScene.zl', 'associationScene.zw', ['等级', '等級', 'Level']]}
          choose={(index) => call(Members, 'onClickToggle', index)}
        />
        <Scroll y={-28} width={ROW.width} height={482} />
        <Text
          name="nobody"
          look="note"
          size={24}
          width={400}
          height={60}
          textKey="associationScene.nomember"
        />
      </Box>
      <Row />
      <Member />
    </Layer>
  );
}

function Leader() {
  return (
    <Box name="leader" x={-326} y={-33} width={280} height={550}>
      <Button click={[call(Members, 'onClickHuiZhang')]} zoom={1} />
      <Box name="caption" kind="board" y={244} width={250} height={46}>
        <Text look="light" bold width={230} height={32} textKey="associationScene.btz" />
      </Box>
      <Picture image="ui/glow" y={60} scale={1.4} />
      <node name="boxNode" y={140} scale={1.5}>
        <node name="figure" scale={0.3}>
          <Spine />
        </node>
      </node>
      <Text name="name" look="heading" y={-146} width={256} height={38} />
      <Text name="level" look="note" size={20} y={-182} width={256} height={28} />
      <Fact name="power" y={-218} textKey="associationScene.zl2" />
    </Box>
  );
}

function Row() {
  return (
    <node name="row" active={false} {...ROW}>
      <Sprite />
      <MemberRow
        bg={at('.', Sprite)}
        bgFrames={['ui/board_gold', 'ui/board_silver', 'ui/board_bronze', 'ui/board_plain']}
        rankSp={at('place/medal', Sprite)}
        rankFrame={MEDALS}
        rankLabel={at('place/rank', Label)}
        header={at('head/header', Sprite)}
        headerBound={at('head/frame', Sprite)}
        nameLabel={at('name', Label)}
        posLabel={at('role', Label)}
        lvLabel={at('level', Label)}
        ceLabel={at('power', Label)}
        stateLabel={at('seen', RichText)}
        selectNode={at('selected')}
        sceneNode={at('/Canvas/memberLayer', Members)}
      />
      <Button click={[call(MemberRow, 'onClick')]} zoom={1} />
      <Picture name="selected" image="ui/board_selected" active={false} {...ROW} />
      <Place x={-270} color={colors.cream} />
      <Head x={-200} />
      <Text name="name" look="light" bold x={-36} y={17} width={244} height={30} align="left" />
      <Text name="role" look="light" size={18} x={-108} y={-17} width={100} height={26} align="left" />
      <Caption x={28} y={-17} textKey="associationScene.lv" />
      <Text name="level" look="light" size={18} x={92} y={-17} width={50} height={26} align="left" />
      <Caption x={150} y={17} textKey="associationScene.zl2" />
      <Text name="power" look="light" size={18} x={242} y={17} width={106} height={26} align="left" />
      <Text name="seen" rich look="light" size={18} x={242} y={-17} width={106} height={26} align="left" />
    </node>
  );
}

function Caption(words: TextAttributes) {
  return <Text look="light" size={16} width={66} height={24} align="right" {...words} />;
}

/** Who somebody is, and what can be done with him. */
function Member() {
  return (
    <Popup name="btBtnLayer">
      <MemberBox
        boxNode={at('box')}
        header={at('box/head/header', HeaderSp)}
        nameLabel={at('box/name', Label)}
        posLabel={at('box/role', Label)}
        lvLabel={at('box/level/value', Label)}
        ceLabel={at('box/power/value', Label)}
        managerBtn={at('box/manage')}
        menuLayer={at('btMenuLayer', btMenuLayer<MemberAction>)}
        memberLayer={at('/Canvas/memberLayer', Members)}
      />
      <Panel name="box" y={60} width={500} height={300} close={call(MemberBox, 'onClose')}>
        <Head x={-152} y={52} scale={1.5} />
        <Text name="name" look="heading" x={52} y={74} width={270} height={38} align="left" />
        <Text name="role" look="note" size={20} x={52} y={38} width={270} height={28} align="left" />
        <Fact name="level" x={-152} y={-24} textKey="associationScene.lv" />
        <Fact name="power" x={60} y={-24} textKey="associationScene.zl2" />
        <TextButton
          name="manage"
          tone="orange"
          y={-84}
          textKey="associationScene.gl"
          click={call(MemberBox, 'onClickMenu')}
        />
      </Panel>
      <ActionMenu y={-58} />
    </Popup>
  );
}

function Fact({ textKey, ...place }: NodeAttributes & { textKey: TextKey }) {
  return (
    <node {...place}>
      <Arrange gapX={8} fits />
      <Text look="note" size={20} height={30} textKey={textKey} />
      <Text name="value" bold height={32} />
    </node>
  );
}
