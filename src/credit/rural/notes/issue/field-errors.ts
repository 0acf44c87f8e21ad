/** The bank's codes for what is wrong with the chosen maturity: said at its field, not in a sheet. */
export const fieldErrors = new Set(['CPR0101', 'CPR0102']);
