import { Component, type Label, type Node, type Prefab, type ProgressBar } from '#engine';
import { monsterItem } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';
import { CharacterFactoryItem } from './CharacterFactoryItem';
import { healthShare } from './health';
import type { ItemHolder } from './ItemHolder';
import type { NewMItem } from './NewMItem';

/** A monster of the player, of an enemy or of a line-up. Cells complete it in place. */
export interface MonsterEntry {
  MonsterId?: number;
  monsterId?: number;
  Star?: number;
  moon?: number;
  Level?: number;
  level?: number;
  /** The item id of such a monster. */
  CreateId?: number;
  CurHp?: number | null;
  Hp?: number;
  /** Whether its health counts on this screen. */
  isShow?: boolean;
  /** 2 at work, 3 in the defence formation. */
  ST?: number;
  State?: number;
  /** Marks that screens keep in the records themselves. */
  isSelect?: boolean;
  isRecoverSel?: boolean;
}

interface BarOptions {
  scaleX?: number;
  posY?: number;
}

/** An empty place shows the first monster, with one star. */
const NOBODY = 7110001;

/** Bars and words lie above the cell, which comes later. */
const ABOVE = 999;

/** A place for a monster that is given by its record, with its health, its experience and what it is doing. */
export class newMonsItem<Entry extends MonsterEntry = MonsterEntry> extends Component {
  /** The factory of the cells. */
  Item!: Prefab;
  hpProgressBar!: ProgressBar;
  label!: Label;
  /** What the monster is doing, and the ground of that. */
  ztLabel!: Label;
  stateNode!: Node;
  expProgressBar!: ProgressBar;

  /** The index that it shows of a list. */
  itemID = 0;

  private MItem: ItemHolder | null = null;
  private _data: Entry | null = null;
  private sitem: unknown = null;

  initData(record: Entry | null | undefined, big = false): void {
    this._data = this.bandingData(record);
    const entry = this.getNewNodeList(this._data);
    if (this.MItem) this.MItem.updateItem(entry);
    else {
      this.MItem = this.Item.template.need(CharacterFactoryItem).createItem(entry, big);
      this.node.add(this.MItem);
    }
    this.setSelect(Boolean(this._data?.isSelect));
  }

  /** Shows a record of a list, and hides where there is none. */
  updateItem(index: number, list: readonly Entry[], big = false): void {
    this.itemID = index;
    const record = list[index];
    this.node.active = Boolean(record);
    if (!record) return;
    this.initData(record, big);
    this.set_die_active(record.CurHp === 0);
  }

  /** Fills in what a record writes under other names, or not at all. */
  bandingData(record: Entry | null | undefined): Entry | null {
    if (!record) return null;
    record.Star = record.Star || record.moon || 2;
    if (record.monsterId) record.MonsterId ||= record.monsterId;
    if (record.level) record.Level ||= record.level;
    record.CreateId = monsterItem(record.MonsterId ?? 0, record.Star);
    return record;
  }

  /** A monster as the factory takes it. */
  getNewNodeList(record: Entry | null): { Id: number; Level?: number } {
    return { Id: record?.CreateId ?? NOBODY, Level: record?.Level };
  }

  /** The record itself; null for an empty place. */
  getData(): Entry | null {
    return this._data;
  }

  getType(): unknown {
    return this.sitem;
  }

  /** Keeps something for the screen. */
  setType(tag: unknown): void {
    this.sitem = tag;
  }

  // The cell's own marks. While the place is hidden they stay as they are.

  get_Item(): NewMItem | null {
    return this.MItem?.curNode.get<NewMItem>('NewMItem') ?? null;
  }

  setSelect(selected: boolean): void {
    this.visibleCell?.setSelect(selected);
  }

  set_Select(selected: boolean): void {
    this.setSelect(selected);
  }

  set_die_active(isDead: boolean): void {
    this.visibleCell?.set_die_active(isDead);
  }

  set_Boss_active(isBoss: boolean): void {
    this.visibleCell?.set_Boss_active(isBoss);
  }

  hiddenInfo(): void {
    this.visibleCell?.hiddenInfo();
  }

  /** Runs when the cell is tapped, once its button shows. */
  setCallBack(react: (id: number) => void): void {
    this.visibleCell?.set_finish_fun(react);
  }

  private get visibleCell(): NewMItem | null {
    return this.node.active ? this.get_Item() : null;
  }

  // What lies above the cell

  /** The health, as a percentage or as both numbers. */
  showHpP(shown: boolean, { isbfb = false, ...options }: BarOptions & { isbfb?: boolean } = {}): void {
    if (!this._data) return;
    const share = healthShare(this._data);
    const { Hp = 0, CurHp } = this._data;
    placeBar(this.hpProgressBar, shown, share, options);
    this.label.text = isbfb ? `${Math.floor(100 * share)}%` : `${CurHp ?? Hp}/${Hp}`;
  }

  /** The experience within a level. */
  open_produced(exp: number, level: number, shown = true, options: BarOptions = {}): void {
    const need = tables.MonsterUpgradeData[level]?.exp ?? 0;
    placeBar(this.expProgressBar, shown, need > 0 ? exp / need : 0, options);
    this.expProgressBar.node.at('bar').active = exp > 0;
  }

  set_ztLabel(text: string): void {
    this.ztLabel.text = text;
    this.set_ztLabel_active(text !== '');
  }

  set_ztLabel_active(shown: boolean): void {
    this.stateNode.order = ABOVE + 1;
    this.stateNode.active = shown;
  }

  // Screens where monsters are picked for gathering

  init_caiLayer(record: Entry | null | undefined, big = false): void {
    this.initData(record, big);
    this.setSelect(Boolean(this._data?.isRecoverSel));
    this.set_die_active(false);
    this.stateNode.order = ABOVE + 1;
  }

  init_caiLayerRight(record: Entry | null | undefined, big = false): void {
    this.init_caiLayer(record, big);
    this.set_ztLabel_active((this._data?.State ?? 0) > 0);
  }
}

function placeBar(
  bar: ProgressBar,
  shown: boolean,
  progress: number,
  { scaleX = 1, posY }: BarOptions,
): void {
  const { node } = bar;
  node.scaleX = scaleX;
  node.y = posY ?? node.y;
  node.order = ABOVE;
  node.active = shown;
  bar.progress = progress;
}
