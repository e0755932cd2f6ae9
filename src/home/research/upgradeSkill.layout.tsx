import {
  at,
  Button,
  call,
  Label,
  type NodeAttributes,
  ProgressBar,
  prefab,
  RichText,
  ScrollView,
  Sprite,
  type TextKey,
} from '#engine';
import { Bar, Box, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { AtOnceButton, BeginButton } from '../upgrade/build-buttons.layout';
import { detailItem as DetailItem } from './detailItem';
import { detailTableViewCell as DetailRow } from './detailTableViewCell';
import { Gear } from './gear.layout';
import { midItem as MidItem } from './midItem';
import { neededTableViewCell as NeededRow } from './neededTableViewCell';
import { skillDetailLayer as SkillDetailLayer } from './skillDetailLayer';
import { upgradeSkill as UpgradeSkill } from './upgradeSkill';

const MISSING: TextKey = ['请先满足上面的条件', '請先滿足上面的條件', 'Meet the requirements above first'];
const WIDTH = 490;

export function TechPanel() {
  return (
    <Popup name="upgradeSkill">
      <UpgradeSkill
        boxNode={at('box')}
        scrollView={at('box/needed', ScrollView)}
        petTableViewCell={at('row')}
        titleName={at('box/title/text', Label)}
        skillImg={at('box/tech/icon', Sprite)}
        nameRichText={at('box/tech/level', RichText)}
        remakeLabel={at('box/tech/effect/name', Label)}
        remakeRichText={at('box/tech/effect/value', RichText)}
        CERichText={at('box/tech/power/value', RichText)}
        MaxNode={at('box/highest')}
        UpingNode={at('box/researching')}
        progressBar2={at('box/researching/bar', ProgressBar)}
        progressLabel={at('box/researching/bar/left', Label)}
        speedLabel={at('box/researching/faster/text', Label)}
        buttonNode={at('box/buttons')}
        button1={at('box/buttons/atOnce', Button)}
        button2={at('box/buttons/research', Button)}
        needTime={at('box/buttons/research/time', Label)}
        skillDetailLayer={at('levels', SkillDetailLayer)}
        spendMoneyMindBox={prefab('prefabs/spendMoneyMindBox')}
      />
      <Panel
        name="box"
        width={900}
        height={550}
        y={-18}
        title={['科技', '科技', 'Research']}
        close={call(UpgradeSkill, 'onClose')}
      >
        <Box name="tech" kind="board" x={-262} y={-8} width={290} height={430}>
          <Picture image="home/tech/node" y={130} width={140} height={140} />
          <Picture name="icon" y={130} width={120} height={120} />
          <Text name="level" look="picture" rich size={26} y={40} width={200} height={36} />
          <Fact name="effect" y={-18} />
          <Fact name="power" y={-88} title="arena.zl" />
          <TextButton
            name="detail"
            tone="blue"
            y={-170}
            width={180}
            height={56}
            size={22}
            textKey={['各级效果', '各級效果', 'All Levels']}
            click={call(UpgradeSkill, 'showSkillDetail')}
          />
        </Box>
        <Box kind="board" x={154} y={42} width={WIDTH + 20} height={330} />
        <Scroll name="needed" x={154} y={42} width={WIDTH} height={314} />
        <Text
          name="highest"
          look="light"
          size={28}
          x={154}
          y={42}
          width={WIDTH}
          height={50}
          textKey={['已达到最高等级', '已達到最高等級', 'Top level reached']}
        />
        <node name="researching" x={154} y={42}>
          <Gear y={80} scale={1.4} />
          <Text
            look="light"
            size={24}
            y={16}
            width={WIDTH}
            height={40}
            textKey={['正在研究', '正在研究', 'Being researched']}
          />
          <Bar name="bar" y={-30} width={400} height={36}>
            <Text name="left" look="picture" size={22} width={260} height={32} />
          </Bar>
          <TextButton
            name="faster"
            tone="orange"
            y={-106}
            width={220}
            height={72}
            click={call(UpgradeSkill, 'onClickJs')}
          />
        </node>
        <node name="buttons" x={154} y={-176}>
          <AtOnceButton
            name="atOnce"
            x={-120}
            whyNot={MISSING}
            click={call(UpgradeSkill, 'onClickZsJiaSu')}
          />
          <BeginButton
            name="research"
            x={120}
            textKey={['研究', '研究', 'Research']}
            whyNot={MISSING}
            click={call(UpgradeSkill, 'onClickYj')}
          />
        </node>
      </Panel>
      <node name="row" active={false} width={WIDTH} height={47}>
        <NeededRow prefabItem={at('/Canvas/upgradeSkill/needed')} />
      </node>
      <Needed />
      <Levels />
    </Popup>
  );
}

/** Something that the next level raises: now, and by how much. */
function Fact({ title, ...place }: NodeAttributes & { title?: TextKey }) {
  return (
    <node {...place}>
      <Text name="name" look="light" size={18} y={16} width={260} height={26} textKey={title} />
      <Text name="value" look="light" rich size={24} y={-14} width={260} height={32} />
    </node>
  );
}

/** What the rows of requirements hold. */
function Needed() {
  return (
    <node name="needed" active={false} width={WIDTH} height={47}>
      <MidItem
        nameLabel={at('text', RichText)}
        yesOrNoSp={at('mark', Sprite)}
        yesOrNoSpFrame={['ui/warning', 'ui/check_mark']}
        endTimeLabel={at('left', Label)}
        itemBtn1={at('faster')}
        itemBtn2={at('go')}
        BtnInLabel1={at('go/text', Label)}
      />
      <Text name="text" look="light" rich x={-86} width={290} height={36} align="left" />
      <Picture name="mark" x={216} width={32} height={32} />
      <Text name="left" look="picture" size={19} x={94} width={84} height={30} />
      <RowButton name="faster" x={190} textKey="AutoTrans.3e35c98" />
      <RowButton name="go" x={140} />
    </node>
  );
}

function RowButton(attributes: NodeAttributes & { textKey?: TextKey }) {
  return (
    <TextButton
      tone="blue"
      width={100}
      height={44}
      size={20}
      click={call(MidItem, 'onClickBack')}
      {...attributes}
    />
  );
}

/** The table of what each level brings. */
function Levels() {
  const width = 470;
  return (
    <Popup name="levels">
      <SkillDetailLayer
        boxNode={at('box')}
        scrollView={at('box/scrollView', ScrollView)}
        petTableViewCell={at('row')}
      />
      <Panel
        name="box"
        width={580}
        height={500}
        title={['各级效果', '各級效果', 'All Levels']}
        close={call(SkillDetailLayer, 'onClose')}
      >
        <Scroll width={width} height={390} y={-8} />
      </Panel>
      <node name="row" active={false} width={width} height={48}>
        <DetailRow prefabItem={at('/Canvas/upgradeSkill/levels/level')} />
      </node>
      <Box name="level" kind="row" active={false} width={width} height={48}>
        <DetailItem
          tagsp={at('current')}
          levelLabel={at('level', Label)}
          dataLabel={at('effect', RichText)}
        />
        <Picture name="current" image="ui/row_selected" width={width} height={48} />
        <Text name="level" bold x={-170} width={90} height={36} align="left" />
        <Text name="effect" rich x={44} width={320} height={36} align="right" />
      </Box>
    </Popup>
  );
}
