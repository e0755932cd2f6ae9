import type { NodeAttributes } from '#engine';
import { totemPetBG as TotemPetBG } from './totemPetBG';

/** Stands in the place of the list of monsters. */
export function TotemList(place: NodeAttributes) {
  return (
    <node name="totemPetBG" active={false} width={440} height={510} {...place}>
      <TotemPetBG />
    </node>
  );
}
