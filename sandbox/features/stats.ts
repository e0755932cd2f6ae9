import type { PetRecord } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { legionBonus } from './legion-bonuses';
import { ownedMonster } from './monsters';
import { evolved } from './paths';
import { relicBonus } from './relic-bonuses';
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

/** What a monster can do with its totems, with relics, and with all that the tribe and its legion have researched. */
export function statsOf(player: Player, owned: PetRecord) {
  const pet = evolved(player, owned);
  const row = table('MonsterData')[pet.MonsterId];
  if (!row) throw new Refusal('没有这种怪兽');
  const added = addedByTotems(player, pet);
  const whole = (value: number, share: number, more: number) => Math.round(value * (1 + share) + more);
  const strength = legionBonus(player, 'strength') + relicBonus(player, 'attack');
  const shelter = legionBonus(player, 'shelter');
  // A monster has one kind of attack. The other one stays 0, by which battles know how it fights.
  const attack = (value: number, research: 'attack' | 'magic', more: number) =>
    value && whole(value, bonusOf(player, research) + relicBonus(player, 'attackShare'), more + strength);
  const defence = (value: number, kind: 'defence' | 'magicDefence', more: number) =>
    whole(value, bonusOf(player, kind), more + shelter + relicBonus(player, kind));
  // Totems tell percents, battles ten-thousandths.
  const rate = (value: number, more: number) => Math.round(value + 100 * more);
  const Overspeed = rate(row.rapidly, added.Overspeed);
  return {
    Hp: whole(
      pet.Hp,
      bonusOf(player, 'health') + relicBonus(player, 'healthShare'),
      added.Hp + legionBonus(player, 'life') + relicBonus(player, 'health'),
    ),
    FAttack: attack(pet.FAttack, 'attack', added.FAttack),
    MAttack: attack(pet.MAttack, 'magic', added.MAttack),
    FDef: defence(pet.FDef, 'defence', added.FDef),
    MDef: defence(pet.MDef, 'magicDefence', added.MDef),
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
