import type { Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { RobParkingScene } from '../RobParkingScene';
import type { AltarFriendRecord } from '../records';

/** A friend whose altar can be visited. */
export class friendJT extends BoxRow<AltarFriendRecord> {
  nameLabel!: Label;
  altar!: RobParkingScene;

  override initData({ Name }: AltarFriendRecord): void {
    this.nameLabel.text = Name;
  }

  onClick(): void {
    AudioMng.running.playButton();
    if (!this.data.isSelect) this.altar.visit(this.data);
  }
}
