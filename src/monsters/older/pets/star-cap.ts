import type { PetRecord } from '../../../core/records';

/** The level at which a monster is ready for its next star. */
export function capOf({ Star }: PetRecord): number {
  return 20 + 5 * (Star - 2);
}
