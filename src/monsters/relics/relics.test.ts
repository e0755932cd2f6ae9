/*
 * Taps through the relic screen as a player would, and checks both the texts that appear and the
 * requests that go out. The helper fills the bag before it opens the screen, since the first
 * answer tells which units can wake. Requests are counted by ActionId: 2140 asks how all relics
 * stand, 2141 wakes a unit, 2142 raises one and 2249 asks for a price. Late and refused answers
 * are set through the world's delay and refuse.
 */
import { expect, test } from 'vitest';
import { unitId } from '../../../sandbox/relics';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { Button } from '../../engine/widgets/Button';

const SCREEN = 'Canvas/loadNode/sanItem';
const DETAIL = `${SCREEN}/bg/stand/Detail`;
const ABOUT = `${SCREEN}/bg/about`;
const UNIT_DIALOG = `${SCREEN}/unitDialog`;
const FIRE_RUNE = 21001;

/** A player at home with the relics open, and so many of each rune. */
async function open(runes: number): Promise<Player> {
  const player = await arriveHome();
  const { bag } = player.world.state.players[0]!;
  // The ids run from 21001 to 21006. With 0 runes the entries are still there, each with a count
  // of 0.
  for (let rune = 0; rune < 6; rune += 1) bag.items.push({ Id: FIRE_RUNE + rune, Count: runes });
  bag.items.push({ Id: 21010, Count: 1 });
  const { KovData } = await import('../../core/KovData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/sanItem', null));
  // Until the first answer is in, all places are locked and there is no add button to tap.
  await player.wait(0.5);
  return player;
}

const asked = (player: Player) => player.world.requests.map(({ ActionId }) => ActionId);

test('units wake and rise, each with its price, until the relic can break through', async () => {
  const player = await open(4);
  expect(player.texts(player.node(`${ABOUT}/name`))).toEqual(['大地磐石']);
  expect(player.node(`${ABOUT}/combine`).need<Button>('Button').interactable).toBe(false);

  for (const place of [1, 2, 3]) await player.tap(`${DETAIL}/3/${place}/add`);
  expect(player.texts(player.node(`${ABOUT}/attributes`))).toEqual([
    '攻击',
    '+20',
    '生命',
    '+300',
    '物防',
    '+10',
  ]);
  expect(player.texts(player.node(`${ABOUT}/power`))).toContain('480');

  await player.tap(`${DETAIL}/3/2/unit`);
  const dialog = player.node(UNIT_DIALOG);
  // Of 4 runes one went into waking, so 3 are left and 2 are asked. The rise leaves 1 and the next
  // level asks 4, so the last tap on 升级 meets 道具不足.
  expect(player.texts(dialog)).toEqual(expect.arrayContaining(['流水符石', '+300', '+360', '3/2']));
  // The second tap of a double tap does not ask for the next level, which costs more.
  for (let tap = 0; tap < 2; tap += 1) await player.tap('升级');
  await player.wait(0.5);
  expect(player.texts(dialog)).toEqual(expect.arrayContaining(['+360', '+420', '1/4']));
  // The texts alone would not prove this: a second request could fail for want of runes and leave
  // them as they are.
  expect(asked(player).filter((action) => action === 2142)).toHaveLength(1);
  await player.tap('升级');
  await player.sees('道具不足');
  // The relic comes back from the dialog.
  await player.tap(`${UNIT_DIALOG}/box/close`);
  expect(player.texts(player.node(DETAIL))).toContain('+1');

  await player.tap(`${ABOUT}/combine`);
  expect(player.texts(player.node(`${SCREEN}/combineDialog`))).toEqual(
    expect.arrayContaining(['攻击和速度降低10%', '攻击和速度降低13%', '1/1', '3/5']),
  );
});

test('where units raise more than the dialog has room for, what will rise is in sight', async () => {
  const player = await open(4);
  const { tables } = await import('../../core/tables/tables');
  for (const row of Object.values(tables.shengwuUnitData)) {
    // The amount grows with row.pos: at 3, each of the four attributes gets 300.
    if (row) row.extraAttr = JSON.stringify([1, 2, 3, 4].map((id) => ({ id, Count: 100 * row.pos, Age: 1 })));
  }
  for (const place of [1, 2, 3]) await player.tap(`${DETAIL}/3/${place}/add`);
  await player.tap(`${DETAIL}/3/3/unit`);
  await player.wait(0.1);
  const view = player.node(`${UNIT_DIALOG}/box/attributes/scrollView/view`);
  // Only lines with a next value have to be in sight; the others may lie outside the view.
  const lines = view.at('content').children.filter((line) => line.at('next').active);
  expect(lines).toHaveLength(4);
  const { y, height } = view.worldBox;
  for (const line of lines) {
    expect(line.worldBox.y).toBeGreaterThanOrEqual(y - 1);
    expect(line.worldBox.y).toBeLessThan(y + height);
  }
});

test('a price that comes late opens nothing once the player has turned to another relic', async () => {
  const player = await open(9);
  await player.tap(`${DETAIL}/3/1/add`);
  player.world.delay = 1;
  await player.tap(`${DETAIL}/3/1/unit`);
  // Choosing a relic forgets the price that is on its way. The answer still comes after 1 second,
  // within the wait of 1.5.
  await player.tap(`${SCREEN}/bg/scrollView/view/content/2`);
  await player.wait(1.5);
  expect(player.isShown(UNIT_DIALOG)).toBe(false);
  expect(player.texts(player.node(`${ABOUT}/name`))).toEqual(['远古战鼓']);

  // However often the player taps, a unit wakes once.
  player.world.delay = 0.3;
  for (let tap = 0; tap < 2; tap += 1) await player.tap(`${DETAIL}/4/1/add`);
  await player.wait(1.5);
  // One is for the first relic's unit and one for the two taps here; if both taps went through,
  // there would be 3.
  expect(asked(player).filter((action) => action === 2141)).toHaveLength(2);
});

test('the dialog raises the unit that it shows, also when another one cannot be woken or priced', async () => {
  const player = await open(4);
  for (const place of [1, 2]) await player.tap(`${DETAIL}/3/${place}/add`);
  await player.tap(`${DETAIL}/3/1/unit`);
  // While the dialog is open the relic's node hangs in it, so its places have another path.
  const relic = `${UNIT_DIALOG}/box/relic/Detail/3`;
  player.world.refuse(2141, '道具不足');
  await player.tap(`${relic}/3/add`);
  player.world.refuse(2249, '服务器维护中');
  await player.tap(`${relic}/2/unit`);
  // Neither refusal moves the dialog on: a failed waking asks for no price, and another unit is
  // taken over only once its price is known.
  await player.tap('升级');
  const raised = player.world.requests.findLast(({ ActionId }) => ActionId === 2142);
  expect(raised?.fields).toMatchObject({ Id: String(unitId(1, 1, 0)) });
});

test('without runes all is locked, and a tap tells where they are found', async () => {
  const player = await open(0);
  await player.tap(`${DETAIL}/3/1/lock`);
  await player.sees('火焰符石');
});

test('what the server has refused to tell is asked for again at the next visit', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const enter = () => player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/sanItem', null));
  player.world.refuse(2140, '服务器维护中');
  await enter();
  await player.sees('服务器维护中');
  await player.tap(`${SCREEN}/bg/scrollView/view/content/2`);
  expect(player.texts(player.node(`${ABOUT}/name`))).toEqual(['远古战鼓']);
  for (let visit = 0; visit < 2; visit += 1) {
    await player.tap(`${SCREEN}/bg/close`);
    await enter();
  }
  // Of three visits the first is refused and the second answered; the third finds the state known
  // and asks nothing.
  expect(asked(player).filter((action) => action === 2140)).toHaveLength(2);
});
