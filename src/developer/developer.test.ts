import { beforeAll, expect, test, vi } from 'vitest';
import { type Player, startGame } from '../../test/play';

let player: Player;

beforeAll(async () => {
  player = await startGame();
  await player.arrivesIn('LogRegister');
});

/** Types a command into the console, which the main menu will show. */
async function command(text: string): Promise<void> {
  const { loadPrefab, scenes } = await import('#engine');
  const prefab = await player.during(loadPrefab('prefabs/GMCode'));
  const node = prefab.create();
  node.active = true;
  scenes.running.at('Canvas/loadNodeT').add(node);
  await player.types('Canvas/loadNodeT/GMCode/command', text);
  await player.tap('GM');
  node.destroy();
  await player.wait(0.1);
}

test.each([
  { text: '10023abc', ActionId: 1001, fields: { UserId: '10023' } },
  { text: 'give 10001 500', ActionId: 1000, fields: { Cmd: 'give%2010001%20500' } },
  { text: 'skipGuide:now', ActionId: 2162, fields: { BigId: '1', SmallId: '1' } },
])('the console asks the game server for "$text"', async ({ text, ActionId, fields }) => {
  await command(text);
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId, fields });
});

test('the console sets up a battle', async () => {
  const { CommonData } = await import('../core/CommonData');
  const show = vi.spyOn(CommonData, 'onShowNextScene').mockReturnValue();
  await command('Battle 10001,10002 x 30,31');
  expect(CommonData._tmpTestData).toEqual(['10001', '10002']);
  expect(CommonData._tmpTestTotemData).toEqual(['30', '31']);
  expect(show).toHaveBeenCalledWith('NewBattle');
  show.mockRestore();
});

test('the console opens a scene, where the mouse finds the path of what lies on top', async () => {
  const { mouseMove, pressKey } = await import('../engine/touch/desk');
  await command('Scene:tavi_test1');
  await player.arrivesIn('tavi_test1');

  pressKey('Backquote', false);
  pressKey('AltLeft', true);
  mouseMove(500, 250);
  await player.wait(0.3);
  expect(player.texts()).toContain('tavi_test1/Canvas/newNode');

  player.node('Canvas/newNode').active = false;
  mouseMove(501, 250);
  await player.wait(0.1);
  expect(player.texts()).toContain('tavi_test1/Canvas/loadNodeT');
  const names = player.texts(player.node('nodePathTool/scrollView'));
  expect(names.at(-2)).toBe('newNode');

  pressKey('Backquote', false);
  await player.wait(0.3);
  expect(player.isShown('nodePathTool/scrollView')).toBe(false);
});
