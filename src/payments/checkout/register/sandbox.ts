// The sandbox's only register of charges and payments of the checkout, for both payers and recipients.
import { DateUtil, daysLate, onBankingDay } from '@/core/date';
import { type Due, type Charge as PixCharge, paymentsOf as pixPaymentsOf, priceOn } from '@/pix/charges/record/sandbox';
import { execute } from '@/pix/payment/sandbox';
import { asPerson, newIdentifier, type Payment as PixPayment, payments as pixPayments } from '@/pix/shared/sandbox';
import {
  type Account,
  type Bank,
  businesses,
  type Card,
  type Customer,
  forAsker,
  formatCents,
  hasAccount,
  type Plastic,
  type Purchase,
  pointsFor,
  refuse,
  refuseForGood,
  type Slip,
  type SlipPayment,
  senderOf,
} from '@/sandbox';
import { aboutCharge, isCard, PAYMENT_TYPE, type PaymentType } from '../shared/codes';
import { sampleCharges } from './samples/sandbox';

/** Amounts are in cents. */
export interface Charge {
  /** `numeroSolicitacaoPagamento` */
  number: number;
  /** Who receives the money. Without an account it goes to another bank, or to this bank itself. */
  receiver: { name: string; document: string; account?: Account };
  covenant?: number;
  name: string;
  /** 0 lets the payer choose. */
  amount: number;
  kinds: PaymentType[];
  /** Can only be paid once. */
  isSingle: boolean;
  createdAt: Date;
  /** The last day on which it can be paid. */
  lastDay?: Date;
  due?: Omit<Due, 'lastDay' | 'rebate'>;
  debtor?: { document: string; name: string };
  pixKey?: string;
  /** Change it with `deleteCharge`. */
  readonly isDeleted?: boolean;
  /** Oldest first. */
  payments: Payment[];
  /** The corresponding Pix charge, which is created when somebody requests the code. */
  pix?: PixCharge;
  slip?: Slip;
  /**
   * Replaces the standard conditions. The payer pays the fees for cards (in percent), so the recipient gets the full amount
   * immediately.
   */
  ownTerms?: { cardSurcharge: number; monthlyRate: number; loanCounts: number[] };
  /** Description in the recipient's statement. */
  receivedAs?: string;
  /** What it pays, such as the number of a loan, so that its screens find a company's payment that needs another signature. */
  about?: string;
  /** For areas that sell something through the checkout. */
  onPaid?(payment: Payment): void;
}

export type NewCharge = Pick<Charge, 'receiver' | 'name' | 'amount' | 'kinds'> & Partial<Omit<Charge, 'number' | 'payments'>>;

/**
 * `cost` is the interest of a card's instalments. `outside` is an account at another bank, a card of another bank, a wallet or a loan.
 * A loan continues after a refund, so the refund goes to the account in `refundTo`.
 */
export type Source =
  | { account: Account }
  | { card: Card; plastic?: Plastic; instalments?: number; cost?: number }
  | { pointsOf: Customer }
  | { outside: { name: string; document: string; account?: Account; brand?: string }; refundTo?: Account };

export type Price = Record<'discount' | 'fine' | 'interest' | 'total', number>;

export interface Payment extends Omit<Price, 'total'> {
  /** `numeroPagamento` */
  number: number;
  /** Appears in entries and purchases. For Pix it is the end-to-end identifier. */
  reference: string;
  charge: Charge;
  kind: PaymentType;
  from: Source;
  payer: { name: string; document: string };
  amount: number;
  date: Date;
  /** The bank's fee, and when the recipient gets the rest. */
  fee: number;
  creditedOn: Date;
  purchase?: Purchase;
  refunds: Refund[];
}

export interface Refund {
  number: number;
  /** Of the Pix that was sent for the refund. */
  endToEndId?: string;
  amount: number;
  date: Date;
}

const FIRST_CHARGE = 1001;
const FIRST_PAYMENT = 500_001;
export const CARD_FEE = 4.99;
export const CARD_DAYS = 31;

/** Whoever knows a charge's number can read and pay it, so nobody may guess it. */
const secretNumber = () => Number.parseInt(crypto.randomUUID().replaceAll('-', '').slice(0, 12), 16);

const completed = (number: number, createdAt: Date, given: NewCharge): Charge => ({
  number,
  createdAt,
  isSingle: given.due !== undefined,
  payments: [],
  ...given,
});

const counters = (bank: Bank) => bank.records('checkout counters', () => ({ payments: 0, refunds: 0 }));

export const newPaymentNumber = (bank: Bank) => FIRST_PAYMENT + counters(bank).payments++;

const ownerOf = (from: Exclude<Source, { outside: unknown }>): Customer =>
  'account' in from ? from.account.owner : 'card' in from ? from.card.owner : from.pointsOf;

function payerOf(bank: Bank, from: Source) {
  const { name, document } = 'outside' in from ? from.outside : bank.signerOf(ownerOf(from));
  return { name, document };
}

/** Both holders of a joint account see what was paid from it, but not what the other one has paid with a card or points. */
export const isPaidBy = (bank: Bank, { from, payer }: Payment, customer: Customer) =>
  'account' in from ? hasAccount(customer, from.account) : payer.document === bank.signerOf(customer).document;

type Paid = Pick<Payment, 'kind' | 'from' | 'amount' | 'date'> & Partial<Payment>;

/** Records a payment whose money has already moved. */
export function note(bank: Bank, charge: Charge, paid: Paid): Payment {
  const { number = newPaymentNumber(bank) } = paid;
  const { total: _, ...price } = priceOf(charge, paid.date);
  const known = { number, charge, reference: referenceOf(number), payer: payerOf(bank, paid.from), fee: 0, refunds: [] };
  const payment = { ...known, ...price, creditedOn: paid.date, ...paid };
  charge.payments.push(payment);
  if (charge.isSingle) withdrawCodes(charge);
  charge.onPaid?.(payment);
  return payment;
}

export const noteSlip = (bank: Bank, charge: Charge, { from, payer, purchase, amount, date }: SlipPayment): Payment =>
  note(bank, charge, { kind: PAYMENT_TYPE.BOLETO, from, payer, purchase, amount, date });

export const notePix = (bank: Bank, charge: Charge, { endToEndId: reference, from: account, by, amount, paidAt }: PixPayment) =>
  note(bank, charge, {
    kind: PAYMENT_TYPE.PIX,
    from: { account },
    payer: senderOf(account, by),
    amount,
    date: paidAt ?? bank.clock.now(),
    reference,
  });

/** Nobody can pay it any more, neither here nor with a code that they have copied before. */
export function deleteCharge(charge: Charge) {
  (charge as { isDeleted?: boolean }).isDeleted = true;
  withdrawCodes(charge);
}

/** Makes its Pix code and slip invalid. */
function withdrawCodes({ pix, slip }: Charge) {
  if (pix && pixPaymentsOf(pix).length === 0) pix.isArchived = true;
  else if (pix) pix.isSingle = true;
  if (slip && slip.state !== 'paid') slip.cancel();
}

export const referenceOf = (payment: number) => `CCK${payment}`;

/** Imports refunds from the Pix statement, so that nothing is refunded twice. */
function takeInPixRefunds(bank: Bank, payment: Payment) {
  for (const { endToEndId, refund, amount, paidAt } of pixPayments(bank).values()) {
    if (refund?.of !== payment.reference || !paidAt || payment.refunds.some((each) => each.endToEndId === endToEndId)) continue;
    noteRefund(bank, payment, { amount, date: paidAt, endToEndId });
  }
}

function noteRefund(bank: Bank, payment: Payment, given: Omit<Refund, 'number'>): Refund {
  const made = { number: ++counters(bank).refunds, ...given };
  payment.refunds.push(made);
  return made;
}

/** Oldest first, including deleted ones. */
export function charges(bank: Bank): Charge[] {
  const all = bank.records('checkout charges', () =>
    sampleCharges(bank).map(({ paid = [], ...given }, place) => {
      const charge = completed(FIRST_CHARGE + place, bank.clock.now(), given);
      for (const payment of paid) note(bank, charge, payment);
      return charge;
    }),
  );
  for (const { pix, payments } of all) if (pix) for (const payment of payments) takeInPixRefunds(bank, payment);
  return all;
}

export function issueCharge(bank: Bank, given: NewCharge): Charge {
  const all = charges(bank);
  const onPaid = given.onPaid && forAsker(given.onPaid);
  all.push(completed(secretNumber(), bank.clock.now(), { ...given, onPaid }));
  return all[all.length - 1];
}

export function findCharge(bank: Bank, number: number | string): Charge {
  const charge = charges(bank).find((each) => each.number === Number(number));
  if (!charge) throw refuse(422, 'Não encontramos esta cobrança', { providencia: 'Peça outro link a quem vai receber.' });
  return charge;
}

const allPayments = (bank: Bank) => charges(bank).flatMap(({ payments }) => payments);

export function findPayment(bank: Bank, number: number | string): Payment {
  const payment = allPayments(bank).find((each) => each.number === Number(number));
  if (!payment) throw refuse(422, 'Não encontramos este pagamento');
  return payment;
}

const isPast = (bank: Bank, day?: Date) => day !== undefined && daysLate(day, bank.clock.now()) > 0;

/** An overdue charge can still be paid. One that has expired can't. */
export function stateOf(bank: Bank, charge: Charge) {
  if (charge.isDeleted) return 'deleted';
  if (charge.isSingle && charge.payments.length > 0) return 'paid';
  if (isPast(bank, charge.lastDay)) return 'expired';
  return isPast(bank, charge.due?.day) ? 'overdue' : 'active';
}

const refusals: Record<string, string> = {
  deleted: 'Esta cobrança foi excluída por quem a emitiu',
  paid: 'Esta cobrança já foi paga',
  expired: 'Esta cobrança expirou',
};

export function checkPayable(bank: Bank, charge: Charge) {
  const state = stateOf(bank, charge);
  // Perhaps by the same customer, on another phone.
  const providencia = state === 'paid' ? 'Se foi você, não precisa fazer mais nada.' : 'Fale com quem vai receber.';
  if (refusals[state]) throw refuseForGood(refusals[state], { providencia });
}

/** Uses the rules for Pix charges: the best discount that is still valid, or fine and interest. */
export const priceOf = ({ amount, due }: Charge, day: Date): Price => priceOn({ amount, due: due && { ...due, rebate: 0 } }, day);

export interface Paying {
  charge: Charge;
  kind: PaymentType;
  from: Source;
  /** By default the current price. A charge with a fixed amount accepts nothing else. */
  amount?: number;
  /** Set if the payment already has a number. */
  number?: number;
}

/** Open Finance and wallets pay by Pix. Charges that accept cards accept those of all banks. */
const accepts = ({ kinds }: Charge, kind: PaymentType) =>
  kinds.includes(kind) ||
  (isCard(kind) && kinds.some(isCard)) ||
  ((kind === PAYMENT_TYPE.PISP || kind === PAYMENT_TYPE.BITFY) && kinds.includes(PAYMENT_TYPE.PIX));

/** Refuses if the charge, the method or the amount is wrong. Returns the amount. */
export function checkPayment(bank: Bank, { charge, kind, amount: given }: Omit<Paying, 'from'>): number {
  checkPayable(bank, charge);
  if (!accepts(charge, kind)) throw refuse(422, 'Esta cobrança não aceita esta forma de pagamento');
  const { total } = priceOf(charge, bank.clock.now());
  const amount = given ?? total;
  if (!Number.isSafeInteger(amount) || amount <= 0) throw refuse(422, 'Valor inválido');
  if (charge.amount > 0 && amount !== total) throw refuseForGood(`O valor desta cobrança é R$ ${formatCents(total)}`);
  return amount;
}

/** If a company pays, whoever signs that also reads what it's for. */
export const conditionsOf = ({ name }: Charge) => [`Cobrança: ${name}`];

/**
 * Debits the payer and credits the recipient, or refuses without changing anything. The money of a card payment arrives a month
 * later, minus the fee.
 */
export function payCharge(bank: Bank, paying: Paying): Payment {
  const { charge, kind, from } = paying;
  const amount = checkPayment(bank, paying);
  const { name, account: to } = charge.receiver;
  const date = bank.clock.now();
  const { number = newPaymentNumber(bank) } = paying;
  const reference = referenceOf(number);
  const conditions = conditionsOf(charge);
  const words = { description: 'Pagamento Kov Pay', receivedAs: charge.receivedAs ?? 'Recebimento Kov Pay', reference };

  if ('account' in from) {
    const check = () => void checkPayment(bank, { ...paying, amount });
    bank.move({
      ...words,
      from: from.account,
      to,
      amount,
      counterpart: name,
      isSent: true,
      about: charge.about ?? aboutCharge(charge.number),
      conditions,
      check,
    });
    return note(bank, charge, { number, kind, from, payer: senderOf(from.account, bank.actor()), amount, date });
  }
  if ('outside' in from && from.outside.account) {
    bank.move({ ...words, description: 'Pix enviado', from: from.outside.account, to, amount, counterpart: name });
    return note(bank, charge, { number, kind, from, amount, date });
  }
  let purchase: Purchase | undefined;
  if ('card' in from) {
    const { card, plastic, instalments, cost = 0 } = from;
    const price = { amount: amount + cost, interest: cost };
    purchase = bank.charge({ card, plastic, instalments, ...price, description: name, reference, conditions });
  } else if ('pointsOf' in from) {
    if (from.pointsOf.points < pointsFor(amount)) throw refuse(422, 'Pontos insuficientes');
    from.pointsOf.points -= pointsFor(amount);
  }
  const isDeferred = isCard(kind) && !charge.ownTerms;
  const fee = isDeferred ? Math.round((amount * CARD_FEE) / 100) : 0;
  const creditedOn = isDeferred ? onBankingDay(DateUtil.addDays(date, CARD_DAYS)) : date;
  const { name: counterpart, document } = payerOf(bank, from);
  // Whoever pays their own charge, for example with a card of another bank, has no income from it.
  const meaning = charge.receiver.document === document ? ('own' as const) : undefined;
  const credit = { ...words, to, amount: amount - fee, counterpart, meaning };
  const brand = 'card' in from ? from.card.brand : 'outside' in from ? from.outside.brand : undefined;
  const sale = { brand: brand ?? '', cnpj: businesses.ternio.document, used: 0 };
  if (to && isDeferred) bank.schedule({ ...credit, date: creditedOn, sale });
  else if (to) bank.move(credit);
  return note(bank, charge, { number, kind, from, amount, date, fee, creditedOn, purchase });
}

export const refundable = ({ amount, refunds }: Payment) => refunds.reduce((left, refund) => left - refund.amount, amount);

/** What the recipient keeps of a payment. */
export const creditOf = (payment: Payment) => Math.max(0, refundable(payment) - payment.fee);

/** Sends a separate Pix, so that the refund appears in both Pix statements. Returns its identifier. */
function sendPixBack(bank: Bank, of: string, { from, to, amount }: { from: Account; to: Account; amount: number }) {
  const [endToEndId, token] = [newIdentifier(bank, true), crypto.randomUUID()];
  const pix = { endToEndId, token, from, payee: asPerson(bank, to), amount, day: bank.clock.now(), description: '' };
  pixPayments(bank).set(endToEndId, { ...pix, refund: { of, isCash: false } });
  execute(bank, { endToEndPix: endToEndId, tokenPgr: token });
  return endToEndId;
}

/** The account that gets what is refunded. Undefined for cards, points and wallets. */
export const refundAccountOf = ({ from }: Payment): Account | undefined =>
  'account' in from ? from.account : 'outside' in from ? (from.refundTo ?? from.outside.account) : undefined;

/** Returns money to where the payment came from, or refuses without changing anything. */
export function refund(bank: Bank, payment: Payment, { from, amount }: { from: Account; amount: number }): Refund {
  const left = refundable(payment);
  if (amount > left) throw refuse(422, `Deste pagamento só é possível devolver R$ ${formatCents(left)}`);
  const { from: source, purchase, payer, reference } = payment;
  const to = refundAccountOf(payment);
  const date = bank.clock.now();
  if (to && payment.kind === PAYMENT_TYPE.PIX) {
    return noteRefund(bank, payment, { amount, date, endToEndId: sendPixBack(bank, reference, { from, to, amount }) });
  }
  const words = { description: 'Devolução Kov Pay', receivedAs: 'Devolução recebida', counterpart: payer.name, reference };
  bank.move({ ...words, from, to, amount, meaning: 'refund' });
  if ('card' in source && purchase) {
    // A corresponding share of the interest is refunded too. It is calculated from what is left, so that partial refunds don't
    // lose cents.
    const cost = purchase.amount - (purchase.interestBack ?? 0);
    const share = (part: number) => Math.round((cost * part) / payment.amount);
    bank.reverse({ card: source.card, purchase, amount: share(left) - share(left - amount) });
  } else if ('pointsOf' in source) {
    const { pointsOf } = source;
    // Each holder of a joint account has their own points.
    const holder = pointsOf.users.find(({ cpf }) => cpf === payer.document);
    bank.actAs(holder, () => {
      pointsOf.points += pointsFor(left) - pointsFor(left - amount);
    });
  }
  return noteRefund(bank, payment, { amount, date });
}
