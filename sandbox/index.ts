export { type Answer, answer, answerAnyone } from './bank/answer';
export type { Bank } from './bank/bank';
export { type Customer, newCustomer, type User } from './bank/customers';
export { type Account, type Entry, openAccount } from './bank/ledger';
export { cents, reais } from './bank/money';
export { checkPassword, newPasswords } from './bank/passwords';
export { refuse } from './bank/refuse';
export type { Session } from './bank/session';
export { startSandbox } from './start';
