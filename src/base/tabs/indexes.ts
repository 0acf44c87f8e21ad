/** Numbers of the tabs on the home. */
export const tabBarIndexes = { MENU: 0, HOME: 1, SEARCH: 2, NOTIFICATION: 3, PROFILE: 4 } as const;

export type TabIndex = (typeof tabBarIndexes)[keyof typeof tabBarIndexes];
