/*
 * Builds the item cell at 76 units, with `newSmallItem` running it.
 */
import { ItemLayout } from './newBigItem.prefab';
import { newSmallItem } from './newSmallItem';

export default <ItemLayout as={newSmallItem} size={76} />;
