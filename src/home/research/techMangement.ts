import { Component } from '#engine';
import type { TechOverviewItem } from './records';
import type { techItem } from './techItem';

/** The way to the three branches of research. */
export class techMangement extends Component {
  /** By branch. */
  techItem: techItem[] = [];

  initData(branches: readonly TechOverviewItem[]): void {
    for (const branch of branches) this.techItem[branch.Type - 1]?.initData(branch);
  }
}
