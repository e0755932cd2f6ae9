import { type Button, Component, type DragonBones, Label, type Node, type Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { battleLand } from '../../core/battle-land';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { onNewDay } from '../../core/common/new-day';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Sale } from '../../core/common/Sale';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { GameReplies, ReplyRecord, RequestRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { offerTries } from '../../ui/boxes/offer-tries';
import type { headerSp } from '../../ui/cells/headerSp';
import { arenaBattle } from '../arena.battle';
import { coolDownText } from '../cool-down';
import { enemy } from './enemy';
import type { ArenaInfo, ArenaRival } from './records';

declare module '#engine' {
  interface Scenes {
    arena: true;
  }
}

/** What the arena is called where a defeat leads back to it, and among the main screens. */
const RETURN_CODE = 6;
const SCREEN_CODE = 8;

/** The row of `BuyCountData`. */
const TRIES = 4;

/** The short names of the tiers, from the first one up. */
export const TIERS = ['qt', 'by', 'hj', 'ha', 'wz'] as const;

/** Seconds until other rivals can be asked for again. */
const PAUSE = 180;

const effects = {
  up: { folder: 'allBones/jinjiTX', animation: 'jinji' },
  down: { folder: 'allBones/jiangjiTX', animation: 'jiangji' },
};

/** Four rivals to be beaten for points, which lead through five tiers. */
export class arenaScene extends Component {
  /** The line-up stands where the fight will be. */
  static needs = () => [battleLand(arenaBattle)];

  headerSp!: headerSp;
  lev!: Label;
  pointNow!: Label;
  ranking!: Label;
  arenaName!: Label;
  rangkingLogo!: Sprite;
  /** The emblems of the tiers. */
  frames: string[] = [];
  upScore!: Label;
  baseGift!: Label;
  leftCount!: Label;
  /** Sells tries when there are none left. */
  addCount!: Node;
  /** Power of the defending team. */
  zhandouli!: Label;
  longjingCount!: Label;
  shuaxin!: Button;
  shuxinLabel!: Label;
  texiao!: DragonBones;
  helpBtn!: Node;
  /** In the help: "qtUp", "byDown", "wzAward" and so on, where there is such a value. */
  helpTable!: Node;
  defensiveRecord!: Node;
  /** The cards of the rivals. */
  cards!: Node;

  private timeLeft = PAUSE;
  private bought = 0;
  /** Both a fight and the defending team are put together in the same dialog. */
  private readonly teams = new Latest();
  private readonly fights = new OneAtATime();
  private readonly sale = new Sale(
    () => `${this.bought} ${this.leftCount.text}`,
    () => this.lookAgain(true),
  );
  private readonly looks = new Latest();
  /** What was asked before a purchase no longer tells how many tries there are, and what the next one costs. */
  private readonly tries = new Latest();

  override onLoad(): void {
    AudioMng.running.playMusic();
    CommonData._shopScene = SCREEN_CODE;
    for (const card of this.cards.children) card.need(enemy).challenge = (rival) => this.challenge(rival);
    this.load();
    onNewDay(this, () => this.lookAgain());
  }

  /** Shows how things stand. The rivals stay, of whom the player may be choosing one. */
  private async lookAgain(isAwaited = false): Promise<boolean> {
    const areTriesLatest = this.tries.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2117 }, { isAwaited });
    if (ErrorCode !== 0 || !this.exists) return false;
    if (areTriesLatest()) {
      this.show(Data);
      this.showTries(Data);
    }
    return true;
  }

  private async load(): Promise<boolean> {
    const isLatest = this.looks.begin();
    const areTriesLatest = this.tries.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2117 });
    if (ErrorCode !== 0 || !this.exists || !isLatest()) return false;
    this.show(Data);
    for (const [at, card] of this.cards.children.entries()) card.need(enemy).init(Data.Items[at]);
    if (areTriesLatest()) this.showTries(Data);
    if (Data.DownLev) this.celebrate('down');
    if (Data.UpLev) this.celebrate('up');
    return true;
  }

  private show(info: ArenaInfo): void {
    const { Player, PVPLev } = info;
    CommonData.setPlayerInfo(Player);
    this.headerSp.initPhoto(Player);
    this.lev.text = `Lv.${Player.Level}`;
    this.pointNow.text = info.Point;
    this.ranking.text = info.Ranking;
    this.zhandouli.text = info.CE;
    this.longjingCount.text = Player.DragonCoin;
    this.showTier(PVPLev);
  }

  private showTries({ LeftCount, BuyCount }: ArenaInfo): void {
    this.leftCount.text = LeftCount;
    this.addCount.active = LeftCount === 0;
    this.bought = BuyCount;
  }

  private showTier(tier: number): void {
    const row = tables.arenaData[tier];
    this.arenaName.text = row ? CommonData.set_lg_func(row.arenaNameId) : '';
    this.rangkingLogo.image = this.frames[tier - 1] ?? '';
    // There is no way up from the last one.
    this.upScore.text = row?.upScore || '—';
    this.baseGift.text = row?.baseGift ?? '';
  }

  /** Shows once that the player has come to another tier. */
  private celebrate(way: 'up' | 'down'): void {
    const { folder, animation } = effects[way];
    this.texiao.node.active = true;
    KovData._set_loader_dragonBones_listen(this.texiao, folder, animation, () => {
      this.texiao.node.active = false;
    });
    Scut.ask({ ActionId: 2126, ...(way === 'up' ? { UpLev: 0 } : { DownLev: 0 }) }, { isAwaited: false });
  }

  // Other rivals

  async flash_scene(): Promise<void> {
    AudioMng.running.playButton();
    this.shuaxin.interactable = false;
    this.shuxinLabel.text = coolDownText(this.timeLeft);
    this.every(1, this.countDown);
    if (!(await this.load()) && this.exists) this.endPause();
  }

  private countDown(): void {
    this.timeLeft -= 1;
    if (this.timeLeft > 0) this.shuxinLabel.text = coolDownText(this.timeLeft);
    else this.endPause();
  }

  private endPause(): void {
    this.stopTimer(this.countDown);
    this.timeLeft = PAUSE;
    this.shuaxin.interactable = true;
    this.shuxinLabel.text = phrase('RankingScene.sx');
  }

  // Fights

  private async challenge({ UserId: Id, IsNPC }: ArenaRival): Promise<void> {
    // Another rival would show while the fight with this one begins.
    if (this.fights.isBusy) return;
    CommonData._losebgScene = RETURN_CODE;
    CommonData._defendInJJC = Id;
    CommonData._ifNpcInJJC = IsNPC;
    const isLatest = this.teams.begin();
    const { ErrorCode, Data } = await this.ask({ ActionId: 2118, Id, IsNPC });
    if (ErrorCode !== 0 || !this.exists || !isLatest()) return;
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'initData', Data, false, arenaBattle);
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'setCallBack', (ids) => this.fight(Id, IsNPC, ids));
  }

  private fight(Id: number, IsNPC: number, ids: readonly number[]): void {
    this.fights.run(async () => {
      const MIds = JSON.stringify(ids);
      const { ErrorCode, Data } = await this.ask({ ActionId: 2119, Id, IsNPC, MIds });
      if (ErrorCode !== 0 || !this.exists) return;
      CommonData.setBattleData(Data);
      CommonData.setBattleType(arenaBattle.type);
      CommonData.setDefendUserId(Id);
      CommonData._IsNPC = IsNPC;
      CommonData._PVPId = Data.PVPId;
      CommonData.onShowNextScene('Battle');
    });
  }

  /** Where a fight is refused the tries may be used up. */
  private async ask<Action extends 2118 | 2119>(
    request: RequestRecord<Action>,
  ): Promise<ReplyRecord<GameReplies[Action]>> {
    const reply = await Scut.ask(request);
    if (reply.ErrorCode !== 0 && this.exists) this.lookAgain();
    return reply;
  }

  /** The team that others fight. */
  async goto_MosterDoubtful(): Promise<void> {
    AudioMng.running.playButton();
    CommonData._shopScene = SCREEN_CODE;
    const isLatest = this.teams.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2203 });
    if (ErrorCode !== 0 || !this.exists || !isLatest()) return;
    const powerOf = (ids: readonly number[]) =>
      Data.pets.reduce((sum, { Id, CE }) => sum + (ids.includes(Id) ? CE : 0), 0);
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'initData', Data, true);
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'setCallBack', (ids) => this.save(ids, powerOf(ids)));
  }

  private async save(ids: readonly number[], power: number): Promise<void> {
    const { ErrorCode } = await Scut.ask({ ActionId: 2204, MIds: JSON.stringify(ids) });
    if (ErrorCode !== 0 || !this.exists) return;
    this.zhandouli.text = power;
    toast(this, phrase('RankingScene.bc'));
  }

  // Tries

  add_Count(): void {
    AudioMng.running.playButton();
    const row = tables.BuyCountData[TRIES];
    if (!row) return;
    this.sale.offer(this, () => {
      // A new day may have brought some.
      if (this.addCount.active) offerTries(this, row, this.bought, () => this.buy());
    });
  }

  private buy(): void {
    this.sale.buy(async () => {
      const reply = await Scut.ask({ ActionId: 2136, Id: TRIES });
      if (reply.ErrorCode !== 0 || !this.exists) return reply;
      this.tries.forget();
      this.leftCount.text = reply.Data.LeftCount;
      this.addCount.active = false;
      return reply;
    });
  }

  // What else there is

  open_record(): void {
    AudioMng.running.playButton();
    this.defensiveRecord.active = true;
  }

  open_help_scene(): void {
    AudioMng.running.playButton();
    this.helpBtn.active = true;
    for (const [at, name] of TIERS.entries()) {
      const row = tables.arenaData[at + 1];
      const values = { Up: row?.upScore, Down: row?.downScore, Award: row?.baseGift };
      for (const [column, value] of Object.entries(values)) {
        const label = this.helpTable.find(name + column)?.get(Label);
        if (label) label.text = value ?? '';
      }
    }
  }

  close_help_scene(): void {
    AudioMng.running.playButton();
    this.helpBtn.active = false;
  }

  goto_shop(): void {
    AudioMng.running.playButton();
    CommonData._shopScene = SCREEN_CODE;
    CommonData.goToShop('blade');
  }

  goto_phb(): void {
    AudioMng.running.playButton();
    CommonData.onNewShowNextScene('RankingScene');
  }

  go_back(): void {
    AudioMng.running.playButton();
    CommonData._shopScene = 0;
    CommonData.onShowNextScene('Home_tribal_scene');
  }
}
