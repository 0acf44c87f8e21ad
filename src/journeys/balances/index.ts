export {
  financialMonth,
  getFinancialDay,
  isDayKeptByBank,
  requestFinancialDate,
  updateFinancialInitialDate,
} from './financial-month';
export { futureBalance } from './future';
export type { GroupedBalanceData, ShownRule } from './group';
export { findBalances, findCompanyBalance, findFutureEntries, saveWithdrawalOrder } from './operations';
export { addCustomShowOnHome } from './rules';
export { type BalanceItem, BalanceTypeConstants, type FutureEntry } from './types';
export {
  cleanBalanceData,
  prepareBalance,
  refreshBalances,
  useBalances,
  useCompanyBalance,
  useCompanyFutureBalance,
  useFutureBalance,
} from './useBalances';
export { type MoneySource, useSources } from './useSources';
