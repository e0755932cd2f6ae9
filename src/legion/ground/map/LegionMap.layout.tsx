import { Align, at, call, DragonBones, Label, ProgressBar, Sketch, Spine, TileMap } from '#engine';
import { WayBackSign } from '../../../ui/controls/WayBack.layout';
import { Bar, Text } from '../../../ui/look';
import { MapThings } from '../things/MapThings';
import { MapThings as ThingsLayer } from '../things/MapThings.layout';
import { arrowToPlayer as ArrowToPlayer } from './arrowToPlayer';
import { fogLayer as FogLayer } from './fogLayer';
import { LegionMap } from './LegionMap';
import { legionMapGridMesh as GridMesh } from './legionMapGridMesh';
import { MapFigure } from './MapFigure';
import { StepMarks } from './StepMarks';

/** How far one sees: as far as the next tiles, to their last corner. */
const SIGHT = 230;

export function GroundMap() {
  return (
    <node name="map">
      <LegionMap
        tileLayer={at('tileLayer', TileMap)}
        marks={at('putlayer/marks', StepMarks)}
        things={at('putlayer', MapThings)}
        figure={at('putlayer/figure', MapFigure)}
        fogLayer={at('fogLayer', FogLayer)}
        arrowToPlayer={at('/Canvas/arrowToPlayer', ArrowToPlayer)}
        buildings={[at('putlayer/zhucheng'), at('putlayer/chuansongmen')]}
      />
      <node name="tileLayer">
        <TileMap path="tileMap/ground" />
      </node>
      <node name="grid" opacity={48}>
        <GridMesh groundTiled={at('/Canvas/map/tileLayer', TileMap)} />
        <Sketch density={0.5} />
      </node>
      <ThingsLayer>
        <node name="marks" order={0}>
          <StepMarks />
        </node>
        <Building name="zhucheng" animation="zhucheng" />
        <Building name="chuansongmen" animation="chuangsongmen" />
        <Figure />
      </ThingsLayer>
      <node name="fogLayer">
        <Align left={0} right={0} top={0} bottom={0} />
        <Sketch density={0.125} />
        <FogLayer cr={SIGHT} />
      </node>
    </node>
  );
}

/** `name` is its place on the map. */
function Building({ name, animation }: { name: string; animation: string }) {
  return (
    <node name={name} order={1000}>
      <DragonBones path="tileMap/buldin/buldin" animation={animation} loop />
    </node>
  );
}

/** Above all things, so that players always see where they are. */
function Figure() {
  return (
    <node name="figure" order={900_000} active={false}>
      <MapFigure
        bone={at('bone', Spine)}
        nameLabel={at('name', Label)}
        hpBar={at('hp', ProgressBar)}
        hpLabel={at('hp/hpLabel', Label)}
      />
      <node name="bone" y={-25} scale={0.15}>
        <Spine />
      </node>
      <Bar name="hp" y={40} width={76} height={16} tone="green">
        <Text name="hpLabel" look="picture" size={13} width={70} height={18} />
      </Bar>
      <node name="name" y={55} width={190} height={24}>
        <Label size={17} bold color="#02ac16" outlineColor="#f2f2f2" outlineWidth={2} />
      </node>
    </node>
  );
}

/** Measures from the middle of the screen, and shows below it, clear of all buttons. */
export function WayBack() {
  return (
    <node name="arrowToPlayer">
      <ArrowToPlayer
        disLabel={at('content/distance', Label)}
        arrowNode={at('content/arrow')}
        contentNode={at('content')}
      />
      <WayBackSign y={-140} click={call(ArrowToPlayer, 'onClickArrow')} />
    </node>
  );
}
