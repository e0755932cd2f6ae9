import { Arrange, type NodeAttributes, prefab } from '#engine';
import { leftRect as LeftRect } from './leftRect';

/** The tabs beside a screen, the component `leftRect`. The first one lies at the upper edge. */
export function Tabs(place: NodeAttributes) {
  return (
    <node name="leftRect" width={150} anchorY={1} {...place}>
      <LeftRect prefabItem={prefab('prefabs/SwitchBtnItem')} />
      <Arrange as="column" gapY={8} fits />
    </node>
  );
}
