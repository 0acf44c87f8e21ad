import { daysLate } from '@/core/date/banking-days';
import { newDate } from '@/core/date/read';
import { lastDay, shift } from '@/core/date/shift';
import { dayOfTransfer, ENDLESS, RepetitionFrequency } from '@/journeys/series/series';
import { actAs, askingUser, forAsker } from './asking';
import type { Clock } from './clock';
import type { Customer, User } from './customers';
import { type Account, checkAmount, type Move, staysHere } from './ledger';
import { sumOf, type WholeCents } from './money';
import { checkAllowance, move } from './paying';
import { refusalOf, refuse, refuseForGood } from './requests/refuse';
import { checkDebit, noteDebit } from './signatures';
import { withState } from './undo';

type PlanEnding = 'done' | 'refused' | 'cancelled';

/** A payment on a later date. */
export interface Plan extends Move {
  /** The due date. */
  date: Date;
  /** The description while it's still scheduled, if that is different, such as "Pix agendado". */
  announcedAs?: string;
  /** The Pix key of the recipient. */
  key?: string;
  /** Set if the payment is part of a series. */
  repeats?: 'weekly' | 'monthly';
  /**
   * The payments that are already known, but only scheduled when this one has ended. Earliest first, and perhaps without an end.
   */
  later?(): Iterable<Plan>;
  /** For a payment of a series: cancels all that are still to come. */
  endSeries?(): void;
  /** Set for the later payments of a series: whether they are within the daily limit is only checked on their day. */
  continues?: boolean;
  /** Whether the customer can cancel it. A transfer can be cancelled, the instalment of a loan can't. */
  isCancellable?: boolean;
  /**
   * Set if this pays out card sales. `used` is the amount in cents that the seller has already received in advance, `cnpj`
   * belongs to the card acquirer.
   */
  sale?: { brand: string; cnpj: string; used: number };
  /** For a salary: the instalments that its payer keeps for the customer's loans. The salary is always that much lower. */
  kept?(): { amount: WholeCents }[];
  /** For a salary: the part that isn't paid every month, such as a 13th salary. */
  extra?: WholeCents;
  /** The number of the purchase order that a buyer pays with this. */
  order?: number;
  /** The card invoice that it pays, as in `invoiceKey`. */
  invoice?: string;
  /**
   * If there isn't enough money, the bank tries again every day: always for the same amount, or for what this returns, until it returns
   * nothing. Customers only get a message about the first refusal, and see the next attempt among their future entries.
   */
  owed?: true | ((day: Date) => WholeCents | undefined);
  /**
   * It pays what is due on that day. If there isn't enough money on a day without banks, the next banking day is still on time, so the
   * bank tries again until then. That always holds for contracts (`isAgreed`) and for whatever is `owed`.
   */
  isDue?: boolean;
  /** What it really costs on its day, if that depends on an exchange rate. Until then, the amount is an estimate. */
  amountOn?(): WholeCents;
  /** The account that gets it on its day, if the payee can choose another one until then. */
  toOn?(): Account | undefined;
  /** Called if it wasn't paid on its day, and is tried again. */
  onLate?(): void;
  /** Called when the payment has ended in any way. `reason` is why the bank refused it, for example "Saldo insuficiente". */
  onEnd?(ending: PlanEnding, reason?: string): void;
}

/** From the app's code for a series. */
export const repeatsBy = (frequency?: number): Plan['repeats'] =>
  frequency ? (frequency === RepetitionFrequency.WEEKLY ? 'weekly' : 'monthly') : undefined;

/** A series of payments that a customer orders. Days are "DD/MM/YYYY". */
interface Series {
  firstDay: string;
  frequency: RepetitionFrequency;
  /** 0 or `ENDLESS` if the series has no end. */
  count: number;
}

const dayIn = ({ firstDay, frequency }: Series, number: number) => dayOfTransfer(firstDay, frequency, number);

/** Whoever signs a colleague's series reads its days, because a late signature only delays the first payment. */
export function describeDays(series?: Series): string[] {
  if (!series) return [];
  const { count } = series;
  const end = count > 2 && count < ENDLESS ? `, e a última em ${dayIn(series, count)}` : '';
  return [`A segunda vez é em ${dayIn(series, 2)}${end}`];
}

/** Refuses a series that is signed so late that its first two payments would be made on the same day. */
export function checkSeries(series: Series | undefined, paidOn: Date): void {
  if (!series || paidOn < newDate(dayIn(series, 2))) return;
  throw refuseForGood('O dia do segundo pagamento já chegou', { providencia: 'Faça a ordem de novo.' });
}

/** Included in `scheduled` of the account until it has ended, and of the other account if both have the same owner. */
export interface Scheduled extends Plan {
  id: number;
  /** It wasn't paid on its day, and the customer knows. */
  isLate?: boolean;
  /** `cancel` and `refuse` do nothing if the payment has already ended. */
  cancel(): void;
  /** For whatever makes the payment impossible before its day. The customer gets a message with the reason. */
  refuse(reason: string): void;
}

/** The given day of the month, or the last one if the month is shorter. Before the first, a monthly debit would be due again at once, forever. */
export function onDay(date: Date, day = date.getDate()): Date {
  if (!(day >= 1)) throw refuse(422, 'Escolha outro dia do mês');
  if (day === date.getDate()) return date;
  const moved = new Date(date);
  moved.setDate(Math.min(day, lastDay(date)));
  return moved;
}

/**
 * The next date of a monthly debit on this day. If it replaces another debit, it's in the same month as that one, so that nobody pays
 * twice or not at all in a month after changing the day. If the new day has already passed, it's only used from the next month on.
 */
export function nextDebit(now: Date, day: number, former?: Pick<Scheduled, 'date'>): Date {
  const replaced = former && former.date > now ? former.date : undefined;
  const month = replaced ?? now;
  const date = onDay(new Date(month.getFullYear(), month.getMonth(), 1), day);
  if (date > now) return date;
  return replaced ?? onDay(new Date(month.getFullYear(), month.getMonth() + 1, 1), day);
}

/** A debit that is repeated until this is cancelled. */
export interface Repeated {
  /** The next debit. Absent if there is nothing left to pay. */
  next?: Scheduled;
  cancel(): void;
}

/**
 * Schedules a debit, and the following one when it has ended, even if there wasn't enough money for it. `planAfter` gets the
 * previous debit, and returns nothing if that was the last one. It's also asked which debits will follow later, so it must only depend on
 * the previous one, and change nothing. For monthly debits it should take the date from `nextDebit`, which
 * keeps to the day that the customer wants: after a shorter month, the debit returns to the 31st. Whoever cancels a single debit chooses
 * whether the others continue: only `cancel` of this ends them.
 */
export function repeat(schedule: (plan: Plan) => Scheduled, planAfter: (last?: Plan) => Plan | undefined): Repeated {
  const state = { isOver: false };
  const repeated: Repeated = {
    cancel() {
      state.isOver = true;
      repeated.next?.cancel();
    },
  };
  function scheduleAfter(last?: Plan) {
    // If the last one is tried again, this one doesn't replace it.
    repeated.next = undefined;
    const plan = planAfter(last);
    const next =
      plan &&
      schedule({
        ...plan,
        endSeries: repeated.cancel,
        *later() {
          for (let following = planAfter(plan); following; following = planAfter(following)) yield following;
        },
        // While this debit is tried again, the following ones are already planned.
        onLate: () => scheduleAfter(plan),
        onEnd(ending, reason) {
          plan.onEnd?.(ending, reason);
          if (!next?.isLate && !state.isOver) scheduleAfter(plan);
        },
      });
    repeated.next = next;
  }
  scheduleAfter();
  return withState(repeated, state);
}

/**
 * Does something on this day, and again every day as long as it returns true. The bank tries by this whatever it tries more than once.
 * Returns a function that ends it.
 */
export function tryDaily(clock: Clock, day: Date, act: (tomorrow: Date) => boolean): () => void {
  return clock.at(day, () => {
    const tomorrow = shift(clock.now(), 1, 'd');
    return act(tomorrow) && tomorrow;
  });
}

/** Ends what the customer has scheduled and nobody can pay any more, for example because the invoice has been paid in another way. */
export function endImpossiblePayments({ accounts, users: [first] }: Customer): void {
  for (const account of accounts) {
    for (const plan of account.scheduled.filter(({ from, isCancellable, check }) => from === account && isCancellable && check)) {
      const refusal = actAs(plan.by ?? first, () => refusalOf(() => plan.check?.()), true);
      if (refusal?.isFinal) plan.refuse(refusal.message);
    }
  }
}

/** The number of scheduled payments per series. When one has been carried out, another one is added. */
export const SERIES_AHEAD = 12;

/** The user who is asking, if another holder or employee has scheduled the payment. */
function otherUser({ from, by }: Plan): User | undefined {
  const asker = from && askingUser(from.owner);
  return by && asker !== by ? asker : undefined;
}

/** Salaries and other regular income arrive at this hour, so that they can pay what is due on the same day. */
export const INCOME_AT = 5;
/** What is due earlier on a day is debited at this hour. */
const DEBITS_FROM = 6;

/** A salary is always lower by the instalments that its payer keeps. */
export const amountOf = ({ amount, kept }: Plan): WholeCents => amount - sumOf(kept?.() ?? []);

let plans = 0;

export function schedule(clock: Clock, plan: Plan): Scheduled {
  checkAmount(plan.amount);
  if (!plan.continues) checkAllowance(plan);
  checkDebit(plan, plan.date);
  // Whether it's repeated is part of the order, and not of each payment.
  noteDebit({ ...plan, repeats: undefined }, plan.date);
  const { from, to } = plan;
  // Nobody's bank knows today what somebody else will send tomorrow, or what another bank will.
  const isKnown = !from || staysHere(plan);
  const lists = [from, isKnown ? to : undefined].flatMap((account) => (account ? [account.scheduled] : []));
  const state = { isOpen: true };

  const list = () => {
    for (const plans of lists) plans.splice(plans.findLastIndex(({ date }) => date <= scheduled.date) + 1, 0, scheduled);
  };
  const unlist = () => {
    for (const plans of lists) if (plans.includes(scheduled)) plans.splice(plans.indexOf(scheduled), 1);
  };
  const tell = (reason: string, how: { cancelledBy?: User; isTriedAgain?: boolean } = {}) => {
    if (!scheduled.isLate) from?.refused.push({ ...scheduled, date: clock.now(), reason, ...how });
  };
  // Whoever cancels one payment of a series hasn't ordered those that follow it, and doesn't pay for them.
  const endForAsker = plan.onEnd && forAsker(plan.onEnd);
  const end = (ending: PlanEnding, reason?: string, onEnd = endForAsker) => {
    if (!state.isOpen) return;
    state.isOpen = false;
    callOff();
    unlist();
    const cancelledBy = ending === 'cancelled' && plan.isCancellable ? otherUser(plan) : undefined;
    if (cancelledBy) tell(`${cancelledBy.name} cancelou`, { cancelledBy });
    else if (reason) tell(reason);
    onEnd?.(ending, reason);
  };

  /** Returns whether the bank tries again tomorrow. */
  function pay(date: Date): boolean {
    // The payment no longer counts as scheduled, or the daily limit would include it twice.
    unlist();
    const refusal = refusalOf(() => {
      plan.check?.();
      if (plan.amountOn) scheduled.amount = plan.amountOn();
      if (plan.toOn) scheduled.to = plan.toOn();
      move(clock, { ...plan, to: scheduled.to, amount: scheduled.amount, date: clock.now() });
    });
    const isOnTime = (plan.isDue || plan.isAgreed || plan.owed) && daysLate(plan.date, date) === 0;
    if (refusal && !refusal.isFinal && isOnTime) {
      scheduled.date = date;
      list();
      return true;
    }
    const amount = !refusal || refusal.isFinal ? undefined : plan.owed === true ? plan.amount : plan.owed?.(date);
    if (!refusal || !amount) {
      end(refusal ? 'refused' : 'done', refusal?.message, plan.onEnd);
      return false;
    }
    const wasLate = scheduled.isLate;
    tell(refusal.message, { isTriedAgain: true });
    Object.assign(scheduled, { date, amount, isLate: true });
    list();
    if (!wasLate) plan.onLate?.();
    return true;
  }

  const scheduled: Scheduled = withState(
    {
      ...plan,
      id: ++plans,
      cancel: () => end('cancelled'),
      refuse: (reason: string) => end('refused', reason),
    },
    state,
  );
  if (plan.kept) Object.defineProperty(scheduled, 'amount', { get: () => amountOf(plan), enumerable: true });
  const isEarly = from && plan.date.getHours() < INCOME_AT;
  const callOff = tryDaily(clock, isEarly ? new Date(new Date(plan.date).setHours(DEBITS_FROM, 0, 0, 0)) : plan.date, pay);
  list();
  return scheduled;
}
