/*
 * Drives the popups of the ground through a simulated player: the bubble over a mine, the mine's
 * window, the windows of camps and players, and the fight window. One player and one map serve all
 * tests, so a test has to close or hide what would cover the next one. Most tests put an item on
 * the fixed tile, prepare the server's answer or refusal, and then compare the texts on screen or
 * the last request sent.
 */
import { beforeAll, expect, test } from 'vitest';
import { successText } from '../../../../sandbox/protocol';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { Player } from '../../../../test/play';
import type { LegionMap } from '../map/LegionMap';
import { Side, Thing, type WarMapItem } from '../records';
import type { infoLayer } from './infoLayer';
import type { mineInfoItem } from './mineInfoItem';

const TILE = { x: 5, y: 5 };
const BUBBLE = 'Canvas/infoLayer';

let player: Player;
let map: LegionMap;
beforeAll(async () => {
  player = await arriveOnGround();
  map = player.component<LegionMap>('Canvas/map', 'LegionMap');
});

/** Besides the looks at the map. */
const latest = () => player.world.requests.findLast(({ ActionId }) => ActionId !== 2179)!;
/**
 * Gathers the texts below one panel, so that equal words elsewhere on the screen do not count.
 */
const textsIn = (panel: string) => player.texts(player.node(`Canvas/${panel}`));

/** Something on the tile, as a state of the map tells it. */
function thing(more: Partial<WarMapItem>): WarMapItem {
  // Defaults come first and the given fields last, so a test names just what matters to it.
  const nobody = { NickName: '', AbbName: '', AdvenId: 0, Level: 3, HpPercent: 100 };
  return {
    X: TILE.x,
    Y: TILE.y,
    TypeId: 1,
    State: 0,
    Product: 10,
    Speed: 7200,
    Type: Thing.mine,
    ...nobody,
    ...more,
  };
}

/** Asks about the tile, on which something of one side stands. */
async function ask(action: 2186 | 2191 | 2193, reply: object, item: Partial<WarMapItem> = {}): Promise<void> {
  // The item goes on the map before the request, because the replies carry no side: a popup can
  // learn of State only from what stands on the tile.
  map.things.show({ ...map._data!, Items: [thing(item)] });
  player.world.damage(action, successText(action, reply));
  await player.during(map.requests.ask(action, TILE));
}

async function openBubble(mine: Partial<WarMapItem>): Promise<void> {
  const newPos = map.figure.node.toWorld();
  player.node(BUBBLE).active = true;
  player.component<infoLayer>(BUBBLE, 'infoLayer').initData({ ...thing(mine), tilePos: TILE, newPos });
  // A second tap of a double one leaves it open.
  await player.tapAt(900, 50);
  expect(player.isShown(BUBBLE)).toBe(true);
}

// Speed is an hour's digging. 7200 makes two a second, so 10 falls to 8, 6, 4, 2 and 0 and then
// stays at 0. 3599 is just short of one a second, and the amount is expected to remain 10.
test.each([
  { mine: { Product: 10, Speed: 7200 }, amounts: ['8', '6', '4', '2', '0', '0'] },
  { mine: { Product: 10, Speed: 3599 }, amounts: ['10', '10'] },
])('what a mine holds goes down as the server counts: $amounts', async ({ mine, amounts }) => {
  // A server that leaves out the player has told of him long ago.
  map._data!.Player.TimeStamp -= 100;
  map.upDataMap(map._data!);
  await openBubble(mine);
  for (const expected of amounts) {
    await player.wait(1);
    expect(textsIn('infoLayer/bubble/amount')).toEqual([expected]);
  }
  // The same tap that left the bubble open right after it appeared closes it now that seconds have
  // passed.
  await player.tapAt(900, 50);
  expect(player.isShown(BUBBLE)).toBe(false);
});

// Gathering and looking share action 2193 and differ in Type alone: '1' to send a team, '0' to
// look. The attack has no Type to compare.
test.each([
  { State: Side.enemy, button: '进攻', action: 2213, Type: undefined },
  { State: Side.neutral, button: '采集', action: 2193, Type: '1' },
  { State: Side.enemy, button: '情报', action: 2193, Type: '0' },
])('a mine of side $State offers "$button"', async ({ State, button, action, Type }) => {
  player.world.refuse(action, '太远了');
  await openBubble({ State });
  await player.tap(button);
  expect(player.isShown(BUBBLE)).toBe(false);
  // Spreading undefined adds no key, so the attack row does not check Type. The string '0' is
  // truthy and is therefore still compared.
  expect(latest()).toMatchObject({ ActionId: action, fields: { X: '5', Y: '5', ...(Type && { Type }) } });
  await player.sees('太远了');
  await player.wait(2);
});

// The heights go past both limits on purpose: at 300 the bubble would end above 124, and at -300
// it would begin below -210, so it has to be shifted to fit.
test.each([300, 60, -40, -300])('the bubble of a mine %i units up is clear of the menu', async (y) => {
  player.node(BUBBLE).active = true;
  const layer = player.component<infoLayer>(BUBBLE, 'infoLayer');
  layer.initData({ ...thing({}), tilePos: TILE, newPos: layer.node.toWorld(0, y) });
  const { infoNode } = layer;
  expect(infoNode.y).toBeGreaterThanOrEqual(-210);
  expect(infoNode.y + infoNode.height).toBeLessThanOrEqual(124);
  layer.onClose();
});

test('a mine tells who gathers there, and until when', async () => {
  // The expected '00:05:00' matches 400 - 100 = 300 units at 3600 an hour, one a second. SpeedAdd
  // does not shorten it: with 360 more, the time would be about 4:33.
  const mine = { TypeId: 2, Level: 3, Product: 5000, Speed: 3600, SpeedAdd: 360, LeftTimeStamp: 0, Type: 0 };
  // The tag in the name has to appear as plain text, not as formatting.
  const gatherer = { Name: '<b>莉亚', Level: 9, CE: 1234, AbbName: '向日葵', HeadId: 1, HeadPic: '' };
  const working = { ...gatherer, CurProduct: 100, ProductLimit: 400 };
  await ask(2193, { ...mine, Items: [working] }, { State: Side.own });
  expect(textsIn('mineInfoLayer')).toEqual(
    expect.arrayContaining(['Lv: 3采石场', '资源总量: 5000', '【 向日葵 】 <b>莉亚', '100/400', '00:05:00']),
  );
  const row = player.node('Canvas/mineInfoLayer/box/list/scrollView/view/content/row').children.at(-1)!;
  const bar = row.need<mineInfoItem>('mineInfoItem').hpProgressBar;
  // toBeCloseTo compares to two digits by default, within 0.005. Of 400 that is two units, so a
  // second more or less of digging does not fail the test.
  expect(bar.progress).toBeCloseTo(101 / 400);

  // The window is asked for again without being closed, so this also checks that the earlier
  // gatherer is gone.
  await ask(2193, { ...mine, Items: [] });
  expect(textsIn('mineInfoLayer')).toContain('还没有人在这里采集');
  // For an enemy's mine with Speed 0 the gatherer is still listed, but his amounts are left out
  // and the bar is empty.
  await ask(2193, { ...mine, Speed: 0, Items: [working] }, { State: Side.enemy });
  expect(textsIn('mineInfoLayer')).not.toContain('还没有人在这里采集');
  expect(textsIn('mineInfoLayer')).not.toContain('100/400');
  expect(player.texts(bar.node)).toEqual([]);
  expect(bar.progress).toBe(0);
  await player.tap('Canvas/mineInfoLayer/box/close');
});

const person = { Name: '莉亚', Level: 9, CE: 1234, AbbName: '', HeadId: 1, HeadPic: '', CurHp: 0, Hp: 300 };
const MonsterItems = [{ MonsterId: 10001, Star: 1, Level: 7, CurHp: 50, Hp: 100 }];
/**
 * The person's own health reads '0/300' for friend and foe, while the monster's 50 of 100 gives
 * the '50%' that only allies may see.
 */
const garrison = { Num: 1, CE: 1234, AbbName: '', GroupName: '狼群', Items: [{ ...person, MonsterItems }] };

test.each([
  { State: Side.own, Type: Thing.camp, button: '加入营地', action: 2192 },
  { State: Side.enemy, Type: Thing.camp, button: '进攻', action: 2213 },
  { State: Side.allied, Type: Thing.player, button: '加入驻守', action: 2192 },
  { State: Side.enemy, Type: Thing.player, button: '进攻', action: 2213 },
  { State: Side.neutral, Type: Thing.player, button: '进攻', action: 2213 },
])(
  'who is met as $Type of side $State can be asked for "$button" alone',
  async ({ button, action, ...item }) => {
    const panel = item.Type === Thing.camp ? 'campInfoLayer' : 'personalInfoLayer';
    await ask(2191, garrison, item);
    expect(textsIn(panel)).toContain('0/300');
    // Action 2192, joining, marks the friendly rows, so it tells here whether the monsters should
    // show.
    if (item.Type === Thing.player) expect(textsIn(panel).includes('50%')).toBe(action === 2192);
    const others = ['加入营地', '加入驻守', '进攻'].filter((text) => text !== button);
    for (const other of others) expect(textsIn(panel)).not.toContain(other);

    // Whatever else the player has tapped since, this is about the one that he sees.
    map.things._curWorkTile = { x: 1, y: 1 };
    player.world.refuse(action, '太远了');
    await player.tap(button);
    expect(latest()).toMatchObject({ ActionId: action, fields: { X: '5', Y: '5' } });
    await player.sees('太远了');
    await player.wait(2);
    // A refused request to join leaves the window open, so it is hidden by hand before the next
    // row.
    player.node(`Canvas/${panel}`).active = false;
  },
);

test('wild monsters show what they are and leave, and nothing of those before them', async () => {
  // Levels run from 11 to 15, which makes each cell recognisable by its text.
  const monsters = [1, 2, 3, 4, 5].map((at) => ({ MonsterId: 10000 + at, Star: 1, Level: 10 + at }));
  const levels = () => textsIn('fightLayer/box/monsters').filter((text) => text.startsWith('Lv'));
  await ask(2186, { Id: 1, CE: 900, Items: monsters, ToolItems: [10014] }, { Type: Thing.monster });
  expect(levels()).toHaveLength(5);
  const three = { Id: 10001, CE: 800, Items: monsters.slice(0, 3), ToolItems: [] };
  // Three monsters follow five in the same window: two cells left over would show as 'Lv.14' and
  // 'Lv.15'.
  await ask(2186, three, { Type: Thing.monster });
  expect(levels()).toEqual(['Lv.11', 'Lv.12', 'Lv.13']);
  expect(textsIn('fightLayer')).toEqual(expect.arrayContaining(['石拳熊', '800']));
  player.world.refuse(2187, '太远了');
  await player.tap('进攻');
  expect(latest()).toMatchObject({ ActionId: 2187, fields: { X: '5', Y: '5' } });
});
