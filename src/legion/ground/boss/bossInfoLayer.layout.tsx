import { Popup } from '../../../ui/look';
import { bossInfoLayer as BossInfoLayer } from './bossInfoLayer';

export function BossBox() {
  return (
    <Popup name="bossInfoLayer">
      <BossInfoLayer />
    </Popup>
  );
}
