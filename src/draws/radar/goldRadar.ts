import { normalRadar } from './normalRadar';

/** Runs on nuclear batteries. */
export class goldRadar extends normalRadar {
  protected override readonly kind = 2;
}
