import type { RansomEntry } from '../../src/capture/prison/records';
import type { ConstantName, GoodsText } from '../../src/core/tables/rows';
import { fate } from '../fate';
import type { PlayerCall } from '../handlers';
import { Refusal, wrongField } from '../protocol';
import { constant } from '../rows';
import type { Player, State } from '../state';
import { settle } from './construction';
import { sendMail } from './mail';
import { findNeighbour } from './neighbours';
import { nameOf } from './people';
import { type CaptiveState, release } from './workers';

/** The lists of ransoms, by the `TypeId` of a resource. */
const ransoms: Record<number, ConstantName> = {
  1: 'Mucaishujin',
  2: 'Yangguangshujin',
  3: 'Shicaishujin',
};

/** How many neighbours pay the low, the middle and the high ransom. */
const willingness = [0.95, 0.5, 0.15];

/** `RansomList` tells how many captives are to pay what. With a `UserId` it is for that one alone. */
export function askRansoms({ fields, player, time }: PlayerCall): void {
  const id = fields.number('UserId');
  const meant = player.captives.filter((captive) => !id || captive.id === id);
  if (id && !meant.length) throw new Refusal('他已经自由了');
  // He may be about to pay what he was told.
  const asked = meant.filter(({ ransom }) => !ransom.item);
  if (id && !asked.length) throw new Refusal('赎金已经定好了');
  const choices = fields.list<RansomEntry>('RansomList').flatMap((entry) => {
    const Num = entry?.Num ?? 0;
    if (!Number.isSafeInteger(Num) || Num < 0) throw wrongField('RansomList');
    return Array<Ransom>(Math.min(Num, asked.length)).fill(ransomOf(entry));
  });
  for (const captive of asked.slice(0, choices.length)) {
    const { price, tier } = choices.shift()!;
    captive.ransom = { item: price.Id, count: price.Count };
    captive.paysAt = findNeighbour(captive.id) ? paymentOf(captive, tier, time) : 0;
  }
}

interface Ransom {
  price: GoodsText;
  tier: number;
}

function ransomOf(entry: RansomEntry | null): Ransom {
  const { TypeId = 0, Index: tier = 0 } = entry ?? {};
  const list = ransoms[TypeId];
  const tiers: GoodsText[] = list ? JSON.parse(constant(list)) : [];
  const price = tiers[tier];
  if (!price) throw wrongField('RansomList');
  return { price, tier };
}

/** The cheaper it is, the more of them pay, and the sooner. */
function paymentOf({ id, start, end }: CaptiveState, tier: number, time: number): number {
  const reluctance = fate('ransom', id, start) / (willingness[tier] ?? 0);
  return reluctance < 1 ? Math.ceil(time + reluctance * (end - time)) : 0;
}

/** Lets go who has paid, and whose time is up or was cut short. A mail tells of it. */
export function letTimePass(player: Player, time: number, state: State): void {
  const leaving = player.captives
    .map(departureOf)
    .filter(({ moment }) => moment <= time)
    .toSorted((one, other) => one.moment - other.moment);
  for (const { captive, moment, hasPaid } of leaving) {
    settle(player, captive.building, moment);
    release(state, player, captive);
    if (hasPaid) tellOfRansom(state, player, captive);
  }
  const others = leaving.filter(({ hasPaid }) => !hasPaid);
  if (others.length) tellOfDeparture(state, player, others);
}

interface Departure {
  captive: CaptiveState;
  moment: number;
  hasPaid: boolean;
}

function departureOf(captive: CaptiveState): Departure {
  const { end, paysAt } = captive;
  const hasPaid = paysAt > 0 && paysAt <= end;
  return { captive, moment: hasPaid ? paysAt : end, hasPaid };
}

function tellOfRansom(state: State, player: Player, { id, paysAt, ransom }: CaptiveState): void {
  const [zh, zhTw, en] = nameOf(state, id);
  sendMail(state, player, paysAt, {
    title: ['赎金送到了', '贖金送到了', 'A ransom for you'],
    text: [
      `${zh}交了赎金，已经回家了。`,
      `${zhTw}交了贖金，已經回家了。`,
      `${en} has paid the ransom and gone home.`,
    ],
    goods: [{ Id: ransom.item, Count: ransom.count }],
  });
}

function tellOfDeparture(state: State, player: Player, gone: readonly Departure[]): void {
  const names = gone.map(({ captive }) => nameOf(state, captive.id));
  const [zh, zhTw] = [0, 1].map((language) => names.map((name) => name[language]).join('、'));
  const en = names.map((name) => name[2]).join(', ');
  sendMail(state, player, gone.at(-1)!.moment, {
    title: ['地牢空出来了', '地牢空出來了', 'Room in the dungeon'],
    text: [`重获自由的俘虏：${zh}。`, `重獲自由的俘虜：${zhTw}。`, `Captives who are free again: ${en}.`],
  });
}
