import { at } from '#engine';
import { mapMgr as MapMgr } from '../mapMgr';
import { buildingPanel as BuildingPanel } from './buildingPanel';

export function EditorPanel() {
  return (
    <node name="buildingPanel">
      <BuildingPanel mapMgr={at('/Canvas/mapMgr', MapMgr)} />
    </node>
  );
}
