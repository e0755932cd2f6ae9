import { beforeEach, expect, test } from 'vitest';
import { befriend, part } from '../../../../sandbox/features/friendships';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';

const ROOM = 'Canvas/friendMain/dateRoom';

let player: Player;
let tribe: Tribe;

const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action).length;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  tribe.person.FriendlyValue = 10;
});

/** Opens the scene as the invitation to dates does. */
async function open(): Promise<void> {
  const { CommonData } = await import('../../../core/CommonData');
  CommonData.setScenePage(2);
  CommonData.onNewShowNextScene('NewGoodFirends');
  await player.arrivesIn('NewGoodFirends');
  await player.until('the dates', () => player.isShown(ROOM));
}

async function begin(): Promise<void> {
  await player.tap('月牙姑娘');
  await player.tap(`${ROOM}/right/friends/ok`);
  await player.sees('选择约会类型');
  await player.tap('河边散步');
  await player.tap('开始约会');
}

test('a date is paid once, and what it brings is collected after a sleep of the phone', async () => {
  befriend(player.world.state, tribe, 2);
  await open();
  player.world.delay = 1;
  await begin();
  await player.tap('开始约会');
  await player.sees('约会中');
  expect([asked(2043), tribe.person.FriendlyValue]).toEqual([1, 5]);
  player.leaves(100);
  await player.sees('约会完成获得以下奖励');
  expect(asked(2045)).toBe(2);
  const { Coin } = tribe.person;
  await player.tap('领取');
  await player.sees('选择约会对象');
  expect(player.isShown('Canvas/loadNodeT/rewardedBox')).toBe(true);
  expect([tribe.person.Coin - Coin, tribe.friends.all]).toMatchObject([300, [{ close: 5, dates: 1 }]]);
  await player.tapAt(480, 20);
  await player.wait(0.5);

  // Whoever goes home before the answer sees there what the next one has brought.
  await begin();
  await player.sees('约会中');
  player.leaves(100);
  await player.sees('约会完成获得以下奖励');
  player.world.delay = 2;
  await player.tap('领取');
  player.world.delay = 0;
  await player.opens('Home_tribal_scene');
  await player.until('the reward', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
});

test('a refused date can be begun again, but there are six a day', async () => {
  befriend(player.world.state, tribe, 2);
  tribe.dates.count = 5;
  await open();
  player.world.refuse(2043, '稍后再试');
  await begin();
  await player.sees('稍后再试');
  expect(player.isShown(`${ROOM}/left/target/model`)).toBe(true);
  await player.tap('开始约会');
  await player.sees('约会中');
  tribe.dates.current = null;
  await player.tap('好友');
  await player.sees('好友数量');
  await player.tap('约会');
  await player.sees('选择约会对象');
  await player.tap('月牙姑娘');
  await player.tap(`${ROOM}/right/friends/ok`);
  await player.sees('约会次数已用完');
});

test('the end of a date is asked for until the server tells of it', async () => {
  befriend(player.world.state, tribe, 2);
  await open();
  await begin();
  await player.sees('约会中');
  player.world.offline = true;
  player.leaves(100);
  await player.wait(2);
  player.world.offline = false;
  await player.sees('约会完成获得以下奖励');
});

test('a refusal shows who is still a friend, and leaves the choice where it can be made again', async () => {
  befriend(player.world.state, tribe, 2);
  befriend(player.world.state, tribe, 9);
  tribe.person.FriendlyValue = 0;
  await open();
  await begin();
  await player.sees('友情值不足');
  tribe.person.FriendlyValue = 10;
  part(player.world.state, tribe, 2);
  await player.tap('开始约会');
  await player.sees('他已经不是您的好友了');
  await player.sees('选择约会对象');
  expect(player.texts()).not.toContain('月牙姑娘');
});

test('whoever buys presents on the way comes back to the dates', async () => {
  await open();
  await player.tap('友情商店');
  await player.arrivesIn('NewShopScene');
  await player.wait(0.5);
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  await player.arrivesIn('NewGoodFirends');
  await player.until('the dates', () => player.isShown(ROOM));
});

test('who has no friends is led to some', async () => {
  await open();
  await player.sees('您还没有好友');
  await player.tap('添加好友');
  await player.sees('暂无好友申请');
});
