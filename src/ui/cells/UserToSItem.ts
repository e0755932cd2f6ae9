import { UserItem } from './UserItem';

/** The smallest head of a player, for chats and lists. */
export class UserToSItem extends UserItem {}
