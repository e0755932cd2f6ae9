import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const CENTRE = 'Canvas/activityCenterScene';
const TITLE = `${CENTRE}/panel/title/text`;

const CONTENT = 'scrollView/view/content';

/** Comes in from the town, at the page with the chests of the first days. */
async function enterCentre(level = 12): Promise<Player> {
  const player = await arriveHome();
  player.world.state.players[0]!.person.Level = level;
  await player.tap('Canvas/loadNodeB/playerInfomationForMain/userHead/activities');
  await player.arrivesIn('activityCenterScene');
  await player.until('the chests', () => player.isShown(chest(1, 0)));
  await player.wait(0.1);
  return player;
}

const title = (player: Player) => player.texts(player.node(TITLE))[0];
const chest = (activity: number, row: number) =>
  `${CENTRE}/panel/rightNode/${activity}/${CONTENT}/${row}/${row % 2 ? 'right' : 'left'}/bxNode`;
const asked = (player: Player, action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);

test('a player opens his chests, each once, however slow the line is', async () => {
  const player = await enterCentre();
  const tribe = player.world.state.players[0]!;
  const { Coin } = tribe.person;
  player.world.delay = 2;
  await player.tap(chest(1, 0));
  await player.tap(chest(1, 0));
  await player.until('the goods', () => player.isShown('Canvas/loadNodeT/rewardedBox'));
  expect(asked(player, 2101)).toEqual([{ Id: '1001', ActId: '1' }]);
  expect(tribe.person.Coin).toBe(Coin + 5000);
  expect(player.node(chest(1, 0)).need('Button')).toMatchObject({ interactable: false });
});

test('the page that shows is that of the chosen activity, whatever comes late or is refused', async () => {
  const player = await enterCentre();
  player.world.delay = 2;
  await player.tap('等级之路');
  await player.tap('战力之路');
  await player.wait(0.5);
  expect(title(player)).toBe('七日好礼');
  await player.until('the page', () => title(player) !== '七日好礼');
  expect([title(player), player.isShown(chest(4, 0)), player.isShown(chest(3, 0))]).toEqual([
    '战力之路',
    true,
    false,
  ]);

  player.world.delay = 0;
  await player.wait(0.5);
  player.world.refuse(2065, '太忙了');
  await player.tap('等级之路');
  await player.sees('太忙了');
  await player.wait(0.5);
  expect(title(player)).toBe('战力之路');
  await player.tap('等级之路');
  await player.until('the page', () => title(player) === '等级之路');
});

test('when an activity has ended, the centre goes on with another one', async () => {
  const player = await enterCentre();
  const { deeds, activities } = player.world.state.players[0]!;
  deeds.ever.visits = 8;
  activities.claimed = [1, 2, 3, 4, 5, 6, 7].map((day) => 1000 + day);
  await player.tap(chest(1, 0));
  await player.sees('活动已经结束');
  await player.until('another page', () => title(player) === '等级之路');
  expect(player.texts(player.node(`${CENTRE}/${CONTENT}`))).not.toContain('七日好礼');
});
