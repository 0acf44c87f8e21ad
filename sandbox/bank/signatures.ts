import { shift } from '@/core/date/shift';
import type { MissingSignature } from '@/core/errors';
import {
  accountInUse,
  actAs,
  actor,
  actUndoably,
  askingUser,
  checkNotAwaited,
  doneSoFar,
  inSameAccount,
  isRequest,
  isSignedByTwo,
  noteDone,
  type Ordered,
} from './asking';
import type { Clock } from './clock';
import type { Customer, User } from './customers';
import { dayText } from './days';
import { type Account, accountName, type Move, payeeOf, staysHere } from './ledger';
import { sumOf, type WholeCents, writeMoney } from './money';
import type { Card } from './products/cards';
import { type LoanTerms, quote } from './products/interest';
import { Refusal, refusalOf, refuse, refuseForGood } from './requests/refuse';
import type { Plan } from './schedule';
import type { remember } from './undo';

/** A company's orders above this amount need the signatures of two of its users. */
export const ONE_SIGNATURE = 500_000;
/** After this many days, an order that still waits for its second signature is deleted. */
const DAYS_TO_SIGN = 30;

/** What customers read about an order that waits. */
interface Words {
  /** Also names what it's about, such as the type of a loan, unless that is the receiver. */
  title: string;
  /** 0 if no money moves, for example for a contract. */
  amount: WholeCents;
  /** Who gets the money. For a loan that's the customer. */
  receiver: string;
  /** What else everybody who signs has to read, for example the prices in a contract. */
  conditions?: string[];
  /**
   * What the order is about, such as the number of a contract or the bar code of a bill. Features find their orders by it. Undefined if
   * that doesn't exist yet, for example because the order buys it.
   */
  reference?: string;
  /** What the app has sent, if the whole request waits. */
  request?: string;
  /** What is in the quote, proposal or simulation that becomes a contract. Another one is another order, even if it costs the same. */
  offer?: string;
  /** When the money leaves the account. Undefined for at once. */
  day?: Date;
  /** Set for a series. `times` is undefined if it has no end. */
  repeats?: Plan['repeats'];
  times?: number;
  /** The number of monthly parts in which the amount is paid. */
  instalments?: number;
  /** Set for a loan, so that everybody who signs also knows what has to be paid back. */
  lent?: LoanTerms;
}

/**
 * Whoever orders the same again hasn't noticed that it already waits. A repeated request may have got another reference. If the order has
 * none, only the request tells whether it's the same.
 */
const isSame = (one: Words, other: Words) =>
  one.title === other.title &&
  one.amount === other.amount &&
  one.receiver === other.receiver &&
  one.offer === other.offer &&
  one.conditions?.join() === other.conditions?.join() &&
  ((one.reference !== undefined && one.reference === other.reference) ||
    (one.request !== undefined && one.request === other.request));

/** A payment, contract or loan that an order consists of. */
export interface Part extends Pick<Words, 'title' | 'amount' | 'receiver' | 'day'> {
  owner: Customer;
  /** The account or card that pays. Undefined for a loan. */
  from?: string;
  /** How a loan is repaid, or a contract is paid for. */
  terms?: string;
  /** A later payment of a series. */
  continues?: boolean;
}

export interface GivenOrder extends Words {
  /** Everything that the order pays or borrows. By default, the bank tries that. Both users have to sign the same. */
  parts?: Part[];
  /** The recipient's account, if it's at this bank. What stays with the company needs no other signature. */
  to?: Account;
  /** Whether two users have to sign it. By default, its amount decides. */
  takesTwo?: boolean;
  /** Its price is only valid today. */
  isForToday?: boolean;
  /**
   * Throws if the order isn't possible, for example because of a limit. It's asked when the order is given, and again right before
   * it's carried out. It's also asked while the order waits: if it then refuses for good, the order ends.
   */
  check?(): void;
  /** Called if the order isn't carried out. There is a reason if nobody has deleted it. */
  callOff?(reason?: string): void;
}

/** "a pagar em 12x de R$ 90,00, de 15/01/2027 a 15/12/2027" */
function writeRepayment(terms: LoanTerms, signedOn: Date): string {
  const { dues, instalment, grace } = quote(terms, signedOn);
  const [first, last] = [dues[0], dues[dues.length - 1]].map(dayText);
  const each = writeMoney(instalment);
  const regular =
    dues.length > 1 ? `a pagar em ${dues.length}x de ${each}, de ${first} a ${last}` : `a pagar ${each} em ${first}`;
  return grace ? `${regular}, e ${writeMoney(grace.amount)} de juros em ${dayText(grace.due)}` : regular;
}

/**
 * What everybody who signs has to know besides the amount, such as "em 15/01/2027", or how a loan is repaid. Empty for a single payment that
 * is made at once. If the day has passed without the last signature, the order is carried out when that is added: `now`.
 */
export function whenOf(order: Words & Pick<Unsigned, 'since' | 'signedOn'> & Pick<Part, 'terms'>, now = order.since): string {
  const { day, repeats, times, instalments = 1, lent, since, signedOn = since, terms } = order;
  if (terms) return terms;
  if (lent) return writeRepayment(lent, signedOn);
  const date = day && day > since ? dayText(new Date(Math.max(+day, +now))) : undefined;
  if (instalments > 1) return `em ${instalments}x${date ? ` a partir de ${date}` : ''}`;
  if (!repeats) return date ? `em ${date}` : '';
  const often = repeats === 'weekly' ? 'toda semana' : 'todo mês';
  return `${often}${date ? ` a partir de ${date}` : ''}, ${times ? `${times} vezes` : 'sem fim'}`;
}

/** The part of the bank that can undo what an order has done. */
export interface Undoing {
  clock: Clock;
  /** Remembers everything that customers own and owe, and whatever else is given. */
  rememberAll(...more: object[]): ReturnType<typeof remember>;
}

/** An order that the bank carries out after a signature. */
export interface Unsigned extends Omit<GivenOrder, 'to'>, Ordered {
  number: number;
  givenBy: User;
  since: Date;
  /** The last moment in which it can be signed. */
  until?: Date;
  /** The company's user who has given the order. Another one has to sign it. */
  signedBy?: User;
  /** When they signed it. That can be long after it was left here by another channel. */
  signedOn?: Date;
  /** Set if the documents of a loan have to be signed. */
  credit?: { codigoOperacao: number; numeroProposta: number };
  /** Does everything that was ordered, with all checks. If it throws, nothing has changed and the order goes on waiting. */
  carryOut(): unknown;
}

/** The day of an order. If the second user only signs after it, the order is carried out at once. */
export const dayOfOrder = (ordered: Date, now: Date) => (isSignedByTwo() && ordered < now ? now : ordered);

const needsTwo = (
  { mode, users }: Customer,
  { amount, takesTwo = amount > ONE_SIGNATURE }: Pick<GivenOrder, 'amount' | 'takesTwo'>,
) => mode === 'PJ' && users.length > 1 && takesTwo;

/** Whether some of the customer's orders may need two signatures. */
export const mayWait = (customer: Customer) => needsTwo(customer, { amount: Number.POSITIVE_INFINITY });

/** Whether this user has given the order alone. What the bank does by itself isn't signed by anybody. */
function lacksSignature(owner: Customer, order: GivenOrder): boolean {
  const user = actor();
  return (
    user !== undefined && !isSignedByTwo() && owner.users.includes(user) && order.to?.owner !== owner && needsTwo(owner, order)
  );
}

const LACKING = 'Falta a assinatura de outra pessoa da empresa';

/**
 * Thrown by every debit and every loan that one user of a company orders alone although it needs two. The bank then leaves whatever it
 * was doing to the other user (`bank.handle`, `actLater`), so no service can forget the second signature, or has to think of it. It
 * isn't a `Refusal`, so that nobody takes it for one.
 */
export class LacksSignature extends Error {
  constructor(
    readonly owner: Customer,
    readonly order: GivenOrder,
  ) {
    super(LACKING);
  }
}

/** The bank has kept the request until the other user signs it. This is its answer, and not a refusal. */
export class LeftToColleague extends Error {
  constructor(readonly pendency: MissingSignature) {
    super(pendency.mensagemCliente);
  }
}

function checkSignatures(owner: Customer, order: GivenOrder): void {
  if (lacksSignature(owner, order)) throw new LacksSignature(owner, order);
}

/** Whether the loan needs another signature. */
export function checkLoan(owner: Customer, order: GivenOrder & { lent: LoanTerms }, signedOn: Date): void {
  checkNotAwaited(order.title);
  checkSignatures(owner, order);
  const { title, amount, receiver, lent } = order;
  noteDone({ owner, title, amount, receiver, terms: writeRepayment(lent, signedOn) });
}

/** Nobody else has to sign what stays with the company, goes back to whoever has paid it, or belongs to a signed contract. */
const isFree = (move: Move) => !move.from || move.from.bank || staysHere(move) || move.meaning === 'refund' || move.isAgreed;

type Debit = Move & Pick<Plan, 'continues'> & Pick<Words, 'repeats' | 'times' | 'instalments'>;

const orderOf = (debit: Debit, day: Date) => ({
  title: debit.description,
  receiver: payeeOf(debit) ?? debit.counterpart ?? 'Kovara',
  reference: debit.about ?? debit.reference,
  day,
  conditions: debit.conditions,
  amount: debit.amount,
  check: debit.check,
  callOff: debit.callOff,
  isForToday: debit.isForToday,
  repeats: debit.repeats,
  times: debit.times,
  instalments: debit.instalments,
});

const debitedOn = (owner: Customer, day: Date) =>
  sumOf(doneSoFar().filter((part) => part.owner === owner && part.from && part.day?.toDateString() === day.toDateString()));

/**
 * Whether the debit needs another signature. What one request debits on the same day counts together. What the bank does by itself and
 * can't undo has to check the sum of several debits with this before the first one. `firstOn` is when the money leaves the account, if the
 * debit is only agreed on now.
 */
export function checkDebit(move: Debit, day: Date, firstOn = day): void {
  if (move.from && !isFree(move)) checkPayment(move.from.owner, orderOf(move, firstOn), day);
}

function checkPayment(owner: Customer, order: GivenOrder, day: Date): void {
  checkNotAwaited(order.title);
  const before = debitedOn(owner, day);
  try {
    checkSignatures(owner, { ...order, amount: before + order.amount });
  } catch (problem) {
    // The order can't wait any more, because a part of it has been done.
    if (before > 0 && !isRequest())
      throw new Error(`“${order.title}” needs a signature after other debits. Check their sum before the first one.`);
    throw problem;
  }
}

export function partOfOrder(move: Debit & { from: Account }, day: Date): Part {
  const { title, receiver, amount, ...order } = orderOf(move, day);
  const terms = whenOf({ title, receiver, amount, ...order, day: undefined, since: day });
  return { owner: move.from.owner, from: accountName(move.from), title, receiver, amount, day, terms, continues: move.continues };
}

/** Remembers a debit that has been made, scheduled or agreed on, for the next one of the same request, and for whoever signs it. */
export function noteDebit(move: Debit, day: Date): void {
  const { from } = move;
  if (from && !isFree(move)) noteDone(partOfOrder({ ...move, from }, day));
}

/** What a company's card pays needs as many signatures as what its account pays. Returns what to note when it has been paid. */
export function checkPurchase(
  { id, owner }: Card,
  asked: Pick<GivenOrder, 'title' | 'receiver' | 'amount' | 'instalments' | 'reference' | 'conditions' | 'isForToday'>,
  day: Date,
): Part {
  const order = { ...asked, day };
  checkPayment(owner, order, day);
  return { ...order, owner, from: `card ${id}`, terms: whenOf({ ...order, since: day }) };
}

/** What the request has done so far at this customer's expense. Whoever has read about the first payment of a series knows them all. */
const doneBy = (owner: Customer) => doneSoFar().filter((part) => part.owner === owner && !part.continues);

/** Does this as if two users had signed it, and undoes it. Returns everything that this customer pays or borrows by it. */
function tryOut({ rememberAll }: Undoing, owner: Customer, act: () => unknown): Part[] {
  const before = rememberAll();
  const tried = () =>
    actUndoably(() => {
      const result = act();
      if (result instanceof Promise) result.catch(() => {});
      return doneBy(owner);
    });
  try {
    return actAs(actor(), tried, true);
  } finally {
    before.undo();
  }
}

/** When each of its payments would be made if the order were signed now. */
const daysIfSigned = (order: GivenOrder, now: Date) =>
  [order, ...(order.parts ?? [])]
    .map(({ receiver, amount, day }) => [receiver, amount, dayText(day && day > now ? day : now)].join(' '))
    .sort()
    .join();

const unique = (texts: string[]) => [...new Set(texts)];

/** The words for an order that the bank has found by itself: everything that it does, and not only what has needed the signature. */
function sumUp(order: GivenOrder, parts: Part[]): GivenOrder {
  if (parts.length < 2) return { ...order, parts };
  const titles = unique(parts.map(({ title }) => title));
  const receiver = new Intl.ListFormat('pt-BR').format(unique(parts.map((part) => part.receiver)));
  const amount = order.lent ? order.amount : sumOf(parts);
  return { ...order, title: titles.length > 1 ? order.title : titles[0], receiver, amount, parts };
}

let last = 0;

/**
 * For orders that nobody has signed yet, for example from another channel. What a user gives and signs in the app waits by
 * `giveOrder`.
 */
export function leaveUnsigned(customer: Customer, order: Omit<Unsigned, 'number' | 'signedBy' | 'until' | 'givenBy'>): Unsigned {
  const givenBy = askingUser(customer) ?? customer.users[0];
  const unsigned = { orderedIn: accountInUse(customer), givenBy, ...order, number: ++last };
  customer.unsigned.unshift(unsigned);
  return unsigned;
}

/** Why the order is no longer possible, whoever signs it. */
const whyImpossible = ({ check, givenBy }: Unsigned): Refusal | undefined => {
  const refusal = actAs(givenBy, () => refusalOf(() => check?.()), true);
  return refusal?.isFinal ? refusal : undefined;
};

/** The last day on which the order can be signed. It may be sooner than for others, for example because a bill costs more after its due date. */
function lastDayToSign(clock: Clock, order: Unsigned, signedOn: Date): Date {
  let last = signedOn;
  for (let days = 1; days <= (order.isForToday ? 0 : DAYS_TO_SIGN); days += 1) {
    const next = shift(signedOn, days, 'd');
    if (clock.foresee(next, () => whyImpossible(order))) break;
    last = next;
  }
  return last;
}

/** From the first signature on, the order doesn't wait for ever. If nobody else signs in time, the customer gets a message. */
function limitWaiting(clock: Clock, customer: Customer, order: Unsigned, signedOn: Date): void {
  const until = new Date(lastDayToSign(clock, order, signedOn));
  until.setHours(23, 59, 59, 999);
  order.signedOn = signedOn;
  order.until = until;
  clock.at(until, () => endWithout(clock, customer, order, LATE));
}

/** For the user who has given the order. */
export const tellGiver = ({ until }: Unsigned) =>
  `${LACKING}, que assina em “Pendências”${until ? ` até ${dayText(until)}` : ''}. Nada foi feito até agora.`;

/** For orders that one user has signed. */
export function leaveToColleague(
  clock: Clock,
  customer: Customer,
  { to: _, ...order }: Omit<Unsigned, 'number' | 'until' | 'givenBy'> & Pick<GivenOrder, 'to'>,
): Unsigned {
  const waiting = leaveUnsigned(customer, { ...order, carryOut: inSameAccount(order.carryOut) });
  limitWaiting(clock, customer, waiting, order.since);
  return waiting;
}

/** The order about this, if it still waits for a signature. */
export const waitingFor = ({ unsigned }: Customer, reference: string) => unsigned.find((order) => order.reference === reference);

/** An order that no longer waits. */
export interface EndedOrder extends Unsigned {
  isSigned: boolean;
  endedOn: Date;
  /** Who has signed it last, or deleted it. */
  endedBy?: User;
  /** Why it has ended by itself. */
  reason?: string;
}

/** Newest first. */
export const endedOrdersOf = ({ accountRecords }: Customer) => accountRecords('ended orders', (): EndedOrder[] => []);

/** Returns a function that lets the order wait again. */
function end(clock: Clock, customer: Customer, order: Unsigned, how: Pick<EndedOrder, 'isSigned' | 'endedBy' | 'reason'>) {
  const { unsigned } = customer;
  const place = unsigned.indexOf(order);
  unsigned.splice(place, 1);
  const all = endedOrdersOf(customer);
  const ended = { ...order, ...how, endedOn: clock.now() };
  all.unshift(ended);
  return () => {
    all.splice(all.indexOf(ended), 1);
    unsigned.splice(place, 0, order);
  };
}

const LATE = 'Faltou a assinatura de outra pessoa da empresa';

function endWithout(clock: Clock, customer: Customer, order: Unsigned, reason?: string) {
  if (!customer.unsigned.includes(order)) return;
  order.callOff?.(reason);
  end(clock, customer, order, { isSigned: false, endedBy: reason ? undefined : actor(), reason });
}

/** Deletes an order that waits. It does nothing if it has already ended. */
export const callOffOrder = (clock: Clock, customer: Customer, order?: Unsigned): void =>
  order && endWithout(clock, customer, order);

/** Ends the orders that nobody can carry out any more, for example because somebody has paid the bill in another way. */
export function endImpossibleOrders(clock: Clock, customer: Customer): void {
  for (const order of [...customer.unsigned]) {
    const refusal = whyImpossible(order);
    if (refusal) endWithout(clock, customer, order, refusal.message);
  }
}

/** Whether somebody else still has to sign after the next user. */
export const needsAnother = (customer: Customer, order: Unsigned) => !order.signedBy && needsTwo(customer, order);

const contentsOf = (parts: readonly Part[]) =>
  parts
    .map(({ from, receiver, amount, terms }) => [from, receiver, amount, terms].join(' '))
    .sort()
    .join();

/** Whether this is what the first user has signed. */
const isAsSigned = ({ parts }: Unsigned, done: readonly Part[]) => !parts || contentsOf(parts) === contentsOf(done);

/** What the second user wants otherwise, if they order the same. */
function differenceBetween(signed: Unsigned, given: GivenOrder, now: Date): string | undefined {
  if (daysIfSigned(signed, now) !== daysIfSigned(given, now)) return 'para outro dia';
  return isAsSigned(signed, given.parts ?? []) ? undefined : 'com outra forma de pagamento';
}

const changed = () =>
  refuseForGood('O valor ou as condições mudaram desde a primeira assinatura', { providencia: 'Faça a ordem de novo.' });

/** What nobody can do any more doesn't go on waiting: the bank ends it after this request. */
function refuseOrder(order: Unsigned, problem: unknown): never {
  if (problem instanceof Refusal && problem.isFinal) {
    order.check = () => {
      throw problem;
    };
  }
  throw problem;
}

/** Does what was signed, or nothing: if a price, rate or draft has changed meanwhile, the order has to be given again. */
function carryOutAsSigned({ rememberAll }: Undoing, owner: Customer, order: Unsigned, carryOut: () => unknown): unknown {
  const before = rememberAll();
  try {
    const result = carryOut();
    if (isAsSigned(order, doneBy(owner))) return result;
    before.undo();
    if (!(result instanceof Promise)) throw changed();
    // Perhaps it was only refused.
    return result.then(() => refuseOrder(order, changed()));
  } catch (problem) {
    return refuseOrder(order, problem);
  }
}

function carryOutNow(order: Unsigned): unknown {
  order.check?.();
  return order.carryOut();
}

/**
 * Whoever wants to read an order before signing it learns if it's no longer possible, or would do something else by now. Returns why the
 * bank would refuse it at the moment, for example because there isn't enough money.
 */
export function reviewOrder(records: Undoing, customer: Customer, order: Unsigned): Refusal | undefined {
  if (!order.signedBy) return undefined;
  const refusal = refusalOf(() => {
    const parts = tryOut(records, customer, () => carryOutNow(order));
    // An answer that takes a moment has done nothing if it refuses, perhaps only for now. Whoever signs it learns why.
    if (parts.length > 0 && !isAsSigned(order, parts)) throw changed();
  });
  return refusal?.isFinal ? refuseOrder(order, refusal) : refusal;
}

/** Adds this user's signature. If it was the last one, the order is carried out. */
export function signOrder(
  records: Undoing,
  customer: Customer,
  order: Unsigned,
  user: User,
  carryOut = () => carryOutNow(order),
): unknown {
  const { clock } = records;
  if (!customer.unsigned.includes(order)) throw refuse(404, 'Esta pendência não existe mais');
  if (order.signedBy === user) throw refuse(422, 'Você já assinou', { providencia: 'Falta a outra pessoa da empresa.' });
  if (needsAnother(customer, order)) {
    order.signedBy = user;
    limitWaiting(clock, customer, order, clock.now());
    return;
  }
  const result = actAs(user, () => carryOutAsSigned(records, customer, order, carryOut), true);
  const waitAgain = end(clock, customer, order, { isSigned: true, endedBy: user });
  // An asynchronous answer that refuses hasn't thrown yet.
  if (result instanceof Promise) result.catch(waitAgain);
  return result;
}

/**
 * What this user has ordered is carried out at once or, if it needs two signatures, when another user of the company has signed it.
 * Returns the waiting order in that case. If the other one has already ordered the same, both have signed.
 */
export function giveOrder(records: Undoing, customer: Customer, order: GivenOrder, act: () => unknown): Unsigned | undefined {
  const { clock } = records;
  function carryOut() {
    order.check?.();
    return act();
  }
  const user = actor();
  if (!user || !lacksSignature(customer, order)) {
    carryOut();
    return;
  }
  const { parts = tryOut(records, customer, carryOut) } = order;
  const given = order.request ? sumUp(order, parts) : { ...order, parts };
  const same = customer.unsigned.find((each) => each.signedBy && isSame(each, given));
  if (same?.signedBy === user) {
    throw refuse(409, 'Esta ordem já espera outra assinatura', {
      providencia: 'Outra pessoa da empresa assina em “Pendências”.',
    });
  }
  const difference = same && differenceBetween(same, given, clock.now());
  if (difference) {
    throw refuse(409, `Outra pessoa da empresa já pediu isto ${difference}`, {
      providencia: 'Assine ou exclua a ordem dela em “Pendências”.',
    });
  }
  if (same) {
    signOrder(records, customer, same, user, carryOut);
    return;
  }
  return leaveToColleague(clock, customer, { ...given, since: clock.now(), signedBy: user, carryOut: act });
}

/**
 * For what the bank does by itself, some time after it was ordered. If only then it turns out that another user has to sign, it waits for
 * that. Each debit counts by itself.
 */
export function actLater(records: Undoing, act: () => unknown): unknown {
  try {
    return actAs(actor(), act, isSignedByTwo());
  } catch (problem) {
    if (!(problem instanceof LacksSignature)) throw problem;
    const { owner } = problem;
    const { clock } = records;
    const order = sumUp(problem.order, tryOut(records, owner, act));
    // The bank may try the same every day. But two orders that only look the same are two.
    if (order.reference && owner.unsigned.some((each) => isSame(each, order))) return;
    leaveToColleague(clock, owner, { ...order, since: clock.now(), signedBy: actor(), carryOut: act });
  }
}

/** The orders that this user can sign. Nobody signs their own order a second time. */
export const unsignedFor = ({ unsigned }: Customer, user: User) => unsigned.filter(({ signedBy }) => signedBy !== user);
