/** The bank's codes for errors in the due date, which are shown at the field instead of in a sheet. */
export const fieldErrors = new Set(['CPR0101', 'CPR0102']);
