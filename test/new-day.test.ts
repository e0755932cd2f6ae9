import { expect, test } from 'vitest';
import { befriend } from '../sandbox/features/friendships';
import { numberedRows } from '../sandbox/rows';
import type { Player as Tribe } from '../sandbox/state';
import { arriveHome, comeBackAfter } from './arrive-home';
import { untilMidnight } from './midnight';
import type { Player } from './play';

const SIGN_IN = 'Canvas/loadNode/SignInforTheMonth';
const DAYS = 'Canvas/loadNodeT/VIPExpLayer';
const STAGES = 'Canvas/lands/elite/1';

/** A player who knows the valley, an hour before midnight. */
async function arriveInTheEvening(): Promise<[Player, Tribe]> {
  const player = await arriveHome();
  const tribe = player.world.state.players[0]!;
  tribe.person.Level = 20;
  for (const building of tribe.town.buildings) building.Level ||= 1;
  befriend(player.world.state, tribe, 2);
  await comeBackAfter(player, untilMidnight(player) / 3600 - 1);
  await player.wait(1);
  return [player, tribe];
}

async function enter(
  player: Player,
  scene:
    | 'arena'
    | 'Copy'
    | 'GoodFriendHome'
    | 'newCopy'
    | 'NewGoodFirends'
    | 'newStateCopy'
    | 'TestTowerScene',
) {
  const { CommonData } = await import('../src/core/CommonData');
  CommonData.onNewShowNextScene(scene);
  await player.arrivesIn(scene);
  await player.wait(1);
}

interface Page {
  page: string;
  /** Uses up what there is today. */
  useUp(tribe: Tribe): void;
  open(player: Player): Promise<unknown>;
  at: string;
  today: string;
  tomorrow: string;
}

const pages: Page[] = [
  {
    page: 'the tower',
    useUp: ({ towers }) => Object.assign(towers.climbs[0]!, { used: 10 }),
    open: (player) => enter(player, 'TestTowerScene'),
    at: 'Canvas/TestTowerScene/side/about/tries/count',
    today: '0',
    tomorrow: '10',
  },
  {
    page: 'the arena of the tiers',
    useUp: ({ tierArena }) => Object.assign(tierArena, { used: 5 }),
    open: (player) => enter(player, 'arena'),
    at: 'Canvas/arenaScene/arenaShow/Right/tries/value',
    today: '0',
    tomorrow: '5',
  },
  {
    page: 'the sweeps of an elite boss',
    useUp({ stages }) {
      for (let place = 1; place <= 9; place += 1)
        stages.stars[1010 + place] = stages.stars[20010 + place] = 3;
      for (let place = 1; place <= 9; place += 1) stages.tries[20010 + place] = 3;
    },
    async open(player) {
      await enter(player, 'newStateCopy');
      await player.tap('晨曦草原');
      await player.wait(1);
      await player.tap('精英');
      await player.wait(1);
      await player.tap(player.node(STAGES).children.findLast(({ name }) => /^2001\d$/.test(name))!);
      await player.wait(1);
      await player.tap('扫荡');
    },
    at: 'Canvas/saodangLayerNode/panel/tries/amount',
    today: '0',
    tomorrow: '3',
  },
  {
    page: 'the missions',
    useUp: ({ tasks }) => tasks.claimedToday.push(...numberedRows('MeiRiMissionData').map(([id]) => id)),
    async open(player) {
      await player.tap('任务');
      await player.wait(1);
    },
    at: 'Canvas/loadNode/missionScene/panel/scrollView/view/content/1/state',
    today: '已领取',
    tomorrow: '[0/3]前往',
  },
  {
    page: 'the flowers for friends',
    useUp: ({ flowers }) => Object.assign(flowers, { given: 10 }),
    open: (player) => enter(player, 'NewGoodFirends'),
    at: 'Canvas/friendMain/friendList/friendInfoLayer/friend/today',
    today: '今日可赠送鲜花次数(10/10)',
    tomorrow: '今日可赠送鲜花次数(0/10)',
  },
  {
    page: 'the dates',
    useUp: ({ dates }) => Object.assign(dates, { count: 2 }),
    async open(player) {
      await enter(player, 'NewGoodFirends');
      await player.tap('约会');
    },
    at: 'Canvas/friendMain/dateRoom/left/state/text',
    today: '今日可约会次数(2/6)',
    tomorrow: '今日可约会次数(0/6)',
  },
  {
    page: 'the board of an adventure',
    useUp: ({ board }) => Object.assign(board, { resets: 3 }),
    open: (player) => enter(player, 'Copy'),
    at: 'Canvas/btnLayer/chongzhi/count',
    today: '今日剩余重置次数(0)',
    tomorrow: '今日剩余重置次数(3)',
  },
  {
    page: 'an adventure of the older map',
    useUp({ board, copies }) {
      Object.assign(board, { cleared: [1, 2, 3], copy: 3 });
      Object.assign(copies, { unlocked: [1, 2, 3], used: { 3: 3 } });
    },
    async open(player) {
      await enter(player, 'newCopy');
      await player.tap('Canvas/lands/normal/1/3');
    },
    at: 'Canvas/copyDetailBox/content/tries',
    today: '0/3今日次数',
    tomorrow: '3/3今日次数',
  },
  {
    page: 'the flowers that are sold at a friend',
    useUp: ({ flowerShop }) => Object.assign(flowerShop.sent, { 4001: 1 }),
    async open(player) {
      await enter(player, 'GoodFriendHome');
      await player.tap(
        'Canvas/firendHomeScene/home_amphibious_scene/view/contentFirst/friendNode/actions/flowers',
      );
    },
    at: 'Canvas/loadNode/flowerStore/bg/flowers/1/send',
    today: '已送',
    tomorrow: '赠送',
  },
];

test.each(pages)('whoever stays at $page over midnight sees what the new day brings', async (page) => {
  const [player, tribe] = await arriveInTheEvening();
  page.useUp(tribe);
  await page.open(player);
  await player.wait(1);
  const seen = () =>
    player
      .texts(player.node(page.at))
      .join('')
      .replace(/<[^>]*>/g, '');
  expect(seen()).toBe(page.today);
  player.leaves(untilMidnight(player) - 5);
  await player.until('the new day', () => seen() === page.tomorrow, 90);
});

test('what the days in a row bring is not told over the page at which the player is', async () => {
  const [player] = await arriveInTheEvening();
  await player.tap('签到');
  await player.until('the days', () => player.isShown(`${SIGN_IN}/bg/days`));
  player.leaves(untilMidnight(player) - 5);
  await player.wait(30);
  expect(player.isShown(DAYS)).toBe(false);
  await player.tap(`${SIGN_IN}/bg/close`);
  await player.until('the news', () => player.isShown(DAYS));
});

test('a friend who was marked in the evening can be asked out after midnight', async () => {
  const [player, tribe] = await arriveInTheEvening();
  Object.assign(tribe.dates, { count: 6 });
  await enter(player, 'NewGoodFirends');
  await player.tap('约会');
  await player.wait(1);
  await player.tap('月牙姑娘');
  player.leaves(untilMidnight(player) - 5);
  await player.wait(30);
  await player.tap('Canvas/friendMain/dateRoom/right/friends/ok');
  await player.sees('选择约会类型');
});

test('the flowers of the new day are there for every friend', async () => {
  const [player, tribe] = await arriveInTheEvening();
  befriend(player.world.state, tribe, 9);
  Object.assign(tribe.flowers, { given: 10 });
  await enter(player, 'NewGoodFirends');
  player.leaves(untilMidnight(player) - 5);
  await player.wait(30);
  await player.tap('[风暴]雷霆将军');
  expect(player.texts()).toContain('今日可赠送鲜花次数(0/10)');
});
