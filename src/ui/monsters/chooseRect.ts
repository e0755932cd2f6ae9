import type { Node } from '#engine';
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { MCItem } from '../cells/MCItem';
import { Strip } from '../lists/Strip';
import { rarityOf } from './FeedLayer';

const ANY = 999;

/** Which monsters a strip shows; 999 stands for any. */
export interface MonsterFilter {
  Star: number;
  /** One of `Rarity`, of `AttackKind`, and of `Role`. */
  Pro: number;
  Type: number;
  Pos: number;
  /** 0 begins with the lowest level, anything else with the highest. */
  Sort?: number | string;
}

/** The strip marks the one that the screen shows. */
type StripPet = PetRecord & { isSelect?: boolean };

/** The screen that shows one monster at a time. */
interface Owner {
  readonly curPet: PetRecord | null;
  setData(pet: PetRecord): void;
}

/** A strip of the player's monsters. A tap shows one on the screen that the strip belongs to. */
export class chooseRect extends Strip<StripPet> {
  private allMonster: readonly StripPet[] = [];
  private _sxData: MonsterFilter = { Star: ANY, Pro: ANY, Type: ANY, Pos: ANY };
  private detailScene: Owner | null = null;
  private selectedId: number | null = null;

  /** The first time the monsters stand as they are given, later as the last filter says. */
  setAllMonster(pets: readonly StripPet[], owner: Owner): void {
    const isFirst = this.detailScene === null;
    this.detailScene = owner;
    this.allMonster = pets;
    if (isFirst) this.reloadData(pets, true);
    else this.setSxData(this._sxData);
  }

  setSxData(filter: MonsterFilter): void {
    this._sxData = filter;
    const rise = Number(filter.Sort ?? ANY) === 0 ? 1 : -1;
    const pets = this.allMonster.filter((pet) => passes(pet, filter));
    pets.sort((one, other) => rise * (one.Level - other.Level) || byWorth(one, other));
    this.reloadData(pets, true);
  }

  /** Shows other monsters, and scrolls to the start of the strip, or, unless it is very short, to its end. */
  reloadData(pets: readonly StripPet[], toStart = false): void {
    this.currentArray = pets;
    this.selectedId = this.detailScene?.curPet?.Id ?? null;
    this.initList();
    if (toStart) this.rows.scrollToStart(0.5);
    else if (pets.length >= this.spawnCount / 2) this.rows.scrollToEnd(0.1);
  }

  protected override fill(node: Node, index: number): void {
    const pet = this.currentArray[index]!;
    const item = node.need(MCItem<StripPet>);
    pet.isSelect = pet.Id === this.selectedId;
    item.updateItem(index, this.currentArray);
    item.set_chooseRect_selectSp(true);
    item.setCallBack((tapped) => this.onClickItem(tapped));
  }

  private onClickItem(tapped: StripPet): void {
    this.selectedId = tapped.Id;
    for (const row of this.rows.rows) {
      const item = row.need(MCItem<StripPet>);
      item.setSelect(row.active && item.getData() === tapped);
    }
    this.detailScene?.setData(tapped);
  }
}

function passes(pet: PetRecord, { Star, Pro, Type, Pos }: MonsterFilter): boolean {
  const row = tables.MonsterData[pet.MonsterId];
  const wanted = [
    [Star, pet.Star],
    [Pro, row?.pro],
    [Type, row?.aType],
    [Pos, row?.pos],
  ];
  return wanted.every(([choice, value]) => choice === ANY || choice === value);
}

/** The most precious first. */
function byWorth(one: PetRecord, other: PetRecord): number {
  return (
    rarityOf(other) - rarityOf(one) ||
    other.Star - one.Star ||
    other.CE - one.CE ||
    other.MonsterId - one.MonsterId
  );
}
