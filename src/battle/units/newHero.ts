/*
 * Gives a unit in battle its behaviour: it picks a target, queues a command, checks the reach, and
 * turns attacks into hurt records that the target takes in. Skills are looked up by slot in the
 * base class, and the damage itself is worked out in BattleUtil and the blows module. The actor
 * links the unit to its node, animation, state machine and the battle, so init has to run before
 * anything else is used. A star skill goes through three steps that share _preStarSkill and
 * _coolTime: doStarKill pays and marks it, getNextAttackCommond queues it, and setCoolTime clears
 * the mark and starts the cooldown.
 */
import { animate, by, type Node, type Point, Spine } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { BattleMonsterData } from '../../core/CommonData/state';
import type { BuffConfig } from '../../core/tables/rows';
import { readList } from '../../core/tables/tables';
import { protect } from '../buffs/lasting';
import type { ActingUnit, Actor, Buff, Unit } from '../interfaces';
import {
  ATTACKTYPE,
  type AttackCommand,
  type AttackType,
  type HealRecord,
  type HurtKind,
  type HurtRecord,
  HurtType,
  type StarSkillItem,
} from '../records';
import { BattleTotem } from '../totems/BattleTotem';
import { BattleUtil } from './BattleUtil';
import { takeHeal, takeHurt } from './blows';
import { Fighter, NORMAL, STAR, slots } from './Fighter';
import { livingUnits } from './living';

export { ATTACKTYPE, HurtType };

/**
 * A monster in battle: its values, whom it attacks, and with what. Many monsters have a class of their own in
 * `heroes/` that overrides what stands under "Hooks".
 */
export class newHero extends Fighter implements ActingUnit {
  _armor!: Actor;
  _killer: Unit | null = null;

  _bufflist: Buff[] = [];
  /** Buffs that end together when this unit is interrupted, wherever they are. */
  _otherBuffList: Buff[] = [];

  _isCanDoBigSkill = true;
  /**
   * Takes the unit out of the enemy lists of the other side, and so out of the target choices
   * here, even if it taunts.
   */
  _isCannotBeAttacked = false;
  _isMustBeAttack = false;
  _isInRefletEffet = false;
  _isInDraw = false;
  _isInBigSkill = false;
  _isInYinyiAttack = false;

  /**
   * The attack to come, or null while none is chosen. A queued normal attack stays until it is
   * cleared or a star skill replaces it.
   */
  _attackcommand: AttackCommand | null = null;
  _curAttackType: AttackType = ATTACKTYPE.NOMALATTACK;

  readonly _neverWalks: boolean = false;
  readonly _channelAnimation: string = '';

  /**
   * Written through the GridId setter alone, which keeps the drawing order in step.
   */
  private _curGridId = 0;
  private _battleTotem: BattleTotem | null = null;
  private _starSkillItem: StarSkillItem | null = null;

  init(data: BattleMonsterData, isAttack: boolean, cell: number, actor: Actor): void {
    // The record is copied, so changes to its fields in the fight do not reach the caller's data.
    // The copy is shallow: nested lists remain shared.
    this.read({ ...data }, isAttack);
    this._armor = actor;
    // Comes after the actor is set, because the setter writes to the actor's node.
    this.GridId = cell;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Values

  private get isPhysical(): boolean {
    // Asks the record and not the current _fattack, so a buff that lends some physical attack
    // cannot switch the unit's kind in mid-battle.
    return this._data.fattack > 0;
  }

  get AttackValue(): number {
    return this.isPhysical ? this._fattack : this._mattack;
  }
  /**
   * Picks the same field as the getter, so that += on it changes one value consistently.
   */
  set AttackValue(value: number) {
    if (this.isPhysical) this._fattack = value;
    else this._mattack = value;
  }

  get DataAttackValue(): number {
    return this.isPhysical ? this._data.fattack : this._data.mattack;
  }

  /**
   * True while the unit must not act. The states 'confusing' and 'beskilling' are not in the list,
   * so a unit in them may still go on.
   */
  get CanNoDoNextStepWork(): boolean {
    const { current } = this._armor._fsm;
    return (
      this._isdead ||
      current === 'breaking' ||
      current === 'dizzing' ||
      current === 'frozening' ||
      current === 'relifeing' ||
      current === 'wining' ||
      current === 'losing'
    );
  }

  get BattleTotem(): BattleTotem {
    // Built on first use, because it needs the record that init reads.
    this._battleTotem ??= new BattleTotem(this._data.totemlist, this);
    return this._battleTotem;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Place

  get GridId(): number {
    return this._curGridId;
  }
  /**
   * An attacker in cell 10 gets the order 620 and one in cell 40 gets 590; a defender simply gets
   * its cell number.
   */
  set GridId(cell: number) {
    this._curGridId = cell;
    // The back stands before the front.
    this._armor.node.order = this._isattack ? 630 - cell : cell;
  }

  getGridId(): number {
    return this._curGridId;
  }

  addGridId(cells: number): void {
    this.GridId += cells;
  }

  /**
   * Brings the cell back in line with the node after the node itself has been moved.
   */
  readCell(): void {
    const { _logic, node } = this._armor;
    this.GridId = _logic.getGridFromPosx(node.x);
  }

  // ---------------------------------------------------------------------------------------------------------
  // Others

  getEnemyList(isReachOnly = false, slot: AttackType = ATTACKTYPE.NOMALATTACK): Unit[] {
    // Without the limit, flyers of any height pass the filter below.
    const height = isReachOnly ? this.getAttackHeightType(slot) : Number.POSITIVE_INFINITY;
    return livingUnits(this._armor._logic, !this._isattack).filter(
      (enemy) => !enemy._isCannotBeAttacked && enemy.getFlyHeightType() <= height,
    );
  }

  getFriendList(): Unit[] {
    // Includes this unit itself while it lives.
    return livingUnits(this._armor._logic, this._isattack);
  }

  getNearEnemy(slot: AttackType = ATTACKTYPE.NOMALATTACK, isFallback = false): Unit | null {
    return this.pickEnemy(slot, isFallback, (enemy) => this.cellsTo(enemy));
  }

  getMinHpFriend(): Unit | null {
    return lowest(this.getFriendList(), (friend) => friend.getHpBarValue());
  }

  getMinHpEnemy(slot: AttackType): Unit | null {
    // Goes by health alone: taunts do not count here, and there is no fallback to enemies that are
    // too high.
    return lowest(this.getEnemyList(true, slot), (enemy) => enemy.getHpBarValue());
  }

  protected cellsTo(unit: Unit): number {
    return Math.abs(unit.getGridId() - this._curGridId);
  }

  /** Those who draw attacks on themselves come first. */
  protected pickEnemy(slot: AttackType, isFallback: boolean, rank: (enemy: Unit) => number): Unit | null {
    const inReach = this.getEnemyList(true, slot);
    // The fallback widens the choice only when nobody is in reach. A taunting flyer that is too
    // high is therefore passed over as long as another enemy can be hit.
    const enemies = inReach.length === 0 && isFallback ? this.getEnemyList() : inReach;
    const taunting = enemies.filter((enemy) => enemy._isMustBeAttack);
    return lowest(taunting.length > 0 ? taunting : enemies, rank);
  }

  // ---------------------------------------------------------------------------------------------------------
  // Reach

  getAttackHeightType(slot: AttackType): number {
    const { attackheightype, _attackheightype } = this._data;
    // Only a skill with a yinyieffect of 1 uses the raised height; an empty slot gives the unit's
    // own.
    return this.getSkillConfig(slot)?.yinyieffect === 1 ? attackheightype : _attackheightype;
  }

  getRange(slot: AttackType): number {
    // A skill range of 0 counts as not given and falls back to the range of the unit.
    const range = this.getSkillConfig(slot)?.range || this._data.range;
    const isRaised = this.getAttackHeightType(slot) > this._data._attackheightype;
    return isRaised ? range + Number(CommonData.getConstantData('Yingyirange')) : range;
  }

  checkDis(target: Unit, slot: AttackType): boolean {
    // Distance runs from middle to middle, so half of both widths is taken off. Widths of 2 and 4
    // bring two units 3 cells closer, and a distance equal to the range is still within it.
    const bodies = (this._heroWidth + target._heroWidth) / 2;
    return this.cellsTo(target) - bodies <= this.getRange(slot);
  }

  checkIsCanAttack(target: Unit): boolean {
    return this._attackcommand !== null && this.checkDis(target, this._attackcommand.Type);
  }

  // ---------------------------------------------------------------------------------------------------------
  // Commands

  /** A star skill takes the place of what was to come. */
  addAttackCommond(slot: AttackType, targets: Unit[], isBigSkill = false): void {
    if (this._attackcommand && !isBigSkill) return;
    this._attackcommand = { Type: slot, Targets: targets, isBigSkill };
  }

  getNextAttackCommond(): void {
    const next = this._attackcommand;
    const isStarNext = next !== null && this.getSkillConfig(next.Type)?.type === STAR;
    // Keeps the queued command if it is already a star skill, or if no star skill is waiting. A
    // queued normal attack goes on from here only to be replaced.
    if (next && (isStarNext || !this._preStarSkill)) return;
    const type = this._preStarSkill ? STAR : NORMAL;
    const slot = slots.find((slot) => this.getSkillConfig(slot)?.type === type);
    // The mark is passed on as isBigSkill, without which addAttackCommond would keep the old
    // command.
    if (slot !== undefined) this.addAttackCommond(slot, [], this._preStarSkill);
  }

  getStarSkill(): StarSkillItem | null {
    // A found skill is kept for good, while a null is not remembered and leads to a new search on
    // the next call.
    this._starSkillItem ??= this.findStarSkill();
    return this._starSkillItem;
  }

  private findStarSkill(): StarSkillItem | null {
    const star = this.readStar();
    return star && { ...star, BoneId: this._data.boneid, Hero: this };
  }

  checkIsCanDoStarSkill(): boolean {
    // A skill that is paid for but not yet cast blocks the next one, even though its cooldown has
    // not begun.
    if (!this._isCanDoBigSkill || this._isdead || this._preStarSkill || this._coolTime > 0) return false;
    const star = this.getStarSkill();
    return star !== null && this._armor._logic.getStarNum(this._isattack) >= star.CostStar;
  }

  doStarKill(): void {
    const star = this.getStarSkill();
    // Keeps a second call from paying twice. Cooldown and number of stars are not tested here but
    // in checkIsCanDoStarSkill.
    if (!star || this._preStarSkill || this._isdead) return;
    this._armor._logic.costStarNum(this._isattack, star.CostStar);
    // Marked before the interruption, so that whatever follows from it already finds the star
    // skill waiting.
    this._preStarSkill = true;
    this._armor.onInterruptLastAttack();
  }

  /**
   * Belongs to the moment when the star skill is carried out: clearing the mark earlier would lose
   * the skill already paid for.
   */
  setCoolTime(): void {
    this._preStarSkill = false;
    this._coolTime = this.getStarSkill()?.CoolTime ?? 0;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Blows

  /** One blow of a skill on a unit. Its record tells how much of it came through. */
  strike(target: Unit, slot: AttackType, kind: HurtKind = HurtType.Nomal): HurtRecord | null {
    const skill = this.getSkillConfig(slot);
    // Null means that the slot holds no skill. A miss is different: it still gives a record, with
    // a Value of 0.
    if (!skill) return null;
    const hurt = BattleUtil.GetHurtValue(this, target, skill, kind);
    target.subHp(hurt);
    return hurt;
  }

  addHp(heal: HealRecord): void {
    takeHeal(this, heal);
  }

  onRefletEffet(hurt: HurtRecord): void {
    const curse = this._bufflist.find((buff) => buff.RefletEffet && !buff._isend);
    if (!curse) return;
    // Used up before the effect plays, so that neither another blow in the meantime nor the
    // returned one finds the curse again.
    curse.RefletEffet = false;
    this._armor.addBuffEffect('buff_hearthit').playOnceAndCallback(() => this.subHp(hurt));
  }

  /**
   * Hits a target that is not too high. An attack that reaches higher than the monster itself flies there on a wing
   * first.
   */
  UseFarOrNearAttack(slot: AttackType, target: Unit, onHit: () => void): void {
    const height = this.getAttackHeightType(slot);
    // The callback is never called for a target that is too high.
    if (target.getFlyHeightType() > height) return;
    // Without a raised reach, or for a unit that reaches above the ground by itself, the hit lands
    // at once. Only a ground unit with a raised attack needs the wing, which then gets the
    // callback.
    if (height === 0 || this._data._attackheightype !== 0) {
      onHit();
      return;
    }
    this._isInYinyiAttack = true;
    const { YinyiMng, bg } = this._armor._logic;
    const [from, to] = [this._armor.getBonePos('shippoint'), target._armor.getBonePos('body')];
    const seconds = this.getBulletTime(target);
    const wing = YinyiMng.farAttackYinyi(bg.node, 'animation', from, to, seconds, onHit);
    wing.scale = this._data.scale;
  }

  /** Plays one of its effects once on the field, and tells its events. */
  AttackEffect(animation: string, position: Point, onEvent?: () => void): void {
    this.RemoveEffect(animation, this._armor._logic.bg.node, position, undefined, onEvent);
  }

  /** Plays one of its effects once below a node, and tells its end and its events. */
  RemoveEffect(
    animation: string,
    parent: Node,
    position: Point,
    onEnd?: () => void,
    onEvent?: (event: string) => void,
  ): Node {
    // The callback uses the node that this very call returns, so it has to run later than the
    // call. The node is gone by the time onEnd runs.
    const node = this._armor.createBullet2('fly', () => {
      node.destroy();
      onEnd?.();
    });
    node.moveTo(position.x, position.y);
    parent.add(node);
    const skeleton = node.at('bone', Spine);
    // Set before the animation starts, so that an event on its first frame is not lost.
    skeleton.event = [({ event }) => onEvent?.(event)];
    skeleton.play(animation);
    return node;
  }

  /** Seconds that its bullet flies to a unit. */
  getBulletTime(target: Unit): number {
    return this.getBulletTime2(target.getGridId());
  }

  getBulletTime2(cell: number, from = this._curGridId): number {
    // The same cell counts as one cell away, so that the flight always takes some time.
    const cells = Math.abs(cell - from) || 1;
    // The bulletspeed is a time per cell, so a higher one is slower. If it is 0, 0.1 is used: 5
    // cells then take 0.5 seconds at a timescale of 1.
    return (this._data.bulletspeed || 0.1) * cells * this._armor._logic._timescale;
  }

  /** The end of the lane that it faces, and how long its bullet flies there. */
  getBulletEndPosAndFlyTime({ y }: Point): { position: Point; seconds: number } {
    const { isattack, isreverse, _logic } = this._armor;
    // Being reversed turns the direction round: a reversed attacker shoots towards the beginning
    // of the lane, a reversed defender towards its end.
    const isForward = isattack !== isreverse;
    const { x } = isForward ? _logic.endPos : _logic.beginPos;
    return { position: { x, y }, seconds: this.getBulletTime2(isForward ? _logic.maxindex : 0) };
  }

  playEffect(slot: AttackType): void {
    const skill = this.getSkillConfig(slot);
    // The delay is kept in hundredths of a second, so 50 waits for half a second.
    if (skill?.sound) this._armor.after(skill.soundelay / 100, () => this._armor.playEffect(skill.sound));
  }

  // ---------------------------------------------------------------------------------------------------------
  // Buffs that it owns

  addToBuffList(buff: Buff): void {
    this._otherBuffList.push(buff);
  }

  removeToBuffList(buff: Buff): void {
    this._otherBuffList = this._otherBuffList.filter((other) => other !== buff);
  }

  /** Ends them all. */
  removeToAllBuffList(): void {
    // Goes through a reversed copy: the latest buff ends first, and buffs that leave the list as
    // they end do not disturb the loop.
    for (const buff of this._otherBuffList.toReversed()) buff.doPlayEnd();
  }

  // ---------------------------------------------------------------------------------------------------------
  // Hooks: what single monsters do in their own way

  doBeginMove(): void {
    this.enter('walk', Number(CommonData.getConstantData('jinchangjiansu')));
  }

  /** Moves to its first cell, in this part of the time that it would walk. */
  protected enter(animation: string, haste: number): void {
    const { node, bone, _logic } = this._armor;
    const x = _logic.getGridPosX(this._curGridId) - node.x;
    // The distance in x keeps its sign for the movement, but the time needs a positive number of
    // cells.
    const cells = Math.abs(x) / _logic.gridLength;
    bone.play(animation, { loop: true });
    // The _walkspeed is a time per cell: at 0.5, 30 cells with a haste of 0.4 take 6 seconds. The
    // battle hears of the arrival only at the end.
    animate(node, by(this._walkspeed * cells * haste, { x }), () => {
      bone.play('wait', { loop: true });
      _logic.onBeginHeroEnter(this._isattack);
    });
  }

  /** The battle begins. */
  initDefaultSkills(): void {
    const { damagereduction } = this._data;
    const [config] = readList<BuffConfig>(CommonData.getConstantData('mianshangbuff'));
    // The constant supplies the shape of the buff, and its Value is replaced by the unit's own
    // percentage. No buff is made if either is absent.
    if (damagereduction > 0 && config) protect(this, { ...config, Value: damagereduction });
    this.BattleTotem.onBattleBegin();
  }

  getFarEnemy(slot: AttackType = ATTACKTYPE.NOMALATTACK, isFallback = false): Unit | null {
    // The negative distance makes the farthest enemy the lowest in rank; taunting ones still come
    // first.
    return this.pickEnemy(slot, isFallback, (enemy) => -this.cellsTo(enemy));
  }

  getAniName(slot: AttackType): string {
    // The slot is the index, so this list serves 0, 1 and 2 only.
    return ['attack', 'skill1', 'skill2'][slot]!;
  }

  getLastTime(slot: AttackType): number {
    return (this.getSkillConfig(slot)?.anitime ?? 0) / 100;
  }

  doAttack(slot: AttackType): void {
    // Starts just the animation and its sound. The damage is dealt separately, in methods such as
    // nomalAttack.
    if (this.CanNoDoNextStepWork) return;
    this._armor.bone.play(this.getAniName(slot));
    this.playEffect(slot);
  }

  /** Shoots a bullet. */
  farAttack(animation: string, from: Point, to: Point, seconds: number, onHit?: () => void): void {
    const bullet = this._armor.createBullet(animation);
    const [x, y] = [to.x - from.x, to.y - from.y];
    bullet.moveTo(from.x, from.y);
    // The picture is turned along its path: 100 to the right and 100 up gives 45 degrees.
    bullet.angle = (Math.atan2(y, x) * 180) / Math.PI;
    animate(bullet, by(seconds, { x, y }), () => {
      onHit?.();
      bullet.destroy();
    });
  }

  nomalAttack(_event: string): void {
    // The target is chosen at the moment of the hit, not taken from the command, so it may differ
    // from the one that was nearest when the attack began.
    const target = this.getNearEnemy();
    if (target) this.strike(target, ATTACKTYPE.NOMALATTACK);
  }
  nomalAttack1(_event: string): void {}
  nomalAttack2(_event: string): void {}
  skill1Attack(_event: string): void {}
  skill2Attack(_event: string): void {}
  skill3Attack(_event: string): void {}
  skill4Attack(_event: string): void {}
  skill5Attack(_event: string): void {}
  onFrameEvent(_animation: string, _event: string): void {}

  onActionEnd(animation: string): void {
    const { bone } = this._armor;
    // A stun or a death may have followed at once, with an animation of its own.
    if (bone.animation !== animation) return;
    // Only attacks fall back to waiting; any other animation that ends is left as it is.
    if (['attack', 'skill1', 'skill2'].includes(animation)) bone.play('wait', { loop: true });
  }

  subHp(hurt: HurtRecord, isCritLabel = false): void {
    takeHurt(this, hurt, isCritLabel);
  }

  getNegativeBuffDisTime(): number {
    return 0;
  }

  clearState(): void {}
  onBreaking(): void {}
  onDead(): void {}
  onMissedOK(): void {}
  /**
   * A unit can fire 'relife' on its state machine here to come back instead of dying.
   */
  onHpToZero(): void {}
  onRelifeTimeout(): void {}
}

/** The one with the lowest rank; the first of equals. */
function lowest(units: readonly Unit[], rank: (unit: Unit) => number): Unit | null {
  let best: Unit | null = null;
  // Only a strictly lower rank replaces the best, which keeps the first of equals, and an empty
  // list gives null.
  for (const unit of units) if (!best || rank(unit) < rank(best)) best = unit;
  return best;
}
