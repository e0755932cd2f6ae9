import { NewMItem } from './NewMItem';

/** The same in less room. */
export class newMSmallItem extends NewMItem {}
