import type { Rows } from './write';

/** The next star costs no sun: both boards for it send the same request, and the newer one shows no price. */
export function MonsterStarData(): Rows<'MonsterStarData'> {
  return Object.fromEntries([1, 2, 3, 4, 5].map((star) => [star, { cost: 0 }]));
}
