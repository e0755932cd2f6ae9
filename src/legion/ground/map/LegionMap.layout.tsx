import { Align, at, Button, call, Label, ProgressBar, Sketch, Spine, TileMap } from '#engine';
import { Bar, Picture, Text } from '../../../ui/look';
import { MapThings } from '../things/MapThings';
import { arrowToPlayer as ArrowToPlayer } from './arrowToPlayer';
import { fogLayer as FogLayer } from './fogLayer';
import { LegionMap } from './LegionMap';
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
      <node name="putlayer">
        <MapThings />
        <node name="marks" order={0}>
          <StepMarks />
        </node>
        <node name="zhucheng" order={1000} />
        <node name="chuansongmen" order={1000} />
        <Figure />
      </node>
      <node name="fogLayer">
        <Align left={0} right={0} top={0} bottom={0} />
        <Sketch density={0.125} />
        <FogLayer cr={SIGHT} />
      </node>
    </node>
  );
}

function Figure() {
  return (
    <node name="figure" order={60_000} active={false}>
      <MapFigure
        bone={at('bone', Spine)}
        nameLabel={at('name', Label)}
        hpBar={at('hp', ProgressBar)}
        hpLabel={at('hp/text', Label)}
      />
      <node name="bone" y={-25} scale={0.35}>
        <Spine />
      </node>
      <Bar name="hp" y={62} width={90} height={16}>
        <Text name="text" look="picture" size={14} width={84} height={18} />
      </Bar>
      <Text name="name" look="picture" size={17} y={84} width={200} height={24} />
    </node>
  );
}

/** Lies over the map, in the middle of the screen. */
export function WayBack() {
  return (
    <node name="arrowToPlayer">
      <ArrowToPlayer
        disLabel={at('content/distance', Label)}
        arrowNode={at('content/arrow')}
        contentNode={at('content')}
      />
      <node name="content" active={false} width={90} height={90}>
        <Button click={[call(ArrowToPlayer, 'onClickArrow')]} />
        <node name="arrow">
          <Picture image="ui/arrow_up" y={34} />
        </node>
        <Text name="distance" look="picture" size={20} width={80} height={28} />
      </node>
    </node>
  );
}
