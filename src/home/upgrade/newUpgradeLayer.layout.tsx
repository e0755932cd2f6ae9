import { Arrange, at, call, Label, ProgressBar, prefab, RichText, Spine, Sprite } from '#engine';
import { Bar, Box, colors, Panel, Picture, PictureButton, Popup, Text, TextButton } from '../../ui/look';
import { AtOnceButton, BeginButton } from './build-buttons.layout';
import { buildingAttriItem as BuildingAttriItem } from './buildingAttriItem';
import { buildingAttriItem2 as BuildingAttriItem2 } from './buildingAttriItem2';
import { buildingLimitItem as BuildingLimitItem } from './buildingLimitItem';
import { costResourceItem as CostResourceItem } from './costResourceItem';
import { curUpgradeItem as CurUpgradeItem } from './curUpgradeItem';
import { newUpgradeLayer as NewUpgradeLayer } from './newUpgradeLayer';
import { testBuidingData } from './testBuidingData';

/** Of the rows on the dark board. */
const WIDTH = 470;

export function UpgradeLayer() {
  return (
    <Popup name="newUpgradeLayer">
      <NewUpgradeLayer
        boxNode={at('ui_bg42')}
        nameLabel={at('ui_bg42/title/text', Label)}
        lvBefore={at('ui_bg42/building/levels/before', Label)}
        lvAfter={at('ui_bg42/building/levels/after', RichText)}
        dragon={at('ui_bg42/building/figure', Spine)}
        attriNode={at('ui_bg42/building/attributes')}
        contentLayout={at('ui_bg42/board/rows')}
        attriPrefab={at('templates/attribute')}
        attriPrefab2={at('templates/opening')}
        buildingLimitItem={at('templates/condition')}
        costResourceItem={at('templates/cost')}
        curUpgradeItem={at('templates/construction')}
        huabian1={at('templates/line')}
        huabian2={at('templates/line')}
        atOnceButton={at('ui_bg42/left/atOnce')}
        labelRight={at('ui_bg42/right/upBtn/time', Label)}
        spendMoneyMindBox={prefab('prefabs/spendMoneyMindBox')}
      />
      <Panel
        name="ui_bg42"
        width={900}
        height={570}
        y={-8}
        title="PetScene.sj"
        close={call(NewUpgradeLayer, 'onClose')}
      >
        <Box name="building" kind="box_dark" x={-258} y={-8} width={300} height={450}>
          <Picture image="ui/glow" y={90} scale={1.4} />
          <node name="figure" y={-10} scale={0.9}>
            <Spine />
          </node>
          <node name="levels" y={-50}>
            <Text name="before" look="picture" size={26} x={-76} width={110} height={36} />
            <Picture image="ui/arrow_right" scale={0.6} />
            <Text name="after" look="picture" size={26} rich x={76} width={110} height={36} />
          </node>
          <node name="attributes" y={-82} anchorY={1} width={280}>
            <Arrange as="column" gapY={6} fits />
          </node>
        </Box>
        <Box name="board" kind="board" x={156} y={42} width={WIDTH + 24} height={350}>
          <node name="rows" y={168} anchorY={1} width={WIDTH}>
            <Arrange as="column" gapY={4} fits />
          </node>
        </Box>
        <node name="left" x={36} y={-188}>
          <AtOnceButton name="atOnce" click={call(NewUpgradeLayer, 'onClickLeft')} />
        </node>
        <node name="right" x={276} y={-188}>
          <BeginButton name="upBtn" textKey="PetScene.sj" click={call(NewUpgradeLayer, 'onClickRight')} />
        </node>
      </Panel>
      <Templates />
    </Popup>
  );
}

/** What the rows are copies of. */
function Templates() {
  return (
    <node name="templates" active={false}>
      <Box name="attribute" kind="box" width={280} height={40}>
        <BuildingAttriItem label1={at('name', Label)} label2={at('now', Label)} label3={at('then', Label)} />
        <Text name="name" size={17} x={-68} width={124} height={34} align="left" />
        <Text name="now" size={18} bold x={24} width={60} height={30} />
        <Picture image="ui/arrow_right" x={64} scale={0.36} />
        <Text name="then" size={18} bold color={colors.good} x={102} width={60} height={30} />
      </Box>
      <node name="opening" width={WIDTH} height={36}>
        <BuildingAttriItem2 label1={at('when', Label)} label2={at('what', RichText)} />
        <Text name="when" look="light" size={20} x={-120} width={210} height={30} align="left" />
        <Text name="what" look="light" size={20} rich x={110} width={230} height={30} align="right" />
      </node>
      <Picture name="line" image="ui/white" color="#8a5a34" width={WIDTH} height={2} />
      <node name="condition" width={WIDTH} height={52}>
        <BuildingLimitItem
          nameLabel={at('text', RichText)}
          yesNode={at('marks/yes')}
          noNode={at('marks/no')}
          gotoNode={at('go')}
        />
        <Picture name="icon" image="home/ring/upgrade" x={-212} width={38} height={38} />
        <Text name="text" look="light" rich x={-66} width={230} height={34} align="left" />
        <Marks />
        <TextButton
          name="go"
          tone="blue"
          x={130}
          width={100}
          height={44}
          size={20}
          textKey={['前往', '前往', 'Go']}
          click={call(at('/', testBuidingData), 'switchUpgradeLayer')}
        />
      </node>
      <node name="cost" width={WIDTH} height={52}>
        <CostResourceItem
          icon={at('icon', Sprite)}
          label={at('text', RichText)}
          yesNode={at('marks/yes')}
          noNode={at('marks/no')}
          addNode={at('add')}
        />
        <Picture name="icon" x={-212} width={38} height={38} />
        <Text name="text" look="light" rich x={-56} width={250} height={34} align="left" />
        <Marks />
        <PictureButton
          name="add"
          image="ui/plus"
          x={158}
          width={42}
          height={42}
          click={call(CostResourceItem, 'onClickAdd')}
        />
      </node>
      <node name="construction" width={WIDTH} height={58}>
        <CurUpgradeItem
          label={at('text', Label)}
          timeLabel={at('bar/time', Label)}
          progressBar={at('bar', ProgressBar)}
        />
        <Text name="text" look="light" size={18} x={-62} y={15} width={330} height={26} align="left" />
        <Bar name="bar" x={-62} y={-13} width={330} height={26}>
          <Text name="time" look="picture" size={17} width={200} height={24} />
        </Bar>
        <TextButton
          name="faster"
          tone="blue"
          x={174}
          width={114}
          height={50}
          size={20}
          textKey="AutoTrans.3e35c98"
          click={call(NewUpgradeLayer, 'onClickSwithToSpeenUp')}
        />
      </node>
    </node>
  );
}

/** Whether the player has what is needed. */
function Marks() {
  return (
    <node name="marks" x={208}>
      <Picture name="yes" image="ui/check_mark" width={32} height={32} />
      <Picture name="no" image="ui/warning" width={32} height={32} />
    </node>
  );
}
