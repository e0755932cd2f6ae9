/*
 * Lays out the map editor's panel: a board with the list of buildings and three buttons, and a
 * small button that brings the board back once it is hidden. The component gets its nodes by path,
 * so a renamed node needs its path changed as well. The list is empty here; the component fills it
 * with copies of "item" when it loads.
 */
import { Align, Arrange, at, type Call, call, Label, type TextKey, Toggle, ToggleGroup } from '#engine';
import { Box, Picture, PictureButton, Text, TextButton } from '../../ui/look';
import { mapMgr as MapMgr } from '../mapMgr';
import { buildingPanel as BuildingPanel } from './buildingPanel';

/**
 * Begins with a slash, so it is looked up from the scene and not from the panel.
 */
const BOARD = '/Canvas/mapMgr/camera/board';

/**
 * Two columns and three rows of cells, with gaps of 10, take 218 by 332. At y = 34 they reach from
 * -132 to 200, just between the buttons and the line of text.
 */
const [WIDTH, HEIGHT, CELL] = [250, 500, 104];

/**
 * "show" stays outside "content", because hiding slides only "content" away and the button has to
 * remain. "item" is inactive, as it serves only to be copied; each copy is switched on by the
 * component.
 */
export function EditorPanel() {
  return (
    <node name="buildingPanel" width={WIDTH} height={HEIGHT}>
      <Align left={16} top={24} />
      <BuildingPanel
        mapMgr={at('/Canvas/mapMgr', MapMgr)}
        svContent={at('content/buildings')}
        buildingToggleItem={at('item')}
        curOperationLabel={at('content/operation', Label)}
        aimItem={at(`${BOARD}/aim`)}
        buildingPreView={at(`${BOARD}/mapLayer/buildingPreView`)}
        contentNode={at('content')}
      />
      <PictureButton
        name="show"
        image="ui/arrow_right"
        x={-WIDTH / 2 + 26}
        y={HEIGHT / 2 - 28}
        width={44}
        height={44}
        click={call(BuildingPanel, 'showEditor')}
      />
      <Box name="content" kind="board" width={WIDTH} height={HEIGHT}>
        <Text
          name="operation"
          look="light"
          size={18}
          x={-14}
          y={HEIGHT / 2 - 28}
          width={WIDTH - 60}
          height={26}
          textKey={['选择建筑', '選擇建築', 'Choose a building']}
        />
        <PictureButton
          name="hide"
          image="ui/arrow_left"
          x={WIDTH / 2 - 26}
          y={HEIGHT / 2 - 28}
          width={28}
          height={28}
          click={call(BuildingPanel, 'hideEditor')}
        />
        <node name="buildings" y={34} width={2 * CELL + 10} height={3 * CELL + 20}>
          <Arrange as="grid" gapX={10} gapY={10} />
          <ToggleGroup />
        </node>
        <Task
          name="remove"
          x={-60}
          y={-176}
          tone="red"
          title={['拆除', '拆除', 'Remove']}
          click={call(BuildingPanel, 'onSelOperation', JSON.stringify({ op: 'remove' }))}
        />
        <Task
          name="save"
          x={60}
          y={-176}
          title={['保存', '儲存', 'Save']}
          click={call(BuildingPanel, 'genMapFile')}
        />
        <Task
          name="load"
          y={-222}
          tone="blue"
          title={['读取', '讀取', 'Load']}
          click={call(BuildingPanel, 'inportRaw')}
        />
      </Box>
      <node name="item" active={false} width={CELL} height={CELL}>
        <Toggle mark={at('mark')} />
        <Picture image="ui/box_dark" width={CELL} height={CELL} />
        <Picture name="mark" image="ui/board_selected" width={CELL} height={CELL} />
        <node name="content" y={-19} width={CELL - 20} height={CELL - 20} />
      </node>
    </node>
  );
}

/**
 * Gives the board's three buttons one size. "remove" sends its operation along as JSON, which the
 * component parses just like that of a chosen building.
 */
function Task({
  title,
  ...button
}: {
  name: string;
  title: TextKey;
  click: Call;
  x?: number;
  y: number;
  tone?: 'red' | 'blue';
}) {
  return <TextButton {...button} width={110} height={42} size={18} textKey={title} />;
}
