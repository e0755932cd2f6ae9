import type { Button, Label, Node, Prefab, ProgressBar, ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { TotemRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { payIn } from '../../ui/boxes/pay-in';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import { mainFirst } from './attributes';
import { offerMeal, showMeal } from './meal';
import { amountAt, isAtLastLevel, levelAfter, levelWith, qualityOf, setOf, worthOf } from './strengthening';
import { TotemListBox } from './TotemListBox';
import { showTotem, type totemLevelUpItem } from './totemLevelUpItem';

declare module '../../core/panels' {
  interface Panels {
    totemLevelUp: totemLevelUp;
  }
}

/** The most that can be marked at once. */
const MOST = 201;
/** From this quality on the player is warned before a totem is eaten. */
const PRECIOUS = 3;

/** Here a totem grows stronger by eating others. The screen behind shows it anew with `initData` after that. */
export class totemLevelUp extends TotemListBox {
  itemFactory!: Prefab;
  totemIcon!: Node;
  totemName!: Label;
  totemLevel!: Label;
  /** Shows the level that the totem would reach. */
  totemAfterLevel!: Node;
  totemAfterLevelLabel!: Label;
  totemExpProgress!: ProgressBar;
  totemExpProgressLabel!: Label;
  rightSv!: ScrollView;
  allSelLabel!: Label;
  okBtn!: Button;
  selAllBtn!: Node;
  /** The price. */
  sunLabel!: Label;

  private curData!: TotemRecord;
  /** Those that the list does not show keep their marks, but do not count meanwhile. */
  private readonly marks = new Set<TotemRecord>();
  private curItemIcon: ItemHolder | null = null;

  /** The totems that can be eaten are the free ones of `candidates`. */
  initData(totem: TotemRecord, candidates: readonly TotemRecord[]): void {
    if (!this.isOpen && this.refusesLast(totem)) {
      this.node.active = false;
      return;
    }
    const isSame = this.isOpen && this.curData.Id === totem.Id;
    const marked = new Set(isSame ? this.marked.map(({ Id }) => Id) : []);
    this.open();
    this.curData = totem;
    this.curItemIcon = showTotem(this.curItemIcon, this.totemIcon, this.itemFactory, {
      TotemId: totem.TotemId,
    });
    this.totemName.text = CommonData.set_lg_func(tables.TotemData[totem.TotemId]?.TotemNameId ?? 0);
    this.totemLevel.text = `LV.${totem.Level}`;
    this.rightSv.scrollToTop();
    this.marks.clear();
    // What the player sees marked stays so where it is still there, as after a refusal.
    for (const one of candidates) if (marked.has(one.Id)) this.marks.add(one);
    this.allList = candidates;
    this.applyChange();
    this.okBtn.interactable = true;
  }

  /** Marks all that are shown, or none if they are marked already. */
  onClickSelAll(): void {
    const { curList, marks } = this;
    if (this.marked.length < curList.length) for (const totem of curList.slice(0, MOST)) marks.add(totem);
    else for (const totem of curList) marks.delete(totem);
    this.applyChange();
  }

  /** Marks as many as it takes to reach the next level, from the top of the list on. */
  onClickTestUpOneLevel(): void {
    const { curData, curList } = this;
    let experience = curData.Exp;
    for (const totem of curList) {
      this.marks.add(totem);
      experience += worthOf([totem]).experience;
      if (levelWith(curData, experience) > curData.Level) break;
    }
    this.applyChange();
  }

  onClickOk(): void {
    const { marked } = this;
    if (this.refusesLast(this.curData)) return;
    offerMeal(this, marked, PRECIOUS, () => this.send(marked));
  }

  protected override onClickItem({ data }: totemLevelUpItem): void {
    if (!this.marks.delete(data)) this.marks.add(data);
    this.applyChange();
  }

  protected override isChosen(totem: TotemRecord): boolean {
    return this.marks.has(totem);
  }

  /** The least precious first. */
  protected override compare(one: TotemRecord, other: TotemRecord): number {
    return (
      qualityOf(one) - qualityOf(other) ||
      this.byLevel(one, other) ||
      setOf(other) - setOf(one) ||
      one.TotemId - other.TotemId
    );
  }

  protected override applyChange(): void {
    super.applyChange();
    const { marked, curList } = this;
    const areAllMarked = marked.length >= curList.length;
    this.allSelLabel.text = phrase(
      areAllMarked ? 'AutoTrans.3001039' : ['全部选择', '全部選擇', 'Select all'],
    );
    this.selAllBtn.active = curList.length > 0;
    this.okBtn.node.active = marked.length > 0;
    this.preview(marked);
  }

  private get marked(): readonly TotemRecord[] {
    return this.curList.filter((totem) => this.marks.has(totem));
  }

  /** Shows what the marked totems would make of this one. */
  private preview(marked: readonly TotemRecord[]): void {
    const { curData } = this;
    const level = levelAfter(curData, marked);
    const hasRisen = level > curData.Level;
    this.totemAfterLevel.active = hasRisen;
    this.totemAfterLevelLabel.text = level;
    const { totemExpProgress: bar, totemExpProgressLabel: barLabel, sunLabel: price } = this;
    showMeal(curData, marked, { bar, barLabel, price });
    this.showAttributes(mainFirst(curData.Item_FU), (line, attribute) =>
      line.initData(attribute, hasRisen ? amountAt(curData, attribute, level) : null),
    );
  }

  private refusesLast(totem: TotemRecord): boolean {
    const isLast = isAtLastLevel(totem);
    if (isLast) toast(this, phrase('AutoTrans.3e3a530'));
    return isLast;
  }

  private async send(food: readonly TotemRecord[]): Promise<void> {
    this.okBtn.interactable = false;
    const Ids = JSON.stringify(food.map(({ Id }) => Id));
    await payIn(this, Scut.send({ ActionId: 2041, TotemId: this.curData.Id, Ids }));
    this.okBtn.interactable = true;
  }
}
