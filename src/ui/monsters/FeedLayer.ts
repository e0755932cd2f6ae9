import type { Node, Toggle } from '#engine';
import { ask } from '../../core/ask';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import type { PetRecord, ReplyRecord } from '../../core/records';
import { Rarity } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { payIn } from '../boxes/pay-in';
import type { MCItem } from '../cells/MCItem';
import { ListLayer } from '../lists/ListLayer';
import { whyBusy } from './busy-monster';
import type { ChoicePet } from './lvupTableViewCell';

const EVERY_RARITY = -1;

/**
 * The base of the popups in which a monster eats others: the player picks them from a list, one by one or all that
 * fit, and is warned before precious ones go.
 */
export abstract class FeedLayer extends ListLayer<ChoicePet> {
  // They share one place: the first selects all and shows while nothing is selected, the second clears the selection.
  btn1!: Node;
  btn2!: Node;

  /** The monster that eats. */
  _curPet!: PetRecord;
  /** All monsters of the player. */
  protected _dataList: readonly ChoicePet[] = [];
  /** In the order in which they were selected. */
  protected _curSelectList: ChoicePet[] = [];
  private _sxIndex = EVERY_RARITY;
  /** After a meal nothing is selected, and a second tap would be told so. */
  private readonly meals = new OneAtATime(DOUBLE_TAP);

  /** Whether a monster can be food at all. */
  protected abstract isFood(pet: ChoicePet): boolean;
  /** Whether the selection can take one more. */
  protected abstract NewisCanAddSelectItem(pet: ChoicePet): boolean;
  /** Shows what the selection would bring. */
  protected abstract culLevelUpValue(): void;
  /** Whether the player is to be warned, beside the warning for the rarest. */
  protected abstract isAdvanced(pet: ChoicePet): boolean;
  /** Asks the server for the meal. Settles with its answer. */
  protected abstract send(ids: readonly number[]): Promise<ReplyRecord>;

  /** Whether the monster needs nothing more. */
  protected isMax(): boolean {
    return false;
  }

  /** The monsters as they are now. What the player has selected stays so where it is still there, as after a refusal. */
  override setAllMonster(list: readonly ChoicePet[]): void {
    const selected = this._curSelectList;
    const food = this.getAllList(list);
    const again = selected.flatMap(({ Id }) => food.find((pet) => pet.Id === Id) ?? []);
    if (again.length === 0) {
      this.reloadData(food, true);
      return;
    }
    this.selectAll(again);
    this.currentArray = food;
    this.initList();
    this.culLevelUpValue();
  }

  /** What can be eaten, the least precious first; nothing of it is selected. */
  override getAllList(list: readonly ChoicePet[]): readonly ChoicePet[] {
    this._curSelectList = [];
    for (const pet of list) pet.leveUpSelect = false;
    this.show_btn_active();
    return list.filter((pet) => this.isShown(pet) && this.isFood(pet)).sort(byWorth);
  }

  /** Shows one rarity, or all with -1. */
  onClickTottle(_toggle: Toggle, rarity: string): void {
    this._sxIndex = Number(rarity);
    this.onClickAllNoSelect();
  }

  onClickAllSelect(): void {
    this.setAllMonster2((food) => this.selectAll(food));
  }

  onClickAllNoSelect(): void {
    this.setAllMonster2();
  }

  override isCanAddSelectItem(item: MCItem<ChoicePet>): boolean {
    const pet = item.getData();
    if (!pet) return false;
    const refusal = whyBusy(pet) ?? (this.NewisCanAddSelectItem(pet) ? undefined : tooMuch());
    if (refusal) toast(this, refusal);
    return !refusal;
  }

  override onSelectCellItem(item: MCItem<ChoicePet>): void {
    const pet = item.getData();
    if (!pet) return;
    if (this.isMax()) {
      pet.leveUpSelect = false;
      item.setSelect(false);
      return;
    }
    if (pet.leveUpSelect) this._curSelectList.push(pet);
    else this._curSelectList = this._curSelectList.filter((other) => other !== pet);
    this.show_btn_active();
    this.culLevelUpValue();
  }

  /** Lets the monster eat the selection, once the player has agreed. */
  onClickOK(): void {
    const food = this._curSelectList;
    const feed = () => this.feed(food);
    const warn = (): void => ask(this, phrase('PetScene.ts3'), feed);
    const isToWarn = food.some((pet) => this.isAdvanced(pet));
    this.show_btn_active(true);
    if (food.some((pet) => rarityOf(pet) === Rarity.ssr)) {
      ask(this, phrase('AutoTrans.D3004016'), isToWarn ? () => this.after(1, warn) : feed);
    } else if (isToWarn) warn();
    else feed();
  }

  override onDisable(): void {
    // Neither a second question nor what is selected is for the next monster.
    this.stopTimers();
    this._curSelectList = [];
  }

  private feed(food: readonly ChoicePet[]): Promise<void> {
    return this.meals.run(() => payIn(this, this.send(food.map(({ Id }) => Id))));
  }

  /** Lists the food anew, nothing selected but what `select` does. */
  private setAllMonster2(select?: (food: readonly ChoicePet[]) => void): void {
    const food = this.getAllList(this._dataList);
    if (!this.isMax()) select?.(food);
    this.reloadData(food, true);
    this.culLevelUpValue();
  }

  /** Takes all that a tap could select. */
  private selectAll(food: readonly ChoicePet[]): void {
    let isRefused = false;
    for (const pet of food) {
      if (whyBusy(pet)) continue;
      pet.leveUpSelect = this.NewisCanAddSelectItem(pet);
      if (pet.leveUpSelect) this._curSelectList.push(pet);
      else isRefused = true;
    }
    this.show_btn_active(false);
    if (isRefused) toast(this, tooMuch());
  }

  private isShown(pet: ChoicePet): boolean {
    return this._sxIndex === EVERY_RARITY || this._sxIndex === rarityOf(pet);
  }

  private show_btn_active(isEmpty = this._curSelectList.length === 0): void {
    this.btn1.active = isEmpty;
    this.btn2.active = !isEmpty;
  }
}

export function rarityOf({ MonsterId }: { MonsterId: number }): number {
  return tables.MonsterData[MonsterId]?.pro ?? Rarity.n;
}

function byWorth(one: PetRecord, other: PetRecord): number {
  return (
    rarityOf(one) - rarityOf(other) ||
    one.Star - other.Star ||
    one.Level - other.Level ||
    one.MonsterId - other.MonsterId
  );
}

function tooMuch(): string {
  return phrase('AutoTrans.3dcd1b8');
}
