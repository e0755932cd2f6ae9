import { type Button, copy, type Label, type Node, type Prefab, type ScrollView } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { together } from '../../../core/tables/tables';
import { chooseDefence } from '../../../home/menu/replies';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { payIn } from '../../../ui/boxes/pay-in';
import { CharacterFactoryItem } from '../../../ui/cells/CharacterFactoryItem';
import { popIn } from '../../../ui/effects/pop-in';
import { createGain } from '../../../ui/monsters/monster-gain';
import { celebrate, celebrateLevel } from '../../../ui/rewards/celebrate';
import { stageMap } from '../maps';
import type { StageEntry, SweepReply } from '../records';
import { newSaodangItem } from './newSaodangItem';

/** Seconds between two results. */
const PACE = 0.3;

/** Elite stages have ids from here on, and few tries in a day. */
const ELITE_STAGES = 20000;

/** Fights a stage again and again without a battle, and shows what that has brought. */
export class newSaodangLayer extends LayerCommon {
  costSp!: Label;
  leftSp!: Label;
  /** Tries left; hidden where there is no limit. */
  leftCountTip!: Node;
  leftCount!: Label;
  /** Shows until there are results. */
  tipLabel!: Node;
  scroll!: ScrollView;
  /** What the results are copies of: a fight, the monsters at the end, and their bars. */
  saodangPrefab!: Node;
  content2!: Node;
  addItem!: Node;
  itemFac!: Prefab;
  btnLabel!: Label;
  buttons: Button[] = [];

  private _stageId = 0;
  private readonly sweeps = new OneAtATime(DOUBLE_TAP);
  /** What is still to be shown. */
  private steps: (() => void)[] = [];

  open(stageId: number): void {
    this._stageId = stageId;
    this.node.active = true;
    this.initTitle();
  }

  override onEnable(): void {
    this.clear();
  }

  override onDisable(): void {
    this.stopTimer(this.playStep);
    this.steps = [];
  }

  onClickOnce(): void {
    this.onClickSaodang(1);
  }

  onClickMany(): void {
    this.onClickSaodang(this.many);
  }

  onClickBuzheng(): void {
    Scut.sendFrom(this, { ActionId: 2022 }, (team) => chooseDefence(this, team));
  }

  /** Sweeps, or shows at once what an earlier sweep has still to show. */
  private onClickSaodang(count: number): void {
    if (this.steps.length > 0) this.skip();
    else this.sweeps.run(() => this.sweep(count));
  }

  private async sweep(count: number): Promise<void> {
    const stageId = this._stageId;
    this.allow(false);
    const sweep = Scut.ask({ ActionId: 2267, Id: stageId, Count: count });
    const { ErrorCode, Data } = await payIn(this, sweep);
    // The player may have left, also for another stage.
    const isSeen = this.running && stageId === this._stageId;
    if (ErrorCode === 0 && !isSeen) {
      const goods = together(Data.Items.flatMap(({ getGoods }) => getGoods));
      celebrate(this, goods, Data);
    }
    if (!this.exists) return;
    this.allow(true);
    const map = stageMap();
    if (ErrorCode !== 0) return map.refreshStages();
    map.updateSaodangTimes(stageId, Data.Items.length);
    map.showPlayer(Data.player);
    if (!isSeen) return;
    if (Data.IsLvUp) celebrateLevel(this, Data.player.Level);
    this.initTitle(Data.player);
    this.show(Data);
  }

  /** What a sweep costs, and how many there can be. */
  initTitle(player = CommonData.getPlayerInfo()): void {
    const stage = this.entry;
    if (!stage) return;
    this.costSp.text = stage.CostSp;
    this.leftSp.text = player ? CommonData.staminaOf(player) : '';
    this.leftCountTip.active = stage.FightCount !== '';
    this.leftCount.text = Number(stage.FightCount) - stage.BattleCount;
    this.btnLabel.text = CommonData.replaceStr(phrase(['扫荡{0}次', '掃蕩{0}次', 'Sweep ×{0}']), this.many);
  }

  private get many(): number {
    return this._stageId >= ELITE_STAGES ? 3 : 10;
  }

  private get entry(): StageEntry | undefined {
    return stageMap()._copyData[this._stageId];
  }

  private allow(isAllowed: boolean): void {
    for (const button of this.buttons) button.interactable = isAllowed;
  }

  // The results, one after the other

  private show({ Items, pets }: SweepReply): void {
    this.clear();
    this.tipLabel.active = false;
    this.steps = [
      ...Items.map((fight, index) => () => this.addFight(fight, index)),
      () => this.addMonsters(pets),
    ];
    this.every(PACE, this.playStep);
  }

  private clear(): void {
    this.tipLabel.active = true;
    this.scroll.content?.destroyChildren();
    this.scroll.scrollToTop();
  }

  private playStep(): void {
    this.steps.shift()?.();
    if (this.steps.length === 0) this.stopTimer(this.playStep);
  }

  private skip(): void {
    while (this.steps.length > 0) this.playStep();
  }

  private addFight(fight: SweepReply['Items'][number], index: number): void {
    const row = this.add(this.saodangPrefab);
    row.need(newSaodangItem).initData(fight, index, this.factory);
    popIn(row, 0.01);
  }

  private addMonsters(pets: SweepReply['pets']): void {
    const row = this.add(this.content2);
    for (const [at, pet] of pets.entries()) {
      const gain = createGain(pet, this.addItem, this.factory);
      row.add(gain);
      popIn(gain, 0.1 * at);
    }
  }

  private add(template: Node): Node {
    const row = copy(template);
    row.active = true;
    this.scroll.content!.add(row);
    // It has its place from the next frame on.
    this.after(0, this.scrollDown);
    return row;
  }

  private scrollDown(): void {
    this.scroll.scrollToBottom(0.1);
  }

  private get factory(): CharacterFactoryItem {
    return this.itemFac.template.need(CharacterFactoryItem);
  }
}
