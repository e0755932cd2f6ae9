import type { Label, Node, ProgressBar } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { TotemRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { payIn } from '../../../ui/boxes/pay-in';
import type { newChooseTotem } from '../../../ui/lists/newChooseTotem';
import { mainFirst } from '../../totems/attributes';
import { offerMeal, showMeal } from '../../totems/meal';
import { isAtLastLevel, isTooMuch, levelAfter, qualityOf, worthOf } from '../../totems/strengthening';
import { totemQualities } from '../../totems/totemLevelUpSxRect';
import type { MDItem } from './MDItem';
import { nameOf, sorted, TotemLayer } from './TotemLayer';
import type { totemLevelUpCmp } from './totemLevelUpCmp';

/** From this quality on the player is warned before a totem is eaten. */
const PRECIOUS = 4;

/** Here a totem grows stronger by eating others. The screen behind shows it anew with `initData` after that. */
export class totemLevelUpLayer extends TotemLayer {
  curNode!: MDItem;
  lvBefore!: Label;
  lvAfter!: Label;
  progressBar!: ProgressBar;
  barLabel!: Label;
  /** The price. */
  sunValue!: Label;
  skillCmpList: totemLevelUpCmp[] = [];
  /** Chooses the quality that the list shows. */
  selectNode!: newChooseTotem;
  // They share one place: the first selects all and shows while nothing is selected, the second clears the selection.
  selectBtn1!: Node;
  selectBtn2!: Node;

  /** The totem that eats. */
  private _curPet!: TotemRecord;
  private _dataList: readonly TotemRecord[] = [];
  private _curSelectList: readonly TotemRecord[] = [];
  /** 0 shows all. */
  private _index = 0;
  private readonly meals = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.selectNode.initData(totemQualities.map((quality) => phrase(quality)));
    this.selectNode.set_CallBack((quality) => this.set_SelectBtn_CallBack(quality));
  }

  initData(totem: TotemRecord, candidates: readonly TotemRecord[]): void {
    this._curPet = totem;
    this._dataList = candidates;
    this.curNode.initData(totem);
    this.nameLabel.text = nameOf(totem);
    this.lvBefore.text = `Lv.${totem.Level}`;
    this.onClickAllNoSelect();
  }

  override getAllList(candidates: readonly TotemRecord[]): readonly TotemRecord[] {
    return sorted(
      candidates.filter((totem) => this.isFood(totem)),
      1,
      1,
    );
  }

  override isSelected(totem: TotemRecord): boolean {
    return this._curSelectList.includes(totem);
  }

  override isCanAddSelectItem(item: MDItem): boolean {
    const totem = item.getData();
    const canAdd = totem !== null && this.hasRoomFor(worthOf([...this._curSelectList, totem]).experience);
    if (!canAdd) toast(this, phrase('AutoTrans.3dcd1b8'));
    return canAdd;
  }

  override onSelectCellItem(item: MDItem): void {
    const totem = item.getData();
    if (!totem) return;
    const others = this._curSelectList.filter((other) => other !== totem);
    this._curSelectList = this.isSelected(totem) ? others : [...others, totem];
    item.setSelect(this.isSelected(totem));
    this.culLevelUpValue();
  }

  set_SelectBtn_CallBack(quality: string): void {
    this._index = Number(quality);
    this.onClickAllNoSelect();
  }

  /** Selects all that the totem has room for. */
  onClickAllSelect(): void {
    const food = this._dataList.filter((totem) => this.isFood(totem));
    let experience = 0;
    this._curSelectList = food.filter((totem) => {
      const worth = worthOf([totem]).experience;
      if (!this.hasRoomFor(experience + worth)) return false;
      experience += worth;
      return true;
    });
    if (this._curSelectList.length < food.length) toast(this, phrase('AutoTrans.3dcd1b8'));
    this.refresh();
  }

  onClickAllNoSelect(): void {
    this._curSelectList = [];
    this.refresh();
  }

  onClickOK(): void {
    const food = this._curSelectList;
    const Ids = JSON.stringify(food.map(({ Id }) => Id));
    const meal = { ActionId: 2041, TotemId: this._curPet.Id, Ids } as const;
    const eat = () => this.meals.run(() => payIn(this, Scut.send(meal)));
    offerMeal(this, food, PRECIOUS, eat);
  }

  private refresh(): void {
    this.setAllMonster(this._dataList);
    this.culLevelUpValue();
  }

  private isFood(totem: TotemRecord): boolean {
    const isFree = totem.MonsterId === 0 && Boolean(tables.TotemData[totem.TotemId]);
    return isFree && (this._index === 0 || qualityOf(totem) === this._index);
  }

  private hasRoomFor(experience: number): boolean {
    return !isAtLastLevel(this._curPet) && !isTooMuch(this._curPet, this._curPet.Exp + experience);
  }

  /** Shows what the selection would make of the totem. */
  private culLevelUpValue(): void {
    const { _curPet: totem, _curSelectList: food } = this;
    const level = levelAfter(totem, food);
    this.lvAfter.text = `Lv.${level}`;
    showMeal(totem, food, { bar: this.progressBar, barLabel: this.barLabel, price: this.sunValue });
    const attributes = mainFirst(totem.Item_FU);
    for (const [index, line] of this.skillCmpList.entries()) line.initData(totem, attributes[index], level);
    this.selectBtn1.active = food.length === 0;
    this.selectBtn2.active = food.length > 0;
  }
}
