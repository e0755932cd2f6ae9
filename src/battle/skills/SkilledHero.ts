import { log, type Point, random } from '#engine';
import type { BuffConfig, SkillRow, SkillStep } from '../../core/tables/rows';
import { readList } from '../../core/tables/tables';
import { stun } from '../buffs/control';
import { lasting, type Steps } from '../buffs/lasting';
import type { Buff, Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType, fixedHurt, type HurtRecord } from '../records';
import { newHero } from '../units/newHero';
import { toss } from './moves';
import { around } from './targets';

const { NOMALATTACK, SKILL1, SKILL2 } = ATTACKTYPE;

/** How close something has to pass a unit to hit it. */
const PASSING = 100;

/**
 * A monster with skills of its own. The classes in `heroes/` say what each one does in the words that stand here and
 * beside: `targets.ts` chooses whom a skill hits, `moves.ts` and `lightning.ts` move them and strike, and what lasts a
 * while comes from `buffs/`.
 */
export class SkilledHero extends newHero {
  /** Its star skill lasts: until it ends, or the unit turns idle, another one does not begin. */
  _isInSKill2 = false;
  /** Whom its star skill has chosen, until it turns idle. */
  _skill2target: Unit | null = null;
  /** Whom the running dash or throw has hit already. */
  _skill2IsAttackedList: Unit[] = [];
  /** How often it has come back to life. */
  _rebornTime = 0;
  private _isRising = false;

  // ---------------------------------------------------------------------------------------------------------
  // What the tables say of its skills. A skill that it has not learnt does nothing.

  amount(slot: AttackType, field: 'value' | 'trivalue' | 'trirange' | 'targetcount' | 'range'): number {
    return this.getSkillConfig(slot)?.[field] ?? 0;
  }

  /** Rolls for the extra effect of a skill. */
  happens(slot: AttackType): boolean {
    const skill = this.getSkillConfig(slot);
    return skill !== undefined && random() <= skill.tripro / 100;
  }

  /** A buff of a skill for the own side. */
  buff(slot: AttackType, index = 0): BuffConfig | undefined {
    return this.entry(slot, 'buffaddvalue', index);
  }

  /** A buff of a skill for the enemy. */
  debuff(slot: AttackType, index = 0): BuffConfig | undefined {
    return this.entry(slot, 'buffsubvalue', index);
  }

  steps(slot: AttackType): SkillStep[] {
    return readList<SkillStep>(this.getSkillConfig(slot)?.triggervalue);
  }

  private entry(slot: AttackType, field: keyof SkillRow & `buff${string}`, index: number) {
    const skill = this.getSkillConfig(slot);
    const config = readList<BuffConfig>(skill?.[field])[index];
    if (skill && !config) log.error(`Skill ${skill.Id} has no ${field}[${index}]`);
    return config;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Animations

  /**
   * What follows the animations of its star skill: another one, or a step of the skill. "wait" goes on until something
   * happens.
   */
  protected readonly _next: Partial<Record<string, string | (() => void)>> = { skill1: 'wait' };

  override doAttack(slot: AttackType): void {
    if (this.CanNoDoNextStepWork) return;
    if (slot === NOMALATTACK) this.startAttack();
    if (slot === SKILL2) this.startStarSkill();
    this.playEffect(slot);
  }

  protected startAttack(): void {
    this.play('attack');
  }

  protected startStarSkill(): void {
    this.play('skill1');
  }

  /** Plays an animation, unless something keeps it from going on. */
  protected play(animation: string, loop = false): void {
    if (!this.CanNoDoNextStepWork) this._armor.bone.play(animation, { loop });
  }

  override onActionEnd(animation: string): void {
    const next = animation === 'attack' ? 'wait' : this._next[animation];
    if (typeof next === 'function') next();
    else if (next === 'wait') this.rest(animation);
    else if (next) this.play(next);
  }

  /** Unless its next blow has begun in the same moment. */
  private rest(after: string): void {
    const { bone, _fsm } = this._armor;
    const isWalking = _fsm.is('confusing') || _fsm.is('walking');
    if (bone.animation === after) this.play(isWalking ? 'walk' : 'wait', true);
  }

  override clearState(): void {
    this._isInSKill2 = false;
    this._skill2target = null;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Blows, shots and heals

  override nomalAttack(_event: string): void {
    this.melee();
  }

  /** Strikes the nearest enemy. */
  protected melee(onHit = (target: Unit): unknown => this.strike(target, NOMALATTACK)): void {
    const target = this.getNearEnemy();
    if (target) this.UseFarOrNearAttack(NOMALATTACK, target, () => onHit(target));
  }

  /**
   * Shoots at the place where a unit is now. It is hit when the shot arrives there, wherever it has gone meanwhile.
   */
  protected shoot(
    target: Unit | null,
    animation: string,
    onHit: (target: Unit, place: Point) => void,
    { from = 'shippoint', to = 'body' } = {},
  ): void {
    if (!target) return;
    const place = target._armor.getBonePos(to);
    const seconds = this.getBulletTime(target);
    this.farAttack(animation, this._armor.getBonePos(from), place, seconds, () => onHit(target, place));
  }

  /** Hits whom something passes at `x`, each only once. */
  protected pass(x: number, onHit: (enemy: Unit) => void): void {
    for (const enemy of this.getEnemyList(true, SKILL2)) {
      const isPassed = Math.abs(enemy._armor.node.x - x) < PASSING;
      if (!isPassed || this._skill2IsAttackedList.includes(enemy)) continue;
      this._skill2IsAttackedList.push(enemy);
      onHit(enemy);
    }
  }

  /** Strikes enemies with its star skill. Those on the ground are tossed, hit again when they land, and stunned. */
  protected strikeAndToss(enemies: readonly Unit[]): void {
    for (const enemy of enemies) {
      this.strike(enemy, SKILL2);
      toss(enemy, () => {
        this.strike(enemy, SKILL2);
        stun(enemy, this.debuff(SKILL2));
      });
    }
  }

  /** A sure blow of some percent of its attack. Without a sender nobody gets to know whose it was. */
  hurt(target: Unit, percent: number, sender: Unit | null = this): void {
    target.subHp(fixedHurt(Math.floor((percent * this.AttackValue) / 100), sender));
  }

  /** Hurts a unit again and again while a buff lasts. */
  burn(target: Unit, config: BuffConfig | undefined, sender: Unit | null = this): Buff | null {
    return lasting(target, config, { trigger: (percent) => this.hurt(target, percent, sender) });
  }

  /**
   * What came through of a blow may splash onto the enemies around. They share one record: what the shield of one takes,
   * the next are spared.
   */
  protected splash(slot: AttackType, target: Unit, hurt: HurtRecord | null): void {
    if (!hurt || !this.happens(slot)) return;
    hurt.Value *= this.amount(slot, 'trivalue') / 100;
    for (const enemy of around(this.getEnemyList(), target, this.amount(slot, 'trirange'))) {
      if (enemy !== target) enemy.subHp(hurt);
    }
  }

  /** Its totems may have a say in how much it heals. */
  protected heal(unit: Unit, Value: number): void {
    const heal = { Value };
    this.BattleTotem.onHealCall(unit, heal);
    unit.addHp(heal);
  }

  /** Gives a unit some percent of its full health. */
  protected restore(unit: Unit, percent: number): void {
    unit.addHp({ Value: Math.floor((unit._data.hp * percent) / 100) });
  }

  // ---------------------------------------------------------------------------------------------------------
  // Skills that last

  /** Keeps a buff that ends when something interrupts this unit, whoever wears it. */
  protected own(buff: Buff | null): void {
    if (!buff) return;
    this._otherBuffList = this._otherBuffList.filter((other) => !other._isend);
    this.addToBuffList(buff);
  }

  override onBreaking(): void {
    this.removeToAllBuffList();
  }

  /** Whether a star skill that lasts may begin now: not while one does already, nor when something keeps it from it. */
  protected beginChannel(): boolean {
    if (this._isInSKill2) return false;
    this._isInSKill2 = true;
    return !this.CanNoDoNextStepWork;
  }

  /** A star skill that goes on for as long as a buff on the caster, and ends with an animation. */
  protected channel(config: BuffConfig | undefined, steps: Steps = {}, closing = 'skill3'): void {
    const buff = lasting(this, config, {
      ...steps,
      end: (value) => {
        this.play(closing);
        this._isInSKill2 = false;
        steps.end?.(value);
      },
    });
    this.own(buff);
  }

  // ---------------------------------------------------------------------------------------------------------
  // Coming back to life

  /**
   * Begins to come back to life, up to so many times in a battle, with an animation. What follows it stands in `_next`:
   * `rise` at some point, and the event "stoprelift" at the end.
   */
  protected revive(times: number, animation: string): void {
    if (this._rebornTime >= times || !this.getSkillConfig(SKILL1)) return;
    this._rebornTime += 1;
    if (!this._armor._fsm.fire('relife')) return;
    this._isRising = true;
    this._armor.bone.play(animation);
  }

  /** It has health again. */
  protected rise(): void {
    if (!this._isRising) return;
    this._isRising = false;
    this.restore(this, this.amount(SKILL1, 'value'));
  }

  override onRelifeTimeout(): void {
    this.rise();
  }
}
