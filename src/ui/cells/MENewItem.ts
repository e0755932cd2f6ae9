import { Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { attackSign } from './attack-sign';
import { showHealth } from './health';
import type { MonsterEntry } from './newMonsItem';
import { showPicture } from './refill';
import { lightStars } from './stars';

/** A monster in an older list of those that can join a line-up. */
export interface Candidate extends MonsterEntry {
  /** The heights at which it moves and which it can hit. */
  flyheightype?: number;
  AttackHeighType?: number;
  /** Sun that it costs. */
  Price?: number;
}

/** The cell of a monster in the older lists of line-ups. */
export class MENewItem<Entry extends Candidate = Candidate> extends Component {
  flyLabel!: Label;
  attLabel!: Label;
  /** What an empty cell shows, and what one with a monster. */
  petSou!: Node;
  petInfo!: Node;
  frame!: Sprite;
  header!: Sprite;
  lightLayout!: Node;
  levelLabel!: Label;
  wuliOrMofaIcon!: Sprite;
  die!: Node;
  HpProgressBar!: ProgressBar;
  sun!: Node;
  sunLabel!: Label;
  /** Marks a choice. */
  sprite!: Node;
  /** Marks the attacker. */
  xxSprite!: Node;
  monsterBoxUI: string[] = [];
  wuliOrMofaSpriteFrame: string[] = [];

  private content: Entry | null = null;

  initData(record: Entry | null | undefined): void {
    this.petInfo.active = Boolean(record);
    this.content = record ?? null;
    if (record) {
      this.petSou.active = false;
      this.getPetInfo(record);
      return;
    }
    this.flyLabel.text = '';
    this.attLabel.text = '';
  }

  getPetInfo({ MonsterId = 0, Star = 0, Level = 1, flyheightype = 0, AttackHeighType = 0 }: Entry): void {
    const row = tables.MonsterData[MonsterId];
    this.frame.image = this.monsterBoxUI[row?.pro ?? 0] ?? '';
    this.wuliOrMofaIcon.image = attackSign(row, this.wuliOrMofaSpriteFrame);
    showPicture(this.header, row && `head/monster_head${row.boneid}`);
    this.setMoonNumber(Star);
    this.setlevel(Level);
    this.flyLabel.text = this.flyOrAttackHeightTextFunc(flyheightype);
    this.attLabel.text = this.flyOrAttackHeightTextFunc(AttackHeighType);
  }

  flyOrAttackHeightTextFunc(height: number): string {
    const keys = ['prefab.di', 'prefab.di2', 'prefab.zhong'] as const;
    return phrase(keys[height] ?? 'prefab.gao');
  }

  setMoonNumber(count: number): void {
    lightStars(this.lightLayout, count);
  }

  setlevel(level: number | string): void {
    this.levelLabel.text = level;
  }

  take_sunValue_func(price: number | string): void {
    this.sun.active = true;
    this.sunLabel.text = price;
  }

  /** Shows the health of its record. */
  isShowBoold(): void {
    if (this.content) showHealth(this.content, this.HpProgressBar, this.die, [this.header, this.frame]);
  }

  set_select_stat(selected: boolean): void {
    this.sprite.active = selected;
  }

  set_attack_stat(attacks: boolean): void {
    this.xxSprite.active = attacks;
  }

  /** The record that it shows. */
  getType(): Entry | null {
    return this.content;
  }
}
