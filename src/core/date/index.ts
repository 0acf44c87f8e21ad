export { daysBetween, daysLate, isBankingDay, onBankingDay } from './banking-days';
export { inBrasilia, inBrasiliaText, momentOf } from './brasilia';
export { DateUtil } from './DateUtil';
export { withDots, withSlashes } from './dots';
export { pause } from './pause';
export type { DateInput } from './read';
