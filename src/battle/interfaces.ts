import type { Node, Point, Spine } from '#engine';
import type { BattleMonsterData } from '../core/CommonData/state';
import type { BuffConfig, SkillRow } from '../core/tables/rows';
import type { HpLabelKind } from './effects/HpLabelType';
import type { AttackCommand, AttackType, HealRecord, HurtRecord, StarSkillItem } from './records';
import type { StateMachine } from './units/StateMachine';

/*
 * What the parts of a battle know of each other. Each can be tested with plain objects in place of the others.
 *
 * One `Battle` (`newBattleLogic`) has an `Actor` (`newMonsterPrefab`) for every monster: its body on the field, which
 * moves and plays animations. The actor owns the `Unit` (`newHero`, or a class of its monster in `heroes/`): health,
 * targets and skills. `Buff`s and totems hang on the unit, relics on the battle.
 *
 * Everything is loaded before the fight begins, so nothing waits in the middle of a blow: what takes its time calls
 * back. Ten times in a second of the battle runs its tick:
 *
 * 1. Every actor, the own side first: the unit's buffs, the end of its attack, its next command; when it is idle it
 *    attacks who is in reach, or walks a cell.
 * 2. The relics of both sides, then one star skill a side that is cast by itself.
 * 3. The health bars in the header.
 *
 * Blows fall between the ticks, at the events of the attackers' animations: these call a hook of the unit, which has
 * `BattleUtil.GetHurtValue` roll a `HurtRecord` and gives it to `subHp` of the unit hit. There it passes shields, cuts
 * and totems, lowers the health, shows a number, and ends in a flinch or in death; and a death may end the battle.
 */

// ---------------------------------------------------------------------------------------------------------
// The unit

/** A monster in battle, as others see it. */
export interface Unit {
  /** Its values when the battle began. Each unit has a record of its own. */
  readonly _data: BattleMonsterData;
  readonly _armor: Actor;
  /** On the own side, at the left. */
  readonly _isattack: boolean;

  /** It may have a fraction. */
  _hp: number;
  _isdead: boolean;
  _killer: Unit | null;

  // Its present values. Whoever changes one gives the same back later.
  _fattack: number;
  _mattack: number;
  _fdef: number;
  _mdef: number;
  /** Physical attack, or magic where there is no physical; `DataAttackValue` is that of its record. */
  AttackValue: number;
  readonly DataAttackValue: number;
  _level: number;
  /** Ten-thousandths; `hit` is what counts. */
  _hit: number;
  readonly hit: number;
  /** Shares of 1. */
  _miss: number;
  _crit: number;
  _toughness: number;
  _bloodsucking: number;
  _sunderArmor: number;
  _penetrate: number;
  _block: number;
  /** Factor. */
  _critDamage: number;
  /** Seconds: between attacks, for a cell walked. */
  _attackspeed: number;
  _walkspeed: number;
  _flyheightype: number;
  readonly _heroWidth: number;

  /** Running buffs. Ended ones leave with the next tick. */
  readonly _bufflist: Buff[];
  readonly BattleTotem: Totems;

  /** Not silenced. */
  _isCanDoBigSkill: boolean;
  /** No enemy sees it. */
  _isCannotBeAttacked: boolean;
  /** Enemies attack it first. */
  _isMustBeAttack: boolean;
  /** Its next blow hits itself too. */
  _isInRefletEffet: boolean;
  /** Being pulled. */
  _isInDraw: boolean;
  _isInBigSkill: boolean;

  /** Ticks until the star skill can be cast again. */
  readonly _coolTime: number;
  /** The star skill is paid for and comes next. */
  readonly _preStarSkill: boolean;

  /** Its cell of the lane. */
  GridId: number;
  getGridId(): number;
  addGridId(cells: number): void;

  /** Unable to go on with what it does: dead, hit, stunned, frozen, reviving, or after the end. */
  readonly CanNoDoNextStepWork: boolean;
  getIsDead(): boolean;
  getHpBarValue(): number;
  getSkillConfig(slot: AttackType): SkillRow | undefined;
  getStarSkill(): StarSkillItem | null;
  checkIsCanDoStarSkill(): boolean;
  /** Pays for the star skill and casts it as soon as possible. */
  doStarKill(): void;

  getFlyHeightType(): number;
  getAttackHeightType(slot: AttackType): number;
  getRange(slot: AttackType): number;
  /** Without `isReachOnly` those too that fly too high for the slot. */
  getEnemyList(isReachOnly?: boolean, slot?: AttackType): Unit[];
  getFriendList(): Unit[];
  /** With `isFallback` one out of reach where none is in reach. */
  getNearEnemy(slot?: AttackType, isFallback?: boolean): Unit | null;
  getFarEnemy(slot?: AttackType, isFallback?: boolean): Unit | null;
  /** The living friend with the smallest share of health, itself included. */
  getMinHpFriend(): Unit | null;

  subHp(hurt: HurtRecord, isCritLabel?: boolean): void;
  addHp(heal: HealRecord): void;
  /** Its curse turns its own blow against it. */
  onRefletEffet(hurt: HurtRecord): void;
  /** The share by which debuffs on it are shortened. */
  getNegativeBuffDisTime(): number;
}

/** What the actor asks its own unit for. The classes of single monsters override much of it. */
export interface ActingUnit extends Unit {
  /** What it does next; null again as soon as it is carried out. */
  _attackcommand: AttackCommand | null;
  _curAttackType: AttackType;
  _isInYinyiAttack: boolean;
  /** It stands where it is. */
  readonly _neverWalks: boolean;
  /** Its animation in "beskilling", which ends when another one plays; "" when it has none. */
  readonly _channelAnimation: string;

  /** It belongs to the cell where it is now. */
  readCell(): void;

  /** Walks to its first cell and reports with `onBeginHeroEnter`. */
  doBeginMove(): void;
  initDefaultSkills(): void;

  getNextAttackCommond(): void;
  /** Whether an enemy is in reach of the next command. */
  checkIsCanAttack(target: Unit): boolean;
  setCoolTime(): void;
  updateCoolTime(): void;
  doAttack(slot: AttackType): void;
  /** Seconds that the slot's animation adds to the time between attacks. */
  getLastTime(slot: AttackType): number;

  // Events of its animations, by their names
  nomalAttack(event: string): void;
  nomalAttack1(event: string): void;
  nomalAttack2(event: string): void;
  skill1Attack(event: string): void;
  skill2Attack(event: string): void;
  skill3Attack(event: string): void;
  skill4Attack(event: string): void;
  skill5Attack(event: string): void;
  onFrameEvent(animation: string, event: string): void;
  onActionEnd(animation: string): void;

  /** It turns idle. */
  clearState(): void;
  /** Something interrupts it, or it dies. */
  onBreaking(): void;
  /** It dodged. */
  onMissedOK(): void;
  /** Its health is gone; what revives it begins here. */
  onHpToZero(): void;
  onDead(): void;
  /** A revive has lasted ten seconds and ends now, whatever is left of it. */
  onRelifeTimeout(): void;
}

// ---------------------------------------------------------------------------------------------------------
// The actor

/** A unit's body on the field. Seconds are those of the battle, unless it says otherwise. */
export interface Actor {
  readonly node: Node;
  /** Its skeleton. Each animation ends with the unit's `onActionEnd`, a missing one at once. */
  readonly bone: Pick<Spine, 'play' | 'animation'>;
  readonly hero: Unit;
  readonly _fsm: StateMachine;
  readonly _logic: Battle;
  readonly isattack: boolean;
  /** It faces the higher cells when this differs from `isattack`. */
  readonly isreverse: boolean;
  /** False while something holds its feet. */
  _isCanWalk: boolean;
  readonly _isPushBack: boolean;

  /** Calls a task once, after real seconds; 0 is the next frame. */
  after(seconds: number, task: () => void): void;

  onInterruptLastAttack(): void;
  /** Makes the running attack last as much longer as a slot's animation. */
  addTimerEndStopAttack(slot: AttackType): void;
  /** Stand still, as frozen, and go on. It never overrides a pause of the battle. */
  stopSpineTimer(): void;
  resumeSpineTimer(): void;

  createHpLabel(
    value: number,
    isHeal?: boolean,
    isCrit?: boolean,
    isBigSkill?: boolean,
    isBlock?: boolean,
  ): void;
  onBreakAction(breakKind: number): void;

  resetDir(target: Unit): void;
  resetDirByBool(isReverse: boolean): void;
  /** Pushes it away from a unit; while another push runs it does nothing and never calls back. */
  rushBack(cells: number, pusher: Unit, done?: () => void): void;
  /** Pulls it towards where it looks, or backwards where there are fewer than 0 cells. */
  drawBodyHere(cells?: number, seconds?: number): void;
  confuseMove(): void;
  /** A dash, in real seconds. Tells whether it could go. */
  commonMoveAction(seconds: number, x: number, y: number, done: (hasMoved: boolean) => void): void;
  doShake(): void;

  /** Where a bone is: on the field, and measured from its own node. */
  getBonePos(bone: string): Point;
  getBonePosLocal(bone: string): Point;

  /**
   * A projectile on the field with its animation in a loop. Whoever asks moves and destroys it. Its skeleton is the child
   * "bone".
   */
  createBullet(animation: string, effect?: string): Node;
  /** The same, still; it tells the end of each animation. */
  createBullet2(effect: string, done: (animation: string) => void): Node;
  /** Plays one of its effects once on another unit. */
  createEffect(target: Unit, animation: string, effect?: string): void;
  /** Shows on a unit that this one has hit it; without a name as its attack looks. */
  addBEffectToTarget(target: Unit, effect?: string): void;
  addBuffEffect(effect: string, height?: number): BuffEffect;
  addBuffText(picture: string): Node;
  /** Plays a sound of the folder "BattleEffect"; none for "". */
  playEffect(sound: string): void;
}

// ---------------------------------------------------------------------------------------------------------
// Buffs, totems, relics

/** Something that lasts on a unit for a while. */
export interface Buff {
  readonly _config: BuffConfig;
  readonly _isNegative: boolean;
  readonly _isend: boolean;
  /** Ticks so far, and its length in hundredths of a second. */
  _curtime: number;
  readonly _lastTime: number;
  /** Damage that it still takes on itself. */
  ShieldValue: number;
  /** Percent less damage. */
  DisGetHurt: number;
  /** Percent more healing, or less. */
  DisAddHp: number;
  /** The unit's next blow hits itself too. Ends the buff when it turns false. */
  RefletEffet: boolean;

  /** A tick. Answers whether it has ended. */
  update(): boolean;
  doPlayEnd(): void;
}

/** The look of a buff, or another effect on a unit. */
export interface BuffEffect {
  /** Plays once and goes. */
  playOnceAndCallback(done?: () => void): void;
  /** Plays once and stays. */
  playOnce(): void;
  playForever(): void;
  /** Takes it away. */
  clear(): void;
}

/** What a unit's totems do when something happens. They may change the record. */
export interface Totems {
  onBattleBegin(): void;
  onGetHurt(hurt: HurtRecord): void;
  onHurtAfter(target: Unit, hurt: HurtRecord): void;
  onGetHurtAfter(): void;
  onKillOther(): void;
  onHeroDead(): void;
  onOtherDead(isAttack: boolean): void;
  onHealCall(target: Unit, heal: HealRecord): void;
}

/** Who fights, as those totem skills know him that only work on his blows. They serve the older battle too. */
export interface Wearer {
  readonly _armor: {
    after(seconds: number, task: () => void): void;
    addBuffEffect(effect: string, height?: number): Pick<BuffEffect, 'playOnceAndCallback'>;
  };
  getHpBarValue(): number;
  addHp(heal: HealRecord): void;
}

/** The relic skills of one side. */
export interface RelicSkills {
  triggerByTime(): void;
  /** A unit of the side was hit. */
  triggerByDead(unit: Unit): void;
}

// ---------------------------------------------------------------------------------------------------------
// The battle

export interface Battle {
  /** Real seconds for one of the battle: 1, or 0.5 at double speed. */
  readonly _timescale: number;
  /** Stopped for the cut-in of a star skill. */
  readonly _isTimePause: boolean;
  _isShowAttackTipLabel: boolean;

  /** The lane: where cell 0 and the last cell lie, and how wide a cell is. */
  readonly beginPos: Node;
  readonly endPos: Node;
  readonly gridLength: number;
  readonly maxindex: number;
  getGridPosX(cell: number): number;
  getGridFromPosx(x: number): number;

  /** Where a monster's skeleton lies, or another's in place of one that could not be loaded. */
  skeletonOf(boneId: number): string;
  /** Its node holds all units, projectiles and effects. */
  readonly bg: { readonly node: Node };
  /** Layers for whoever casts a star skill, and for the banners. */
  readonly doStarSkillBg: Node;
  readonly skillHeadBg: Node;

  /** Both sides, the front first. The dead stay. */
  readonly attacklist: Actor[];
  readonly defendlist: Actor[];

  /** A unit has reached its first cell. */
  onBeginHeroEnter(isAttack: boolean): void;
  onHeroDead(isAttack: boolean, monster: number): void;
  stopAllTimer(): void;
  resumeAllTimer(): void;

  getStarNum(isAttack: boolean): number;
  costStarNum(isAttack: boolean, energy: number): void;
  /** Whether any unit of a side flies low enough for the other, or is high enough to hit it. */
  checkSideIsCanAttackOther(isAttack: boolean): boolean;

  readonly header: Header;
  readonly shanAni: { startAni(): void };
  readonly SubHpLabelManager: HpLabels;
  readonly JidaMangager: HitEffects;
  readonly SkillEffectMng: StarGlows;
  readonly YinyiMng: WingProjectiles;
  readonly SkillHeadMng: Banners;
  readonly BuffMng: BuffEffects;
  readonly BuffTextMng: BuffTexts;
  readonly HolySkillEffectMng: RelicBars;
  getHolySkillsMng(isAttack: boolean): RelicSkills;
}

export interface Header {
  addBuffToHead(icon: string, unit: Unit, group: number): void;
  removeBuffToHead(icon: string, unit: Unit, group: number): void;
}

// Makers of pictures that are soon gone. They keep their nodes until the battle is left.

export interface HpLabels {
  addHpLabelToTarget(parent: Node, value: number, kind: HpLabelKind): Node;
}

export interface HitEffects {
  addToSpine(parent: Node, position: Point, effect: string, animation?: string, scale?: number): void;
}

export interface StarGlows {
  addEffectToTarget(parent: Node, position: Point, scale: number, done: () => void): void;
}

export interface WingProjectiles {
  farAttackYinyi(
    parent: Node,
    animation: string,
    start: Point,
    end: Point,
    seconds: number,
    done?: () => void,
  ): Node;
}

export interface Banners {
  /** Calls back when the skill is to begin, whatever could be loaded. */
  AddSkillHead(parent: Node, skill: number, isAttack: boolean, skeleton: string, shown: () => void): void;
}

export interface BuffEffects {
  addBuffToTarget(parent: Node, position: Point, scale: number, effect: string): BuffEffect;
}

export interface BuffTexts {
  addBuffTextToTarget(parent: Node, picture: string): Node;
}

/** A bar for each side, on which the marks of its relics show how long they still wait. */
export interface RelicBars {
  initSkillsBar(parent: Node, isAttack: boolean): void;
  removeBar(isAttack: boolean): void;
  getEffectNode(parent: Node, isAttack: boolean, relic: number): RelicMark;
}

export interface RelicMark {
  /** Moves it along its bar; at its end, 1, it bursts. */
  showPer(share: number, timescale: number): void;
}
