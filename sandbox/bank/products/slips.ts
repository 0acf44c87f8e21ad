import { daysBetween, daysLate } from '@/core/date/banking-days';
import { shift } from '@/core/date/shift';
import { OWN_BANK } from '@/core/text';
import { type BillKind, completeBarCode, findBarCodeType, toBarCode, toTypedLine } from '@/core/text/bill-code';
import { forAsker } from '../asking';
import type { Customer, Party } from '../customers';
import { type Account, checkAmount, type Meaning, senderOf } from '../ledger';
import { type WholeCents, writeMoney } from '../money';
import { checkAllowance, checkFunds } from '../paying';
import { refuse, refuseForGood } from '../requests/refuse';
import type { Scheduled } from '../schedule';
import type { World } from '../world';
import type { Card, Purchase } from './cards';
import { checkCredit } from './purchases';
import { amountOfBill, dueDateOfBill, dueFactor } from './slip-code';

/** A payment slip, or a utility or tax bill. All amounts are in cents. */
export interface Slip {
  kind: BillKind;
  /** 44 digits. */
  barCode: string;
  /** 47 or 48 digits. */
  typedLine: string;
  /** Who receives the money. `account` is only set for customers of this bank. */
  issuer: { name: string; document?: string; account?: Account };
  /** The bank that issued the slip. */
  collector: { code: string; name: string };
  /** The customer that the slip was issued for. Anyone can pay it. */
  payer?: Customer;
  /** The person or company whose name is on the slip. Defaults to the payer's main holder. */
  debtor?: Party;
  /** Who has to pay if the debtor doesn't. */
  guarantor?: Party;
  /** The loan that it repays. Customers are reminded of the instalment, not of this slip as well. */
  contract?: string;
  /** The card invoice that it pays, as in `invoiceKey`. */
  invoice?: string;
  /** It repays what a card or a loan has lent, so credit cards can't pay it. */
  repaysCredit?: boolean;
  /** The amount printed on the slip. 0 means that the payer chooses it. */
  amount: WholeCents;
  /** What is still owed, if the slip can be paid in parts. More than that is refused. */
  left?(): number;
  due?: Date;
  /** Each is valid until its day. Only the best one counts. */
  discounts?: { amount: number; until: Date }[];
  /** What it costs on a day before its due date, if that depends on the day. */
  priceBefore?(day: Date): WholeCents;
  /** A reduction that doesn't depend on the date. */
  rebate?: number;
  /** Percentages of the amount that apply after the due date: the fine once, the interest per month. */
  fine?: number;
  monthlyInterest?: number;
  /** The first day on which the fine applies, if it's later. */
  fineFrom?: Date;
  /** The last day on which it can be paid. */
  lastDay?: Date;
  isCancelled: boolean;
  /** For the issuer. Payments that are scheduled for it don't take place. */
  cancel(): void;
  /** Additional fields that some companies want the payer to fill in. */
  fields?: { label: string; mask: 'DATA' | 'VALOR' | 'TEXTO'; help: string }[];
  /** Past and scheduled payments. A payment that is refused or cancelled is removed. */
  payments: SlipPayment[];
  /** The customer who has cancelled a payment before it was made, so that no automatic payment schedules it again. */
  calledOffBy?: Customer;
  readonly state: 'open' | 'scheduled' | 'paid';
  onPaid?(payment: SlipPayment): void;
  /** What paying it means to this customer, for example that it repays their own loan. */
  meaningFor?(by: Customer): Meaning | undefined;
}

export interface SlipPayment {
  by: Customer;
  /** Where a refund goes: to the account, the card or the points that have paid it. */
  from: SlipPaying['from'];
  /** Whoever has paid it, also if a joint account has several holders. */
  payer: Pick<Party, 'name' | 'document'>;
  /** Set if a card has paid it. */
  purchase?: Purchase;
  amount: WholeCents;
  date: Date;
  isScheduled: boolean;
  /** Set while it's scheduled. */
  plan?: Scheduled;
}

export type NewSlip = Pick<Slip, 'issuer' | 'amount'> &
  Partial<Omit<Slip, 'typedLine' | 'payments' | 'state' | 'isCancelled' | 'cancel'>>;

/** `total` is `amount` minus `discount` and `rebate`, plus `fine` and `interest`. */
export type SlipPrice = Record<'amount' | 'discount' | 'rebate' | 'fine' | 'interest' | 'total', number>;

export interface SlipPaying {
  slip: Slip;
  /** When paying by card, `cost` is the interest for paying in instalments. */
  from: { account: Account } | { card: Card; instalments?: number; cost?: number } | { pointsOf: Customer };
  /** The default is today. Later dates are only possible when paying from an account. */
  date?: Date;
  /** The default is the price on that day. A different amount is only accepted if the slip has no fixed amount. */
  amount?: number;
  /** The customer was told that it's already paid, and wants to pay it again. */
  isAgain?: boolean;
  /** What the receipt says besides the amount and the day. */
  receipt?: string[];
}

export const payerOf = (from: SlipPaying['from']): Customer =>
  'account' in from ? from.account.owner : 'card' in from ? from.card.owner : from.pointsOf;

/** The register of everything that can be paid by bar code. */
export interface Slips {
  all: Slip[];
  /** If there is no `barCode`, one is generated that contains the due date and the amount. */
  issue(slip: NewSlip): Slip;
  /**
   * Finds a slip by its bar code or typed line. A valid code from another bank is registered with the data that it contains.
   * Invalid codes are refused.
   */
  find(code: string): Slip;
  /** `find` for whoever wants to pay: refuses what nobody can pay any more. */
  findToPay(code: string): Slip;
  priceOn(slip: Slip, day?: Date): SlipPrice;
  /** For the issuer. Payments that were scheduled for another price don't take place, and the payers learn that at once. */
  change(slip: Slip, terms: Partial<NewSlip>): void;
  /** Throws the same refusals as `pay` but doesn't pay anything. Returns the amount. */
  check(paying: SlipPaying): number;
  /** Throws if a payment that was ordered earlier is no longer possible: the slip has changed since, or somebody else has paid it. */
  checkAgain(paying: SlipPaying): void;
  /**
   * Pays or schedules a slip. If it's refused, nothing changes. It's only paid twice if `isAgain` is set, also if somebody else has
   * paid it since the customer opened it.
   */
  pay(paying: SlipPaying): SlipPayment;
}

const CANCELLED = 'Este boleto foi cancelado';
const CHANGED = 'O valor deste boleto mudou';
const PAID = 'Este boleto já foi pago';

/** Whether the issuer still accepts a payment on that day. */
export const isAccepted = ({ isCancelled, lastDay }: Slip, day: Date) => !isCancelled && !(lastDay && daysLate(lastDay, day) > 0);

function refuseUnaccepted(slip: Slip, day: Date) {
  if (isAccepted(slip, day)) return;
  // Paying a loan's slip changes the loan, which then cancels its slips, also this one.
  if (slip.isCancelled) refusePaid(slip);
  // The bank itself has issued it.
  const ownAdvice = slip.contract && 'O que falta pagar está em “Meus empréstimos”.';
  if (slip.isCancelled) throw refuseForGood(CANCELLED, { providencia: ownAdvice ?? 'Fale com quem o emitiu.' });
  throw refuseForGood('O prazo para pagar este boleto terminou', { providencia: ownAdvice ?? 'Peça outro a quem o emitiu.' });
}

function refusePaid({ state }: Slip) {
  if (state === 'paid') throw refuseForGood(PAID);
}

/** For an order that waits for a signature. There is a reason if the customer hasn't deleted it. */
export const callOffFor = (slip: Slip, by: Customer) => (reason?: string) => {
  if (!reason) slip.calledOffBy = by;
};

const CENTS_A_POINT = 2;
export const pointsFor = (amount: number) => Math.ceil(amount / CENTS_A_POINT);
export const worthOfPoints = (points: number) => points * CENTS_A_POINT;

const dayOf = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());
/** The best discount for paying on that day. */
export const discountOn = ({ discounts = [] }: Slip, day: Date) =>
  discounts.filter(({ until }) => daysBetween(day, until) >= 0).sort((one, other) => other.amount - one.amount)[0];

const digits = (value: number, length: number) => String(value).padStart(length, '0');

function newBarCode({ kind, collector, due, amount }: Pick<Slip, 'kind' | 'collector' | 'due' | 'amount'>, number: number) {
  if (kind === 'CONVENIO') return completeBarCode(`836${digits(amount, 11)}0042${digits(number, 25)}`);
  return completeBarCode(`${collector.code}9${due ? dueFactor(due) : '0000'}${digits(amount, 10)}${digits(number, 25)}`);
}

export function createSlips({ clock, move, schedule, charge, signerOf, actor }: World): Slips {
  const all: Slip[] = [];

  function issue({ kind = 'TITULO', collector = OWN_BANK, ...terms }: NewSlip): Slip {
    const barCode = terms.barCode ?? newBarCode({ ...terms, kind, collector }, 31_415_926_535_000 + all.length);
    const slip: Slip = {
      ...terms,
      // If the payer has a joint account, only the issuer knows which of its holders the slip is for.
      debtor: terms.debtor ?? terms.payer?.mainHolder,
      due: terms.due && dayOf(terms.due),
      onPaid: terms.onPaid && forAsker(terms.onPaid),
      kind: findBarCodeType(barCode) ?? kind,
      collector,
      barCode,
      typedLine: toTypedLine(barCode),
      payments: [],
      isCancelled: false,
      cancel() {
        slip.isCancelled = true;
        for (const { plan } of [...slip.payments]) plan?.refuse(slip.state === 'paid' ? PAID : CANCELLED);
      },
      get state() {
        const waits = this.payments.length > 0 && this.payments.every(({ isScheduled }) => isScheduled);
        if (this.left) return this.left() === 0 ? 'paid' : waits ? 'scheduled' : 'open';
        return waits ? 'scheduled' : this.payments.length > 0 ? 'paid' : 'open';
      },
    };
    all.push(slip);
    return slip;
  }

  function find(code: string): Slip {
    const barCode = toBarCode(code);
    if (!barCode) throw refuse(422, 'Código de barras inválido', { providencia: 'Confira os números e tente de novo.' });
    const known = all.find((slip) => slip.barCode === barCode);
    if (known) return known;
    const bank = barCode.slice(0, 3);
    return issue({
      barCode,
      issuer: { name: findBarCodeType(barCode) === 'CONVENIO' ? `Convênio ${barCode.slice(15, 19)}` : 'Beneficiário de teste' },
      collector: OWN_BANK.is(bank) ? OWN_BANK : { code: bank, name: `Banco ${bank}` },
      amount: amountOfBill(barCode),
      due: dueDateOfBill(barCode, clock.now()),
    });
  }

  function findToPay(code: string): Slip {
    const slip = find(code);
    refuseUnaccepted(slip, clock.now());
    return slip;
  }

  function priceOn(slip: Slip, day = clock.now()): SlipPrice {
    const { amount, rebate = 0, due } = slip;
    if (slip.left) return { amount, discount: 0, rebate: 0, fine: 0, interest: 0, total: slip.left() };
    const late = due ? Math.max(0, daysLate(due, day)) : 0;
    const isEarly = due !== undefined && daysBetween(day, due) > 0;
    const discount = isEarly && slip.priceBefore ? amount - slip.priceBefore(day) : (discountOn(slip, day)?.amount ?? 0);
    const isFined = late > 0 && daysBetween(slip.fineFrom ?? day, day) >= 0;
    const fine = isFined ? Math.round((amount * (slip.fine ?? 0)) / 100) : 0;
    const interest = Math.round((amount * (slip.monthlyInterest ?? 0) * late) / 3000);
    return { amount, discount, rebate, fine, interest, total: amount - discount - rebate + fine + interest };
  }

  function change(slip: Slip, terms: Partial<NewSlip>) {
    Object.assign(slip, terms);
    for (const { plan, amount, date } of [...slip.payments]) {
      if (slip.amount > 0 && amount !== priceOn(slip, date).total) plan?.refuse(CHANGED);
    }
  }

  /** Tells the issuer, and at once also those who have scheduled a payment of the same slip for a later day. */
  function complete(slip: Slip, payment: SlipPayment) {
    slip.onPaid?.(payment);
    if (slip.state === 'paid') for (const { plan } of [...slip.payments]) plan?.refuse(PAID);
  }

  function check({ slip, from, date = clock.now(), amount: given }: SlipPaying): number {
    refuseUnaccepted(slip, clock.now());
    if (slip.left?.() === 0) throw refuseForGood(PAID);
    const days = daysBetween(clock.now(), date);
    if (!(days >= 0 && date <= shift(clock.now(), 366, 'd'))) throw refuse(422, 'Escolha uma data entre hoje e daqui a um ano');
    refuseUnaccepted(slip, date);
    const { total } = priceOn(slip, date);
    const amount = given ?? total;
    checkAmount(amount);
    if (slip.amount > 0 && amount !== total) throw refuseForGood(CHANGED, { providencia: 'Comece o pagamento de novo.' });
    if (slip.left && amount > total)
      throw refuseForGood('Valor acima do que falta pagar', { providencia: `Pague até ${writeMoney(total)}.` });
    if ('account' in from) {
      checkAllowance({ from: from.account, amount, isSent: true, date });
      if (days === 0) checkFunds(from.account, amount);
    } else if (days > 0) {
      throw refuse(422, 'Só é possível agendar com o saldo da conta', { providencia: 'Pague hoje ou escolha a sua conta.' });
    } else if ('card' in from) {
      if (slip.repaysCredit) {
        throw refuse(422, 'Um cartão não paga faturas nem empréstimos', { providencia: 'Pague com o saldo da conta.' });
      }
      checkCredit(from.card, amount + (from.cost ?? 0), clock.now());
    } else if (from.pointsOf.points < pointsFor(amount)) throw refuse(422, 'Pontos insuficientes');
    return amount;
  }

  function checkAgain({ date = clock.now(), ...paying }: SlipPaying) {
    if (!paying.isAgain) refusePaid(paying.slip);
    // Of a card invoice, too much is better than nothing: the rest reduces the next one.
    if (!paying.slip.left) check({ ...paying, date: date < clock.now() ? clock.now() : date });
  }

  function pay(paying: SlipPaying): SlipPayment {
    const { slip, from, date = clock.now(), isAgain, receipt } = paying;
    if (!isAgain) refusePaid(slip);
    const amount = check(paying);
    const by = payerOf(from);
    const isScheduled = daysBetween(clock.now(), date) > 0;
    const payer = 'account' in from ? senderOf(from.account, actor()) : signerOf(by);
    const payment: SlipPayment = { by, from, payer, amount, isScheduled, date: isScheduled ? dayOf(date) : clock.now() };
    const description = slip.kind === 'TITULO' ? 'Pagamento de boleto' : 'Pagamento de conta';
    const meaning = slip.meaningFor?.(by);
    const named = { amount, description, counterpart: slip.issuer.name, reference: slip.barCode, meaning };
    const credit = { to: slip.issuer.account, receivedAs: 'Boleto recebido' };

    const callOff = callOffFor(slip, by);
    function onEnd(ending: string) {
      Object.assign(payment, { isScheduled: false, plan: undefined });
      if (ending === 'cancelled') callOff();
      if (ending === 'done') complete(slip, payment);
      else slip.payments.splice(slip.payments.indexOf(payment), 1);
    }

    if ('account' in from) {
      const debit = {
        ...named,
        ...credit,
        from: from.account,
        receipt,
        isSent: true,
        check: () => checkAgain({ ...paying, amount }),
        callOff,
      };
      const { invoice, due } = slip;
      const isDue = !due || daysLate(due, payment.date) <= 0;
      if (isScheduled) payment.plan = schedule({ ...debit, date: payment.date, isDue, isCancellable: true, invoice, onEnd });
      else move(debit);
    } else {
      if ('card' in from) {
        const bought = { card: from.card, instalments: from.instalments, description: slip.issuer.name, reference: slip.barCode };
        payment.purchase = charge({ ...bought, amount: amount + (from.cost ?? 0), interest: from.cost });
      } else from.pointsOf.points -= pointsFor(amount);
      if (credit.to) move({ ...named, ...credit, counterpart: payer.name });
    }
    slip.payments.push(payment);
    if (!isScheduled) complete(slip, payment);
    return payment;
  }

  return { all, issue, find, findToPay, priceOn, change, check, checkAgain, pay };
}
