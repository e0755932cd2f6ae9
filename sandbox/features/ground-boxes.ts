import type { GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { Thing } from '../../src/legion/ground/records';
import { inOrderOf } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { give } from './goods';
import { crystalPowers, isHelp, patients, powersOf, takePower } from './ground-health';
import { clearTile, findSite, luckOf } from './ground-land';
import type { Site } from './ground-sites';
import { nearThing } from './grounds';
import { playerRecord } from './person';

/* Chests and crystals on the war map. */

const kinds = { crystal: 1, chest: 2 } as const;

/** Seconds until there is another one. */
const nextChest = 2 * 3600;
const nextCrystal = 3600;

const choices = 3;

export const game: GameHandlers = {
  /** Opens a chest. */
  2188: (call) => {
    const { state, player, time } = call;
    const box = nearBox(call, kinds.chest);
    const GetGoods = contentsOf(call, box);
    give(state, player, GetGoods);
    clearTile(call, box, nextChest);
    return { GetGoods, Player: playerRecord(player, time) };
  },

  /** What a crystal offers. It stays the same until somebody takes one of these powers. */
  2189: (call) => {
    const { fallen, hurt } = patients(call.player);
    return { Items: offerOf(call, nearBox(call, kinds.crystal)), RebirthItems: fallen, RecoverItems: hurt };
  },

  /** Takes the power `TypeId`, some of them for the monster `Id`. */
  2190: (call) => {
    const { fields, player } = call;
    const box = nearBox(call, kinds.crystal);
    const power = fields.number('TypeId');
    if (!offerOf(call, box).includes(power)) throw new Refusal('这里什么也没有');
    takePower(player, power, fields.number('Id', 0));
    clearTile(call, box, nextCrystal);
    return null;
  },

  /** The powers that the player holds. */
  2210: ({ player }) => ({
    Items: powersOf(player).map(({ rowid, value }) => ({ TypeId: rowid, AddValue: value / 10 })),
  }),
};

function nearBox(call: PlayerCall, kind: number): Site {
  const { X: x, Y: y, TypeId } = nearThing(call, Thing.box);
  const site = findSite(call, { x, y });
  if (!site || TypeId !== kind) throw new Refusal('这里什么也没有');
  return site;
}

/** Further out there is more in them. */
function contentsOf(call: PlayerCall, box: Site): GoodsEntry[] {
  const worth = 0.5 + 4 * box.distance;
  const goods = [
    { Id: ItemId.sun, Count: 800 },
    { Id: ItemId.wood, Count: 500 },
    { Id: ItemId.stone, Count: 500 },
    { Id: ItemId.genes, Count: 4 },
    { Id: ItemId.diamonds, Count: 8 },
  ];
  const first = Math.floor(goods.length * luckOf(call, 'chest', box));
  return [first, first + 2].map((at) => {
    const { Id, Count } = goods[at % goods.length]!;
    return { Id, Count: Math.ceil(worth * Count) };
  });
}

/** One that helps a monster, and two of different kinds that help all. */
function offerOf(call: PlayerCall, box: Site): number[] {
  const rows = inOrderOf(crystalPowers(), ({ rowid }) => luckOf(call, `power ${rowid}`, box));
  const kindsSeen = new Set<number>();
  const others = rows.filter(({ typeid }) => {
    const isNew = !isHelp(typeid) && !kindsSeen.has(typeid);
    kindsSeen.add(typeid);
    return isNew;
  });
  const help = rows.find(({ typeid }) => isHelp(typeid));
  return [...others.slice(0, choices - 1), ...(help ? [help] : [])].map(({ rowid }) => rowid);
}
