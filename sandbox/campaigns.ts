/** `KOV_CAMPAIGNS=off` is for the walks: on a busy machine they linger too, and nothing may come over what they press. */
export const isCampaigning = () => process.env.KOV_CAMPAIGNS !== 'off';
