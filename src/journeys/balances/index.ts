export { AmountShape } from './AmountShape';
export {
  getFinancialDay,
  isDayKeptByBank,
  requestFinancialDate,
  updateFinancialInitialDate,
} from './financial-month';
export { type Funds, mostOf } from './funds';
export { futureBalance, readFutureEntry } from './future';
export { type GroupedBalanceData, isAplix, isInvested, type ShownRule } from './group';
export { prepareBalance, useFutureBalance } from './loadBalances';
export { findBalances, findFutureEntries, requestBalance } from './operations';
export { addCustomShowOnHome } from './rules';
export {
  type BalanceAnswer,
  type BalanceGroup,
  type BalanceItem,
  type BalanceRecord,
  BalanceTypeConstants,
  type FutureEntry,
} from './types';
export { useWaitsForNew } from './useWaitsForNew';
