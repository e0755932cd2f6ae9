import type { PetRecord } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { legionBonus } from './legion-bonuses';
import { ownedMonster } from './monsters';
import { evolved } from './paths';
import { bonusOf } from './techs';
import { addedByTotems, kindsOf, petRecord } from './totems';

export const game: GameHandlers = {
  /** All that the monster `Id` can do. */
  2212: ({ fields, player }) => {
    const pet = ownedMonster(player, fields.number('Id'));
    return {
      ...petRecord(player, pet),
      ...statsOf(player, pet),
      TotenList: kindsOf(player, pet),
      FuZhong: loadOf(pet),
    };
  },
};

/** How much a monster carries. */
export function loadOf({ Level }: PetRecord): number {
  return 100 + 10 * Level;
}

/** What a monster of the player can do with its totems, and all that the tribe and its legion have researched. */
export function statsOf(player: Player, owned: PetRecord) {
  const pet = evolved(player, owned);
  const row = table('MonsterData')[pet.MonsterId];
  if (!row) throw new Refusal('没有这种怪兽');
  const added = addedByTotems(player, pet);
  const whole = (value: number, research: Parameters<typeof bonusOf>[1], more: number) =>
    Math.round(value * (1 + bonusOf(player, research)) + more);
  const life = legionBonus(player, 'life');
  const strength = legionBonus(player, 'strength');
  const shelter = legionBonus(player, 'shelter');
  // Totems tell percents, battles ten-thousandths.
  const rate = (value: number, more: number) => Math.round(value + 100 * more);
  const Overspeed = rate(row.rapidly, added.Overspeed);
  return {
    Hp: whole(pet.Hp, 'health', added.Hp + life),
    FAttack: whole(pet.FAttack, 'attack', added.FAttack + strength),
    MAttack: whole(pet.MAttack, 'magic', added.MAttack + strength),
    FDef: whole(pet.FDef, 'defence', added.FDef + shelter),
    MDef: whole(pet.MDef, 'magicDefence', added.MDef + shelter),
    Miss: rate(row.miss, added.Miss),
    Hit: rate(row.hit, added.Hit),
    Crit: rate(row.crit, added.Crit + 100 * bonusOf(player, 'critical')),
    Critdamage: row.critDamage + Math.round(10 * added.Critdamage),
    Tenacity: rate(row.toughness, added.Tenacity),
    Suckblood: rate(row.bloodsucking, added.Suckblood),
    Breakarmor: rate(row.sunderArmor, added.Breakarmor),
    Penetration: rate(row.penetrate, added.Penetration),
    Block: rate(row.block, added.Block),
    Overspeed,
    AttackSpeed: Math.round((100 * row.attackspeed) / (1 + Overspeed / 10000)) / 100,
  };
}
