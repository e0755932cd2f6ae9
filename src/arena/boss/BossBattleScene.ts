import {
  type Button,
  Component,
  clock,
  type DragonBones,
  type Label,
  type Node,
  type ProgressBar,
  random,
  type ScrollView,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { BattleData, BossDamageItem, BossEndInfo, BossLobbyInfo } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { type ListSettings, LongList } from '../../ui/lists/LongList';
import { coolDownText } from '../cool-down';
import { worldBossBattle } from '../worldBoss.battle';
import { BossHit } from './BossHit';
import type { bossFinishBox } from './bossFinishBox';
import { bosshurtItem } from './bosshurtItem';
import { type BossTeamInfo, isBossGone } from './records';
import type { tfReward } from './tfReward';

declare module '#engine' {
  interface Scenes {
    BossBattle: true;
  }
}

/** What the lobby is called where a defeat leads back to it. */
const RETURN_CODE = 7;
const HELP = 13;
const COOL_DOWN = 60;
/** The lobby asks how the boss is every so many seconds. */
const LOOK_OUT = 60;

const State = { closed: 1, open: 2, over: 3 } as const;

/** This boss wears the skeleton of another one. */
const BORROWED: Record<number, number> = { 40002: 40003 };

/** The boss whom all players fight together, and who has hit him how hard. */
export class BossBattleScene extends Component implements ListSettings {
  // See `ListSettings`.
  spawnCount = 6;
  spacing = 5;
  bufferZone = 0;
  scrollView!: ScrollView;
  bosshurtItem!: Node;

  dragon!: DragonBones;
  bossLevel!: Label;
  bossName!: Label;
  bossDiss!: Label;
  gradeProgressBar!: ProgressBar;
  hurtPercent!: Label;
  Valiant!: Label;
  inWhichTime!: Label;

  /** The player's own damage, who struck last, and what stands there before anybody has. */
  ownerHurt!: Node;
  ownerHurtNo!: Node;
  lastHurt!: Node;
  lastHurtNo!: Node;

  shuaxin!: Button;
  shuxinLabel!: Label;
  tfReward!: tfReward;
  bossFinishBox!: bossFinishBox;

  private list: LongList | null = null;
  private ranking: BossDamageItem[] = [];
  private state = 0;
  private shownBoss = 0;
  /** When the player can challenge the boss again. */
  private ready = 0;
  private readonly questions = new OneAtATime();
  private readonly fights = new OneAtATime();

  override onLoad(): void {
    AudioMng.running.playMusic();
    this.showButton();
    this.enquire();
    this.every(LOOK_OUT, this.lookOut);
  }

  // The lobby

  /** One question at a time: an older answer would bring back a boss who has gone. */
  private enquire(how = {}): Promise<void> {
    return this.questions.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2132 }, how);
      if (ErrorCode === 0 && this.exists) this.showLobby(Data as BossLobbyInfo);
    });
  }

  private lookOut(): void {
    this.enquire({ isAwaited: false });
  }

  private showLobby(lobby: BossLobbyInfo): void {
    const { CurBossHpRatio, Valiant, State: state } = lobby;
    this.Valiant.text = Valiant;
    this.gradeProgressBar.progress = CurBossHpRatio / 100;
    this.gradeProgressBar.node.at('bar').active = CurBossHpRatio > 0;
    this.hurtPercent.text = `${CurBossHpRatio.toFixed(2)}%`;
    this.state = state;
    this.showState();
    this.showBoss(lobby);
    this.showRanking(lobby);
    this.tellEnd();
  }

  private showState(): void {
    const { closed, open, over } = State;
    if (this.state === closed) this.inWhichTime.text = phrase(OPENS);
    if (this.state === open) this.inWhichTime.text = phrase('WorldBoss.bstart');
    if (this.state === over) this.inWhichTime.text = phrase('WorldBoss.bend');
    this.showButton();
  }

  private showBoss({ CurBossId, Level }: BossLobbyInfo): void {
    const row = tables.MonsterData[CurBossId];
    this.bossLevel.text = `Lv.${Level}`;
    // He goes on with what he is at.
    if (!row || CurBossId === this.shownBoss) return;
    this.shownBoss = CurBossId;
    this.bossName.text = CommonData.set_lg_func(row.NameId);
    this.bossDiss.text = CommonData.set_lg_func(row.DesId);
    KovData._set_loader_dragonBones(
      this.dragon,
      `monster/${BORROWED[row.boneid] ?? row.boneid}`,
      'wait',
      true,
    );
  }

  private showRanking({ Item, EndUserId }: BossLobbyInfo): void {
    const own = Item.find(({ Type }) => Type === 1);
    const last = Item.find(({ UserId }) => UserId === EndUserId);
    this.ownerHurt.active = own !== undefined;
    this.ownerHurtNo.active = !own;
    this.lastHurt.active = last !== undefined;
    this.lastHurtNo.active = !last;
    if (own) this.ownerHurt.need(bosshurtItem).updataItem(0, own);
    if (last) this.lastHurt.need(BossHit).showHit(last);
    this.ranking = Item;
    this.list ??= new LongList(this, this.bosshurtItem, (row, index) => {
      row.need(bosshurtItem).updataItem(index, this.ranking[index]!);
    });
    this.list.show(Item.length);
  }

  /** After a fight that ended because the boss was gone. */
  private async tellEnd(): Promise<void> {
    const end = CommonData._ifBossDeath;
    if (!isBossGone(end)) return;
    CommonData._ifBossDeath = 0;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2137 });
    if (ErrorCode !== 0 || !this.exists) return;
    const ending = Data as BossEndInfo;
    if (ending.Item.length > 0) this.bossFinishBox.init(ending, end);
  }

  // The challenge

  async flash_scene(): Promise<void> {
    AudioMng.running.playButton();
    this.ready = clock.time + COOL_DOWN;
    this.showButton();
    this.every(1, this.showButton);
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2130 });
    if (!this.exists) return;
    if (ErrorCode === 0) this.chooseTeam(Data);
    else this.enquire();
  }

  private showButton(): void {
    const left = Math.ceil(this.ready - clock.time);
    if (left <= 0) this.stopTimer(this.showButton);
    this.shuxinLabel.text = left > 0 ? coolDownText(left) : phrase('WorldBoss.br');
    this.shuaxin.interactable = left <= 0 && this.state === State.open;
  }

  private chooseTeam(team: BossTeamInfo): void {
    const { Pets, SaveList, RoundItems, IsYb, Name, HeadId, Level } = team;
    CommonData._losebgScene = RETURN_CODE;
    const picker = 'prefabs/rowNewOpinion';
    KovData.panelLoadFunc(this, picker, 'initContent2', Pets, SaveList, RoundItems, false, true, IsYb);
    const head = HeadId ? `head/monster_head${HeadId}` : '';
    KovData.panelLoadFunc(this, picker, 'enemyBattleEffectiveness', Name, head, Level, team);
    KovData.panelLoadFunc(this, picker, 'set_gotoFighting_fun', (ids) => this.fight(ids));
  }

  private fight(ids: readonly number[]): Promise<void> {
    return this.fights.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2131, MIds: JSON.stringify(ids) });
      if (!this.exists) return;
      if (ErrorCode === 0) this.onBattle(Data as BattleData);
      else this.enquire();
    });
  }

  private onBattle(battle: BattleData): void {
    CommonData.setBattleType(worldBossBattle.type);
    CommonData.setBattleData(battle);
    CommonData.onShowNextScene('Battle');
  }

  // The buttons around it

  open_tfreward(): void {
    this.tfReward.node.active = true;
    this.tfReward.win_or_lose();
    this.tfReward.winClickButton();
  }

  open_info_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, HELP);
  }

  go_shop(): void {
    AudioMng.running.playButton();
    CommonData.goToShop('general');
  }

  go_back(): void {
    AudioMng.running.playopen();
    CommonData.onShowNextScene('Home_tribal_scene');
  }

  async playMonsterAnimation(): Promise<void> {
    await this.dragon.play(random() < 0.5 ? 'wait' : 'attack');
    if (this.exists) this.dragon.play('wait', { loop: true });
  }
}

const OPENS = ['每天20:00开启', '每天20:00開啟', 'Comes daily at 20:00'] as const;
