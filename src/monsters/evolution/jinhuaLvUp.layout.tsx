import { Popup } from '../../ui/look';
import { jinhuaLvUp as JinhuaLvUp } from './jinhuaLvUp';

export function NodeFeedingPopup() {
  return (
    <Popup name="jinhuaLvUp">
      <JinhuaLvUp />
    </Popup>
  );
}
