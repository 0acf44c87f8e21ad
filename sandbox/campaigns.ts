/** The walks turn campaigns off: on a busy machine they are slow enough to see them, and a campaign could cover a button. */
export const isCampaigning = () => process.env.KOV_CAMPAIGNS !== 'off';
