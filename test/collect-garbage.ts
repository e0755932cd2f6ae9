import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

setFlagsFromString('--expose-gc');
const collect: () => void = runInNewContext('gc');

/** Frees what nobody holds any more. What was looked at in this turn of Node's loop stays until the next one. */
export async function collectGarbage(): Promise<void> {
  await new Promise(setImmediate);
  collect();
}
