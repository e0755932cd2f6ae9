/*
 * Plays through the older hub against a simulated server: the radar and its invitations, the gifts
 * and the daily wish, and deleting friends. The tests act by tapping visible texts or node paths,
 * then check the screen, the server's state and the requests it got.
 */
import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';

const HUB = 'Canvas/GoodFriendsMainScene';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

// The two friends are added before the scene opens, so that its first list already counts "2/50".
beforeEach(async () => {
  player = await arriveHome();
  tribe().friends.all.push(
    { id: 1, close: 3, dates: 0, flowers: 0 },
    { id: 2, close: 9, dates: 0, flowers: 0 },
  );
  await player.opens('GoodFriendsMain');
  await player.sees('2/50');
});

test('the radar finds players, who can be asked to be friends, and rests when it is left', async () => {
  await player.tap('附近的人');
  // Leaves time for the sweeps to end, after which the blips stay and the sweep is hidden.
  await player.wait(12);
  const blips = player.node(`${HUB}/Radar_scene/player`).children;
  const [found] = blips;
  const count = blips.length;
  expect([count > 2, player.isShown(`${HUB}/Radar_scene/sweep`)]).toEqual([true, false]);
  await player.tap(found!);
  await player.tap('加为好友');
  await player.sees('邀请好友成功');
  // One invitation was sent, and `invite` has removed just the blip that was tapped.
  expect([sent(2038).length, player.node(`${HUB}/Radar_scene/player`).children.length]).toEqual([
    1,
    count - 1,
  ]);
  // Leaves while a new scan is still under way, then waits to see that the radar stays hidden.
  await player.tap(`${HUB}/Radar_scene/again/button`);
  await player.tap(`${HUB}/Radar_scene/back`);
  await player.wait(3);
  expect(player.isShown(`${HUB}/Radar_scene`)).toBe(false);
});

test('a friend gets what he wishes for, and the player wishes once a day', async () => {
  const wish = (await player.during((await import('../../../core/net/Scut')).Scut.ask({ ActionId: 2088 })))
    .Data;
  // The fragment that friend 2 wishes for is read from the server's answer, so the bag can be
  // stocked with it.
  const wanted = wish.FriendWishItem.find(({ Id }) => Id === 2)!.WishItem[0]!.DebrisId;
  tribe().bag.items.push({ Id: wanted, Count: 5 });
  await player.tap('祈愿');
  await player.wait(0.5);
  // Holds back the answer so that the second tap falls while the first gift is under way. The
  // count going from 5 to 4 shows that only one was given.
  player.world.delay = 1;
  await player.tap('赠予');
  await player.tap('赠予');
  await player.sees('已赠予');
  player.world.delay = 0;
  expect(tribe().bag.items.find(({ Id }) => Id === wanted)?.Count).toBe(4);
  await player.tap('发布祈愿');
  await player.wait(1);
  const dot = `${HUB}/panel/wishes/sp`;
  expect(player.node(dot).active).toBe(true);
  const rows = player.node(`${HUB}/publishSupplication/box/scrollView/view/content`).children;
  await player.tap(rows[0]!.children[0]!);
  await player.tap('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
  await player.sees('发布成功');
  expect(player.node(dot).active).toBe(false);
  await player.wait(0.5);
  await player.tap('祈愿');
  await player.wait(0.5);
  await player.tap('发布祈愿');
  await player.sees('今天您已发布祈愿了');
});

test('friends are deleted one by one', async () => {
  await player.tap('删除');
  const [row] = player.node(`${HUB}/panel/scrollView/view/content`).children;
  // The delay keeps the first deletion open during the second tap, which `OneAtATime` has to
  // ignore: one request and one friend left.
  player.world.delay = 0.1;
  await player.tap(row!.at('delete'));
  await player.tap(row!.at('delete'));
  await player.sees('1/50');
  expect(tribe().friends.all).toHaveLength(1);
  expect(player.world.requests.filter(({ ActionId }) => ActionId === 2042)).toHaveLength(1);
});
