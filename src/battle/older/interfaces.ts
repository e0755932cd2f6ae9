import type { Node, Point } from '#engine';
import type { BattleMonsterData } from '../../core/CommonData/state';
import type { ReadySkill } from '../display/newMonsterTouchItem';
import type { BuffEffects } from '../interfaces';
import type { Combatant } from './units/damage';

/*
 * What the parts of the older battle know of each other: the lane (`BattleLogic`), the body of each unit on it
 * (`monsterItem`), and the unit itself with its values and skills. A side is true for the attackers, who come from the
 * left.
 */

/** The battle, as its units see it. */
export interface Lane {
  /** Real seconds for one of the battle: 1, or 0.5 at double speed. */
  readonly _timescale: number;
  readonly gridLength: number;
  readonly beginPos: Point;
  readonly endPos: Point;
  /** Holds all units and effects. */
  readonly bg: Node;
  readonly BuffMng: BuffEffects;
  getGridPosX(cell: number): number;
  /** The values with which a unit came. */
  recordOf(id: number): BattleMonsterData;

  /** The nearest enemy in reach of the cell. */
  findEnemy(isAttack: boolean, cell: number, range: number, seeker: Actor): Actor | null;
  /** The nearest one, however far. */
  findNearEnemy(isAttack: boolean, cell: number, range: number, seeker: Actor): Actor | null;
  /** The same, however high it flies. */
  findNearEnemy2(isAttack: boolean, cell: number, range: number, seeker: Actor): Actor | null;

  /** A unit has reached its first cell; one of the attackers has left the lane; a unit has died. */
  onBeginHeroEnter(isAttack: boolean): void;
  onNextRoundHeroEnter(isAttack: boolean): void;
  onHeroDead(isAttack: boolean, monster: number): void;

  getStarNum(isAttack: boolean): number;
  addStarNum(isAttack: boolean, energy: number): void;
  costStarNum(isAttack: boolean, energy: number): void;

  // What is shown for a moment. Whoever takes a node puts it back into its `pool`.
  getHpLabelFromPool(): Node;
  getBuffTextFromPool(): Node | null;
  getBuffFromJidaPool(): Node;
  getSkillShowItemFromPool(): Node;
  getSkillShowItemCount(isAttack: boolean): number;
  addSkillShowItemCount(isAttack: boolean, more: 1 | -1): void;
}

/** The body of a unit, as the battle sees it. */
export interface Actor {
  readonly hero: Hero;
  readonly _fsm: { fire(event: 'init' | 'win' | 'lose'): boolean };
  initMonster(id: number, isAttack: boolean, cell: number, battle: Lane): void;
  /** Loads its skeleton and walks in. */
  loadhero(): void;
  /** A tick. */
  onHeroUpdate(): void;
  /** Walks off to the right, towards the next wave. */
  onNextRoundMove(): void;
  updateArmatureTimeScale(): void;
  _clearBuffPool(): void;
  getNode(): Node;
  /** Where blows land, on the field. */
  getAttackPos(): Point;
  /** Knocks it back by so many cells. */
  rushBack(cells: number): void;
}

type Caster = ReadySkill['Hero'];

/** A unit with its values and skills, as the battle and its buttons see it. */
export interface Hero extends Caster {
  readonly _data: BattleMonsterData;
  _hp: number;
  /** Enemies attack it first. */
  _isIn10021Skill1Buff: boolean;
  getIsDead(): boolean;
  /** Whether it can be the target of an attack now. */
  isCanAttack(): boolean;
  getGridId(): number;
  /** How high it flies, and how high it reaches. */
  getFlyHeightType(): number;
  getAttackHeightType(): number;
  getStarSkill(): ReadySkill | null;
  /** Gives back what it has paid for a star skill that has not struck. */
  onDeadAndNoSkillOut(): void;
  /** Takes a blow, so many times as hard as a plain one. */
  takeBlow(attacker: Combatant, power: number): void;
}
