import { onBankingDay } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { accountInUse, actAs, askingPhone, askingUser, isRequest, isSentByAsker, ofAllHolders, sender } from './asking';
import type { Clock } from './clock';
import type { Customer, User } from './customers';
import { dayText } from './days';
import { type Account, checkCurrency, type Entry, move as enterMove, type Move, staysHere, staysTheirs } from './ledger';
import { addUp, type WholeCents, writeMoney } from './money';
import { enter, grossFor, type Investment, payoutOf, reservesOf } from './products/holdings';
import { refuse } from './requests/refuse';
import type { Plan } from './schedule';
import { checkDebit, noteDebit } from './signatures';

// The bank's rules for every debit, however the customer pays: what an account can pay, and how much may leave it.

/** The most that can leave a youth account in a day. */
export const YOUTH_CAP = 50_000;

interface Cap {
  amount: WholeCents;
  why: string;
  /** What the same person sends with other phones doesn't count. */
  isForPhone?: boolean;
}

/**
 * The most that some customers can send a day by Pix, transfers and bills together. The screens with limits show the same amount.
 */
export function dailyCapOf(customer: Customer): Cap | undefined {
  const { device, guardians, restrictedUntil } = customer;
  const until = restrictedUntil ? ` até ${dayText(restrictedUntil)}` : '';
  // What was scheduled before the phone was blocked is still paid: nobody is asking for it then.
  const isForbidden = device === 'NAO_AUTORIZADO' && isRequest();
  const caps: Cap[] = [
    ...(isForbidden ? [{ amount: 0, why: 'Enquanto este celular não for liberado', isForPhone: true }] : []),
    ...(device === 'QUARENTENA'
      ? [{ amount: 100_000, why: `Em carência${until} (celular liberado há pouco)`, isForPhone: true }]
      : []),
    ...(guardians.length > 0 ? [{ amount: YOUTH_CAP, why: 'Na conta jovem' }] : []),
  ];
  return caps.sort((one, other) => one.amount - other.amount)[0];
}

export const describeCap = ({ why, amount }: Cap) => `${why}, o limite é de ${writeMoney(amount)} por dia`;

/** Investments are only redeemed automatically for the first account, also to pay for another investment. */
export const hasReserves = (account: Account) => account === account.owner.accounts[0];

/**
 * In a joint account the investments are those of the holder who has ordered the payment. For what nobody in particular has ordered, such
 * as a fee, the holders' investments are redeemed in turn.
 */
export function reservesFor(account: Account, by = askingUser(account.owner)): Investment[] {
  const { owner } = account;
  if (!hasReserves(account)) return [];
  return by && owner.users.includes(by) ? actAs(by, () => reservesOf(owner)) : ofAllHolders(owner, reservesOf);
}

/** What the account can pay immediately: its balance, the investments that are redeemed automatically, and the overdraft. */
export const usableOf = (account: Account, sparesOverdraft = false, by?: User): number =>
  reservesFor(account, by).reduce(
    (sum, reserve) => sum + payoutOf(reserve),
    account.balance + (sparesOverdraft ? 0 : account.overdraft),
  );

export function checkFunds(account: Account, amount: WholeCents): void {
  checkCurrency(account);
  if (usableOf(account) < amount) throw refuse(422, 'Saldo insuficiente');
}

const isOn = (day: Date) => (each: { date: Date }) => each.date.toDateString() === day.toDateString();

/** What was sent without debiting an account, such as a Pix on credit. */
const sentOnCredit = ({ records }: Customer) =>
  records('sent on credit', (): Pick<Entry, 'date' | 'amount' | 'by' | 'phone'>[] => []);

/** The customer owes this money instead of paying it now, but it leaves the bank like any other. */
export function noteSentOnCredit({ from, to, amount, by }: Move, date: Date): void {
  if (from && !staysHere({ from, to })) sentOnCredit(from.owner).push({ ...sender(), by, amount, date });
}

/**
 * How much this customer can still send on that day. Payments scheduled for it are included, but not those of a colleague or of the
 * account's other holder, who have other phones.
 */
export function allowanceOf(owner: Customer, day: Date): number {
  const cap = dailyCapOf(owner);
  if (!cap) return Number.POSITIVE_INFINITY;
  const { accounts } = owner;
  const sent = accounts.flatMap(({ entries }) => entries.filter(isOn(day)).filter(({ isSent }) => isSent));
  const waiting = accounts.flatMap((account) =>
    account.scheduled.filter(isOn(day)).filter((plan) => plan.isSent && plan.from === account && !staysHere(plan)),
  );
  const here = askingPhone(owner);
  const isElsewhere = ({ phone = here }) => cap.isForPhone && phone !== here;
  const onCredit = sentOnCredit(owner).filter(isOn(day));
  const counting = [...sent, ...waiting, ...onCredit].filter((each) => isSentByAsker(owner, each) && !isElsewhere(each));
  return cap.amount - addUp(counting.map(({ amount }) => Math.abs(amount)));
}

export function checkAllowance({
  from,
  to,
  amount,
  isSent,
  date,
}: Pick<Plan, 'from' | 'to' | 'amount' | 'isSent' | 'date'>): void {
  if (!from || !isSent || staysHere({ from, to })) return;
  const cap = dailyCapOf(from.owner);
  if (cap && amount > allowanceOf(from.owner, date)) {
    throw refuse(422, describeCap(cap));
  }
}

const RETURNED: Record<string, string> = { 'TED enviada': 'TED devolvida', 'DOC enviado': 'DOC devolvido' };

/**
 * On the next banking day, another bank returns what it can't credit. What nobody here has sent goes to the account in which the customer
 * has ordered it: the first one may be one that they share with somebody else.
 */
function awaitReturn(clock: Clock, { from, to, amount, currency, description, counterpart, meaning, refundOf }: Move) {
  const account = from ?? (to && accountInUse(to.owner));
  if (!account || !to?.isMistyped) return;
  const back = { to: account, amount, currency, counterpart, description: RETURNED[description] ?? 'Crédito devolvido' };
  const means = from ? { meaning: staysTheirs({ from, to }) ? ('own' as const) : ('refund' as const) } : { meaning, refundOf };
  clock.at(onBankingDay(shift(clock.now(), 1, 'd')), () => move(clock, { ...back, ...means, date: clock.now() }));
}

/**
 * Transfers the money. If the bank refuses, nothing changes. Missing money comes from investments first, and from the overdraft
 * last.
 */
export function move(clock: Clock, order: Move & { date: Date }): void {
  const { from, amount, date, sparesOverdraft, by } = order;
  checkAllowance(order);
  checkDebit(order, date);
  if (from && from.balance < amount && usableOf(from, sparesOverdraft, by) >= amount && order.to !== from) {
    for (const reserve of reservesFor(from, by)) {
      const part = Math.min(amount - from.balance, payoutOf(reserve));
      if (part <= 0) continue;
      const gross = grossFor(reserve, part);
      enterMove({ to: from, amount: part, description: 'Resgate automático', counterpart: reserve.name, meaning: 'saved', date });
      enter(from.owner, reserve, { kind: 'redemption', date, amount: -gross, tax: gross - part, due: date });
    }
  }
  enterMove(order);
  noteDebit(order, date);
  awaitReturn(clock, order);
}
