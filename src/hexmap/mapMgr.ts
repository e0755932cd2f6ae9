import {
  Component,
  desk,
  insidePolygon,
  type Node,
  nodesUnder,
  type Point,
  scenes,
  type TileMap,
  type Tilt,
  type Touch,
} from '#engine';
import { ask } from '../core/ask';
import { CommonData } from '../core/CommonData';
import { phrase } from '../texts/phrases';
import { Buildings, FIRST_LETTER } from './Buildings';
import { type Cell, calHexArea } from './cells';
import type { MapRod } from './MapRod';

/** At this distance of the camera everything has its own size. */
const FOCUS = 650;

/** So many tiles of fog go on each side of a place. */
const CLEARED = 8;

/**
 * The world map: a ground, a grid of hexagons and fog, seen by a tilted camera. Points are measured on the board, from its
 * middle.
 */
export class mapMgr extends Component {
  groundMap!: TileMap;
  gridMap!: TileMap;
  fogMap!: TileMap;
  tilt!: Tilt;
  /** All that the camera sees. */
  board!: Node;
  /** Buildings and marks. */
  mapLayer!: Node;
  buildingTemplate!: Node;
  rod!: MapRod;
  playerNode!: Node;
  /** The outline of the land that can be used. */
  groundMapCollider: Point[] = [];
  /** The map is drawn here, not played on. */
  editMode = false;

  /** Hear of the point under the mouse, and of taps that have not moved the map. */
  readonly mouseMoves = new Set<(point: Point) => void>();
  readonly taps = new Set<() => void>();

  buildings!: Buildings;
  private watched: Point = { x: 0, y: 0 };
  private isMovingCam = false;
  private endMouse = (): void => {};

  override onLoad(): void {
    this.buildings = new Buildings(this.buildingTemplate, this.mapLayer);
    this.fogMap.node.active = !this.editMode;
    this.cameraZoom(FOCUS);
    this.node.on('touchMove', this.drag, this);
    this.node.on('touchEnd', this.onTouchEnd, this);
    this.node.on('touchCancel', this.endDrag, this);
  }

  override onEnable(): void {
    this.endMouse = desk.onMouseMove((x, y) => {
      // Over a panel the mouse means nothing on the map below.
      if (nodesUnder(scenes.running, x, y)[0] !== this.node) return;
      const point = this.scrPosToMapWorldPos(x, y);
      if (point) for (const hear of this.mouseMoves) hear(point);
    });
  }

  override onDisable(): void {
    this.endMouse();
  }

  leave(): void {
    const goBack = () => CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
    const question = phrase([
      '改动还没有保存，要离开吗？',
      '改動還沒有儲存，要離開嗎？',
      'Leave without saving your changes?',
    ]);
    if (this.buildings.hasChanged) ask(this, question, goBack);
    else goBack();
  }

  // Cells

  /** The size of the map in cells. */
  get gridMapSize(): { width: number; height: number } {
    return { width: this.gridMap.columns, height: this.gridMap.rows };
  }

  /** The cell of a column and a row of the map, counted from its corner. */
  gridPosConvert(column: number, row: number): Cell {
    const { width, height } = this.gridMapSize;
    return { x: column - Math.floor(width / 2), y: row - Math.floor(height / 2) };
  }

  gridPosToWorldPos(cell: Cell): Point {
    return this.gridMap.placeOf(this.tileOf(cell));
  }

  worldPosToGridPos(point: Point): Cell {
    const { x, y } = this.gridMap.tileAt(point);
    return this.gridPosConvert(x, y);
  }

  private tileOf({ x, y }: Cell): Cell {
    const { width, height } = this.gridMapSize;
    return { x: x + Math.floor(width / 2), y: y + Math.floor(height / 2) };
  }

  /** Whether nobody can go or build there. */
  checkGridStop(cell: Cell): boolean {
    if (this.buildings.covers(cell)) return true;
    const place = this.gridPosToWorldPos(cell);
    return !this.isInside(place) || this.isGroundStopped(place);
  }

  private isInside({ x, y }: Point): boolean {
    return insidePolygon(this.groundMapCollider, x, y);
  }

  private isGroundStopped(place: Point): boolean {
    const tile = this.groundMap.tileAt(place);
    if (!this.groundMap.has(tile)) return true;
    return this.groundMap.properties(this.groundMap.layer('g1').get(tile)).stop === true;
  }

  // Buildings

  /** `type` is a letter from "A" on, or the number of the template. */
  buildFunc(cell: Cell, type: string): void {
    const code = type.charCodeAt(0);
    const number = code >= FIRST_LETTER ? code - FIRST_LETTER : Number.parseInt(type, 10);
    this.buildings.build(cell, number, this.gridPosToWorldPos(cell), (one) => this.checkGridStop(one));
  }

  removeFunc(cell: Cell): void {
    this.buildings.remove(cell);
  }

  removeAllBuilding(): void {
    this.buildings.clear();
  }

  /** Moves the cursor, which shows the cells that a building would take, or those around. */
  drawMapRod(cell: Cell, radius?: number): void {
    this.rod.show(this, cell, radius ? calHexArea(cell, radius) : []);
  }

  // Fog

  /** Takes the fog away around a point. */
  clearFogLayer(point: Point): void {
    if (!this.fogMap.node.active) return;
    const fog = this.fogMap.layer('fog');
    const middle = this.fogMap.tileAt(point);
    for (let x = middle.x - CLEARED; x <= middle.x + CLEARED; x += 1) {
      for (let y = middle.y - CLEARED; y <= middle.y + CLEARED; y += 1) fog.set({ x, y }, 0);
    }
  }

  // The camera

  /** How far away it is: things look smaller then. */
  cameraZoom(distance: number): void {
    this.board.scale = FOCUS / distance;
    this.CameraSetToPos(this.watched);
  }

  CameraSetToPos(point: Point): void {
    this.watched = point;
    const { scaleX } = this.board;
    this.tilt.lookAt(point.x * scaleX, point.y * scaleX);
  }

  CameraSetToTarget({ x, y }: Node): void {
    this.CameraSetToPos({ x, y });
  }

  getCameraWatchPos(): Point {
    return this.watched;
  }

  /** The land stays under the finger. */
  private drag({ x, y, dx, dy }: Touch): void {
    if (dx === 0 && dy === 0) return;
    this.isMovingCam = true;
    const [from, to] = [this.board.fromScreen(x - dx, y - dy), this.board.fromScreen(x, y)];
    const next = { x: this.watched.x + from.x - to.x, y: this.watched.y + from.y - to.y };
    if (this.isInside(next)) this.CameraSetToPos(next);
  }

  private onTouchEnd(): void {
    if (!this.isMovingCam) for (const hear of this.taps) hear();
    this.endDrag();
  }

  private endDrag(): void {
    this.isMovingCam = false;
  }

  // The screen

  /** The point of the map that is seen at a place of the screen, if there is one. */
  scrPosToMapWorldPos(x: number, y: number): Point | null {
    const point = this.board.fromScreen(x, y);
    return this.groundMap.has(this.groundMap.tileAt(point)) ? point : null;
  }

  scrPosToGridPos(x: number, y: number): Cell | null {
    const point = this.scrPosToMapWorldPos(x, y);
    return point && this.worldPosToGridPos(point);
  }
}
