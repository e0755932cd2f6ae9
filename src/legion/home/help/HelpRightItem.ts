import type { Button } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { phrase } from '../../../texts/phrases';
import type { UpgradeHelpEntry } from '../../records';
import { LegionHelpItem } from './LegionHelpItem';

/** A construction of another member, with a button that helps him. */
export class HelpRightItem extends LegionHelpItem {
  btn!: Button;

  private member = 0;
  private readonly help = new OneAtATime();

  override initData(entry: UpgradeHelpEntry): void {
    super.initData(entry);
    this.member = entry.UserId;
    this.btn.interactable = needsHelp(entry);
  }

  onClickHelpCallBack(): void {
    this.help.run(() => Scut.send({ ActionId: 2247, UserId: this.member }));
  }

  protected override titleOf({ NickName, CityLv }: UpgradeHelpEntry, building: string): string {
    return phrase([
      `[${NickName}]请帮助我加速完成${CityLv}级${building}`,
      `[${NickName}]請幫助我加速完成${CityLv}級${building}`,
      `[${NickName}] Please help me build ${building} Lv.${CityLv}`,
    ]);
  }
}

/** Whether the player can still help with it. */
export function needsHelp({ CurCount, MaxCount, IsHelp }: UpgradeHelpEntry): boolean {
  return CurCount < MaxCount && !IsHelp;
}
