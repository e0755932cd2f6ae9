import type { Point, Prefab } from '#engine';
import type { BattleMonsterData } from '../../core/CommonData/state';
import { inLine } from '../line-up';
import type { Actor, Lane } from './interfaces';
import { living } from './targeting';
import { monsterItem } from './units/monsterItem';

/** So many cells from the end of the lane a boss stands. */
const BOSS_CELLS = 10;

/** So much nearer to the player stands each unit than the one before it, so that all can be seen. */
const ROW = 12;

interface Field extends Lane {
  readonly maxindex: number;
  monsterPerfab: Prefab;
  monsterBossPerfab: Prefab;
}

/** The waves of enemies, and the attackers who cross them with the health that they have left. */
export class Waves {
  attacklist: Actor[] = [];
  defendlist: Actor[] = [];
  private readonly enemies: readonly (readonly number[])[];
  private current = 0;

  constructor(
    private readonly field: Field,
    records: readonly (BattleMonsterData | undefined)[],
    /** The attackers of the whole battle, the front first. */
    readonly attackids: readonly number[],
    enemies: readonly (readonly number[])[],
  ) {
    // One without anybody could never be won.
    this.enemies = enemies.map((ids) => inLine(ids, records)).filter((ids) => ids.length > 0);
  }

  get all(): Actor[] {
    return [...this.attacklist, ...this.defendlist];
  }

  get isLast(): boolean {
    return this.current >= this.enemies.length - 1;
  }

  /** Puts both sides at the ends of the lane. */
  create(attackids = this.attackids): void {
    const enemies = this.enemies[this.current] ?? [];
    this.attacklist = attackids.map((id, slot) => this.place(id, slot, true));
    this.defendlist = enemies.map((id, slot) => this.place(id, slot, false));
  }

  /** The next wave meets those who live, as they are now. */
  next(): void {
    this.current += 1;
    const survivors = living(this.attacklist).map(({ hero }) => {
      // A trace of health is still health.
      hero._data.curhp = Math.max(1, Math.floor(hero._hp));
      return hero._data.Id;
    });
    for (const actor of this.all) {
      actor._clearBuffPool();
      actor.getNode().destroy();
    }
    this.create(survivors);
  }

  private place(id: number, slot: number, isAttack: boolean): Actor {
    const { field } = this;
    const { boneid, flyspace } = field.recordOf(id);
    const isBoss = !isAttack && Math.floor(boneid / 10000) === 4;
    const node = (isBoss ? field.monsterBossPerfab : field.monsterPerfab).create();
    const start = this.startOf(isAttack, isBoss);
    node.order = slot;
    node.opacity = 0;
    field.bg.add(node);
    node.moveTo(start.x, start.y + flyspace - ROW * slot);
    const actor = node.need(monsterItem);
    const cell = isBoss ? BOSS_CELLS : (80 * (4 - slot) + 40) / field.gridLength;
    actor.initMonster(id, isAttack, isAttack ? cell : field.maxindex - cell, field);
    return actor;
  }

  /** A boss does not walk. */
  private startOf(isAttack: boolean, isBoss: boolean): Point {
    const { beginPos, endPos, gridLength } = this.field;
    if (isAttack) return beginPos;
    return { x: endPos.x - (isBoss ? BOSS_CELLS * gridLength : 0), y: endPos.y };
  }
}
