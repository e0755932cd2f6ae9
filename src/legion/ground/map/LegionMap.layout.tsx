import { Align, at, Sketch, TileMap } from '#engine';
import { MapThings } from '../things/MapThings';
import { fogLayer as FogLayer } from './fogLayer';
import { LegionMap } from './LegionMap';

/** The whole ground lies in the middle of the screen; the map moves it. */
export function GroundMap() {
  return (
    <node name="map" width={2372} height={1761}>
      <LegionMap
        tileLayer={at('tileLayer', TileMap)}
        putlayer={at('putlayer')}
        fogLayer={at('fogLayer', FogLayer)}
        things={at('putlayer', MapThings)}
      />
      <node name="tileLayer">
        <TileMap path="tileMap/ground" />
      </node>
      <node name="putlayer">
        <MapThings />
      </node>
      <node name="fogLayer">
        <Align left={0} right={0} top={0} bottom={0} />
        <Sketch density={0.125} />
        <FogLayer cr={200} />
      </node>
    </node>
  );
}
