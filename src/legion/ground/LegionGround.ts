import { Component, copy, scenes, type Tile } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { onNewDay } from '../../core/common/new-day';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { LOST, NO_CODE } from '../../core/net/codes';
import { Scut } from '../../core/net/Scut';
import type { FormationData, GameReplies, PlayerRecord, RedItems } from '../../core/records';
import { toast } from '../../core/toast';
import { answerMenu } from '../../home/menu/replies';
import { MiddleChatInfo } from '../../social/chat/MiddleChatInfo';
import type { LegionMsgLayer } from '../../social/mail/LegionMsgLayer';
import { Tab } from '../../social/mail/tabs';
import { phrase } from '../../texts/phrases';
import type { LayerCommon } from '../../ui/boxes/LayerCommon';
import { refreshBars } from '../../ui/UIControls/bars';
import { legionBossBattle } from '../legionBoss.battle';
import type { bossInfoLayer } from './boss/bossInfoLayer';
import type { buffInfoLayer } from './buffs/buffInfoLayer';
import type { chooseBuffLayer } from './buffs/chooseBuffLayer';
import type { popItemLayer } from './buffs/popItemLayer';
import type { btUIScene } from './hud/btUIScene';
import type { LegionMap } from './map/LegionMap';
import type { campInfoLayer } from './popups/campInfoLayer';
import type { fightLayer } from './popups/fightLayer';
import type { mineInfoLayer } from './popups/mineInfoLayer';
import type { personalInfoLayer } from './popups/personalInfoLayer';
import type { portalLayer } from './portal/portalLayer';
import { type GatherTeams, type MinesItems, Side, Thing, type WarMapItem, type WarMapState } from './records';
import type { caiTeamLayer } from './teams/caiTeamLayer';
import type { TargetedTeams } from './teams/gather-teams';

/** Seconds in which a player reads why the map cannot be shown, before he is led out of it. */
const READING = 0.5;

/** Which teams the server is to tell of: all, one of them, those that could go to a mine. */
type TeamsOf = { TeamId?: number; x?: number; y?: number };

/** The war map of the legions. Its map and its panels ask for what the player does; all replies come here. */
export class LegionGround extends Component {
  legionMap!: LegionMap;
  fightLayer!: fightLayer;
  chooseBuffLayer!: chooseBuffLayer;
  mineInfoLayer!: mineInfoLayer;
  campInfoLayer!: campInfoLayer;
  personalInfoLayer!: personalInfoLayer;
  caiTeamLayer!: caiTeamLayer;
  portalLayer!: portalLayer;
  bossInfoLayer!: bossInfoLayer;
  LegionMsgLayer!: LegionMsgLayer;
  btUIScene!: btUIScene;
  buffInfoLayer!: buffInfoLayer;
  /** What pops out of a chest is a copy of it. */
  popItemLayer!: popItemLayer;

  /** The mine to which the player wants to send a team, and the tap that has led to it. */
  private minedata: (MinesItems & { tilePos: Tile; tap: Tile | null }) | null = null;
  /** Where the player has gone since the map was shown last. */
  private journey: 'portal' | 'city' | null = null;
  /** The popup about a tile, and what it has found there. */
  private visit: { popup: LayerCommon; tile: Tile; type: number; isRefused?: boolean } | null = null;
  /** The server has told what the teams do, and the news for the menu. */
  private knowsTeams = false;
  private readonly patience = new Patience();
  private readonly looks = new OneAtATime();
  private isLookDue = false;
  /** The last look has brought an answer that nobody can use. */
  private isBlind = false;
  private readonly states = new OneAtATime();
  private readonly refills = new Latest();
  private readonly battles = new OneAtATime();

  override onLoad(): void {
    this.hearMap();
    this.hearTiles();
    this.hearTeams();
    this.hearPanels();
    this.hearFailures();
    AudioMng.running.playMusic();
    this.legionMap.refresh = () => this.look();
    this.btUIScene.openMessages = () => this.openMessages();
    this.btUIScene.chosenMine = () => this.tappedMine;
    this.btUIScene.openTeam = (TeamId) => {
      this.set_Minedata_NUll();
      this.askForTeams({ TeamId });
    };
    this.askForMap();
    onNewDay(this, () => this.lookAtNews());
  }

  /** Missions and gifts wait behind the buttons of the menu again. */
  private async lookAtNews(): Promise<boolean> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2121 }, { isAwaited: false });
    if (ErrorCode === 0 && this.exists) Scut.events.trigger(2121, Data);
    return ErrorCode === 0;
  }

  /** The chat opens below the buttons, so they make room for it. */
  override update(): void {
    const chat = scenes.running.find('Canvas/loadNodeB/UI_scene/MiddleChatInfo')?.get(MiddleChatInfo);
    this.btUIScene.node.active = !chat?.isOpen;
  }

  readonly onClickBack = (): void => {
    CommonData.onShowNextScene('NewLegionScene');
  };

  // The map

  private hearMap(): void {
    const { legionMap } = this;
    Scut.events.add(2208, (state) => {
      legionMap.leave();
      this.journey = 'city';
      // It may lie on the ground that the player has left: here the same tile has something else.
      this.set_Minedata_NUll();
      if (!legionMap.things.isFighting) this.showMap(state);
    });
    Scut.events.add(2207, () => {
      legionMap.leave();
      this.journey = 'portal';
      this.portalLayer.node.active = false;
      this.set_Minedata_NUll();
      this.askForMap();
    });
  }

  /** A state that something has overtaken is dropped: the map looks again by itself. */
  private askForMap(): Promise<unknown> {
    const isTrue = this.legionMap.beginLook();
    return Scut.send({ ActionId: 2179 }, (state) => {
      if (isTrue()) this.showMap(state);
    });
  }

  private showMap(state: WarMapState): void {
    const { legionMap } = this;
    const isDriven = !this.journey && legionMap.isDrivenHome(state);
    const isElsewhere = this.journey === 'portal' || legionMap.isOtherLand(state);
    // Nothing tells of a mine on the land that the player has left.
    const mayBeBack = isElsewhere || this.hasLostMine(state);
    if (isElsewhere) this.set_Minedata_NUll();
    if (isElsewhere || isDriven) this.closeTiles();
    if (!legionMap._data) legionMap.initData(state);
    else if (isElsewhere) legionMap.changeGround(state);
    else legionMap.upDataMap(state, this.journey === 'city' || isDriven);
    this.journey = null;
    if (isDriven) {
      legionMap.leave();
      toast(this, phrase(['您被赶回了主城', '您被趕回了主城', 'You were driven back to the city']));
    }
    this.endVisit();
    this.showPlayer(state.Player);
    const isDue = !this.knowsTeams && this.patience.isOver(0);
    if (mayBeBack || isDue) this.askForStates();
    if (mayBeBack) this.caiTeamLayer.refresh();
  }

  /** Whether a team of the player has left its mine: others may have driven it out. */
  private hasLostMine({ Items }: WarMapState): boolean {
    const isOwn = ({ Type, State }: WarMapItem): boolean => Type === Thing.mine && State === Side.own;
    const known = this.legionMap._data?.Items.filter(isOwn) ?? [];
    return known.some(({ X, Y }) => !Items.some((item) => isOwn(item) && item.X === X && item.Y === Y));
  }

  /** Looks what has changed. Nobody waits for that. */
  private look(): void {
    // One that is still on its way may come from before the player's last step.
    this.isLookDue = true;
    this.looks.run(async () => {
      while (this.isLookDue && this.exists) await this.lookOnce();
    });
  }

  private async lookOnce(): Promise<void> {
    this.isLookDue = false;
    const isTrue = this.legionMap.beginLook();
    const look = { ActionId: 2179 } as const;
    const { ErrorCode, ErrorInfo, Data } = await Scut.ask(look, { isAwaited: false });
    const wasBlind = this.isBlind;
    this.isBlind = ErrorCode === NO_CODE;
    // What answers in the server's place, as a hotel's login, does so at every look. One word about it is enough.
    const isKnown = ErrorCode === LOST || (wasBlind && this.isBlind);
    if (ErrorCode !== 0 && !isKnown) Scut.events.showError(ErrorCode, ErrorInfo, Data, look.ActionId);
    if (ErrorCode === 0 && isTrue()) this.showMap(Data);
  }

  /** Also in the bar of an open window: a team that comes home brings something. */
  private showPlayer(player: PlayerRecord): void {
    refreshBars(player);
    KovData.panelLoadFunc(this, 'prefabs/playerInfomationForMain', null, player);
  }

  // What stands on tiles

  private hearTiles(): void {
    const { legionMap } = this;
    const { requests, things } = legionMap;
    requests.hear(2186, (monsters, tile) => {
      this.fightLayer.node.active = true;
      this.visit = { popup: this.fightLayer, tile, type: Thing.monster };
      this.fightLayer.initData(monsters, legionMap, tile);
    });
    requests.hear(2187, (fight, tile) => {
      this.fightLayer.node.active = false;
      things.setBattleResult(fight, tile);
    });
    requests.hear(2213, (fight, tile) => {
      this.closeGarrisons();
      things.setBattleResult(fight, tile);
    });
    requests.hear(2188, ({ GetGoods, Player }, tile) => {
      for (const [turn, goods] of GetGoods.entries()) {
        const item = copy(this.popItemLayer.node);
        item.active = true;
        this.popItemLayer.node.parent!.add(item);
        item.need<popItemLayer>('popItemLayer').initData(goods, turn);
      }
      this.showPlayer(Player);
      things.show_BoxSprite(tile);
    });
    requests.hear(2189, (offer, tile) => {
      this.chooseBuffLayer.node.active = true;
      this.chooseBuffLayer.initData(offer, legionMap, tile);
    });
    requests.hear(2190, (_data, tile) => {
      this.chooseBuffLayer.doAnifunc();
      things.setOpenBuffBoxResult(tile);
    });
    requests.hear(2191, (garrison, tile, item) => {
      const popup = item?.Type === Thing.player ? this.personalInfoLayer : this.campInfoLayer;
      popup.node.active = true;
      this.visit = { popup, tile, type: item?.Type ?? Thing.camp };
      popup.initData(garrison, legionMap, tile, item);
    });
    requests.hear(2192, (_data, tile) => {
      this.closeGarrisons();
      legionMap._IsSelf = true;
      legionMap.movePlayer(tile);
    });
    requests.hear(2193, (mine, tile, item) => {
      if (mine.Type === 1) {
        this.minedata = { ...mine, tilePos: tile, tap: things._curWorkTile };
        this.askForTeams({ x: tile.x, y: tile.y });
        return;
      }
      this.mineInfoLayer.node.active = true;
      this.mineInfoLayer.initData(mine, item);
    });
  }

  /** After a refusal what was found there may be gone. */
  private endVisit(): void {
    if (!this.visit?.isRefused) return;
    const { popup, tile, type } = this.visit;
    if (this.legionMap.things.itemOn(tile)?.Type !== type) popup.node.active = false;
  }

  /** The player is elsewhere by now, and can do nothing there. */
  private closeTiles(): void {
    const { fightLayer, chooseBuffLayer, portalLayer, legionMap } = this;
    this.closeGarrisons();
    for (const popup of [fightLayer, chooseBuffLayer, portalLayer, legionMap.things.infoLayer]) {
      popup.node.active = false;
    }
  }

  private closeGarrisons(): void {
    this.campInfoLayer.node.active = false;
    this.personalInfoLayer.node.active = false;
  }

  // Teams that gather

  private hearTeams(): void {
    const { caiTeamLayer } = this;
    caiTeamLayer.requests.refresh = (TeamId) => this.refillTeams({ TeamId, ...this.mineTile }, false);
    caiTeamLayer.requests.correct = (TeamId) => this.showMove({ TeamId, ...this.mineTile });
    Scut.events.add(2181, (teams) => this.openTeams(teams));
    Scut.events.add(2182, (candidates) => {
      const TeamId = candidates.Result;
      if (TeamId > 0) caiTeamLayer.follow(this.refillTeams({ TeamId, ...this.mineTile }));
      else if (caiTeamLayer.node.active) caiTeamLayer.openMonsterList(candidates);
    });
    Scut.events.add(2183, ({ TeamId }) => {
      caiTeamLayer.follow(this.refillTeams({ TeamId, ...this.mineTile }));
    });
    Scut.events.add(2185, () => this.refillTeams(this.tappedMine));
    Scut.events.add(2184, ({ TeamId }) => {
      this.legionMap.countDeed();
      caiTeamLayer.follow(Promise.all([this.askForMap(), this.showMove({ TeamId, ...this.tappedMine })]));
    });
    Scut.events.add(2209, ({ TeamId }) => {
      this.set_Minedata_NUll();
      caiTeamLayer.follow(this.showMove({ TeamId }));
    });
    Scut.events.add(2197, ({ TeamItems, Player, RedItems }) => {
      this.knowsTeams = true;
      this.btUIScene.showLeftBtns({ TeamItems });
      this.showPlayer(Player);
      if (RedItems) this.showMenu(Player, RedItems);
      else this.lookAtNews();
    });
  }

  private set_Minedata_NUll(): void {
    this.minedata = null;
  }

  private get mineTile(): TeamsOf {
    const { x, y } = this.minedata?.tilePos ?? {};
    return x === undefined ? {} : { x, y };
  }

  /** The same while nothing else was tapped since. How much teams can carry depends on what it holds. */
  private get tappedMine(): TeamsOf {
    return this.minedata?.tap === this.legionMap.things._curWorkTile ? this.mineTile : {};
  }

  /** Until an answer comes, each state of the map reminds of it. */
  private askForStates(): void {
    if (!this.exists) return;
    this.knowsTeams = false;
    this.states.run(() => Scut.send({ ActionId: 2197 }));
  }

  /** What was asked for another mine does not count any more: a team would go to this one in its place. */
  private askForTeams(which: TeamsOf): void {
    const isNewest = this.refills.begin();
    Scut.send({ ActionId: 2181, ...which }, (teams) => {
      if (this.exists && isNewest()) this.openTeams(teams);
    });
  }

  private openTeams(teams: GatherTeams): void {
    this.caiTeamLayer.node.active = true;
    this.caiTeamLayer.initData(this.withMine(teams));
  }

  /** A team has set out, or is back. */
  private showMove(which: TeamsOf): Promise<void> {
    this.askForStates();
    return this.refillTeams(which);
  }

  /** Brings the window up to date, as long as the player looks at it. */
  private async refillTeams(which: TeamsOf, isAwaited = true): Promise<void> {
    const isOpen = (): boolean => this.exists && this.caiTeamLayer.node.active;
    if (!isOpen()) return;
    const isNewest = this.refills.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2181, ...which }, { isAwaited });
    if (ErrorCode === 0 && isOpen() && isNewest()) this.caiTeamLayer.updataLayer(this.withMine(Data));
  }

  /** Tells where idle teams could go: to the mine that the player has chosen, unless he has tapped elsewhere since. */
  private withMine(teams: GatherTeams): TargetedTeams {
    const { minedata } = this;
    if (!minedata) return teams;
    const { tap, tilePos } = minedata;
    if (teams.MinesItems && !Array.isArray(teams.MinesItems)) {
      return { ...teams, MinesItems: { ...teams.MinesItems, tilePos } };
    }
    return tap === this.legionMap.things._curWorkTile ? { ...teams, MinesItems: minedata } : teams;
  }

  // Other panels

  private hearPanels(): void {
    answerMenu(this, 1);
    Scut.events.add(2121, (news) => {
      const { GroupInvite } = news as RedItems;
      this.showMenu(CommonData.getPlayerInfo(), news as RedItems);
      KovData.panelLoadFunc(this, 'prefabs/groupInvite', 'open', GroupInvite);
    });
    Scut.events.add(2206, (legions) => this.openPortal(legions));
    Scut.events.add(2211, (legions) => {
      if (this.portalLayer.node.active) this.portalLayer.upDataLayer(legions);
      else this.openPortal(legions);
    });
    Scut.events.add(2210, (buffs) => {
      this.buffInfoLayer.node.active = true;
      this.buffInfoLayer.initData(buffs);
    });
    Scut.events.add(2194, (boss) => {
      this.bossInfoLayer.node.active = true;
      this.bossInfoLayer.initData(boss);
    });
    Scut.events.add(2066, (team) => this.chooseAgainstBoss(team));
  }

  private openMessages(): void {
    const { LegionMsgLayer: messages } = this;
    const popup = messages.node.parent!;
    popup.active = true;
    messages.closing = () => {
      popup.active = false;
      Scut.send({ ActionId: 2121 });
    };
    messages.set_page(Tab.monsters);
  }

  private showMenu(Player: PlayerRecord | null, RedItems: RedItems): void {
    this.btUIScene.show_Btn_HongDian({ MailRed: RedItems.HasNewMail });
    KovData.panelLoadFunc(this, 'prefabs/mainUI_Scene', null, { Player, RedItems });
  }

  private openPortal(legions: GameReplies[2206]): void {
    this.portalLayer.node.active = true;
    this.portalLayer.initData(legions);
  }

  // The boss

  private chooseAgainstBoss(team: FormationData): void {
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'initData', team);
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'setCallBack', (ids) => {
      this.battles.run(() => this.fightBoss(ids));
    });
  }

  private async fightBoss(ids: readonly number[]): Promise<void> {
    const tile = this.legionMap.getObjectTilePos('boss');
    if (!tile) return;
    const MIds = JSON.stringify(ids);
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2195, X: tile.x, Y: tile.y, MIds });
    if (ErrorCode !== 0 || !this.exists) return;
    CommonData.setBattleType(legionBossBattle.type);
    CommonData.setZhudiBossPos(tile);
    CommonData.setBattleData(Data);
    CommonData.onShowNextScene('Battle');
  }

  // Refusals

  private hearFailures(): void {
    Scut.events.addErrorShow((code, why, _data, action) => {
      toast(this, why);
      if (action === 2190) this.chooseBuffLayer.node.active = false;
      if (this.visit && [2187, 2192, 2213].includes(action)) this.visit.isRefused = true;
      // A reply that could not be read is no refusal: the next one may be better.
      if (code === NO_CODE) return;
      if (action === 2179) this.after(READING, this.onClickBack);
      // He has fallen or left meanwhile.
      if (action === 2066 || action === 2195) this.bossInfoLayer.node.active = false;
    }, this);
  }
}
