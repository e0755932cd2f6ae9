import { Arrange, type NodeAttributes, prefab } from '#engine';
import { Scroll } from '../../../ui/look';
import { mdTableViewCell as MdTableViewCell } from './mdTableViewCell';

const CELL = 92;
const GAP = 8;
const WIDTH = 4 * CELL + 3 * GAP;

/** The list of a `TotemLayer`. Its rows are copies of a `TotemRow` outside of it. */
export function TotemList(place: NodeAttributes & { height: number }) {
  return <Scroll width={WIDTH + 8} {...place} />;
}

export function TotemRow() {
  return (
    <node name="row" active={false} width={WIDTH} height={CELL}>
      <MdTableViewCell prefabItem={prefab('prefabs/MDItem')} />
      <Arrange gapX={GAP} />
    </node>
  );
}
