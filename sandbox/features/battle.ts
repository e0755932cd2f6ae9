import type { BattleData, BattleUnitData } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { wordsIn } from '../protocol';
import { table } from '../rows';
import { range } from '../tables/write';
import { ownAltar } from './altar';
import { battleUnit, gainMonsterExperience, newMonster } from './monsters';
import { playerRecord } from './person';

const trialLevel = 20;

export const game: GameHandlers = {
  /** What opens the battle's button `Id`. Without one, the player goes to his altar. */
  2071: (call) => {
    const { fields, language } = call;
    if (!fields.has('Id')) return ownAltar(call);
    const level = table('MainOpenData')[fields.number('Id')]?.openlev;
    const words = wordsIn(language, [`${level}级开启`, `${level}級開啟`, `Opens at level ${level}`]);
    return `<color=#ffd75e>${words}</color>`;
  },

  /** The end of a battle of the developers' console. */
  2155: ({ player, time }) => ({ player: playerRecord(player, time) }),
};

/** A battle between any monsters, where all can be seen that a battle knows: totem skills and the relics of both sides. */
export function trialBattle(own: readonly number[], enemies: readonly number[]): BattleData {
  return {
    Items: own.map((kind, index) => trialUnit(kind, index + 1)),
    RoundItems: [{ Items: enemies.map((kind, index) => trialUnit(kind, 101 + index)) }],
    HolyItems: { HolySkills: [100071, 100101, 100121], DHolySkills: [100081, 100091, 100111] },
  };
}

/** Each wears another set of totems. */
function trialUnit(kind: number, id: number): BattleUnitData {
  const monster = newMonster(id, kind, 3);
  gainMonsterExperience(monster, 1e9, trialLevel);
  const set = id % 8;
  return { ...battleUnit(monster), TotemSkills: range(3 * set + 2, 3 * set + 3) };
}
