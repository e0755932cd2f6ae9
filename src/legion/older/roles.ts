/** The older association numbers the roles of its members in its own way. */
export const OlderRole = { member: 0, deputy: 1, leader: 2, elite: 3 } as const;
