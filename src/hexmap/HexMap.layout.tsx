import { Align, at, Button, call, Label, type Point, Slider, TileMap, Tilt } from '#engine';
import { Canvas, Game, Layer } from '../core/scene';
import { WayBackSign } from '../ui/controls/WayBack.layout';
import { Box, colors, Picture, PictureButton, Text } from '../ui/look';
import { arrowToPlayerBigMap as ArrowToPlayer } from './arrowToPlayerBigMap';
import { camZoomSlider as CamZoomSlider } from './camZoomSlider';
import { EditorPanel } from './editor/buildingPanel.layout';
import { MapRod } from './MapRod';
import { mapMgr as MapMgr } from './mapMgr';
import { miniMap as MiniMap } from './miniMap';
import { playerMapNode as PlayerMapNode } from './playerMapNode';
import { posRender as PosRender } from './posRender';

/** Half the size of the land that can be used, and how far its corners are cut off. */
const [REACH_X, REACH_Y, CORNER] = [27_000, 32_000, 9000];

const OUTLINE: Point[] = [
  { x: -REACH_X + CORNER, y: -REACH_Y },
  { x: REACH_X - CORNER, y: -REACH_Y },
  { x: REACH_X, y: -REACH_Y + CORNER },
  { x: REACH_X, y: REACH_Y - CORNER },
  { x: REACH_X - CORNER, y: REACH_Y },
  { x: -REACH_X + CORNER, y: REACH_Y },
  { x: -REACH_X, y: REACH_Y - CORNER },
  { x: -REACH_X, y: -REACH_Y + CORNER },
];

const map = () => at('/Canvas/mapMgr', MapMgr);

/** The map with all its instruments. */
export function worldScene(editMode: boolean) {
  return (
    <node>
      <Canvas coversBars>
        <BuildingTemplates />
        <WorldMap editMode={editMode} />
        <WayBack />
        <Steps />
        <Zoom />
        <Readout />
        <EditorPanel />
        <WayOut />
        <SmallMap />
      </Canvas>
      <Game />
    </node>
  );
}

function WorldMap({ editMode }: { editMode: boolean }) {
  return (
    <Layer name="mapMgr">
      <MapMgr
        groundMap={at('camera/board/ground', TileMap)}
        gridMap={at('camera/board/grid', TileMap)}
        fogMap={at('camera/board/fog', TileMap)}
        tilt={at('camera', Tilt)}
        board={at('camera/board')}
        mapLayer={at('camera/board/mapLayer')}
        buildingTemplate={at('/Canvas/buildings')}
        rod={at('camera/board/rod', MapRod)}
        playerNode={at('camera/board/player')}
        groundMapCollider={OUTLINE}
        editMode={editMode}
      />
      <node name="camera" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <Tilt angle={35} distance={900} />
        <node name="board">
          <node name="ground">
            <TileMap path="hexmap/ground" />
          </node>
          <node name="grid">
            <TileMap path="hexmap/grid" />
          </node>
          <node name="mapLayer">
            <node name="buildingPreView" active={false} order={Number.POSITIVE_INFINITY} opacity={170} />
          </node>
          <node name="player">
            <PlayerMapNode map={map()} />
            <Picture image="tileMap/ui_icon_ziji" y={26} width={60} height={60} />
          </node>
          <node name="rod">
            <MapRod rodItem={at('item')} />
            <node name="item" active={false}>
              <Text name="posLabel" look="picture" size={13} width={60} height={20} />
            </node>
          </node>
          <node name="aim" active={false}>
            <Picture image="hexmap/aim" />
          </node>
          <node name="fog">
            <TileMap path="hexmap/fog" />
          </node>
        </node>
      </node>
    </Layer>
  );
}

/** How high the middle of the ground lies in a building's picture. */
const PLATE = 0.27;

/** What buildings are copies of, by their kinds. */
function BuildingTemplates() {
  return (
    <node name="buildings" active={false}>
      {[0, 1, 2, 3, 4, 5].map((kind) => (
        <node name={`building${kind}`}>
          <Picture image={`hexmap/building_${kind}`} anchorY={PLATE} />
        </node>
      ))}
    </node>
  );
}

/** The six ways from a cell, clockwise from the top. */
function Steps() {
  const places = [0, 1, 2, 3, 4, 5].map((turn) => (Math.PI / 3) * turn);
  return (
    <node name="steps">
      <Align right={100} bottom={110} />
      {places.map((turn, index) => (
        <node name={`step${index + 1}`} x={70 * Math.sin(turn)} y={70 * Math.cos(turn)}>
          <PictureButton
            image="hexmap/step"
            angle={(-turn * 180) / Math.PI}
            click={call(
              at('/Canvas/mapMgr/camera/board/player', PlayerMapNode),
              'onClickMove',
              `${index + 1}`,
            )}
          />
        </node>
      ))}
    </node>
  );
}

function Zoom() {
  return (
    <node name="zoom" width={220} height={20}>
      <Align left={40} bottom={40} />
      <Picture image="ui/progress_track" width={220} height={20} />
      <Slider handle={at('handle')} progress={0.5} change={[call(CamZoomSlider, 'onSliderChange')]} />
      <CamZoomSlider map={map()} />
      <Picture name="handle" image="ui/slider_knob" />
    </node>
  );
}

/** Beside the readout: in the other corner lies the editor's panel. */
function WayOut() {
  return (
    <PictureButton name="back" image="ui/back" click={call(at('/Canvas/mapMgr', MapMgr), 'leave')}>
      <Align right={210} top={12} />
    </PictureButton>
  );
}

/** The cell in the middle of the screen. */
function Readout() {
  return (
    <node name="posRender" width={170} height={44}>
      <Align right={24} top={24} />
      <PosRender map={map()} posLabel={at('box/text', Label)} miniMap={at('/Canvas/miniMap', MiniMap)} />
      <Button click={[call(PosRender, 'onClickPosBox')]} />
      <Box name="box" kind="board" width={170} height={44}>
        <Text name="text" look="light" text="0,0" width={150} height={30} />
      </Box>
    </node>
  );
}

function SmallMap() {
  const width = 432;
  return (
    <node name="miniMap" active={false} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      <MiniMap
        map={map()}
        posFrame={at('content/frame')}
        miniMapSp={at('content/land')}
        contentNode={at('content')}
        playerTag={at('content/player')}
        buildingTagItem={at('content/building')}
      />
      <Picture image="ui/veil" width={2400} height={1400} />
      <node name="content">
        <Picture name="land" image="hexmap/mini" width={width} height={width * 1.167} />
        <Picture name="building" active={false} image="ui/level" width={14} height={14} />
        <Picture name="player" image="tileMap/ui_icon_ziji" width={26} height={26} order={998} />
        <Box name="frame" kind="box" width={34} height={22} order={999} opacity={150} color={colors.gold} />
      </node>
    </node>
  );
}

/** Low on the screen, where it hides little. */
function WayBack() {
  return (
    <node name="arrow" y={-230}>
      <ArrowToPlayer
        map={map()}
        disLabel={at('content/distance', Label)}
        arrowNode={at('content/arrow')}
        contentNode={at('content')}
      />
      <WayBackSign click={call(ArrowToPlayer, 'onClickArrow')} />
    </node>
  );
}
