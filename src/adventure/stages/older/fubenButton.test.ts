import { beforeEach, expect, test } from 'vitest';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import type { fubenButton } from './fubenButton';

let player: Player;

beforeEach(async () => {
  player = await arriveHome();
});

async function addButton(): Promise<fubenButton> {
  const { loadPrefab, scenes } = await import('../../../engine');
  const prefab = await player.during(loadPrefab('prefabs/fubenButton'));
  const node = prefab.create();
  scenes.running.at('Canvas/loadNode').add(node);
  return node.need<fubenButton>('fubenButton');
}

const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);

test('a button to an adventure is unlocked, and asks before another one is lost', async () => {
  const { CommonData } = await import('../../../core/CommonData');
  const button = await addButton();
  player.world.refuse(2167, '请先通关上一关');
  button.setState(1, 13, false);
  await player.tap(button.node);
  await player.tap(button.node);
  await player.wait(2.5);
  expect(sent(2167)).toHaveLength(1);

  button.setState(2, 13, true);
  expect(player.texts(button.node)).toEqual(['13', '萤火沼泽']);
  Object.assign(CommonData, { _curcopyId: 1, _curposId: 4, _isNeedGuid: false });
  await player.tap(button.node);
  await player.sees('进入副本后将重置前一个副本的进度');
  await player.wait(0.3);
  await player.tap('确定');
  await player.wait(0.2);
  // The server has refused: the player is where he was.
  expect([sent(2011).at(-1)?.fields.Id, CommonData._curcopyId]).toEqual(['13', 1]);
});
