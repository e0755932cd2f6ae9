/*
 * Turns the thresholds in `steps` into rows: single values for the lowest and highest grades, and
 * ranges for those between, so another step adds one more range.
 */
import { keyed, type Rows } from './write';

/** Where each grade above the lowest begins, for a monster at level 0. */
const steps = [
  { attack: 260, hp: 5600, defence: 112 },
  { attack: 320, hp: 7000, defence: 140 },
  { attack: 400, hp: 8250, defence: 175 },
  { attack: 460, hp: 9400, defence: 205 },
];

export function AttrRatingsData(): Rows<'AttrRatingsData'> {
  const from = ({ attack, hp, defence } = steps[0]!) => [attack, hp, defence, defence];
  const row = (Id: number, type: number, [attack, hp, wulify, mofafy]: (number | string)[]) => {
    return { Id, type, attack: attack!, hp: hp!, wulify: wulify!, mofafy: mofafy! };
  };
  const ranges = steps.slice(1).map((step, index) => {
    const next = from(step);
    // A range stops one below the next step, so grades do not overlap: attack 260 and 320 give
    // "260-319", under Id 2.
    return from(steps[index]).map((first, at) => `${first}-${next[at]! - 1}`);
  });
  return keyed('Id', [
    row(1, 3, from()),
    ...ranges.map((range, index) => row(index + 2, 2, range)),
    row(steps.length + 1, 1, from(steps.at(-1))),
  ]);
}
