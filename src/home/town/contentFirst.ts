import { type Button, Component, Node, Spine, Sprite, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { BuildingInfo, GameReplies, RivalRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';
import type { Home_scene } from '../Home_scene';
import { bringUpToDate } from './bring-up-to-date';
import { levelOf } from './buildings';
import type { buliding } from './buliding';
import { cityItem } from './cityItem';
import { offerAt } from './marks';
import { Building, MARGIN } from './records';
import type { upSpeedForTech } from './upSpeedForTech';

/** A construction has its sign above it. */
const BESIDE_SIGN = -148;

/** Where monsters train. */
const CAMPS: readonly number[] = [4, 5, 6];

/**
 * The town that the player scrolls through. It shows what is under way, and what he can do free; in the home of a
 * friend, what can be done for him. `TownTouch` leads the player's finger to the buildings.
 */
export class contentFirst extends Component {
  /** The marks in a friend's town: help in a camp, and a faster construction. */
  helpingSpriteFrame: string[] = [];
  /** Leads to the tools that make the construction faster. */
  jsButton!: Button;
  /**
   * The buildings, the main city first, and the two signs of what is under way. Where two lie under a finger, the later
   * one gets the touch. Others rely on the construction sign being entry 12, counted from 0.
   */
  cityList: Node[] = [];
  constructionSign!: buliding;
  researchSign!: upSpeedForTech;

  /** What a friend is building; 0 in the own home. */
  saveId = 0;

  private wasInCamp = false;
  /** Where a friend's monsters can be helped. */
  private campsToHelp: number[] = [];

  override onLoad(): void {
    this.constructionSign.whenPassed = (left) => this.constructionGoesOn(left);
    this.constructionSign.whenFinished = () => this.constructionEnds();
    this.researchSign.setCallBackTime(() => this.show_freeSpeed(Building.researchCentre));
    Scut.events.add(2009, (home) => this.onAction2009(home));
    Scut.events.add(2218, () => this.onAction2218());
  }

  override start(): void {
    this.showMiddle();
  }

  showMiddle(): void {
    const { node } = this;
    node.x = ((node.parent?.width ?? 0) - node.width) / 2;
  }

  findBuilding(id: number): Node | undefined {
    return this.cityList.find(({ name }) => name === String(id));
  }

  // Constructions

  /** Shows what is under construction, if anything is. */
  showConstruction({ BuildId, LeftTime }: Pick<BuildingInfo, 'BuildId' | 'LeftTime'>): void {
    const building = this.findBuilding(BuildId);
    const entry = building?.need(cityItem).get_type();
    if (LeftTime === 0) this.close_bulid_scene();
    else if (entry && building) {
      const words = phrase(['lv.{0}{1}', 'lv.{0}{1}', 'lv.{0} {1}']);
      const caption = CommonData.replaceStr(words, entry.level + 1, entry.name ?? '');
      this.open_bulid_scene(LeftTime, caption, building);
    }
  }

  /** Puts the sign and the builders to a building. */
  open_bulid_scene(seconds: number, caption: string, building: Node): void {
    const { node, builders } = this.constructionSign;
    this.constructionSign.open_bulid_scene(Math.trunc(seconds) + MARGIN, caption);
    this.place(node, building.at('spBG'), building.name === '7' ? -20 : 50);
    this.place(builders, building, 0);
    builders.scale = building.need(cityItem).dragonBones.node.scale;
  }

  set_new_time(seconds: number): void {
    this.constructionSign.set_last_time(seconds);
  }

  /** Nothing is being built any more. */
  close_bulid_scene(): void {
    this.constructionSign.node.active = false;
  }

  completeBulidingWay(): void {
    AudioMng.running.playApgrade();
    this.close_bulid_scene();
    const home = CommonData.getBuildingInfo();
    this.showCompleBuildingEffect(this.saveId || home?.BuildId || 0);
    if (this.saveId || !home) return;
    KovData._isBulidUpLevel = false;
    home.BuildId = 0;
  }

  showCompleBuildingEffect(id: number): void {
    const building = this.findBuilding(id);
    if (building) this.playOnce('Spine/buildup/buildup', building);
  }

  private async playOnce(path: string, place: Node): Promise<void> {
    const effect = new Node('effect');
    place.add(effect);
    const skeleton = effect.attach(Spine);
    skeleton.path = path;
    await skeleton.play('animation');
    effect.destroy();
  }

  private constructionGoesOn(left: number): void {
    const home = CommonData.getBuildingInfo();
    // The home of a friend says nothing of what is under way in the own one.
    if (this.saveId || !home) return;
    home.LeftTime = left - MARGIN;
    this.show_freeSpeed(home.BuildId);
  }

  private constructionEnds(): void {
    this.completeBulidingWay();
    if (this.saveId) Scut.send({ ActionId: 2045, Id: CommonData._defendUserId });
    else bringUpToDate(this);
  }

  /** The construction is finished, or buildings have risen at once. */
  private onAction2009(home: GameReplies[2009]): void {
    Scut.send({ ActionId: 2096 });
    if (home.IsShow === 0) this.showRisen(home);
    else this.completeBulidingWay();
    this.home?.updataNewWork(home);
  }

  private showRisen(home: BuildingInfo): void {
    const before = CommonData.getBuildingInfo();
    for (const { Id, Level } of home.Items) {
      if (before && Level > levelOf(before, Id)) this.showCompleBuildingEffect(Id);
    }
  }

  /** Opens the tools that make the construction faster. */
  open_prompt_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/testBuidingData', 'openUpSpeedLayer');
  }

  // Research

  /** `end` is a server time, 0 when nothing is being researched. */
  open_keji_scene(end: number): void {
    const centre = this.findBuilding(Building.researchCentre);
    if (!centre) return;
    const sign = this.researchSign.node;
    centre.at('sunSprite').active = end === 0 && Boolean(centre.need(cityItem).get_type()?.level);
    sign.active = end !== 0;
    if (end === 0) return;
    this.place(sign, centre, 55);
    this.researchSign.initData(end);
  }

  set_new_Tech_time(end: number): void {
    this.open_keji_scene(end);
  }

  private onAction2218(): void {
    Scut.send({ ActionId: 2096 });
    AudioMng.running.playApgrade();
    this.researchSign.initData(CommonData.get_server_CurTime());
  }

  // What the player can do free, or collect

  /** Shows the mark over a building if there is something to offer. */
  show_freeSpeed(building: number): void {
    const mark = this.findBuilding(building)?.find('freeSpeed');
    const home = CommonData.getBuildingInfo();
    if (!mark || !home) return;
    const offer = offerAt(building, home, CommonData.get_server_CurTime());
    mark.active = offer !== null;
    mark.at('sprite2', Sprite).image = offer === 'help' ? 'Copy/ui_icon_qiuzhu' : 'Copy/ui_icon_mianfei';
  }

  onClickFreeSpeedUp(_button: Button, id: string): void {
    const home = CommonData.getBuildingInfo();
    if (!home) return;
    const offer = offerAt(Number(id), home, CommonData.get_server_CurTime());
    if (offer === 'help') {
      if (home.State === 1) this.askForHelp();
      home.State = 0;
    } else if (offer === 'construction') {
      home.LeftFreeTimeStamp = 0;
      this.constructionSign.stop();
      this.finish(Scut.send({ ActionId: 2009, TypeId: 0, IsShow: 1 }));
    } else if (offer === 'research') {
      home.LeftFreeTimeStamp2 = 0;
      this.finish(Scut.send({ ActionId: 2218 }));
    }
    this.show_freeSpeed(Number(id));
  }

  /** Help makes the construction faster. */
  private async askForHelp(): Promise<void> {
    await Scut.send({ ActionId: 2246 });
    if (this.exists) Scut.send({ ActionId: 2001 });
  }

  /** Whoever tells the player of a refusal: the town shows again how things stand. */
  private async finish(sending: Promise<{ ErrorCode: number }>): Promise<void> {
    const { ErrorCode } = await sending;
    if (ErrorCode !== 0 && this.exists) Scut.send({ ActionId: 2001 });
  }

  /** What the monsters have learnt waits in the camp: the mark leads there, once a visit. */
  go_to_wuli(): void {
    if (this.wasInCamp) return;
    this.wasInCamp = true;
    this.enterCamp(Building.camp);
  }

  private enterCamp(id: number): void {
    AudioMng.running.playopen();
    const entry = this.findBuilding(id)?.need(cityItem).get_type();
    if (!entry) return;
    CommonData._petWorkScene = entry;
    CommonData.onShowNextScene('petWorkScene');
  }

  // The town of a friend

  initCurrenScene(
    canHelp: boolean,
    canSpeedUp: boolean,
    construction: number,
    conqueror: RivalRecord | undefined,
    ...helpsInCamps: number[]
  ): void {
    this.saveId = construction;
    this.jsButton.interactable = false;
    const camps = CAMPS.filter((_camp, index) => canHelp && helpsInCamps[index]);
    this.campsToHelp = camps.filter((camp) => !canSpeedUp || camp !== construction);
    for (const node of this.cityList) {
      const building = node.get(cityItem);
      if (!building) continue;
      const id = Number(node.name);
      const isConquered = id === Building.mainCity && conqueror !== undefined;
      if (isConquered) building.initHostData(conqueror);
      const canBeFaster = canSpeedUp && id === construction;
      const mark = node.at('helpingSprite');
      mark.active = !isConquered && (canBeFaster || camps.includes(id));
      mark.x = canBeFaster ? BESIDE_SIGN : 0;
      mark.at('ui_bg104_2/icon', Sprite).image = this.helpingSpriteFrame[canBeFaster ? 1 : 0] ?? '';
    }
  }

  /** Helps the friend with what a mark has offered. Where that is refused, the mark comes back. */
  async onClickHelp({ node }: Button, id: string): Promise<void> {
    AudioMng.running.playButton();
    node.active = false;
    const friend = CommonData._defendUserId;
    const { ErrorCode } = this.campsToHelp.includes(Number(id))
      ? await Scut.send({ ActionId: 2046, FriendId: friend, Id: Number(id) })
      : await Scut.send({ ActionId: 2047, Id: friend });
    if (ErrorCode !== 0 && this.exists && friend === CommonData._defendUserId) node.active = true;
  }

  private place(node: Node, above: Node, y: number): void {
    const { x, y: foot } = above.toWorld();
    const place = this.node.fromWorld(x, foot);
    node.moveTo(place.x, place.y + y);
  }

  /** None where the town is that of a friend. */
  private get home(): Home_scene | null {
    return scenes.running.at('Canvas').get<Home_scene>('Home_scene');
  }
}
