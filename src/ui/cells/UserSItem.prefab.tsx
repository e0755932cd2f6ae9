/*
 * Lays out a player's head at 84 units for `UserSItem`.
 */
import { HeadLayout } from './UserItem.prefab';
import { UserSItem } from './UserSItem';

export default <HeadLayout as={UserSItem} size={84} />;
