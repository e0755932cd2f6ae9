import { Component, type Label, type Node, type RichText, type Spine, type Sprite, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { BuildingEntry } from '../../core/CommonData/state';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { scrollTo } from '../../core/MissionCommon';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { Home_scene } from '../Home_scene';
import { chooseDefence } from '../menu/replies';
import { lockReason } from './lock-reason';
import { middlebutton, type RingButton } from './middlebutton';
import { Building, topBuildingLevel } from './records';

const { mainCity, camp, prison, shop, arena, radar } = Building;
const { sunflower, lumberYard, quarry, researchCentre, tower, relics, timeDoor } = Building;

/** What the team that guards the prison is called. */
const GARRISON = 2;

/** Those whose caption tells their level. */
const WITH_LEVEL: readonly number[] = [mainCity, camp, prison, sunflower, lumberYard, quarry, researchCentre];

/** What the plate of a name is wider than that. */
const PLATE_EDGES = 32;

/** What the ring and the buttons at the edges of the screen take on each side of a building. */
const RING_ROOM = 290;

/** How far from a building's foot its ring opens. */
const ringPlaces: Record<number, [x: number, y: number]> = {
  [mainCity]: [0, 110],
  [camp]: [0, 160],
  [prison]: [0, 120],
  [sunflower]: [0, 100],
  [lumberYard]: [15, 100],
  [quarry]: [0, 120],
  [researchCentre]: [-10, 100],
};

/** A building of the town: how it looks at its level, and what a tap on it does. The town layer hands it the touches. */
export class cityItem extends Component {
  dragonBones!: Spine;
  caption!: RichText;
  /** What it is written on, and the red dot at its corner. */
  plate!: Node;
  newsMark!: Node;
  /** The veil of a building that does not stand yet. */
  suoBG!: Node;
  /** The conqueror's head with his picture and name, over the main city. */
  host: Node | null = null;
  header: Sprite | null = null;
  nameLabel: Label | null = null;

  content: BuildingEntry | null = null;
  /** It stands in the town of a friend, and only looks nice. */
  isFriend = false;

  private openHost = (): void => {};

  override onLoad(): void {
    this.fitPlate();
  }

  set_type(entry: BuildingEntry): void {
    this.content = entry;
  }

  get_type(): BuildingEntry | null {
    return this.content;
  }

  initAllData({ id, level, name = '' }: BuildingEntry): void {
    const showsLevel = level > 0 && WITH_LEVEL.includes(id);
    const words = phrase([
      '<color=green>LV.{0}</color>{1}',
      '<color=green>LV.{0}</color>{1}',
      '<color=green>LV.{0}</color> {1}',
    ]);
    this.caption.text = showsLevel ? CommonData.replaceStr(words, level, name) : name;
    this.fitPlate();
    this.dragonBones.speed = level > 0 ? 1 : 0;
    this.suoBG.active = level === 0;
    // What shows already goes on without a jerk.
    if (this.dragonBones.path === KovData.getFileName(id, level)) return;
    KovData._set_loader_building(this.dragonBones, id, level);
  }

  initAllContent(entry: BuildingEntry, isFriend: boolean): void {
    this.initAllData(entry);
    this.isFriend = isFriend;
  }

  protected fitPlate(): void {
    const width = this.caption.node.width + PLATE_EDGES;
    this.plate.width = width;
    this.newsMark.x = width / 2 - 4;
  }

  // The conqueror

  initHostData(conqueror: RivalRecord | undefined): void {
    if (!this.host || !this.header || !this.nameLabel) return;
    this.host.active = conqueror !== undefined;
    if (!conqueror) return;
    this.nameLabel.text = conqueror.Name;
    KovData._set_header_photo(this.header, conqueror);
  }

  set_host_func(open: () => void): void {
    this.openHost = open;
  }

  open_host_box(): void {
    AudioMng.running.playButton();
    this.openHost();
  }

  // Touches

  /** Tells the player why a building cannot be used yet. True when it cannot. */
  checkIsUnLock(): boolean {
    if (!this.content || this.content.level > 0) return false;
    toast(this, lockReason(this.content));
    return true;
  }

  touchstartPlayAnimation(): void {
    if (this.isFriend || !this.content) return;
    AudioMng.running.playButton();
    if (this.checkIsUnLock()) return;
    KovData.panelLoadFunc(this, 'prefabs/UI_scene', 'showMiddleButton', false);
    this.home?.clear_curren_city_item();
    this.home?.close_scrollView_rolling();
  }

  touchcancelPlayAnimation(): void {
    if (!this.isFriend) this.playCancelDBAnimation();
  }

  touchendPlayAnimation(): void {
    if (this.isFriend || !this.content || this.checkIsUnLock()) return;
    if (this.onEnterScene()) this.playCancelDBAnimation();
    else this.openRing(this.content);
  }

  /** The player has let go of it. */
  playCancelDBAnimation(): void {
    this.home?.open_scrollView_rolling();
  }

  protected async openRing({ id }: BuildingEntry): Promise<void> {
    this.home?.set_curren_city_item(this.node);
    const overlay = await dymaicLoader.instance.load('prefabs/UI_scene', this);
    await scrollTo(this.node, RING_ROOM);
    // The player may have tapped something else meanwhile.
    if (this.home?.selected !== this) return;
    const [x, y] = this.ringPlace(id);
    overlay?.at('middlebutton', middlebutton).open(this.node, x, y, this.ringButtons(id));
  }

  protected ringPlace(id: number): readonly [x: number, y: number] {
    return ringPlaces[id] ?? [0, 0];
  }

  protected ringButton(Name: string, Type: number, act: () => void): RingButton {
    const Func = (): void => {
      this.playCancelDBAnimation();
      act();
    };
    return { Name, Type, Func };
  }

  protected ringButtons(id: number): RingButton[] {
    const enter = (act: () => void) => this.ringButton(phrase('Home_tribal_scene.jr'), 3, act);
    const buttons = [
      this.ringButton(phrase('Home_tribal_scene.jy'), 0, () => this.cityInfomation()),
      this.ringButton(phrase('PetScene.sj'), 1, () => this.upLevelBuild()),
    ];
    if (id === camp) buttons.push(enter(() => this.gotoProducedScene()));
    if (id === researchCentre) buttons.push(enter(() => this.gotoKeji()));
    if (id === prison) {
      buttons.push(enter(() => this.gotoPrisonScene()));
      buttons.push(this.ringButton(phrase('AutoTrans.D3e40470'), 2, () => this.gotoAdventureScene()));
    }
    return buttons;
  }

  // What the ring offers

  cityInfomation(): void {
    const { id, level } = this.entry;
    KovData.panelLoadFunc(this, 'prefabs/testBuidingData', 'openCityInfo', id, level);
  }

  upLevelBuild(): void {
    const { id, level } = this.entry;
    if (level >= topBuildingLevel) toast(this, phrase('Home_tribal_scene.ts4'));
    else if (CommonData.getBuildingInfo()?.BuildId === id) {
      KovData.panelLoadFunc(this, 'prefabs/testBuidingData', 'openUpSpeedLayer');
    } else KovData.panelLoadFunc(this, 'prefabs/testBuidingData', 'openUpgradeLayer', id, level);
  }

  gotoProducedScene(): void {
    CommonData._petWorkScene = this.entry;
    CommonData.onShowNextScene('petWorkScene');
  }

  gotoPrisonScene(): void {
    KovData.panelLoadFunc(this, 'prefabs/newPrision', null);
  }

  gotoKeji(): void {
    CommonData.onShowNextScene('TechCenter');
  }

  /** Chooses the prison's garrison. */
  gotoAdventureScene(): void {
    Scut.sendFrom(this, { ActionId: 2022, Type: GARRISON }, (team) => chooseDefence(this, team, GARRISON));
  }

  /** Opens what is behind a building that has no ring. False for all others. */
  onEnterScene(): boolean {
    switch (this.content?.id) {
      case shop:
        CommonData.goToShop('general');
        return true;
      case arena:
        CommonData.onNewShowNextScene('NewArena');
        return true;
      case radar:
        KovData.panelLoadFunc(this, 'prefabs/chouKa', null);
        return true;
      case tower:
        CommonData.onShowNextScene('TestTowerScene');
        return true;
      case relics:
        KovData.panelLoadFunc(this, 'prefabs/sanItem', null);
        return true;
      case timeDoor:
        CommonData.onNewShowNextScene('Copy');
        return true;
      default:
        return false;
    }
  }

  protected get entry(): BuildingEntry {
    if (!this.content) throw new Error(`${this.node.path} has no building yet`);
    return this.content;
  }

  /** None in the town of a friend. */
  protected get home(): Home_scene | null {
    return scenes.running.at('Canvas').get<Home_scene>('Home_scene');
  }
}
