import type { Label, Toggle } from '#engine';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { GoodsEntry, PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import type { CardMarks, mCardItem } from '../../ui/cells/mCardItem';
import { priceOf } from '../../ui/cells/price';
import { whyUnsold } from '../../ui/monsters/busy-monster';
import type { newMonsterInfoLayer } from '../detail/newMonsterInfoLayer';
import { CardGrid } from './CardGrid';
import type { cellBoard } from './cellBoard';
import { inRosterOrder } from './roster-order';

type Pet = PetRecord & CardMarks;

const BROWSING = 0;
const SELLING = 1;

/** All monsters of the player, to look at or to sell. */
export class MainPetScene extends CardGrid<Pet> {
  cellBoard!: cellBoard;
  /** Stands on what leads to the sale. */
  selllabel!: Label;
  newMonsterInfoLayer!: newMonsterInfoLayer;

  /** 1 while the player chooses monsters to sell. */
  mode = BROWSING;

  /** The monsters that the player has not looked at yet. */
  private unseen = new Set<number>();
  private books: readonly GoodsEntry[] = [];
  /** The height at which the monsters shown move, from 1; 0 shows all. */
  private secondPage = 0;
  /** The rarity of the monsters offered for sale, from 1; 0 shows all. */
  private rarity = 0;
  /** What the selected ones bring. */
  private total = 0;
  private readonly sale = new OneAtATime();
  /** What the player has selected, while the server tells of his monsters: that selects nothing else. */
  private kept: readonly number[] | null = null;

  // What the scene hands over

  setAllMonster(list: readonly Pet[], books?: readonly GoodsEntry[]): void {
    if (books) this.books = books;
    this.resetAllData(list);
  }

  /** Which monsters are new, for the list that comes next. */
  setRedItem(ids: readonly number[]): void {
    this.unseen = new Set(ids);
  }

  setSkillBackData([pet]: readonly PetRecord[], books: readonly GoodsEntry[]): void {
    this.setAllMonster(this.getAllList(pet), books);
  }

  /** All monsters, with one of them as it is now. */
  getAllList(pet: PetRecord | undefined): readonly Pet[] {
    return this.all.map((one) => (one.Id === pet?.Id ? pet : one));
  }

  /** Tells the server that the player has seen all of them. */
  seed2002(): void {
    Scut.ask({ ActionId: 2002, ItemList: '[-1]' });
  }

  // Cards

  onSelectItemDetail(card: mCardItem): void {
    const pet = card.getData() as Pet;
    pet.IsNewItem = 0;
    this.unseen.delete(pet.Id);
    this.node.active = false;
    this.newMonsterInfoLayer.node.active = true;
    this.newMonsterInfoLayer.initData(this.all, pet, this.books);
  }

  /** The player has chosen a monster to sell, or changed his mind. */
  onSelectCellItem(card: mCardItem): void {
    const pet = card.getData() as Pet;
    this.setTotal(this.total + (pet.isSelect ? 1 : -1) * card.getCellCoin(pet));
    this.cellBoard.onAllSelect();
  }

  // Buttons

  onClickSecondPageBack(_button: Toggle, height: string): void {
    this.secondPage = Number(height);
    this.resetAllData();
  }

  onClickCellMode(): void {
    this.setMode(SELLING);
  }

  onCloseCell(): void {
    this.setMode(BROWSING);
  }

  onClickCellModeAllSelect(): void {
    this.cellBoard.onAllSelect();
    this.onClickCellMode();
  }

  onClickCellModeAllDelete(): void {
    this.cellBoard.onAllDelete();
    this.onClickCellMode();
  }

  onClickCellIndex(_button: Toggle, rarity: string): void {
    this.rarity = Number(rarity);
    this.onClickCellModeAllDelete();
  }

  /** Sells what is selected. */
  onClickCell(): void {
    this.sale.run(async () => {
      const ids = this.selected;
      this.onClickCellModeAllDelete();
      if (ids.length === 0) return;
      const { ErrorCode } = await Scut.send({ ActionId: 2166, MIds: JSON.stringify(ids) });
      if (ErrorCode !== 0 && this.running && this.mode === SELLING) this.selectAgain(ids);
    });
  }

  private get selected(): number[] {
    return this.all.filter(({ isSelect }) => isSelect).map(({ Id }) => Id);
  }

  private selectAgain(ids: readonly number[]): void {
    for (const pet of this.all) pet.isSelect ||= ids.includes(pet.Id);
    this.cellBoard.onAllSelect();
    this.resetAllData(this.all);
  }

  private setMode(mode: number): void {
    this.mode = mode;
    this.cellBtn.active = mode === BROWSING;
    this.selllabel.node.parent!.active = mode === BROWSING;
    this.cellBoard.setMode(mode);
    this.resetAllData();
  }

  private setTotal(value: number): void {
    this.total = value;
    this.cellBoard.setSun(value);
  }

  // Lists

  override resetAllData(list?: readonly Pet[]): void {
    this.kept = list ? this.selected : null;
    super.resetAllData(list);
  }

  protected override createAllList(list: readonly Pet[]): void {
    super.createAllList(list);
    for (const pet of list) pet.IsNewItem = Number(this.unseen.has(pet.Id));
  }

  protected override allArrayDownPaiXuWay(one: Pet, other: Pet): number {
    return (other.IsNewItem ?? 0) - (one.IsNewItem ?? 0) || inRosterOrder(one, other);
  }

  protected override getArrayByTypeAndCellType(ofKind: readonly Pet[]): readonly Pet[] {
    for (const pet of this.all) pet.isSelect = false;
    const list = ofKind.filter((pet) => this.isWanted(pet));
    const isChosen = ({ Id }: Pet) => this.kept?.includes(Id) ?? this.cellBoard.IsAllSelect;
    if (this.mode === SELLING) for (const pet of list) pet.isSelect = isChosen(pet) && !whyUnsold(pet);
    this.setTotal(list.reduce((sum, pet) => sum + (pet.isSelect ? priceOf(pet) : 0), 0));
    // Whoever opens the tab of a kind sees what is new in it; the first tab has too many for that.
    if (this.kind !== 0) for (const { Id } of list) this.unseen.delete(Id);
    this.showNews();
    return list;
  }

  private isWanted({ MonsterId }: Pet): boolean {
    const row = tables.MonsterData[MonsterId];
    const isOfHeight = this.secondPage === 0 || row?.flyheightype === this.secondPage - 1;
    const isOfRarity = this.mode === BROWSING || this.rarity === 0 || row?.pro === this.rarity - 1;
    return isOfHeight && isOfRarity;
  }

  /** A red dot on each tab that has a monster which the player has not seen. */
  private showNews(): void {
    for (const tab of this.leftRect.btnList.keys()) {
      if (tab !== 0)
        this.leftRect.setNew(
          tab,
          this.listOf(tab).some(({ Id }) => this.unseen.has(Id)),
        );
    }
  }
}
