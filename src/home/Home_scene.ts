import { Component, type Label, type Node, type Prefab, ScrollView, scenes } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import type { BuildingEntry } from '../core/CommonData/state';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import type { BuildingInfo, RedItems } from '../core/records';
import { toast } from '../ui/boxes/toast';
import { buildingEntries, buildingRow } from './town/buildings';
import { cityItem } from './town/cityItem';
import { contentFirst } from './town/contentFirst';
import { Building } from './town/records';

const TOWN = 'Home_amphibious_scene';

/** The tribe's home, where every player arrives: keeps the town as the server tells it. */
export class Home_scene extends Component {
  contentFirst!: Prefab;
  nameLabel!: Label;

  /** The town. */
  _svContent!: Node;
  _data: BuildingInfo | null = null;
  allBulidContent: BuildingEntry[] = [];
  /** What the defence team is for that is being chosen: 2 guards the prison. */
  _buzhengType = 0;

  private scrollView!: ScrollView;
  private backgrounds: Node[] = [];
  /** The building that the player has tapped last. */
  private selected: cityItem | null = null;

  override onLoad(): void {
    CommonData._shopScene = 3;
    this.eventHttp();
    CommonData.initBackGroundFunction();
    this.audio.playOpenDoor();
    this.initBgAndScrollView();
    this.audio.playMusic();
    // The scene switch has asked for it already.
    const home = CommonData._sceneNetData;
    if (home && 'BuildId' in home) this.onAction2001(home);
  }

  override onEnable(): void {
    CommonData.seed4001_2();
  }

  /** The backgrounds move less than the ground, the farther the less. */
  override update(): void {
    const { parent: view, width, x } = this._svContent;
    if (!view) return;
    const share = x / (width - view.width);
    for (const background of this.backgrounds) background.x = (background.width - view.width) * share;
  }

  private eventHttp(): void {
    Scut.events.add(2001, (home) => this.onAction2001(home));
    Scut.events.add(2121, (redItems) => this.showRedItems(redItems));
    Scut.events.addErrorShow((_code, text) => toast(this, text));
  }

  private initBgAndScrollView(): void {
    this.scrollView = this.node.at(TOWN, ScrollView);
    const view = this.scrollView.node.at('view');
    this.backgrounds = [view.at('bg3'), view.at('bg2')];
    this._svContent = this.contentFirst.create();
    view.add(this._svContent);
    this.scrollView.content = this._svContent;
  }

  // The town

  onAction2001(home: BuildingInfo): void {
    CommonData.setPlayerInfo(home.Player);
    CommonData.setBuildingInfo(home);
    this.updataNewWork(home);
  }

  /** Builds the town anew, and asks what has become ready in it. */
  updataNewWork(home: BuildingInfo): void {
    this._data = home;
    this.nameLabel.text = home.Player.NickName;
    this.allBulidContent = buildingEntries(home);
    const altar = this.allBulidContent.find(({ id }) => id === Building.altar);
    KovData._jtMaxitem = altar && buildingRow(altar.id, altar.level)?.maxitem;
    this.updataNewMainCityDataWay(home);
    Scut.send({ ActionId: 2121 });
  }

  private updataNewMainCityDataWay(home: BuildingInfo): void {
    for (const entry of this.allBulidContent) {
      const building = this.town.findBuilding(entry.id)?.get(cityItem);
      if (!building || entry.id === 3) continue;
      if (entry.id === Building.camp) CommonData._petWorkScene = entry;
      building.initAllData(entry);
      building.set_type(entry);
      if (entry.id !== Building.mainCity) continue;
      building.initHostData(home.SlaveOwner);
      building.set_host_func(() => Scut.send({ ActionId: 2034 }));
    }
  }

  private showRedItems(redItems: RedItems): void {
    CommonData._redItems = redItems;
  }

  // What the player touches

  set_curren_city_item(building: Node): void {
    this.selected = building.need(cityItem);
  }

  clear_curren_city_item(): void {
    this.selected?.playCancelDBAnimation();
    this.selected = null;
  }

  /** A touch has ended on open ground. */
  touchendSVScene(): void {
    if (!this.selected) return;
    KovData.panelLoadFunc(this, 'prefabs/UI_scene', 'showMiddleButton', false);
    this.clear_curren_city_item();
  }

  open_scrollView_rolling(): void {
    this.scrollView.draggable = true;
  }

  close_scrollView_rolling(): void {
    this.scrollView.draggable = false;
  }

  private get town(): contentFirst {
    return this._svContent.need(contentFirst);
  }

  private get audio(): AudioMng {
    return scenes.running.at('Game', AudioMng);
  }
}
