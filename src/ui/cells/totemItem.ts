import { type Label, log, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { TotemRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { type CellEntry, ItemCell } from './Cell';
import { showPicture } from './refill';

/** How far the picture turns from one place of the totem ring to the next. */
const STEP = -60;

/** The cell of a totem. */
export class totemItem extends ItemCell {
  contentSprite!: Sprite;
  boxSprite!: Sprite;
  /** Its parent is the badge of the level. */
  levelLabel!: Label;
  count!: Label;
  /** Shows that a monster wears it. */
  ztNode!: Node;
  /** The frames for two stars, for three and so on. */
  boxSpriteFrame: string[] = [];

  private _cfg: TotemRow | null = null;
  private contentType: unknown = null;

  /** Takes the totem's bare id too. */
  initData(shown: CellEntry | number): void {
    const { Id = 0, Count, Level = 0, MonsterId = 0 } = typeof shown === 'number' ? { Id: shown } : shown;
    const id = Number(Id);
    this.set_level(Level);
    this.set_zt_str(MonsterId > 0);
    this.set_count(id, Count || 1);
    this.show_Item_Btn(false);
    this._cfg = tables.TotemData[id] ?? null;
    const { start = 0, location = 1 } = this._cfg ?? {};
    this.boxSprite.image = this.boxSpriteFrame[Math.max(0, start - 2)] ?? '';
    this.contentSprite.node.angle = STEP * (location - 1);
    const item = CommonData.getItemCfg(id);
    if (!item) log.info('缺失配置:', id);
    showPicture(this.contentSprite, item?.pic);
  }

  set_zt_str(isWorn: boolean): void {
    this.ztNode.active = isWorn;
  }

  set_level(level: number): void {
    const badge = this.levelLabel.node.parent;
    if (badge) badge.active = level > 0;
    this.levelLabel.text = level;
  }

  set_type(tag: unknown): void {
    this.contentType = tag;
  }

  get_type(): unknown {
    return this.contentType;
  }

  /** At least two digits. */
  get_str_text(number: number): string {
    return String(number).padStart(2, '0');
  }

  set_count(id: number, count: number): void {
    this.content = id;
    this.count.text = count;
    this.count.node.active = count > 1;
  }

  override set_bg_hui(state: number): void {
    this.boxSprite.grey = state === 1;
    this.contentSprite.grey = state === 1;
  }

  getCfg(): TotemRow | null {
    return this._cfg;
  }
}
