import {
  animate,
  type Clips,
  Component,
  type DragonBones,
  type Node,
  random,
  type Sprite,
  type Touch,
  to,
  wait,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import type { TileRow } from '../../../core/tables/rows';
import { describeTile } from './tile-text';

/** The kinds of tiles that move, by the `type` of their rows. */
const FIGURES: Partial<Record<number, { folder: string; animation: string }>> = {
  6: { folder: 'allBones/chuansong', animation: 'chuansong' },
  9: { folder: 'allBones/bossxiao', animation: 'bossxiao' },
  10: { folder: 'allBones/huoyan', animation: 'bosshuoyan' },
  15: { folder: 'allBones/fuhuo', animation: 'fuhuo' },
  17: { folder: 'allBones/chuansong', animation: 'chuansong' },
};

/** Seconds between two rings of a reveal, and until a tile shows whole. */
export const RING = 0.1;
const FADE = 0.5;

/** A finger that goes further than this drags the board. */
const TREMBLE = 10;

/** A tile of a board. It hides in the fog until the figure comes near. */
export class copygridItem extends Component {
  /** Footprints, by the direction of the tile that they lead to. */
  steplist: Clips[] = [];
  sp!: Sprite;
  bones!: DragonBones;

  private row: Pick<TileRow, 'picid' | 'type'> | null = null;
  private isShow = false;

  override onLoad(): void {
    const { node } = this;
    node.on('touchStart', this.tell, this);
    node.on('touchMove', this.follow, this);
    node.on('touchEnd', this.fallSilent, this);
    node.on('touchCancel', this.fallSilent, this);
    node.active = false;
  }

  setData(row: Pick<TileRow, 'picid' | 'type'>): void {
    this.row = row;
    const { sp, bones } = this;
    const figure = FIGURES[row.type];
    sp.node.active = !figure;
    bones.node.active = false;
    if (figure) this.showFigure(figure.folder, figure.animation);
    else KovData._set_loader_photo(sp, `copyGrid/${row.picid}`);
  }

  private async showFigure(folder: string, animation: string): Promise<void> {
    await KovData._set_loader_dragonBones(this.bones, folder, animation, true);
    this.bones.node.active = this.node.active;
  }

  /** Shows footprints between this tile and the next one in a direction. */
  setStepShow(direction: number): void {
    this.node.active = true;
    const step = this.steplist[direction]!;
    if (step.node.active) return;
    step.node.active = true;
    // All at once they would look like one thing.
    step.after(0.1 + random(), () => step.play('stepAnim'));
  }

  /** It looks used up. */
  setTrigger(): void {
    this.node.active = true;
    this.sp.grey = true;
  }

  /** Comes out of the fog, once, with one ring of tiles after the other. */
  setVisiable(ring: number): void {
    if (this.isShow) return;
    this.isShow = true;
    const parts = FIGURES[this.row?.type ?? 0] ? [this.bones.node] : [this.sp.node];
    for (const part of [this.node, ...parts]) appear(part, RING * ring);
  }

  private tell(touch: Touch): void {
    // The same finger may be about to drag the board.
    touch.letThrough();
    const text = describeTile(this.row?.picid ?? 0);
    if (!text) return;
    const { node } = this;
    const place = CommonData.mapWorldPosToScrPos(node.toWorld(), node);
    KovData.panelLoadFunc(this, 'prefabs/tipsDialog', 'initData', text, place);
  }

  private follow(touch: Touch): void {
    touch.letThrough();
    if (Math.hypot(touch.x - touch.startX, touch.y - touch.startY) > TREMBLE) this.fallSilent(touch);
  }

  private fallSilent(touch: Touch): void {
    touch.letThrough();
    KovData.panelLoadFunc(this, 'prefabs/tipsDialog', 'unShow');
  }
}

function appear(part: Node, delay: number): void {
  part.active = true;
  part.opacity = 0;
  animate(part, wait(delay), to(FADE, { opacity: 255 }));
}
