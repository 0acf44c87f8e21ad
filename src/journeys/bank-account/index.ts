export { AccountFields, type AccountValues } from './AccountFields';
export { BankField } from './BankField';
export { type Bank, isOwnBank, mainBanks } from './banks';
export { ACCOUNT_KINDS, type AccountKind, accountKinds, kindByVariation } from './kinds';
