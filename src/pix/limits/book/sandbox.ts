import { shift } from '@/core/date/shift';
import {
  allowanceOf,
  type Bank,
  type Customer,
  dailyCapOf,
  describeCap,
  formatCents,
  hasAccount,
  isSentByAsker,
  refuse,
  YOUTH_CAP,
} from '@/sandbox';
import { favourites } from '../../payment/payee/known/sandbox';
import { type Payment, payments } from '../../shared/sandbox';
import { isRefused, PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';

/** A setting of the customer. Changes that make the account safer are valid at once, all others after a day. */
export interface Setting {
  value: number;
  waiting?: { value: number; callOff(): void };
}

/**
 * Youth accounts and new customers start with low limits, above all at night. Those of a youth account stay the same after the 18th
 * birthday, until the customer raises them. The other sample customers have raised theirs, so that their payments don't depend on
 * the time of day at which somebody tries them.
 */
function firstLimitOf(customer: Customer, name: LimitName): number {
  if (customer.hadYouthAccount) return name === 'night' ? 20_000 : YOUTH_CAP;
  return name === 'night' && customer.isNewcomer && customer.mode === 'PF' ? 100_000 : 5_000_000;
}

/** The highest limit that the customer can choose. */
export const highestOf = (customer: Customer) =>
  (customer.guardians.length > 0 ? dailyCapOf(customer)?.amount : undefined) ?? 50_000_000;

export const NIGHT_END = 6;

const NAMES = {
  day: 'limite diurno',
  night: 'limite noturno',
  scheduled: 'limite para agendar',
  favourites: 'limite para pessoas cadastradas',
  channel: 'limite por Pix no aplicativo',
  role: 'limite por Pix de operador',
};
export type LimitName = keyof typeof NAMES;

/** Limits are in cents, the start of the night is a full hour. */
export const settingsOf = (customer: Customer) =>
  customer.records('pix limits', () => {
    const names = Object.keys(NAMES) as LimitName[];
    const limits = Object.fromEntries(names.map((name) => [name, { value: firstLimitOf(customer, name) }]));
    return { ...limits, nightStart: { value: 20 } } as Record<LimitName | 'nightStart', Setting>;
  });

/** The sample orders are older than this book. Once somebody has changed a limit, they are checked like all others. */
function watchSamples(bank: Bank) {
  for (const pix of bank.pastPix) {
    const { from, amount, date: day } = pix;
    if (pix.state === 'unsigned' && typeof from !== 'string')
      pix.checkLimits = () => checkLimits(bank, { from, amount, day, payee: { document: '' } });
  }
}

/** There are no cash machines here, so an increase counts as confirmed. */
export function set(bank: Bank, setting: Setting, value: number) {
  const { clock } = bank;
  watchSamples(bank);
  const take = () => void Object.assign(setting, { value, waiting: undefined });
  setting.waiting?.callOff();
  if (value <= setting.value) take();
  else setting.waiting = { value, callOff: clock.at(shift(clock.now(), 1, 'd'), take) };
}

const isNight = (customer: Customer, moment: Date) =>
  moment.getHours() >= settingsOf(customer).nightStart.value || moment.getHours() < NIGHT_END;

/** The limits of a day start again at the end of the night and not at midnight. */
const dayOf = (moment: Date) => new Date(moment.getTime() - NIGHT_END * 3_600_000).toDateString();

/** What the limits depend on. */
type Limited = Pick<Payment, 'from' | 'amount' | 'day' | 'refund'> & { payee: Pick<Payment['payee'], 'document'> };

/** The limits that apply to a payment ordered at this time. */
function limitsUsed({ from: { owner }, payee, day }: Limited, ordered: Date): LimitName[] {
  if (day > ordered) return ['scheduled'];
  const isFavourite = favourites(owner).some((each) => each.numeroIdentificadorPessoaPreferida === Number(payee.document));
  return [isNight(owner, ordered) ? 'night' : 'day', ...(isFavourite ? (['favourites'] as const) : [])];
}

/**
 * Whether a payment counts towards the limits. Of a series, only the first payment does. What another user of the company has to
 * sign counts from then on, and is checked again.
 */
function stands({ state, series, refund }: Payment) {
  const isOpen = state === undefined || state === states.PENDENTE_ASSINATURA.code;
  const isCalledOff = isOpen || isRefused(state) || state === states.CANCELADO_USUARIO.code;
  return !isCalledOff && !refund && (series?.number ?? 1) === 1;
}

/** The limit as it applies now. Some customers can send less than they have chosen. */
export const limitOf = (customer: Customer, name: LimitName): number =>
  Math.min(settingsOf(customer)[name].value, dailyCapOf(customer)?.amount ?? Number.POSITIVE_INFINITY);

/** Transfers count towards the limit of the night too, or it would protect nobody. */
const nightTransfers = ({ records }: Customer) => records('transfers at night', (): { orderedAt: Date; amount: number }[] => []);

export function countTransfer({ clock }: Bank, customer: Customer, amount: number) {
  const orderedAt = clock.now();
  if (isNight(customer, orderedAt)) nightTransfers(customer).push({ orderedAt, amount });
}

/** What can still be sent within this limit, by a payment that leaves the account on the given day. */
export function available(bank: Bank, customer: Customer, name: LimitName, day = bank.clock.now()): number {
  const today = dayOf(bank.clock.now());
  let left = settingsOf(customer)[name].value;
  for (const payment of payments(bank).values()) {
    const { from, orderedAt, amount } = payment;
    const isOfToday = hasAccount(customer, from) && orderedAt && dayOf(orderedAt) === today;
    // A company has chosen its limits for all its employees.
    const counts = customer.mode === 'PJ' || isSentByAsker(customer, payment);
    if (isOfToday && counts && stands(payment) && limitsUsed(payment, orderedAt).includes(name)) left -= amount;
  }
  if (name === 'night') {
    for (const { orderedAt, amount } of nightTransfers(customer)) if (dayOf(orderedAt) === today) left -= amount;
  }
  return Math.max(0, Math.min(left, allowanceOf(customer, day)));
}

function refuseAbove(left: number, amount: number, name: LimitName, limit = 'limite Pix', reason = '') {
  if (amount <= left) return;
  throw refuse(422, `Valor acima do seu ${limit}`, {
    providencia: `Seu ${NAMES[name]} permite até R$ ${formatCents(left)} agora.${reason}`,
  });
}

/** For transfers that leave the account immediately. */
export function checkNight(bank: Bank, customer: Customer, amount: number) {
  if (isNight(customer, bank.clock.now())) refuseAbove(available(bank, customer, 'night'), amount, 'night', 'limite noturno');
}

/** Refuses a payment that exceeds one of the customer's limits. Refunds are always allowed. */
export function checkLimits(bank: Bank, payment: Limited) {
  if (payment.refund) return;
  const { owner } = payment.from;
  const single: LimitName[] = owner.mode === 'PJ' ? ['channel', 'role'] : ['channel'];
  // The customer hasn't chosen this one, and doesn't know it yet.
  const cap = payment.amount > allowanceOf(owner, payment.day) ? dailyCapOf(owner) : undefined;
  for (const name of [...limitsUsed(payment, bank.clock.now()), ...single]) {
    refuseAbove(available(bank, owner, name, payment.day), payment.amount, name, undefined, cap && ` ${describeCap(cap)}.`);
  }
}
