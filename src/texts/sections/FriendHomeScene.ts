import type { Row } from '../section';

export const FriendHomeScene = [
  ['jy', '好友家园', '好友家園', "Friend's Home"],
] as const satisfies readonly Row[];
