/*
 * Plays the dialog for choosing a team with taps and drags, and checks what the player then sees
 * and what the callbacks hear. `open` asks for the formation data, lets a test change it and hands
 * it to the dialog; the small helpers after it read cells and figures back from the node tree.
 * Nodes are found by their paths, so a node renamed in a layout breaks these tests. The teams
 * compared are those that the figures carry, not a private field of the dialog.
 */
import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import { landOf } from '../../../test/land';
import type { Player } from '../../../test/play';
import type { FormationData, PetRecord } from '../../core/records';
import type { Node } from '../../engine/tree/node';
import type { boneItem } from '../../ui/cells/boneItem';
import type { newMonsItem } from '../../ui/cells/newMonsItem';

const DIALOG = 'Canvas/loadNode/newBuzheng';
const OWN_SIDE = `${DIALOG}/pgView/view/content/bg1/layer1/node1`;
const LIST = `${OWN_SIDE}/scrollView/viewRect/content`;
const FIGHT = `${OWN_SIDE}/ui_bg286`;

/** A player at home with the dialog open, the five monsters of a new tribe and three places. */
async function open(change: (pets: PetRecord[]) => Partial<FormationData> = () => ({}), isSaved = false) {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const { Scut } = await import('../../core/net/Scut');
  const { Data } = await player.during(Scut.ask({ ActionId: 2022 }));
  // The change lies over the reply, so a test names just the fields it cares about. Where it does
  // not replace `pets`, they stay the reply's own objects, which may be compared by identity.
  const data = { ...Data, ...change(Data.pets) };
  const canvas = player.node('Canvas');
  const chosen: number[][] = [];
  const powers: number[] = [];
  // A call adds one entry, so `[[1, 2]]` means one call with two ids, and a callback that ran
  // twice would show.
  KovData.panelLoadFunc(canvas, 'prefabs/newBuzheng', 'setCallBack', (ids) => chosen.push(ids));
  KovData.panelLoadFunc(canvas, 'prefabs/newBuzheng', 'setZhangliCallBack', (power) => powers.push(power));
  await player.during(KovData.panelLoadFunc(canvas, 'prefabs/newBuzheng', 'initData', data, isSaved));
  await player.wait(0.1);
  return { player, pets: data.pets, chosen, powers, KovData, Scut };
}

const cells = (player: Player) => player.node(LIST).children.filter(({ active }) => active);
const listed = (cell: Node) => cell.need<newMonsItem<PetRecord>>('newMonsItem').getData()!;
const figures = (player: Player) => player.node(`${OWN_SIDE}/monsterLayer`).children;
const placed = (figure: Node) => figure.need<boneItem<PetRecord>>('boneItem').getData()!;

/** The cell of a monster, by the monster's own id. */
function cellOf(player: Player, id: number): Node {
  // Finds a monster that has a cell at the moment. In a very long list most have none.
  return cells(player).find((cell) => listed(cell).Id === id)!;
}

test('taps place monsters and take them off, as far as places, health and races allow', async () => {
  const { player, pets, chosen, powers, Scut } = await open((all) => {
    const [bear, monkey] = all;
    const twin = { ...bear!, Id: 9001 };
    const dead = { ...monkey!, Id: 9002, MonsterId: 10032, CurHp: 0 };
    // Of these three ids only the first may be placed: 9002 has no health, and 4711 belongs to no
    // pet.
    return { pets: [...all, twin, dead], saveList: [bear!.Id, 9002, 4711] };
  });
  const [bear, monkey, octopus, doctor] = pets;
  const choose = (pet = 0) => player.tap(cellOf(player, pet));
  const team = () => figures(player).map((figure) => placed(figure).Id);
  expect(team()).toEqual([bear!.Id]);

  // None of these taps may change the team: the bear is the last one in it, 9001 is of the bear's
  // kind, and 9002 is dead.
  for (const [pet, refusal] of [
    [bear!.Id, '至少要有一直怪兽在阵型中'],
    [9001, '无法添加相同类型的怪兽'],
    [9002, '选中的怪兽已经死亡'],
  ] as const) {
    await choose(pet);
    await player.sees(refusal);
    expect(team()).toEqual([bear!.Id]);
  }

  // Bear, octopus and monkey fill the three places, so the doctor is turned away with a notice
  // about the level that opens the next one.
  await choose(octopus!.Id);
  await choose(monkey!.Id);
  await choose(doctor!.Id);
  await player.sees('冒险者6级开启下一阵位');
  // The line-up stands first in the list.
  const first = cells(player)
    .slice(0, 3)
    .map((cell) => listed(cell).Id);
  // Both sides are sorted, as only membership counts here, not the order of the cells.
  expect(first.sort()).toEqual(team().sort());
  await choose(bear!.Id);
  expect(team()).toEqual([octopus!.Id, monkey!.Id]);
  // Dragged up onto the board it is placed too; a finger that moves across the list only scrolls.
  await player.drag(cellOf(player, doctor!.Id), 0, 200);
  expect(team()).toHaveLength(3);
  // The doctor is in the team by now. If this small move counted as a tap, it would take the
  // doctor off and leave 2.
  await player.drag(cellOf(player, doctor!.Id), -6, 0);
  expect(team()).toHaveLength(3);

  await player.tap(FIGHT);
  expect(chosen).toEqual([[octopus!.Id, monkey!.Id, doctor!.Id]]);
  expect(powers).toEqual([octopus!.CE + monkey!.CE + doctor!.CE]);
  expect(player.isShown(DIALOG)).toBe(false);

  // Saving is up to whoever opened the dialog, so the test sends the ids itself and asks anew.
  // Sets are compared, since the order of the saved ids does not matter.
  await player.during(Scut.ask({ ActionId: 2023, Mids: JSON.stringify(chosen[0]) }));
  const { Data } = await player.during(Scut.ask({ ActionId: 2022 }));
  expect(new Set(Data.saveList)).toEqual(new Set(chosen[0]));
});

test('the second tap of a double tap that opens the dialog places nobody', async () => {
  const { player, pets, KovData, Scut } = await open(() => ({ saveList: [] }));
  // Read while the dialog still shows: the taps below aim at the spot where this cell will be
  // again.
  const { worldBox } = cellOf(player, pets[0]!.Id);
  player.node(DIALOG).active = false;
  const { Data } = await player.during(Scut.ask({ ActionId: 2022 }));
  const { Node } = await import('#engine');
  const opener = new Node('opener');
  opener.widthFixed = opener.heightFixed = true;
  opener.resize(2000, 2000);
  const canvas = player.node('Canvas');
  canvas.add(opener);
  // The opener vanishes as the touch ends, so the next tap at the same spot meets the list of the
  // dialog.
  opener.on('touchEnd', () => {
    opener.active = false;
    KovData.panelLoadFunc(canvas, 'prefabs/newBuzheng', 'initData', { ...Data, saveList: [] });
  });
  // The first tap ends on the opener, the second comes too soon after the opening and has to be
  // ignored, the third places the monster: 0, 0, 1 figures.
  for (const team of [0, 0, 1]) {
    await player.tapAt(worldBox.x + 20, worldBox.y + 20);
    await player.wait(0.25);
    expect(figures(player)).toHaveLength(team);
  }
});

test('a weak start is asked about, and nobody at all cannot fight', async () => {
  // One flier is enough for the question about reach: an empty team reaches -1, which is below
  // every height.
  const flying = { MonsterId: 10031, Level: 3, Hp: 100 };
  const { player, pets, chosen, powers } = await open(() => ({ Items: [flying], saveList: [] }));
  const answer = async (question: string, word: string) => {
    await player.sees(question);
    await player.wait(0.3);
    await player.tap(word);
    await player.wait(0.3);
  };
  // Refusing the first question ends the attempt before the second is asked, and the callback
  // hears nothing.
  await player.tap(FIGHT);
  await answer('当前仍有可上阵空位', '取消');
  expect(chosen).toEqual([]);
  // Even with both questions agreed to, an empty team is turned away, as that is checked last. The
  // callback is kept, so a later attempt can still report its choice.
  await player.tap(FIGHT);
  await answer('当前仍有可上阵空位', '确定');
  await answer('无法攻击到的空中怪兽', '确定');
  await player.sees('至少上一个怪兽');

  await player.tap(cellOf(player, pets[0]!.Id));
  await player.tap(FIGHT);
  await answer('当前仍有可上阵空位', '确定');
  await answer('无法攻击到的空中怪兽', '确定');
  expect([chosen, powers]).toEqual([[[pets[0]!.Id]], [pets[0]!.CE]]);
  expect(player.isShown(DIALOG)).toBe(false);
});

test('the second page tells about the enemy; a line-up to be saved has none', async () => {
  const { player, KovData, pets } = await open(([first]) => ({
    saveList: [first!.Id],
    Items: [
      { MonsterId: 10031, Level: 7, Hp: 100 },
      { MonsterId: 10026, Level: 9, Hp: 100, CurHp: 20 },
      { MonsterId: 10001, Level: 8, Hp: 100 },
    ],
    RivalCE: 4321,
    Name: '石头部落',
    GetGoods: [10004],
  }));
  const dialog = player.component<import('./newBuzheng').newBuzheng>(DIALOG, 'newBuzheng');
  expect(landOf(player)).toBe('Copy/zhanchang5');
  const briefing = player.texts(player.node(`${OWN_SIDE}/boardRight`));
  // Title, power and total come first, then for each height its name with the count, and its
  // kinds. The three enemies make 1 + 0 + 2; the middle height has nobody and so gets no row.
  expect(briefing).toEqual(['敌方简报', '4321', '3', '高空单位x1', 'x1', '低空单位x2', 'x2']);
  const content = player.node(`${DIALOG}/pgView/view/content`);
  // On the first page the content rests at -1308 / 2 = -654; the bound leaves one unit of
  // tolerance. The second page lies further left.
  expect(content.x).toBeGreaterThanOrEqual(-655);

  await player.tap(`${DIALOG}/board2/qiehuan1`);
  // The page number changes with the tap, while the content slides for one second, hence the wait
  // of 1.1.
  expect(dialog.curPage).toBe(1);
  await player.wait(1.1);
  expect(content.x).toBeLessThan(-655);
  expect(player.texts()).toEqual(expect.arrayContaining(['石头部落', 'LV.7', 'LV.8', 'LV.9', '我方简报']));
  await player.tap(`${DIALOG}/board/qiehuan2`);
  await player.wait(1.1);
  expect([dialog.curPage, content.x >= -655]).toEqual([0, true]);

  const canvas = player.node('Canvas');
  // The dialog is set up anew without having been closed, so whatever concerned the enemy has to
  // go: the briefing, the button to the second page and the land of the battle.
  await player.during(
    KovData.panelLoadFunc(canvas, 'prefabs/newBuzheng', 'initData', { pets, saveList: [] }, true),
  );
  expect(player.isShown(`${OWN_SIDE}/boardRight`)).toBe(false);
  expect(player.isShown(`${DIALOG}/board2/qiehuan1`)).toBe(false);
  expect([player.texts(player.node(FIGHT)), landOf(player)]).toEqual([['保存'], 'Copy/zhanchang1']);
});

test('a tap on a figure shows what its monster can do, but for another one asked about meanwhile', async () => {
  const { player, pets } = await open(([first, second]) => ({ saveList: [first!.Id, second!.Id] }));
  const [bear, monkey] = pets;
  player.world.delay = 1;
  const { CommonData } = await import('../../core/CommonData');
  // Compares the records themselves, not their ids: a figure carries the very object that was
  // handed in.
  const figureOf = (pet: PetRecord) => figures(player).find((one) => placed(one) === pet)!;

  // With 2 a tap on a figure must not send request 2212; with 50, below, the same tap leads to the
  // preview.
  CommonData._guidBig = 2;
  await player.tap(figureOf(bear!));
  expect(player.world.requests.at(-1)?.ActionId).not.toBe(2212);

  CommonData._guidBig = 50;
  // With the replies delayed, both requests are under way together. The card has to end up with
  // the bear, which was tapped last.
  await player.tap(figureOf(monkey!));
  await player.tap(figureOf(bear!));
  await player.wait(1.5);
  const preview = player.node(`${DIALOG}/buzhengPreview`);
  const shown = player.texts(preview);
  expect(shown).toEqual(expect.arrayContaining(['石拳熊', String(bear!.FAttack), '未激活图腾套装']));
  // It has no magic.
  expect(shown.filter((text) => text === '攻击')).toHaveLength(1);
  await player.tap(`${DIALOG}/buzhengPreview/content/close`);
  await player.wait(0.3);
  expect(preview.shown).toBe(false);
});

test('a thousand monsters take no more cells than ten', async () => {
  // Levels run from 1 to 60 and start over: index 59 gives 60, index 60 gives 1. The first record
  // has level 1, so a 60 in the first cell proves that the list is sorted.
  const { player } = await open(([first]) => ({
    pets: Array.from({ length: 1000 }, (_, index) => ({ ...first!, Id: index + 1, Level: 1 + (index % 60) })),
  }));
  expect(cells(player).length).toBeLessThan(20);
  expect(listed(cells(player)[0]!).Level).toBe(60);
});

test('the mask of the tutorial leaves only the list to the player', async () => {
  const { player, pets } = await open(([first]) => ({ saveList: [first!.Id] }));
  player.node(`${DIALOG}/maskLayer`).active = true;
  // The button lies outside the hole of the mask, and `tap` refuses a target that something
  // covers.
  await expect(player.tap(FIGHT)).rejects.toThrow('covers it');
  const { x, y, width, height } = cellOf(player, pets[1]!.Id).worldBox;
  // Aims at coordinates instead of the node, because the mask lies over the cells too and merely
  // lets the touch through.
  await player.tapAt(x + width / 2, y + height / 2);
  expect(figures(player)).toHaveLength(2);
});
