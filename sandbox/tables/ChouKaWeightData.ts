/*
 * Builds one weighted pool for each kind of battery and stores it as JSON text under that kind's
 * number.
 */
import { fineBook, hatchlings, poolOf } from './egg-pools';
import type { Rows } from './write';

/** What hatches with nuclear batteries (2) and with high-energy ones (3). */
export function ChouKaWeightData(): Rows<'ChouKaWeightData'> {
  // The percentages of a pool add up to 100. `fineBook` shares the last 40 with the "r"
  // hatchlings.
  const nuclear = poolOf(
    { percent: 15, ids: hatchlings('ssr', 2) },
    { percent: 45, ids: hatchlings('sr', 2) },
    { percent: 40, ids: [...hatchlings('r', 2), fineBook] },
  );
  const highEnergy = poolOf(
    { percent: 70, ids: hatchlings('ssr', 3) },
    { percent: 30, ids: hatchlings('sr', 3) },
  );
  return { 2: { getgoods: JSON.stringify(nuclear) }, 3: { getgoods: JSON.stringify(highEnergy) } };
}
