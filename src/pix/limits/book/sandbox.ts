import { shift } from '@/core/date/shift';
import { allowanceOf, type Bank, type Customer, formatCents, refuse } from '@/sandbox';
import { favourites } from '../../payment/payee/known/sandbox';
import { type Payment, payments } from '../../payment/sandbox';
import { isRefused, PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';

/** A setting of the customer. Changes that make the account safer are valid at once, all others after a day. */
export interface Setting {
  value: number;
  waiting?: { value: number; callOff(): void };
}

/** High enough that payments fail because of the balance, and not because of the limit or the time of day. */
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

/** Limits are in cents, the start of the night is a full hour. */
export const settingsOf = ({ records }: Customer) =>
  records('pix limits', () => {
    const limits = Object.fromEntries(Object.keys(NAMES).map((name) => [name, { value: FIRST_LIMIT }]));
    return { ...limits, nightStart: { value: 20 } } as Record<LimitName | 'nightStart', Setting>;
  });

/** There are no cash machines here, so an increase counts as confirmed. */
export function set({ clock }: Bank, setting: Setting, value: number) {
  const take = () => void Object.assign(setting, { value, waiting: undefined });
  setting.waiting?.callOff();
  if (value <= setting.value) take();
  else setting.waiting = { value, callOff: clock.at(shift(clock.now(), 1, 'd'), take) };
}

const isNight = (customer: Customer, moment: Date) =>
  moment.getHours() >= settingsOf(customer).nightStart.value || moment.getHours() < NIGHT_END;

/** The limits of a day start again at the end of the night and not at midnight. */
const dayOf = (moment: Date) => new Date(moment.getTime() - NIGHT_END * 3_600_000).toDateString();

/** The limits that apply to a payment ordered at this time. */
function limitsUsed({ from: { owner }, payee, day }: Payment, ordered: Date): LimitName[] {
  if (day > ordered) return ['scheduled'];
  const isFavourite = favourites(owner).some((each) => each.numeroIdentificadorPessoaPreferida === Number(payee.document));
  return [isNight(owner, ordered) ? 'night' : 'day', ...(isFavourite ? (['favourites'] as const) : [])];
}

/** Whether a payment counts towards the limits. Of a series, only the first payment does. */
function stands({ state, series, refund }: Payment) {
  const isCalledOff = state === undefined || isRefused(state) || state === states.CANCELADO_USUARIO.code;
  return !isCalledOff && !refund && (series?.number ?? 1) === 1;
}

/** What can still be sent within this limit, by a payment that leaves the account on the given day. */
export function available(bank: Bank, customer: Customer, name: LimitName, day = bank.clock.now()): number {
  const today = dayOf(bank.clock.now());
  let left = settingsOf(customer)[name].value;
  for (const payment of payments(bank).values()) {
    const { from, orderedAt, amount } = payment;
    const isOfToday = from.owner === customer && orderedAt && dayOf(orderedAt) === today;
    if (isOfToday && stands(payment) && limitsUsed(payment, orderedAt).includes(name)) left -= amount;
  }
  return Math.max(0, Math.min(left, allowanceOf(customer, day)));
}

/** Refuses a payment that exceeds one of the customer's limits. Refunds are always allowed. */
export function checkLimits(bank: Bank, payment: Payment) {
  if (payment.refund) return;
  const { owner } = payment.from;
  const single: LimitName[] = owner.mode === 'PJ' ? ['channel', 'role'] : ['channel'];
  for (const name of [...limitsUsed(payment, bank.clock.now()), ...single]) {
    const left = available(bank, owner, name, payment.day);
    if (payment.amount > left) {
      throw refuse(422, 'Valor acima do seu limite Pix', {
        providencia: `Seu ${NAMES[name]} permite até R$ ${formatCents(left)} agora.`,
      });
    }
  }
}
