import { trialBattle } from '../sandbox/features/battle';
import { step } from '../src/engine/frame';
import { diceOf, openBattle, startWithoutScreen, until } from './without-screen';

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
  await startWithoutScreen(diceOf(1), (error) => process.stderr.write(`${error}\n`));
  const wholes: number[] = [];
  for (let round = 0; round < 2 * ROUNDS; round += 1) wholes.push(await play(1, 0.1));
  const frames = (SECONDS / 2) * 60;
  return { whole: Math.min(...wholes.slice(ROUNDS)), frame: (await play(0.5, 1 / 60)) / frames };
}

/** Milliseconds that a battle takes, from the first tick to the last. */
async function play(speed: number, frame: number): Promise<number> {
  const battle = trialBattle(...teams);
  for (const unit of [...battle.Items, ...battle.RoundItems[0]!.Items]) unit.Hp *= 1000;
  const logic = await openBattle(battle, speed);
  await until(() => logic._timecount > 0);

  const start = performance.now();
  for (let time = 0; time < SECONDS * speed; time += frame) {
    step(frame);
    // What waits for an animation goes on.
    await null;
  }
  return performance.now() - start;
}
