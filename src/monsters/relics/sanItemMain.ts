import type { Button, Label, Node, Sprite } from '#engine';
import { Latest } from '../../core/common/Latest';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { ReplyRecord, RequestRecord } from '../../core/records';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { payIn } from '../../ui/boxes/pay-in';
import { tellAbout } from '../../ui/information/tell-about';
import type { RelicAttributes } from './RelicAttributes';
import type { RelicCost, RelicState, RelicUnitRow } from './records';
import { attributesOf, nextLevel, RELICS, Relic, takeOver } from './relic';
import type { sanItem } from './sanItem';
import type { sanItemCombine } from './sanItemCombine';
import type { sanItemDetail } from './sanItemDetail';
import type { sanItemSelTips } from './sanItemSelTips';
import type { sanItemUnitLevelUp } from './sanItemUnitLevelUp';

declare module '../../core/panels' {
  interface Panels {
    sanItem: sanItemMain;
  }
}

type Change = 2141 | 2142 | 2143;

/** The player's twelve sacred relics. The server knows all rules and prices. */
export class sanItemMain extends LayerCommon {
  /** The relics in the list, and the mark of the chosen one. */
  entries: sanItem[] = [];
  selTips!: sanItemSelTips;

  NameLabel!: Label;
  LevelLabel!: Label;
  SkillNameLabel!: Label;
  DesLabel!: Label;
  fightLabel!: Label;
  attributes!: RelicAttributes;
  Detail!: sanItemDetail;
  /** The mark and the frame of the quality, and their pictures by quality. */
  proSp!: Sprite;
  kuangSp!: Sprite;
  proSpFrame: string[] = [];
  kuangSpFrame: string[] = [];
  /** Lets a relic break through; its mark says that it can. */
  combineBtn!: Button;
  redPointBone!: Node;

  unitDialog!: sanItemUnitLevelUp;
  combineDialog!: sanItemCombine;

  private readonly relics = Array.from({ length: RELICS }, (_, index) => new Relic(index + 1));
  private isKnown = false;
  /** The chosen relic; 0 for none. */
  private curSelSanItem = 0;
  /** The place and the unit that the open dialog is about. */
  private curSelUnit = 0;
  private curSelUnitId = 0;
  /** Units that can rise, and relics that can break through. */
  private rising: readonly number[] = [];
  private breaking: readonly number[] = [];
  private readonly changes = new OneAtATime();
  /** The next level costs more, and its button lies at the same place. */
  private readonly rises = new OneAtATime(DOUBLE_TAP);
  private readonly prices = new Latest();

  /** Shows what was last known. Until the server has told something, all is locked. */
  initData(): void {
    this.node.active = true;
    if (this.isKnown) return;
    this.showAll();
    this.changes.run(() => this.ask({ ActionId: 2140 }));
  }

  onClickCloseBtn(): void {
    this.node.active = false;
  }

  onSelSanItem(_button: unknown, index: string): void {
    this.forgetPrice();
    this.show(Number(index));
  }

  // Units

  async onClickActiveSanUnit(_button: unknown, place: string): Promise<void> {
    const isDone = await this.change(2141, this.unitAt(Number(place)).id);
    if (isDone && this.unitDialog.node.active) this.askUnitPrice(this.curSelUnit);
  }

  onClickLockSanUnit(_button: unknown, place: string): void {
    const { itemId } = this.unitAt(Number(place));
    tellAbout(this, itemId);
  }

  onClickUpLevel(_button: unknown, place: string): void {
    this.showUnit(Number(place));
  }

  raiseUnit(): Promise<void> {
    return this.rises.run(async () => {
      const isDone = await this.change(2142, this.curSelUnitId);
      if (isDone && this.unitDialog.node.active) this.showUnit(this.curSelUnit);
    });
  }

  /** Opens the dialog for a unit, which has another id at every level. */
  private showUnit(place: number): void {
    const { unitDialog } = this;
    const unit = this.unitAt(place);
    if (!nextLevel(unit)) unitDialog.onClickClose();
    if (!unitDialog.node.active || this.curSelUnitId !== unit.id) this.askUnitPrice(place);
  }

  /** The dialog stays with the unit that it shows until it knows the price of the other one. */
  private askUnitPrice(place: number): void {
    const { id } = this.unitAt(place);
    this.askPrice(id, (costs) => {
      this.curSelUnit = place;
      this.curSelUnitId = id;
      this.unitDialog.open(this.relic, place, costs);
    });
  }

  // The relic itself

  onClickCombine(): void {
    const { relic, combineDialog } = this;
    if (!relic?.isUnlocked) return;
    if (relic.isAtTop) combineDialog.onClickClose();
    this.askPrice(relic.index, (costs) => combineDialog.open(relic, costs));
  }

  breakThrough(): Promise<void> {
    return this.rises.run(async () => {
      const isDone = await this.change(2143, this.curSelSanItem);
      if (isDone && this.combineDialog.node.active) this.onClickCombine();
    });
  }

  // Requests

  /** The player has turned to something else. */
  forgetPrice(): void {
    this.prices.forget();
  }

  private askPrice(Id: number, show: (costs: RelicCost[]) => void): void {
    const isLatest = this.prices.begin();
    Scut.send({ ActionId: 2249, Id }, (costs) => {
      if (isLatest() && this.node.shown) show(costs);
    });
  }

  /**
   * One change at a time, however often the player taps. Tells whether it was made; after a refusal the server is asked
   * what is so.
   */
  private async change(ActionId: Change, Id: number): Promise<boolean> {
    let isDone = false;
    const dialog = this.unitDialog.node.active ? this.unitDialog : this.combineDialog;
    await this.changes.run(async () => {
      const { ErrorCode } = await payIn(dialog, this.ask({ ActionId, Id }));
      if (!this.exists) return;
      isDone = ErrorCode === 0;
      if (!isDone) await this.ask({ ActionId: 2140 });
    });
    return isDone;
  }

  /** Each answer tells how all relics stand. */
  private ask(request: RequestRecord<2140 | Change>): Promise<ReplyRecord> {
    return Scut.send(request, (state) => {
      if (this.exists) this.takeOver(state as RelicState);
    });
  }

  private takeOver(state: RelicState): void {
    takeOver(this.relics, state);
    this.isKnown = true;
    this.rising = state.LvUpItems;
    this.breaking = state.HolyLvUpItems;
    this.showAll();
  }

  // What shows

  private showAll(): void {
    for (const [index, entry] of this.entries.entries()) entry.initData(this.relics[index]!);
    this.show(this.curSelSanItem || 1);
  }

  private get relic(): Relic {
    return this.relics[this.curSelSanItem - 1]!;
  }

  private unitAt(place: number): RelicUnitRow {
    return this.relic.slots[place - 1]!.unit;
  }

  private show(index: number): void {
    const entry = this.entries[index - 1]!.node;
    if (this.curSelSanItem === 0) this.selTips.setTargetI(entry);
    else this.selTips.setTarget(entry);
    this.curSelSanItem = index;
    const { relic } = this;
    this.Detail.initData(relic, this.rising);
    this.NameLabel.text = relic.name;
    this.NameLabel.color = relic.color;
    this.LevelLabel.text = `+${relic.level}`;
    this.LevelLabel.node.active = relic.isComplete;
    this.SkillNameLabel.text = relic.skillName();
    this.DesLabel.text = relic.skillText();
    this.DesLabel.color = relic.isComplete ? '#151328' : '#757575';
    this.fightLabel.text = relic.power;
    this.proSp.image = this.proSpFrame[relic.quality - 1] ?? '';
    this.kuangSp.image = this.kuangSpFrame[relic.quality - 1] ?? '';
    this.combineBtn.interactable = relic.isUnlocked;
    this.redPointBone.active = this.breaking.includes(index);
    const active = relic.slots.filter(({ state }) => state === 'active');
    this.attributes.initData(active.flatMap(({ unit }) => attributesOf(unit).map((now) => ({ now }))));
  }
}
