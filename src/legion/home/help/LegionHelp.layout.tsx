import { Popup } from '../../../ui/look';
import { LegionHelp as Help } from './LegionHelp';

export function HelpWindow() {
  return (
    <Popup name="LegionHelp">
      <Help />
    </Popup>
  );
}
