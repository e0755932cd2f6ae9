import type { Node, Toggle, ToggleGroup } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Latest } from '../../core/common/Latest';
import { Scut } from '../../core/net/Scut';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { headBarTemplate1 } from '../../ui/UIControls/headBarTemplate1';
import type { fengpeiLayer } from './labour/fengpeiLayer';
import type { prisonLayer2 } from './labour/prisonLayer2';
import type { prisonLayer1 } from './prisonLayer1';
import type { LaborReply } from './records';

declare module '../../core/panels' {
  interface Panels {
    newPrision: newPrision;
  }
}

/** What the toggle of the captives says; that of the labour says anything else. */
const CAPTIVES = 1;

/** The prison: one tab for the captives, one for what they work at. */
export class newPrision extends LayerCommon {
  prisonLayer1!: prisonLayer1;
  prisonLayer2!: prisonLayer2;
  /** Where captives are chosen for a building. */
  fengpeiLayer!: fengpeiLayer;
  /** Holds the currency bar while the prison shows. */
  loadNodeInPrefab!: Node;
  tabs!: ToggleGroup;

  private readonly turns = new Latest();

  override onLoad(): void {
    super.onLoad();
    Scut.events.add(2024, (labour) => this.showLabour(labour));
    Scut.events.add(2026, (captives) => {
      if (Array.isArray(captives)) this.prisonLayer2.onInitFengpeiData(this.fengpeiLayer, captives);
    });
  }

  override onEnable(): void {
    this.turnTo(this.prisonLayer1);
    this.openCaptives();
    this.showHeadBar();
  }

  override onDisable(): void {
    this.turns.forget();
  }

  /** All that it shows it asks for itself. */
  initData(): void {}

  onClickToggle(_toggle: Toggle, tab: string): void {
    if (Number(tab) === CAPTIVES) this.openCaptives();
    else this.openLabour();
  }

  onClickBack(): void {
    AudioMng.running.playCancel();
    this.node.active = false;
    // The town shows whether captives wait for work.
    Scut.send({ ActionId: 2121 });
  }

  private async openCaptives(): Promise<void> {
    const isWanted = this.turns.begin();
    const isFilled = await this.prisonLayer1.refresh();
    if (this.exists && isWanted()) this.turnTo(isFilled ? this.prisonLayer1 : this.tab);
  }

  private async openLabour(): Promise<void> {
    const isWanted = this.turns.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2024 });
    if (!this.exists || !isWanted()) return;
    if (ErrorCode === 0) this.showLabour(Data);
    this.turnTo(ErrorCode === 0 ? this.prisonLayer2 : this.tab);
  }

  private showLabour(labour: LaborReply): void {
    this.prisonLayer2.initLableData(this.prisonLayer1._data);
    this.prisonLayer2.initData(labour);
  }

  private get tab(): prisonLayer1 | prisonLayer2 {
    return this.prisonLayer2.node.active ? this.prisonLayer2 : this.prisonLayer1;
  }

  /** The toggles tell which tab shows, whatever was tapped. */
  private turnTo(tab: prisonLayer1 | prisonLayer2): void {
    const tabs = [this.prisonLayer1, this.prisonLayer2];
    for (const one of tabs) one.node.active = one === tab;
    this.tabs.chosen = tabs.indexOf(tab);
  }

  /** The scene has one for all panels, so it comes at each opening. */
  private async showHeadBar(): Promise<void> {
    const node = await dymaicLoader.instance.load('prefabs/headBarTemplate1', this);
    if (!node) return;
    this.loadNodeInPrefab.add(node);
    const bar = node.need(headBarTemplate1);
    bar.initData(CommonData.getPlayerInfo() ?? undefined);
    bar._setClickFunc(() => this.onClickBack());
  }
}
