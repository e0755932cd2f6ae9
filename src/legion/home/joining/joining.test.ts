import { beforeEach, expect, test } from 'vitest';
import { join } from '../../../../sandbox/features/memberships';
import { playerRecord } from '../../../../sandbox/features/person';
import { successText } from '../../../../sandbox/protocol';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { GroupItem } from '../../records';

const PANEL = 'Canvas/joinLegion';
const LIST = `${PANEL}/box/joinLayer`;
const BOARD = `${PANEL}/box/createLayer`;
const TOAST = 'Canvas/loadNodeT/lowPromptBox';
const ROWS = `${LIST}/list/scrollView/view/content`;

let player: Player;

const text = encodeURIComponent;
const chief = () => player.world.state.players[0]!;
const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const row = (name: string) =>
  player.node(ROWS).children.find((one) => player.texts(one).join().includes(name))!;
const button = (name: string) => player.texts(row(name).at('join'))[0];

function legion(id: number, more: Partial<GroupItem> = {}): GroupItem {
  return {
    GroupId: id,
    ImgId: id,
    GroupAbbName: '狼',
    GroupName: `部落${id}`,
    LeaderName: '石头',
    CurNum: 3,
    MaxNum: 50,
    CE: 12345,
    JoinType: 1,
    JoinLv: 0,
    IsApply: false,
    ...more,
  };
}

/** What the server answers the next time. */
function answers(action: number, data: object): void {
  const Player = playerRecord(chief(), 0);
  player.world.damage(action, successText(action, { Player, ...data }));
}

function answersLegions(action: number, GroupItem: GroupItem[], ApplyNum = 0): void {
  answers(action, { GroupItem, ApplyNum, ApplyMax: 3 });
}

async function enter(legions: GroupItem[]): Promise<void> {
  answersLegions(2103, legions);
  await player.opens('NewLegionScene');
  await player.wait(0.5);
}

/** The same words can stand elsewhere on the screen. */
function hears(text: string): Promise<void> {
  return player.until(text, () => player.isShown(TOAST) && player.texts(player.node(TOAST)).includes(text));
}

beforeEach(async () => {
  player = await arriveHome();
});

test('a player applies far down in the list, and a double tap does not take that back', async () => {
  await enter(Array.from({ length: 14 }, (_, index) => legion(index + 1)));
  await player.drag(`${LIST}/list/scrollView`, 0, 300);
  await player.wait(2);
  const place = player.node(ROWS).y;
  expect(place).not.toBe(player.node(ROWS).parent!.height / 2);

  const name = '部落12';
  const applied = legion(12, { IsApply: true });
  answersLegions(2105, [applied], 1);
  answersLegions(2109, [{ ...applied, IsApply: false }]);
  const apply = row(name).at('join');
  await player.tap(apply);
  await player.tap(apply);
  await player.wait(0.6);
  expect([asked(2105).length, asked(2109).length, button(name)]).toEqual([1, 0, '取消申请']);
  expect([player.texts(player.node(`${LIST}/count`)), player.node(ROWS).y]).toEqual([
    ['最多可申请(1/3)'],
    place,
  ]);

  await player.tap(apply);
  await player.wait(0.2);
  expect([asked(2109)[0]?.fields.GroupId, button(name)]).toEqual(['12', '申请加入']);
});

test('whoever is taken in at once is led in also where the answer leaves him out', async () => {
  const { state } = player.world;
  const [home] = state.legions;
  await enter([legion(home!.id)]);
  join(state, home!, chief().id);
  player.world.damage(2105, successText(2105, {}));
  await player.tap(row('部落').at('join'));
  await player.until('his legion', () => player.isShown('Canvas/mainLegion'));
});

test('a legion tells what the player can do there', async () => {
  await enter([
    legion(1, { JoinType: 0 }),
    legion(2, { JoinType: 2, IsApply: true }),
    legion(3, { GroupAbbName: '' }),
  ]);
  expect(['部落1', '部落2', '部落3'].map(button)).toEqual(['直接加入', '条件不足', '申请加入']);
  expect(player.texts(row('部落3'))).toContain('【】部落3');
  await player.tap(row('部落2').at('join'));
  await hears('条件不足');
  expect([asked(2105).length, asked(2109).length]).toEqual([0, 0]);
});

test('a search shows what it has found, until the player wants all legions again', async () => {
  await enter([legion(1), legion(2)]);
  await player.tap(`${LIST}/find`);
  await hears('请输入兵团名称');
  expect(asked(2104)).toHaveLength(0);

  answersLegions(2104, []);
  await player.types(`${LIST}/search`, '熊 & 狼');
  await player.tap(`${LIST}/find`);
  await player.sees('没有找到兵团');
  expect(asked(2104)[0]?.fields.GroupIdName).toBe(text('熊 & 狼'));
  await player.tap('显示全部');
  await player.sees('部落2');
  expect(player.isShown(`${LIST}/found`)).toBe(false);
});

test('all legions stay in the list where another search ends after the player has asked for them', async () => {
  await enter([legion(1), legion(2)]);
  await player.types(`${LIST}/search`, '熊');
  answersLegions(2104, []);
  await player.tap(`${LIST}/find`);
  await player.sees('没有找到兵团');
  answersLegions(2104, [legion(3)]);
  player.world.delay = 1;
  await player.tap(`${LIST}/find`);
  await player.tap('显示全部');
  await player.wait(1.5);
  expect(asked(2104)).toHaveLength(2);
  expect(player.texts().join()).toContain('部落2');
});

test('a legion that only a search has found stays in the list once the player has applied there', async () => {
  await enter([legion(1), legion(2)]);
  answersLegions(2104, [legion(3)]);
  await player.types(`${LIST}/search`, '部落3');
  await player.tap(`${LIST}/find`);
  await player.sees('部落3');
  answersLegions(2105, [legion(3, { IsApply: true })], 1);
  await player.tap('申请加入');
  await player.sees('部落2');
  await player.tap('显示全部');
  expect(['部落1', '部落2', '部落3'].map(button)).toEqual(['申请加入', '申请加入', '取消申请']);
});

test('a founder pays once, keeps his words after a refusal, and finds the list that came meanwhile', async () => {
  player.world.delay = 2;
  answersLegions(2103, [legion(1)]);
  await player.opens('NewLegionScene');
  await player.tap('创建');
  await player.wait(2.5);
  await player.types(`${BOARD}/long`, '火山之子');
  await player.types(`${BOARD}/short`, '火山');
  await player.types(`${BOARD}/declaration`, '大家好');
  await player.tap(`${BOARD}/flags/7`);
  player.world.refuse(2102, '名字已被使用');
  answersLegions(2103, [legion(1), legion(2)]);
  const found = player.node(`${BOARD}/found`);
  const { x, y } = found.toScreen(0, 0);
  await player.tap(found);
  await player.tapAt(x, y);
  await player.sees('名字已被使用');
  expect(asked(2102).map(({ fields }) => fields)).toEqual([
    { AbbrName: text('火山'), GroupName: text('火山之子'), GroupDec: text('大家好'), ImgId: '7' },
  ]);
  await player.wait(2.5);
  expect(player.isShown(BOARD)).toBe(true);
  await player.tap('加入');
  await player.sees('部落2');
});

test('details tell the conditions, or lead a player home whom somebody has taken in', async () => {
  await enter([legion(1), legion(2)]);
  const about = { GroupName: '部落1', GroupAddName: '狼', Dec: '欢迎', JoinLv: 12, JoinCE: 50000 };
  answers(2106, { ...about, JoinType: 1 });
  await player.tap(row('部落1').at('details'));
  await player.sees('冒险者等级 ≥ 12');
  await player.sees(' ≥ 50000');
  await player.tapAt(20, 20);
  await player.wait(0.5);

  answers(2106, { ...about, JoinType: 0 });
  await player.tap(row('部落1').at('details'));
  await player.sees('没有要求');
  expect(player.texts().some((text) => text.includes('≥'))).toBe(false);
  await player.tapAt(20, 20);
  await player.wait(0.5);

  chief().person.GroupId = 2;
  answers(2106, { ...about, JoinType: 0 });
  await player.tap(row('部落2').at('details'));
  await player.until('his own legion', () => player.isShown('Canvas/mainLegion'));
  expect(player.isShown(PANEL)).toBe(false);
});
