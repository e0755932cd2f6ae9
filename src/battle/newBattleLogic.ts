import { animate, by, Component, Node, type Prefab, react, type Spine, type Sprite, to } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { ask, withdraw } from '../core/ask';
import { battleLand } from '../core/battle-land';
import { type BattleKind, battleKind, type Ending, type HpEntry } from '../core/battles';
import { CommonData } from '../core/CommonData';
import type { BattleMonsterData } from '../core/CommonData/state';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';
import type { ConstantName } from '../core/tables/rows';
import { phrase } from '../texts/phrases';
import { newMonsterPrefab, TICK } from './actor/newMonsterPrefab';
import { BattleBuffMng } from './buffs/BattleBuffMng';
import { BattleBuffTextMng } from './buffs/BattleBuffTextMng';
import type { AutoBtn } from './display/AutoBtn';
import type { BattleHeader } from './display/BattleHeader';
import type { battleTipDlg } from './display/battleTipDlg';
import type { newControlNode } from './display/newControlNode';
import { newMonsterSkillHeaderMng } from './display/newMonsterSkillHeaderMng';
import type { TimeScalBtn } from './display/TimeScalBtn';
import { DoSkillEffectMng } from './effects/DoSkillEffectMng';
import { HpLabelManager } from './effects/HpLabelManager';
import { JidaNodeManager } from './effects/JidaNodeManager';
import type { ShanAni } from './effects/ShanAni';
import { YinyiNodeMng } from './effects/YinyiNodeMng';
import { Energy, nextCaster } from './energy';
import type { Battle } from './interfaces';
import { inLine, readLineUp, tutorialHelper } from './line-up';
import { ATTACKTYPE } from './records';
import { BattleHolySkillsMng } from './relics/BattleHolySkills';
import { HolySkillEffectMng } from './relics/HolySkillEffectMng';
import { BattleResult } from './result';
import { BattleSkeletons } from './skeletons';

/** Seconds on the clock when a battle begins. */
const BATTLE_SECONDS = 90;

/** So much nearer to the player stands each unit than the one before it, so that those who fight on one spot can all be seen. */
const ROW = 22;

/** What every unit does in a tick. An error of one does not stop the others. */
const ACT = [(actor: newMonsterPrefab) => actor.onHeroUpdate()];

/** By which the sum of frames may fall short. */
const TRACE = 1e-6;

/** On the field, what lies above all units begins here. */
const EFFECTS = 1000;

/** Plays a battle, from the walk onto the field to the way back. Stands on the node "Game". */
export class newBattleLogic extends Component implements Battle {
  static needs = () => [battleLand(battleKind(CommonData._BattleType))];

  // The scene
  beginPos!: Node;
  endPos!: Node;
  gridLength = 10;
  land!: Sprite;
  field!: Node;
  doStarSkillBg!: Node;
  skillHeadBg!: Node;
  header!: BattleHeader;
  newControlNode!: newControlNode;
  autoBtn!: AutoBtn;
  timeScalBtn!: TimeScalBtn;
  shanAni!: ShanAni;
  beginAni!: Spine;
  /** The button to retreat, and the report of a fight against the world boss. */
  chetuiNode!: Node;
  reportNode!: Node;
  _tipDlg!: battleTipDlg;
  newMonsterPrefab!: Prefab;
  subhpPre!: Prefab;
  buffTextPrefab!: Prefab;
  skillShowItem!: Prefab;
  holyBar!: Prefab;
  holyShowItem!: Prefab;

  // What is shown only for a moment
  SubHpLabelManager!: HpLabelManager;
  JidaMangager = new JidaNodeManager();
  SkillEffectMng = new DoSkillEffectMng();
  YinyiMng = new YinyiNodeMng();
  BuffMng = new BattleBuffMng();
  BuffTextMng!: BattleBuffTextMng;
  SkillHeadMng!: newMonsterSkillHeaderMng;
  HolySkillEffectMng!: HolySkillEffectMng;

  /** Both teams, by the ids of their units and by their actors, the front first. */
  attackids: number[] = [];
  defendids: number[] = [];
  attacklist: newMonsterPrefab[] = [];
  defendlist: newMonsterPrefab[] = [];
  private kind!: BattleKind;
  private MonsterData: (BattleMonsterData | undefined)[] = [];
  private readonly skeletons = new BattleSkeletons();

  _timescale = 1;
  _isTimePause = false;
  _isShowAttackTipLabel = false;
  /** Seconds left; 0 until the battle begins. */
  _timecount = 0;
  maxindex = 0;
  /** Seconds that have gone by since the last tick should have come. */
  private late = 0;
  private beginAttackCount = 0;
  private beginDefendCount = 0;
  private readonly attackEnergy = new Energy();
  private readonly defendEnergy = new Energy();
  private attackRelics!: BattleHolySkillsMng;
  private defendRelics!: BattleHolySkillsMng;

  private result!: BattleResult;
  private _isCaled = false;
  /** Whether the player means to retreat. */
  private hasAsked = false;

  // ---------------------------------------------------------------------------------------------------------
  // Before the battle

  override onLoad(): void {
    this.SubHpLabelManager = new HpLabelManager(this.subhpPre);
    this.BuffTextMng = new BattleBuffTextMng(this.buffTextPrefab);
    this.SkillHeadMng = new newMonsterSkillHeaderMng(this.skillShowItem);
    this.HolySkillEffectMng = new HolySkillEffectMng(this.holyBar, this.holyShowItem);
    this.maxindex = Math.ceil((this.endPos.x - this.beginPos.x) / this.gridLength);
    this._initMonsterData();
    this.result = new BattleResult(this, this.kind);
    this.land.image = battleLand(this.kind);
    this.reportNode.active = this.kind.hasReport ?? false;
    this.initBeginAni();
    if (this.defendids.length > 0) {
      this.otherfun();
    } else {
      this.newControlNode.node.active = false;
      this.onWin(true);
    }
  }

  /** Takes over what the last screen has set up. */
  private _initMonsterData(): void {
    const { kind, records, attackids, defendids } = readLineUp();
    this.kind = kind;
    this.MonsterData = records;
    this.attackids = attackids;
    this.defendids = defendids;
    this.attackEnergy.cap = Math.floor(this.player?.EnergyLimit || constant('Nengliangshangxian'));
    const enemyCap = kind.isBoss ? 'shilaimunengliangshangxian' : 'Nengliangshangxian';
    this.defendEnergy.cap = Math.floor(constant(enemyCap));
    this._timescale = CommonData.getBattleSpeed();
    this.timeScalBtn.setTimeScale(this._timescale);
  }

  private get player() {
    return CommonData.getPlayerInfo();
  }

  /** Puts both teams at the ends of the lane, loads all that the battle shows, and has them walk in. */
  private async otherfun(): Promise<void> {
    this.initHead();
    this.attacklist = this.attackids.map((id, slot) => this.LoadHero(id, slot, true));
    this.defendlist = this.defendids.map((id, slot) => this.LoadHero(id, slot, false));
    this.onUpdateHp();
    const units = this.actors.map(({ hero }) => hero);
    const relicSkills = [...CommonData._holySkills, ...CommonData._dholySkills];
    await this.skeletons.load(
      units.map(({ _data }) => _data),
      relicSkills,
    );
    if (!this.exists) return;
    for (const actor of this.actors) {
      // The ends of the lane lie within wide screens.
      animate(actor.node, to(0.3, { opacity: 255 }));
      actor.loadHero();
    }
    const stars = this.attacklist.map(({ hero }) => hero.getStarSkill()).filter((star) => star !== null);
    this.newControlNode.setData(stars.reverse());
  }

  private LoadHero(id: number, slot: number, isAttack: boolean): newMonsterPrefab {
    const data = this.MonsterData[id]!;
    const node = this.newMonsterPrefab.create();
    const { x, y } = isAttack ? this.beginPos : this.endPos;
    this.row(slot).add(node);
    node.opacity = 0;
    node.moveTo(x, y + data.flyspace - ROW * slot);
    const actor = node.need(newMonsterPrefab);
    actor.initMonster(id, data, isAttack, this.getInitGridId(slot, isAttack), this);
    return actor;
  }

  /** The nearer one hides the one behind it. */
  private row(slot: number): Node {
    const name = `row${slot}`;
    const known = this.field.find(name);
    if (known) return known;
    const row = new Node(name);
    row.order = slot;
    this.field.add(row);
    return row;
  }

  private getInitGridId(slot: number, isAttack: boolean): number {
    const cell = (80 * (4 - slot) + 40) / this.gridLength;
    return isAttack ? cell : this.maxindex - cell;
  }

  private initHead(): void {
    this.header.initHeads(true, this.attackids, this.MonsterData);
    this.header.initHeads(false, this.defendids, this.MonsterData);
    const { kind, player } = this;
    const own = kind.ownName ? kind.ownName() : player?.NickName;
    this.header.setName(own ?? '', CommonData.getDefendInfo().Name);
    this.header.setTime(BATTLE_SECONDS);
  }

  /** Ready, go! */
  private initBeginAni(): void {
    const { beginAni } = this;
    beginAni.node.active = true;
    beginAni.event = [
      () => {
        animate(beginAni.node, by(0.5, { y: 600 }), (node) => {
          node.active = false;
        });
      },
    ];
    beginAni.path = 'Spine/readygo/readygo';
    beginAni.play('animation');
    if (CommonData._curcopyBattleType === 1) AudioMng.running.playbattleboss();
    else AudioMng.running.playbattlestart();
    AudioMng.running.newplayMusic();
  }

  /** A unit has reached its place. The last one begins the battle. */
  onBeginHeroEnter(isAttack: boolean): void {
    if (this._isCaled) return;
    if (isAttack) this.beginAttackCount += 1;
    else this.beginDefendCount += 1;
    const { attackids, defendids, beginAttackCount, beginDefendCount } = this;
    if (beginAttackCount !== attackids.length || beginDefendCount !== defendids.length) return;
    this.attackRelics ??= new BattleHolySkillsMng(this, true, CommonData._holySkills);
    this.defendRelics ??= new BattleHolySkillsMng(this, false, CommonData._dholySkills);
    for (const { _fsm, hero } of this.actors) {
      _fsm.fire('init');
      hero.initDefaultSkills();
    }
    this._timecount = BATTLE_SECONDS;
    this.attackEnergy.value ||= CommonData._savedEnergy ?? 0;
    CommonData._savedEnergy = null;
    this.showEnergy();
    this.initTimer();
  }

  /** The tutorial sends a strong helper: both teams walk in anew. */
  userGuidbeginNextRound(): void {
    this.finishTimer();
    for (const actor of this.actors) actor.node.destroy();
    this.beginAttackCount = 0;
    this.beginDefendCount = 0;
    const helper = tutorialHelper();
    this.MonsterData = Object.assign([], this.MonsterData, { [helper.Id]: helper });
    this.attackids = inLine([...this.attackids, helper.Id], this.MonsterData);
    this.otherfun();
  }

  // ---------------------------------------------------------------------------------------------------------
  // The running battle

  get bg(): { node: Node } {
    return { node: this.field };
  }

  private get actors(): newMonsterPrefab[] {
    return [...this.attacklist, ...this.defendlist];
  }

  /** Those that run already get the present speed, and keep the time that has gone by since their last run. */
  private initTimer(): void {
    const { _timescale } = this;
    const enemy = constant('Nenglianghuifu');
    // Research adds less than a whole point.
    const own = this.player?.EnergyRecover || enemy;
    if (own > 0) this.every(_timescale / own, this.updateGuiHuoTimerAttack);
    if (enemy > 0) this.every(_timescale / enemy, this.updateGuiHuoTimerDefend);
    if (!this._isCaled) this.every(_timescale, this.updatetimer);
    this.every(TICK * _timescale, this.onHeroUpdate);
  }

  private finishTimer(): void {
    this.stopTimer(this.updateGuiHuoTimerAttack);
    this.stopTimer(this.updateGuiHuoTimerDefend);
    this.stopTimer(this.updatetimer);
    this.stopTimer(this.onHeroUpdate);
  }

  updateGuiHuoTimerAttack(): void {
    this.attackEnergy.regain();
    this.showEnergy();
  }

  private showEnergy(): void {
    const { value, cap } = this.attackEnergy;
    this.newControlNode.setGuiHuoCount(value, cap);
  }

  updateGuiHuoTimerDefend(): void {
    this.defendEnergy.regain();
  }

  /** The clock. Time that runs out is on the enemy's side. */
  updatetimer(): void {
    this._timecount -= 1;
    this.header.setTime(this._timecount);
    if (this._timecount > 0) return;
    this.finishTimer();
    this.onWin(false);
  }

  /** Makes up for the ticks that a slow frame has left out: the clock does not wait for them. */
  onHeroUpdate(seconds: number): void {
    const interval = TICK * this._timescale;
    // A tick may end the battle, or ask for a pause.
    const goesOn = () => this.hasTimer(this.onHeroUpdate) && !this.hasTimer(this.pause);
    this.late += seconds;
    do {
      this.late -= interval;
      this.tick();
    } while (this.late + TRACE >= interval && goesOn());
  }

  private tick(): void {
    for (const actor of this.actors) react(ACT, actor);
    this.attackRelics.triggerByTime();
    this.defendRelics.triggerByTime();
    this.AutoAI(true);
    this.AutoAI(false);
    this.onUpdateHp();
  }

  private onUpdateHp(): void {
    this.header.updateHp(true, this.attacklist);
    this.header.updateHp(false, this.defendlist);
  }

  /** The enemy always casts its star skills by itself, the player's side when that is switched on. */
  private AutoAI(isAttack: boolean): void {
    if (isAttack && !this.autoBtn.getIsAuto()) return;
    const actors = isAttack ? this.attacklist : this.defendlist;
    nextCaster(actors.map(({ hero }) => hero))?.doStarKill();
  }

  /** From the next frame on, so that whoever asks for it can end what it is at. */
  stopAllTimer(): void {
    this.after(0, this.pause);
  }

  private pause(): void {
    this._isTimePause = true;
    this.finishTimer();
    for (const actor of this.actors) actor.stopSpineTimer();
  }

  resumeAllTimer(): void {
    this.after(0, this.resume);
  }

  private resume(): void {
    this._isTimePause = false;
    this.initTimer();
    for (const actor of this.actors) actor.resumeSpineTimer();
  }

  /** The speed button. Where the battle stands still, its timers follow when they begin again. */
  onScaleBtn(): void {
    if (this.timeScalBtn.isLocked) {
      this.onShowTip(20);
      return;
    }
    this._timescale = this._timescale === 1 ? 0.5 : 1;
    CommonData.setBattleSpeed(this._timescale);
    this.timeScalBtn.setTimeScale(this._timescale);
    if (!this.hasTimer(this.updatetimer)) return;
    this.initTimer();
    for (const actor of this.actors) actor.resumeSpineTimer();
  }

  // ---------------------------------------------------------------------------------------------------------
  // What units ask for

  getGridPosX(cell: number): number {
    return this.beginPos.x + cell * this.gridLength;
  }

  getGridFromPosx(x: number): number {
    return Math.floor((x - this.beginPos.x) / this.gridLength);
  }

  skeletonOf(boneId: number): string {
    return this.skeletons.pathOf(boneId);
  }

  getHolySkillsMng(isAttack: boolean): BattleHolySkillsMng {
    return isAttack ? this.attackRelics : this.defendRelics;
  }

  getStarNum(isAttack: boolean): number {
    return this.energyOf(isAttack).value;
  }

  costStarNum(isAttack: boolean, energy: number): void {
    this.energyOf(isAttack).value -= energy;
    this.showEnergy();
  }

  private energyOf(isAttack: boolean): Energy {
    return isAttack ? this.attackEnergy : this.defendEnergy;
  }

  checkSideIsCanAttackOther(isAttack: boolean): boolean {
    const [own, others] = isAttack
      ? [living(this.attacklist), living(this.defendlist)]
      : [living(this.defendlist), living(this.attacklist)];
    const highest = Math.max(...own.map(({ hero }) => hero.getAttackHeightType(ATTACKTYPE.NOMALATTACK)));
    const lowest = Math.min(...others.map(({ hero }) => hero.getFlyHeightType()));
    return own.length === 0 || others.length === 0 || highest >= lowest;
  }

  // ---------------------------------------------------------------------------------------------------------
  // The end

  /** Whether the dead unit was the last of its side. When nobody is left at all, the battle is lost. */
  onHeroDead(): void {
    const isLost = living(this.attacklist).length === 0;
    if (!isLost && living(this.defendlist).length > 0) return;
    cheer(isLost ? this.defendlist : this.attacklist, 'win');
    this.finishTimer();
    this.onWin(!isLost);
  }

  onSurrender(): void {
    AudioMng.running.playButton();
    if (this._isCaled) return;
    this.hasAsked = true;
    ask(this, phrase('Copy.battleNotEnd'), () => this.onSurrenderOK());
  }

  private onSurrenderOK(): void {
    if (this._isCaled) return;
    this.giveUp();
    this.onWin(false);
  }

  private giveUp(): void {
    cheer(this.defendlist, 'win');
    cheer(this.attacklist, 'lose');
    this.stopTimer(this.updatetimer);
  }

  /** The world boss is beaten, or its time is over, whoever did it. What the player has done to it still counts. */
  onSurrenderBoss(): void {
    if (this.isEnding()) {
      this.giveUp();
      this.kind.reportQuietly?.(this.endingOf(false));
    }
    this.after(0.1, this.result.leaveUnlessTold);
  }

  /** Reports the result, once a battle. */
  private onWin(isWin: boolean): void {
    this.onUpdateHp();
    if (!this.isEnding()) return;
    this.result.report(this.endingOf(isWin));
    this.every(0, this.clearField);
  }

  /** Storms and fog would hang over the result, and still burst at their end. Last blows can bring more of them. */
  private clearField(): void {
    for (const node of this.field.children.filter(({ order }) => order >= EFFECTS)) node.destroy();
  }

  /** Whether the battle ends now, and has not before. */
  private isEnding(): boolean {
    if (this._isCaled) return false;
    this._isCaled = true;
    this.chetuiNode.active = false;
    if (this.hasAsked) withdraw();
    return true;
  }

  private endingOf(isWin: boolean): Ending {
    return {
      Result: isWin ? 1 : 0,
      seconds: BATTLE_SECONDS - this._timecount,
      own: this.hpList(this.attackids, this.attacklist),
      enemies: this.hpList(this.defendids, this.defendlist),
      // Who retreats before the battle has begun keeps what he came with.
      energy: CommonData._savedEnergy ?? this.attackEnergy.value,
      enemyEnergy: this.defendEnergy.value,
      // Whoever fights a boss has hurt it a little.
      damage: Math.max(1, this.bossLoss),
    };
  }

  /** What makes them healthier lasts no longer than the battle. */
  private hpList(ids: readonly number[], actors: readonly newMonsterPrefab[]): HpEntry[] {
    return ids.map((Id) => {
      const unit = living(actors).findLast(({ hero }) => hero._data.Id === Id);
      return { Id, Hp: unit ? Math.floor(Math.min(unit.hero._hp, this.MonsterData[Id]!.hp)) : 0 };
    });
  }

  /** What a boss has lost in this battle so far. */
  get bossLoss(): number {
    const boss = this.defendlist[0]?.hero;
    if (!boss) return 0;
    return Math.max(0, Math.floor(boss._data.curhp - (boss._isdead ? 0 : boss._hp)));
  }

  get isOver(): boolean {
    return this._isCaled;
  }

  /** Tells what opens a locked button: 19 lets the own side cast by itself, 20 makes battles faster. */
  async onShowTip(button: 19 | 20): Promise<void> {
    const text = await this.result.tipFor(button);
    if (text && this.exists) this._tipDlg.initData(text, button);
  }

  override onDestroy(): void {
    NewBattleNetWork.Instance.unRegErrorCallback();
    const { SubHpLabelManager, JidaMangager, SkillEffectMng, YinyiMng, BuffMng, BuffTextMng } = this;
    const makers = [SubHpLabelManager, JidaMangager, SkillEffectMng, YinyiMng, BuffMng, BuffTextMng];
    for (const maker of [...makers, this.SkillHeadMng, this.HolySkillEffectMng]) maker.clear();
  }
}

function living(actors: readonly newMonsterPrefab[]): newMonsterPrefab[] {
  return actors.filter(({ hero }) => !hero._isdead);
}

function cheer(actors: readonly newMonsterPrefab[], event: 'win' | 'lose'): void {
  for (const { _fsm } of actors) _fsm.fire(event);
}

function constant(name: ConstantName): number {
  return Number(CommonData.getConstantData(name));
}
