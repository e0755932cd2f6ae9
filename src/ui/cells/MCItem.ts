import { Component, type Label, type Node, type Prefab, type Sprite } from '#engine';
import { tables } from '../../core/tables/tables';
import { monsterState } from './monster-state';
import { type MonsterEntry, newMonsItem } from './newMonsItem';
import { showPicture } from './refill';
import { lightStars } from './stars';

/** The size of a monster's cell before it is fitted into this one. */
const CELL = 100;

/** A monster in a list to choose from. */
export class MCItem<Entry extends MonsterEntry = MonsterEntry> extends Component {
  /** What it can show without a record. */
  face!: Node;
  levelLabel!: Label;
  lightLayout!: Node;
  header!: Sprite;
  boxBounder!: Sprite;
  monsterBoxUI: string[] = [];
  /** Marks a choice: "dark", "yesbig" and "NewSp". */
  selectNode!: Node;
  newItem!: Prefab;

  /** The index that it shows of a list. */
  itemID = 0;

  private newMonsItem: newMonsItem<Entry> | null = null;
  private _data: Entry | null = null;
  private _callBack: ((record: Entry) => void) | null = null;

  override onLoad(): void {
    this.node.on('touchEnd', this.onTap, this);
  }

  initData(record: Entry, big = false): void {
    this._data = record;
    this.newMonsItem ??= this.createMonster();
    this.newMonsItem.initData(record, big);
    this.newMonsItem.set_ztLabel(monsterState(record.ST));
    this.setSelect(Boolean(record.isSelect));
    if (record.isShow) this.showHealth(record);
    this.fit(big);
  }

  /** A bar for a monster that is hurt, and a mark on a dead one. */
  private showHealth({ CurHp, Hp }: Entry): void {
    this.newMonsItem?.showHpP(Boolean(CurHp) && CurHp !== Hp, { isbfb: true });
    this.newMonsItem?.set_die_active(!CurHp);
  }

  /** Shows a record of a list, and hides where there is none. */
  updateItem(index: number, list: readonly Entry[]): void {
    this.itemID = index;
    const record = list[index];
    this.node.active = Boolean(record);
    if (record) this.initData(record);
  }

  getData(): Entry | null {
    return this._data;
  }

  setSelect(selected: boolean): void {
    this.newMonsItem?.set_Select(selected);
  }

  setDead(_ignored: unknown, isDead: boolean): void {
    if (isDead) this.newMonsItem?.set_die_active(true);
  }

  set_chooseRect_selectSp(isPlain: boolean): void {
    this.mark({ dark: !isPlain, yesbig: !isPlain, NewSp: isPlain });
  }

  set_chooseRect_selectSp2(selected: boolean): void {
    this.selectNode.active = selected;
    this.mark({ dark: false, yesbig: selected, NewSp: false });
  }

  initSize(width = 70, height = 70): void {
    this.node.resize(width, height);
  }

  /** Runs with the record when the player taps it. */
  setCallBack(react: ((record: Entry) => void) | null): void {
    this._callBack = react;
  }

  // Its own face, without a record's cell

  setLevel(level: number): void {
    this.face.active = true;
    this.levelLabel.text = level;
  }

  setMoonNumber(count: number): void {
    this.face.active = true;
    lightStars(this.lightLayout, count);
  }

  setHead({ MonsterId = 0 }: MonsterEntry): void {
    this.face.active = true;
    const row = tables.MonsterData[MonsterId];
    this.boxBounder.image = this.monsterBoxUI[row?.pro ?? 0] ?? '';
    showPicture(this.header, row && `head/monster_head${row.boneid}`);
  }

  private createMonster(): newMonsItem<Entry> {
    const node = this.newItem.create();
    this.node.add(node);
    // Below the marks, and where steps of the tutorial find it.
    node.index = 1;
    return node.need<newMonsItem<Entry>>(newMonsItem);
  }

  /** The monster fills the cell, whatever its size. */
  private fit(big: boolean): void {
    if (this.newMonsItem) this.newMonsItem.node.scale = this.node.width / (CELL * (big ? 1 : 0.8));
  }

  private mark(marks: Record<string, boolean>): void {
    for (const [name, shown] of Object.entries(marks)) this.selectNode.at(name).active = shown;
  }

  private onTap(): void {
    if (this._data) this._callBack?.(this._data);
  }
}
