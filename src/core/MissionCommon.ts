import {
  animate,
  type Component,
  type Node,
  type SceneName,
  scenes,
  screen,
  stopMotions,
  type Touch,
  to,
} from '#engine';
import { CommonData } from './CommonData';
import type { ShopName } from './CommonData/shop';
import type { BuildingEntry } from './CommonData/state';
import { type Owner, tellsResult, untilClosed } from './common/dymaicLoader';
import { Latest } from './common/Latest';
import { KovData } from './KovData';
import { Scut } from './net/Scut';
import { ofPlayer } from './player-state';
import type { JumpRow } from './tables/rows';
import { tables } from './tables/tables';

declare module './records' {
  interface GameReplies {
    /** Whether the jump is allowed. */
    2129: boolean;
  }
}

const HOME = 'Home_tribal_scene';

/** How fast the town moves to something near, in units a second. */
const PACE = 800;

type Target =
  | { scene: SceneName }
  /** A building of the home town, as if the player had tapped it. */
  | { building: string }
  /** A panel of the main menu. */
  | { menu: 'open_choujian_scene' | 'open_mission_scene' | 'open_qiandao_Scene' }
  | { shop: ShopName };

/** By the `jmId` of `SkipData`. */
const targets: Partial<Record<number, Target>> = {
  1: { scene: 'Copy' },
  2: { menu: 'open_choujian_scene' },
  3: { scene: 'TestTowerScene' },
  4: { scene: 'NewPetScene' },
  5: { scene: 'BagScene' },
  6: { scene: 'NewGoodFirends' },
  7: { scene: 'NewGoodFirends' },
  8: { scene: 'NewGoodFirends' },
  9: { scene: 'RobParkingScene' },
  10: { scene: 'RadarScanning' },
  11: { scene: 'petWorkScene' },
  12: { scene: 'NewArena' },
  13: { building: '7' },
  15: { building: '4' },
  18: { building: '9' },
  19: { building: '1' },
  21: { scene: 'petWorkScene' },
  22: { scene: 'petWorkScene' },
  23: { scene: 'petWorkScene' },
  24: { scene: 'NewLegionScene' },
  31: { shop: 'general' },
  32: { shop: 'friendship' },
  33: { shop: 'legion' },
  34: { shop: 'blade' },
  35: { shop: 'mall' },
  36: { shop: 'coupons' },
  40: { menu: 'open_mission_scene' },
  41: { scene: 'activityCenterScene' },
  42: { scene: 'BossBattle' },
  43: { scene: 'newStateCopy' },
  44: { building: '12' },
  45: { building: '13' },
  46: { building: '14' },
  47: { scene: 'NewLegionGround' },
  48: { scene: 'TechCenter' },
  49: { building: '15' },
  50: { scene: 'NewLegionScene' },
  51: { menu: 'open_qiandao_Scene' },
  52: { scene: 'Copy' },
};

/** Leads "go" buttons to where they promise. The scene that opens finds here which of its parts is meant. */
class Missions {
  /** The panel with the button; it closes when the jump goes ahead. */
  _missonNode: Node | null = null;
  /** A stage, or a panel of the main menu. The scene that opens it sets this back to null. */
  _smallSceneId: number | null = null;
  /** The last jump that went ahead. */
  _skipcfgData: JumpRow | null = null;
  _petWorKSceneList: BuildingEntry[] = [];
  private readonly jumps = new Latest();

  setPetWorkList(list: BuildingEntry[]): void {
    this._petWorKSceneList = list;
  }

  /**
   * Follows a row of `SkipData`, if the server allows it. Its refusal reaches the screen's error hook. The panel closes on
   * the way; `asker` is one that does not.
   */
  async goToScene(
    id: number,
    panel: Node | null = null,
    asker: Owner = panel ?? scenes.running,
  ): Promise<void> {
    const row = tables.SkipData[id];
    if (!row) return;
    this._missonNode = panel;
    const isLatest = this.jumps.begin();
    const waiting = untilClosed(asker);
    const { ErrorCode, Data: isAllowed } = await Scut.ask({ ActionId: 2129, Id: id });
    if (ErrorCode === 0 && isAllowed && isLatest() && waiting.exists) this.follow(row);
  }

  private follow(row: JumpRow): void {
    this._skipcfgData = row;
    if (String(row.id).startsWith('2')) {
      this._smallSceneId = row.id % 200000;
      CommonData.onShowNextScene('newStateCopy');
      return;
    }
    const target = targets[row.jmId];
    if (!target) return;
    if (this._missonNode?.exists) this._missonNode.active = false;
    if ('building' in target) this.openBuilding(target.building);
    else if ('menu' in target) this.openMenu(row.jmId);
    else if ('shop' in target) CommonData.goToShop(target.shop);
    else CommonData.onShowNextScene(target.scene);
  }

  private openMenu(jmId: number): void {
    this._smallSceneId = jmId;
    if (scenes.running.name === HOME) openWantedPanel();
    else CommonData.onShowNextScene(HOME);
  }

  private async openBuilding(name: string): Promise<void> {
    if (scenes.running.name !== HOME) await CommonData.onNewShowNextScene(HOME);
    const building = scenes.running.find(`Canvas/Home_amphibious_scene/view/contentFirst/${name}`);
    if (building) {
      closePanels();
      await scrollTo(building);
      tap(building);
    }
    this._smallSceneId = null;
  }
}

export const MissionCommon = ofPlayer(Missions);

/** Opens the panel of the main menu that a jump leads to: at once at home, or when the player has arrived there. */
export function openWantedPanel(): void {
  const target = targets[MissionCommon._smallSceneId ?? 0];
  MissionCommon._smallSceneId = null;
  if (target && 'menu' in target) KovData.panelLoadFunc(scenes.running, 'prefabs/mainUI_Scene', target.menu);
}

/** All but those that tell what the player has received while the jump was on its way. */
function closePanels(): void {
  for (const layer of ['Canvas/loadNode', 'Canvas/loadNodeT']) {
    for (const panel of scenes.running.find(layer)?.children ?? [])
      if (!tellsResult(panel)) panel.active = false;
  }
}

/**
 * Moves the town until a building has so much room on both sides of it, without a number as much on one as on the other;
 * but never beyond the town's edge.
 */
export async function scrollTo(building: Node, room = Number.POSITIVE_INFINITY): Promise<void> {
  const town = building.parent;
  if (!town) return;
  // A large screen shows the town enlarged.
  const left = town.fromWorld(0, 0).x;
  const width = town.fromWorld(screen.width, 0).x - left;
  const side = Math.min(room, width / 2);
  const place = Math.max(side, Math.min(width - side, building.x - left));
  const x = Math.min(0, Math.max(width - town.width, place - building.x));
  // Another building that it was on its way to is not tapped then.
  stopMotions(town);
  const way = Math.abs(x - town.x);
  if (way > 0) await animate(town, to(Math.min(0.5, way / PACE), { x }));
}

/** The part of a building that answers the player's finger. */
interface CityItem extends Component {
  touchstartPlayAnimation(touch: Pick<Touch, 'target' | 'stop'>): void;
  touchendPlayAnimation(touch: Pick<Touch, 'target' | 'stop'>): void;
}

function tap(building: Node): void {
  const item = building.get<CityItem>('cityItem');
  const touch = { target: building, stop() {} };
  item?.touchstartPlayAnimation(touch);
  item?.touchendPlayAnimation(touch);
}
