import {
  Component,
  contains,
  isSameTile,
  type Node,
  type Point,
  screen,
  type Tile,
  type TileMap,
  type Touch,
} from '#engine';
import { get_server_CurTime } from '../../../core/CommonData/time';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { Thing, type WarMapItem, type WarMapState } from '../records';
import type { MapThings } from '../things/MapThings';
import type { arrowToPlayer } from './arrowToPlayer';
import type { fogLayer } from './fogLayer';
import type { MapFigure } from './MapFigure';
import { neighboursOf } from './neighbours';
import type { StepMarks } from './StepMarks';
import { TileRequests } from './TileRequests';

/** Seconds without a touch or a walk after which the map is asked for anew. */
const MaxTime = 5;

/** Seconds from one tile to the next. */
const STEP = 0.5;

/** A finger that has gone further has dragged the map. */
const DRAG = 12;

/** How far one can look past the edges of the land. */
const BEYOND = 60;

/** Where newcomers stand: the only place of the map's own that does not block its tile. */
const START = 'chushengdian';

/** Its picture stands higher than others. */
const CITY = 'zhucheng';

/** The ground of the war map, and the player's figure on it. What else stands there belongs to `MapThings`. */
export class LegionMap extends Component {
  tileLayer!: TileMap;
  marks!: StepMarks;
  things!: MapThings;
  figure!: MapFigure;
  fogLayer!: fogLayer;
  arrowToPlayer!: arrowToPlayer;
  /** The main city and the portal, around which the player can always see. */
  buildings: Node[] = [];

  /** Asks for the map anew. */
  refresh = (): void => {};

  /** The map as the server has told it last. */
  _data: WarMapState | null = null;
  /** When that was, by the server's clock. */
  toldAt = 0;
  /** The figure's tile. */
  _playerPos: Tile = { x: 0, y: 0 };
  /** The figure disappears at the end of its walk: it joins those who stand there. */
  _IsSelf = false;
  /**
   * Counts what the player has done here. A map that was asked for earlier knows nothing of it, and would set him back.
   */
  private deeds = 0;

  /** What is asked about tiles. */
  readonly requests = new TileRequests(this);

  private _isMoving = false;
  private upTime = MaxTime;
  /** Fingers that move the map. */
  private readonly dragging = new Set<number>();
  private stopListening = (): void => {};

  override onLoad(): void {
    this.fitView();
    this.stopListening = screen.onResize(() => this.moveTo(this.node.x, this.node.y));
    this.placeBuildings();
    this.node.on('touchCancel', this.onTouchCancel, this);
    this.node.on('touchMove', this.onTouchMove, this);
    this.node.on('touchEnd', this.onTouchTileEnd, this);
    // The server decides about every step.
    this.requests.hear(2180, ({ X, Y }) => this.movePlayer({ x: X, y: Y }));
    this.every(1, this.callback);
  }

  override onDestroy(): void {
    this.stopListening();
  }

  /** One can look past the edges of the land, else the menu's bars would cover the tiles there. */
  private fitView(): void {
    const { width, height } = this.tileLayer.size;
    this.node.fit(width + 2 * BEYOND, height + 2 * BEYOND);
  }

  private placeBuildings(): void {
    for (const building of this.buildings) {
      const tile = this.getObjectTilePos(building.name);
      if (tile) Object.assign(building, this.getNodeInMapPos(tile));
      if (building.name === CITY) building.y -= 100;
    }
  }

  // The map as the server tells it

  initData(state: WarMapState): void {
    this.keep(state);
    this.things.show(state);
    this.setPlayerActive(true);
    this.figure.show(state);
    this.fogLayer.setPlayerNode(this.figure.node);
    for (const building of this.buildings) this.fogLayer.addTarget(building);
    this.arrowToPlayer.setTarget(this.figure.node);
    this.arrowToPlayer.onClickFunc = () => this.movePlayerToCenter();
    this.putFigure(state, true);
  }

  /**
   * Shows a later state. During a walk that leaves the figure alone: the walk's end asks anew. Only the way back to the
   * city, which `centres` the view, ends the walk.
   */
  upDataMap(state: WarMapState, centres = false): void {
    this.things.show(state);
    this.keep(state);
    this.figure.show(state);
    if (!this._isMoving || centres) this.putFigure(state, centres);
  }

  private keep(state: WarMapState): void {
    this._data = state;
    this.toldAt = get_server_CurTime();
  }

  /** The figure may stay out of sight where it is, as after it has joined others. Taken elsewhere it shows again. */
  private putFigure({ X, Y }: WarMapState, centres: boolean): void {
    const tile = { x: X, y: Y };
    if (this.things.hidesFigure(tile)) this.setPlayerActive(false);
    else if (centres || !isSameTile(tile, this._playerPos)) this.setPlayerActive(true);
    this.updataPlayerPos(tile, centres);
  }

  /** Begins anew: the player is on another land. */
  changeGround(state: WarMapState): void {
    this.things.clear();
    this.fogLayer.forget();
    this.upDataMap(state, true);
  }

  /** Whether a state tells of another land. Mines stay where they are. */
  isOtherLand({ Items }: WarMapState): boolean {
    const isMine = ({ Type }: WarMapItem): boolean => Type === Thing.mine;
    const isThere = ({ X, Y, TypeId }: WarMapItem): boolean =>
      Items.some((item) => isMine(item) && item.X === X && item.Y === Y && item.TypeId === TypeId);
    const known = this._data?.Items.filter(isMine) ?? [];
    return Items.some(isMine) && 2 * known.filter(isThere).length < known.length;
  }

  /** Whether a state puts the figure back to the city, which has not gone there itself. */
  isDrivenHome({ X, Y }: WarMapState): boolean {
    const tile = { x: X, y: Y };
    const gate = this.getObjectTilePos(START);
    if (!this._data || !gate || isSameTile(tile, this._playerPos) || this.requests.mayLeadTo(tile))
      return false;
    // Somebody else may stand before it by now.
    return [gate, ...neighboursOf(gate)].some((one) => isSameTile(one, tile));
  }

  /** To be called when the server has answered what changes the map. */
  countDeed(): void {
    this.deeds += 1;
  }

  /** To be called when the player has gone elsewhere. What he has asked about tiles does not concern him any more. */
  leave(): void {
    this.countDeed();
    this.requests.forget();
  }

  /** Tells whether a map that is asked for now is still true when it comes. */
  beginLook(): () => boolean {
    const { deeds } = this;
    return () => this.exists && deeds === this.deeds && !this.things.isFighting;
  }

  // The figure

  /** Puts the figure on a tile at once. */
  updataPlayerPos(tile: Tile, centres: boolean): void {
    this.stopTimer(this.onArrival);
    this._isMoving = false;
    this._IsSelf = false;
    this._playerPos = tile;
    this.figure.standAt(this.getNodeInMapPos(tile));
    this.markSteps();
    if (centres) this.movePlayerToCenter();
  }

  setPlayerActive(isShown: boolean): void {
    this.figure.node.active = isShown;
  }

  /** Walks to a tile. Motions of a hidden node stand still, so the map itself knows when the walk is over. */
  movePlayer(tile: Tile): void {
    this.setPlayerActive(true);
    const { x } = this._playerPos;
    this.figure.face(tile.y % 2 === 0 ? tile.x > x : tile.x >= x);
    this._isMoving = true;
    this._playerPos = tile;
    this.marks.hide();
    this.upTime = MaxTime;
    this.figure.walkTo(this.getNodeInMapPos(tile), STEP);
    this.after(STEP, this.onArrival);
  }

  private readonly onArrival = (): void => {
    const joins = this._IsSelf;
    this.updataPlayerPos(this._playerPos, false);
    if (joins) this.setPlayerActive(false);
    this.upTime = MaxTime;
    this.refresh();
  };

  private markSteps(): void {
    const around = neighboursOf(this._playerPos).filter((tile) => this.tileLayer.has(tile));
    this.marks.show(this, around);
  }

  // The ground

  /** Where the editor has placed something, as "boss". */
  getObjectTilePos(name: string): Tile | null {
    const found = this.tileLayer.objects('citys').find((object) => object.name === name);
    return found ? this.getTilePos(found.place) : null;
  }

  /**
   * The tile at a place of the ground. The rectangles of neighbours overlap, and the first one counts, column by column
   * and from the lowest row up.
   */
  getTilePos(place: Point): Tile | null {
    const middle = this.tileLayer.tileAt(place);
    for (let x = middle.x - 1; x <= middle.x + 1; x += 1) {
      for (let y = middle.y + 1; y >= middle.y - 1; y -= 1) {
        const tile = { x, y };
        if (this.tileLayer.has(tile) && contains(this.tileLayer.boxOf(tile), place.x, place.y)) return tile;
      }
    }
    return null;
  }

  /** The middle of a tile, as things on the map need it. */
  getNodeInMapPos(tile: Tile): Point {
    return this.tileLayer.placeOf(tile);
  }

  /** Whether the figure can step there. The boss's place is free while he is away. */
  isFree(tile: Tile): boolean {
    const names = this.namesOn(tile);
    if (names.some(isOfBoss)) return !this.things.has(Thing.boss);
    return names.every((name) => name === START) && this.tileLayer.layer('barrier').get(tile) === 0;
  }

  /** Whether the tile belongs to the boss, and he is there. */
  isBoss(tile: Tile): boolean {
    return this.namesOn(tile).some(isOfBoss) && this.things.has(Thing.boss);
  }

  /** What the editor has placed on a tile. */
  private namesOn(tile: Tile): string[] {
    const isThere = (place: Point) => isSameTile(this.getTilePos(place) ?? place, tile);
    return this.tileLayer.objects('citys').flatMap(({ name, place }) => (isThere(place) ? [name] : []));
  }

  // Taps

  private onTouchMove({ id, x, y, dx, dy, startX, startY }: Touch): void {
    if (Math.hypot(x - startX, y - startY) > DRAG) this.dragging.add(id);
    this.moveTo(this.node.x + dx, this.node.y + dy);
  }

  private onTouchCancel({ id }: Touch): void {
    this.dragging.delete(id);
  }

  private onTouchTileEnd(touch: Touch): void {
    const hasDragged = this.dragging.delete(touch.id);
    this.upTime = MaxTime;
    const isReady = this._data && !this._isMoving && !this.things.isFighting && !hasDragged;
    if (!isReady || !this.fogLayer.checkClickPoint(touch)) return;
    const { x, y } = this.tileLayer.node.fromScreen(touch.x, touch.y);
    const tile = this.getTilePos({ x, y });
    if (tile) this.choose(tile);
  }

  private choose(tile: Tile): void {
    const isNear = this.marks.tiles.some((near) => isSameTile(near, tile));
    if (isNear && this.things.workOn(tile)) return;
    if (!isNear) this.things.tellAbout(tile);
    if (this.isBoss(tile)) this.things.askForBoss();
    else if (!this.isFree(tile)) return;
    else if (isNear) this.requests.ask(2180, tile);
    else if (!this.things.itemOn(tile) && !isSameTile(tile, this._playerPos)) {
      toast(
        this,
        phrase([
          '点旁边亮着的格子，一步一步走',
          '點旁邊亮著的格子，一步一步走',
          'Tap the bright tiles to walk step by step',
        ]),
      );
    }
  }

  // The view

  movePlayerToCenter(): void {
    const { x, y } = this.figure.node;
    this.moveTo(-x, -y);
  }

  /** The map and the clouds at its edges always cover the screen. */
  private moveTo(x: number, y: number): void {
    const roomX = (this.node.width - screen.width) / 2;
    const roomY = (this.node.height - screen.height) / 2;
    this.node.x = Math.min(roomX, Math.max(-roomX, x));
    this.node.y = Math.min(roomY, Math.max(-roomY, y));
  }

  override update(): void {
    if (this._isMoving) this.movePlayerToCenter();
  }

  /** A tick each second. */
  private callback(): void {
    this.upTime -= 1;
    if (this.upTime > 0) return;
    this.upTime = MaxTime;
    this.refresh();
  }
}

/** His own tile, and those around it. */
function isOfBoss(name: string): boolean {
  return name === 'boss' || name === 'boss0';
}
