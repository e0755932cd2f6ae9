/** The two halves of the friends' screen, in the order of their toggles. */
export const Tab = { friends: 0, dates: 1 } as const;

export type Tab = (typeof Tab)[keyof typeof Tab];
