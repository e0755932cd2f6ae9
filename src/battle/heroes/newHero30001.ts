import { newHero10049 } from './newHero10049';

/** The slimes. */
export class newHero30001 extends newHero10049 {}
