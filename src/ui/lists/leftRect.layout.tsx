import { Arrange, type NodeAttributes, prefab } from '#engine';
import { EvenLetters } from '../controls/EvenLetters';
import { leftRect as LeftRect } from './leftRect';

/** The tabs beside a screen, the component `leftRect` or one of its kind. The first one lies at the upper edge. */
export function Tabs({ as: Rect = LeftRect, ...place }: NodeAttributes & { as?: typeof LeftRect }) {
  return (
    <node name="leftRect" width={150} anchorY={1} {...place}>
      <Rect prefabItem={prefab('prefabs/SwitchBtnItem')} />
      <Arrange as="column" gapY={8} fits />
      <EvenLetters />
    </node>
  );
}
