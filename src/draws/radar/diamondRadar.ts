import { normalRadar } from './normalRadar';

/** Runs on diamonds, and brings luck. */
export class diamondRadar extends normalRadar {
  protected override readonly kind = 3;
}
