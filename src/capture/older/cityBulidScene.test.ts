import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const BOX = 'Canvas/loadNode/cityBulidScene';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

/** Opens the box for a building that has grown to some level. */
async function open(id: number, Level: number): Promise<void> {
  const { KovData } = await import('../../core/KovData');
  const { buildingEntries } = await import('../../home/town/buildings');
  const Items = tribe().town.buildings.map((building) => (building.Id === id ? { Id: id, Level } : building));
  const town = buildingEntries({ Items, Stage: 1 });
  const entry = town.find((building) => building.id === id)!;
  const canvas = player.node('Canvas');
  await player.during(
    KovData.panelLoadFunc(canvas, 'prefabs/cityBulidScene', 'set_bulid_box_info', entry, town),
  );
  await player.wait(0.5);
}

beforeEach(async () => {
  player = await arriveHome();
  Object.assign(tribe().person, { Coin: 5000, Wood: 5000, Stone: 5000 });
  for (const building of tribe().town.buildings) building.Level ||= 1;
  const { Scut } = await import('../../core/net/Scut');
  Scut.send({ ActionId: 2001 });
  await player.wait(1);
});

test('a building is raised once, and what was refused can be tried again', async () => {
  await open(7, 1);
  expect(player.texts(player.node(`${BOX}/bg/conditions`))).toContain('建造队列是否已满');
  await player.tap('升级');
  expect(sent(2005)).toHaveLength(0);

  tribe().town.buildings.find(({ Id }) => Id === 1)!.Level = 2;
  await open(7, 1);
  player.world.refuse(2005, '服务器繁忙');
  await player.tap('升级');
  await player.sees('服务器繁忙');
  player.world.delay = 1;
  await player.tap('升级');
  await player.tap('升级');
  await player.until('the order', () => !player.isShown(BOX));
  expect([sent(2005).length, tribe().town.construction?.building]).toEqual([2, 7]);
  // The empty reply has had the home asked.
  await player.sees('正在建造中');
});

test('the doors close on the old era only when the server lets the town evolve', async () => {
  const { Scut } = await import('../../core/net/Scut');
  const { Data: home } = await player.during(Scut.ask({ ActionId: 2001 }));
  for (const building of tribe().town.buildings) building.Level = Math.max(10, building.Level);
  await open(1, 30);
  await player.tap('进化');
  await player.wait(2.8);
  expect(sent(2062)).toHaveLength(0);
  await player.sees('下一个时代还没有到来');
  expect([player.isShown(`${BOX}/cover`), player.isShown(`${BOX}/bg/evolve`)]).toEqual([false, true]);

  const reply = { ErrorCode: 0, ErrorInfo: '', ActionId: 2062, Data: { ...home, Coin4: true } };
  player.world.damage(2062, JSON.stringify(reply));
  await player.tap('进化');
  await player.until('the doors', () => player.isShown(`${BOX}/cover`));
  await player.until('the next era', () => !player.isShown(BOX));
  const { CommonData } = await import('../../core/CommonData');
  expect(CommonData.getBuildingInfo()?.Coin4).toBe(true);
});
