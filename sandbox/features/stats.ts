import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { ownedMonster } from './monsters';
import { kindsOf } from './totems';

export const game: GameHandlers = {
  /** All that the monster `Id` can do. */
  2212: ({ fields, player }) => {
    const pet = ownedMonster(player, fields.number('Id'));
    const row = table('MonsterData')[pet.MonsterId];
    if (!row) throw new Refusal('没有这种怪兽');
    return {
      ...pet,
      TotenList: kindsOf(player, pet),
      Crit: row.crit,
      Critdamage: row.critDamage,
      Breakarmor: row.sunderArmor,
      Penetration: row.penetrate,
      Overspeed: row.rapidly,
      Tenacity: row.toughness,
      Block: row.block,
      Miss: row.miss,
      Hit: row.hit,
      Suckblood: row.bloodsucking,
      FuZhong: 100 + 10 * pet.Level,
      AttackSpeed: row.attackspeed,
    };
  },
};
