import { worldSettings, worldSignKey } from '../sandbox/settings';
import { World } from '../sandbox/world';
import type { newMonsterPrefab } from '../src/battle/actor/newMonsterPrefab';
import type { newBattleLogic } from '../src/battle/newBattleLogic';
import { CommonData } from '../src/core/CommonData';
import type { BattleData } from '../src/core/records';
import { step } from '../src/engine/frame';
import { logTo } from '../src/engine/log';
import { scenes } from '../src/engine/tree/scenes';
import { startGame } from '../src/start';
import { NodeHost } from '../test/node-host';

const ORIGIN = 'http://localhost';

/** The type of the developers' battles. */
const TRIAL = 9998;

/** What decides by chance: a number from 0 up to 1. */
export type Dice = () => number;

/** Falls the same way in each run. */
export function diceOf(seed: number): Dice {
  let state = seed;
  const roll = () => {
    state = (state * 16807) % 2147483647;
    return state / 2147483647;
  };
  // The first ones of seeds that lie close to each other are alike.
  for (let skipped = 0; skipped < 5; skipped += 1) roll();
  return roll;
}

/** Starts the real game with the real local world, up to the login. */
export async function startWithoutScreen(random: Dice, onError: (error: string) => void): Promise<void> {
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
  const text = (value: unknown) => (value instanceof Error ? (value.stack ?? value.message) : String(value));
  logTo({ info() {}, error: (...values) => onError(values.map(text).join(' ')) });
  startGame(host);
  await until(() => scenes.running.name === 'LogRegister');
}

/** Lets the game run until something is so. */
export async function until(isSo: () => boolean): Promise<void> {
  while (!isSo()) {
    step(1 / 30);
    await new Promise(setImmediate);
  }
}

/**
 * Opens a battle, with both teams still on their way in. Nobody hears of its result, which would lead home, and what is
 * under way then goes on.
 */
export async function openBattle(data: BattleData, speed = 1): Promise<newBattleLogic> {
  CommonData.setBattleType(TRIAL);
  CommonData.setBattleData(data);
  CommonData.setBattleSpeed(speed);
  const last = scenes.running;
  scenes.load('NewBattle');
  await until(() => scenes.running !== last);
  const battle = scenes.running.at('Game').need<newBattleLogic>('newBattleLogic');
  Object.assign(battle, { result: { report() {} }, clearField() {} });
  return battle;
}

/** The longest battle, with the pauses for its star skills. */
const LONGEST = 300;

/** Lets a battle go on by itself until its time or one side has come to its end. Tells how many seconds that took. */
export async function playOut(
  battle: newBattleLogic,
  frame: number,
  look: (seconds: number) => void = () => {},
): Promise<number> {
  const { autoBtn, attacklist, defendlist } = battle;
  autoBtn.getIsAuto = () => true;
  await until(() => battle._timecount > 0);
  const isOver = () => battle._timecount === 0 || !isAlive(attacklist) || !isAlive(defendlist);
  let seconds = 0;
  for (; !isOver() && seconds < LONGEST; seconds += frame) {
    await pass(frame);
    look(frame);
  }
  return seconds;
}

/** Files, and what waits for animations, come in between. */
export async function pass(seconds: number): Promise<void> {
  step(seconds);
  await new Promise(setImmediate);
}

export function isAlive(side: readonly newMonsterPrefab[]): boolean {
  return side.some(({ hero }) => !hero._isdead);
}
