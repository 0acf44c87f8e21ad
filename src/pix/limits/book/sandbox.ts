import { shift } from '@/core/date/shift';
import { Money } from '@/core/text';
import { type Bank, type Customer, refuse } from '@/sandbox';
import { favourites } from '../../payment/payee/known/sandbox';
import { type Payment, payments } from '../../payment/sandbox';
import { isRefused, PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';

/** Something that the customer sets. What makes the account safer holds at once, all else a day later. */
export interface Setting {
  value: number;
  waiting?: { value: number; callOff(): void };
}

/** More than most accounts hold, so that a payment can fail for want of money, and at whatever hour. */
const FIRST_LIMIT = 5_000_000;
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

/** Limits are cents; the night starts at a full hour. */
export const settingsOf = ({ records }: Customer) =>
  records('pix limits', () => {
    const limits = Object.fromEntries(Object.keys(NAMES).map((name) => [name, { value: FIRST_LIMIT }]));
    return { ...limits, nightStart: { value: 20 } } as Record<LimitName | 'nightStart', Setting>;
  });

/** This bank has no cash machine to confirm a raise at: it counts as confirmed when it is asked for. */
export function set({ clock }: Bank, setting: Setting, value: number) {
  const take = () => void Object.assign(setting, { value, waiting: undefined });
  setting.waiting?.callOff();
  if (value <= setting.value) take();
  else setting.waiting = { value, callOff: clock.at(shift(clock.now(), 1, 'd'), take) };
}

const isNight = (customer: Customer, moment: Date) =>
  moment.getHours() >= settingsOf(customer).nightStart.value || moment.getHours() < NIGHT_END;

/** The limits begin anew when the night ends, not at midnight. */
const dayOf = (moment: Date) => new Date(moment.getTime() - NIGHT_END * 3_600_000).toDateString();

/** The limits that a payment uses up when it is ordered at that moment. */
function limitsUsed({ from: { owner }, payee, day }: Payment, ordered: Date): LimitName[] {
  if (day > ordered) return ['scheduled'];
  const isFavourite = favourites(owner).some((each) => each.numeroIdentificadorPessoaPreferida === Number(payee.document));
  return [isNight(owner, ordered) ? 'night' : 'day', ...(isFavourite ? (['favourites'] as const) : [])];
}

/** Of a series only the first transfer was ordered by the customer. */
function stands({ state, series, refund }: Payment) {
  const isCalledOff = state === undefined || isRefused(state) || state === states.CANCELADO_USUARIO.code;
  return !isCalledOff && !refund && (series?.number ?? 1) === 1;
}

export function available(bank: Bank, customer: Customer, name: LimitName): number {
  const today = dayOf(bank.clock.now());
  let left = settingsOf(customer)[name].value;
  for (const payment of payments(bank).values()) {
    const { from, orderedAt, amount } = payment;
    const isOfToday = from.owner === customer && orderedAt && dayOf(orderedAt) === today;
    if (isOfToday && stands(payment) && limitsUsed(payment, orderedAt).includes(name)) left -= amount;
  }
  return Math.max(0, left);
}

/** Refuses a payment that one of the customer's limits has no room for. What is given back needs none. */
export function checkLimits(bank: Bank, payment: Payment) {
  if (payment.refund) return;
  const { owner } = payment.from;
  const single: LimitName[] = owner.mode === 'PJ' ? ['channel', 'role'] : ['channel'];
  for (const name of [...limitsUsed(payment, bank.clock.now()), ...single]) {
    const left = available(bank, owner, name);
    if (payment.amount > left) {
      throw refuse(422, 'Valor acima do seu limite Pix', {
        providencia: `Seu ${NAMES[name]} permite até R$ ${Money.format(left)} agora.`,
      });
    }
  }
}
