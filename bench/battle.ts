import { trialBattle } from '../sandbox/features/battle';
import { worldSettings, worldSignKey } from '../sandbox/settings';
import { World } from '../sandbox/world';
import type { newBattleLogic } from '../src/battle/newBattleLogic';
import { CommonData } from '../src/core/CommonData';
import { step } from '../src/engine/frame';
import { scenes } from '../src/engine/tree/scenes';
import { startGame } from '../src/start';
import { NodeHost } from '../test/node-host';

const ORIGIN = 'http://localhost';

/** The longest battle there is: ten units that all stay alive until the clock stands at 0. */
const SECONDS = 90;
const teams = [
  [10001, 10004, 10011, 10006, 10009],
  [10035, 10036, 10016, 10027, 10014],
] as const;

/** Battles until the program is as fast as it gets, and then the quickest of as many: the machine may be busy. */
const ROUNDS = 5;

/** Milliseconds of script without a screen: for a whole battle at its own ticks, and for a frame at double speed. */
export async function measureBattle(): Promise<{ whole: number; frame: number }> {
  await startWithoutScreen();
  const wholes: number[] = [];
  for (let round = 0; round < 2 * ROUNDS; round += 1) wholes.push(await play(1, 0.1));
  const frames = (SECONDS / 2) * 60;
  return { whole: Math.min(...wholes.slice(ROUNDS)), frame: (await play(0.5, 1 / 60)) / frames };
}

/** Milliseconds that a battle takes, from the first tick to the last. */
async function play(speed: number, frame: number): Promise<number> {
  const battle = trialBattle(...teams);
  for (const unit of [...battle.Items, ...battle.RoundItems[0]!.Items]) unit.Hp *= 1000;
  CommonData.setBattleType(9998);
  CommonData.setBattleData(battle);
  CommonData.setBattleSpeed(speed);
  scenes.load('NewBattle');
  await until(() => scenes.running.name === 'NewBattle');
  const logic = scenes.running.at('Game').need<newBattleLogic>('newBattleLogic');
  await until(() => logic._timecount > 0);

  // The next one is to begin before this one reports its end.
  logic._timecount = 2 * SECONDS;

  const start = performance.now();
  for (let time = 0; time < SECONDS * speed; time += frame) {
    step(frame);
    // What waits for an animation goes on.
    await null;
  }
  return performance.now() - start;
}

async function startWithoutScreen(): Promise<void> {
  let dice = 1;
  const random = (): number => {
    dice = (dice * 16807) % 2147483647;
    return dice / 2147483647;
  };
  const world = new World({ signKey: worldSignKey, now: Date.now, random, wait: async () => {} });
  const host = new NodeHost({
    now: Date.now,
    random,
    async request(method, url, body = '') {
      const { pathname: path } = new URL(url, `${ORIGIN}/`);
      const isSettings = path === '/settings.json';
      const reply = isSettings ? null : await world.answer({ method, path, body, origin: ORIGIN });
      const content = reply?.body ?? JSON.stringify(worldSettings(ORIGIN));
      return {
        status: reply?.status ?? 200,
        text: async () => content.toString(),
        bytes: async () => new TextEncoder().encode(content.toString()),
      };
    },
  });
  startGame(host);
  await until(() => scenes.running.name === 'LogRegister');
}

/** Lets the game run until something is so. */
async function until(isSo: () => boolean): Promise<void> {
  while (!isSo()) {
    step(1 / 30);
    await new Promise(setImmediate);
  }
}
