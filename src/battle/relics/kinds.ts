import { change } from '../buffs/change';
import { freeze } from '../buffs/control';
import { protect } from '../buffs/lasting';
import type { Unit } from '../interfaces';
import { fixedHurt } from '../records';
import type { BattleHolySkill } from './BattleHolySkill';

/** What a relic skill does, at its time or for the first unit of its side that has no health left. */
interface Kind {
  onTime?(skill: BattleHolySkill): void;
  onFallen?(skill: BattleHolySkill, unit: Unit): void;
}

const bindingCircle: Kind = {
  onTime(skill) {
    skill.showOverAll('swfazhan');
    for (const enemy of skill.enemies) weaken(skill, enemy, ['AttackValue', '_attackspeed', '_walkspeed']);
  },
};

const cannon: Kind = {
  onTime(skill) {
    skill.showOverAll('swcanon', true);
    for (const enemy of skill.enemies) {
      enemy.subHp(fixedHurt(skill.cfg.value));
      weaken(skill, enemy, ['_fdef', '_mdef']);
    }
  },
};

const blizzard: Kind = {
  onTime(skill) {
    const [cold] = skill.debuffs;
    skill.showOverAll('snowblast');
    for (const enemy of skill.enemies) {
      enemy.subHp(fixedHurt(skill.cfg.value));
      if (cold && skill.happens()) freeze(enemy, cold);
    }
  },
};

const guard: Kind = {
  onTime({ buff, friends }) {
    for (const friend of friends) protect(friend, buff);
  },
};

const decay: Kind = {
  onTime(skill) {
    for (const enemy of skill.enemies) {
      weaken(skill, enemy, ['AttackValue', '_attackspeed', '_fdef', '_mdef']);
    }
  },
};

const revive: Kind = {
  onFallen(skill, unit) {
    const { _fsm } = unit._armor;
    if (!skill.happens() || !_fsm.fire('relife')) return;
    skill.showOverAll('swlight', true);
    unit._armor.addBuffEffect('buff_tuteng10').playOnceAndCallback(() => {
      unit.addHp({ Value: Math.floor((unit._data.hp * skill.cfg.value) / 100) });
      _fsm.fire('stoprelift');
    });
  },
};

/** By `skilltype`. */
export const kinds: Partial<Record<number, Kind>> = {
  10007: bindingCircle,
  10008: cannon,
  10009: blizzard,
  10010: guard,
  10011: decay,
  10012: revive,
};

/** What a percent takes from a unit, measured on its own values. Slower means more seconds. */
const percents = {
  AttackValue: (unit: Unit) => -unit.DataAttackValue / 100,
  _attackspeed: ({ _data }: Unit) => _data.attackspeed / 100,
  _walkspeed: ({ _data }: Unit) => _data.walkspeed / 100,
  _fdef: ({ _data }: Unit) => -_data.fdef / 100,
  _mdef: ({ _data }: Unit) => -_data.mdef / 100,
};

/** The skill's debuffs in their order, each for one value. */
function weaken({ debuffs }: BattleHolySkill, enemy: Unit, values: (keyof typeof percents)[]): void {
  values.forEach((value, index) => {
    const debuff = debuffs[index];
    change(enemy, debuff, { [value]: percents[value](enemy) });
  });
}
