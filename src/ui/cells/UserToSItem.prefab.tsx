/*
 * Lays out a player's head at 68 units for `UserToSItem`.
 */
import { HeadLayout } from './UserItem.prefab';
import { UserToSItem } from './UserToSItem';

export default <HeadLayout as={UserToSItem} size={68} />;
