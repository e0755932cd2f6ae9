import { readMonsterItem } from '../../src/core/tables/ids';
import { Rarity } from '../../src/core/tables/rows';
import type { RadarDrawReply, RadarFind } from '../../src/draws/radar/records';
import type { PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows } from '../rows';
import { hatchlings } from '../tables/egg-pools';
import { range } from '../tables/write';
import { pay } from './goods';
import { addMonster } from './monsters';
import { type Person, playerRecord } from './person';

/** What the radars find: the stars, and of a hundred monsters how many are N, at most R, at most SR, and any. */
const radars: Partial<Record<number, { stars: number; odds: readonly number[] }>> = {
  1: { stars: 1, odds: [40, 82, 97, 100] },
  2: { stars: 2, odds: [0, 40, 85, 100] },
  3: { stars: 1, odds: [40, 82, 97, 100] },
};

const names = ['n', 'r', 'sr', 'ssr'] as const;

/** What the table calls one scan and ten. */
const scans: Partial<Record<number, number>> = { 1: 1, 10: 2 };

const diamondRadar = 3;

/** Diamonds find an SSR among so many monsters at the latest. */
const fullLuck = 50;

/** The radar `Type` finds monsters, one or ten. */
export function drawByRadar(call: PlayerCall): RadarDrawReply {
  const { fields, state, player, time } = call;
  const kind = fields.number('Type');
  const count = fields.number('Count');
  const radar = radars[kind];
  const cost = allRows('monsterGLData').find((row) => row.kinds === kind && row.count === scans[count]);
  if (!radar || !cost) throw new Refusal('没有这种雷达');
  pay(player, { Libattery: cost.liCost, Hebattery: cost.heCost, Money: cost.diaCost });

  const draw = (): number => {
    const dice = 100 * call.random();
    return radar.odds.findIndex((share) => dice < share);
  };
  const rarities: number[] = range(1, count).map(() =>
    kind === diamondRadar ? withLuck(player.person, draw) : draw(),
  );
  // Ten monsters are never all common.
  if (count === 10 && rarities.every((rarity) => rarity < Rarity.r)) rarities[9] = Rarity.r;
  const Items = rarities.map((Pro): RadarFind => {
    const known = hatchlings(names[Pro]!, radar.stars);
    const { MonsterId, Star } = readMonsterItem(known[Math.floor(call.random() * known.length)]!);
    return { Id: addMonster(state, player, MonsterId, Star).Id, MonsterId, Pro, Star };
  });
  return { Items, Player: playerRecord(player, time) };
}

/** Luck grows with every monster until there is an SSR. */
function withLuck(person: Person, draw: () => number): number {
  const rarity = person.Luck + 1 >= fullLuck ? Rarity.ssr : draw();
  person.Luck = rarity === Rarity.ssr ? 0 : person.Luck + 1;
  return rarity;
}
