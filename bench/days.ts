import { Chief } from './chief';
import { diceOf, startWithoutScreen } from './without-screen';

/*
 * Plays the first days of a new tribe, three half hours each, and tells every evening how it has come on: whether there
 * is always something to do and to wish for, and nothing piles up.
 *
 * `npm run days 3` plays only so many days.
 */

const days = Number(process.argv[3] ?? 10);
/** In China. */
const hours = [8, 13, 20];
const session = 1800;

const dice = diceOf(1);
const errors = new Set<string>();
await startWithoutScreen(dice, (error) => errors.add(error));
const chief = new Chief(dice, Date.UTC(2027, 0, 1) / 1000);

for (let day = 0; day < days; day += 1) {
  for (const hour of hours) await chief.play(Date.UTC(2027, 0, 1 + day, hour - 8) / 1000, session);
  process.stdout.write(`day ${day + 1}\n${chief.tell()}\n`);
}
for (const error of errors) process.stdout.write(`FAULT ${error}\n`);
process.exit(errors.size > 0 ? 1 : 0);
