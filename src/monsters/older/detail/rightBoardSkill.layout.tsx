import { Arrange, at, Button, call, Label, type NodeAttributes, RichText, Sprite } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { Box, Panel, Picture, PictureButton, Popup, Text, TextButton } from '../../../ui/look';
import { SkillSheet, SkillSheetLine, skillSheetFields } from '../../../ui/monsters/monsterSkillInfo.layout';
import { TAB } from '../../detail/tab-size';
import { jnmsLayer as JnmsLayer } from './jnmsLayer';
import { MaterialSlots } from './MaterialSlots';
import { Materials } from './MaterialSlots.layout';
import { rightBoardSkill as RightBoardSkill } from './rightBoardSkill';
import { SkillBoard } from './SkillBoard';
import { SkillToggleList } from './SkillToggleList';
import { skillLevupLayer as SkillLevupLayer } from './skillLevupLayer';
import { toggleItem as ToggleItem } from './toggleItem';

const slots = [0, 1, 2];
const steps = ['now', 'next'];

export function SkillsBoard(place: NodeAttributes) {
  return (
    <Box name="rightBoardSkill" active={false} {...TAB} {...place}>
      <RightBoardSkill
        boards={slots.map((slot) => at(String(slot), SkillBoard))}
        skillLevupLayer={at('/skillLevupLayer', SkillLevupLayer)}
        skillDetailLayer={at('/jnmsLayer', JnmsLayer)}
      />
      {slots.map((slot) => (
        <SkillRow name={String(slot)} y={154 - 154 * slot} />
      ))}
    </Box>
  );
}

function SkillRow(place: NodeAttributes) {
  return (
    <Box kind="row" width={400} height={142} {...place}>
      <SkillBoard
        titleLabel={at('title', Label)}
        icon={at('icon', Sprite)}
        skillName={at('name', Label)}
        level={at('level', RichText)}
        btnNode={at('rise')}
      />
      <Text name="title" look="note" align="left" x={0} y={50} width={360} height={26} />
      <PictureButton
        name="icon"
        image=""
        x={-140}
        y={-12}
        width={84}
        height={84}
        click={call(SkillBoard, 'onClickSkillDetail')}
      />
      <Text name="name" bold align="left" x={-10} y={10} width={150} height={32} />
      <Text name="level" rich align="left" x={-10} y={-28} width={150} height={30} />
      <TextButton
        name="rise"
        x={130}
        y={-12}
        width={116}
        height={56}
        size={22}
        textKey="PetScene.sj"
        click={call(SkillBoard, 'onClick')}
      />
    </Box>
  );
}

/** Tells about a skill. A touch beside the sheet closes it. */
export function SkillDescription() {
  const width = 660;
  return (
    <Popup name="jnmsLayer">
      <LayerCommon boxNode={at('content')} />
      <JnmsLayer {...skillSheetFields} />
      <SkillSheet width={width} close={call(JnmsLayer, 'onClickClose')} />
      <SkillSheetLine width={width} />
    </Popup>
  );
}

export function SkillPopup() {
  return (
    <Popup name="skillLevupLayer">
      <SkillLevupLayer
        boxNode={at('box')}
        leftRectNode={at('box/skills', SkillToggleList)}
        icons={steps.map((step) => at(`box/${step}/icon`, Sprite))}
        names={steps.map((step) => at(`box/${step}/name`, Label))}
        levels={steps.map((step) => at(`box/${step}/level`, Label))}
        descriptions={steps.map((step) => at(`box/${step}/description`, RichText))}
        desAll={at('box/about', RichText)}
        needDes={at('box/need', Label)}
        needMonsterList={at('box/materials', MaterialSlots)}
      />
      <Panel
        name="box"
        width={880}
        height={590}
        title="PetScene.jnup"
        close={call(SkillLevupLayer, 'onClose')}
      >
        <node name="skills" x={-325} y={20} width={130} height={420}>
          <SkillToggleList prefabItem={at('/skillLevupLayer/skill')} />
          <Arrange as="column" gapY={14} />
        </node>
        {steps.map((step, index) => (
          <SkillStep name={step} x={-90 + 320 * index} y={120} />
        ))}
        <Picture image="ui/arrow_right" x={70} y={120} width={40} height={40} />
        <Text name="about" rich size={20} x={70} y={-38} width={600} height={64} />
        <Text name="need" look="note" x={70} y={-92} width={600} height={26} />
        <Materials name="materials" x={70} y={-146} />
        <TextButton
          name="all"
          tone="orange"
          x={-50}
          y={-222}
          textKey="PetScene.yjtj"
          click={call(SkillLevupLayer, 'onClickAutoAdd')}
        />
        <TextButton name="ok" x={190} y={-222} textKey="PetScene.sj" click={call(SkillLevupLayer, 'onOK')} />
      </Panel>
      <SkillChoice />
    </Popup>
  );
}

function SkillStep(place: NodeAttributes) {
  return (
    <Box kind="row" width={270} height={230} {...place}>
      <Picture name="icon" x={-80} y={62} width={76} height={76} />
      <Text name="name" bold align="left" x={44} y={78} width={150} height={32} />
      <Text name="level" align="left" x={44} y={44} width={150} height={30} />
      <Text name="description" rich size={19} y={-46} width={236} height={110} />
    </Box>
  );
}

/** What the skills beside are copies of. */
function SkillChoice() {
  return (
    <node name="skill" active={false} width={120} height={124}>
      <ToggleItem selectNode={at('selected')} lvLabel={at('level', RichText)} icon={at('icon', Sprite)} />
      <Button click={[call(ToggleItem, 'onClick')]} />
      <Picture name="icon" y={14} width={88} height={88} />
      <Picture name="selected" image="ui/select_frame" active={false} y={14} width={100} height={100} />
      <Text name="level" rich size={20} y={-48} width={116} height={26} />
    </node>
  );
}
