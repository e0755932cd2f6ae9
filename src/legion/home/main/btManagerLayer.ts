import { copy, type Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { allRows } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { type GroupBasicData, Right } from '../../records';
import { btManagerBtn, openToAll } from './btManagerBtn';
import type { mainLegion } from './mainLegion';

/** What the buttons do, by the right that each of them takes. */
const deeds: Partial<Record<number, (legion: mainLegion) => void>> = {
  [Right.applications]: (legion) => legion.onClickCheckApply(),
  [Right.terms]: (legion) => legion.onClickChangeJoinCon(),
  [Right.flag]: (legion) => legion.onClickChangeFlag(),
  [Right.name]: (legion) => legion.onClickChangeName(),
  [Right.disbanding]: (legion) => legion.onClickJsLegion(),
  [Right.leaving]: (legion) => legion.onClickQuitLegion(),
  [openToAll.rights]: (legion) => legion.onClickViewPower(),
  [openToAll.contributions]: (legion) => legion.onClickViewContri(),
};

/** How the legion is run: a button for all that the player may do. */
export class btManagerLayer extends LayerCommon {
  btnList!: Node;
  prefabItem!: Node;

  private _scene: mainLegion | null = null;
  private _data: GroupBasicData | null = null;

  initData(role: number, scene: mainLegion, legion: GroupBasicData): void {
    this._scene = scene;
    if (legion === this._data) return;
    this._data = legion;
    this.btnList.destroyChildren();
    for (const right of this.getRoleCfg(role)) {
      const button = copy(this.prefabItem);
      button.active = true;
      this.btnList.add(button);
      button.need(btManagerBtn).initData(right, this, legion);
    }
  }

  private getRoleCfg(role: number): number[] {
    const rights = allRows('GroupPowerData').flatMap((row) => (row.button === 1 ? row.rowid : []));
    const own = rights.filter((right) => CommonData.checkLegionIsCanDo(right, role));
    return [...own.toSorted((a, b) => a - b), openToAll.rights, openToAll.contributions];
  }

  onClickBtn(right: number): void {
    if (this._scene) deeds[right]?.(this._scene);
  }
}
