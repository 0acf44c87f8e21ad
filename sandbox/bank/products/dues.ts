import { shift } from '@/core/date/shift';
import { accountInUse, askingUser, type Ordered } from '../asking';
import type { Clock } from '../clock';
import type { Customer, User } from '../customers';
import type { Account, Meaning } from '../ledger';
import { addUp, sumOf, type WholeCents } from '../money';
import { move } from '../paying';
import { refusalOf, refuseForGood } from '../requests/refuse';
import { onDay, schedule, tryDaily } from '../schedule';
import { checkDebit, noteDebit } from '../signatures';
import { type Card, type Purchase, reverse } from './cards';
import { charge } from './purchases';

/** How a customer pays for a contract. If both are set, the account pays when the card is refused. */
export interface Payer {
  card?: Card;
  account?: Account;
  /** The day of the month for all payments but the first. By default it's the day on which the contract began. */
  day?: number;
  /**
   * The name of a payment method outside the bank, such as a slip or another bank's card. In that case, no money is moved in the
   * sandbox.
   */
  elsewhere?: string;
}

/** One of the monthly payments of a contract. The amount is in cents. */
export interface Due {
  date: Date;
  amount: WholeCents;
  paidOn?: Date;
  /** Set if it's part of a purchase with a card of this bank, also before its day. */
  purchase?: Purchase;
  /** There wasn't enough money. It's only tried again if the contract has `onLapse` or `neverLapses`. */
  isMissed?: boolean;
  /** Set while the bank is going to collect it. If a card pays, this also takes back the part of the purchase that isn't due yet. */
  callOff?(): void;
}

export interface DuesTerms {
  owner: Customer;
  /** The number of the contract. Every payment carries it. */
  reference: string;
  /** How the payments appear on statements and invoices, and who receives them. */
  description: string;
  counterpart: string;
  meaning?: Meaning;
  /** The app finds by this that a new contract, which has no number yet, waits for a signature. */
  about?: string;
  /** What else whoever signs it for a company has to read. */
  conditions?: string[];
  payer: Payer;
  /** One for each month, in cents. The first is paid when the contract is signed. */
  amounts: number[];
  /** The months are counted from this date. By default it's the date on which the contract is signed. */
  starts?: Date;
  /** The last day on which something can be paid for it, if that doesn't follow from the number of payments. */
  until?: Date;
  /** The first payment was made in another way, for example as part of a loan. */
  isFirstPaid?: boolean;
  /** The first payment comes later, for example by slip. Nothing is due before `beginWaiting`. */
  awaitsFirst?: boolean;
  /**
   * The amounts are the instalments of one price. With a card they are one purchase, so they are on its next invoices and use its
   * limit from the beginning.
   */
  isOnePrice?: boolean;
  /** Refuse the payments instead of using the overdraft. */
  sparesOverdraft?: boolean;
  /** After a payment was missed, nothing more is paid until `resumeDues`. */
  stopsWhenMissed?: boolean;
  /** A missed payment is tried again every day. This is called if it's still missing on the day of `lapsesOn`. */
  onLapse?(): void;
  /** A missed payment is tried again every day, for as long as the contract lasts. */
  neverLapses?: boolean;
  /** Called after each payment except the first. */
  onDue?(due: Due): void;
}

/**
 * What a customer pays every month for a contract, such as an insurance policy, a capitalization bond, a pension plan or a quota
 * in a consortium. The screens, the future entries and the statement are all based on this list.
 */
export interface Dues extends Omit<DuesTerms, 'amounts'>, Ordered {
  /** Whose contract it is, if an account with several holders pays for it. */
  by: User;
  /** The months are counted from this date. */
  starts: Date;
  /** Earliest first. */
  list: Due[];
}

/** The day in this month on which the customer pays, but not after the contract's last day. */
function dayIn(month: Date, day?: number, until?: Date): Date {
  const date = onDay(month, day);
  return until && date > until ? until : date;
}

export const openDues = ({ list }: Dues) => list.filter(({ paidOn, isMissed }) => !paidOn && !isMissed);
export const paidDues = ({ list }: Dues) => list.filter(({ paidOn }) => paidOn);

/** Whether this purchase pays for a contract, whose instalments follow the contract's days. */
export const isForContract = ({ dues }: Customer, purchase: Purchase) =>
  dues.some(({ list }) => list.some((due) => due.purchase === purchase));

export const isStopped = ({ stopsWhenMissed, list }: Dues) => !!stopsWhenMissed && list.some(({ isMissed }) => isMissed);

type DebitTerms = Pick<
  DuesTerms,
  'payer' | 'description' | 'counterpart' | 'reference' | 'meaning' | 'about' | 'conditions' | 'sparesOverdraft' | 'isOnePrice'
> &
  Partial<Pick<Dues, 'by'>>;

const moveOf = (
  { payer, by, description, counterpart, reference, meaning, sparesOverdraft }: DebitTerms,
  { amount }: Pick<Due, 'amount'>,
) => ({
  from: payer.account,
  by,
  amount,
  description,
  counterpart,
  reference,
  meaning,
  sparesOverdraft,
});

/** If the new day has already passed this month, the payment keeps its day. */
function newDateOf(clock: Clock, due: Due, { payer, until }: Pick<DuesTerms, 'payer' | 'until'>): Date {
  const date = dayIn(due.date, payer.day, until);
  return date > clock.now() ? date : due.date;
}

/** What a customer agrees to with the contract: its price or, if every month is paid for by itself, the largest payment. */
const weightOf = ({ isOnePrice }: Pick<DuesTerms, 'isOnePrice'>, amounts: number[]) =>
  isOnePrice ? addUp(amounts) : Math.max(0, ...amounts);

/** Companies may need two signatures for a contract, but not for each of its payments. Check this before anything changes. */
function checkContract(clock: Clock, terms: DebitTerms, amounts: number[], current?: Dues): void {
  const { payer } = terms;
  if (!payer.account || payer.card) return;
  // A new contract has no number yet. One that goes on isn't bought again, and nothing is paid for it today.
  const about = current
    ? { description: `Mudança em ${terms.description}`, check: () => checkOpen(current) }
    : { reference: undefined, about: terms.about };
  const { length } = amounts;
  const parts = terms.isOnePrice || length === 1 ? { instalments: length } : { repeats: 'monthly' as const, times: length };
  const next = current && openDues(current)[0];
  const { conditions } = terms;
  const contract = { ...moveOf(terms, { amount: weightOf(terms, amounts) }), ...about, ...parts, conditions };
  const firstOn = next && newDateOf(clock, next, { ...current, payer });
  checkDebit(contract, clock.now(), firstOn);
  noteDebit(contract, firstOn ?? clock.now());
}

function checkOpen(dues: Dues) {
  if (openDues(dues).length === 0) throw refuseForGood('Este contrato já terminou');
}

const amountsOf = (dues: Pick<Due, 'amount'>[]) => dues.map(({ amount }) => amount);

function buy(clock: Clock, dues: Dues, due: Due, isAgreed: boolean): void {
  const { payer, description, reference, about, conditions, isOnePrice, list } = dues;
  if (!payer.card) return;
  // What was missed is bought by itself: the others aren't due yet, or have already been bought.
  const parts = isOnePrice && !due.isMissed ? openDues(dues) : [due];
  const [amount, instalments] = [sumOf(parts), parts.length];
  const isMonthly = !isOnePrice && list.length > 1;
  const purchase = charge(clock, {
    card: payer.card,
    amount,
    instalments,
    isMonthly,
    isAgreed,
    description,
    reference,
    about,
    conditions,
  });
  for (const part of parts) part.purchase = purchase;
}

/** The card no longer pays what isn't due yet. */
function takeBack(clock: Clock, dues: Dues): void {
  const parts = openDues(dues).filter(({ purchase }) => purchase);
  const [purchase, card] = [parts[0]?.purchase, dues.payer.card];
  if (!purchase || !card) return;
  const amount = sumOf(parts);
  reverse(clock, { card, purchase, amount, instalments: parts.length });
  for (const part of parts) part.purchase = undefined;
}

function collect(clock: Clock, dues: Dues, due: Due, isAgreed = false): void {
  const { payer } = dues;
  const date = clock.now();
  if (!payer.elsewhere && !due.purchase) {
    const refusal = refusalOf(() => buy(clock, dues, due, isAgreed));
    if (refusal && !payer.account) throw refusal;
    if (!due.purchase) move(clock, { ...moveOf(dues, due), isAgreed, date });
  }
  due.paidOn = date;
}

/** The last day on which a missed payment is tried again. */
export const lapsesOn = ({ date }: Due) => shift(date, 30, 'd');

const tomorrowOf = (clock: Clock) => shift(clock.now(), 1, 'd');

/** What isn't paid from an account of this bank doesn't appear among the future entries. */
function plan(clock: Clock, dues: Dues, due: Due, date = due.date): void {
  const { card, elsewhere } = dues.payer;
  const owed = (day: Date) => (dues.neverLapses || (dues.onLapse && day <= lapsesOn(due)) ? due.amount : undefined);

  /** The contract goes on with the next payment, whether this one was made or not. */
  function goOn(isPaid: boolean) {
    Object.assign(due, isPaid ? { paidOn: clock.now() } : { isMissed: true });
    planNext(clock, dues);
    dues.onDue?.(due);
  }
  function end(isPaid: boolean) {
    due.callOff = undefined;
    if (!due.isMissed) return goOn(isPaid);
    if (isPaid) Object.assign(due, { paidOn: clock.now(), isMissed: undefined });
    else dues.onLapse?.();
  }

  if (!card && !elsewhere) {
    due.callOff = schedule(clock, {
      ...moveOf(dues, due),
      isAgreed: true,
      date,
      owed,
      later: () => openDues(dues).flatMap((next) => (next === due ? [] : { ...moveOf(dues, next), date: next.date })),
      onLate: () => due.isMissed || goOn(false),
      onEnd: (ending) => ending !== 'cancelled' && end(ending === 'done'),
    }).cancel;
    return;
  }
  const stop = tryDaily(clock, date, (tomorrow) => {
    const isRefused = !!refusalOf(() => collect(clock, dues, due, true));
    const goesOn = isRefused && owed(tomorrow) !== undefined;
    if (!goesOn) end(!isRefused);
    else if (!due.isMissed) goOn(false);
    return goesOn;
  });
  due.callOff = () => {
    stop();
    takeBack(clock, dues);
  };
}

function planNext(clock: Clock, dues: Dues): void {
  const [next] = openDues(dues);
  if (next && !isStopped(dues)) plan(clock, dues, next);
}

function callOff(due?: Due): void {
  due?.callOff?.();
  if (due) due.callOff = undefined;
}

/** Makes the first payment, and schedules the others. If the first one is refused, nothing has changed. */
export function beginDues(clock: Clock, { amounts, ...terms }: DuesTerms): Dues {
  const { payer, isFirstPaid, awaitsFirst } = terms;
  checkContract(clock, terms, amounts);
  // The instalments of a card purchase are counted from the purchase.
  const { starts = clock.now(), day = undefined } = payer.card && terms.isOnePrice ? {} : { ...payer, starts: terms.starts };
  const dateOf = (month: number) => (month === 0 ? clock.now() : dayIn(shift(starts, month, 'M'), day, terms.until));
  const by = askingUser(terms.owner) ?? terms.owner.users[0];
  const list = amounts.map((amount, month) => ({ amount, date: dateOf(month) }));
  const dues: Dues = { ...terms, by, orderedIn: accountInUse(terms.owner), starts, list };
  const [first] = dues.list;
  if (isFirstPaid) first.paidOn = clock.now();
  else if (!awaitsFirst) collect(clock, dues, first, !payer.card);
  terms.owner.dues.push(dues);
  if (!awaitsFirst) planNext(clock, dues);
  return dues;
}

/** The first payment has arrived. The others follow every month. */
export function beginWaiting(clock: Clock, dues: Dues): void {
  if (!dues.awaitsFirst) return;
  const now = clock.now();
  Object.assign(dues, { awaitsFirst: undefined, starts: now });
  for (const [month, due] of dues.list.entries()) due.date = month === 0 ? now : onDay(shift(now, month, 'M'), dues.payer.day);
  dues.list[0].paidOn = now;
  planNext(clock, dues);
}

/**
 * Changes how the remaining payments are made. If the new day has already passed this month, the next payment keeps its day. So nobody
 * pays on the day of the change, and nobody can put a payment off, or have one after the contract has ended.
 */
export function changePayer(clock: Clock, dues: Dues, payer: Payer): void {
  const open = openDues(dues);
  const late = dues.list.filter((due) => due.isMissed && due.callOff);
  const isNewAccount = payer.account !== dues.payer.account || dues.payer.card !== undefined;
  if (isNewAccount) checkContract(clock, { ...dues, payer }, amountsOf(open), dues);
  for (const due of [...late, ...open]) callOff(due);
  // A card has no day of its own. The customer's is needed again if an account pays later, or the amounts change.
  dues.payer = { ...payer, day: payer.day ?? dues.payer.day };
  for (const due of late) plan(clock, dues, due, tomorrowOf(clock));
  for (const due of open) due.date = newDateOf(clock, due, dues);
  planNext(clock, dues);
}

/** Replaces the remaining payments by others, also monthly. The next one keeps its day. */
export function changeAmounts(clock: Clock, dues: Dues, amounts: number[]): void {
  const open = openDues(dues);
  const [next] = open;
  if (!next) return;
  if (weightOf(dues, amounts) > weightOf(dues, amountsOf(open))) checkContract(clock, dues, amounts, dues);
  callOff(next);
  // The day that the customer wants, also after a month that doesn't have it.
  const day = dues.payer.day ?? dues.starts.getDate();
  dues.list = dues.list.filter((due) => due.paidOn || due.isMissed);
  const dateOf = (month: number) => (month === 0 ? next.date : dayIn(shift(next.date, month, 'M'), day, dues.until));
  dues.list.push(...amounts.map((amount, month) => ({ amount, date: dateOf(month) })));
  planNext(clock, dues);
}

/** The customer pays a part of the contract now. `covered` is more than the amount if paying early is cheaper. */
export function payAhead(clock: Clock, dues: Dues, amount: number, covered = amount): void {
  const paid: Due = { date: clock.now(), amount };
  collect(clock, dues, paid);
  shorten(clock, dues, covered, [paid]);
}

/** An amount has been paid in another way. What the customer would have paid last is no longer due. */
export function shorten(clock: Clock, dues: Dues, amount: number, paid: Due[] = []): void {
  const open = openDues(dues);
  callOff(open[0]);
  let left = open.reduce((sum, due) => sum + due.amount, -amount);
  const kept = open.flatMap((due) => {
    const part = Math.min(due.amount, Math.max(0, left));
    left -= part;
    return part > 0 ? [{ ...due, amount: part }] : [];
  });
  dues.list = [...dues.list.filter((due) => !open.includes(due)), ...paid, ...kept];
  planNext(clock, dues);
}

/** Tells the bank that there won't be enough money for the next payment. */
export function missNext(dues: Dues): void {
  const [next] = openDues(dues);
  callOff(next);
  next.isMissed = true;
}

/** The customer makes the missed payment now, and the others every month from now on. */
export function resumeDues(clock: Clock, dues: Dues): void {
  const missed = dues.list.find(({ isMissed }) => isMissed);
  if (!missed) return;
  collect(clock, dues, missed);
  Object.assign(missed, { date: clock.now(), isMissed: undefined });
  for (const [place, due] of openDues(dues).entries()) due.date = onDay(shift(clock.now(), place + 1, 'M'), dues.payer.day);
  planNext(clock, dues);
}

/** The contract has ended, and nothing more is paid for it. */
export function endDues(dues: Dues): void {
  for (const due of dues.list) callOff(due);
  dues.onLapse = undefined;
  dues.list = dues.list.filter((due) => due.paidOn || due.isMissed);
}

/** Takes `endDues` back. What would have been due in the meantime isn't. */
export function continueDues(clock: Clock, dues: Dues, open: Due[]): void {
  dues.list.push(...open.filter(({ date }) => date > clock.now()));
  planNext(clock, dues);
}
