/**
 * For how many months before today the sample customers have received salaries, paid rent and gone shopping. Statements go back
 * this far. Unit tests use a shorter time, because most of them create a bank (`tools/test-setup.ts`).
 */
export const EVERYDAY_MONTHS = 60;
