import { beforeEach, describe, expect, test } from 'vitest';
import type { EditBox } from '#engine';
import { postSystemMessage } from '../../../sandbox/features/chat';
import { successText } from '../../../sandbox/protocol';
import { arriveAtLogin, arriveHome, logIn } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const CHAT = 'Canvas/loadNodeB/UI_scene/MiddleChatInfo';
const ROOM = `${CHAT}/newCharLayer/side/bg`;
const PRIVATE = `${CHAT}/newPrivateChat/box`;
const STRIP = 'Canvas/loadNodeB/UI_scene/allButton/msgLayer';

let one: Player;

beforeEach(async () => {
  one = await arriveHome();
  await one.until('the menu', () => one.isShown(STRIP));
  await one.wait(1);
});

/** Somebody else in the same world. */
async function meet(): Promise<Player> {
  one.world.settle('chief02', 'secret2', '大石头');
  const other = await arriveAtLogin({ world: one.world });
  await logIn(other, 'chief02', 'secret2');
  await other.tap('Canvas/thirdBG/start');
  await other.arrivesIn('Home_tribal_scene');
  await other.until('the menu', () => other.isShown(STRIP));
  await other.wait(1);
  return other;
}

async function say(player: Player, view: string, text: string): Promise<void> {
  await player.types(`${view}/charScrollLayer/liaotian/edit`, text);
  await player.tap(`${view}/charScrollLayer/liaotian/send`);
}

const me = () => one.world.state.players[0]!;

/** A neighbour writes to the player. */
function write(from: number, words: string): void {
  const Id = ++one.world.state.lastId;
  me().letters.push({ Id, time: 0, ChannelId: 6, room: '', from, to: me().id, words });
}

/** The messages that can be read in a window. */
function talk(player: Player, view: string): string[] {
  const rows = player.node(`${view}/charScrollLayer/list/scrollView/view/content`).children;
  return rows.map((row) => player.texts(row).at(-1)!);
}

async function openWorld(): Promise<void> {
  await one.tap('聊天');
  await one.wait(0.4);
  await one.tap(`${ROOM}/pages/1`);
}

test('players talk in the world and in private', async () => {
  const other = await meet();
  await openWorld();
  await say(one, ROOM, '<b>有人</b>在吗？');
  await one.until('the message', () => talk(one, ROOM).at(-1) === '<b>有人</b>在吗？');

  await other.sees('小石头说:<b>有人</b>在吗？', 6);
  await other.tap(`${STRIP}/siliao`);
  await other.until('the private talk', () => other.isShown(`${PRIVATE}/charScrollLayer`));
  await say(other, PRIVATE, '我在');
  await one.sees('大石头说:我在', 6);
  await one.tap(`${ROOM}/siliao`);
  await one.until('the private talk', () => one.isShown(`${PRIVATE}/charScrollLayer`));
  await say(one, PRIVATE, '太好了');
  await other.until('the answer', () => talk(other, PRIVATE).length === 2);
  for (const player of [one, other]) expect(talk(player, PRIVATE)).toEqual(['我在', '太好了']);
});

test('the return key sends when the button has had its rest, and the player writes on', async () => {
  await openWorld();
  const line = `${ROOM}/charScrollLayer/liaotian/edit`;
  const box = one.component<EditBox>(line, 'EditBox');
  await one.tap(line);
  for (const text of ['有人吗', '还在吗']) {
    box.type(text);
    box.pressEnter();
    await null;
    // The next letter may come before the next frame.
    expect(box.isEdited).toBe(true);
    await one.wait(1);
  }
  expect([talk(one, ROOM).at(-1), box.text, box.isEdited]).toEqual(['有人吗', '还在吗', true]);
  await one.wait(5);
  box.pressEnter();
  await one.wait(1);
  expect([talk(one, ROOM).at(-1), box.text, box.isEdited]).toEqual(['还在吗', '', true]);
});

test('what the system has to say runs by once', async () => {
  const marquee = `${CHAT}/marquee`;
  await one.sees('【系统】欢迎小石头来到部落！');
  await one.until('the end of it', () => !one.isShown(marquee));
  const news = ['第二天开始了', '第三天开始了', '第四天开始了'];
  for (const text of news) postSystemMessage(one.world.state, 1, 0, [text, text, text]);
  for (const text of news) {
    await one.sees(text);
    expect(one.texts(one.node(marquee))).toEqual([`【系统】${text}`]);
  }
  await one.until('the end of that', () => !one.isShown(marquee));
});

describe('private talks', () => {
  async function beginTalks(): Promise<void> {
    const { CharUtility } = await import('./CharUtility');
    for (const id of [1, 2, 3]) CharUtility.create_NewPrivateChar(me().id, id);
    await one.until('the private talks', () => one.isShown(PRIVATE));
    await one.wait(0.5);
  }

  const contacts = () =>
    one.node(`${PRIVATE}/scrollView/view/content`).children.filter(({ active }) => active);

  test('a double tap on the cross of a contact deletes nobody else', async () => {
    await beginTalks();
    const cross = () => contacts()[0]!.at('close');
    one.world.delay = 0.1;
    await one.tap(cross());
    await one.wait(0.2);
    await one.tap(cross());
    await one.wait(1);
    expect(contacts()).toHaveLength(2);
    await one.tap(cross());
    expect(contacts()).toHaveLength(1);
  });

  test('who closes the chat before they are there does not meet them later', async () => {
    await beginTalks();
    await one.tap(`${PRIVATE}/close`);
    await openWorld();
    one.world.delay = 1;
    await one.tap(`${ROOM}/siliao`);
    await one.tap(`${ROOM}/close`);
    await one.wait(3);
    expect(one.isShown(PRIVATE)).toBe(false);
  });

  test('a tap on a private message opens its talk', async () => {
    await beginTalks();
    await one.tap(`${PRIVATE}/close`);
    write(1, '有人在吗？');
    await one.sees('有人在吗？', 6);
    await one.tap(`${STRIP}/line`);
    await one.until('the talk', () => one.isShown(PRIVATE));
    expect(talk(one, PRIVATE)).toEqual(['有人在吗？']);
  });

  test('show what the player has said also where the server tells in its other way to whom', async () => {
    await beginTalks();
    const sent = { ChannelId: 6, UserId: me().id, ToUserID: 3, Message: '你好' };
    one.world.damage(3001, successText(3001, [sent]));
    await say(one, PRIVATE, '你好');
    await one.wait(0.2);
    expect(talk(one, PRIVATE)).toEqual(['你好']);
  });

  test('go on with a second device, and the first one has to log in again', async () => {
    const other = await arriveHome({ world: one.world });
    const letters = ['一', '二', '三', '四', '五'];
    for (const letter of letters) {
      write(1, letter);
      await one.wait(1);
      await other.wait(1);
    }
    await one.sees('账号已在别处登录');
    await other.sees('五', 6);
    await other.tap(`${STRIP}/line`);
    await other.until('the talk', () => other.isShown(PRIVATE));
    expect(talk(other, PRIVATE)).toEqual(letters);
  });
});

describe('on a bad line', () => {
  test('no news are lost with a reply, whatever is said meanwhile', async () => {
    await openWorld();
    const { world } = one;
    const questions = () => world.requests.filter(({ ActionId }) => ActionId === 3002).length;
    const asked = questions();
    postSystemMessage(world.state, 1, 0, ['第二天开始了', '第二天開始了', 'The second day']);
    world.delay = 1;
    await one.until('the question for news', () => questions() > asked, 6);
    world.offline = true;
    await one.wait(1.5);
    await say(one, ROOM, '有人在吗？');
    world.offline = false;
    await one.until('the message', () => talk(one, ROOM).includes('有人在吗？'));
    await one.tap(`${ROOM}/pages/0`);
    await one.until('the news', () => talk(one, ROOM).includes('第二天开始了'), 6);
  });

  test('a word to one friend never goes to the next', async () => {
    const { CharUtility } = await import('./CharUtility');
    const { CommonData } = await import('../../core/CommonData');
    for (const id of [1, 2]) CharUtility.create_NewPrivateChar(CommonData._UserId!, id);
    await one.until('the private talk', () => one.isShown(`${PRIVATE}/charScrollLayer`));
    one.world.refuse(3001, '请文明用语');
    one.world.delay = 1;
    await say(one, PRIVATE, '我喜欢你');
    await one.tap('[山谷]石拳酋长');
    await one.sees('请文明用语');
    expect(one.component<EditBox>(`${PRIVATE}/charScrollLayer/liaotian/edit`, 'EditBox').text).toBe('');
  });

  test('a word that hangs keeps nobody from hearing the others', async () => {
    await openWorld();
    one.world.delay = 600;
    await say(one, ROOM, '有人在吗？');
    one.world.delay = 0;
    postSystemMessage(one.world.state, 1, 0, ['第二天开始了', '第二天開始了', 'The second day']);
    await one.sees('第二天开始了', 12);
    await one.sees('服务器没有回应', 30);
  });

  test('a login that opens no session is tried again', async () => {
    const { Scut2 } = await import('../../core/net/Scut2');
    Scut2._isLogin = false;
    one.world.damage(1004, successText(1004, { UserId: 1e300, SessionId: 'x' }));
    await one.wait(6);
    one.expectsError('the reply to 1004 could not be used');
    postSystemMessage(one.world.state, 1, 0, ['第二天开始了', '第二天開始了', 'The second day']);
    await one.sees('第二天开始了', 12);
  });

  test('what the server refuses returns to its place', async () => {
    await openWorld();
    one.world.refuse(3001, '请文明用语');
    await say(one, ROOM, '有人在吗？');
    await one.sees('请文明用语');
    await one.sees('有人在吗？');
  });

  test('what was said arrives late, but once', async () => {
    await openWorld();
    one.world.offline = true;
    await say(one, ROOM, '有人在吗？');
    await one.sees('消息稍后送达', 6);
    await one.wait(10);
    one.world.offline = false;
    await one.wait(16);
    expect(talk(one, ROOM).filter((text) => text === '有人在吗？')).toHaveLength(1);
  });
});
