import type { NodeAttributes } from '#engine';
import { totemBottomBG as TotemBottomBG } from './totemBottomBG';

/** The lower half of a monster's card, in the place of its stats. */
export function TotemBoard(place: NodeAttributes) {
  return (
    <node name="totemBottomBG" active={false} width={380} height={196} {...place}>
      <TotemBottomBG />
    </node>
  );
}
