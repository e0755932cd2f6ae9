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

  expect(player.texts(item('War horn'))).toContain('3');
  player.world.refuse(2132, 'not now');
  await player.tap(item('War horn').at('use'));
  expect(sent()).toMatchObject({ ActionId: 2132, fields: { Id: '900002' } });

  const before = player.world.requests.length;
  await player.tap(item('Tough hide').at('use'));
  await player.sees('Spend 40 diamonds?');
  await player.tap('Canvas/loadNode/spendMoneyMindBox/content/close');
  expect(player.world.requests).toHaveLength(before);
  await player.tap(item('Tough hide').at('use'));
  await player.wait(0.5);
  player.world.refuse(2132, 'not now');
  await player.tap('Canvas/loadNode/spendMoneyMindBox/content/ok');
  expect(sent()).toMatchObject({ ActionId: 2132, fields: { Id: '900004' } });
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

  await use(team(0, 0));
  const before = player.world.requests.length;
  await player.tap(`${choice}/bg/close`);
  await player.wait(0.5);
  expect(player.isShown(choice)).toBe(false);

  await use(team(0, 0, 0, 0, 30));
  expect(player.texts(player.node(choice))).toEqual(expect.arrayContaining(['0.00%', '33.33%']));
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
    { Id: 900002, Level: 3, Count: 2 },
    { Id: 900004, Level: 1, Count: 999 },
  ]);
  await player.wait(0.5);
  const texts = player.texts(player.node('Canvas/copyBuffInfoBox'));
  expect(texts).toContain('Raises the attack of your team (level 3).');
  expect(texts).toEqual(expect.arrayContaining(['Battles left: 2', 'For this whole adventure']));
  box.open([]);
  await player.sees('Nothing helps your team right now');
});
