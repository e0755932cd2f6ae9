import { Component, type Label, type Sprite } from '#engine';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import { allRows, tables } from '../core/tables/tables';
import { phrase } from '../texts/phrases';

/** Stands for a next feature that there is none of, and the row that says so. */
const NONE = -1;
const NOTHING_LEFT = 39;

/** The `openlev` of what no level opens. */
const NO_LEVEL = 999;

/** Shows the feature that opens next, and leads to all of them. */
export class OpenFuncBtn extends Component {
  icon!: Sprite;
  label!: Label;

  override onLoad(): void {
    this.showNext();
  }

  initData({ MainId }: { MainId: number }): void {
    const feature = tables.MainOpenData[MainId === NONE ? NOTHING_LEFT : MainId];
    if (!feature) return;
    const { icon, openlev, nameid } = feature;
    KovData._set_loader_photo(this.icon, `LevelActivity/Icon/${icon}`);
    this.label.text =
      openlev === NO_LEVEL
        ? CommonData.set_lg_func(nameid)
        : CommonData.replaceStr(phrase('AutoTrans.3ce7f68'), openlev);
  }

  /** The row of the feature that the player's next levels open first. */
  getShowNextOpenFunc(): number | null {
    const level = CommonData.getPlayerInfo()?.Level ?? 0;
    const toCome = allRows('MainOpenData').filter(({ openlev, lva }) => openlev > level && lva !== 0);
    const [next] = toCome.sort((one, other) => one.openlev - other.openlev);
    return next?.rowid ?? null;
  }

  onClick(): void {
    Scut.sendFrom(this, { ActionId: 2077 });
  }

  /** The player may still be on his way from the server. */
  private showNext(): void {
    if (CommonData.getPlayerInfo()) this.initData({ MainId: this.getShowNextOpenFunc() ?? NONE });
    else this.after(0.1, this.showNext);
  }
}
