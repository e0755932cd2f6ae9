import {
  animate,
  type Button,
  Component,
  copy,
  isSameTile,
  type Label,
  type Node,
  type Point,
  platform,
  stopMotions,
  type Toggle,
  ToggleGroup,
  to,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { radiusOf } from '../Buildings';
import type { mapMgr } from '../mapMgr';
import { isMap, readMap, writeMap } from './map-file';

/** Where the panel is while it is out of sight, and the seconds for its way. */
const [ASIDE, SLIDE] = [-400, 0.2];

const FILE = 'mapFile.txt';

interface Operation {
  op: string;
  /** The kind of the building. */
  param?: string;
}

/** Where the world map is built: buildings to choose, and the map's file. It needs a mouse. */
export class buildingPanel extends Component {
  mapMgr!: mapMgr;
  /** The list of buildings, and what its entries are copies of. */
  svContent!: Node;
  buildingToggleItem!: Node;
  curOperationLabel!: Label;
  /** Marks the point under the mouse. */
  aimItem!: Node;
  /** Shows the chosen building where it would stand. */
  buildingPreView!: Node;
  contentNode!: Node;

  private curOperation: Operation | null = null;

  override onLoad(): void {
    this.node.active = this.mapMgr.editMode;
    if (!this.mapMgr.editMode) return;
    // A tap between the buttons must not build below the panel.
    this.contentNode.on('touchStart', (touch) => touch.stop());
    for (const [kind, building] of this.mapMgr.buildingTemplate.children.entries()) {
      const item = Object.assign(copy(this.buildingToggleItem), { active: true });
      const picture = copy(building);
      const content = item.at('content');
      picture.scale = Math.min(1, content.width / (building.children[0]?.width ?? content.width));
      content.add(picture);
      item.need<Toggle>('Toggle').click = [{ component: this, method: 'onSelOperation', text: build(kind) }];
      this.svContent.add(item);
    }
    this.showEditor();
  }

  showEditor(): void {
    this.slide(ASIDE, 0);
    this.mapMgr.mouseMoves.add(this.onMouseMove);
    this.mapMgr.taps.add(this.onClickMap);
  }

  hideEditor(): void {
    this.slide(0, ASIDE);
    this.aimItem.active = false;
    this.buildingPreView.active = false;
    this.mapMgr.rod.hide();
    this.mapMgr.mouseMoves.delete(this.onMouseMove);
    this.mapMgr.taps.delete(this.onClickMap);
  }

  onSelOperation(_control: Toggle | Button, operation: string): void {
    AudioMng.running.playButton();
    this.curOperation = JSON.parse(operation) as Operation;
    const { op, param } = this.curOperation;
    this.curOperationLabel.text = phrase(['当前操作：', '目前操作：', 'Now: ']) + op;
    this.svContent.need(ToggleGroup).chosen = op === 'build' ? Number(param) : -1;
    this.buildingPreView.destroyChildren();
    const template = op === 'build' && this.mapMgr.buildingTemplate.children[Number(param)];
    if (template) this.buildingPreView.add(Object.assign(copy(template), { x: 0, y: 0 }));
    this.drawCursor();
  }

  genMapFile(): void {
    platform.saveFile(FILE, writeMap(this.mapMgr));
    this.mapMgr.buildings.hasChanged = false;
  }

  async inportRaw(): Promise<void> {
    const text = await platform.chooseFile().catch(() => '');
    if (text === null || !this.exists) return;
    if (!isMap(text)) {
      toast(this, phrase(['这不是地图文件', '這不是地圖檔案', 'This is no map file']));
      return;
    }
    readMap(this.mapMgr, text);
    this.mapMgr.buildings.hasChanged = false;
    this.drawCursor();
  }

  private readonly onMouseMove = (point: Point): void => {
    Object.assign(this.aimItem, point, { active: true });
    const cell = this.mapMgr.worldPosToGridPos(point);
    const last = this.mapMgr.rod.cell;
    if (!last || !isSameTile(cell, last)) this.drawCursor(cell);
  };

  /** Also anew on the same cell, when something has changed there. */
  private drawCursor(cell = this.mapMgr.rod.cell): void {
    if (!cell) return;
    const { op, param } = this.curOperation ?? {};
    this.mapMgr.drawMapRod(cell, op === 'build' ? radiusOf(Number(param)) : undefined);
    Object.assign(this.buildingPreView, this.mapMgr.gridPosToWorldPos(cell), { active: op === 'build' });
  }

  /** Does what was chosen with the cell that the mouse was over last. */
  private readonly onClickMap = (): void => {
    const { cell } = this.mapMgr.rod;
    if (!this.curOperation || !cell) return;
    const { op, param } = this.curOperation;
    if (op === 'build' && param) this.mapMgr.buildFunc(cell, param);
    if (op === 'remove') this.mapMgr.removeFunc(cell);
    this.drawCursor();
  };

  private slide(from: number, x: number): void {
    stopMotions(this.contentNode);
    this.contentNode.x = from;
    animate(this.contentNode, to(SLIDE, { x }));
  }
}

function build(kind: number): string {
  return JSON.stringify({ op: 'build', param: String(kind) });
}
