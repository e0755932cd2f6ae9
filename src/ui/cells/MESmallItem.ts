import { MEitem } from './MEitem';
import type { MonsterEntry } from './newMonsItem';

/** The same in less room. */
export class MESmallItem<Entry extends MonsterEntry = MonsterEntry> extends MEitem<Entry> {}
