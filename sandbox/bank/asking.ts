import { AsyncLocalStorage } from 'node:async_hooks';
import { KovAccountType } from '@/core/accounts';
import type { Customer, User } from './customers';
import type { Account } from './ledger';
import { isCreatingSamples } from './records';
import type { Session } from './requests/session';
import type { Part } from './signatures';

interface Asking {
  user?: User;
  /** The id of the phone with which the user has logged in. Absent if the bank acts by itself. */
  phone?: string;
  account?: Account;
  /** Two users of the company have signed. */
  isByTwo?: boolean;
  /** What has been debited and borrowed meanwhile. */
  done?: Part[];
  /** All of it is undone if a later debit isn't possible. */
  isUndoable?: boolean;
  /** The answer has returned, perhaps a promise. Whatever follows comes after an `await`. */
  hasReturned?: boolean;
  /** Set while the bank goes through all first holders, then through all second ones. */
  place?: number;
}

/** Who has ordered what the bank is doing at the moment. It's remembered across `await`. */
const asking = new AsyncLocalStorage<Asking>();

export const actor = () => asking.getStore()?.user;
/** Who sends money, and with which phone. */
export function sender() {
  const { user: by, phone } = asking.getStore() ?? {};
  return { by, phone };
}
export const isSignedByTwo = () => asking.getStore()?.isByTwo ?? false;
const begin = <T>({ user, phone, account, isByTwo, place }: Asking, act: () => T): T =>
  asking.run({ user, phone, account, isByTwo, place, done: [] }, act);
export function actAs<T>(user: User | undefined, act: () => T, isByTwo = false): T {
  const { phone, account, place } = (user === actor() && asking.getStore()) || {};
  return begin({ user, phone, account, isByTwo, place }, act);
}
/** False in a test that looks into the bank, or changes something there, without sending a request. */
export const isBankActing = () => asking.getStore() !== undefined;

/** Reads or does something as the bank itself, for all holders, even while somebody is asking. */
export const asBank = <T>(act: () => T): T => asking.run({}, act);
export const actFor = <T>({ user, phone, account }: Pick<Session, 'user' | 'phone' | 'account'>, act: () => T): T =>
  begin({ user, phone, account }, act);

/** Whoever has just logged in is asking from now on, so that the answer to the login is already about them and their phone. */
export function nowAsks(user: User, phone?: string, account?: Account): void {
  const current = asking.getStore();
  if (current) Object.assign(current, { user, phone, account });
}

/**
 * What somebody has asked for acts on their own contracts, whoever makes it happen later. A joint account's other holder may pay the
 * slip for a loan, for example.
 */
export function forAsker<A extends unknown[], R>(act: (...args: A) => R): (...args: A) => R {
  // What a test does directly in the bank is the first holder's, too.
  const asker = { ...(asking.getStore() ?? { place: 0 }) };
  return (...args) => begin(asker, () => act(...args));
}

/** What a colleague signs later still concerns the account that was in use when it was ordered. */
export function inSameAccount<R>(act: () => R): () => R {
  const account = asking.getStore()?.account;
  return () => asking.run({ ...asking.getStore(), account }, act);
}

export const doneSoFar = (): readonly Part[] => asking.getStore()?.done ?? [];
export const noteDone = (part: Part) => void asking.getStore()?.done?.push(part);

/** Whether somebody is asking for it now. Later, the bank carries out by itself what they have ordered, and can't undo it. */
export const isRequest = () => asking.getStore()?.isUndoable ?? false;
/** For what the caller undoes if it can't be carried out in full. */
export function actUndoably<T>(act: () => T): T {
  const { user, phone, account, isByTwo } = asking.getStore() ?? {};
  const request: Asking = { user, phone, account, isByTwo, done: [], isUndoable: true };
  const result = asking.run(request, act);
  request.hasReturned = true;
  return result;
}

/**
 * Money may only move, and loans only begin, before the first `await` of an answer. During it, the bank answers others, so what was
 * checked before may no longer be true.
 */
export function checkNotAwaited(title: string): void {
  if (asking.getStore()?.hasReturned) throw new Error(`“${title}” comes after an \`await\`. Do it before the first one.`);
}

/** The customer's user who is asking. Undefined if it's somebody else, or if the bank acts by itself. */
export function askingUser({ users }: Pick<Customer, 'users'>): User | undefined {
  const { user, place } = asking.getStore() ?? {};
  return place === undefined ? users.find((each) => each === user) : users[place];
}

export const askingPhone = (customer: Pick<Customer, 'users'>): string | undefined =>
  askingUser(customer) && asking.getStore()?.phone;

/**
 * The account that the customer is using, whose balance they have read. What they order without naming an account is debited or credited
 * there. If the bank acts by itself, it's the first one.
 */
export function accountInUse({ accounts }: Pick<Customer, 'accounts'>): Account | undefined {
  const inUse = isCreatingSamples() ? undefined : asking.getStore()?.account;
  return accounts.find((each) => each === inUse) ?? accounts[0];
}

/** For what customers can have ordered in any of their accounts. */
export interface Ordered {
  /** The account that they were using. Undefined if they had none. */
  orderedIn?: Account;
}

/** What pays loans and card invoices, because neither savings nor a salary account can. */
export const currentAccountOf = (customer: Pick<Customer, 'accounts'>) => currentOr(customer, accountInUse(customer));

const currentOr = ({ accounts }: Pick<Customer, 'accounts'>, account = accounts[0]): Account | undefined =>
  account?.variation || account?.type === KovAccountType.CONTA_SALARIO ? accounts[0] : account;

/**
 * Gets back what no account has paid, for example because it was part of a loan: the account that pays the loan or the card or, if there is
 * none, the one in which it was ordered. The first account may be one that the customer shares with somebody else.
 */
export const refundedAccountOf = (
  customer: Pick<Customer, 'accounts'>,
  { account, orderedIn }: Ordered & { account?: Account },
) => currentOr(customer, account ?? orderedIn);

/**
 * Whether the user who is asking has sent this money. Each holder of a joint account has limits of their own, and so has each employee.
 * What nobody in particular has sent counts for the first of them.
 */
export function isSentByAsker(owner: Customer, { by }: { by?: User }): boolean {
  const [first] = owner.users;
  return (by ?? first) === (askingUser(owner) ?? first);
}

/** Reads something as the holder at this place of every account would see it. */
export const asHolder = <T>(place: number, read: () => T): T => asking.run({ place }, read);

/** What all holders of a joint account have together, for what the bank itself keeps track of. */
export const ofAllHolders = <T>(customer: Customer, read: (customer: Customer) => T[]): T[] =>
  customer.mode === 'PF' ? customer.users.flatMap((_, place) => asHolder(place, () => read(customer))) : read(customer);
