import { type DragonBones, type Label, log, type Node, type Sprite } from '#engine';
import { readMonsterItem } from '../../core/tables/ids';
import type { ItemRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { Cell, type CellEntry } from './Cell';
import { showPicture } from './refill';
import { sparkle } from './sparkle';

/** Where the pictures of items lie, by the first digit of their ids. */
const PICTURES: Record<string, (id: string) => string> = {
  1: (id) => `goods/ui_${id}`,
  2: (id) => `goods/ui_${id}`,
  3: (id) => `goods/${id.slice(0, 4)}`,
  4: (id) => `goods/ui_${id.slice(0, 4)}1`,
  5: (id) => `goods/ui_jiping_${id.slice(0, 3)}101`,
  6: (id) => `wztotem/tut${id}`,
  7: (id) => `head/monster_head${readMonsterItem(id).MonsterId}`,
  8: (id) => `head/monster_head${id.slice(1)}`,
};

/** The picture of an item on the older screens. Totems of the second kind have none there. */
export function pictureOf(id: number): string | undefined {
  const digits = String(id);
  return PICTURES[digits[0]!]?.(digits);
}

const FRAGMENT = '8';

/** Totems, and goods that look like them: they have no number. */
const TOTEMS = ['6', '9'];

/** The quality that sparkles. */
const PRECIOUS = 3;

/** The icon of an item on the older screens. Its button shows from the start. */
export class getgood extends Cell {
  count!: Label;
  /** The frames by quality. */
  bgSpriteFrame: string[] = [];
  /** The frame, and in it the item. */
  sp!: Sprite;
  header!: Sprite;
  /** Marks fragments. */
  suipian!: Node;
  /** What an icon without an item shows. */
  others: string[] = [];
  xingmu!: DragonBones;

  private _cfg: ItemRow | null = null;

  init(entry: CellEntry): void {
    const id = Number(entry.Id || entry.id);
    this.initData(id);
    this._cfg = tables.PropsItemsData[id] ?? null;
    if (!this._cfg) log.info(phrase('AutoTrans.3dc2c50'), id);
    this.take_count_func(entry);
    this.count.node.active = Boolean(entry.Count) && !TOTEMS.includes(String(id)[0]!);
  }

  /** Shows an item without a number. */
  initData(id: number): void {
    const quality = tables.PropsItemsData[id]?.value5 ?? 0;
    this.content = id;
    this.sitem = null;
    this.sp.image = this.bgSpriteFrame[quality] ?? '';
    this.suipian.active = String(id).startsWith(FRAGMENT);
    showPicture(this.header, pictureOf(id));
    this.stopTimer(this.dim);
    sparkle(this.xingmu, quality === PRECIOUS);
  }

  /** Shows the number in full. */
  take_count_func({ Count = 0 }: CellEntry): void {
    this.count.text = Count;
    this.count.node.active = true;
  }

  /** Shows that there is nothing. */
  _init(): void {
    this.sp.node.active = true;
    showPicture(this.header, this.others[0]);
  }

  /** The frame follows from the item alone. */
  set_bg_sp(): void {}

  override set_bg_hui(state: number): void {
    this.sp.grey = state === 1;
    this.header.grey = state === 1;
    if (state === 1) this.after(0.3, this.dim);
  }

  getCfg(): ItemRow | null {
    return this._cfg;
  }

  private dim(): void {
    sparkle(this.xingmu, false);
  }
}
