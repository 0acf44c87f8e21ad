/** The tabs of the home by number. Others name a tab by these. */
export const tabBarIndexes = { MENU: 0, HOME: 1, SEARCH: 2, NOTIFICATION: 3, PROFILE: 4 } as const;

export type TabIndex = (typeof tabBarIndexes)[keyof typeof tabBarIndexes];
