/*
 * Plays the altar's lists through taps against a sandbox world, and checks both what the screen
 * shows and which requests went out. Each test starts on the player's own altar, with two friends
 * whose altars are empty. Several set `world.delay` to hold an answer back, so that further taps,
 * or another list, come in between. The last one calls the box directly to switch between its
 * lists.
 */
import { beforeEach, expect, test } from 'vitest';
import { befriend } from '../../../../sandbox/features/friendships';
import { give } from '../../../../sandbox/features/goods';
import { addMonster } from '../../../../sandbox/features/monsters';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import { PetState } from '../../../core/records';

const ALTAR = 'Canvas/RobParkingScene';
const PANEL = `${ALTAR}/edge/friendListBox`;
const BOX = 'Canvas/jtSelectPetBox';
const PRAYERS = `${ALTAR}/edge/prayers`;
/**
 * Ids of the two friends; in the tests they appear by their names, 月牙姑娘 and 老陶匠.
 */
const [MOON, POTTER] = [2, 3];

let player: Player;
let tribe: Tribe;

/** Two friends, at whose altars nobody prays. */
beforeEach(async () => {
  player = await arriveHome();
  const { state } = player.world;
  tribe = state.players[0]!;
  for (const building of tribe.town.buildings) building.Level = 10;
  // The host's clock counts milliseconds, the altars count seconds.
  const time = Math.floor(player.host.now() / 1000);
  for (const id of [MOON, POTTER]) {
    befriend(state, tribe, id);
    state.altars[id] = { time, prayers: [], toppled: [], offering: null, news: [] };
  }
  await player.opens('RobParkingScene');
  await player.wait(0.5);
});

/**
 * Inactive children are left out, so that lengths and indexes refer to the rows that show.
 */
const rows = (list: string) =>
  player.node(`${list}/scrollView/view/content`).children.filter((row) => row.active);
const seats = () => player.node(`${ALTAR}/seats/view/content`).children;
const host = () => player.texts(player.node(`${ALTAR}/host/name`))[0];
/**
 * The fields come as text, so an id is compared as '511101' and not as a number.
 */
const sent = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);
const isPraying = () => tribe.monsters.items.map(({ ST }) => ST === PetState.atAltar);

async function visit(name: string): Promise<void> {
  // The handle both opens and folds the panel, so it is tapped first only where the friends are
  // out of sight.
  if (!player.isShown(`${PANEL}/friends`) || player.node(PANEL).x > 0) await player.tap(`${PANEL}/handle`);
  await player.wait(0.6);
  await player.tap(name);
  await player.wait(0.5);
  await player.tap(`${PANEL}/handle`);
  await player.wait(0.6);
}

test('a monster prays at a friend’s altar, moves on to another one, and is found again', async () => {
  addMonster(player.world.state, tribe, 10001, 3);
  await visit('月牙姑娘');
  expect(host()).toBe('月牙姑娘');
  await player.tap(seats()[1]!.at('spIconBG'));
  await player.wait(0.5);
  expect(player.texts(rows(`${BOX}/bg`)[0])).toEqual(
    expect.arrayContaining(['当前占领：空闲', '6小时', '780', '选择']),
  );

  // The second tap counts for nothing.
  player.world.delay = 0.2;
  // The position is read once, before the first tap, so that both taps land on the same spot while
  // the answer is still 0.2 seconds away.
  const { x, y } = rows(`${BOX}/bg`)[0]!.at('ok').toWorld();
  await player.tapAt(x, y);
  await player.tapAt(x, y);
  await player.wait(1);
  expect(sent(2079)).toHaveLength(1);
  expect(player.isShown(BOX)).toBe(false);
  expect(isPraying().filter(Boolean)).toHaveLength(1);
  player.world.delay = 0;

  await visit('老陶匠');
  await player.tap(seats()[0]!.at('spIconBG'));
  await player.wait(0.5);
  const texts = player.texts(rows(`${BOX}/bg`).find((row) => player.texts(row).includes('替换')));
  expect(texts.join('')).toContain('月牙姑娘 的祭坛');
  await player.tap('替换');
  await player.wait(0.5);
  // Still one: the monster has left the first altar for the second, rather than praying at both.
  expect(isPraying().filter(Boolean)).toHaveLength(1);

  await player.tap(`${ALTAR}/host/mine`);
  await player.wait(0.5);
  await player.tap(PRAYERS);
  await player.wait(0.5);
  await player.tap('前往');
  await player.wait(0.5);
  expect(host()).toBe('老陶匠');
  expect(player.texts(seats()[0])).toContain('小石头');
});

test('a seat that somebody else has taken meanwhile shows who it was', async () => {
  await visit('月牙姑娘');
  await player.tap(seats()[0]!.at('spIconBG'));
  await player.wait(0.5);
  const pet = { monster: 7, kind: 10001, star: 1, level: 1, sun: 0 };
  const { altars } = player.world.state;
  // Taken behind the screen's back while the box is open, so the player chooses with an outdated
  // view. Seat 1 is the first child, `seats()[0]`.
  altars[MOON]!.prayers.push({ ...pet, seat: 1, owner: POTTER, start: altars[MOON]!.time, eaters: [] });
  await player.tap('选择');
  await player.sees('这个座位已经有怪兽了');
  await player.wait(0.5);
  // A refusal closes the box as well, and the seat now shows its new guest.
  expect(player.isShown(BOX)).toBe(false);
  expect(player.texts(seats()[0])).toContain('老陶匠');
  expect(isPraying()).not.toContain(true);
});

test('a late answer leaves the list alone that the player has opened meanwhile', async () => {
  addMonster(player.world.state, tribe, 10001, 3);
  await visit('月牙姑娘');
  await player.tap(seats()[0]!.at('spIconBG'));
  await player.wait(0.5);
  player.world.delay = 2;
  await player.tap('选择');
  // Only the request just sent is slow; the prayer list that is opened next gets its answer at
  // once.
  player.world.delay = 0;
  await player.tap(`${BOX}/bg/close`);
  await player.wait(0.5);
  await player.tap(`${ALTAR}/host/mine`);
  await player.tap(PRAYERS);
  await player.wait(3);
  expect(sent(2079)).toHaveLength(1);
  // The answer has come during the wait of 3 seconds. It belongs to the choices of the earlier
  // list, which `initData` has replaced, so it must not close this one.
  expect(player.isShown(BOX)).toBe(true);
  // The new list takes a choice of its own, whatever became of the old one.
  await player.tap('前往');
  await player.wait(0.5);
  expect(host()).toBe('月牙姑娘');
});

test('an offering is put on the altar once, however often the player taps', async () => {
  give(player.world.state, tribe, [
    { Id: 511101, Count: 1 },
    { Id: 512101, Count: 1 },
  ]);
  await player.tap(`${ALTAR}/offering`);
  await player.wait(0.5);
  expect(player.texts(rows(`${BOX}/bg`)[0])).toEqual(
    expect.arrayContaining(['蜂蜜祭品', '300/小时', '8小时', '装备']),
  );
  player.world.delay = 0.2;
  const buttons = rows(`${BOX}/bg`).map((row) => row.at('ok').toWorld());
  // The order is first row, second, first, second. Only the first tap may send anything, so a
  // different row is blocked just like a repeated tap.
  for (const { x, y } of [...buttons, ...buttons]) await player.tapAt(x, y);
  await player.wait(1);
  expect(sent(2078)).toEqual([{ Type: '1', Id: '511101' }]);
  expect(player.isShown(BOX)).toBe(false);
  expect(player.texts(player.node(`${ALTAR}/offering`))).toContain('蜂蜜祭品');
});

test('the box shows one list at a time', async () => {
  for (let count = 0; count < 20; count += 1) addMonster(player.world.state, tribe, 10001, 1);
  const { Scut } = await import('../../../core/net/Scut');
  const { Data } = await player.during(Scut.ask({ ActionId: 2080 }));
  const box = player.component<import('./jtSelectPetBox').jtSelectPetBox>(BOX, 'jtSelectPetBox');
  box.initData((Data as { Items: [] }).Items, 1);
  await player.wait(0.5);
  // Measured instead of written down, to compare with the count after the lists have changed
  // places twice.
  const shown = rows(`${BOX}/bg`).length;
  box.initData([{ Id: 511101, SQId: 511101, IsState: false }], 2);
  // There is no wait before this: the monsters' rows must be gone as soon as `initData` returns.
  expect(rows(`${BOX}/bg`)).toHaveLength(1);
  box.initData((Data as { Items: [] }).Items, 1);
  expect(rows(`${BOX}/bg`)).toHaveLength(shown);
  box.initData([], 3);
  await player.sees('没有任何信息');
  expect(rows(`${BOX}/bg`)).toEqual([]);
});
