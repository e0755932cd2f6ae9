import { beforeAll, beforeEach, expect, test } from 'vitest';
import { scenes } from '#engine';
import { successText } from '../../../sandbox/protocol';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { CopyMonsterEntry, PlayerRecord } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { whenTablesAreLoaded } from '../../core/tables/tables';
import type { copyBuffInfoBox } from './buffs/copyBuffInfoBox';
import { BuffInfoBox } from './buffs/copyBuffInfoBox.layout';
import type { chgTaskDesBox } from './tasks/chgTaskDesBox';
import { TaskPanel } from './tasks/chgTaskDesBox.layout';
import type { copyLineUpBox } from './team/copyLineUpBox';
import { LineUpStrip } from './team/copyLineUpBox.layout';
import type { copyTresureBox } from './treasure/copyTresureBox';
import { TreasureBox } from './treasure/copyTresureBox.layout';

const { panelLoadFunc } = KovData;

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Board.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <TreasureBox />
            <BuffInfoBox />
            <LineUpStrip />
            <TaskPanel />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  CommonData.initLanguageFunc(2);
  await player.during(whenTablesAreLoaded());
});

beforeEach(async () => {
  await player.opens('Board');
});

const sent = () => player.world.requests.at(-1);

/** Monsters of the team, by the health that they have left of 90. */
function team(...health: number[]): CopyMonsterEntry[] {
  return health.map((CurHp, index) => ({
    Id: 71 + index,
    MonsterId: 10001 + index,
    Star: 2,
    Level: 5,
    CurHp,
    Hp: 90,
  }));
}

test('an item of the treasure box is used, or bought if the player agrees', async () => {
  const box = player.component<copyTresureBox>('Canvas/copyTresureBox', 'copyTresureBox');
  box.open({ Player: {} as PlayerRecord, GetGoods: [{ Id: 900002, Count: 3 }] });
  await player.wait(0.5);
  const item = (name: string) =>
    player
      .node('Canvas/copyTresureBox/bg/items/view/content')
      .children.find((row) => player.texts(row).includes(name))!;

  expect(player.texts(item('War horn'))).toEqual(
    expect.arrayContaining(['3', 'Raises the attack of your team by 20%.']),
  );
  player.world.damage(2132, successText(2132, { Player: {}, GetGoods: [] }));
  player.world.delay = 1;
  const start = player.world.requests.length;
  await player.tap(item('War horn').at('use'));
  await player.tap(item('War horn').at('use'));
  player.world.delay = 0;
  await player.sees('Used!');
  expect(player.world.requests).toHaveLength(start + 1);
  expect(sent()).toMatchObject({ ActionId: 2132, fields: { Id: '900002' } });

  const before = player.world.requests.length;
  await player.tap(item('Tough hide').at('use'));
  await player.sees('Spend 20 diamonds?');
  await player.tap('Canvas/loadNode/spendMoneyMindBox/content/close');
  expect(player.world.requests).toHaveLength(before);
  await player.tap(item('Tough hide').at('use'));
  await player.wait(0.5);
  player.world.refuse(2132, 'not now');
  await player.tap('Canvas/loadNode/spendMoneyMindBox/content/ok');
  expect(sent()).toMatchObject({ ActionId: 2132, fields: { Id: '900004' } });
  expect(player.isShown('Canvas/copyTresureBox')).toBe(true);

  // Without an answer it may be paid.
  player.world.refuse(2132, 'no answer', -1);
  player.world.refuse(2052, 'no answer');
  await player.tap(item('Tough hide').at('use'));
  await player.wait(0.5);
  await player.tap('Canvas/loadNode/spendMoneyMindBox/content/ok');
  await player.wait(0.5);
  expect(player.isShown('Canvas/copyTresureBox')).toBe(false);
});

test('a feather is for one monster, and costs nothing before that is chosen', async () => {
  const box = player.component<copyTresureBox>('Canvas/copyTresureBox', 'copyTresureBox');
  const choice = 'Canvas/loadNode/copyChooseMonsterBox';
  box.open({ Player: {} as PlayerRecord, GetGoods: [] });
  const use = async (Items: CopyMonsterEntry[]) => {
    const reply = { ToolId: 900001, Items, LeftCount: 0, Price: 55 };
    player.world.damage(2133, successText(2133, reply));
    await player.wait(0.5);
    await player.tap('Canvas/copyTresureBox/bg/items/view/content/0/use');
    await player.wait(0.5);
  };
  await use([]);
  await player.sees('No monster needs it now');

  player.world.delay = 1;
  await use(team(0));
  await player.tap('Canvas/copyTresureBox/bg/close');
  await player.wait(1);
  expect(player.isShown(choice)).toBe(false);
  player.world.delay = 0;
  box.open({ Player: {} as PlayerRecord, GetGoods: [] });

  await use(team(0, 0));
  const before = player.world.requests.length;
  await player.tap(`${choice}/bg/close`);
  await player.wait(0.5);
  expect(player.isShown(choice)).toBe(false);

  await use(team(0, 0, 0, 0, 30));
  expect(player.texts(player.node(choice))).toEqual(expect.arrayContaining(['0%', '33.33%']));
  await player.tap('33.33%');
  await player.tap(`${choice}/bg/ok`);
  await player.sees('Spend 55 diamonds?');
  expect(player.world.requests).toHaveLength(before + 1);
  player.world.refuse(2132, 'not now');
  await player.tap('Canvas/loadNode/spendMoneyMindBox/content/ok');
  expect(sent()).toMatchObject({ ActionId: 2132, fields: { Id: '900001', MIds: '75' } });
});

test('a choice that must be made cannot be closed, and begins with the first monster', async () => {
  const choice = 'Canvas/loadNode/copyChooseMonsterBox';
  const choose = (...health: number[]) =>
    panelLoadFunc(scenes.running, 'prefabs/copyChooseMonsterBox', 'initData', team(...health), false);
  choose(10, 20);
  await player.wait(0.5);
  await player.tap('22.22%');
  const chosen = choose(30, 40);
  await player.wait(0.5);
  expect(player.isShown(`${choice}/bg/close`)).toBe(false);
  await player.tapAt(20, 20);
  await player.wait(0.5);
  await player.tap(`${choice}/bg/ok`);
  expect(await player.during(chosen)).toMatchObject({ Id: 71, CurHp: 30 });
});

test('the player reads how long used items still help', async () => {
  const box = player.component<copyBuffInfoBox>('Canvas/copyBuffInfoBox', 'copyBuffInfoBox');
  box.open([
    { Id: 900002, Level: 30, Count: 2 },
    { Id: 900004, Level: 1, Count: 999 },
  ]);
  await player.wait(0.5);
  const texts = player.texts(player.node('Canvas/copyBuffInfoBox'));
  expect(texts).toContain('Raises the attack of your team by 30%.');
  expect(texts).toEqual(expect.arrayContaining(['Battles left: 2', 'For this whole adventure']));
  box.open([]);
  await player.sees('Nothing helps your team right now');
});

test('the team stays out of sight once the player has put it there', async () => {
  const STRIP = 'Canvas/copyLineUpBox';
  const show = (...health: number[]) =>
    player.component<copyLineUpBox>(STRIP, 'copyLineUpBox').initData(team(...health));
  const isInSight = () => player.node(`${STRIP}/monList`).toWorld().x >= 0;
  Object.assign(CommonData, { _curEnterCopyId: 2, _curcopyId: 2 });
  show(30, 90, 90);
  expect(player.texts(player.node(STRIP)).filter((text) => text.endsWith('%'))).toEqual([
    '33.33%',
    '100%',
    '100%',
  ]);
  expect(isInSight()).toBe(true);
  await player.tap(`${STRIP}/drawer/pop`);
  await player.wait(0.5);
  expect(isInSight()).toBe(false);

  // He comes back by the time door.
  CommonData._curEnterCopyId = null;
  await player.opens('Board');
  show(30);
  expect(isInSight()).toBe(false);
  await player.tap(`${STRIP}/drawer/pop`);
  await player.wait(0.5);
  expect(isInSight()).toBe(true);
});

test('only the board of a boss has challenges', async () => {
  const panel = player.component<chgTaskDesBox>('Canvas/chgTaskDesBox', 'chgTaskDesBox');
  const progress = [
    { TaskId: 800001, Process: 1, Reward: 1 },
    { TaskId: 800002, Process: 70, Reward: 0 },
  ];
  CommonData._curcopyId = 1;
  expect([panel.initData(progress), panel.node.active]).toEqual([false, false]);
  CommonData._curcopyId = 3;
  expect(panel.initData(progress)).toBe(true);
  expect(player.texts(panel.node)).toEqual(
    expect.arrayContaining([
      'No monster falls (done)',
      'Roll at most 60 times (60/60)',
      'Roll at most 10 times (0/10)',
    ]),
  );
});

test('the end of an adventure shows the challenges met, and waits for a tap', async () => {
  const BOX = 'Canvas/loadNode/newCopySucBox';
  const end = (CurMopUpId: number) =>
    panelLoadFunc(scenes.running, 'prefabs/newCopySucBox', 'open', {
      Player: { Level: 10, Exp: 20, NextExp: 100 } as PlayerRecord,
      IsLvUp: false,
      Exp: 50,
      CurMopUpId,
      CurMapTask: [
        { TaskId: 800001, Process: 1, Reward: 1 },
        { TaskId: 800002, Process: 70, Reward: 0 },
      ],
    });
  const all = `${BOX}/content/board/all`;
  const rewards = () => player.node(`${all}/rewards`).children;
  end(3);
  await player.wait(8);
  const stars = [0, 1, 2].map((place) => player.isShown(`${all}/stars/place${place}/star`));
  expect(stars).toEqual([true, false, false]);
  expect(rewards().map((cell) => cell.find('taken') !== null)).toEqual([true, false, false]);
  await player.tapAt(480, 20);
  await player.wait(0.5);
  expect(player.isShown(BOX)).toBe(false);

  const closed = end(1);
  await player.wait(0.5);
  expect(player.texts(player.node(all))).toEqual(expect.arrayContaining(['10', '50']));
  expect([player.isShown(`${all}/stars`), rewards().length]).toEqual([false, 0]);
  await player.tapAt(480, 20);
  await player.during(closed);
});
