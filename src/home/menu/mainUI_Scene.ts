import {
  Align,
  Component,
  type Node,
  type Prefab,
  platform,
  resources,
  type SceneName,
  scenes,
  screen,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { loadNode } from '../../core/common/loadNode';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { ChatContact, PlayerRecord, RedItems } from '../../core/records';
import { allRows } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { MiddleChatInfo } from '../../social/chat/MiddleChatInfo';
import { msgLayer } from '../../social/chat/msgLayer';
import { phrase } from '../../texts/phrases';
import { Feature } from './features';
import { type MXBtnItem, menuRow } from './MXBtnItem';
import type { MenuButtonRow } from './records';
import { slidingBtnNode } from './slidingBtnNode';
import { upBtnItem } from './upBtnItem';

declare module '../../core/panels' {
  interface Panels {
    mainUI_Scene: mainUI_Scene;
  }
}

/** The `visibleState` of the buttons that a scene goes without. */
const absentIn: Partial<Record<string, number>> = { NewLegionGround: 2, Home_tribal_scene: 3 };

/** The `kinds` of the buttons, which say where they stand. */
const Kind = { drawer: 1, own: 6 } as const;

type Place = [path: string, prefab: 'bottomBtnItem' | 'upBtnItem' | 'MXBtnItem' | 'MXBtnItem2'];

/** Where on the overlay the buttons of each other kind stand, and what they are made from. */
const places: Record<number, Place> = {
  2: ['rightLayout', 'upBtnItem'],
  3: ['rightButton/layout', 'upBtnItem'],
  4: ['allButton/layout', 'bottomBtnItem'],
  5: ['leftBtnLayout', 'MXBtnItem'],
};

/** The same for buttons with a place of their own, by their `gotoScene`. */
const ownPlaces: Record<number, Place> = {
  [Feature.adventure]: ['allButton/layout1', 'MXBtnItem'],
  [Feature.mail]: ['leftLayout', 'MXBtnItem2'],
  [Feature.home]: ['allButton/layout2', 'MXBtnItem'],
  29: ['allButton/layout1', 'MXBtnItem'],
  [Feature.warMap]: ['allButton/layout2', 'MXBtnItem'],
};

const containers = [...Object.values(places), ...Object.values(ownPlaces)];

/** What each button opens, by its `gotoScene`. */
const features: Partial<Record<number, (menu: mainUI_Scene, eventTime?: string) => void>> = {
  [Feature.adventure]: (menu) => menu.open_adventure_scene(),
  [Feature.monsters]: (menu) => menu.open_pet_scene(),
  [Feature.friends]: (menu) => menu.open_good_friend_scene(),
  [Feature.draw]: (menu) => menu.open_choujian_scene(),
  [Feature.achievements]: (menu) => menu.open_achieve_scene(),
  [Feature.encyclopediaBox]: (menu) => menu.open_pokedex_box(),
  [Feature.defence]: (menu) => menu.open_tower_secen(),
  [Feature.activities]: (menu) => menu.open_activityCenter_Scene(),
  [Feature.signIn]: (menu) => menu.open_qiandao_Scene(),
  [Feature.firstRecharge]: (menu) => menu.open_shouchong_Scene(),
  [Feature.mail]: (menu) => menu.open_mail_Scene(),
  [Feature.rankings]: (menu) => menu.open_rank_secen(),
  [Feature.legion]: (menu) => menu.open_association_scene(),
  [Feature.dates]: (menu) => KovData.panelLoadFunc(menu, 'prefabs/yuehuiActivity', null),
  [Feature.more]: (menu) => KovData.panelLoadFunc(menu, 'prefabs/moreMoreLayer', null),
  [Feature.chat]: (menu) => menu.openChat(),
  [Feature.bag]: () => CommonData.onNewShowNextScene('BagScene'),
  [Feature.topUp]: (menu) => menu.open_activityCenter_Scene(6),
  [Feature.littlePacks]: (menu) => menu.open_activityCenter_Scene(7),
  [Feature.bargains]: (menu) => menu.open_activityCenter_Scene(9),
  [Feature.missions]: (menu) => menu.open_mission_scene(),
  [Feature.welfare]: (menu) => Scut.sendFrom(menu, { ActionId: 2081 }),
  [Feature.funds]: (menu) => Scut.sendFrom(menu, { ActionId: 2085 }),
  [Feature.home]: () => CommonData.onNewShowNextScene('Home_tribal_scene'),
  [Feature.warMap]: (menu) => menu.open_NewLegionGround(),
  [Feature.encyclopedia]: (menu) => Scut.sendFrom(menu, { ActionId: 2266 }),
  [Feature.event]: (menu, eventTime) => KovData.panelLoadFunc(menu, 'prefabs/huodLayer', null, eventTime),
};

/** iPhones of this shape have a notch at one side, and the menu keeps away from it. */
const NOTCHED = 2436 / 1125;
const NOTCH = 50;

/**
 * The way to all features, laid over the town and the war map. Those scenes hand it what the server tells about the
 * player and his news, and answer what it asks the server (`answerMenu`).
 */
export class mainUI_Scene extends Component {
  /** The pictures of its buttons, which come in when the server has told the news. */
  static needs(): string[] {
    const paths = allRows('homeBtnData').map((row) => `ui_SeneBtn/${row.pic}`);
    return paths.filter((path) => resources.has(path));
  }

  bottomBtnItem!: Prefab;
  upBtnItem!: Prefab;
  MXBtnItem!: Prefab;
  MXBtnItem2!: Prefab;
  /** The developers' console. */
  GMCode!: Node;

  /** The buttons that are told of news. While there are none, the menu is still to be built. */
  private _HomeBtn: MXBtnItem[] = [];

  override onLoad(): void {
    this.GMCode.active = CommonData.getIsTest();
  }

  async initData({ Player, RedItems }: { Player: PlayerRecord | null; RedItems: RedItems }): Promise<void> {
    if (!Player) return;
    // He may have received something since the menu was asked for.
    this.up_playerInfomation(CommonData.getPlayerInfo() ?? Player);
    const overlay = await this.loadOverlay();
    if (overlay) this.create_HomeBtn(overlay, Player.Level, RedItems);
  }

  up_playerInfomation(player: PlayerRecord): void {
    KovData.panelLoadFunc(this, 'prefabs/playerInfomationForMain', null, player);
  }

  // The buttons

  private create_HomeBtn(overlay: Node, level: number, news: RedItems): void {
    if (this._HomeBtn.length === 0) this.build(overlay, level, news);
    this.show_s_red(overlay, news);
  }

  /** Happens once: what a new level brings is there in the next scene. */
  private build(overlay: Node, level: number, news: RedItems): void {
    const drawer = overlay.at('slidingBtnNode', slidingBtnNode);
    drawer.removeAllChild();
    for (const [path] of containers) overlay.at(path).destroyChildren();
    for (const row of rowsFor(level)) {
      const button =
        row.kinds === Kind.drawer ? drawer.getAddBtn(row.gotoScene, news) : this.add(overlay, row, news);
      if (!button) continue;
      button.set_finish_fun((feature, eventTime) => this.go_scene_method(feature, eventTime));
      this._HomeBtn.push(button);
    }
    overlay.at('allButton/msgLayer').need(msgLayer).initData();
  }

  private add(overlay: Node, row: MenuButtonRow, news: RedItems): MXBtnItem | null {
    const place = row.kinds === Kind.own ? ownPlaces[row.gotoScene] : places[row.kinds];
    if (!place) return null;
    const [path, prefab] = place;
    const button = this[prefab].create().need<MXBtnItem>('MXBtnItem');
    overlay.at(path).add(button.node);
    button.init(row.gotoScene, news);
    if (button instanceof upBtnItem && row.gotoScene === Feature.firstRecharge)
      button.updateBg('ui_SeneBtn/JT_Z');
    return button;
  }

  private show_s_red(overlay: Node, news: RedItems): void {
    overlay.at('NewFuncIntro/sprite').active = news.MainOpen;
    for (const button of this._HomeBtn) button.updateRed(news);
    overlay.at('slidingBtnNode', slidingBtnNode).set_redData();
  }

  private async loadOverlay(): Promise<Node | null> {
    const overlay = await dymaicLoader.instance.load('prefabs/UI_scene', this);
    if (overlay && isBesideNotch()) {
      const edges = overlay.need(Align);
      Object.assign(edges, { left: NOTCH, right: NOTCH });
      edges.align();
    }
    return overlay;
  }

  // What they open

  go_scene_method(feature: number, eventTime?: string): void {
    Scut.send({ ActionId: 2121 });
    features[feature]?.(this, eventTime);
  }

  open_adventure_scene(): void {
    this.enter('newStateCopy');
  }

  open_pet_scene(): void {
    this.enter('NewPetScene');
  }

  open_good_friend_scene(): void {
    this.enter('NewGoodFirends');
  }

  open_choujian_scene(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/chouKa', null);
  }

  open_achieve_scene(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/achieveScene', 'open');
  }

  open_pokedex_box(): void {
    const box = this.panels._set_load_node_func('pokedexBox');
    if (box) box.active = true;
  }

  /** The team that defends the home, or on the war map the player's land there. */
  open_tower_secen(): void {
    const { name } = scenes.running;
    if (name === 'NewLegionGround') Scut.sendFrom(this, { ActionId: 2022, Type: 1 });
    else if (name === 'Home_tribal_scene') Scut.sendFrom(this, { ActionId: 2022 });
  }

  /** Begins with one of the activities, or with the first. */
  open_activityCenter_Scene(activity: number | null = null): void {
    CommonData._actCenterIndex = activity;
    this.enter('activityCenterScene');
  }

  open_qiandao_Scene(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/SignInforTheMonth', null);
  }

  open_shouchong_Scene(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/theFirstPunch', null);
  }

  open_mail_Scene(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/mailScene', null);
  }

  open_mission_scene(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/missionScene', 'open');
  }

  open_rank_secen(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/rankingScene', null);
  }

  open_association_scene(): void {
    const level = CommonData.getPlayerInfo()?.Level ?? 0;
    const needed = menuRow(Feature.legion)?.showlev ?? 0;
    if (level >= needed) this.enter('NewLegionScene');
    else toast(this, CommonData.replaceStr(phrase('Home_tribal_scene.ts15'), needed));
  }

  open_NewLegionGround(): void {
    if (CommonData.getPlayerInfo()?.GroupId) CommonData.onNewShowNextScene('NewLegionGround');
    else toast(this, phrase(['请先加入兵团!', '請先加入兵團!', 'Join a legion first!']));
  }

  // The chat

  async openChat(): Promise<void> {
    (await this.loadChat())?.openChat();
  }

  async open_siLiao_Layer(contacts: ChatContact[]): Promise<void> {
    (await this.loadChat())?.open_newPrivateChat(contacts);
  }

  private async loadChat(): Promise<MiddleChatInfo | undefined> {
    return (await this.loadOverlay())?.at('MiddleChatInfo', MiddleChatInfo);
  }

  private enter(scene: SceneName): void {
    AudioMng.running.playButton();
    CommonData.onNewShowNextScene(scene);
  }

  /** Those that the scene offers. */
  private get panels(): loadNode {
    return scenes.running.at('Canvas/loadNode', loadNode);
  }
}

/** The buttons that a player of this level has in the running scene, in their order. */
function rowsFor(level: number): MenuButtonRow[] {
  const absent = absentIn[scenes.running.name];
  return allRows('homeBtnData')
    .filter(({ showlev, visibleState }) => level >= showlev && visibleState !== absent)
    .sort((one, other) => one.position - other.position);
}

function isBesideNotch(): boolean {
  const isIPhone = platform.shell?.system === 'ios';
  return isIPhone && Math.abs(screen.width / screen.height - NOTCHED) < 0.01;
}
