/** Names the step's query for the plans, so that whatever changes their prices can have them read anew. */
export const OFFERED_PLANS = 'plans';
