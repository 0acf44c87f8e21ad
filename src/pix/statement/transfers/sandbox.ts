import { type Account, accountInUse, type Bank, type Customer, hasAccount, type PastPix, refuse, senderOf } from '@/sandbox';
import { settlePayment } from '../../payment/sandbox';
import { asPerson, everybody, type Payment, type Person, payments } from '../../shared/sandbox';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';

/** A payment in the format for statement, details and receipts. It may come from the sample data or have been made since. */
export interface Transfer
  extends Pick<
      Payment,
      'endToEndId' | 'payee' | 'key' | 'amount' | 'cash' | 'description' | 'charge' | 'refund' | 'series' | 'isOnCredit'
    >,
    Pick<PastPix, 'fee' | 'dispute'> {
  /** The bank's own identifier. */
  id: string;
  payer: Person;
  state: number;
  /** Time or planned date of the payment. */
  moment: Date;
  /** When it was paid or ordered, in milliseconds. 0 for payments that were scheduled in the sample data. */
  newsAt: number;
  hasMoved: boolean;
}

const idOf = (endToEndId: string) => `P${endToEndId.slice(-11)}`;

function personOf(bank: Bank, side: PastPix['from']): Person {
  if (typeof side !== 'string') return asPerson(bank, side);
  const person = everybody(bank).find(({ name }) => name === side.toUpperCase());
  if (!person) throw new Error('Nobody of this name takes part in Pix');
  return person;
}

const upper = ({ name, document }: ReturnType<typeof senderOf>) => ({ name: name.toUpperCase(), document });

function ofPayment(bank: Bank, payment: Payment): Transfer {
  const { endToEndId, from, by, day, orderedAt = day, paidAt, payee } = payment;
  const payer = personOf(bank, from);
  // After a minute, payments complete even if nobody looks them up.
  if (payee.account || +bank.clock.now() - +orderedAt > 60_000) settlePayment(payment);
  return {
    ...payment,
    id: idOf(endToEndId),
    // Either holder of a joint account can have sent it.
    payer: by ? { ...payer, ...upper(senderOf(from, by)) } : payer,
    state: payment.state as number,
    moment: paidAt ?? new Date(Math.max(+day, +orderedAt)),
    newsAt: Number(paidAt ?? payment.orderedAt ?? 0),
    hasMoved: paidAt !== undefined,
  };
}

const pastStates = {
  paid: states.PAGO,
  scheduled: states.AGENDADO,
  analysed: states.ANALISE_SEGURANCA,
  unsigned: states.PENDENTE_ASSINATURA,
  refused: states.NEGADO_SED,
  cancelled: states.CANCELADO_USUARIO,
};
const disputeStates = { open: states.EM_CONTESTACAO, returned: states.CONTESTADO, denied: states.CONTESTACAO_INDEFERIDA };

function ofPast(bank: Bank, pix: PastPix): Transfer {
  const { endToEndId, date, dispute, refundOf } = pix;
  const payee = personOf(bank, pix.to);
  return {
    ...pix,
    id: idOf(endToEndId),
    payer: personOf(bank, pix.from),
    payee,
    key: refundOf ? undefined : payee.keys[0],
    description: pix.comment ?? '',
    refund: refundOf && { of: refundOf.endToEndId, isCash: false },
    state: (dispute ? disputeStates[dispute.ending ?? 'open'] : pastStates[pix.state]).code,
    moment: date,
    newsAt: date > bank.clock.now() ? 0 : +date,
    hasMoved: pix.state === 'paid',
  };
}

/** All payments that were ordered, newest first. */
export function transfers(bank: Bank): Transfer[] {
  const ordered = [...payments(bank).values()].filter(({ state }) => state !== undefined);
  const all = [...bank.pastPix.map((pix) => ofPast(bank, pix)), ...ordered.map((payment) => ofPayment(bank, payment))];
  return all.reverse().sort((one, other) => +other.moment - +one.moment);
}

/** Whether it's the account in use, or savings with the same number. Lists leave out what has passed through another account. */
export const isInUse = (customer: Customer, account?: Account) =>
  hasAccount(customer, account) && account?.number === accountInUse(customer)?.number;

export const isSentBy = (customer: Customer, { payer }: Transfer) => hasAccount(customer, payer.account);

/** The recipient only sees a payment when the money has arrived. */
export const isReceivedBy = (customer: Customer, { payee, hasMoved }: Transfer) =>
  hasMoved && hasAccount(customer, payee.account);

/** Finds a payment of this customer, by either of its identifiers. */
export function transferOf({ bank, customer }: { bank: Bank; customer: Customer }, id: string): Transfer {
  const found = transfers(bank).find((transfer) => transfer.id === id || transfer.endToEndId === id);
  if (!found || !(isSentBy(customer, found) || isReceivedBy(customer, found))) throw refuse(404, 'Pix não localizado');
  return found;
}

export const refundsOf = (bank: Bank, { endToEndId }: Transfer) =>
  transfers(bank).filter(({ refund }) => refund?.of === endToEndId);

/** The amounts that can still be refunded, in cents. Disputed payments can't be refunded by the customer. */
export function leftToRefund(bank: Bank, transfer: Transfer) {
  const { amount, cash = 0, state, refund } = transfer;
  if (state !== states.PAGO.code || refund) return { money: 0, cash: 0 };
  const standing = refundsOf(bank, transfer).filter((each) => each.hasMoved || each.state === states.ANALISE_SEGURANCA.code);
  const given = (isCash: boolean) => standing.reduce((sum, each) => sum + (each.refund?.isCash === isCash ? each.amount : 0), 0);
  return { money: amount - cash - given(false), cash: cash - given(true) };
}
