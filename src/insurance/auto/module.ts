/** The sale's own stack in the insurance bundle. */
export const AUTO_MODULE = 'AutoInsurance';
