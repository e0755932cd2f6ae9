/*
 * Lays out the older monster icon at 70 units for `MESmallItem`.
 */
import { IconLayout } from './MEitem.prefab';
import { MESmallItem } from './MESmallItem';

export default <IconLayout as={MESmallItem} size={70} />;
