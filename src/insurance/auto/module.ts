/** The sale has its own navigation stack within the insurance bundle. */
export const AUTO_MODULE = 'AutoInsurance';
