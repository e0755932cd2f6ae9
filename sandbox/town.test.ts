import { beforeEach, expect, test } from 'vitest';
import type { FeatureList } from '../src/activities/records';
import type { BattleData, BuildingInfo, FormationData, RedItems } from '../src/core/records';
import type { CampReply } from '../src/home/camp/records';
import type { TechBranchReply } from '../src/home/research/records';
import { Building, type ConquerorRecord, type ProductionReply } from '../src/home/town/records';
import type { SpeedUpInfo, UpgradeQuote } from '../src/home/upgrade/records';
import { equip } from './features/totems';
import type { Line } from './line';
import { newState, type Player } from './state';
import { jump } from './tables/SkipData';
import { TestWorld } from './test-world';

let world: TestWorld;
let player: Player;
let game: Line;

beforeEach(async () => {
  world = new TestWorld(Date.UTC(2024, 4, 1, 2) / 1000, { developer: true });
  [player, game] = await world.enter('stone1', '阿石');
});

const pass = (seconds: number) => {
  world.now += seconds;
};
const home = () => game.ask<BuildingInfo>(2001);
const level = (building: number) => player.town.buildings.find(({ Id }) => Id === building)?.Level ?? 0;
const setLevel = (building: number, to: number) => {
  for (const one of player.town.buildings) if (one.Id === building) one.Level = to;
};
const becomeRich = () => Object.assign(player.person, { Coin: 1e6, Wood: 1e6, Stone: 1e6, Money: 1e4 });

test('there is always something to do in the first hour', async () => {
  const growing = [1, 15, 14, 13, 12, 7, 4];
  const begin = world.now;
  const deeds: number[] = [];
  const tryTo = async (action: number, fields = {}) => {
    const [refused] = await game.refusal(action, fields);
    if (!refused) deeds.push(world.now - begin);
  };
  while (world.now < begin + 3600) {
    pass(10);
    const { BuildId, LeftFreeTimeStamp } = await home();
    for (const Id of [12, 13, 14]) if (world.now % 60 === 0) await tryTo(2223, { Id });
    if (BuildId && world.now >= LeftFreeTimeStamp) await tryTo(2009, { TypeId: 0, IsShow: 1 });
    for (const Id of growing.toSorted((one, other) => level(one) - level(other))) {
      if (!player.town.construction) await tryTo(2005, { Id });
    }
    for (const TypeId of [1, 2, 3]) if (!player.research.running) await tryTo(2217, { Type: 1, TypeId });
  }
  expect(deeds.filter((at) => at <= 60).length).toBeGreaterThan(3);
  const pauses = deeds.map((at, index) => at - (deeds[index - 1] ?? 0));
  expect(Math.max(...pauses)).toBeLessThanOrEqual(60);
  expect(growing.map(level).every((reached) => reached >= 6)).toBe(true);
  expect(player.person.Level).toBeGreaterThanOrEqual(8);
  expect(Object.keys(player.research.levels).length).toBeGreaterThan(0);
});

test('a building rises for its price and in its time, and the town grows with it', async () => {
  const before = player.person.Coin;
  expect((await home()).Items.filter(({ Level }) => !Level).map(({ Id }) => Id)).toEqual([
    2, 4, 7, 10, 15, 16, 18,
  ]);
  const { BuildTime } = await game.ask<UpgradeQuote>(2228, { TypeId: 1 });
  await game.ask(2005, { Id: 1 });
  expect(player.person.Coin).toBeLessThan(before);
  expect(await home()).toMatchObject({ BuildId: 1, LeftTime: BuildTime, CurBuildCostTime: BuildTime });

  pass(BuildTime);
  const grown = await home();
  expect(grown).toMatchObject({ BuildId: 0, LeftTime: 0, Player: { CityGuideItems: [Building.camp] } });
  expect([level(Building.mainCity), level(Building.camp)]).toEqual([2, 1]);
  expect(grown.Player.Exp).toBeGreaterThan(0);
  await game.ask(2259, { CityId: Building.camp });
  expect((await home()).Player.CityGuideItems).toEqual([]);
});

test('tower and dungeon open with the player, and stay open where the main city had repaired them', async () => {
  const opened = async (at: number) => {
    player.person.Level = at;
    return (await home()).Player.CityGuideItems;
  };
  setLevel(Building.camp, 1);
  setLevel(Building.researchCentre, 1);
  setLevel(Building.mainCity, 9);
  expect([await opened(3), await opened(4), await opened(5)]).toEqual([
    [],
    [Building.tower],
    [Building.tower, Building.prison],
  ]);

  player.person.Level = 3;
  expect(await game.ask(2129, { Id: jump.tower })).toBe(true);
  // The gifts for them still wait.
  expect((await game.ask<FeatureList>(2077)).RedItems).toEqual(expect.arrayContaining([9, 12]));
});

test('what cannot be done is refused with the reason, and costs nothing', async () => {
  type Attempt = [prepare: () => void, action: number, fields: Record<string, number>, reason: string];
  const refusals: Attempt[] = [
    [() => {}, 2005, { Id: 12 }, '需要主城达到2级'],
    [() => {}, 2005, { Id: 4 }, '建筑还没有开启'],
    [() => {}, 2005, { Id: 99 }, '没有这个建筑'],
    [() => {}, 2005, { Id: 8 }, '当前建筑物已满级'],
    [() => {}, 2009, { TypeId: 0, IsShow: 1 }, '建造已经完成'],
    [() => {}, 2225, { Type: 0 }, '没有正在建造的建筑'],
    [() => {}, 2217, { Type: 1, TypeId: 1 }, '科研中心还没有修复'],
    [() => {}, 2007, { Id: 4 }, '训练营还没有修复'],
    [() => setLevel(15, 1), 2217, { Type: 1, TypeId: 1 }, '冒险者等级不足'],
    [() => Object.assign(player.person, { Level: 8 }), 2217, { Type: 2, TypeId: 1 }, '冒险者等级不足'],
    [() => {}, 2217, { Type: 1, TypeId: 3 }, '需要科研中心达到3级'],
    [() => setLevel(15, 9), 2217, { Type: 1, TypeId: 3 }, '需要光合作用达到1级'],
    [() => setLevel(1, 30), 2005, { Id: 1 }, '当前建筑物已满级'],
    [() => Object.assign(player.person, { Wood: 0 }), 2005, { Id: 12 }, '木材不足'],
    [() => Object.assign(player.person, { Money: 0 }), 2009, { TypeId: 15 }, '钻石不足'],
  ];
  for (const [prepare, action, fields, reason] of refusals) {
    prepare();
    await home();
    const before = JSON.stringify(player);
    expect((await game.refusal(action, fields))[1]).toBe(reason);
    expect(JSON.stringify(player), reason).toBe(before);
  }
});

test('a construction is shortened by tools, the legion and diamonds, and is free at its end', async () => {
  becomeRich();
  setLevel(1, 13);
  player.bag.items = [
    { Id: 20401, Count: 3 },
    { Id: 20411, Count: 1 },
  ];
  await game.ask(2005, { Id: 1 });
  const first = await game.ask<SpeedUpInfo>(2225, { Type: 0 });
  expect(first).toMatchObject({ Type: 0, Items: [{ Id: 20401, Count: 3 }] });
  expect(first.CostToolItem).toEqual([{ Id: 20401, Count: 2 }]);

  const use = (...tools: unknown[]) => ({ Type: 0, GoodsItem: encodeURIComponent(JSON.stringify(tools)) });
  const one = { Id: 20401, Count: 1 };
  expect(await game.refusal(2226, use(one, one, one, one))).toEqual([1, '道具不足']);
  expect(await game.refusal(2226, use({ Id: 20411, Count: 1 }))).toEqual([1, '这个道具不能在这里使用']);
  expect(await game.refusal(2226, use({ Id: 20401, Count: -1 }))).toEqual([1, '参数错误：GoodsItem']);
  const used = await game.ask<SpeedUpInfo>(2226, use(one));
  expect(first.BuildEndTimeStamp - used.BuildEndTimeStamp).toBe(300);
  expect(used.Items).toEqual([{ Id: 20401, Count: 2 }]);
  const diamonds = player.person.Money;
  const bought = await game.ask<SpeedUpInfo>(2227, { Type: 0, ToolId: 20401 });
  expect(used.BuildEndTimeStamp - bought.BuildEndTimeStamp).toBe(300);
  expect(diamonds - player.person.Money).toBe(5);

  expect(await game.refusal(2246)).toEqual([1, '请先加入兵团']);
  player.person.GroupId = 1;
  const { State, LeftTime } = await home();
  expect(State).toBe(1);
  await game.ask(2246);
  pass(240);
  const helped = await home();
  expect(helped.State).toBe(0);
  expect(helped.LeftTime).toBeLessThan(LeftTime - 240);

  pass(helped.LeftFreeTimeStamp - world.now);
  expect((await game.ask<SpeedUpInfo>(2225, { Type: 0 })).CostMoney).toBe(0);
  const before = player.person.Money;
  expect(await game.ask(2009, { TypeId: 0, IsShow: 1 })).toMatchObject({ IsShow: 1, BuildId: 0 });
  expect([player.person.Money, level(1)]).toEqual([before, 14]);
});

test('diamonds stand in for the wait and for what is short, and leave a construction alone', async () => {
  becomeRich();
  setLevel(1, 9);
  setLevel(12, 8);
  await game.ask(2005, { Id: 1 });
  const { CostMoney } = await game.ask<UpgradeQuote>(2228, { TypeId: 12 });
  Object.assign(player.person, { Coin: 0 });
  const short = await game.ask<UpgradeQuote>(2228, { TypeId: 12 });
  expect(short.CostMoney).toBeGreaterThan(CostMoney);
  const before = player.person.Money;
  expect(await game.ask(2009, { TypeId: 12 })).toMatchObject({ IsShow: 0, BuildId: 1 });
  expect(before - player.person.Money).toBe(short.CostMoney);
  expect(level(12)).toBe(9);
  // The panel asks for the next price even at the highest level.
  setLevel(12, 30);
  expect(await game.ask(2228, { TypeId: 12 })).toEqual({ CostMoney: 0, BuildTime: 0 });
});

test('stores fill up to their size, and are emptied once', async () => {
  const full = await game.ask<RedItems>(2121);
  expect(full.ProductItems[0]).toEqual({ TypeId: 12, ProductPer: 1, LeftTime: 0 });
  const before = player.person.Coin;
  const { CurProduct, AddProduct } = await game.ask<ProductionReply>(2223, { Id: 12 });
  expect([CurProduct, AddProduct, player.person.Coin]).toEqual([full.Coin, 0, before + full.Coin]);
  expect(await game.refusal(2223, { Id: 12 })).toEqual([1, '仓库是空的']);

  pass(30);
  expect((await game.ask<RedItems>(2121)).Coin).toBe(0);
  pass(3570);
  const hour = await game.ask<RedItems>(2121);
  expect(hour.Coin).toBe(full.Coin / 2);
  expect(hour.ProductItems[0]).toEqual({ TypeId: 12, ProductPer: 0.5, LeftTime: 3600 });

  // A better flower does not gather more for the time before it grew.
  becomeRich();
  setLevel(1, 9);
  await game.ask(2009, { TypeId: 12 });
  expect((await game.ask<RedItems>(2121)).Coin).toBe(hour.Coin);
});

test('monsters in training share what the camp has gathered', async () => {
  setLevel(Building.camp, 3);
  const [first, second, third] = player.monsters.items.map(({ Id }) => Id);
  const train = (MId: number, Type = 1) => ({ Id: 4, Type, MId });
  expect(await game.refusal(2006, { Id: 4 })).toEqual([1, '还没有训练成果']);
  await game.ask(2008, train(first));
  expect(await game.refusal(2008, train(first))).toEqual([1, '这只怪兽正忙着']);
  const { Produce } = await game.ask<CampReply>(2008, train(second));
  expect(await game.refusal(2008, train(third))).toEqual([1, '宠物训练已到达上限了']);

  pass(1800);
  const { WareHouse } = await game.ask<CampReply>(2007, { Id: 4 });
  expect(WareHouse).toBe(Produce / 2);
  expect((await home()).Coin4).toBe(true);
  const { Items } = await game.ask<CampReply>(2006, { Id: 4 });
  const gained = Items.filter(({ AddExp }) => AddExp === WareHouse / 2);
  expect(gained.map(({ Id }) => Id)).toEqual([first, second]);
  expect(await game.ask(2008, train(first, 2))).toEqual({ WareHouse: 0, Produce: Produce / 2 });

  // They cannot outgrow the player.
  player.camp.amount = 1e9;
  setLevel(Building.camp, 30);
  pass(1e7);
  const grown = await game.ask<CampReply>(2006, { Id: 4 });
  expect(grown.LvUpItems).toEqual([player.monsters.items[1].MonsterId]);
});

test('a monster that is sold leaves its place in the camp to others', async () => {
  setLevel(Building.camp, 1);
  const [first, second] = player.monsters.items.map(({ Id }) => Id);
  await game.ask(2008, { Id: Building.camp, Type: 1, MId: first! });
  await game.ask(2166, { MIds: JSON.stringify([first]) });
  await game.ask(2008, { Id: Building.camp, Type: 1, MId: second! });
  expect(player.camp.trainees).toEqual([second]);
});

test('a monster of the defence guards the home again after its training', async () => {
  setLevel(Building.camp, 1);
  const [first] = player.monsters.items.map(({ Id }) => Id);
  await game.ask(2008, { Id: Building.camp, Type: 1, MId: first! });
  await game.ask(2023, { Mids: JSON.stringify([first]) });
  await game.ask(2008, { Id: Building.camp, Type: 2, MId: first! });
  expect(await game.refusal(2166, { MIds: JSON.stringify([first]) })).toEqual([
    1,
    '无法出售在防守阵型中的怪兽',
  ]);
});

test('research takes its time, and what it improves gets better', async () => {
  becomeRich();
  Object.assign(player.person, { Level: 8 });
  setLevel(Building.researchCentre, 5);
  const sunlight = { Type: 1, TypeId: 1 };
  await game.ask(2217, sunlight);
  expect(await game.refusal(2217, { Type: 1, TypeId: 2 })).toEqual([1, '已有科技正在研究']);
  const { TecLeftTime } = await home();
  const branch = await game.ask<TechBranchReply>(2216, { Type: 1 });
  expect(branch.CurTec).toMatchObject({ TypeId: 1, Level: 0, LeftTimeStamp: TecLeftTime });
  expect(branch.Items).toHaveLength(9);
  expect(await game.ask(2215)).toMatchObject({ Items: [{ State: 2 }, { State: 0 }, { State: 0 }] });
  expect(await game.ask(2225, { Type: 1 })).toMatchObject({ Type: 1, BuildEndTimeStamp: TecLeftTime });

  // Another tech, bought at once, leaves the running one alone.
  await game.ask(2218, { Type: 1, TypeId: 2 });
  expect((await home()).TecLeftTime).toBe(TecLeftTime);
  await game.ask(2218);
  expect((await home()).TecLeftTime).toBe(0);
  expect(await game.refusal(2218)).toEqual([1, '研究已经完成']);

  const { CurProduct, AddProduct } = await game.ask<ProductionReply>(2223, { Id: 12 });
  expect(AddProduct).toBe(CurProduct * 0.02);
});

test('visitors come, bring what they have, and go', async () => {
  const say = (words: string) => game.ask(1000, { Cmd: encodeURIComponent(words) });
  await say('visit roses');
  const { FlowerPlayItems } = await home();
  expect(FlowerPlayItems).toMatchObject([{ GoodsId: 4001, Num: 1 }]);
  expect(await game.ask(2091, { Id: FlowerPlayItems[0].Id })).toEqual({ FlowerPlayItems: [] });

  await say('visit card');
  expect(await home()).toMatchObject({ IsMC: true, IsMCGet: true });
  const before = player.person.Sp;
  expect(await game.ask(2094)).toMatchObject({ GetSp: 60, Player: { Sp: before + 60 } });
  expect(await game.refusal(2094)).toEqual([1, '今天已经领取过了']);
  pass(86400);
  expect((await home()).IsMCGet).toBe(true);

  await say('level 7');
  const invited = () => game.ask<RedItems>(2121).then(({ GroupInvite }) => GroupInvite);
  const invite = await invited();
  await game.ask(2121, { Id: 1 });
  expect(await invited()).toBeUndefined();
  pass(86400);
  expect(await invited()).toEqual(invite);
  await game.ask(2105, { GroupId: invite!.Id });
  expect([player.person.GroupId, await invited()]).toEqual([invite!.Id, undefined]);

  await say('visit conqueror');
  const { UserId } = await game.ask<ConquerorRecord>(2034);
  expect((await home()).SlaveOwner?.UserId).toBe(UserId);
  const { pets, Items } = await game.ask<FormationData>(2021, { Id: UserId, Type: 1 });
  expect(Items).toHaveLength(3);
  const team = { Id: UserId, Type: 4, Mids: JSON.stringify(pets.slice(0, 3).map(({ Id }) => Id)) };
  expect((await game.ask<BattleData>(2025, team)).Items).toHaveLength(3);
  expect(await game.refusal(2025, team)).toEqual([1, '您今天已复仇过了']);
  await game.ask(2031, { Id: UserId });
  expect((await home()).SlaveOwner).toBeUndefined();
});

test('totems and whole relics fight along', async () => {
  equip(newState(), player);
  player.relics.units = [10101, 10201, 10301, 20101];
  await game.ask(1000, { Cmd: 'visit%20conqueror' });
  const { UserId } = await game.ask<ConquerorRecord>(2034);
  const { pets } = await game.ask<FormationData>(2021, { Id: UserId, Type: 1 });
  const Mids = JSON.stringify(pets.slice(0, 3).map(({ Id }) => Id));
  const { Items, HolyItems } = await game.ask<BattleData>(2025, { Id: UserId, Type: 4, Mids });
  // The first one wears a whole set, the second one two halves.
  expect(Items.map(({ TotemSkills }) => TotemSkills)).toEqual([[1, 2, 3], [4, 7], []]);
  // The middle unit gives 360 to all of them.
  expect(Items.map(({ Hp }, index) => Hp - pets[index]!.Hp - 360).map(Math.sign)).toEqual([1, 1, 0]);
  expect(HolyItems).toEqual({ HolySkills: [100071] });
});

test('a developer moves the town on', async () => {
  const say = (words: string) => game.ask(1000, { Cmd: encodeURIComponent(words) });
  await say('build 1 9');
  await say('build 12 8');
  await game.ask(2005, { Id: 12 });
  await say('wait 60');
  expect(await home()).toMatchObject({ BuildId: 0 });
  expect(level(12)).toBe(9);
  expect(await game.refusal(1000, { Cmd: 'build%2012%2031' })).toEqual([1, '没有这个等级']);
});

test('a feature that has opened has a gift, once', async () => {
  const friends = 15;
  const list = async () => (await game.ask<FeatureList>(2077)).Items.find(({ Id }) => Id === friends);
  expect(await list()).toMatchObject({ State: 0 });
  expect(await game.refusal(2078, { Id: friends })).toEqual([1, '还不能领取']);
  Object.assign(player.person, { Level: 6 });
  expect(await list()).toMatchObject({ State: 1, CurTaskItems: { State: 1 } });
  const before = player.person.Money;
  expect(await game.ask(2078, { Id: friends })).toEqual([{ Id: 10001, Count: player.person.Money - before }]);
  expect(await list()).toMatchObject({ State: 2 });
  expect(await game.refusal(2078, { Id: friends })).toEqual([1, '还不能领取']);
});
