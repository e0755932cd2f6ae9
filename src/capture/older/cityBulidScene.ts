import { type Button, copy, type DragonBones, Label, type Node, type ProgressBar, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import type { BuildingEntry } from '../../core/CommonData/state';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { Home_scene } from '../../home/Home_scene';
import { topBuildingLevel } from '../../home/town/records';
import { phrase } from '../../texts/phrases';
import { BoxLayer } from '../../ui/boxes/BoxLayer';
import { payIn } from '../../ui/boxes/pay-in';
import { bulidtext } from './bulidtext';
import { conditionsFor } from './conditions';
import { gainsOf } from './gains';

declare module '../../core/panels' {
  interface Panels {
    cityBulidScene: cityBulidScene;
  }
}

/** The town takes so many seconds to get ready for its next era. */
const EVOLUTION = 3;

/** The older way to raise a building. At its top level it leads the town into the next era. */
export class cityBulidScene extends BoxLayer {
  titleLabel!: Label;
  /** What it is now, and what it becomes. */
  ageLabel!: Label;
  newLabel!: Label;
  contentLabel!: Label;
  /** The conditions, and what the next level brings. */
  leftNode!: Node;
  leftNode2!: Node;
  /** What their rows are copies of. */
  bulidtext!: Node;
  bulidUpText!: Node;
  bulidButton!: Button;
  jhButton!: Button;
  /** Shows instead of the button while the town gets ready. */
  gpb!: Node;
  gradeProgressBar!: ProgressBar;
  /** The doors that close on the old era, and open on the new one. */
  cover!: Node;
  jz!: DragonBones;

  private _currenData!: BuildingEntry;
  private readonly orders = new OneAtATime();

  set_bulid_box_info(entry: BuildingEntry, town: readonly BuildingEntry[]): void {
    this.show();
    this._currenData = entry;
    this.titleLabel.text = entry.name ?? '';
    const { level } = entry;
    const { isEvolution } = this;
    this.contentLabel.text = phrase(isEvolution ? 'Home_tribal_scene.jhtj' : 'Home_tribal_scene.sjtj');
    this.ageLabel.text = isEvolution ? phrase('Home_tribal_scene.lxsd') : `Lv.${level}`;
    this.newLabel.text = isEvolution ? phrase('Home_tribal_scene.pxsd') : `Lv.${level + 1}`;
    const isReady = this.showConditions(town);
    this.bulidButton.interactable = isReady;
    this.jhButton.interactable = isReady;
    this.showGains();
    this.showButton();
  }

  private get isEvolution(): boolean {
    return this._currenData.level === topBuildingLevel;
  }

  /** Whether all of them are met. */
  private showConditions(town: readonly BuildingEntry[]): boolean {
    const conditions = conditionsFor(this._currenData, town);
    this.leftNode.destroyChildren();
    for (const { kind, isMet, caption, value, goods } of conditions) {
      const row = copy(this.bulidtext);
      row.active = true;
      this.leftNode.add(row);
      const text = row.need(bulidtext);
      text.set_content(kind, isMet, caption, value);
      if (goods) text.icon.image = `goods/ui_${goods}`;
    }
    return conditions.every(({ isMet }) => isMet);
  }

  private showGains(): void {
    this.leftNode2.destroyChildren();
    for (const [caption, values] of this.isEvolution ? [] : gainsOf(this._currenData)) {
      const row = copy(this.bulidUpText);
      row.active = true;
      this.leftNode2.add(row);
      row.at('leftLab', Label).text = phrase(caption);
      row.at('midLab', Label).text = values;
    }
  }

  private showButton(): void {
    this.gpb.active = false;
    this.bulidButton.node.active = !this.isEvolution;
    this.jhButton.node.active = this.isEvolution;
  }

  // The next level

  bulid_confirm_button(): void {
    AudioMng.running.playButton();
    this.orders.run(async () => {
      const { ErrorCode, Data } = await payIn(this, Scut.ask({ ActionId: 2005, Id: this._currenData.id }));
      if (ErrorCode !== 0 || !this.exists) return;
      if (Data) this.home?.updataNewWork(Data);
      else Scut.send({ ActionId: 2001 });
      await this.leave();
    });
  }

  // The next era

  jinghua_city_button(): void {
    AudioMng.running.playButton();
    this.jhButton.node.active = false;
    this.gpb.active = true;
    this.gradeProgressBar.progress = 0;
  }

  override update(seconds: number): void {
    if (!this.gpb.active) return;
    const bar = this.gradeProgressBar;
    bar.progress = Math.min(1, bar.progress + seconds / EVOLUTION);
    if (bar.progress === 1) this.evolve();
  }

  private async evolve(): Promise<void> {
    this.gpb.active = false;
    await this.orders.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2062, Id: this._currenData.id });
      if (ErrorCode !== 0 || !this.exists) return;
      this.home?.updata_new_city();
      const entrance = this.enterEra();
      this.home?.updataNewWork(Data);
      await entrance;
    });
    // After a refusal the player can try again.
    if (this.exists) this.showButton();
  }

  private async enterEra(): Promise<void> {
    this.show();
    this.bg.node.active = false;
    this.cover.active = true;
    await this.jz.play('wait');
    await this.jz.play('letsgo');
    this.cover.active = false;
    this.bg.node.active = true;
    this.node.active = false;
  }

  close_scene(): void {
    this.gpb.active = false;
    this.leave();
  }

  private get home(): Home_scene | null {
    return scenes.running.at('Canvas').get<Home_scene>('Home_scene');
  }
}
