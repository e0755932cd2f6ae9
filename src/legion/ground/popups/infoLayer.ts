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
import { showPicture } from '../../../ui/cells/refill';
import type { LegionMap } from '../map/LegionMap';
import { mineKinds } from '../mine-kinds';
import { Side, type WarMapItem } from '../records';

/** A mine, where it is, and the middle of its tile in the world. */
export type ShownMine = WarMapItem & { tilePos: Tile; newPos: Point };

/** Milliseconds in which a second tap belongs to the one that has opened the bubble. */
const REST = 400;

/** What the menu takes of the screen, above and below. */
const MENU = { top: 196, bottom: 110 };

/** From the middle of a mine to the words about it. */
const GAP = 72;

/** A bubble at a mine: what it still holds, and what can be done there. Any tap beside its buttons closes it. */
export class infoLayer extends LayerCommon {
  map!: LegionMap;
  infoNode!: Node;
  /** Its point shows to the mine. */
  balloon!: Node;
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
    this.toldAt = this.map.toldAt;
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

  /** Above its mine or below, where there is more room, and clear of the menu. */
  private place({ x, y }: Point): void {
    const { infoNode, node, balloon } = this;
    const { anchorX, width, height } = infoNode;
    const place = node.fromWorld(x, y);
    const right = screen.width / 2;
    const top = screen.height / 2 - MENU.top;
    const bottom = MENU.bottom - screen.height / 2;
    const isAbove = place.y < (top + bottom) / 2;
    const wanted = isAbove ? place.y + GAP : place.y - GAP - height;
    infoNode.x = Math.min(right - (1 - anchorX) * width, Math.max(anchorX * width - right, place.x));
    infoNode.y = Math.min(top - height, Math.max(bottom, wanted));
    balloon.scaleY = isAbove ? 1 : -1;
    balloon.y = (height - balloon.scaleY * (balloon.height - height)) / 2;
  }
}
