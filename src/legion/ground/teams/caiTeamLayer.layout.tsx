import { Popup } from '../../../ui/look';
import { caiTeamLayer as CaiTeamLayer } from './caiTeamLayer';

export function TeamsWindow() {
  return (
    <Popup name="caiTeamLayer">
      <CaiTeamLayer />
    </Popup>
  );
}
