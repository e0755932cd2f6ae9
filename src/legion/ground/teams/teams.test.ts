import { expect, test } from 'vitest';
import type { ScrollView } from '#engine';
import { successText } from '../../../../sandbox/protocol';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { Player } from '../../../../test/play';
import type { GameReplies } from '../../../core/records';
import type { LegionMap } from '../map/LegionMap';
import { type GatherCandidate, type GatherTeam, type MinesItems, Thing } from '../records';

const WINDOW = 'Canvas/caiTeamLayer';
const LEFT = `${WINDOW}/box/caiTeamLeft`;
const RIGHT = `${WINDOW}/box/caiTeamRight`;

const mine: MinesItems = {
  TypeId: 1,
  Level: 3,
  Product: 500,
  Speed: 1200,
  SpeedAdd: 0,
  LeftTimeStamp: 0,
  Items: [],
};

function candidate(Id: number, MonsterId = 10000 + Id): GatherCandidate {
  return { Id, MonsterId, Star: 2, Level: 5, CE: 100, CurHp: 50, Hp: 100, FuZhong: 25, State: 0 };
}

function team(TeamId: number, more: Partial<GatherTeam> = {}): GatherTeam {
  const limits = { CurProduct: 0, ProductLimit: 300, TeamFuZhong: 0, TeamFuZhongAdd: 0 };
  return { TeamId, TeamName: '', State: 0, MonsterItems: [], ...limits, ...more };
}

/** The server's next reply to an action. */
function answers<Action extends keyof GameReplies & number>(
  player: Player,
  action: Action,
  data: GameReplies[Action],
): void {
  player.world.damage(action, successText(action, data));
}

const sent = ({ world }: Player, action: number) =>
  world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);

/** Taps a mine at (7, 8), and opens the window to send a team there. */
async function chooseMine(player: Player, ...teams: GatherTeam[]): Promise<void> {
  const { requests } = player.component<LegionMap>('Canvas/map', 'LegionMap');
  answers(player, 2193, { ...mine, Type: 1 });
  answers(player, 2181, { TeamId: 0, Items: teams, MinesItems: mine });
  await player.during(requests.ask(2193, { x: 7, y: 8 }, { Type: 1 }));
  await player.until('the window', () => player.isShown(WINDOW));
  await player.wait(0.5);
}

const slot = (place: number) => `${LEFT}/heroItemsLayer/${place}`;

test('the player puts a team together, sends it to the mine and calls it back', async () => {
  const player = await arriveOnGround();
  const monsters = [1, 2, 3].map((id) => candidate(id));
  await chooseMine(player, team(1, { MonsterItems: monsters }));
  const texts = (path: string) => player.texts(player.node(path)).join(' ');
  expect(texts(RIGHT)).toContain('00:15:00');

  const others = [candidate(4, 10001), ...Array.from({ length: 40 }, (_, at) => candidate(at + 5, 10005))];
  const MinesTypeRatioItems = [{ Type: 1, Ratio: 10 }];
  answers(player, 2182, { Result: 0, Items: [...others, ...monsters], MinesTypeRatioItems });
  await player.tap(slot(3));
  await player.wait(0.6);
  expect(texts(LEFT)).toContain('3/5');
  expect(texts(LEFT)).toContain('/9');
  const { newMonsItem } = await import('../../../ui/cells/newMonsItem');
  const cell = (id: number) => {
    const items = player.node(`${RIGHT}/heroBag`).getAllBelow(newMonsItem);
    return items.find((item) => item.node.shown && (item.getData() as GatherCandidate).Id === id)!.node;
  };
  await player.tap(cell(4));
  await player.sees('无法添加相同类型的怪兽');
  await player.tap(cell(1));
  // He stays out when his row comes back.
  const list = player.component<ScrollView>(`${RIGHT}/heroBag/scrollView`, 'ScrollView');
  for (const y of [900, 0]) {
    list.scrollTo({ y });
    await player.wait(0.1);
  }
  await player.tap(cell(4));
  answers(player, 2183, { TeamId: 1 });
  answers(player, 2181, {
    TeamId: 1,
    Items: [team(1, { MonsterItems: [2, 3, 4].map((id) => candidate(id)) })],
  });
  await player.tap('确认编队');
  await player.wait(1);
  expect(sent(player, 2183)).toEqual([{ Id: '1', Mids: '[2,3,4]' }]);
  expect(sent(player, 2181).at(-1)).toMatchObject({ TeamId: '1', x: '7', y: '8' });

  const LeftTimeStamp = Math.round(player.host.now() / 1000) + 600;
  const out = team(1, { State: 1, MonsterItems: monsters, MinesItems: { ...mine, LeftTimeStamp } });
  answers(player, 2184, { TeamId: 1 });
  answers(player, 2181, { TeamId: 1, Items: [out] });
  await player.tap(`${RIGHT}/mineInfo/action`);
  await player.tap(`${RIGHT}/mineInfo/action`);
  await player.wait(0.3);
  await player.tap(`${RIGHT}/mineInfo/action`);
  await player.wait(0.6);
  expect(sent(player, 2184)).toEqual([{ Id: '1', X: '7', Y: '8' }]);
  expect(sent(player, 2181).at(-1)).toEqual({ TeamId: '1', x: '7', y: '8' });
  expect(sent(player, 2209)).toEqual([]);
  expect(player.isShown(`${LEFT}/btnSelecrLayer`)).toBe(false);
  await player.tap(slot(0));
  expect(sent(player, 2183)).toHaveLength(1);

  player.world.refuse(2209, '队伍已经回来了');
  answers(player, 2181, { TeamId: 1, Items: [team(1, { MonsterItems: monsters })] });
  await player.tap('召回队伍');
  await player.sees('派遣采集');
});

test('two quick taps take out one monster, not a second one or the first again', async () => {
  const player = await arriveOnGround();
  const monsters = [1, 2, 3].map((id) => candidate(id));
  await chooseMine(player, team(1, { MonsterItems: monsters }));
  player.world.delay = 0.3;
  answers(player, 2183, { TeamId: 1 });
  answers(player, 2181, { TeamId: 1, Items: [team(1, { MonsterItems: monsters.slice(1) })] });
  await player.tap(slot(0));
  await player.tap(slot(1));
  await player.wait(0.7);
  await player.tap(slot(0));
  await player.wait(1);
  expect(sent(player, 2183)).toEqual([{ Id: '1', Mids: '[2,3]' }]);
});

test('what gathers is told by the clock, and its end asked for with patience', async () => {
  const player = await arriveOnGround();
  const now = Math.round(player.host.now() / 1000);
  const far = { ...mine, Speed: 60, SpeedAdd: 40, LeftTimeStamp: now + 60 };
  const out = team(2, { State: 1, MinesItems: far, MonsterItems: [candidate(1)] });
  answers(player, 2181, { TeamId: 2, Items: [team(1), out], MinesItems: [] });
  await player.tap('队伍');
  await player.until('the window', () => player.isShown(WINDOW));
  const gathered = () => player.texts(player.node(`${LEFT}/gathered`)).join('');
  expect(gathered()).toContain('0/300');
  player.leaves(37);
  await player.wait(1.1);
  expect(gathered()).toContain('1/300');

  const asked = () => sent(player, 2181).length;
  const before = asked();
  for (let time = 0; time < 9; time += 1) answers(player, 2181, { TeamId: 2, Items: [team(1), out] });
  player.leaves(30);
  await player.wait(12);
  expect(asked() - before).toBe(2);
  await player.tap(`${WINDOW}/headBarTemplate1/back_BT`);
  await player.wait(30);
  expect([asked() - before, player.isShown(WINDOW)]).toEqual([2, false]);
});

test('names are short, and saved by the button alone, while the choice of monsters goes on', async () => {
  const player = await arriveOnGround();
  await chooseMine(player, team(1), team(2, { TeamName: '先锋' }));
  await player.tap(`${WINDOW}/box/tabs/1`);
  answers(player, 2182, { Result: 0, Items: [candidate(5)], MinesTypeRatioItems: [] });
  await player.tap(slot(0));
  await player.tap('改名');
  await player.types(`${WINDOW}/modifyTeamName/box/1`, '一二三四五');
  answers(player, 2185, null);
  answers(player, 2181, { TeamId: 0, Items: [team(1, { TeamName: '一二三四' }), team(2)] });
  await player.tap('保存');
  await player.sees('一二三四');
  const [{ NameList } = {}] = sent(player, 2185);
  expect(JSON.parse(NameList!)).toEqual([
    { Id: 1, Name: encodeURIComponent('一二三四') },
    { Id: 2, Name: encodeURIComponent('先锋') },
  ]);
  answers(player, 2183, { TeamId: 2 });
  await player.wait(0.5);
  await player.tap('确认编队');
  expect(sent(player, 2183)).toEqual([{ Id: '2', Mids: '[]' }]);
});

test('late news of one mine do not take the place of the one that was chosen since', async () => {
  const player = await arriveOnGround();
  const { requests } = player.component<LegionMap>('Canvas/map', 'LegionMap');
  const chooses = (tile: { x: number; y: number }, Level: number) => {
    answers(player, 2193, { ...mine, Level, Type: 1 });
    const teams = [team(1, { MonsterItems: [candidate(1)] })];
    answers(player, 2181, { TeamId: 0, Items: teams, MinesItems: { ...mine, Level } });
    return player.during(requests.ask(2193, tile, { Type: 1 }));
  };
  player.world.delay = 3;
  await chooses({ x: 7, y: 8 }, 3);
  player.world.delay = 0;
  await chooses({ x: 5, y: 6 }, 9);
  await player.sees('Lv: 9');
  await player.wait(4);
  await player.sees('Lv: 9');
  await player.tap('派遣采集');
  expect(sent(player, 2184)).toEqual([{ Id: '1', X: '5', Y: '6' }]);
});

test('where a team is shows beside the map, too, when the answer to its departure was no', async () => {
  const player = await arriveOnGround();
  await chooseMine(player, team(1, { MonsterItems: [candidate(1)] }));
  const LeftTimeStamp = Math.round(player.host.now() / 1000) + 600;
  const before = sent(player, 2197).length;
  player.world.refuse(2184, '队伍还在外面');
  answers(player, 2181, {
    TeamId: 1,
    Items: [team(1, { State: 1, MinesItems: { ...mine, LeftTimeStamp } })],
  });
  await player.tap('派遣采集');
  await player.sees('召回队伍');
  await player.wait(0.3);
  expect(sent(player, 2197).length).toBe(before + 1);
});

test('a mine on a ground that the player has left is no target any more', async () => {
  const player = await arriveOnGround();
  await chooseMine(player, team(1, { MonsterItems: [candidate(1)] }));
  await player.tap(`${WINDOW}/headBarTemplate1/back_BT`);
  await player.wait(0.5);
  await player.tap('回城');
  await player.wait(1);
  await player.tap('队伍');
  await player.sees('还没有采集目标');
});

test('what teams can carry goes by the mine that was tapped last', async () => {
  const player = await arriveOnGround();
  const { things } = player.component<LegionMap>('Canvas/map', 'LegionMap');
  const mines = things.map._data!.Items.filter(({ Type }) => Type === Thing.mine);
  const [mine, other] = mines.map(({ X, Y }) => ({ x: X, y: Y }));
  const asksFor = async () => {
    await player.tap('队伍');
    await player.until('the window', () => player.isShown(WINDOW));
    await player.wait(0.5);
    await player.tap(`${WINDOW}/headBarTemplate1/back_BT`);
    await player.wait(0.5);
    return sent(player, 2181).at(-1);
  };
  things.tellAbout(mine!);
  await player.wait(0.5);
  await player.tap('采集');
  await player.until('the window', () => player.isShown(WINDOW));
  await player.wait(0.5);
  await player.tap(`${WINDOW}/headBarTemplate1/back_BT`);
  await player.wait(0.5);
  expect(await asksFor()).toEqual({ x: `${mine!.x}`, y: `${mine!.y}` });
  things.tellAbout(other!);
  await player.wait(0.5);
  things.infoLayer.onClose();
  await player.wait(0.5);
  expect(await asksFor()).toEqual({});
});
