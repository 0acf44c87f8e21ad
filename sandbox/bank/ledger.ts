import { KovAccountType } from '@/core/accounts';
import { accountInUse, asBank, askingUser, checkNotAwaited, ofAllHolders } from './asking';
import type { Customer, User } from './customers';
import type { OtherBank } from './elsewhere';
import type { WholeCents } from './money';
import { withoutFee } from './products/fee-list';
import type { FeeContract } from './products/fee-packages';
import { refuse } from './requests/refuse';
import type { Scheduled } from './schedule';

/**
 * What a movement means to the customer. Without a meaning, money that arrives was earned and money that leaves was spent. Whatever
 * adds up income or spending follows this, and never the words of the description.
 *
 * refund: an earlier payment comes back, or the customer gives one back. own: the money is now on another account of the same
 * customer. saved: it goes to savings, an investment, a bond or a pension plan, or comes back from there. blocked: it can't be used
 * for a while, or can be used again. loan: it was borrowed, or pays for a loan. invoice: it pays for card purchases, which count
 * themselves.
 */
export type Meaning = 'refund' | 'own' | 'saved' | 'blocked' | 'loan' | 'invoice';

/** All amounts are in cents. */
export interface Entry {
  id: number;
  date: Date;
  /** Negative for money that left the account. */
  amount: WholeCents;
  /** The account's balance after this entry. */
  balance: number;
  description: string;
  /** The name of the other party. */
  counterpart?: string;
  /** An id from the feature that made the entry, such as the id of a Pix or the contract number of a loan. */
  reference?: string;
  isSent?: boolean;
  /** The money has reached an account at another bank. */
  isElsewhere?: boolean;
  /** Which user of this account has ordered it. */
  by?: User;
  /** The phone with which the money was sent. */
  phone?: string;
  meaning?: Meaning;
  /** Whose money it still is, if not everybody who sees this entry holds the other account. For the others, it was earned or spent. */
  onlyFor?: User[];
  /** For a refund: the description of what was paid. */
  refundOf?: string;
  receipt?: string[];
}

export interface Account {
  owner: Customer;
  /** Set if it belongs to one holder of a joint account alone. The other one neither sees nor uses it. */
  holder?: User;
  /** Only for accounts at other banks. This bank's rules and messages don't apply to them. */
  bank?: OtherBank;
  /** The customer has accounts at that bank, but none with this number. It sends back whatever arrives. */
  isMistyped?: boolean;
  /** Both with their check digit, such as "1234-5". */
  branch: string;
  number: string;
  /** One of the codes in `KovAccountType`. */
  type: string;
  /** Only for savings accounts. They can have the number of the customer's current account, and this one in addition. */
  variation?: string;
  /** Its number among those of the customer, in the order in which they were opened. */
  sequence: number;
  currency: string;
  /** How far the balance may go below zero. */
  overdraft: number;
  /** What the account earns every month, in per cent. Savings accounts all earn the same, which changes. */
  monthlyRate?: number;
  /** Oldest first. */
  entries: Entry[];
  /** Future entries, earliest first. */
  scheduled: Scheduled[];
  /**
   * Scheduled payments that weren't made, oldest first: the bank has refused them, or somebody else than whoever has scheduled them has
   * cancelled them.
   */
  refused: (Scheduled & { reason: string; cancelledBy?: User; isTriedAgain?: boolean })[];
  /** Money that has arrived but can't be used, and so isn't part of the balance. */
  blocked: Blocked[];
  feePackage: FeeContract;
  readonly balance: number;
}

export interface Blocked {
  amount: WholeCents;
  /** "Depósito bloqueado" */
  name: string;
  reason: string;
  /** The id of the payment that is blocked. */
  reference?: string;
}

type AccountTerms = Pick<Account, 'owner' | 'branch' | 'number'> & Partial<Account>;

/** What a holder of a joint account has at another bank is theirs alone. */
const holderElsewhere = ({ owner, bank }: AccountTerms) =>
  bank && owner.mode === 'PF' && owner.users.length > 1 ? (askingUser(owner) ?? owner.users[0]) : undefined;

export const newAccount = (terms: AccountTerms): Account => ({
  holder: holderElsewhere(terms),
  type: KovAccountType.PADRAO,
  sequence: 1,
  currency: 'BRL',
  overdraft: 0,
  entries: [],
  scheduled: [],
  refused: [],
  blocked: [],
  feePackage: withoutFee(terms.owner),
  ...terms,
  get balance() {
    return this.entries.at(-1)?.balance ?? 0;
  },
});

export function openAccount(terms: AccountTerms): Account {
  const isSavings = terms.type === KovAccountType.POUPANCA;
  const { otherAccounts } = terms.owner;
  const accounts = asBank(() => terms.owner.accounts); // including the other holder's
  const account = newAccount({ ...(isSavings && { variation: '51' }), sequence: accounts.length + 1, ...terms });
  if (terms.bank) otherAccounts.push(account);
  // Loans and card invoices belong to the first account. A simplified account or savings give way to a current account.
  else if (account.type === KovAccountType.PADRAO && accounts.every(({ type }) => type !== KovAccountType.PADRAO))
    accounts.unshift(account);
  else accounts.push(account);
  return account;
}

export interface Move {
  /** Undefined if the money comes from outside the bank. */
  from?: Account;
  /** Undefined if the money goes to another bank, unless it's the account of a customer there. */
  to?: Account;
  amount: WholeCents;
  /** The currency of the amount. Reais by default, so that an account in dollars can't pay anything in reais. */
  currency?: string;
  description: string;
  /** The description for the receiving account if it's different, such as "Pix recebido". */
  receivedAs?: string;
  /**
   * The other party if they aren't customers of the bank. For customers the name is known, except that it says which holder of a
   * joint account gets the money.
   */
  counterpart?: string;
  /** The holder of a joint account who has sent the money. */
  by?: User;
  /** The id of the phone with which it was sent. */
  phone?: string;
  reference?: string;
  /** What it pays, if the reference is only its own number. The app finds by this what waits for a signature. */
  about?: string;
  /** If a company pays: what else whoever signs it has to read, such as what the contract insures. */
  conditions?: string[];
  /** Refuse the payment instead of using the overdraft. */
  sparesOverdraft?: boolean;
  /**
   * The money goes to someone else, by Pix, transfer or bill, or buys something. Phones that were only recently released have a low limit
   * for this.
   */
  isSent?: boolean;
  /** Transfers to the same customer and movements with the number of a loan don't need one. */
  meaning?: Meaning;
  /** For a refund: the description of what was paid. */
  refundOf?: string;
  /** What the payer's receipt says besides the amount and the day. By default, that's only who has received it. */
  receipt?: string[];
  /** Part of a contract that has already been signed, for example an instalment. */
  isAgreed?: boolean;
  /**
   * Throws if what it pays has changed since it was ordered. It's asked on the day of a scheduled payment, and while a payment waits for
   * another user's signature.
   */
  check?(): void;
  /** Called if it waits for another user's signature and isn't carried out. There is a reason if nobody has deleted it. */
  callOff?(reason?: string): void;
  /** The price is only valid today. If another user of the company has to sign the payment, it can't wait any longer. */
  isForToday?: boolean;
}

/**
 * Whether the customer has this account. The holders of a joint account are one customer of the bank, so it isn't enough to compare
 * the account's owner: what one of them has alone isn't the other one's.
 */
export const hasAccount = ({ accounts, otherAccounts }: Customer, account: Account | undefined) =>
  account !== undefined && (accounts.includes(account) || otherAccounts.includes(account));

/** Whoever has both accounts. For them, the money is still theirs. */
const holdersOfBoth = ({ from, to }: Pick<Move, 'from' | 'to'>): User[] =>
  from && from.owner === to?.owner ? usersOf(from).filter((user) => usersOf(to).includes(user)) : [];

export function staysTheirs(move: Pick<Move, 'from' | 'to'>): boolean {
  const holders = holdersOfBoth(move);
  const asker = move.from && askingUser(move.from.owner);
  return asker ? holders.includes(asker) : holders.length > 0;
}

/** The money moves between two accounts that the customer who is asking has at this bank. */
export const staysHere = (move: Pick<Move, 'from' | 'to'>) => !move.from?.bank && !move.to?.bank && staysTheirs(move);

/** The accounts of all customers, also those that the holder of a joint account who is asking can't see. */
export const allAccounts = ({ customers }: { customers: Record<string, Customer> }): Account[] =>
  asBank(() => Object.values(customers).flatMap(({ accounts }) => accounts));

/** The people (or the company's employees) who can use this account. The first one is its "1º titular". */
export const usersOf = ({ owner, holder }: Account): User[] => (holder ? [holder] : owner.users);

const isJoint = (account: Account) => account.owner.mode === 'PF' && usersOf(account).length > 1;

export const holdersOf = (account: Account) =>
  account.holder || isJoint(account)
    ? usersOf(account)
        .map(({ name }) => name)
        .join(' e ')
    : account.owner.mainHolder.name;

const documentOfHolder = (account: Account) =>
  account.owner.mode === 'PJ' ? account.owner.mainHolder.document : usersOf(account)[0].cpf;

/** Who sends money from this account: the holder who is asking, or all holders if it is somebody else or nobody. */
export const senderOf = (account: Account, by?: User) =>
  by && isJoint(account) && usersOf(account).includes(by)
    ? { name: by.name, document: by.cpf }
    : { name: holdersOf(account), document: documentOfHolder(account) };

/** Who gets the money. Of a joint account, that can be the one holder whom the payer has named. */
export const payeeOf = ({ to, counterpart }: Pick<Move, 'to' | 'counterpart'>) =>
  to && (isJoint(to) || to.bank ? (counterpart ?? holdersOf(to)) : holdersOf(to));

export function seenFrom(account: Account, { from, to, amount, description, receivedAs, counterpart, by, reference }: Move) {
  if (account !== from) {
    return {
      amount,
      description: receivedAs ?? description,
      counterpart: from ? senderOf(from, by).name : counterpart,
      reference,
    };
  }
  return { amount: -amount, description, counterpart: payeeOf({ to, counterpart }) ?? counterpart, reference };
}

/** The number of an entry or a scheduled payment, as written on statements and receipts. */
export const documentOf = (id: number) => String(id).padStart(8, '0');

export function checkAmount(amount: number): void {
  if (!Number.isSafeInteger(amount) || amount <= 0) throw refuse(422, 'Valor inválido');
}

/** An account only pays and receives its own currency. */
export function checkCurrency(account: Account, currency = 'BRL'): void {
  if (account.currency !== currency) throw refuse(422, 'Esta conta é de outra moeda');
}

const isOfLoan = (account: Account | undefined, reference?: string) =>
  reference !== undefined &&
  account !== undefined &&
  ofAllHolders(account.owner, ({ loans }) => loans).some(({ contract }) => contract === reference);

const meaningOfOwn = ({ from, to }: Pick<Move, 'from' | 'to'>) => (from?.variation || to?.variation ? 'saved' : 'own');

/** What a movement of money means to whoever is asking about this account. */
export function meaningOf(account: Account, { from, to, meaning, reference }: Omit<Move, 'amount' | 'description'>) {
  if (meaning) return meaning;
  if (staysTheirs({ from, to })) return meaningOfOwn({ from, to });
  return isOfLoan(account, reference) ? 'loan' : undefined;
}

/** What an entry means to whoever is asking, because the other holder of a joint account may see it too. */
export function meaningOfEntry({ owner }: Account, { meaning, onlyFor }: Entry) {
  const asker = askingUser(owner);
  return asker && onlyFor && !onlyFor.includes(asker) ? undefined : meaning;
}

let entries = 0;

/**
 * Takes the money from one account and adds it to the other. If that isn't possible, neither account changes. This only looks at
 * the two accounts. The bank's rules for debits are in `paying.ts`.
 */
export function move(order: Move & { date: Date }): void {
  const { from, to, amount, date } = order;
  checkNotAwaited(order.description);
  checkAmount(amount);
  if (from === to) throw refuse(422, 'Escolha outra conta de destino');
  for (const account of [from, to]) if (account) checkCurrency(account, order.currency);
  if (from && from.balance + (order.sparesOverdraft ? 0 : from.overdraft) < amount) throw refuse(422, 'Saldo insuficiente');
  const id = ++entries;
  const holders = order.meaning ? [] : holdersOfBoth(order);
  for (const account of [from, to]) {
    if (!account) continue;
    const { amount: change, ...words } = seenFrom(account, order);
    const isSent = order.isSent && account === from && !staysHere(order);
    const isElsewhere = to?.bank && account === from;
    const meaning = holders.length > 0 ? meaningOfOwn(order) : meaningOf(account, order);
    const by = usersOf(account).find((user) => user === order.by);
    const isForSome = holders.length > 0 && holders.length < usersOf(account).length;
    const more = {
      ...(by && { by }),
      ...(isSent && { isSent, phone: order.phone }),
      ...(isElsewhere && { isElsewhere: true }),
      ...(meaning && { meaning, refundOf: order.refundOf }),
      ...(isForSome && { onlyFor: holders }),
      ...(account === from && order.receipt && { receipt: order.receipt }),
    };
    account.entries.push({ id, date, amount: change, balance: account.balance + change, ...words, ...more });
  }
}

/** Simplara and salary accounts come without credit. */
export const isLentTo = ({ type }: Pick<Account, 'type'>) =>
  type !== KovAccountType.SIMPLARA && type !== KovAccountType.CONTA_SALARIO;

/** Savings belong to the current account with the same number. The customer's other accounts can't use them. */
export const savingsWith = ({ owner, number }: Account) =>
  owner.accounts.filter((savings) => savings.variation && savings.number === number);

/** How a request names an account. Hyphens and zeros in front don't matter. */
export interface NamedAccount {
  /** With or without its check digit. Not every request tells it. */
  branch?: string | number;
  number?: string | number;
  /** The number comes without its check digit. */
  hasNoDigit?: boolean;
  /** Undefined if the request doesn't say what kind of account it is. */
  isSavings?: boolean;
  variation?: string | number;
}

const plain = (text: string | number = '') =>
  String(text)
    .toUpperCase()
    .replace(/[^\dX]/g, '')
    .replace(/^0+/, '');
const withoutDigit = (text: string) => text.split('-')[0];

/**
 * The one of these accounts that a request names. Its number isn't enough, because savings have that of their current account. If nothing
 * says that savings are meant, it's the current account, and if their variation isn't told, the first savings with this number.
 */
export function findNamed(
  accounts: Account[],
  { branch, number, hasNoDigit, isSavings, variation }: NamedAccount,
): Account | undefined {
  const named = accounts.filter(
    (each) =>
      plain(hasNoDigit ? withoutDigit(each.number) : each.number) === plain(number) &&
      (!branch || [each.branch, withoutDigit(each.branch)].map(plain).includes(plain(branch))),
  );
  // Servers may send 0 for other accounts.
  if (Number(variation) > 0) return named.find((each) => Number(each.variation) === Number(variation));
  const [savings, other] = [true, false].map((saves) => named.find((each) => Boolean(each.variation) === saves));
  return isSavings === undefined ? (other ?? savings) : isSavings ? savings : other;
}

/** The savings accounts that belong to the account in use. */
export function savingsOf(customer: Customer): Account[] {
  const account = accountInUse(customer);
  return account ? savingsWith(account) : [];
}

/** "45678-9", or "45678-9, variação 51" for a savings account. */
export const accountName = ({ number, variation }: Pick<Account, 'number' | 'variation'>) =>
  number + (variation ? `, variação ${variation}` : '');

export const findSavings = (customer: Customer, named?: string | number) =>
  savingsOf(customer).find(({ variation }) => variation === String(named));
