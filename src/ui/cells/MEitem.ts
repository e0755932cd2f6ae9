import {
  animate,
  by,
  Clips,
  type DragonBones,
  Label,
  type Node,
  ProgressBar,
  Sprite,
  stopMotions,
  wait,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { Rarity } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { attackSign } from './attack-sign';
import { Cell } from './Cell';
import { showHealth } from './health';
import type { MonsterEntry } from './newMonsItem';
import { showPicture } from './refill';
import { sparkle } from './sparkle';
import { lightStars } from './stars';

/** The main screen whose icons do not sparkle. */
const SHOP = 5;

/**
 * The icon of a monster on the older screens. They fill it piece by piece: `initData`, then stars, level and
 * record.
 */
export class MEitem<Entry extends MonsterEntry = MonsterEntry> extends Cell {
  frame!: Sprite;
  header!: Sprite;
  MElevel!: Label;
  labelBG!: Node;
  blackLayout!: Node;
  lightLayout!: Node;
  wuliOrMofaIcon!: Sprite;
  /** What the monster is doing. */
  ztSp!: Sprite;
  ztSp2!: Sprite;
  /** Its experience, and that as a text. */
  produced!: ProgressBar;
  proLebel!: Label;
  /** Its health. */
  progressBar!: ProgressBar;
  die!: Node;
  xingmu!: DragonBones;
  newpic!: Node;
  /** Marks the attacker. */
  xxSprite!: Node;
  /** Marks a choice. */
  sprite!: Node;
  /** What a battle has brought. */
  jsHpOrExpNode!: Node;
  monsterBoxUI: string[] = [];
  wuliOrMofaSpriteFrame: string[] = [];
  ztSpriteFrame: string[] = [];

  protected override sitem: Entry | null = null;

  /** The head can be that of another skeleton. Who taps is told the item id, or else the monster's. */
  initData(monsterId: number, headId?: number | null, itemId?: number | null): void {
    this.content = itemId ?? monsterId;
    this.sitem = null;
    const row = tables.MonsterData[monsterId];
    this.frame.image = this.monsterBoxUI[row?.pro ?? 0] ?? '';
    this.wuliOrMofaIcon.image = attackSign(row, this.wuliOrMofaSpriteFrame);
    const head = headId ?? row?.boneid;
    showPicture(this.header, head ? `head/monster_head${head}` : '');
    this.stopTimer(this.dim);
    sparkle(this.xingmu, row?.pro === Rarity.ssr && CommonData._shopScene !== SHOP);
  }

  /** All that a record tells, for screens where monsters recover. */
  initDataForRecover(record: Entry): void {
    this.initData(record.MonsterId ?? 0);
    this.setMoonNumber(record.Star ?? 0);
    this.setlevel(record.Level ?? 1);
    this.setType(record);
    this.isShowBoold();
    this.setSelect(Boolean(record.isRecoverSel));
  }

  initDataForRecover2(record: Entry): void {
    this.die.active = false;
    this.initDataForRecover(record);
  }

  setMoonNumber(count: number): void {
    this.blackLayout.active = true;
    this.lightLayout.active = true;
    lightStars(this.lightLayout, count);
  }

  setlevel(level: number | string): void {
    this.MElevel.text = level;
  }

  hiddenInfo(): void {
    this.blackLayout.active = false;
    this.lightLayout.active = false;
    this.labelBG.active = false;
  }

  getData(): Entry | null {
    return this.sitem;
  }

  override getType(): Entry | null {
    return this.sitem;
  }

  /** Keeps the record of the monster that it shows. */
  override setType(record: Entry | null): void {
    this.sitem = record;
  }

  /** Takes the `ST` of a record. */
  set_icon_statet(state: number): void {
    this.ztSp.image = this.ztSpriteFrame[state] ?? '';
  }

  set_icon_statet2(shown: boolean): void {
    this.ztSp2.node.active = shown;
  }

  open_produced(exp: number, level: number): void {
    const need = tables.MonsterUpgradeData[level]?.exp ?? 0;
    this.produced.node.active = true;
    this.produced.node.at('bar').active = exp > 0;
    this.produced.progress = exp / need;
    this.proLebel.text = `${exp}/${need}`;
  }

  /** Shows the health of its record. */
  isShowBoold(): void {
    if (this.sitem) showHealth(this.sitem, this.progressBar, this.die, [this.header, this.frame]);
  }

  override set_bg_hui(state: number): void {
    this.header.grey = state === 1;
    this.frame.grey = state === 1;
    if (state === 1) this.after(0.3, this.dim);
  }

  set_bg_new(isNew: boolean): void {
    this.newpic.active = isNew;
  }

  set_attack_stat(attacks: boolean): void {
    this.xxSprite.active = attacks;
  }

  setSelect(selected: boolean): void {
    this.sprite.active = selected;
  }

  /** Shows what a battle has brought: the health that is left and the experience gained, both as shares. */
  set_ExpAndHpProgress(
    hp: number,
    gained: number,
    delay: number,
    isMaxLevel: boolean,
    isLevelUp: boolean,
    text: string | number,
  ): void {
    const node = this.jsHpOrExpNode;
    node.active = true;
    tellResult(node.at('statLabel'), isMaxLevel ? 'max' : isLevelUp ? 'up' : 'gain', text);
    const [health, experience] = [
      node.at('HpProgressBar', ProgressBar),
      node.at('ExpProgressBar', ProgressBar),
    ];
    const isDead = hp === 0;
    health.progress = hp;
    health.node.at('bar').active = !isDead;
    node.at('hpSp', Sprite).grey = isDead;
    this.header.grey = isDead;
    experience.node.at('bar').active = gained !== 0;
    stopMotions(experience);
    animate(experience, wait(delay), by<ProgressBar>(0.1, { progress: gained }));
    if (isDead) animate(this.node, wait(delay), () => this.node.need(Clips).play('monsterDieAnimation'));
  }

  private dim(): void {
    sparkle(this.xingmu, false);
  }
}

function tellResult(label: Node, result: 'max' | 'up' | 'gain', text: string | number): void {
  const words = label.need(Label);
  const isGreat = result !== 'gain';
  words.color = isGreat ? '#ffea01' : '#e3e7e2';
  words.outlineColor = isGreat ? '#7e3e0a' : '#302f2f';
  if (result === 'gain') words.text = `+${text}`;
  else words.text = phrase(result === 'max' ? 'prefab.mji' : 'prefab.sji');
  if (isGreat) label.need(Clips).play('MEitemLabelUpOrDownAnimation');
}
