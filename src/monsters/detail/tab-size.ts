/** The room of each tab beside a monster, with its origin in the middle. */
export const TAB = { width: 430, height: 496 } as const;
