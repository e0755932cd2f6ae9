import { at } from '#engine';
import { Layer } from '../../../core/scene';
import { associationShow } from '../own/associationShow';
import { MercenaryChoose } from './MercenaryChoose';
import { MercenaryYD } from './MercenaryYD';

export function MercenaryCamp() {
  return (
    <Layer name="MercenaryYD" active={false}>
      <MercenaryYD associationShow={at('/Canvas/associationScene/associationShow', associationShow)} />
    </Layer>
  );
}

/** Takes the place of the camp. */
export function MercenaryChoice() {
  return (
    <Layer name="MercenaryChoose" active={false}>
      <MercenaryChoose />
    </Layer>
  );
}
