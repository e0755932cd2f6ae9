/*
 * Builds the totem cell at 76 units, with `totemSmallItem` running it.
 */
import { TotemLayout } from './totemItem.prefab';
import { totemSmallItem } from './totemSmallItem';

export default <TotemLayout as={totemSmallItem} size={76} />;
