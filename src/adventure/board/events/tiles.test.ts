import { expect, test, vi } from 'vitest';
import { successText } from '../../../../sandbox/protocol';
import { rowsOf } from '../../../../sandbox/tables';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { CopyLogic2 } from '../CopyLogic2';

/** Sets out for a board with such a tile, and stands before it. */
async function approach(player: Player, picture: number): Promise<void> {
  const tiles = Object.values(rowsOf('CopyGridData'));
  const around = (id: number) => {
    const { mapid, posx, posy } = rowsOf('CopyGridData')[id]!;
    return tiles.filter((tile) => {
      const away = Math.abs(tile.posx - posx) + Math.abs(tile.posy - posy);
      return tile.mapid === mapid && tile.GridType !== 1 && away === 1;
    });
  };
  const goal = tiles.find(({ picid }) => picid === picture)!;
  const from = around(goal.Id)[0]!.Id;
  // With all other ways taken, the player need not choose.
  const others = around(from).flatMap(({ Id }) => (Id === goal.Id ? [] : [Id]));
  const path = [...others, from];
  const copy = goal.mapid;
  Object.assign(player.world.state.players[0]!.board, { copy, position: from, path, done: [...path] });
  const { CommonData } = await import('../../../core/CommonData');
  CommonData._curEnterCopyId = copy;
  CommonData.onNewShowNextScene('Copy');
  await player.arrivesIn('Copy');
  await player.until('the board', () => !player.isShown('Canvas/CopyShowLayer'));
}

async function stepOn(player: Player): Promise<void> {
  await player.tap('Canvas/btnLayer/btn/diceBtn');
  await player.tap('Canvas/boxLayer/universalDiceBox/bg/one/face1');
}

test.each([
  [201, 'sunCollect/start/button'],
  [202, 'eatBaozi/start/button'],
  [102, 'copyRandomBx/chests/chest2'],
  [119, 'questionBox/bg/ok'],
])(
  'what happens on tile %s ends with what the server says, and the player goes on',
  async (picture, button) => {
    const player = await arriveHome();
    await approach(player, picture);
    await stepOn(player);
    const path = `Canvas/loadNode/${button}`;
    await player.until('the tile’s event', () => player.isShown(path));
    await player.wait(0.5);
    await player.tap(path);
    const action = picture === 119 ? 2157 : 2013;
    await player.until('the reply', () => player.world.requests.at(-1)?.ActionId === action);
    await player.wait(1);
    const board = player.component<CopyLogic2>('Game', 'CopyLogic2');
    expect(board._fsm?.current).toBe('triggering');
    await player.tapAt(480, 20);
    if (player.isShown('Canvas/loadNodeT/PromptBox')) await player.tap('确定');
    await player.wait(1);
    expect(board._fsm?.current).toBe('idle');
  },
);

test('whoever is wrong in a quiz reads what he loses', async () => {
  const player = await arriveHome();
  await approach(player, 119);
  const { tables } = await import('../../../core/tables/tables');
  // The right answer is not among them.
  for (const question of tables.quizData) if (question) question.ansId1 = 0;
  await stepOn(player);
  await player.until('the question', () => player.isShown('Canvas/loadNode/questionBox'));
  await player.wait(0.5);
  await player.tap('Canvas/loadNode/questionBox/bg/ok');
  await player.sees('你损失50阳光');
});

test.each([
  [50, true],
  [-50, false],
])('of a quiz that brings %s, whoever has left the board hears elsewhere: %s', async (Count, isTold) => {
  const player = await arriveHome();
  await approach(player, 119);
  await stepOn(player);
  await player.until('the question', () => player.isShown('Canvas/loadNode/questionBox'));
  await player.wait(0.5);
  player.world.damage(2157, successText(2157, { GetGoods: [{ Id: 10004, Count }] }));
  player.world.delay = 1;
  await player.tap('Canvas/loadNode/questionBox/bg/ok');
  await player.until('the answer', () => player.world.requests.at(-1)?.ActionId === 2157);
  player.world.delay = 0;
  await player.opens('Home_tribal_scene');
  await player.wait(2);
  expect(player.isShown('Canvas/loadNodeT/rewardedBox')).toBe(isTold);
});

test('whoever leaves the board before he sees his enemy has not got what he could have won', async () => {
  const player = await arriveHome();
  await approach(player, 108);
  player.world.damage(2066, successText(2066, { pets: [], saveList: [], GetGoods: [10004] }));
  await stepOn(player);
  player.world.delay = 1;
  await player.until('the monsters', () => player.world.requests.at(-1)?.ActionId === 2066);
  player.world.delay = 0;
  await player.opens('Home_tribal_scene');
  await player.wait(2);
  expect(player.isShown('Canvas/loadNodeT/rewardedBox')).toBe(false);
});

test('a tile whose box cannot be opened keeps nobody', async () => {
  const player = await arriveHome();
  await approach(player, 201);
  const { dymaicLoader } = await import('../../../core/common/dymaicLoader');
  const load = vi.spyOn(dymaicLoader.instance, 'load').mockResolvedValue(null);
  await stepOn(player);
  const board = player.component<CopyLogic2>('Game', 'CopyLogic2');
  await player.until('the tile', () => load.mock.calls.flat().includes('prefabs/sunCollect'));
  await player.wait(1);
  expect(board._fsm?.current).toBe('idle');
});
