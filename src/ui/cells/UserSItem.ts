import { UserItem } from './UserItem';

/** The head of a player where there is little room. */
export class UserSItem extends UserItem {}
