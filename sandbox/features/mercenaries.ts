import { type PetRecord, PetState } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type {
  Mercenary,
  MercenaryCamp,
  MercenaryChoice,
  MercenaryEarnings,
} from '../../src/legion/older/records';
import type { PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { give } from './goods';
import { legionOf } from './memberships';
import { ownedMonster } from './monsters';
import { neighbourRecord } from './neighbours';
import { playerRecord } from './person';
import { setFree } from './teams';

/*
 * The mercenary camp of the older association. Its requests mean something else elsewhere, and are handed over from
 * there.
 */

declare module '../state' {
  interface Player {
    /** Monsters for hire. Each comes home after a while, and leaves its place once all is collected. */
    mercenaries: Placement[];
  }
}

interface Placement extends Mercenary {
  id: number;
  /** The one monster. */
  pet: number;
  since: number;
  /** What the player has collected of it. */
  collected: number;
}

export const newPlayer = (): Pick<Player, 'mercenaries'> => ({ mercenaries: [] });

const places = 4;
const hour = 3600;
const hoursAway = 8;

/** Brings home those whose time is over. */
export function letTimePass(player: Player, time: number): void {
  for (const placement of player.mercenaries) {
    const pet = player.monsters.items.find(({ Id }) => Id === placement.pet);
    if (pet?.ST === PetState.hiredOut && isOver(placement, time)) setFree(player, pet);
  }
}

/** The player's own, and those of everybody in his legion. */
export function mercenaryCamp(call: PlayerCall): MercenaryCamp {
  const theirs = legionOf(call).members.flatMap(
    ({ id }) => neighbourRecord(call, id)?.pets?.slice(0, 1) ?? [],
  );
  return { UserPutItem: placements(call), Item: [...call.player.mercenaries, ...theirs].map(portrait) };
}

/** Those with nothing else to do. */
export function monstersForHire({ player }: PlayerCall): MercenaryChoice {
  const free = player.monsters.items.filter((pet) => isFree(player, pet));
  const Item = free.map((pet) => ({
    ...portrait(pet),
    Id: pet.Id,
    pro: table('MonsterData')[pet.MonsterId]?.pro ?? 0,
  }));
  return { Item };
}

/** The monster `Id` is for hire from now on. */
export function hireOut(call: PlayerCall): null {
  const { fields, state, player, time } = call;
  legionOf(call);
  const pet = ownedMonster(player, fields.number('Id'));
  if (!isFree(player, pet)) throw new Refusal('这只怪兽正忙着');
  if (player.mercenaries.length >= places) throw new Refusal('佣兵营地已经满了');
  pet.ST = PetState.hiredOut;
  player.mercenaries.push({ ...portrait(pet), id: ++state.lastId, pet: pet.Id, since: time, collected: 0 });
  return null;
}

/** Collects what the mercenary `Id` has earned. */
export function collectEarnings(call: PlayerCall): MercenaryEarnings {
  const { fields, state, player, time } = call;
  const placement = player.mercenaries.find(({ id }) => id === fields.number('Id'));
  const Count = placement ? waiting(placement, time) : 0;
  if (!placement || Count === 0) throw new Refusal('没有可以领取的奖励');
  placement.collected += Count;
  if (isOver(placement, time)) player.mercenaries = player.mercenaries.filter((one) => one !== placement);
  const getGoods = [{ Id: ItemId.sun, Count }];
  give(state, player, getGoods);
  return { Player: playerRecord(player, time), getGoods, UserPutItem: placements(call) };
}

/** One whose earnings still wait has come home, but not left its place. */
function isFree({ mercenaries }: Player, { Id, ST }: PetRecord): boolean {
  return ST === 0 && !mercenaries.some(({ pet }) => pet === Id);
}

function placements({ player, time }: PlayerCall): MercenaryCamp['UserPutItem'] {
  return player.mercenaries.map((placement) => ({
    ...portrait(placement),
    Id: placement.id,
    Price: priceOf(placement),
    Total: waiting(placement, time),
  }));
}

function portrait({ MonsterId, Star, Level }: Mercenary): Mercenary {
  return { MonsterId, Star, Level };
}

/** For an hour. */
function priceOf({ Star, Level }: Mercenary): number {
  return 100 * (Level + 5 * Star);
}

function waiting(placement: Placement, time: number): number {
  const hours = Math.min(hoursAway, (time - placement.since) / hour);
  return Math.floor(priceOf(placement) * hours) - placement.collected;
}

function isOver({ since }: Placement, time: number): boolean {
  return time >= since + hoursAway * hour;
}
