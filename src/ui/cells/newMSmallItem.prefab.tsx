/*
 * Builds the monster cell at 76 units, with `newMSmallItem` running it.
 */
import { MonsterLayout } from './NewMItem.prefab';
import { newMSmallItem } from './newMSmallItem';

export default <MonsterLayout as={newMSmallItem} size={76} />;
