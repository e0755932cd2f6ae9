import { beforeEach, expect, test } from 'vitest';
import type { AltarMonsterRecord, AltarReply, OfferingRecord } from '../src/capture/altar/records';
import { befriend } from './features/friendships';
import { give } from './features/goods';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const hour = 3600;
const SUN = 10004;
const HONEY = 511101;

let world: TestWorld;
let players: Player[];
let lines: Line[];

/** Friends of each other, and of nobody else: neighbours keep away from their altars. */
beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1) / 1000);
  const names = ['stone0', 'stone1', 'stone2', 'stone3', 'stone4'];
  const entered = await Promise.all(names.map((name) => world.enter(name)));
  players = entered.map(([player]) => player);
  lines = entered.map(([, line]) => line);
  for (const player of players) {
    for (const building of player.town.buildings) building.Level = 10;
    for (const { id } of players) if (id > player.id) befriend(world.state, player, id);
  }
});

/** What the last mail has brought. */
const mailed = (player: Player) => player.messages.mails[0]?.Tools;

/** The first player's monster begins to pray at the altar of the second one. */
async function pray(): Promise<{ monster: number; sun: number }> {
  await lines[0]!.ask(2071);
  const { Items } = await lines[0]!.ask<{ Items: AltarMonsterRecord[] }>(2080);
  const { Id: monster, Procuce: sun } = Items[0]!;
  await lines[0]!.ask(2079, { SeatId: 1, UserId: players[1]!.id, Id: monster });
  return { monster, sun };
}

test('a monster that is sold leaves its seat and its sun', async () => {
  const { monster, sun } = await pray();
  world.now += 3 * hour;
  await lines[0]!.ask(2166, { MIds: JSON.stringify([monster]) });
  await lines[0]!.ask(2001);
  expect(mailed(players[0]!)).toEqual([{ Id: SUN, Count: sun / 2 }]);
  expect((await lines[1]!.ask<AltarReply>(2071)).AltarSeatItem).toEqual([]);
});

/** Who does what after how many hours, and the shares of the sun for the monster's owner and for whoever did it. */
const endings: [what: string, hours: number, action: number, by: number[], owner: number, other: number][] = [
  ['it has ended', 6, 2071, [0], 1, 0],
  ['its owner takes the monster back', 3, 2121, [0], 0.5, 0],
  ['the host sends it away', 3, 2083, [1], 0.25, 0.25],
  ['the third meal topples its seat', 3, 2082, [2, 3, 4], 0.4, 0.1],
];

test.each(endings)('a prayer pays when %s', async (_, hours, action, by, owner, other) => {
  const { monster, sun } = await pray();
  const [{ monsters }, host] = players as [Player, Player];
  expect(monsters.items.find(({ Id }) => Id === monster)?.ST).toBe(4);
  world.now += hours * hour;
  const last = players[by.at(-1)!]!;
  const before = last.person.Coin;
  for (const one of by) {
    const fields = action === 2071 ? {} : { SeatId: 1, UserId: host.id, Id: monster };
    await lines[one]!.ask(action, fields);
  }
  expect(mailed(players[0]!)).toEqual([{ Id: SUN, Count: owner * sun }]);
  expect(last.person.Coin - before).toBe(other * sun);
  expect(monsters.items.find(({ Id }) => Id === monster)?.ST).toBe(0);
  const altar = await lines[1]!.ask<AltarReply>(2071);
  expect(altar.AltarSeatItem).toEqual([]);
  expect(altar.NRSeatItem).toHaveLength(action === 2082 ? 1 : 0);
  // A toppled seat still counts.
  expect(altar.LeftSeat).toHaveLength(5);
});

test('a monster that is taken back at once brings no mail', async () => {
  const { monster } = await pray();
  const [{ messages, monsters }, { id: UserId }] = players as [Player, Player];
  const mails = messages.mails.length;
  await lines[0]!.ask(2121, { UserId, Id: monster });
  expect(monsters.items.find(({ Id }) => Id === monster)?.ST).toBe(0);
  expect(messages.mails).toHaveLength(mails);
});

test('nobody feeds a monster twice, takes a seat that is taken, or ends the prayer of others', async () => {
  const { monster } = await pray();
  const UserId = players[1]!.id;
  await lines[2]!.ask(2082, { SeatId: 1, UserId, Id: monster });
  const other = players[2]!.monsters.items[0]!.Id;
  const refused = [
    lines[2]!.ask(2082, { SeatId: 1, UserId, Id: monster }),
    lines[2]!.ask(2079, { SeatId: 1, UserId, Id: other }),
    lines[2]!.ask(2079, { SeatId: 6, UserId, Id: other }),
    lines[2]!.ask(2121, { UserId, Id: monster }),
    lines[1]!.ask(2079, { SeatId: 2, UserId, Id: players[1]!.monsters.items[0]!.Id }),
    lines[0]!.ask(2082, { SeatId: 1, UserId, Id: monster }),
  ];
  for (const request of refused) await expect(request).rejects.toThrow();
  expect(world.state.altars[UserId]?.prayers).toMatchObject([{ monster, eaters: [players[2]!.id] }]);
  expect(players.map(({ deeds }) => deeds.today.prayers ?? 0)).toEqual([1, 0, 1, 0, 0]);
});

test('an offering yields more while monsters pray, and rests when it is taken away', async () => {
  await pray();
  const host = players[1]!;
  const line = lines[1]!;
  give(world.state, host, [{ Id: HONEY, Count: 1 }]);
  await line.ask(2071);
  await line.ask(2078, { Type: 1, Id: HONEY });
  await expect(line.ask(2078, { Type: 1, Id: HONEY })).rejects.toThrow();
  world.now += 2 * hour;
  const { SQItems } = await line.ask<{ SQItems: OfferingRecord[] }>(2077);
  expect(SQItems).toEqual([{ Id: expect.any(Number), SQId: HONEY, IsState: true }]);
  const { Id } = SQItems[0]!;
  await line.ask(2078, { Type: 0, Id });
  expect(mailed(host)).toEqual([{ Id: SUN, Count: 720 }]);

  // The monster leaves after 3 more of the 6 hours that are left.
  world.now += hour;
  await line.ask(2078, { Type: 1, Id });
  world.now += 48 * hour;
  await line.ask(2001);
  // So many days bring other mail too.
  const mails = host.messages.mails.map(({ Tools }) => Tools);
  expect(mails).toContainEqual([{ Id: SUN, Count: 3 * 360 + 3 * 300 }]);
  expect((await line.ask<AltarReply>(2071)).SQItem).toEqual([]);
});

test('what has no fields means the altar from its first request until the player is at home', async () => {
  const line = lines[0]!;
  const answers = async () => [
    await line.ask(2077),
    await line.ask(2080),
    await line.ask(2084),
    await line.ask(2079, { Id: 1 }),
  ];
  const home = await answers();
  expect(home).toEqual([
    expect.objectContaining({ RedItems: expect.any(Array) }),
    expect.objectContaining({ Rank: 21 }),
    [expect.objectContaining({ Price: 30 }), expect.objectContaining({ Price: 98 })],
    null,
  ]);
  await line.ask(2071, { Id: 1 });
  expect(await answers()).toEqual(home);
  await line.ask(2071);
  expect(await answers()).toEqual([{ SQItems: [] }, { Items: expect.any(Array) }, { Items: [] }, null]);
  await line.ask(2001);
  expect(await answers()).toEqual(home);
});

test('neighbours come and go at the altar of whoever has friends, and show theirs to those who have none', async () => {
  const [alone, line] = await world.enter('stone5');
  for (const building of alone.town.buildings) building.Level = 10;
  const hosts = async () => (await line.ask<AltarReply>(2071)).AltarFriendItems.map(({ Id }) => Id);
  expect(await hosts()).toHaveLength(4);
  // A friend without an altar, and one who has built his.
  befriend(world.state, alone, world.settle('stone6', 'secret1', 'stone6').id);
  befriend(world.state, alone, players[0]!.id);
  expect((await hosts()).map((id) => id > 1000)).toEqual([true, false, false, false]);
  alone.friends.all = [];
  for (const id of [2, 5, 9, 20, 28, 40, 51]) befriend(world.state, alone, id);
  const guests: number[] = [];
  for (let passed = 0; passed < 48; passed += 6) {
    world.now += 6 * hour;
    const { AltarSeatItem, AltarFriendItems } = await line.ask<AltarReply>(2071);
    expect(AltarFriendItems).toHaveLength(7);
    guests.push(AltarSeatItem.length);
  }
  expect(Math.max(...guests)).toBeGreaterThan(2);
  expect(new Set(guests).size).toBeGreaterThan(1);
  const { Items } = await line.ask<{ Items: { Content: string }[] }>(2084);
  expect(Items.length).toBeGreaterThan(10);
  expect(Items.every(({ Content }) => !/[{}]/.test(Content))).toBe(true);
});
