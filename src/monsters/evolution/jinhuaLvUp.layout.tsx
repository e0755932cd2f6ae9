import { Arrange, at, call, Label, ProgressBar, prefab, RichText, ScrollView } from '#engine';
import { Bar, Box, CloseButton, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { RarityToggles } from '../../ui/monsters/rarity-toggles';
import { DnaGain } from './DnaGain';
import { DnaGain as Gain } from './DnaGain.layout';
import { jinhuaLvUp as JinhuaLvUp } from './jinhuaLvUp';
import { jinhuaLvUpRigth as JinhuaLvUpRigth } from './jinhuaLvUpRigth';
import { jinhuaTableViewCell as JinhuaTableViewCell } from './jinhuaTableViewCell';

const FOOD = 470;
const INFO = 330;
const HEIGHT = 470;

/** The popup in which a big node eats monsters. */
export function NodeFeedingPopup() {
  const parts = 'box/parts';
  return (
    <Popup name="jinhuaLvUp">
      <JinhuaLvUp
        boxNode={at('box')}
        scrollView={at(`${parts}/food/list/scrollView`, ScrollView)}
        petTableViewCell={at('row')}
        spacing={10}
        btn1={at(`${parts}/food/all`)}
        btn2={at(`${parts}/food/none`)}
        rigth={at(`${parts}/info`, JinhuaLvUpRigth)}
        left1={at('box')}
        parts={at(parts, Arrange)}
        left2={at(`${parts}/food`)}
        MaxLabel={at(`${parts}/info/full`)}
      />
      <Panel name="box" width={900} height={560} y={-10} title="AutoTrans.D3004011">
        <node name="parts" height={HEIGHT}>
          <Arrange gapX={10} fits />
          <Food />
          <Info />
        </node>
      </Panel>
      <node name="row" active={false} width={FOOD - 20} height={80}>
        <JinhuaTableViewCell prefabItem={prefab('prefabs/MCItem')} />
        <Arrange gapX={8} padding={9} />
      </node>
    </Popup>
  );
}

function Food() {
  return (
    <node name="food" width={FOOD} height={HEIGHT}>
      <RarityToggles y={206} change={(rarity) => call(JinhuaLvUp, 'onClickTottle', rarity)} />
      <Box name="list" kind="box_dark" y={8} width={FOOD} height={330}>
        <Scroll width={FOOD - 20} height={316} />
      </Box>
      <TextButton
        name="all"
        tone="orange"
        x={-110}
        y={-200}
        textKey="PetScene.yjtj"
        click={call(JinhuaLvUp, 'onClickAllSelect')}
      />
      <TextButton
        name="none"
        tone="clay"
        active={false}
        x={-110}
        y={-200}
        textKey="AutoTrans.3001039"
        click={call(JinhuaLvUp, 'onClickAllNoSelect')}
      />
      <TextButton
        name="feed"
        x={110}
        y={-200}
        textKey="AutoTrans.D3004011"
        click={call(JinhuaLvUp, 'onClickOK')}
      />
    </node>
  );
}

/** Its upper right corner is that of the whole box. */
function Info() {
  const width = INFO - 40;
  return (
    <Box name="info" kind="board" width={INFO} height={HEIGHT}>
      <JinhuaLvUpRigth
        gain={at('gain', DnaGain)}
        skillProgerss={at('bar', ProgressBar)}
        expLabel={at('bar/label', Label)}
        infoLabel={at('eats', RichText)}
      />
      <Gain y={150} width={width} />
      <Bar name="bar" y={64} width={width}>
        <Text name="label" look="picture" size={18} y={1} width={width - 20} height={24} />
      </Bar>
      <Picture image="ui/glow" y={-118} width={220} height={220} />
      <Picture image="goods/ui_10023" y={-118} width={104} height={104} />
      <Text name="eats" look="light" rich y={-10} width={width} height={80} />
      <Text
        name="full"
        active={false}
        look="title"
        y={-198}
        width={width}
        height={60}
        textKey="AutoTrans.3002019"
      />
      <CloseButton x={INFO / 2 + 26} y={HEIGHT / 2 + 26} click={call(JinhuaLvUp, 'onClose')} />
    </Box>
  );
}
