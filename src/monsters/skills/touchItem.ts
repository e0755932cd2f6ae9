import { Component, contains, type ScrollView, type Touch } from '#engine';
import type { GoodsEntry } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import type { newBigItem } from '../../ui/cells/newBigItem';
import type { monsterSkill } from './monsterSkill';

/** Milliseconds: until a finger that stays takes the first book, until the second, and how much faster then. */
const FIRST = 1700;
const SECOND = 500;
const FASTER = 50;

/** Whoever has more books than this gives ten at a time in the end. */
const MANY = 200;

const RESTING = 0.8;

/** A finger that stays on the book. */
interface Press {
  taken: number;
  /** Milliseconds since the last book, and until the next one. */
  waited: number;
  interval: number;
  /** Set as soon as no more books can be taken. */
  isOver: boolean;
}

/** A skill book: a tap gives one to the skill shown, and a finger that stays gives more and more. */
export class touchItem extends Component {
  cell!: newBigItem;
  monsterSkill!: monsterSkill;
  /** All books. It scrolls where there are many, but not from under a finger that stays on one. */
  row!: ScrollView;

  private book!: GoodsEntry;
  private press: Press | null = null;

  override onLoad(): void {
    this.node.on('touchStart', this.onTouchStart, this);
    this.node.on('touchMove', this.onTouchMove, this);
    this.node.on('touchEnd', this.endPress, this);
    this.node.on('touchCancel', this.onTouchCancel, this);
  }

  initData({ Id, Count }: GoodsEntry): void {
    this.book = { Id, Count };
    this.node.scale = RESTING;
    this.showCount(Count);
  }

  override update(seconds: number): void {
    const { press } = this;
    if (!press || press.isOver) return;
    const refusal = this.whyNot(press);
    if (refusal) {
      press.isOver = true;
      toast(this, phrase(refusal));
      return;
    }
    press.waited += seconds * 1000;
    if (press.waited <= press.interval) return;
    this.take(press, press.interval < 2 * FASTER && this.book.Count > MANY ? 10 : 1);
    this.row.draggable = false;
    press.waited = 0;
    press.interval = press.interval > SECOND ? SECOND : Math.max(FASTER, press.interval - FASTER);
  }

  override onDisable(): void {
    this.endPress();
  }

  private onTouchStart(): void {
    this.node.scale = 1;
    this.row.draggable = this.row.maxOffset.x > 0;
    this.press = { taken: 0, waited: 0, interval: FIRST, isOver: false };
  }

  private onTouchMove({ x, y }: Touch): void {
    if (!contains(this.node.worldBox, x, y)) this.endPress();
  }

  /** Who scrolls has not tapped. */
  private onTouchCancel(): void {
    if (this.press) this.press.isOver = true;
    this.endPress();
  }

  /** Sends what was taken; a short tap takes one book. */
  endPress(): void {
    const { press, book } = this;
    if (!press) return;
    this.press = null;
    this.row.draggable = true;
    this.node.scale = RESTING;
    if (press.taken === 0 && !press.isOver) {
      const refusal = this.whyNot(press);
      if (refusal) toast(this, phrase(refusal));
      else this.take(press, 1);
    }
    if (press.taken === 0) return;
    book.Count -= press.taken;
    this.monsterSkill.seedPost(book.Id, press.taken);
  }

  private whyNot({ taken }: Press): Words | null {
    if (this.book.Count <= taken) return NONE_LEFT;
    return this.monsterSkill.getMaxExp() > 0 ? null : HIGHEST;
  }

  /** Gives the skill some books, but none that it has no use for. */
  private take(press: Press, count: number): void {
    const experience = tables.PropsItemsData[this.book.Id]?.value1 ?? 0;
    const needed = Math.ceil(this.monsterSkill.getMaxExp() / experience);
    const taken = Math.min(count, needed, this.book.Count - press.taken);
    press.taken += taken;
    this.showCount(this.book.Count - press.taken);
    this.monsterSkill.addExp(taken * experience);
  }

  private showCount(Count: number): void {
    this.cell.initData({ Id: this.book.Id, Count });
    this.cell.set_bg_hui(Count > 0 ? 0 : 1);
  }
}

const NONE_LEFT = ['无此物品', '無此物品', 'None left'] as const;
const HIGHEST = ['无法升级', '無法升級', 'It cannot be upgraded any further'] as const;
