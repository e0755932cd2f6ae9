import { Component, type Label, type ProgressBar } from '#engine';
import { buildingName } from '../../../home/town/buildings';
import { phrase } from '../../../texts/phrases';
import type { UpgradeHelpEntry } from '../../records';

/** A construction, and how many have helped with it. */
export class LegionHelpItem extends Component {
  titleName!: Label;
  progressBar!: ProgressBar;
  barLable!: Label;

  initData(entry: UpgradeHelpEntry): void {
    const { CityId, CurCount, MaxCount } = entry;
    const building = buildingName(CityId);
    if (building) this.titleName.text = this.titleOf(entry, building);
    this.progressBar.progress = CurCount / MaxCount;
    this.barLable.text = `${CurCount}/${MaxCount}`;
  }

  protected titleOf({ CityLv }: UpgradeHelpEntry, building: string): string {
    return phrase([
      `${CityLv}级${building}升级中`,
      `${CityLv}級${building}升級中`,
      `${building} to Lv.${CityLv}`,
    ]);
  }
}
