import { CommonData } from '../core/CommonData';
import { readSkillId } from '../core/tables/read-skill';
import { readList } from '../core/tables/tables';
import type { Unit } from './interfaces';

/** What the star skills of one side are paid with. */
export class Energy {
  value = 0;
  cap = 0;

  /** What it began with may lie above the cap; then it does not grow. */
  regain(): void {
    if (this.value < this.cap) this.value = Math.min(this.value + 1, this.cap);
  }
}

/** Star skills of this kind heal. */
const HEALING = 7;

/** Who casts a star skill next when no player chooses: those whose kind the tables name first, then in line. */
export function nextCaster(units: readonly Unit[]): Unit | null {
  const ready = units.filter((unit) => unit.checkIsCanDoStarSkill()).filter(isUseful);
  if (ready.length === 0) return null;
  const order = readList<number>(CommonData.getConstantData('guaishoujinengshifang'));
  const rank = (unit: Unit): number => {
    const kind = kindOf(unit) ?? 0;
    if (order.includes(kind)) return order.indexOf(kind) + 1;
    return kind === HEALING ? 0 : order.length + 1;
  };
  return ready.sort((one, other) => rank(one) - rank(other))[0] ?? null;
}

/** Healers wait until somebody needs them. */
function isUseful(unit: Unit): boolean {
  const kind = kindOf(unit);
  if (kind !== HEALING) return kind !== undefined;
  const limit = Number(CommonData.getConstantData('zhiliaoleixing')) / 100;
  const weakest = unit.getMinHpFriend();
  return weakest !== null && weakest.getHpBarValue() <= limit;
}

/** What a unit's star skill is for, as the skill's general row tells. */
function kindOf(unit: Unit): number | undefined {
  return readSkillId(unit.getStarSkill()?.SkillId ?? 0).skill?.AI;
}
