import { beforeEach, expect, test } from 'vitest';
import { befriend, part } from '../../../sandbox/features/friendships';
import { give } from '../../../sandbox/features/goods';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const LIST = 'Canvas/friendMain/friendList/list';
const ADDING = 'Canvas/friendAddLayer/box';
const DETAIL = 'Canvas/friendMain/friendList/friendInfoLayer';

let player: Player;
let tribe: Tribe;

/** Friends of the player: two of the valley's legion, and one of another. */
const FRIENDS = ['月牙姑娘', '雷霆将军', '牛铃叮当'];

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  tribe.person.GroupId = 1;
  for (const id of [2, 9, 5]) befriend(player.world.state, tribe, id);
});

async function open(): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('NewGoodFirends');
  await player.arrivesIn('NewGoodFirends');
}

const rows = (list = LIST) =>
  player.node(`${list}/scrollView/view/content`).children.filter((row) => row.shown);
const names = (list = LIST) =>
  rows(list).map(
    (row) =>
      player
        .texts(row)
        .find((text) => text.startsWith('['))
        ?.split(']')[1],
  );
const chosen = () => player.texts(player.node(`${DETAIL}/name`));
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

test('the list shows friends by legion, and the one who is chosen', async () => {
  await open();
  await player.sees('好友数量:3/50');
  expect([names(), chosen()]).toEqual([FRIENDS, ['[山谷]月牙姑娘']]);
  await player.tap(rows()[2]!);
  expect(chosen()).toEqual(['[山谷]牛铃叮当']);
  await player.tap('其他');
  expect([names(), chosen()]).toEqual([['雷霆将军'], ['[风暴]雷霆将军']]);
});

test('a refused first reply leaves the way back, and a tap asks again', async () => {
  player.world.refuse(2039, '稍后再试');
  await open();
  await player.sees('稍后再试');
  expect(player.isShown('Canvas/headBarTemplate1/back_BT')).toBe(true);
  await player.tap('好友');
  await player.sees('好友数量:3/50');
});

test('a bouquet is given to the friend who was chosen, who stays chosen', async () => {
  give(player.world.state, tribe, [{ Id: 20301, Count: 1 }]);
  await open();
  await player.sees('好友数量:3/50');
  await player.tap(rows()[1]!);
  await player.tap(`${DETAIL}/friend/1/give`);
  await player.sees('确认将9朵玫瑰赠送给玩家[ 雷霆将军 ]吗?');
  await player.tap('确定');
  await player.sees('(1/10)');
  expect(chosen()).toEqual(['[风暴]雷霆将军']);
  expect(tribe.friends.all.map(({ close }) => close)).toEqual([0, 9, 0]);
  expect(tribe.person.FriendlyValue).toBe(9);
  await player.tap(`${DETAIL}/friend/1/give`);
  await player.tap('确定');
  await player.sees('当前没有花朵,是否前往购买');
  expect(sent(2224)).toHaveLength(1);
});

test('who has parted from the player is gone from the list after a refusal', async () => {
  give(player.world.state, tribe, [{ Id: 20301, Count: 1 }]);
  await open();
  await player.sees('好友数量:3/50');
  part(player.world.state, tribe, 2);
  await player.tap(`${DETAIL}/friend/1/give`);
  await player.tap('确定');
  await player.sees('他已经不是您的好友了');
  await player.until('the new list', () => names().length === 2);

  part(player.world.state, tribe, 9);
  player.world.refuse(2042, '稍后再试');
  await player.tap(`${DETAIL}/friend/delete`);
  await player.tap('确定');
  await player.sees('稍后再试');
  await player.until('the new list', () => names().length === 1);
});

test('only friends that are shown and ticked are deleted', async () => {
  await open();
  await player.sees('好友数量:3/50');
  await player.tap('删除好友');
  for (const row of rows().slice(0, 2)) await player.tap(row.at('newtoggle'));
  await player.tap('其他');
  await player.tap(`${LIST}/deleting/ok`);
  await player.until('the new list', () => sent(2039).length === 2);
  await player.tap('全部');
  await player.until('the others', () => rows().length === 2);
  expect(names()).toEqual(['月牙姑娘', '牛铃叮当']);
});

test('whoever asks becomes a friend, and stands in the list once the window has closed', async () => {
  tribe.friends.requests = [60, 59];
  await open();
  await player.sees('好友数量:3/50');
  await player.tap('添加好友');
  await player.until('the requests', () => rows(`${ADDING}/list`).length === 2);
  player.world.delay = 1;
  await player.tap(rows(`${ADDING}/list`)[0]!.at('accept'));
  await player.tap(`${ADDING}/close`);
  await player.until('the friend', () => rows().length === 4);
  await player.wait(2);
  expect(player.isShown(ADDING)).toBe(false);
  expect(tribe.friends.requests).toEqual([59]);
});

test('a double tap refuses one request, not the next one too', async () => {
  tribe.friends.requests = [60, 59];
  await open();
  await player.sees('好友数量:3/50');
  await player.tap('添加好友');
  await player.until('the requests', () => rows(`${ADDING}/list`).length === 2);
  await player.tap(rows(`${ADDING}/list`)[0]!.at('refuse'));
  await player.until('the next one', () => rows(`${ADDING}/list`).length === 1);
  await player.tap(rows(`${ADDING}/list`)[0]!.at('refuse'));
  await player.wait(0.5);
  expect(tribe.friends.requests).toEqual([59]);
  await player.tap(rows(`${ADDING}/list`)[0]!.at('refuse'));
  await player.sees('暂无好友申请');
});

test('after a refused answer the requests are those that still wait', async () => {
  tribe.friends.requests = [60, 59];
  await open();
  await player.sees('好友数量:3/50');
  await player.tap('添加好友');
  await player.until('the requests', () => rows(`${ADDING}/list`).length === 2);
  tribe.friends.requests = [59];
  player.world.refuse(1012, '稍后再试');
  await player.tap(rows(`${ADDING}/list`)[0]!.at('accept'));
  await player.until('the one who waits', () => rows(`${ADDING}/list`).length === 1);
});

test('strangers never stand under "accept all", and can be asked again after a refusal', async () => {
  tribe.friends.requests = [60];
  await open();
  await player.sees('好友数量:3/50');
  await player.tap('添加好友');
  await player.sees('拒绝');
  player.world.delay = 1;
  await player.tap('推荐好友');
  await player.tap('好友申请');
  await player.wait(3);
  expect(rows(`${ADDING}/list`)).toHaveLength(1);
  expect(player.isShown(`${ADDING}/requests`)).toBe(true);
  await player.tap('推荐好友');
  await player.sees('换一批');
  player.world.refuse(2038, '稍后再试');
  await player.tap(rows(`${ADDING}/list`)[0]!.at('add'));
  await player.sees('已申请');
  await player.sees('稍后再试');
  expect(player.texts()).not.toContain('已申请');
});

test('in a private talk the head of a stranger leads to his friendship', async () => {
  await open();
  await player.sees('好友数量:3/50');
  const { CharUtility, History } = await import('../chat/CharUtility');
  const { CommonData } = await import('../../core/CommonData');
  const user = CommonData._UserId!;
  const message = { Id: 1, ChannelId: 6, Type: 0, UserId: 1, ToUserId: user, SenderName: '石拳酋长' };
  const looks = { AbbName: '', Level: 1, VipLv: 0, HeadId: 1, HeadPic: null, SendTime: '' };
  CharUtility.addCharType(History.private, { ...message, ...looks, Message: '嗨', Msg: '嗨', Time: 1 }, user);
  CharUtility.create_NewPrivateChar(user, 1);
  const talk = 'Canvas/MiddleChatInfo/newPrivateChat/box/charScrollLayer';
  await player.sees('嗨');
  await player.wait(0.5);
  const [bubble] = player.node(`${talk}/list/scrollView/view/content`).children;
  await player.tap(bubble!.at('other/head'));
  await player.tap('加为好友');
  await player.sees('好友邀请已发送');
});
