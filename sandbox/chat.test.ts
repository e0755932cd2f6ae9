import { beforeEach, expect, test } from 'vitest';
import type { ChatMessage } from '../src/core/records';
import { enterGame, Line } from './line';
import { neighbours } from './neighbours';
import { TestWorld } from './test-world';

let world: TestWorld;

beforeEach(() => {
  world = new TestWorld(Date.UTC(2024, 4, 1, 10) / 1000);
});

/** A player in the chat, and how he hears what is new. */
async function enterChat(name: string, legion = 0) {
  const [player] = await world.enter(name);
  player.person.GroupId = legion;
  const chat = new Line(world, 'chat');
  await chat.open(1004, { ServerId: 1, UserId: player.id });
  const hear = async () => {
    const news = await chat.ask<ChatMessage[]>(3002, { Channel: 4 });
    return news.filter(({ UserId }) => UserId === 0 || UserId > 1000).map(({ Message }) => Message);
  };
  return { id: player.id, chat, hear };
}

test('the chat server knows who is in the game, and tells each message once', async () => {
  const { id } = world.settle('stone1', 'secret1', '阿石');
  const stranger = new Line(world, 'chat');
  expect(await stranger.refusal(1004, { ServerId: 1, UserId: id })).toEqual([1, '请先进入游戏']);
  const { hear } = await enterChat('stone2');
  expect(await hear()).toEqual(['欢迎阿石来到部落！', '欢迎stone2来到部落！']);
  expect(await hear()).toEqual([]);
});

test('who goes on with another device is out of the chat on the first one', async () => {
  const { chat } = await enterChat('stone1');
  await enterGame(world, 'stone1', 'secret1');
  expect(await chat.refusal(3002, { Channel: 4 })).toEqual([10004, '账号已在别处登录']);
});

test('what is said reaches those whom it is for', async () => {
  const [one, brother, other] = [
    await enterChat('one1', 1),
    await enterChat('two2', 1),
    await enterChat('six6'),
  ];
  for (const { hear } of [one, brother, other]) await hear();
  const said = await one.chat.ask<ChatMessage[]>(3001, { Channel: 2, Content: 'all' });
  expect(said).toMatchObject([{ SenderName: 'one1', ChannelId: 2, Message: 'all' }]);
  await one.chat.ask(3001, { Channel: 3, Content: 'legion' });
  await one.chat.ask(3001, { Channel: 6, Content: 'private', ToUserId: other.id });
  expect([await one.hear(), await brother.hear(), await other.hear()]).toEqual([
    [],
    ['all', 'legion'],
    ['all', 'private'],
  ]);
  expect(await other.chat.refusal(3001, { Channel: 3, Content: 'legion' })).toEqual([1, '请先加入兵团']);
});

test('neighbours answer, now or when they are back', async () => {
  const { chat } = await enterChat('one1');
  await chat.ask(3002, { Channel: 4 });
  for (const { id } of neighbours) await chat.ask(3001, { Channel: 6, Content: 'hello', ToUserId: id });
  const answered = new Set<number>();
  for (let hours = 0; hours < 24; hours += 1) {
    world.now += 3600;
    const news = await chat.ask<ChatMessage[]>(3002, { Channel: 4 });
    for (const { ChannelId, UserId } of news) if (ChannelId === 6) answered.add(UserId);
  }
  expect(neighbours.filter(({ id }) => !answered.has(id))).toEqual([
    expect.objectContaining({ isGone: true }),
  ]);
});
