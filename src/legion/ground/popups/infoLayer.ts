import {
  type Button,
  clock,
  type Label,
  type Node,
  type Point,
  type Sprite,
  screen,
  type Tile,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { listedPictures, showPicture } from '../../../ui/cells/refill';
import type { LegionMap } from '../map/LegionMap';
import { mineKinds } from '../mine-kinds';
import { Side, type WarMapItem } from '../records';

/** A mine, where it is, and the middle of its tile in the world. */
export type ShownMine = WarMapItem & { tilePos: Tile; newPos: Point };

/** Milliseconds in which a second tap belongs to the one that has opened the bubble. */
const REST = 400;

/** A bubble over a mine: what it still holds, and what can be done there. Any tap beside its buttons closes it. */
export class infoLayer extends LayerCommon {
  static needs = listedPictures;

  map!: LegionMap;
  infoNode!: Node;
  icon!: Sprite;
  /** What the mine still holds. */
  label!: Label;
  /** The button that gathers, or attacks who gathers there; and how it looks for each. */
  actionIcon!: Sprite;
  actionLabel!: Label;
  spriteframes: string[] = [];

  data!: ShownMine;
  /** When the server has told of the mine. */
  private toldAt = 0;
  private openedAt = 0;

  override onLoad(): void {
    super.onLoad();
    this.every(1, () => this.showAmount());
  }

  initData(mine: ShownMine): void {
    const isEnemy = mine.State === Side.enemy;
    this.data = mine;
    this.toldAt = this.map._data?.Player.TimeStamp || CommonData.get_server_CurTime();
    this.showAmount();
    showPicture(this.icon, mineKinds[mine.TypeId - 1]?.image);
    this.actionIcon.image = this.spriteframes[isEnemy ? 1 : 0]!;
    this.actionLabel.text = phrase(isEnemy ? 'AutoTrans.3dc0a28' : 'AutoTrans.3ce7518');
    this.place(mine.newPos);
    this.openedAt = clock.now();
  }

  override onTouched(): void {
    if (clock.now() - this.openedAt > REST) this.onClose();
  }

  /** 0 tells about the mine, the other button works there. */
  onClickBtn(_button: Button, choice: string): void {
    const { tilePos, State } = this.data;
    const { requests } = this.map;
    this.onClose();
    if (choice === '0') requests.ask(2193, tilePos, { Type: 0 });
    else if (State === Side.enemy) requests.ask(2213, tilePos);
    else requests.ask(2193, tilePos, { Type: 1 });
  }

  private showAmount(): void {
    const { Product, Speed } = this.data;
    const gone = Math.floor(Speed / 3600) * (CommonData.get_server_CurTime() - this.toldAt);
    this.label.text = Math.max(0, Product - gone);
  }

  /** Over its mine, as far as the screen reaches. */
  private place({ x, y }: Point): void {
    const { infoNode, node } = this;
    const { anchorX, width, height } = infoNode;
    const place = node.fromWorld(x, y);
    const [right, top] = [screen.width / 2, screen.height / 2];
    infoNode.x = Math.min(right - (1 - anchorX) * width, Math.max(anchorX * width - right, place.x));
    infoNode.y = Math.min(top - height, Math.max(-top, place.y));
  }
}
