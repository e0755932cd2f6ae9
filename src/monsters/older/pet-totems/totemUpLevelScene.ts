import type { Label, Node, ProgressBar } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { TotemRecord } from '../../../core/records';
import type { totemItem } from '../../../ui/cells/totemItem';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { mainFirst, nameOfAttribute } from '../../totems/attributes';
import { offerMeal, showMeal } from '../../totems/meal';
import { isAtLastLevel, levelAfter } from '../../totems/strengthening';
import { describe, gainText, type OwnedTotem } from './owned-totems';

declare module '../../../core/panels' {
  interface Panels {
    totemUpLevelScene: totemUpLevelScene;
  }
}

/** From this quality on the player is warned before a totem is eaten. */
const PRECIOUS = 3;

/** Here a totem grows stronger by eating others. */
export class totemUpLevelScene extends ListLayer<OwnedTotem> {
  /** For the marks of those that are chosen. */
  readonly margins = [4, 4] as const;
  totemItem!: totemItem;
  totemName!: Label;
  /** Tells the level that the totem would reach, with an arrow. */
  nextLevel!: Node;
  nextLevelLabel!: Label;
  progressBar!: ProgressBar;
  progressLabel!: Label;
  /** The price. */
  sunLabel!: Label;

  private totem!: OwnedTotem;
  private readonly food = new Set<OwnedTotem>();
  private readonly meals = new OneAtATime();

  /** It can eat those of `totems` that no monster wears. */
  initContent(totem: TotemRecord, totems: readonly TotemRecord[]): void {
    this.totem = describe(totem);
    this.food.clear();
    this.totemItem.initData({ Id: totem.TotemId, Level: totem.Level });
    this.totemName.text = this.totem.name;
    this.setAllMonster(
      totems.filter(({ Id, MonsterId }) => Id !== totem.Id && MonsterId === 0).map(describe),
    );
    this.preview();
  }

  /** The least precious first. */
  override getAllList(totems: readonly OwnedTotem[]): readonly OwnedTotem[] {
    return [...totems].sort(
      (one, other) => one.start - other.start || one.Level - other.Level || one.TotemId - other.TotemId,
    );
  }

  /** Whether the meal takes the totem to its last level: more would be lost. */
  jugleMaxValue(): boolean {
    return isAtLastLevel({ ...this.totem, Level: this.levelAhead });
  }

  isChosen(totem: OwnedTotem): boolean {
    return this.food.has(totem);
  }

  addSitem(totem: OwnedTotem): void {
    this.food.add(totem);
    this.preview();
  }

  deletSitem(totem: OwnedTotem): void {
    this.food.delete(totem);
    this.preview();
  }

  onClickOk(): void {
    const food = [...this.food];
    offerMeal(this, food, PRECIOUS, () => this.meals.run(() => this.eat(food)));
  }

  private get levelAhead(): number {
    return levelAfter(this.totem, [...this.food]);
  }

  /** Shows what the chosen totems would make of this one. */
  private preview(): void {
    const { totem, food } = this;
    const level = this.levelAhead;
    this.nextLevel.active = level > totem.Level;
    this.nextLevelLabel.text = `Lv.${level}`;
    const { progressBar: bar, progressLabel: barLabel, sunLabel: price } = this;
    showMeal(totem, [...food], { bar, barLabel, price });
  }

  private async eat(food: readonly OwnedTotem[]): Promise<void> {
    const before = this.totem;
    const Ids = JSON.stringify(food.map(({ Id }) => Id));
    const { ErrorCode, Data } = await Scut.send({ ActionId: 2041, TotemId: before.Id, Ids });
    if (ErrorCode !== 0 || !this.exists) return;
    const attributes = mainFirst(before.Item_FU).map((attribute) => ({
      name: nameOfAttribute(attribute),
      value: gainText(attribute),
      typeId: attribute.TypeId,
    }));
    KovData.panelLoadFunc(this, 'prefabs/totemUpBoxNode', 'initContent', Data.ItemZhu, before, attributes);
    const now = Data.ItemZhu.find(({ Id }) => Id === before.Id);
    if (now) this.initContent(now, Data.ItemZhu);
  }
}
