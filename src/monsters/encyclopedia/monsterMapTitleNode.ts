import { Component, type Label, type ProgressBar, type Toggle } from '#engine';
import type { GameReplies } from '../../core/records';
import { monsterItem } from '../../core/tables/ids';
import { type MonsterRow, Role } from '../../core/tables/rows';
import { allRows, tables } from '../../core/tables/tables';
import type { CellEntry } from '../../ui/cells/Cell';
import { inRows } from '../../ui/lists/in-rows';
import { MOST_STARS } from '../stars/star-energy';

/** How many the player has of each kind of monster that he has collected. */
export type Collection = GameReplies[2266];

/** A monster as a cell shows it. */
export interface MonsterCard extends CellEntry {
  Id: number;
  cfg: MonsterRow;
}

const CARDS = 8;

/** What the toggles offer, in their order. */
const KINDS: readonly ((row: MonsterRow) => boolean)[] = [
  () => true,
  ({ fattack }) => fattack > 0,
  ({ fattack, mattack }) => fattack <= 0 && mattack > 0,
  ({ flyheightype }) => flyheightype !== 0,
  ({ pos }) => pos === Role.defence,
  ({ pos }) => pos === Role.attack,
  ({ pos }) => pos === Role.support,
];

/** Chooses which monsters the encyclopedia shows, and tells how many of them the player has. */
export class monsterMapTitleNode extends Component {
  Pro!: ProgressBar;
  /** The share of the collection in percent. */
  label_1!: Label;

  /** The kind of monsters shown; 0 means all. */
  Type = 0;
  /** Whether those show that walk, fly low, fly high. */
  private readonly heights = [true, true, true];
  private collection: Collection = [];
  private callback = (_rows: MonsterCard[][]): void => {};

  /** The cards to show, in rows. */
  getData(collection: Collection): MonsterCard[][] {
    this.collection = collection;
    const all = allMonsters();
    this.Pro.progress = collection.length / all.length;
    this.label_1.text = `${Math.floor((100 * collection.length) / all.length)}%`;
    const cards = all
      .filter((row) => KINDS[this.Type]!(row) && this.heights[row.flyheightype])
      .sort((one, other) => one.IndexId - other.IndexId || one.Id - other.Id)
      .map((cfg): MonsterCard => ({ Id: monsterItem(cfg.Id, MOST_STARS), Level: 100, cfg }));
    return inRows(cards, CARDS);
  }

  /** Gets the rows after each choice. */
  set_ClickToggle_func(callback: (rows: MonsterCard[][]) => void): void {
    this.callback = callback;
  }

  onClickToggle(_toggle: Toggle, type: string): void {
    this.Type = Number(type);
    this.callback(this.getData(this.collection));
  }

  onClickSecondTypeBack(toggle: Toggle, height: string): void {
    this.heights[Number(height)] = toggle.on;
    this.callback(this.getData(this.collection));
  }

  getHaveMonster(monsterId: number): Collection[number] {
    return (
      this.collection.find(({ MonsterId }) => MonsterId === monsterId) ?? { MonsterId: monsterId, Count: 0 }
    );
  }
}

/** Those that a player can raise to the last level. */
function allMonsters(): MonsterRow[] {
  return allRows('MonsterMAXData').flatMap((row) => tables.MonsterData[row.Id] ?? []);
}
