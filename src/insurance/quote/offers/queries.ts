/** The name of the query for the plans. Reload it after anything that changes their prices. */
export const OFFERED_PLANS = 'plans';
