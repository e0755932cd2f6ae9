import type { Label, Node, Sprite } from '#engine';
import { monsterItem, readMonsterItem } from '../../core/tables/ids';
import type { MonsterRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { attackSign } from './attack-sign';
import { type CellEntry, ItemCell } from './Cell';
import type { MonsterEntry } from './newMonsItem';
import { showPicture } from './refill';
import { lightStars } from './stars';

/** The cell of a monster, from its id as an item. */
export class NewMItem extends ItemCell {
  die!: Node;
  /** The places of the stars, and the stars. */
  blackLayout!: Node;
  lightLayout!: Node;
  MElevel!: Label;
  /** The ground of the level. */
  labelBG!: Node;
  frameBgSp!: Sprite;
  headIconSp!: Sprite;
  wuliOrMofaIcon!: Sprite;
  posTypeSp!: Sprite;
  bossSp!: Node;
  /** The frames by rarity. */
  monsterBoxUI: string[] = [];
  /** Physical and magic. */
  wuliOrMofaSpriteFrame: string[] = [];
  /** By the monster's role. */
  posTypeSpFrame: string[] = [];

  private monsterID = 0;
  private _data: unknown = null;

  initData({ Id = 0, Level }: CellEntry): void {
    const { MonsterId, Star } = readMonsterItem(Id);
    this.content = Number(Id);
    this.monsterID = MonsterId;
    this.setMoonNumber(Star);
    this.setlevel(Level || 1);
    this.show_Item_Btn(false);
    const { pro = 0, pic, pos = 0 } = this.row ?? {};
    this.frameBgSp.image = this.monsterBoxUI[pro] ?? '';
    this.wuliOrMofaIcon.image = attackSign(this.row, this.wuliOrMofaSpriteFrame);
    this.posTypeSp.image = this.posTypeSpFrame[pos] ?? '';
    showPicture(this.headIconSp, pic);
  }

  setMoonNumber(count: number): void {
    lightStars(this.lightLayout, count);
  }

  setlevel(level: number): void {
    this.MElevel.text = `Lv.${level}`;
  }

  hiddenInfo(): void {
    this.blackLayout.active = false;
    this.lightLayout.active = false;
    this.labelBG.active = false;
  }

  /** Monsters do not turn grey. */
  override set_bg_hui(): void {}

  setSelect(selected: boolean): void {
    this.set_click_stat(selected);
  }

  set_die_active(isDead: boolean): void {
    this.die.active = isDead;
  }

  set_Boss_active(isBoss: boolean): void {
    this.bossSp.active = isBoss;
  }

  getData(): unknown {
    return this._data;
  }

  /** Shows the monster's rarity in place of its level, its stars and its way to fight. */
  initDataForType(tag: unknown = null): void {
    this._data = tag;
    this.hiddenInfo();
    this.set_die_active(false);
    this.wuliOrMofaIcon.node.active = false;
    showPicture(this.posTypeSp, this.row && `monsterFrame/MFPRO_${this.row.pro}`);
  }

  /** Shows a monster by its record, for screens where monsters recover. */
  initDataForRecover(record: MonsterEntry): void {
    const { MonsterId, Star = 0, Level, isRecoverSel = false } = record;
    this._data = record;
    this.initData({ Id: monsterItem(MonsterId ?? 0, Star), Level });
    this.set_die_active(false);
    this.setSelect(isRecoverSel);
  }

  private get row(): MonsterRow | undefined {
    return tables.MonsterData[this.monsterID];
  }
}
