import type { PetRecord, TotemRecord } from '../../src/core/records';
import type { DeedCounters, GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, constant, table } from '../rows';
import type { Player } from '../state';
import { pay } from './goods';
import { ownedMonster } from './monsters';
import { playerRecord } from './person';
import { gainTotemExperience, isOffering, petRecord, wear } from './totems';

export const game: GameHandlers = {
  2040: ({ player }) => ({ ItemZhu: player.totems }),

  /** The monster `PetId` puts on the totem `TotemId`, in place of the one that it wears there. */
  2035: ({ fields, player }) => {
    const pet = ownedMonster(player, fields.number('PetId'));
    const totem = ownedTotem(player, fields.number('TotemId'));
    if (isOffering(totem.TotemId)) throw new Refusal('祭品无法穿戴');
    if (totem.MonsterId) throw new Refusal('图腾已被穿戴');
    const place = fields.number('PosId');
    if (table('TotemData')[totem.TotemId]?.location !== place) throw new Refusal('图腾位置不符');
    takeOff(player, pet, pet.TotenList[place - 1]!);
    wear(pet, totem);
    return answer(player, pet);
  },

  /** The monster `PetId` takes off the totem `TotemId`, or all of them. */
  2036: ({ fields, player }) => {
    const pet = ownedMonster(player, fields.number('PetId'));
    const worn = fields.has('TotemId') ? [fields.number('TotemId')] : [...pet.TotenList];
    for (const id of worn) takeOff(player, pet, id);
    return answer(player, pet);
  },

  /** The totem `TotemId` eats those of `Ids`. */
  2041: ({ fields, player, time }) => {
    const totem = ownedTotem(player, fields.number('TotemId'));
    const food = [...new Set(fields.numbers('Ids'))].map((id) => ownedTotem(player, id));
    const last = allRows('TotemStrengtheningData').at(-1)?.level ?? 0;
    if (totem.Level >= last || isOffering(totem.TotemId)) throw new Refusal('图腾无法继续强化');
    if (food.length === 0) throw new Refusal('请选择要吞噬的图腾');
    if (food.some((other) => other === totem || other.MonsterId)) throw new Refusal('无法吞噬该图腾');
    pay(player, { Coin: food.reduce((sum, other) => sum + rowOf(other).sun, 0) });
    gainTotemExperience(
      totem,
      food.reduce((sum, other) => sum + worthOf(other), 0),
    );
    player.totems = player.totems.filter((other) => !food.includes(other));
    const wearer = player.monsters.items.find(({ Id }) => Id === totem.MonsterId);
    return { ...answer(player, wearer), Player: playerRecord(player, time) };
  },
};

export const deeds: DeedCounters = {
  2041: () => ({ carvings: 1 }),
};

function answer(player: Player, pet: PetRecord | undefined) {
  return { PetItems: pet ? [petRecord(player, pet)] : [], ItemZhu: player.totems };
}

function ownedTotem({ totems }: Player, id: number): TotemRecord {
  const totem = totems.find(({ Id }) => Id === id);
  if (!totem) throw new Refusal('没有这个图腾');
  return totem;
}

function takeOff({ totems }: Player, pet: PetRecord, id: number): void {
  pet.TotenList = pet.TotenList.map((worn) => (worn === id ? 0 : worn));
  for (const totem of totems) if (totem.Id === id && totem.MonsterId === pet.Id) totem.MonsterId = 0;
}

function rowOf({ TotemId, Level }: TotemRecord) {
  return table('TotemStrengtheningData')[100 * (table('TotemData')[TotemId]?.start ?? 0) + Level]!;
}

/** Offerings are worth what the constants say. */
function worthOf(totem: TotemRecord): number {
  const offered = {
    96: constant('GrayOblationExp'),
    97: constant('BlueOblationExp'),
    98: constant('PurpleOblationExp'),
    99: constant('OrangeOblationExp'),
  }[table('TotemData')[totem.TotemId]?.type ?? 0];
  return totem.Exp + (offered ? Number(offered) : rowOf(totem).wyjy);
}
