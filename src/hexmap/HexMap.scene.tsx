import { Canvas, Game } from '../core/scene';
import { EditorPanel } from './editor/buildingPanel.layout';
import { BuildingTemplates, Readout, SmallMap, Steps, WayBack, WorldMap, Zoom } from './HexMap.layout';

declare module '#engine' {
  interface Scenes {
    HexMap: true;
  }
}

/** A map of a whole world. No other screen leads here, and no server knows of it. */
export default (
  <node>
    <Canvas coversBars>
      <BuildingTemplates />
      <WorldMap editMode={false} />
      <WayBack />
      <Steps />
      <Zoom />
      <Readout />
      <EditorPanel />
      <SmallMap />
    </Canvas>
    <Game />
  </node>
);
