import { beforeEach, expect, test } from 'vitest';
import type {
  BattleData,
  BossEndInfo,
  BossLobbyInfo,
  BossReportInfo,
  BuildingInfo,
} from '../src/core/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

const minute = 60;
const hour = 60 * minute;

let world: TestWorld;
let player: Player;
let game: Line;

/** At eight in the evening in China. */
beforeEach(async () => {
  world = new TestWorld(Date.UTC(2027, 0, 1, 12) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
});

const lobby = () => game.ask<BossLobbyInfo>(2132);
const begin = () => game.ask<BattleData>(2131, { MIds: JSON.stringify([player.monsters.items[0]!.Id]) });
const prizes = () => player.messages.mails.filter(({ title }) => title[0] === '世界首领的奖励');

async function hit(Damage: number): Promise<void> {
  await begin();
  await game.ask(2135, { Result: 0, Damage });
}

test('everybody hits the boss until he falls, and after some minutes he is back', async () => {
  expect(await lobby()).toMatchObject({ State: 2, CurBossHpRatio: 100, Item: [] });
  const { RoundItems } = await begin();
  const { Hp, CurHp } = RoundItems[0]!.Items[0]!;
  expect(CurHp).toBe(Hp);
  await game.ask(2135, { Result: 0, Damage: Math.round(Hp / 17) });
  const { Item, EndUserId } = await lobby();
  expect(Item).toMatchObject([{ Id: 1, UserId: player.id, Type: 1 }]);
  expect(EndUserId).toBe(player.id);

  world.now += hour;
  const later = await lobby();
  expect(later.Item.length).toBeGreaterThan(10);
  expect(later.CurBossHpRatio).toBeLessThan(80);
  expect(prizes()).toHaveLength(0);

  let hours = 0;
  while ((await lobby()).State === 2) {
    world.now += 5 * minute;
    hours += 1 / 12;
  }
  expect(hours).toBeLessThan(4);
  expect(await lobby()).toMatchObject({ State: 3, CurBossHpRatio: 0 });
  expect((await game.refusal(2130))[1]).toBe('首领现在不在');
  const home = await game.ask<BuildingInfo>(2001);
  expect(home.BossState).toBe(3);
  const { Item: own, GetGoods } = await game.ask<BossEndInfo>(2137);
  expect(own).toMatchObject([{ UserId: player.id }]);
  expect(prizes().map(({ Tools }) => Tools)).toEqual([GetGoods]);

  world.now += home.BossLeftTime;
  expect(await lobby()).toMatchObject({ State: 2, Item: [] });
  expect(prizes()).toHaveLength(1);
});

test('a fight that has begun in time counts, also when others strike the last blow', async () => {
  await hit(1000);
  await begin();
  expect((await game.ask<BossReportInfo>(2133)).State).toBe(1);
  world.state.bosses[1]!.left = 1;
  world.now += minute;
  expect((await game.ask<BossReportInfo>(2133)).State).toBe(2);
  expect(prizes()).toHaveLength(0);
  await game.ask(2135, { Result: 0, Damage: 500 });
  expect((await game.ask<BossEndInfo>(2137)).Item[0]!.Damage).toBe(1500);
  expect(prizes()).toHaveLength(1);
  expect((await game.refusal(2135, { Result: 0, Damage: 500 }))[1]).toBe('战斗已经结束');
});

test('nobody is paid while another player can still change the ranking, for some minutes at most', async () => {
  const [other, line] = await world.enter('stone2', '阿木');
  const MIds = JSON.stringify([other.monsters.items[0]!.Id]);
  const othersPrizes = () => other.messages.mails.filter(({ title }) => title[0] === '世界首领的奖励');
  await hit(1000);
  await line.ask(2131, { MIds });
  world.state.bosses[1]!.left = 1;
  await hit(1);
  expect(await game.ask<BossEndInfo>(2137)).toMatchObject({ Item: [{ Id: 1 }], GetGoods: [] });
  expect(prizes()).toHaveLength(0);
  await line.ask(2135, { Result: 0, Damage: 5000 });
  const [first, second] = [othersPrizes()[0]!.text[2], prizes()[0]!.text[2]];
  expect([first, second]).toEqual([expect.stringContaining('rank 1'), expect.stringContaining('rank 2')]);

  // The next one falls while the other player has closed the game.
  world.now += 11 * minute;
  await hit(1000);
  await line.ask(2131, { MIds });
  world.state.bosses[1]!.left = 1;
  await hit(1);
  expect(prizes()).toHaveLength(1);
  world.now += 5 * minute;
  await game.ask(2001);
  expect(prizes()).toHaveLength(2);
});

test('a fight that the player left alone until the boss was back counts too', async () => {
  await begin();
  world.state.bosses[1]!.left = 1;
  world.now += 20 * minute;
  expect((await game.ask<BossReportInfo>(2133)).State).toBe(1);
  await game.ask(2135, { Result: 0, Damage: 500 });
  expect((await lobby()).Item).toContainEqual(expect.objectContaining({ UserId: player.id, Damage: 500 }));
});

test('whoever closes the game in a fight, and stays away for days, has his reward by mail', async () => {
  await hit(1000);
  await begin();
  world.now += 50 * hour;
  await game.ask(2001);
  expect(prizes()).toHaveLength(1);
  expect((await lobby()).State).not.toBe(1);
});

test('he leaves shortly before the next evening', async () => {
  world.now += 24 * hour - 5 * minute;
  expect(await lobby()).toMatchObject({ State: 1 });
  const { BossState, BossLeftTime } = await game.ask<BuildingInfo>(2001);
  expect([BossState, BossLeftTime]).toEqual([1, 300]);
  world.now += 5 * minute;
  expect(await lobby()).toMatchObject({ State: 2, CurBossHpRatio: 100 });
});
