import { totemItem } from './totemItem';

/** The same in less room. */
export class totemSmallItem extends totemItem {}
