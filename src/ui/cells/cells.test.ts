import { beforeAll, expect, test, vi } from 'vitest';
import { type Component, Label, loadPrefab, type Node, Sprite, scenes } from '#engine';
import { newMonster } from '../../../sandbox/features/monsters';
import { emptyScene } from '../../../test/empty-scene';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { allRows, tables, whenTablesAreLoaded } from '../../core/tables/tables';
import type { LookUser } from '../information/LookUser';
import { CharacterFactoryItem } from './CharacterFactoryItem';
import type { getgood } from './getgood';
import type { MCItem } from './MCItem';
import type { mCardItem } from './mCardItem';
import type { newMonsItem } from './newMonsItem';
import type { petlead } from './petlead';
import type { totemItem } from './totemItem';

let player: Player;
let factory: CharacterFactoryItem;

beforeAll(async () => {
  player = await openStage({ 'Plain.scene.tsx': emptyScene });
  CommonData.initLanguageFunc(0);
  await player.during(whenTablesAreLoaded());
  await player.opens('Plain');
  factory = (await player.during(loadPrefab('prefabs/CharacterFactoryItem'))).template.need(
    CharacterFactoryItem,
  );
});

function show<Shown extends Node>(node: Shown): Shown {
  player.node('Canvas').add(node);
  return node;
}

async function make<C extends Component>(name: string): Promise<C> {
  const prefab = await player.during(loadPrefab(`prefabs/${name}`));
  return show(prefab.create()).need<C>(name);
}

const image = (node: Node, path = '.'): string => node.at(path, Sprite).image;

test.each([
  { id: 10001, cell: 'newBigItem', frame: 'ui/frame_4', picture: 'header', shows: 'goods/ui_10001' },
  { id: 1001, cell: 'newBigItem', frame: 'ui/frame_1', picture: 'header', shows: 'goods/ui_1001' },
  { id: 810005, cell: 'newBigItem', frame: 'ui/frame_2', picture: 'header', shows: 'head/monster_head10005' },
  { id: 7410001, cell: 'NewMItem', frame: 'ui/frame_2', picture: 'head', shows: 'head/monster_head10001' },
  { id: '7510027', cell: 'NewMItem', frame: 'ui/frame_4', picture: 'head', shows: 'head/monster_head10027' },
  { id: 90124, cell: 'totemItem', frame: 'ui/frame_1', picture: 'content', shows: 'wztotem/tut90124' },
  { id: 90154, cell: 'totemItem', frame: 'ui/frame_4', picture: 'content', shows: 'wztotem/tut90154' },
])('the item $id is shown by a $cell', ({ id, cell, frame, picture, shows }) => {
  const holder = factory.createItem({ Id: id, Count: 1 });
  expect(holder.children.map(({ name }) => name)).toEqual([cell]);
  expect([image(holder.curNode), image(holder.curNode, picture)]).toEqual([frame, shows]);
  expect(holder.getCfg()?.Id).toBe(cell === 'NewMItem' ? Number(String(id).slice(2)) : id);
});

test('a monster that flies carries the sign of how it attacks', () => {
  const fliers = allRows('MonsterData').filter((row) => row.aType === 3);
  const signs = fliers.map(({ Id }) => image(factory.createItem({ Id: `71${Id}` }).curNode, 'kind'));
  expect(signs).toEqual(fliers.map(({ mattack }) => (mattack > 0 ? 'ui/magic' : 'ui/physical')));
  expect(new Set(signs).size).toBe(2);
});

test('what a row says of its kind goes before the first digit of the id', () => {
  const row = tables.PropsItemsData[10001]!;
  tables.PropsItemsData[10099] = { ...row, Id: 10099, type: 9 };
  expect(factory.getItemComp(10099)).toBe('totemItem');
});

test.each([
  { count: undefined, reads: ['1'] },
  { count: 0, reads: [] },
  { count: -1, reads: [] },
  { count: 999, reads: ['999'] },
  { count: 12345, reads: ['12.34K'] },
  { count: 1000001, reads: ['1M'] },
])('a number of $count reads $reads', ({ count, reads }) => {
  const cell = show(factory.createItem({ Id: 10001, Count: count }));
  expect(player.texts(cell)).toEqual(reads);
  cell.destroy();
});

test('lists of the tables may write id and count, and the entry stays the same', () => {
  const entry: { id: number; count: number; Id?: number; Count?: number } = { id: 10001, count: 5 };
  expect(factory.createItem(entry).getData()).toBe(entry);
  expect(entry).toEqual({ id: 10001, count: 5, Id: 10001, Count: 5 });
  expect(factory.createItem(null)).toBeNull();
});

test('monsters can be shown larger than items', () => {
  const scales = (Id: number) => [true, false].map((big) => factory.createItem({ Id }, big, true).scale);
  expect(scales(7410001)).toEqual([1.2, 1]);
  expect(scales(10001)).toEqual([1, 0.8]);
});

test('a refilled cell keeps nothing of its last record', async () => {
  const holder = show(factory.createItem<{ Id: number; Count?: number }>({ Id: 10001, Count: 7 }));
  const [first, tapped] = [holder.curNode, vi.fn()];
  holder.set_finish_fun(tapped);
  await player.tapAt(480, 320);
  expect(tapped).toHaveBeenCalledWith(10001);

  // It can be tapped again when its screen says so.
  holder.updateItem({ Id: 10004 });
  await player.tapAt(480, 320);
  expect(tapped).toHaveBeenCalledTimes(1);
  expect([holder.curNode, player.texts(holder)]).toEqual([first, ['1']]);

  // Nobody knows this item: better no picture than that of another one.
  holder.updateItem({ Id: 29999 });
  expect(image(holder.curNode, 'header')).toBe('');

  holder.updateItem({ Id: 7310002 });
  expect([first.exists, holder.curNode.name]).toEqual([false, 'NewMItem']);
  holder.updateItem(null);
  expect(holder.active).toBe(false);
  holder.destroy();
});

test('the head of the last player goes before the next one comes', async () => {
  const head = show(factory.createUserHeard({ HeadId: 3, Level: 7 }, 2));
  await player.wait(0);
  expect([image(head.curNode, 'header'), player.texts(head)]).toEqual(['enemyWIXINhead/3', ['Lv7']]);
  const tapped = vi.fn();
  head.set_finish_fun(tapped);
  // This one's picture takes longer than that of the player who comes after.
  head.updateItem({ HeadPic: 'https://heads.example/1.png' });
  expect([image(head.curNode, 'header'), player.texts(head)]).toEqual(['', []]);
  head.updateItem({ HeadId: 10001 });
  await player.wait(0);
  expect(image(head.curNode, 'header')).toBe('head/monster_head10001');
  await player.tap(head);
  expect(tapped).toHaveBeenCalledTimes(1);
  head.destroy();
});

test('a totem tells its place in the ring, its level and who wears it', async () => {
  const cell = await make<totemItem>('totemItem');
  cell.initData({ Id: 90134, Count: 2, Level: 15, MonsterId: 10001 });
  expect([cell.node.at('content').angle, player.texts(cell.node), cell.node.at('worn').active]).toEqual([
    -180,
    ['15', '2'],
    true,
  ]);
  cell.initData(90131);
  expect([player.texts(cell.node), cell.node.at('worn').active]).toEqual([[], false]);
  cell.node.destroy();
});

test('a monster is told by its record, however that writes it', async () => {
  const place = await make<newMonsItem>('newMonsItem');
  const read = () => [...player.texts(place.node), litStars(place.node.at('New Node/NewMItem/lightLayout'))];
  const record = { MonsterId: 10032, Level: 15 };
  place.initData(record);
  expect([read(), record]).toEqual([['Lv.15', 2], { ...record, Star: 2, CreateId: 7210032 }]);
  const cell = place.get_Item();
  place.initData({ moon: 5, monsterId: 10001 });
  expect([read(), place.get_Item()]).toEqual([['Lv.1', 5], cell]);
  place.initData(null);
  expect([read(), place.getData()]).toEqual([['Lv.1', 1], null]);

  const list = [{ MonsterId: 10001, CurHp: 0, Hp: 200 }];
  place.updateItem(0, list);
  expect(place.node.at('New Node/NewMItem/die').active).toBe(true);
  place.updateItem(1, list);
  expect(place.node.active).toBe(false);
  place.node.active = true;
  place.initData({ MonsterId: 10001, CurHp: 50, Hp: 200 });
  place.showHpP(true, { isbfb: true });
  expect(player.texts(place.node)).toContain('25%');
  place.node.destroy();
});

function litStars(row: Node): number {
  return row.children.filter(({ active }) => active).length;
}

test('the tutorial finds the mark of a monster that was chosen', async () => {
  const cell = await make<MCItem>('MCItem');
  cell.initData({ MonsterId: 10001, Star: 3, ST: 3, isSelect: true });
  cell.set_chooseRect_selectSp2(true);
  expect(cell.node.children[1]?.at('New Node/NewMItem/selSp').shown).toBe(true);
  expect(cell.selectNode.index).toBe(2);
  expect(player.texts(cell.node)).toEqual(expect.arrayContaining(['上阵']));
  cell.node.destroy();
});

test('the card of a monster tells its price, and that of fragments when there are enough', async () => {
  const card = await make<mCardItem>('mCardItem');
  const fragments = { Id: 1, MonsterId: 10005, Pro: 1, NeedCount: 30, IsHec: true };
  card.initData({ ...fragments, Count: 30 }, true);
  const mark = card.node.at('faces/fragment/checkmark/sp');
  await player.wait(2.2);
  expect(mark.opacity).toBeLessThan(30);
  card.initData({ ...fragments, Count: 12 }, true);
  await player.wait(1);
  expect([mark.opacity, card.node.at('faces/fragment/checkmark/bar/label', Label).text]).toEqual([
    255,
    '12/30',
  ]);

  const price = (monster: number, Star: number, Level: number): string[] => {
    card.initData({ ...newMonster(1, monster, Star), Level });
    card.setSellMode(true);
    return player.texts(card.node.at('sell'));
  };
  // A common, a rare and a very rare one.
  expect([price(10002, 1, 1), price(10005, 2, 7), price(10004, 4, 3)].flat()).toEqual([
    '600',
    '2700',
    '32299',
  ]);
  card.node.destroy();
});

test.each([
  { id: 10001, picture: 'goods/ui_10001' },
  { id: 810032, picture: 'head/monster_head10032', isFragment: true },
  { id: 7410001, picture: 'head/monster_head10001' },
  { id: 90111, picture: '', count: [] },
])(
  'the older icon of $id shows "$picture"',
  async ({ id, picture, isFragment = false, count = ['2500'] }) => {
    const icon = await make<getgood>('getgood');
    icon.init({ Id: 10004, Count: 3 });
    icon.init({ Id: id, Count: 2500 });
    expect([image(icon.node, 'header'), icon.node.at('suipian').active]).toEqual([picture, isFragment]);
    expect(player.texts(icon.node)).toEqual(count);
    icon.node.destroy();
  },
);

test('the card of another player leads to a chat and asks for friendship', async () => {
  const [send, chat] = [vi.spyOn(Scut, 'send'), vi.fn()];
  const rival = {
    UserId: 123,
    Name: 'CD',
    AbbName: 'AB',
    RivalCE: 1234567,
    Level: 5,
    VipLv: 0,
    HeadId: 3,
    HeadPic: '',
  };
  await player.during(KovData.panelLoadFunc(scenes.running, 'prefabs/LookUser', null, { Items: [rival] }));
  player.component<LookUser>('Canvas/loadNode/LookUser', 'LookUser').set_Siliao_CallBack(chat);
  await player.wait(0.1);
  expect(player.texts()).toEqual(expect.arrayContaining(['[AB]CD', '1,234,567', 'Lv5']));
  await player.tap('添加好友');
  expect(send).toHaveBeenCalledWith({ ActionId: 2038, Ids: '[123]' });
  await player.tap('私聊');
  expect([chat.mock.calls.length, player.isShown('Canvas/loadNode/LookUser')]).toEqual([1, false]);
});

test('the picture about line-ups closes where it is touched', async () => {
  const { node } = await make<petlead>('petlead');
  node.active = true;
  await player.wait(0.5);
  await player.tapAt(20, 20);
  await player.wait(0.5);
  expect(node.active).toBe(true);
  await player.tapAt(480, 320);
  await player.wait(0.5);
  expect(node.active).toBe(false);
});
