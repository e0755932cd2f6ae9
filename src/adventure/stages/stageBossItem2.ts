import { CommonData } from '../../core/CommonData';
import { chapterAndMode } from './chapters';
import type { StageEntry } from './records';
import { StageBadge } from './StageBadge';

/** The badge on the stage map. */
export class stageBossItem2 extends StageBadge {
  initData(stage: StageEntry): void {
    const { Id, StarCount, CapId } = stage;
    this.fill(Id % 10, CommonData.nameOf(stage), StarCount, chapterAndMode(CapId).mode === 1);
  }
}
