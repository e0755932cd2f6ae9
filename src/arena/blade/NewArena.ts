import { Component, type Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import { Sale } from '../../core/common/Sale';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { BattleResultReply, PlayerRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { celebrateElsewhere } from '../../ui/rewards/celebrate';
import { bladeArenaBattle } from '../bladeArena.battle';
import type { bladeNode } from './bladeNode';
import type { jjcpersonalInfoLayer } from './jjcpersonalInfoLayer';

const BAR = 'prefabs/headBarTemplate1';
const FORMATION = 'prefabs/newBuzheng';

/** Requests that both arenas know are about this one. */
const Type = 1;

/**
 * The blade arena: a menu of its modes, and the page on which the player fights for his place. All that changes
 * something on the server is asked here.
 */
export class NewArena extends Component {
  /** The menu. Either that or the page shows. */
  MinNode!: Node;
  bladeNode!: bladeNode;
  personalInfoNode!: jjcpersonalInfoLayer;

  /** Of a mode, or of a team against a rival or to defend the place: the last one that was asked for opens. */
  private readonly choices = new Latest();
  private readonly fights = new OneAtATime();
  /** Another rival may stand in the place of the one who has just been beaten. */
  private readonly sweeps = new OneAtATime(DOUBLE_TAP);
  /** However the page has asked how things stand, the answer to the last question counts. */
  private readonly looks = new Latest();
  private lastLook = Promise.resolve(false);
  readonly tries = new Sale(
    () => this.bladeNode.knownTries,
    () => this.look(),
  );

  override onLoad(): void {
    AudioMng.running.playMusic();
    this.eventHttp();
    const player = CommonData.getPlayerInfo();
    if (player) KovData.panelLoadFunc(this, BAR, 'refreshList', player);
    // Whatever the server says, there is a way back.
    KovData.panelLoadFunc(this, BAR, '_setClickFunc', null);
    if (!CommonData.getBladeScene()) return;
    CommonData.setBladeScene(false);
    this.show_daofeng();
    this.enter();
  }

  /** Whoever goes to the shop comes back to the same page. */
  override onDestroy(): void {
    const isInside = this.bladeNode.node.active;
    if (isInside && CommonData.getNextScene() === 'NewShopScene') CommonData.setBladeScene(true);
  }

  // The menu

  onClickDF(): void {
    AudioMng.running.playButton();
    this.enter();
  }

  onClickLMSD(): void {
    this.show_Min();
    toast(this, phrase('AutoTrans.D3e36428'));
  }

  show_Min(): void {
    this.MinNode.active = true;
    this.bladeNode.node.active = false;
    this.personalInfoNode.node.active = false;
    this.choices.forget();
  }

  show_daofeng(): void {
    this.MinNode.active = false;
    this.bladeNode.node.active = true;
  }

  // The player's place

  private enter(): void {
    const isChosen = this.choices.begin();
    this.look(true, () => {
      if (isChosen()) this.show_daofeng();
    });
  }

  /** Brings the page up to date. A player who has left it meanwhile stays where he is. */
  refresh(): void {
    this.look();
  }

  /** The same, at a moment when the player may be doing something else. */
  lookAgain(): Promise<boolean> {
    return this.look(false);
  }

  /** Says whether the page is up to date then. */
  private look(isAwaited = true, open = (): void => {}): Promise<boolean> {
    this.lastLook = this.askAndShow(isAwaited, open);
    return this.lastLook;
  }

  private async askAndShow(isAwaited: boolean, open: () => void): Promise<boolean> {
    if (!this.exists) return false;
    const isLatest = this.looks.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2237 }, { isAwaited });
    if (ErrorCode !== 0 || !this.exists) return false;
    open();
    if (!isLatest()) return this.lastLook;
    this.showPlayer(Data.Player);
    const { bladeNode } = this;
    if (!bladeNode.node.active) return true;
    if (isAwaited) bladeNode.initData(Data);
    else bladeNode.refill(Data);
    return true;
  }

  // Rivals

  /** Lets the player choose a team against a rival, unless the fight with another one is about to begin. */
  async challenge(rival: number): Promise<void> {
    if (this.fights.isBusy) return;
    const isLatest = this.choices.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2118, Id: rival, Type });
    if (!this.exists || !isLatest()) return;
    if (ErrorCode !== 0) {
      this.refresh();
      return;
    }
    KovData.panelLoadFunc(this, FORMATION, 'initData', Data, false, bladeArenaBattle);
    KovData.panelLoadFunc(this, FORMATION, 'setCallBack', (ids) => {
      this.fights.run(() => this.fight(rival, Data.BattleId, ids));
    });
    // That of the defending team may still be there.
    KovData.panelLoadFunc(this, FORMATION, 'setZhangliCallBack', () => {});
  }

  private async fight(Id: number, BattleId: number | undefined, ids: readonly number[]): Promise<void> {
    // All rivals here count as players.
    const IsNPC = 0;
    const MIds = JSON.stringify(ids);
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2119, Id, IsNPC, MIds, Type, BattleId });
    if (!this.exists) return;
    if (ErrorCode !== 0) {
      this.refresh();
      return;
    }
    CommonData.setBattleData(Data);
    CommonData.setBattleType(bladeArenaBattle.type);
    Object.assign(CommonData, { _defendInJJC: Id, _ifNpcInJJC: IsNPC });
    Object.assign(CommonData, { _defendUserId: Id, _IsNPC: IsNPC, _PVPId: Data.PVPId });
    CommonData.onNewShowNextScene('Battle');
  }

  /** Beats a rival who stands behind the player. */
  sweep(rival: number): void {
    this.sweeps.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2123, Id: rival });
      if (ErrorCode === 0) {
        const victory = Data as BattleResultReply;
        this.showPlayer(victory.player);
        celebrateElsewhere(this, victory.GetGoods ?? [], victory);
        if (this.exists) KovData.panelLoadFunc(this, 'prefabs/rankWinBox', 'open', victory);
      }
      this.refresh();
    });
  }

  /** Buys one more try, the n-th today. */
  buyTry(purchase: number): void {
    this.tries.buy(async () => {
      const reply = await Scut.ask({ ActionId: 2235, Type });
      if (reply.ErrorCode !== 0 || !this.exists) return reply;
      this.bladeNode.countPurchase(purchase, reply.Data.LeftCount);
      // The diamonds have changed too.
      this.refresh();
      return reply;
    });
  }

  // The team that defends the player's place

  chooseDefence(): void {
    const isLatest = this.choices.begin();
    Scut.send({ ActionId: 2203, Type }, (team) => {
      if (!this.exists || !isLatest()) return;
      KovData.panelLoadFunc(this, FORMATION, 'initData', team, true);
      KovData.panelLoadFunc(this, FORMATION, 'setCallBack', (ids) => this.saveDefence(ids));
      KovData.panelLoadFunc(this, FORMATION, 'setZhangliCallBack', (power) => this.bladeNode.updateCE(power));
    });
  }

  private async saveDefence(ids: readonly number[]): Promise<void> {
    const { ErrorCode } = await Scut.ask({ ActionId: 2204, MIds: JSON.stringify(ids), Type });
    if (!this.exists) return;
    if (ErrorCode === 0) toast(this, phrase('RankingScene.bc'));
    this.refresh();
  }

  // What the panels of the page ask for

  private eventHttp(): void {
    Scut.events.add(2076, (reply) => {
      if (this.bladeNode.node.active) this.personalInfoNode.initData(reply);
    });
    Scut.events.add(2038, () => toast(this, phrase('RankingScene.ts3')));
  }

  private showPlayer(player: PlayerRecord | undefined): void {
    if (!player) return;
    if (this.exists) KovData.panelLoadFunc(this, BAR, 'refresh', player);
    else CommonData.setPlayerInfo(player);
  }
}
