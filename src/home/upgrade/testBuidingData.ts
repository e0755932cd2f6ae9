import { Component, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { LOST } from '../../core/net/Sender';
import type { GameReplies } from '../../core/records';
import { toast } from '../../ui/boxes/toast';
import type { Home_scene } from '../Home_scene';
import { levelOf } from '../town/buildings';
import type { contentFirst } from '../town/contentFirst';
import { Building } from '../town/records';
import type { BuildingDetailBox } from './BuildingDetailBox';
import type { newUpgradeLayer } from './newUpgradeLayer';
import type { SpeedUpInfo } from './records';
import { workFields } from './work-fields';

declare module '../../core/panels' {
  interface Panels {
    testBuidingData: testBuidingData;
  }
}

/**
 * Raises the buildings of the town, and speeds up what is under way in it. From its first use on it hears in the town's
 * place of what has been finished.
 */
export class testBuidingData extends Component {
  uplayer!: newUpgradeLayer;
  infoLayer!: BuildingDetailBox;

  /** The building that the player sees here; 0 for the research. */
  _cityId = 0;

  override onLoad(): void {
    this.uplayer.setScene(this);
    Scut.events.add(2005, () => this.onAction2005());
    Scut.events.add(2009, (home) => this.onAction2009(home));
    Scut.events.add(2218, () => this.closeSpeedLayer());
    Scut.events.add(2226, (info) => this.onFaster(info));
    Scut.events.add(2227, (info) => this.onFaster(info));
    Scut.events.addErrorShow((_code, text, _data, action) => {
      toast(this, text);
      // What was to be finished may have ended by itself.
      if (action === 2009 || action === 2218) Scut.send({ ActionId: 2001 });
    });
  }

  /** Tells what the levels of a building bring. */
  openCityInfo(building: number, level: number): void {
    this.infoLayer.node.active = true;
    this.infoLayer.open(building, level);
  }

  // To raise a building

  async openUpgradeLayer(building: number, level: number): Promise<void> {
    const { ErrorCode } = await Scut.send({ ActionId: 2228, TypeId: building }, (quote) => {
      const home = CommonData.getBuildingInfo();
      if (!home) return;
      this._cityId = building;
      this.uplayer.node.active = true;
      this.uplayer.initData(building, level, home, quote);
    });
    // What it may still show has no price any more.
    if (ErrorCode === LOST) this.uplayer.onClose();
  }

  /** Goes on to the main city, which others wait for. */
  switchUpgradeLayer(): void {
    const home = CommonData.getBuildingInfo();
    if (home) this.openUpgradeLayer(Building.mainCity, levelOf(home, Building.mainCity));
  }

  private onAction2005(): void {
    this.uplayer.onClose();
    Scut.send({ ActionId: 2001 });
  }

  /** A building has risen at once, or the construction is finished. */
  private onAction2009(home: GameReplies[2009]): void {
    const isAtOnce = home.IsShow === 0;
    CommonData.setPlayerInfo(home.Player);
    if (isAtOnce) this.town?.showCompleBuildingEffect(this._cityId);
    else this.town?.completeBulidingWay();
    CommonData.setBuildingInfo(home);
    scenes.running.at('Canvas').get<Home_scene>('Home_scene')?.updataNewWork(home);
    Scut.send({ ActionId: 2096 });
    if (!isAtOnce) {
      this.closeSpeedLayer();
      this.uplayer.onClose();
    } else if (this.uplayer.node.active) this.openUpgradeLayer(this._cityId, levelOf(home, this._cityId));
  }

  // To speed something up

  openUpSpeedLayer(): void {
    const construction = CommonData.getBuildingInfo()?.BuildId;
    if (construction) this.openSpeedLayer(construction);
  }

  openUpSpeedKejiLayer(): void {
    this.openSpeedLayer(0);
  }

  /** Goes on from a building that is to be raised to the one under construction. */
  switchSpeedLayer(building: number): void {
    this.uplayer.onClose();
    this.openSpeedLayer(building);
  }

  private openSpeedLayer(building: number): void {
    Scut.send({ ActionId: 2225, ...workFields(building) }, (info) => {
      this._cityId = building;
      KovData.panelLoadFunc(this, 'prefabs/jiasulayer', 'initData2', info, building);
    });
  }

  /** It asks for the new state of the home. */
  private closeSpeedLayer(): void {
    KovData.panelLoadFunc(this, 'prefabs/jiasulayer', 'onClose');
  }

  private onFaster(info: SpeedUpInfo): void {
    KovData.panelLoadFunc(this, 'prefabs/jiasulayer', null, info);
    const end = Math.trunc(info.BuildEndTimeStamp);
    if (this._cityId === 0) {
      this.town?.set_new_Tech_time(end);
      return;
    }
    this.town?.set_new_time(end - CommonData.get_server_CurTime());
    const home = CommonData.getBuildingInfo();
    if (home) home.LeftFreeTimeStamp = info.LeftFreeTimeStamp;
  }

  private get town(): contentFirst | null {
    return scenes.running.find(TOWN)?.get<contentFirst>('contentFirst') ?? null;
  }
}

const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
