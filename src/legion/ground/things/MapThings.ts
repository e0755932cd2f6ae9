import { Component, DragonBones, isSameTile, Node, screen, type Tile } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { LegionMap } from '../map/LegionMap';
import type { infoLayer } from '../popups/infoLayer';
import { type SkirmishReply, Thing, type WarMapItem, type WarMapState } from '../records';
import type { battlebone } from './battlebone';
import { BOXES, BUILDINGS, type Deed, kinds } from './kinds';
import type { ThingSigns } from './ThingSigns';

/** What stands on a tile, and its node. */
interface Standing {
  item: WarMapItem;
  node: Node;
  /** A chest springs open. */
  isOpening?: true;
  /** Somebody fights with it, below a cloud of dust. */
  isFought?: boolean;
}

/** Units from the middle of its tile that a thing reaches at most. */
const REACH = 300;

/** What stands on the war map: mines, monsters, boxes, camps, the boss and other players. */
export class MapThings extends Component {
  static needs = () => [BUILDINGS, BOXES];

  map!: LegionMap;
  signs!: ThingSigns;
  battleBone!: battlebone;
  infoLayer!: infoLayer;

  /** Until a fight's animation has ended, nothing else happens on the map. */
  isFighting = false;
  /** The tile with something on it that was tapped last. */
  _curWorkTile: Tile | null = null;

  private readonly things = new Map<string, Standing>();
  private readonly questions = new OneAtATime();

  /** Builds and removes things as a new state of the map asks. */
  show({ X, Y, Items }: WarMapState): void {
    const own = { x: X, y: Y };
    const wasHidden = this.hidesFigure(own);
    const items = new Map<string, WarMapItem>();
    // The first one on a tile counts.
    for (const item of Items) if (!items.has(nameOf(item))) items.set(nameOf(item), item);
    for (const [name, { item, isOpening }] of this.things) {
      const next = items.get(name);
      const stays = next ? looksLike(next, item) : isOpening;
      if (!stays) this.remove(name);
    }
    for (const [name, item] of items) {
      const known = this.things.get(name);
      if (!known) this.build(name, item, own);
      else {
        known.item = item;
        if (item.Type === Thing.player) this.signs.updateHealth(known.node, item);
      }
    }
    this.update();
    const isHidden = this.hidesFigure(own);
    if (isHidden !== wasHidden) this.map.setPlayerActive(!isHidden);
  }

  /** Things out of sight rest: their skeletons take more time than all else on the map. */
  override update(): void {
    const { x: left, y: bottom } = this.node.fromScreen(0, 0);
    for (const { node, isOpening, isFought } of this.things.values()) {
      const [x, y] = [node.x - left, node.y - bottom];
      const isInSight = x > -REACH && x < screen.width + REACH && y > -REACH && y < screen.height + REACH;
      node.active = !isFought && (isInSight || isOpening === true);
    }
  }

  clear(): void {
    for (const name of this.things.keys()) this.remove(name);
  }

  private build(name: string, item: WarMapItem, own: Tile): void {
    const { draw, isTall } = kinds[item.Type] ?? {};
    const node = new Node(name);
    Object.assign(node, this.map.getNodeInMapPos(tileOf(item)));
    node.order = (isTall ? 10_000 : 100) * item.X - item.Y;
    // The figure stands there itself.
    const isPlayer = item.Type === Thing.player && item.NickName === CommonData.getPlayerInfo()?.NickName;
    this.node.add(node);
    if (!(isPlayer && isSameTile(tileOf(item), own))) draw?.(node, item, this.signs);
    this.things.set(name, { item, node });
  }

  private remove(name: string): void {
    this.things.get(name)?.node.destroy();
    this.things.delete(name);
  }

  /** Whether there is something of a kind, see `Thing`. */
  has(type: number): boolean {
    return [...this.things.values()].some(({ item }) => item.Type === type);
  }

  itemOn(tile: Tile): WarMapItem | null {
    return this.thingOn(tile)?.item ?? null;
  }

  private thingOn({ x, y }: Tile): Standing | undefined {
    return this.things.get(nameOf({ X: x, Y: y }));
  }

  /** Whether the figure is out of sight there, as in a camp. */
  hidesFigure(tile: Tile): boolean {
    return this.itemOn(tile)?.Type === Thing.camp;
  }

  // Taps

  /** Does what can be done with what stands next to the figure. False where nothing does. */
  workOn(tile: Tile): boolean {
    const { item, isOpening } = this.thingOn(tile) ?? {};
    if (!item) return false;
    if (isOpening) return true;
    this._curWorkTile = tile;
    const deed = kinds[item.Type]?.near?.(item);
    if (deed === undefined) this.infoLayer.node.active = false;
    else if (deed !== null) this.do(deed, tile, item);
    return deed !== undefined;
  }

  /** Tells about what stands further away, or that one has to come nearer. */
  tellAbout(tile: Tile): void {
    const item = this.itemOn(tile);
    if (!item) return;
    this._curWorkTile = tile;
    const isWithFigure = item.Type === Thing.player && isSameTile(tile, this.map._playerPos);
    const { near, far } = kinds[item.Type] ?? {};
    if (far && !isWithFigure) this.do(far, tile, item);
    else if (!far && near?.(item))
      toast(this, phrase(['走到旁边再点它', '走到旁邊再點它', 'Walk up to it first']));
  }

  private do(deed: Deed, tile: Tile, item: WarMapItem): void {
    if (deed === 'bubble') this.showInfoLayer(tile, item);
    else if (deed === 'portal') this.questions.run(() => Scut.send({ ActionId: 2206, Type: 0 }));
    else this.map.requests.ask(deed, tile);
  }

  private showInfoLayer(tilePos: Tile, item: WarMapItem): void {
    const { x, y } = this.map.getNodeInMapPos(tilePos);
    this.infoLayer.node.active = true;
    this.infoLayer.initData({ ...item, tilePos, newPos: this.node.toWorld(x, y) });
  }

  askForBoss(): void {
    const tile = this.map.getObjectTilePos('boss');
    if (tile) this.questions.run(() => Scut.send({ ActionId: 2194, X: tile.x, Y: tile.y }));
  }

  // What has come of it

  /** Shows a fight on a tile, and how it has ended. */
  async setBattleResult({ Result, X, Y }: SkirmishReply, tile: Tile): Promise<void> {
    const { map, battleBone } = this;
    const fought = this.thingOn(tile);
    const place = map.getNodeInMapPos(tile);
    this.isFighting = true;
    map.setPlayerActive(false);
    if (fought) fought.isFought = true;
    this.update();
    Object.assign(battleBone.node, { x: place.x, y: place.y - 30 });
    await battleBone.doPlay();
    if (!this.exists) return;
    this.isFighting = false;
    if (Result === 1) {
      this.remove(nameOf({ X: tile.x, Y: tile.y }));
      map.movePlayer(tile);
      return;
    }
    if (fought) fought.isFought = false;
    const own = { x: X, y: Y };
    map.updataPlayerPos(own, true);
    map.setPlayerActive(!this.hidesFigure(own));
    toast(
      this,
      phrase([
        '战斗失败，怪兽们需要休息',
        '戰鬥失敗，怪獸們需要休息',
        'You have lost. Your monsters need some rest',
      ]),
    );
  }

  /** A chest opens, and disappears. */
  async show_BoxSprite(tile: Tile): Promise<void> {
    const box = this.boxOn(tile);
    if (!box) return;
    box.isOpening = true;
    await box.node.need(DragonBones).play('open');
    if (this.boxOn(tile) === box) this.remove(nameOf(box.item));
  }

  /** A crystal has given its power. */
  setOpenBuffBoxResult(tile: Tile): void {
    const box = this.boxOn(tile);
    if (box) this.remove(nameOf(box.item));
  }

  /** Something else may stand there by now. */
  private boxOn(tile: Tile): Standing | null {
    const thing = this.thingOn(tile);
    return thing?.item.Type === Thing.box ? thing : null;
  }
}

function tileOf({ X, Y }: Pick<WarMapItem, 'X' | 'Y'>): Tile {
  return { x: X, y: Y };
}

function nameOf({ X, Y }: Pick<WarMapItem, 'X' | 'Y'>): string {
  return `${1000 * X + Y}`;
}

/** Else a newcomer would wear the last one's face. Levels and health alone are no reason to build anew. */
function looksLike(item: WarMapItem, last: WarMapItem): boolean {
  const marks = ['Type', 'TypeId', 'State', 'NickName', 'AbbName', 'AdvenId'] as const;
  return marks.every((mark) => item[mark] === last[mark]);
}
