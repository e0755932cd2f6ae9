import { Component, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { askForTown } from '../town/bring-up-to-date';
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

/** Raises the buildings of the town, and speeds up what is under way in it. */
export class testBuidingData extends Component {
  uplayer!: newUpgradeLayer;
  infoLayer!: BuildingDetailBox;

  /** The building that the player sees here; 0 for the research. */
  _cityId = 0;
  private readonly quotes = new Latest();

  override onLoad(): void {
    this.uplayer.setScene(this);
    Scut.events.add(2005, () => this.onAction2005());
    Scut.events.add(2226, (info) => this.onFaster(info));
    Scut.events.add(2227, (info) => this.onFaster(info));
  }

  /** Tells what the levels of a building bring. */
  openCityInfo(building: number, level: number): void {
    this.infoLayer.node.active = true;
    this.infoLayer.open(building, level);
  }

  // To raise a building

  async openUpgradeLayer(building: number, level: number): Promise<void> {
    const { node } = this.uplayer;
    const wasOpen = node.active;
    const isLatest = this.quotes.begin();
    const { ErrorCode } = await Scut.sendFrom(this, { ActionId: 2228, TypeId: building }, (quote) => {
      const home = CommonData.getBuildingInfo();
      // The player may have closed it meanwhile, or look at another building.
      if (!home || !isLatest() || (wasOpen && !node.active)) return;
      this._cityId = building;
      node.active = true;
      this.uplayer.initData(building, level, home, quote);
    });
    // What it may still show has no price any more.
    if (ErrorCode !== 0 && isLatest()) this.uplayer.onClose();
  }

  /** Goes on to the main city, which others wait for. */
  switchUpgradeLayer(): void {
    const home = CommonData.getBuildingInfo();
    if (!home) return;
    if (home.BuildId === Building.mainCity) this.switchSpeedLayer(Building.mainCity);
    else this.openUpgradeLayer(Building.mainCity, levelOf(home, Building.mainCity));
  }

  private onAction2005(): void {
    this.uplayer.onClose();
    askForTown(this);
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
    Scut.sendFrom(this, { ActionId: 2225, ...workFields(building) }, (info) => {
      this._cityId = building;
      KovData.panelLoadFunc(this, 'prefabs/jiasulayer', 'initData2', info, building);
    });
  }

  private onFaster(info: SpeedUpInfo): void {
    KovData.panelLoadFunc(this, 'prefabs/jiasulayer', null, info);
    const end = Math.trunc(info.BuildEndTimeStamp);
    if (this._cityId === 0) {
      this.town?.set_new_Tech_time(end);
      return;
    }
    this.town?.set_new_time(CommonData.secondsUntil(end));
    const home = CommonData.getBuildingInfo();
    if (home) home.LeftFreeTimeStamp = info.LeftFreeTimeStamp;
  }

  private get town(): contentFirst | null {
    return scenes.running.find(TOWN)?.get<contentFirst>('contentFirst') ?? null;
  }
}

const TOWN = 'Canvas/Home_amphibious_scene/view/contentFirst';
