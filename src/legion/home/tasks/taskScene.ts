import type { ActivityBox, ActivityReply, GroupBasicData } from '../../records';
import { joinLayer } from '../lists/joinLayer';

/** What the members of the legion do together each day, and the chests that it opens for everybody. */
export class taskScene extends joinLayer<ActivityReply['Items'][number]> {
  initData(_activity: ActivityReply, _legion: GroupBasicData): void {}

  /** The player has opened a chest. */
  updateBoxState(_boxes: readonly ActivityBox[]): void {}
}
