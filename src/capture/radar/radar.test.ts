/*
 * Plays the radar scene as a player would, with taps and waits against a simulated world, from the
 * scan through the choice of a team to the battle and the way home. Before each test a new player
 * with a developed tribe enters the scene, and the tests share him through `player`. The small
 * helpers read the scene and the world anew at each call, so a test keeps an earlier result in a
 * constant to compare it with a later one.
 */
import { beforeEach, expect, test } from 'vitest';
import { gainMonsterExperience } from '../../../sandbox/features/monsters';
import { nextDay } from '../../../sandbox/features/person';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { RivalRecord } from '../../core/records';
import type { fight } from '../../social/radar/fight';

const RADAR = 'Canvas/Radar_scene';
const CARD = 'Canvas/loadNode/hostToolBox/bg';
const TEAM = 'Canvas/loadNode/MosterDoubtful/box';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const blips = () => player.node(`${RADAR}/enemy`).children;
const found = () => blips().map((blip) => blip.need<fight<RivalRecord>>('fight').get_type());
const sweeps = () => player.isShown(`${RADAR}/sweep`);
/**
 * The prison comes first and the tries second, so after one capture this reads ['1/1', '4/5'].
 */
const counters = () =>
  ['prison', 'tries'].flatMap((name) => player.texts(player.node(`${RADAR}/${name}/value`)));

beforeEach(async () => {
  player = await arriveHome();
  tribe().person.Level = 10;
  // Only buildings at level 0 are raised to 1; the others keep their level.
  for (const building of tribe().town.buildings) building.Level ||= 1;
  for (const monster of tribe().monsters.items) gainMonsterExperience(monster, 1e9, 20);
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onShowNextScene('RadarScanning');
  await player.arrivesIn('RadarScanning');
});

/**
 * Both conditions are needed: before a scan begins nothing sweeps either. A scan that finds nobody
 * never meets this, so such a test has to wait for the sweep alone.
 */
const scanEnds = () => player.until('the end of the scan', () => blips().length > 0 && !sweeps());

/**
 * Returns as soon as the button is tapped, while the server may still be answering. That lets a
 * test do something else before the team appears.
 */
async function attack(blip = 0): Promise<void> {
  await player.tap(blips()[blip]!);
  await player.until('the card', () => player.isShown(CARD));
  await player.wait(0.5);
  await player.tap('开战');
}

async function sendTeam(): Promise<void> {
  await player.until('the team', () => player.isShown(TEAM));
  await player.wait(0.5);
  // The grid is nested as rows of cells, so flattening it gives the cells row by row, and the
  // first three are chosen.
  const cells = player.node(`${TEAM}/list/scrollView/view/content`).children.flatMap((row) => row.children);
  for (const cell of cells.slice(0, 3)) await player.tap(cell);
  await player.tap(`${TEAM}/fight`);
}

test('the player finds somebody, beats him and brings him home', async () => {
  await scanEnds();
  // `attack` takes blip 0 by default, so the first one found must be the captive, and the rest
  // must remain.
  const [weakest, ...others] = found();
  expect(counters()).toEqual(['0/0', '5/5']);
  await attack();
  await sendTeam();
  await player.arrivesIn('NewBattle');
  await player.arrivesIn('Home_tribal_scene', 90);
  expect(tribe().captives.map(({ id }) => id)).toEqual([weakest!.UserId]);
  expect(tribe().messages.mails[0]?.title[0]).toBe(`抓到了${weakest!.Name}`);

  // The others are still where the radar has found them.
  await player.opens('RadarScanning');
  await player.until('the blips', () => blips().length > 0);
  // No sweep means that coming back has not started another scan. The one fight has lowered the
  // tries from 5/5 to 4/5.
  expect([found(), sweeps(), counters()]).toEqual([others, false, ['1/1', '4/5']]);
  await attack();
  await player.sees('地牢已经满了，请先安排俘虏劳作或释放他们');
  // The count stays at 1, so an attack refused for want of room costs no try.
  expect([player.isShown(TEAM), tribe().hunts.fights]).toEqual([false, 1]);
});

test('whoever is tapped while the server answers is not fought in place of another', async () => {
  await scanEnds();
  const [first, second] = found();
  // Holds back the answer about the first player, so that the second can be tapped in the
  // meantime.
  player.world.delay = 2;
  await attack();
  await player.wait(0.5);
  await player.tap(blips()[1]!);
  await player.until('the other card', () => player.texts(player.node(CARD)).includes(second!.Name));
  player.world.delay = 0;
  await sendTeam();
  await player.arrivesIn('NewBattle');
  const { CommonData } = await import('../../core/CommonData');
  // The card shows the second player by now, yet both the client and the server must still name
  // the first.
  expect([CommonData._defendUserId, tribe().hunts.rival]).toEqual([first!.UserId, first!.UserId]);
});

test('the player can leave and look again while blips still appear, and after a refusal', async () => {
  await player.until('the scan', sweeps);
  // This may still be empty. Then the wait below ends with the first blip that has somebody else's
  // id than undefined.
  const before = found();
  await player.tap('再次搜索');
  await player.until('others', () => found()[0]?.UserId !== before[0]?.UserId);
  // Less than full opacity shows that the blip is still fading in, so the new search has cut into
  // a running one.
  expect(blips()[0]!.opacity).toBeLessThan(255);
  await scanEnds();
  // `scanEnds` has made sure that there are blips, so this check cannot pass on an empty list.
  expect(blips().every(({ opacity }) => opacity === 255)).toBe(true);

  player.world.refuse(2024, '信号不好');
  await player.tap('再次搜索');
  await player.sees('信号不好');
  // After the refusal the same button must start a scan again, and the player must be able to
  // leave while it sweeps.
  await player.tap('再次搜索');
  await player.until('the next scan', sweeps);
  await player.tap(`${RADAR}/back`);
  await player.arrivesIn('Home_tribal_scene');
});

test('without tries the radar says so each time, and a scan without players ends', async () => {
  await scanEnds();
  const { CommonData } = await import('../../core/CommonData');
  CommonData._catchArray.LeftCount = 0;
  for (let tap = 0; tap < 2; tap += 1) {
    await player.tap('再次搜索');
    await player.sees('抓捕次数已用完');
    // Lets time pass between the taps, as otherwise the message of the first could still be there
    // to satisfy the second check.
    await player.wait(3);
  }
  // With a try left the search is sent, and the prepared reply with an empty list answers it. The
  // counter then shows 4/5 from that reply, not the 1 set here.
  CommonData._catchArray.LeftCount = 1;
  const nobody = { Items: [], CurPrison: 0, LeftCount: 4, MaxCount: 5 };
  player.world.damage(2024, JSON.stringify({ ActionId: 2024, ErrorCode: 0, ErrorInfo: '', Data: nobody }));
  await player.tap('再次搜索');
  await player.until('the scan', sweeps);
  await player.until('its end', () => !sweeps(), 3);
  expect([blips().length, counters()]).toEqual([0, ['0/0', '4/5']]);
});

test('new tries come at midnight, and those whom the radar has found stay', async () => {
  await scanEnds();
  // The host's clock counts milliseconds, while the times here are in seconds.
  const time = () => player.host.now() / 1000;
  const midnight = nextDay(time());
  // All five tries are used up in the world's state, and opening the scene again brings that to
  // the counter as 0/5.
  tribe().hunts.fights = 5;
  await player.opens('RadarScanning');
  await player.until('the blips', () => blips().length > 0);
  expect(counters()[1]).toBe('0/5');
  const before = found();
  // Goes forward in steps of at most 3000 and stops 30 to 60 seconds before midnight. With 7000
  // left the steps are 3000, 3000 and 970.
  while (midnight - time() > 60) player.leaves(Math.min(3000, midnight - time() - 30));
  // The first request for the new tries fails, so the counter stays at 0/5 until a later one
  // succeeds. The player must not see the refusal, and the blips must not change.
  player.world.refuse(2024, '服务器繁忙');
  await player.wait(33);
  expect(counters()[1]).toBe('0/5');
  await player.until('the new tries', () => counters()[1] === '5/5');
  expect([found(), player.texts().includes('服务器繁忙')]).toEqual([before, false]);
  await player.tap('再次搜索');
  await player.until('a scan', sweeps);
});
