import { Component, type Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { UserItem } from '../../../ui/cells/UserItem';
import type { Worker } from '../records';
import type { prisonLayer2Item } from './prisonLayer2Item';

/** A place for a captive who works in a building. */
export class prisonLayer2ItemDetail extends Component {
  headIcon!: UserItem;
  /** Shown on a place that is still to open, and on one that is open, taken or not. */
  lockIcon!: Node;
  addIcon!: Node;

  private row!: prisonLayer2Item;
  private isLocked = false;

  initData(worker: Worker | undefined, row: prisonLayer2Item): void {
    this.row = row;
    this.headIcon.node.active = worker !== undefined;
    if (worker) this.headIcon.initData(worker);
  }

  setLock(isLocked: boolean): void {
    this.isLocked = isLocked;
    this.lockIcon.active = isLocked;
    this.addIcon.active = !isLocked;
  }

  onClick(): void {
    AudioMng.running.playButton();
    if (this.isLocked) this.row.tellWhenOpen(this);
    else this.row.onClickAdd();
  }
}
