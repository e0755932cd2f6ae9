import { animate, by } from '#engine';
import type { BattleMonsterData } from '../../../core/CommonData/state';
import { tables } from '../../../core/tables/tables';
import { putBack } from '../../../ui/effects/pool';
import type { ReadySkill } from '../../display/newMonsterTouchItem';
import { ATTACKTYPE, type AttackType, type HealRecord } from '../../records';
import { type BlowSkill, blowKinds } from '../../totems/kinds';
import { TotemSkill } from '../../totems/TotemSkill';
import { Fighter, STAR, slots } from '../../units/Fighter';
import type { Actor, Hero } from '../interfaces';
import { type Combatant, GetHurtValue } from './damage';
import type { monsterItem } from './monsterItem';

/** The animation of each slot. */
const animations = ['attack', 'skill1', 'skill2'] as const;

/** A star skill strikes at least so many times as hard as a plain blow. */
const STAR_POWER = 2;

/** From this `break` on a star skill knocks back, by so many cells. */
const KNOCK_BACK = 2;
const KNOCKED_CELLS = 4;

/** A monster in the older battle, whoever it is: it strikes its enemy once at each event of its animations. */
export class HeroClose extends Fighter implements Hero, Combatant {
  _armor!: monsterItem;
  /** Cells that it reaches. */
  _range = 0;
  /** Its next attack is the star skill. */
  _isInBigSkill = false;
  _isIn10021Skill1Buff = false;
  /** The slot of its star skill. */
  _starSkill: AttackType = ATTACKTYPE.NOMALATTACK;

  _tutenSkills: readonly BlowSkill[] = [];

  private cell = 0;
  private star: ReturnType<Fighter['readStar']> = null;
  private enemy: Actor | null = null;
  /** What it has spent on a star skill that has not struck yet. */
  private spent = 0;

  init(data: BattleMonsterData, isAttack: boolean, cell: number, actor: monsterItem): void {
    this.read(data, isAttack);
    this._armor = actor;
    this.cell = cell;
    // Here it is health for each blow that hurts, whatever that does: the share of a plain attack.
    this._bloodsucking *= Math.max(data.fattack, data.mattack);
    // Both bodies take their room, too.
    this._range = data.range + this._heroWidth;
    this._tutenSkills = data.totemlist.flatMap((id) => {
      const [row, kind] = [tables.TutenSkillData[id], blowKinds[id]];
      return row && kind ? kind(new TotemSkill(row, this)) : [];
    });
    this.star = this.readStar();
    this._starSkill = slots.findLast((slot) => this.getSkillConfig(slot)?.type === STAR) ?? this._starSkill;
  }

  getGridId(): number {
    return this.cell;
  }

  addGridId(cells: number): void {
    this.cell += cells;
  }

  isCanAttack(): boolean {
    return !this._isdead;
  }

  getAttackHeightType(): number {
    return this._data.attackheightype;
  }

  // ---------------------------------------------------------------------------------------------------------
  // The star skill

  getStarSkill(): ReadySkill | null {
    return this.star && { ...this.star, Hero: this };
  }

  checkIsCanDoStarSkill(): boolean {
    const { star, _armor, _isattack } = this;
    if (!star || this._isdead || this._preStarSkill || this._isInBigSkill || this._coolTime > 0) return false;
    // On its way to the next wave it would pay for nothing.
    if (_armor._fsm.is('wining')) return false;
    return _armor.logic.getStarNum(_isattack) >= star.CostStar;
  }

  /** Pays for it; it comes with the next attack. */
  doStarKill(): void {
    if (!this.star || !this.checkIsCanDoStarSkill()) return;
    this.spent = this.star.CostStar;
    this._armor.logic.costStarNum(this._isattack, this.spent);
    this._preStarSkill = true;
  }

  private cast(): void {
    const { star, _armor, _data, _isattack } = this;
    this._preStarSkill = false;
    this._isInBigSkill = true;
    if (!star) return;
    this._coolTime = star.CoolTime;
    _armor.addSkillShowItem(star.SkillId, _isattack, _data.MonsterId);
    _armor.playEffect(_data.sound);
  }

  onDeadAndNoSkillOut(): void {
    if (this.spent > 0) this._armor.logic.addStarNum(this._isattack, this.spent);
    this.spent = 0;
    this._preStarSkill = false;
    this._isInBigSkill = false;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Blows

  setEnemy(enemy: Actor): void {
    this.enemy = enemy;
  }

  /** Begins its next attack. */
  chooseAttackType(): AttackType {
    if (this._preStarSkill) this.cast();
    const slot = this._isInBigSkill ? this._starSkill : ATTACKTYPE.NOMALATTACK;
    this._armor.bone.play(animations[slot]);
    return slot;
  }

  /** Seconds that an attack takes longer than others. */
  getLastTime(slot: AttackType): number {
    return (this.getSkillConfig(slot)?.anitime ?? 0) / 100;
  }

  nomalAttack(): void {
    this.strike(ATTACKTYPE.NOMALATTACK);
  }

  skill1Attack(): void {
    this.strike(ATTACKTYPE.SKILL1);
  }

  skill2Attack(): void {
    this.strike(ATTACKTYPE.SKILL2);
  }

  /** A star skill that meets nobody, or is interrupted before, comes again with the next attack. */
  private strike(slot: AttackType): void {
    const target = this.enemy?.hero.isCanAttack() ? this.enemy : this._armor.getEnemy();
    if (!target) return;
    if (!this._isInBigSkill || slot !== this._starSkill) {
      this.throwAt(target, () => target.hero.takeBlow(this, 1));
      return;
    }
    const skill = this.getSkillConfig(slot);
    target.hero.takeBlow(this, Math.max((skill?.value ?? 0) / 100, STAR_POWER));
    if (Number(skill?.break) >= KNOCK_BACK && target.hero.isCanAttack()) target.rushBack(KNOCKED_CELLS);
    this._isInBigSkill = false;
    this.spent = 0;
  }

  /** Who has nothing to throw hits at once. */
  private throwAt(target: Actor, hit: () => void): void {
    const { _armor, _data } = this;
    const bullet = _armor.createBullet('fly', 'attack');
    if (!bullet) {
      hit();
      return;
    }
    const [from, to] = [_armor.getBonePos('attackpoint'), target.getAttackPos()];
    const [x, y] = [to.x - from.x, to.y - from.y];
    const cells = Math.abs(target.hero.getGridId() - this.cell) || 1;
    bullet.moveTo(from.x, from.y);
    bullet.angle = (Math.atan2(y, x) * 180) / Math.PI;
    animate(bullet, by(_data.bulletspeed * cells * _armor.logic._timescale, { x, y }), () => {
      putBack(bullet);
      hit();
    });
  }

  takeBlow(attacker: Combatant, power: number): void {
    const { _armor: actor } = this;
    if (!actor._fsm.can('kill')) return;
    const { Value, IsCrit, IsBigSkill } = GetHurtValue(attacker, this);
    if (Value === 0) return;
    this._hp = Math.max(0, this._hp - Value * power);
    actor.createHpLabel(Value * power, false, IsCrit, IsBigSkill);
    actor.createJida();
    if (this._hp > 0) return;
    this._isdead = true;
    actor._fsm.fire('kill');
  }

  addHp({ Value }: HealRecord): void {
    if (this._isdead) return;
    this._hp = Math.min(this._data.hp, this._hp + Value);
    this._armor.createHpLabel(Value, true);
  }

  commonAttackedEffect(effect: 'miss'): void {
    this._armor.addBuffTextEffect(effect);
  }
}
