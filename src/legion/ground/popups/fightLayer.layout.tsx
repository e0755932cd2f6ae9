import { Popup } from '../../../ui/look';
import { fightLayer as FightLayer } from './fightLayer';

export function MonstersBox() {
  return (
    <Popup name="fightLayer">
      <FightLayer />
    </Popup>
  );
}
