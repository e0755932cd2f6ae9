import { newBigItem } from './newBigItem';

/** The same in less room. */
export class newSmallItem extends newBigItem {}
