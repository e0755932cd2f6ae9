import { Align, Arrange, at, call, Label } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, CloseButton, Panel, Picture, Popup, Scroll, Text } from '../../ui/look';
import { BuildingDetailBox, type LevelEntry } from './BuildingDetailBox';
import { BuildingDetailItem } from './BuildingDetailItem';

const WIDTH = 720;
const ROW = 44;

export function LevelTable() {
  return (
    <Popup name="building">
      <BuildingDetailBox
        boxNode={at('content')}
        buildingName={at('content/title/text', Label)}
        buildingLevel={at('content/level', Label)}
        des2Label={at('content/about', Label)}
        scrollView={at('content/scrollView', InfScrollView<LevelEntry>)}
        attrTitleGrid={at('content/head/titles')}
        titleLabelItem={at('templates/title')}
      />
      <Panel name="content" width={840} height={560} y={-8} title="PetScene.dj">
        <CloseButton name="closeBtn" click={call(BuildingDetailBox, 'onClose')} x={402} y={262} />
        <Text name="level" look="heading" x={-300} y={190} width={120} height={40} align="left" />
        <Text name="about" x={60} y={190} width={580} height={50} align="left" />
        <Box name="head" kind="board" y={134} width={WIDTH + 20} height={ROW}>
          <node name="titles" width={WIDTH} height={ROW}>
            <Arrange as="row" />
          </node>
        </Box>
        <Scroll
          y={-66}
          width={WIDTH + 20}
          height={340}
          list={<InfScrollView itemTemplateNode={at('/building/templates/row')} spacing={6} />}
        />
      </Panel>
      <node name="templates" active={false}>
        <node name="title" height={ROW}>
          <Text name="label" look="light" size={19} width={100} height={ROW - 8}>
            <Align left={4} right={4} />
          </Text>
        </node>
        <Box name="row" kind="row" width={WIDTH + 20} height={ROW}>
          <BuildingDetailItem labelItem={at('cell')} content={at('cells')} curFlags={at('current')} />
          <Picture name="current" image="ui/row_selected" width={WIDTH + 20} height={ROW} />
          <node name="cells" width={WIDTH} height={ROW}>
            <Arrange as="row" />
          </node>
          <node name="cell" active={false} height={ROW}>
            <Text name="label" size={20} width={100} height={ROW - 8}>
              <Align left={4} right={4} />
            </Text>
          </node>
        </Box>
      </node>
    </Popup>
  );
}
