import { beforeEach, expect, test } from 'vitest';
import type { BattleData, FormationData, FriendHelpReply, FriendHomeReply } from '../src/core/records';
import type { Line } from './line';
import type { Player } from './state';
import { TestWorld } from './test-world';

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2024, 4, 1, 2) / 1000);
  [player, game] = await world.enter('stone1', '阿石');
  player.friends.all = [2, 5, 9, 20].map((id) => ({ id, close: 0, dates: 0, flowers: 0 }));
});

const visit = (Id: number) => game.ask<FriendHomeReply>(2045, { Id });

/** The first friend's home of which something is so, as time goes by. */
async function whenSo(isSo: (home: FriendHomeReply) => boolean): Promise<[number, FriendHomeReply]> {
  for (let hours = 0; hours < 100; hours += 1) {
    for (const { id } of player.friends.all) {
      const home = await visit(id);
      if (isSo(home)) return [id, home];
    }
    world.now += 3600;
  }
  throw new Error('it never is');
}

test('the captor of a friend can be fought by his own id', async () => {
  const friend = world.settle('grass1', 'secret1', '小草');
  friend.captivity = { conqueror: 1, end: world.now + 3600, revengeDay: 0 };
  player.friends.all = [{ id: friend.id, close: 0, dates: 0, flowers: 0 }];
  const { FriendSlaveOwner, IsSave } = await visit(friend.id);
  expect([FriendSlaveOwner?.Id, IsSave]).toEqual([1, 1]);
  const { pets } = await game.ask<FormationData>(2021, { Id: 1, Type: 1 });
  const battle = { Id: 1, Mids: JSON.stringify([pets[0]!.Id]) };
  expect((await game.ask<BattleData>(2025, battle)).RoundItems).toHaveLength(1);
  await game.ask(2048, { Id: friend.id, Result: 1 });
  expect([friend.captivity, (await visit(friend.id)).FriendSlaveOwner]).toEqual([null, undefined]);
});

test('help makes a construction faster, once a day', async () => {
  const [Id, { LeftTime }] = await whenSo((home) => home.UpSpeedCity > 0 && home.LeftTime > 900);
  const { Close, FriendItem } = await game.ask<FriendHelpReply>(2047, { Id });
  expect(FriendItem).toMatchObject({ Id, Close, IsUpSpeed: 0 });
  expect(await visit(Id)).toMatchObject({ LeftTime: LeftTime - 300, UpSpeedCity: 0 });
  expect(await game.refusal(2047, { Id })).toEqual([1, '没有正在建造的建筑']);
});

test('friends give each other stamina, and flowers cost what the shop says', async () => {
  const [friend] = player.friends.all;
  const stamina = { FriendId: friend!.id, Type: 1 };
  expect(await game.ask(2147, stamina)).toMatchObject({ IsGiveSp: 0, Close: 10 });
  expect(await game.refusal(2147, stamina)).toEqual([1, '今天已经领取过了']);
  player.person.Money = 60;
  const send = (Id: number) => game.refusal(2070, { Id, UserId: friend!.id });
  const replies = [await send(4001), await send(4001), await send(4002), await send(4002)];
  expect(replies.map(([code]) => code)).toEqual([0, 1, 0, 1]);
  expect([player.person.Money, friend!.close]).toEqual([10, 10 + 9 + 99]);
});
