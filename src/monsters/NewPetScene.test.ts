import { beforeEach, expect, test } from 'vitest';
import { addMonster } from '../../sandbox/features/monsters';
import type { Player as Owner } from '../../sandbox/state';
import { arriveHome } from '../../test/arrive-home';
import type { Player } from '../../test/play';

const SCENE = 'Canvas/PetScene';
const DETAIL = `${SCENE}/newMonsterInfoLayer`;
const BACK = `${SCENE}/loadNodeB/headBarTemplate1/back_BT`;

let player: Player;
let owner: Owner;

beforeEach(async () => {
  player = await arriveHome();
  owner = player.world.state.players[0]!;
  owner.monsters.items = [];
  for (let made = 0; made < 2; made += 1) addMonster(player.world.state, owner, 10001, 1);
  const { CommonData } = await import('../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  await player.wait(1);
});

const count = () => player.texts(player.node(`${SCENE}/MainPetScene/count`))[0];

test('the roster takes every list of monsters, whatever is open', async () => {
  const { Scut } = await import('../core/net/Scut');
  const { Player, Items } = (await player.during(Scut.ask({ ActionId: 2002 }))).Data;
  Scut.events.trigger(2166, { Player, Items: Items.slice(1) });
  expect(count()).toMatch(/^1\//);
});

test('a path of evolution that comes late leaves the tab that the player has turned to', async () => {
  await player.tap('石拳熊');
  await player.wait(0.5);
  player.world.delay = 2;
  await player.tap('进化');
  await player.tap('属性');
  await player.wait(3);
  expect(player.isShown(`${DETAIL}/BG/rigth/monsterAttribute`)).toBe(true);
  expect(player.isShown(`${DETAIL}/BG/rigth/monsterEvolution`)).toBe(false);
});

test('shows what comes back with a new star, in either spelling, and nothing when that is nothing', async () => {
  const { Scut } = await import('../core/net/Scut');
  const { Player, Items } = (await player.during(Scut.ask({ ActionId: 2002 }))).Data;
  const box = 'Canvas/loadNodeT/rewardedBox';
  Scut.events.trigger(2004, { Player, Items, getGoods: [] });
  await player.wait(0.5);
  expect(player.isShown(box)).toBe(false);
  Scut.events.trigger(2004, { Player, Items, getGoods: [], GetGoods: [{ Id: 20101, Count: 2 }] });
  await player.until('the books', () => player.isShown(box));
});

test('there is a way back also where the server does not tell of the player', async () => {
  const { CommonData } = await import('../core/CommonData');
  const { Scut } = await import('../core/net/Scut');
  const reply = await player.during(Scut.ask({ ActionId: 2002 }));
  await player.opens('Home_tribal_scene');
  player.world.damage(2002, JSON.stringify({ ...reply, Data: { ...reply.Data, Player: null } }));
  await player.during(CommonData.onNewShowNextScene('NewPetScene'));
  await player.wait(1);
  await player.tap(BACK);
  await player.arrivesIn('Home_tribal_scene');
});

test('the way back leads from a monster to the roster, and then home', async () => {
  await player.tap('石拳熊');
  await player.wait(0.5);
  await player.tap(BACK);
  expect(player.isShown(DETAIL)).toBe(false);
  expect(player.isShown(`${SCENE}/MainPetScene`)).toBe(true);
  await player.tap(BACK);
  await player.arrivesIn('Home_tribal_scene');
  expect(owner.monsters.unseen).toEqual([]);
});
