import { Component, type Node, type Prefab, random, resources, ScrollView, scenes } from '#engine';
import { fengbeiFirst } from '../capture/older/fengbeiFirst';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import type { BuildingEntry } from '../core/CommonData/state';
import { onNewDay } from '../core/common/new-day';
import { OneAtATime } from '../core/common/OneAtATime';
import { KovData } from '../core/KovData';
import { openWantedPanel } from '../core/MissionCommon';
import { indicator } from '../core/net/RequestIndicator';
import { Scut } from '../core/net/Scut';
import type { BuildingInfo, RedItems, RosesRecord } from '../core/records';
import { apkSDK } from '../core/SDKs/apkSDK';
import { allRows, readList, tables } from '../core/tables/tables';
import { toast } from '../core/toast';
import { GuideMgr } from '../newGuide/GuideMgr';
import { phrase } from '../texts/phrases';
import { hasPopup } from '../ui/boxes/LayerCommon';
import { celebrate } from '../ui/rewards/celebrate';
import { keepBossHours } from './menu/BossCountdown';
import { answerMenu } from './menu/replies';
import { askForTown, lookAtTown } from './town/bring-up-to-date';
import { buildingEntries, buildingRow, nextToPresent } from './town/buildings';
import { cityItem } from './town/cityItem';
import { answerCaptive, showConqueror } from './town/conqueror';
import { contentFirst } from './town/contentFirst';
import { Harvest } from './town/Harvest';
import { monsterHomeAnimation } from './town/monsterHomeAnimation';
import { Building } from './town/records';
import { getTili } from './town/visitors/getTili';

const TOWN = 'Home_amphibious_scene';

const STROLLERS = 4;

/** After so many seconds the player has seen what a new building adds to his power. */
const POWER_NEWS = 3;

/** After so many seconds everything shows that the player has asked for, and the news can come. */
const NEWS = 0.5;

/** The tribe's home, where every player arrives: keeps the town as the server tells it. */
export class Home_scene extends Component {
  /** The buildings, so that the town does not show without them: as the server has told them, or as all begin. */
  static needs(): string[] {
    const reply = CommonData._sceneNetData;
    const home = reply && 'BuildId' in reply ? reply : CommonData.getBuildingInfo();
    const beginnings = allRows('MainCityData').map((row) => ({ Id: row.typeid, Level: 1 }));
    const paths = (home?.Items ?? beginnings).map(({ Id, Level }) => KovData.getFileName(Id, Level));
    return paths.filter((path) => resources.has(path));
  }

  contentFirst!: Prefab;
  monsterHomeAnimation!: Prefab;

  /** The town. */
  _svContent!: Node;
  private allBulidContent: BuildingEntry[] = [];

  private scrollView!: ScrollView;
  /** Popups that are still to come by themselves, by what they tell of. */
  private readonly news = new Map<string, () => Promise<unknown> | undefined>();
  private readonly telling = new OneAtATime();
  /** The building that the player has tapped last. */
  selected: cityItem | null = null;

  override onLoad(): void {
    CommonData._shopScene = 3;
    this.eventHttp();
    CommonData.initBackGroundFunction();
    AudioMng.running.playOpenDoor();
    this.initBgAndScrollView();
    AudioMng.running.playMusic();
    // The scene switch has asked for it already. Who comes another way finds an old reply at most.
    const home = CommonData._sceneNetData;
    CommonData._sceneNetData = null;
    if (home && 'BuildId' in home) Scut.events.trigger(2001, home);
    else askForTown(this);
    apkSDK.ins.resume();
    // The monthly card brings stamina every day.
    onNewDay(this, () => lookAtTown(this));
  }

  override onEnable(): void {
    CommonData.seed4001_2();
    this.presentBuilding();
  }

  private eventHttp(): void {
    Scut.events.add(2001, (home) => {
      // Its buildings may have risen since.
      if (Scut.isOvertaken(home)) askForTown(this);
      else this.onAction2001(home);
    });
    Scut.events.add(2023, () => {
      Scut.send({ ActionId: 2001 });
      toast(this, phrase('Home_tribal_scene.ts12'));
    });
    Scut.events.add(2091, ({ FlowerPlayItems }) => this.tellOfRoses(FlowerPlayItems));
    Scut.events.add(2105, ({ Player }) => {
      CommonData.setPlayerInfo(Player);
      if (Player.GroupId) toast(this, phrase(['您已加入兵团', '您已加入兵團', 'You have joined the legion']));
    });
    Scut.events.add(2121, (redItems) => this.showRedItems(redItems as RedItems));
    // A payment that was begun elsewhere.
    Scut.events.add(2258, (goods) => {
      celebrate(this, goods);
      Scut.send({ ActionId: 2001 });
    });
    answerMenu(this);
    answerCaptive(this);
  }

  private initBgAndScrollView(): void {
    this.scrollView = this.node.at(TOWN, ScrollView);
    this._svContent = this.contentFirst.create();
    this.scrollView.node.at('view').add(this._svContent);
    this.scrollView.content = this._svContent;
    this.bringMonsters();
  }

  /** Monsters of all kinds stroll along the road. */
  private bringMonsters(): void {
    const kinds = Object.keys(tables.MonsterData).filter(
      (kind) => resources.list(`monster/${kind}`).length > 0,
    );
    for (let count = 0; count < STROLLERS && kinds.length > 0; count += 1) {
      const [kind] = kinds.splice(Math.floor(kinds.length * random()), 1);
      const monster = this.monsterHomeAnimation.create();
      this._svContent.add(monster, this._svContent.at('front').index);
      monster.need(monsterHomeAnimation).initData(Number(kind));
    }
  }

  // The town

  onAction2001(home: BuildingInfo): void {
    keepBossHours(home);
    this.updataNewWork(home);
    if (home.MainTaskFlash) Scut.send({ ActionId: 2096 });
    if (home.IsMC && home.IsMCGet) this._svContent.at('lingqutili', getTili).show_mc(home);
    this.after(0.1, openWantedPanel);
    if (CommonData._isNeedGuid) return;
    this.tellOfRoses(home.FlowerPlayItems);
    if (home.IsVipSignIn === 0) this.tell('days', () => this.tellVipDays(home.VipSignIn));
  }

  private tell(topic: string, open: () => Promise<unknown> | undefined): void {
    this.news.set(topic, open);
    this.after(NEWS, this.tellNews);
  }

  /** One after the other, and none over a tutorial or over what the player is at. */
  private tellNews(): void {
    const [next] = this.news;
    if (!next) return;
    this.after(1, this.tellNews);
    const isLearning = GuideMgr.ins?.isGuiding || CommonData.getPlayerInfo()?.GuideId !== 0;
    const isAtRing = this.node.find('loadNodeB/UI_scene/middlebutton')?.shown;
    // What he waits for may open something.
    if (this.telling.isBusy || hasPopup() || isAtRing || indicator.isWaiting || isLearning) return;
    const [topic, open] = next;
    this.news.delete(topic);
    // The log already tells why one could not open.
    this.telling.run(async () => open()).catch(() => {});
  }

  /** What the days that the player has come in a row bring today and tomorrow. */
  private tellVipDays(days: number): Promise<unknown> | undefined {
    const gains = readList<number>(CommonData.getConstantData('DailyVIPExpGet'));
    const gainOf = (day: number): number => gains[Math.min(day, gains.length) - 1] ?? 0;
    if (days === 0 || gains.length === 0) return;
    const notice = { Day: days, CurExp: gainOf(days), NextExp: gainOf(days + 1) };
    return KovData.panelLoadFunc(this, 'prefabs/VIPExpLayer', 'initData', notice);
  }

  /** Builds the town anew, and asks what has become ready in it. */
  updataNewWork(home: BuildingInfo): void {
    CommonData.setPlayerInfo(home.Player);
    CommonData.setBuildingInfo(home);
    this.allBulidContent = buildingEntries(home);
    KovData._jtMaxitem = this.roomIn(Building.altar);
    CommonData._fengbeiLevel = this.roomIn(Building.prison) ?? 0;
    this.updataNewMainCityDataWay(home);
    if (home.Stage === 2) this.updataSecondEra(home.Slaves);
    this.town.open_keji_scene(home.TecLeftTime);
    this.bulidingCity(home);
    this.after(POWER_NEWS, this.presentBuilding);
    this._svContent.need(Harvest).ask();
  }

  private roomIn(building: number): number | undefined {
    const entry = this.allBulidContent.find(({ id }) => id === building);
    return entry && buildingRow(entry.id, entry.level)?.maxitem;
  }

  private updataNewMainCityDataWay(home: BuildingInfo): void {
    for (const entry of this.allBulidContent) {
      const building = this.town.findBuilding(entry.id)?.get(cityItem);
      if (!building || entry.id === 3) continue;
      if (entry.id === Building.camp) CommonData._petWorkScene = entry;
      building.initAllData(entry);
      building.set_type(entry);
      this.town.show_freeSpeed(entry.id);
      if (entry.id !== Building.mainCity) continue;
      showConqueror(this, building, home.SlaveOwner);
    }
    KovData.panelLoadFunc(this, 'prefabs/playerInfomationForMain', null, home.Player);
  }

  /** The second era has a layer of its own, where somebody has put it. */
  private updataSecondEra(captives: BuildingInfo['Slaves'] = []): void {
    const layer = this.scrollView.node.find('view/contentSecond');
    for (const entry of this.allBulidContent) {
      const building = layer?.find(String(entry.id))?.get(fengbeiFirst);
      building?.initAllData(entry);
      building?.set_type(entry);
      if (entry.id === Building.prison) building?.set_slave_header(captives);
    }
  }

  get_allBulidContent(): BuildingEntry[] {
    return this.allBulidContent;
  }

  /** The town enters another era: the player sees it from its middle again, as on his arrival. */
  updata_new_city(): void {
    this.town.showMiddle();
  }

  /** Shows what is under construction, if anything is. */
  private bulidingCity(home: BuildingInfo): void {
    KovData._isBulidUpLevel = home.LeftTime !== 0;
    this.town.showConstruction(home);
  }

  /** Shows one that has opened. The tutorial does that in its own way. */
  private presentBuilding(): void {
    if (!nextToPresent() || CommonData.getPlayerInfo()?.GuideId !== 0) return;
    this.tell('building', () => {
      const building = nextToPresent();
      if (!building) return;
      return KovData.panelLoadFunc(this, 'prefabs/bulidunlockNode', 'initData', building, 1);
    });
  }

  private showRedItems(redItems: RedItems): void {
    CommonData._redItems = redItems;
    this._svContent.need(Harvest).showReady(redItems);
    const Player = CommonData.getPlayerInfo();
    KovData.panelLoadFunc(this, 'prefabs/mainUI_Scene', 'initData', { Player, RedItems: redItems });
    KovData.panelLoadFunc(this, 'prefabs/groupInvite', 'open', redItems.GroupInvite);
  }

  /** The first of them; the others come when the player has thanked for it. */
  private tellOfRoses([roses]: readonly RosesRecord[]): void {
    if (!roses) this.news.delete('roses');
    // The reply to his thanks tells of those that are left.
    if (!roses || scenes.running.find('Canvas/loadNode/flowerBox')?.shown) return;
    this.tell('roses', async () => {
      const player = CommonData.getPlayerInfo();
      if (player) await KovData.panelLoadFunc(this, 'prefabs/flowerBox', 'initData', roses, player);
    });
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
}
