import { type Clips, Component, contains, isSceneEnding, type Node, type Prefab, type Touch } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { GoodsEntry } from '../../core/records';
import { createGoodsCell } from '../cells/goods-cell';
import { tellAbout } from '../information/tell-about';
import { celebrateLevel } from './celebrate';

const CELLS_IN_ROW = 4;
const CELL_SIZE = 90;

/** The older box for what the player has received, for layouts that still carry it. */
export class congratulationsBox extends Component {
  bg!: Clips;
  /** Holds the cells. */
  propsLayout!: Node;
  totemItem!: Prefab;
  /** A cell without anything. */
  nullSprite!: Prefab;
  getgood!: Prefab;

  private levelUp = false;
  private canClose = false;
  private closed: (() => void) | null = null;

  override onLoad(): void {
    this.node.on('touchEnd', this.touchendListening, this);
  }

  override onEnable(): void {
    AudioMng.running.playReward();
    this.appear();
  }

  override onDisable(): void {
    this.levelUp = false;
    this.canClose = false;
    this.stopTimer(this.onShowLevelUp);
    if (!isSceneEnding()) AudioMng.running.playCancel();
  }

  /** Shows goods, and after them the player's new level if there is one. */
  initData(goods: readonly GoodsEntry[], levelUp = false): void {
    this.levelUp = levelUp;
    this.propsLayout.destroyChildren();
    for (const entry of goods) {
      const cell = createGoodsCell(this, entry);
      cell.set_finish_fun((id) => this.get_Info_func(id));
      this.add(cell.node);
    }
    while (this.propsLayout.children.length % CELLS_IN_ROW > 0) this.add(this.nullSprite.create());
    this.bg.node.active = true;
    this.node.active = true;
  }

  /** Runs when the box has closed. */
  set_func(closed: (() => void) | null): void {
    this.closed = closed;
  }

  get_Info_func(id: number): void {
    tellAbout(this, id);
  }

  /** A touch that ends beside the box closes it, once it has fully opened. */
  touchendListening(touch: Touch): void {
    touch.stop();
    if (this.canClose && !contains(this.bg.node.worldBox, touch.x, touch.y)) this.close();
  }

  /** The player closes both with the panel. Where that cannot be loaded, there is nothing more to show. */
  async onShowLevelUp(): Promise<void> {
    const level = CommonData.getPlayerInfo()?.Level ?? 1;
    this.bg.node.active = false;
    await celebrateLevel(this, level);
    this.end();
  }

  private async appear(): Promise<void> {
    await this.bg.play('showBoxAnimation');
    if (this.levelUp) this.after(2, this.onShowLevelUp);
    else this.canClose = true;
  }

  private async close(): Promise<void> {
    this.canClose = false;
    await this.bg.play('hiddenBoxAnimation');
    this.end();
  }

  private end(): void {
    this.node.active = false;
    this.closed?.();
  }

  private add(node: Node): void {
    node.scale = CELL_SIZE / node.width;
    this.propsLayout.add(node);
  }
}
