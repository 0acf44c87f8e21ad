export { ACCOUNT_KINDS, AccountFields, type AccountValues } from './AccountFields';
export { BankField } from './BankField';
export { type Bank, mainBanks } from './banks';
