import { trialBattle } from '../sandbox/features/battle';
import type { BattleData } from '../src/core/records';
import { step } from '../src/engine/frame';
import { diceOf, openBattle, startWithoutScreen, until } from './without-screen';

/** The longest battle there is. */
const SECONDS = 90;
const TICK = 0.1;

const teams = [
  [10001, 10004, 10011, 10006, 10009],
  [10035, 10036, 10016, 10027, 10014],
] as const;

/** Battles until the program is as fast as it gets, and then the quickest of as many. */
const ROUNDS = 5;

/** Ten units that nobody can kill in time. */
export function longBattle(): BattleData {
  const battle = trialBattle(...teams);
  for (const unit of [...battle.Items, ...battle.RoundItems[0]!.Items]) unit.Hp *= 1000;
  return battle;
}

/**
 * Milliseconds of work in a whole battle without a screen, with a frame for each of its ticks. What others do on the
 * machine meanwhile does not count.
 */
export async function measureBattle(): Promise<number> {
  await startWithoutScreen(diceOf(1), (error) => process.stderr.write(`${error}\n`));
  const times: number[] = [];
  for (let round = 0; round < 2 * ROUNDS; round += 1) times.push(await play());
  return Math.min(...times.slice(ROUNDS));
}

async function play(): Promise<number> {
  const logic = await openBattle(longBattle(), 1);
  await until(() => logic._timecount > 0);
  // The clock is not to stop it before its last tick.
  logic._timecount = 2 * SECONDS;

  const before = process.cpuUsage();
  for (let time = 0; time < SECONDS; time += TICK) {
    step(TICK);
    // What waits for an animation goes on.
    await null;
  }
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000;
}
