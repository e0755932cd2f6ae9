import { CommonData } from '../../core/CommonData';
import { chapterAndMode } from './chapters';
import type { StageEntry } from './records';
import { stageBossItem } from './stageBossItem';

/** The badge on the stage map. */
export class stageBossItem2 extends stageBossItem {
  initData(stage: StageEntry): void {
    const { Id, StarCount, CapId } = stage;
    this.fill(Id % 10, CommonData.nameOf(stage), StarCount, chapterAndMode(CapId).mode === 1);
  }
}
