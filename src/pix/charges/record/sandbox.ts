// The sandbox's only register of charges. The screens for charges write to it, and payments read it.
import { daysLate } from '@/core/date';
import { type Bank, type Customer, drawQrCode, formatCents, hasAccount, refuse, refuseForGood } from '@/sandbox';
import { activeKey, documentOf } from '../../keys/directory/sandbox';
import { readCode, writeCode } from '../../scan/format/sandbox';
import type { Payment, Person } from '../../shared/sandbox';
import { PIX_ESTADO_PAGAMENTOS as states } from '../../shared/states';
import { OPERATION_TYPE, type OperationType } from '../../shared/tables';
import { CHARGE_STATE, type ChargeTerms, type CreatedCharge } from '../operations';
import { sampleCharges } from '../samples/sandbox';

export interface Due {
  day: Date;
  /** Without it, the charge can't be paid late. */
  lastDay?: Date;
  /** In percent. Interest is per month. */
  interest: number;
  fine: number;
  discounts: { until: Date; amount: number }[];
  rebate: number;
}

/** A charge. Amounts are in cents. */
export interface Charge {
  id: number;
  payee: Person;
  key: string;
  name: string;
  kind: OperationType;
  /** For charges with change: only the purchase. */
  amount: number;
  /** The suggested amount of change or withdrawal. */
  cash?: number;
  /** The payer may choose a different amount. */
  isAmountOpen: boolean;
  isSingle: boolean;
  conciliation: string;
  createdAt: Date;
  /** Without either of these two, the charge never expires. */
  expiresAt?: Date;
  due?: Due;
  debtor?: { document: string; address?: ChargeTerms['devedor'] };
  details?: [label: string, text: string][];
  isArchived?: boolean;
  /** Refused by the person who should pay. */
  isDeclined?: boolean;
  /** All payments that were prepared for it, whether they were carried out or not. */
  payments: Pick<Payment, 'endToEndId' | 'amount' | 'state' | 'paidAt' | 'scheduled'>[];
  /** For areas that sell something with it. */
  onPaid?(payment: Payment): void;
}

export type NewCharge = Pick<Charge, 'payee' | 'amount'> & Partial<Omit<Charge, 'id'>>;

const completed = (id: number, createdAt: Date, given: NewCharge): Charge => ({
  id,
  createdAt,
  key: given.payee.keys[0],
  name: 'Pix',
  kind: OPERATION_TYPE.REQUEST_QR_CODE,
  isAmountOpen: given.amount === 0,
  isSingle: true,
  payments: [],
  ...given,
  conciliation: given.conciliation || `KOV${String(id).padStart(8, '0')}`,
});

/** The charges of all banks, sorted by id. */
export const charges = (bank: Bank) =>
  bank.records('pix charges', () => sampleCharges(bank).map((given, place) => completed(place + 1, bank.clock.now(), given)));

export function issue(bank: Bank, given: NewCharge): Charge {
  const all = charges(bank);
  const charge = completed(all.length + 1, bank.clock.now(), given);
  if (all.some(({ payee, conciliation }) => payee.document === charge.payee.document && conciliation === charge.conciliation)) {
    throw refuse(422, 'Você já tem uma cobrança com esta identificação', { providencia: 'Escolha outra.' });
  }
  all.push(charge);
  return charge;
}

/** Newest first. Codes of what other areas sell aren't among them: those areas list them, and are the only ones to change them. */
export const chargesOf = (bank: Bank, customer: Customer) =>
  charges(bank)
    .filter(({ payee, onPaid }) => hasAccount(customer, payee.account) && !onPaid)
    .reverse()
    .sort((one, other) => +other.createdAt - +one.createdAt);

const addressOf = (id: number) => `pix.exemplo.com.br/cobranca/${id}`;

export const codeOf = ({ id, payee }: Pick<Charge, 'id' | 'payee'>) => writeCode({ address: addressOf(id) }, payee.name);

export function chargeOfCode(bank: Bank, text = ''): Charge | undefined {
  const address = readCode(text)?.address;
  return charges(bank).find(({ id }) => addressOf(id) === address);
}

export const created = async (charge: Charge): Promise<CreatedCharge> => ({
  idSolicitacao: charge.id,
  qrcode: codeOf(charge),
  imagemQrcode: await drawQrCode(codeOf(charge)),
});

export const paymentsOf = ({ payments }: Charge) => payments.filter(({ paidAt }) => paidAt !== undefined);

export const lastDayOf = ({ day, lastDay = day }: Due) => lastDay;

const dayOf = (moment: Date) => new Date(moment).setHours(0, 0, 0, 0);

const isOver = ({ due, expiresAt }: Charge, moment: Date) =>
  due ? daysLate(lastDayOf(due), moment) > 0 : expiresAt !== undefined && moment > expiresAt;

/** Customers who delete a key are told that nobody can pay by its codes any more. */
export function hasKey(bank: Bank, { key, payee }: Charge): boolean {
  if (!payee.account || !key) return true;
  const active = activeKey(bank, key);
  return active !== undefined && documentOf(active) === payee.document;
}

/**
 * Who gets the money now: the customer may have moved the key to another account. What other areas sell is paid into the account that
 * they name.
 */
export function payeeOf(bank: Bank, { key, payee, onPaid }: Charge): Person {
  const account = payee.account && !onPaid ? activeKey(bank, key)?.account : undefined;
  if (!account) return payee;
  const { branch, number, variation } = account;
  return { ...payee, branch, number, variation, account };
}

export function stateOf(bank: Bank, charge: Charge) {
  if (charge.isArchived) return CHARGE_STATE.ARCHIVED;
  if (charge.isDeclined) return CHARGE_STATE.DECLINED;
  if (charge.isSingle && paymentsOf(charge).length > 0) return CHARGE_STATE.PAID;
  return isOver(charge, bank.clock.now()) || !hasKey(bank, charge) ? CHARGE_STATE.EXPIRED : CHARGE_STATE.ACTIVE;
}

const refusals = {
  [CHARGE_STATE.PAID]: 'Esta cobrança já foi paga',
  [CHARGE_STATE.EXPIRED]: 'Esta cobrança expirou',
  [CHARGE_STATE.ARCHIVED]: 'Esta cobrança foi cancelada por quem a emitiu',
  [CHARGE_STATE.DECLINED]: 'Este pedido foi recusado',
};
const waiting: (number | undefined)[] = [states.AGENDADO.code, states.ANALISE_SEGURANCA.code];

/** Scheduled, or examined by the bank. */
export const isOnItsWay = ({ state }: Pick<Payment, 'state'>) => waiting.includes(state);

/** `own` is the payment that is being checked, if it already belongs to the charge. */
export function checkPayable(bank: Bank, charge: Charge, own?: Payment) {
  if (!hasKey(bank, charge))
    throw refuseForGood('A chave desta cobrança não recebe mais Pix', { providencia: 'Peça outro código.' });
  const state = stateOf(bank, charge);
  // Perhaps by the same customer, on another phone.
  const providencia = state === CHARGE_STATE.PAID ? 'Se foi você, não precisa fazer mais nada.' : 'Fale com quem vai receber.';
  if (state !== CHARGE_STATE.ACTIVE) throw refuseForGood(refusals[state], { providencia });
  if (charge.isSingle && charge.payments.some((each) => each !== own && isOnItsWay(each))) {
    throw refuse(422, 'Esta cobrança já tem um pagamento a caminho');
  }
}

/**
 * The amount to pay on that day. Early payment gets the best discount that is still valid, late payment costs a fine and daily
 * interest.
 */
export function priceOn({ amount, cash = 0, kind, due }: Pick<NewCharge, 'amount' | 'cash' | 'kind' | 'due'>, day: Date) {
  const change = kind === OPERATION_TYPE.REQUEST_CHANGE_QR_CODE ? cash : 0;
  if (!due) return { discount: 0, fine: 0, interest: 0, total: amount + change };
  const owed = amount - due.rebate;
  const late = Math.max(0, daysLate(due.day, day));
  const discount = Math.max(0, ...due.discounts.filter(({ until }) => dayOf(day) <= dayOf(until)).map((each) => each.amount));
  const fine = late > 0 ? Math.round((owed * due.fine) / 100) : 0;
  const interest = Math.round((owed * due.interest * late) / 30 / 100);
  return { discount, fine, interest, total: owed - discount + fine + interest };
}

/**
 * Runs when the payment is prepared, when it is sent and, if it was scheduled, on its day, because the charge may have been paid,
 * changed or archived in between.
 */
function checkPayment(bank: Bank, charge: Charge, payment: Payment) {
  const { amount, cash = 0 } = payment;
  // A payment that has waited for a signature is paid later than planned.
  const day = new Date(Math.max(+payment.day, +bank.clock.now()));
  checkPayable(bank, charge, payment);
  if (isOver(charge, day)) throw refuseForGood('Esta cobrança não pode ser paga nesta data');
  // The payer can choose the change, but not the price.
  const isChange = charge.kind === OPERATION_TYPE.REQUEST_CHANGE_QR_CODE;
  const price = isChange ? charge.amount + cash : priceOn(charge, day).total;
  if (!charge.isAmountOpen && amount !== price) {
    throw refuseForGood(`O valor desta cobrança é R$ ${formatCents(price)}`, { providencia: 'Leia o código de novo.' });
  }
}

/** Links a prepared payment to the charge. It only counts as paid once the money has moved. */
export function announce(bank: Bank, charge: Charge, payment: Payment) {
  payment.check = () => {
    checkPayment(bank, charge, payment);
    payment.payee = payeeOf(bank, charge);
  };
  payment.check();
  payment.onPaid = () => charge.onPaid?.(payment);
  payment.charge = { name: charge.name, message: '' };
  charge.payments.push(payment);
}
