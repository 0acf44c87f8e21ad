import { daysBetween, onBankingDay } from '@/core/date/banking-days';
import { writeDate } from '@/core/date/pattern';
import { shift } from '@/core/date/shift';
import { capitalizeWords } from '@/core/text/names';
import { convertNumberOperation } from '@/credit/shared/format';
import { PENDENCIES } from '../hosts';
import { accountInUse, type Ordered } from './asking';
import type { Bank } from './bank';
import type { Customer } from './customers';
import { dayText } from './days';
import { type Account, type Entry, payeeOf } from './ledger';
import { addUp, reais as inReais, sumOf, writeMoney } from './money';
import { redeemable } from './products/bonds';
import { type Card, type InvoiceCredit, paidWith, plasticAt } from './products/cards';
import type { Payer } from './products/dues';
import { endOf, isRunning, openInstalments } from './products/instalments';
import { priceOn as priceOfInstalment } from './products/interest';
import { debitOf, invoicesOf, scheduledFor } from './products/invoices';
import type { Instalment, Loan } from './products/loans';
import { heldIn } from './products/pensions';
import { type EndedOrder, endedOrdersOf, type Unsigned, whenOf } from './signatures';

// What customers are told about their money. All of it is derived from what has happened, so no feature has to think of it.

/** The content of a message, with the field names that the phone uses. */
export interface Written {
  codigoCategoria: string;
  nomeCategoria: string;
  titulo: string;
  mensagem: string;
  codigoTipoNotificacao?: number;
  urlCentralizador?: string;
  template?: string;
  dadosTemplate?: string;
  /**
   * What the message opens, or else the phone says that it can't show it: the code of an operation that a feature exports as
   * `operations`, or the name of a screen in the menu, and the parameters of that screen.
   */
  opens: { opr: string; [parameter: string]: unknown };
  /** It asks for something, so the bank withdraws it as soon as that has been done or is no longer possible. */
  isTask?: boolean;
}

/** Something that has happened and that a customer should be told about. */
export interface Notice extends Written {
  /** Must be the same whenever the notices are collected, so that each is only sent once. */
  code: string;
  to: Addressee;
  date: Date;
  /** The place of the holder or employee who gets it, if it isn't for all of them. */
  only?: number;
}

/** The account that the message is about. Customers without an account get their messages under their customer number. */
export type Addressee = Account | Customer;

/** What a message is about: a loan, an order, the monthly payments for a contract, or simply a card or account. */
export interface Subject extends Pick<Payer, 'account' | 'card'>, Ordered {
  payer?: Payer;
}

/**
 * Customers read about something in the account that pays for it or, if there is none, in the one in which they have ordered it. What
 * isn't about anything in particular (`{}`) arrives in the account in use.
 */
export function addresseeOf(
  customer: Customer,
  { payer, account = payer?.account, card = payer?.card, orderedIn }: Subject,
): Addressee {
  const debited = card?.isDebitedAutomatically ? card.debited : undefined;
  return account ?? debited ?? card?.orderedIn ?? orderedIn ?? accountInUse(customer) ?? customer;
}

export const isAccount = (to: Addressee): to is Account => 'owner' in to;

export const CATEGORIES = {
  notice: { codigoCategoria: '1', nomeCategoria: 'Avisos' },
  schedule: { codigoCategoria: '2', nomeCategoria: 'Agendamentos' },
  purchase: { codigoCategoria: '3', nomeCategoria: 'Compras' },
  offer: { codigoCategoria: '5', nomeCategoria: 'Ofertas' },
  due: { codigoCategoria: '6', nomeCategoria: 'Vencimentos' },
};

/** A new phone receives the messages of this many days. */
const DAYS = 45;

/** The names of some companies already end with a full stop. */
export const sentence = (text: string) => (text.endsWith('.') ? text : `${text}.`);

const reais = (cents: number) => writeMoney(Math.abs(cents));

/** A message that shows the amount in large text. */
function moved(amount: number, details: Record<string, string | undefined>, botao = 'VER SALDO') {
  const known = Object.fromEntries(Object.entries(details).filter(([, value]) => value));
  return { template: 'TRANSACAO', dadosTemplate: JSON.stringify({ valor: reais(amount), detalhes: known, botao }) };
}

function aboutEntry({ amount, description, counterpart }: Entry): Written {
  const [word, label] = amount > 0 ? ['de', 'De'] : ['para', 'Para'];
  return {
    ...(description.startsWith('Compra') ? CATEGORIES.purchase : CATEGORIES.notice),
    titulo: description,
    mensagem: sentence(`${reais(amount)}${counterpart ? ` ${word} ${counterpart}` : ''}`),
    opens: { opr: 'saldos' },
    ...moved(amount, { [label]: counterpart }),
  };
}

/** The list is in chronological order, so it's searched from the end and never has to go through years of old entries. */
function latest<T extends { date: Date }>(list: T[], since: Date): T[] {
  const last = list.findLastIndex(({ date }) => date < since);
  return list.slice(last + 1);
}

/** Something that isn't among the scheduled payments, so usually the customer has to pay it. */
export interface Owed {
  code: string;
  /** Where they can pay it. */
  opens: Written['opens'];
  /** "Sua fatura" */
  name: string;
  due: Date;
  /** What it costs on that day. */
  priceOn(day: Date): number;
  /** "do Kovara Ouro" */
  of?: string;
  /** The bank debits it by itself on that day. */
  isDebited?: boolean;
  about: Subject;
}

/** In the morning of that many days after the due date. */
const morning = (due: Date, days: number) => new Date(due.getFullYear(), due.getMonth(), due.getDate() + days, 9);

/** Whoever orders or gets something on its last day isn't told that it's due tomorrow. */
const isTomorrow = (day: Date, now: Date) => now >= morning(day, -1) && daysBetween(now, day) > 0;

/**
 * The day before something is due the customer is reminded, and the day after the last one on which they could pay without interest they
 * learn that it's overdue. The latter is derived from what is still unpaid, so a phone that is first used later also gets it.
 */
export function aboutOwed(
  { code, opens, name, due, priceOn, of = '', isDebited, about }: Owed,
  customer: Customer,
  now: Date,
): Notice[] {
  const [reminded, late] = [morning(due, -1), morning(onBankingDay(due), 1)];
  const isLate = now >= late;
  if (isLate ? late < shift(now, -DAYS, 'd') : !isTomorrow(due, now)) return [];
  const date = isLate ? late : reminded;
  const price = priceOn(isLate ? late : due);
  const amount = price ? `${reais(price)}${of && ` ${of}`}` : '';
  return [
    {
      ...CATEGORIES.due,
      code: isLate ? `${code}-late` : code,
      to: addresseeOf(customer, about),
      date,
      titulo: `${name} ${isLate ? 'venceu' : 'vence amanhã'}`,
      mensagem: isLate
        ? `${amount ? `Faltam ${amount}. ` : ''}Pague logo para não aumentar os juros.`
        : `${amount ? `São ${amount}. ` : ''}${isDebited ? 'Confira se há saldo na conta.' : 'Pague até amanhã.'}`,
      opens,
    },
  ];
}

/** The card's invoices. Its last digits wouldn't find them any more once another card has replaced it. */
export const openInvoices = ({ id: cardAccountNumber }: Card): Written['opens'] => ({ opr: 'faturas', cardAccountNumber });

/** The card itself, where it can be released or unblocked. */
export const openCard = ({ id: cardAccountNumber }: Card): Written['opens'] => ({ opr: 'CardTimeline', cardAccountNumber });

/** The loan's own screen. Once a loan has ended, this is the only way there for customers with an account. */
export const openLoan = ({ contract, line, financed, instalments }: Loan): Written['opens'] => ({
  opr: 'emprestimo',
  numberOperation: contract,
  creditLine: line.name,
  creditLineCode: line.code,
  creditAmout: inReais(financed),
  parcels: instalments.length,
});

/** The invoices and instalments that the customer still has to pay until a certain day, without debits that are scheduled. */
function owedBy({ cards, loans }: Customer, { clock }: Bank): Owed[] {
  const invoices = cards
    .flatMap((card) => invoicesOf(card, clock.now()))
    .map((invoice) => ({ ...invoice, left: invoice.total - invoice.paid - scheduledFor(invoice) }))
    .filter(({ left }) => left > 0)
    .map(({ card, closes, due, left }) => {
      const { isDebitedAutomatically: isDebited, debited } = debitOf({ card, closes });
      return {
        about: { account: isDebited ? debited : undefined, card },
        code: `F${card.id}-${writeDate(due, 'YYYY-MM-DD')}`,
        opens: openInvoices(card),
        name: 'Sua fatura',
        due,
        priceOn: () => left,
        of: `do ${card.name}`,
        isDebited,
      };
    });
  // If there wasn't enough money for a debit, and the bank doesn't try again, it's up to the customer.
  const isOwn = ({ account, deduction }: Loan, { due, debit }: Instalment) =>
    !debit && ((!account && !deduction) || clock.now() >= morning(due, 1));
  const instalments = loans.flatMap((loan) =>
    openInstalments(loan)
      .filter((instalment) => isOwn(loan, instalment))
      .map((instalment) => ({
        about: loan,
        code: `P${loan.contract}-${instalment.number}`,
        opens: openLoan(loan),
        name: `Parcela ${instalment.number} de ${loan.instalments.length}`,
        due: instalment.due,
        priceOn: (day: Date) => priceOfInstalment(day, instalment, loan.monthlyRate),
        of: `do contrato ${convertNumberOperation(loan.contract)}`,
      })),
  );
  return [...invoices, ...instalments];
}

const MOMENT = 1_000;
/** Whether an entry of the customer's own account already tells of a payment. It's made just before the debt is reduced. */
const isDebited = ({ accounts }: Pick<Customer, 'accounts'>, paid: { date: Date; amount: number }) =>
  accounts.some(({ entries }) =>
    latest(entries, new Date(+paid.date - MOMENT)).some(({ date, amount }) => date <= paid.date && -amount === paid.amount),
  );

/** Purchases, fees, refunds and payments that don't come from the customer's own account, whose entries tell of them. */
function aboutCard(card: Card, since: Date): Notice[] {
  const { id: account, owner, purchases, payments, credits } = card;
  const to = addresseeOf(owner, { card });
  const opens = openInvoices(card);
  const notice = { ...CATEGORIES.purchase, to, opens };
  const bought = latest(purchases, since).map((purchase) => {
    const { id, date, amount, instalments, description, reference, refundOf } = purchase;
    const { ending } = paidWith(card, purchase);
    const on = `${instalments > 1 ? `em ${instalments}x ` : ''}no cartão final ${ending}.`;
    const told = { ...notice, code: `C${id}`, date };
    if (refundOf) return { ...told, titulo: 'Estorno no cartão', mensagem: `${reais(amount)} de ${refundOf}, ${on}` };
    if (reference === account) return { ...told, titulo: description, mensagem: `${reais(amount)}, ${on}` };
    const shown = moved(amount, { Onde: description, Cartão: `Final ${ending}` }, 'VER FATURA');
    return { ...told, ...shown, titulo: 'Compra aprovada', mensagem: `${reais(amount)} em ${description}, ${on}` };
  });
  // One refund can reduce several invoices.
  const recent = latest(credits, since);
  const isOfSame = (one: InvoiceCredit) => (other: InvoiceCredit) => +one.date === +other.date && one.refundOf === other.refundOf;
  const refunded = recent
    .filter((credit, place) => recent.findIndex(isOfSame(credit)) === place)
    .map((credit) => ({
      ...notice,
      code: `E${account}-${+credit.date}-${credit.refundOf}`,
      date: credit.date,
      // Money back for what was bought is no refund.
      titulo: credit.refundOf ? 'Estorno no cartão' : credit.description,
      mensagem: `${reais(sumOf(recent.filter(isOfSame(credit))))}${credit.refundOf ? ` de ${credit.refundOf}` : ''}, no cartão final ${plasticAt(card, credit.date).ending}.`,
    }));
  const received = latest(payments, since)
    .filter((payment) => !payment.plan && !isDebited(owner, payment))
    .map(({ date, amount }) => ({
      ...CATEGORIES.notice,
      to,
      opens,
      code: `R${account}-${+date}-${amount}`,
      date,
      titulo: 'Pagamento de fatura recebido',
      mensagem: `${reais(amount)} para o ${card.name} final ${plasticAt(card, date).ending}.`,
    }));
  return [...bought, ...refunded, ...received];
}

/** Money that was lent, not what repays it. */
const isAbout =
  (contract: string) =>
  ({ reference, amount }: Entry) =>
    reference === contract && amount > 0;

/** New debts, what ends by itself, and payments that a card has refused. Refused debits are among the account's scheduled payments. */
function aboutContracts(customer: Customer, since: Date, now: Date): Notice[] {
  const { accounts, loans, policies, bonds, pensionPlans, quotas, dues } = customer;
  const noticeOn = (subject: Subject) => ({ ...CATEGORIES.notice, to: addresseeOf(customer, subject) });
  const isNews = (date: Date) => date > since && date <= now;
  // If the bank has paid somebody else, such as a dealer or another bank, no entry tells of the loan.
  const isPaidOut = ({ contract }: Loan) => accounts.some(({ entries }) => latest(entries, since).some(isAbout(contract)));
  const lent = loans.flatMap((loan) => {
    const { contract, date, line, amount, count, instalment } = loan;
    if (accounts.length === 0 || !isNews(date) || isPaidOut(loan)) return [];
    const mensagem = sentence(`${reais(amount)} em ${count}x de ${reais(instalment)}, ${line.name}`);
    return [{ ...noticeOn(loan), code: `V${contract}`, date, titulo: 'Empréstimo contratado', mensagem, opens: openLoan(loan) }];
  });
  const ended = loans.flatMap((loan) => {
    const { contract, line, endedAs } = loan;
    const date = endOf(loan);
    if (!date || !isNews(date)) return [];
    const why = endedAs === 'renewed' ? ' O novo empréstimo pagou o resto.' : '';
    const told = {
      titulo: `Empréstimo ${endedAs === 'cancelled' ? 'cancelado' : 'quitado'}`,
      mensagem: `Não falta mais nada do contrato ${convertNumberOperation(contract)}, ${sentence(line.name)}${why}`,
    };
    return [{ ...noticeOn(loan), ...told, code: `Q${contract}`, date, opens: openLoan(loan) }];
  });
  // The salary or fund pays before the money reaches an account, so no entry tells of it.
  const deducted = loans.flatMap((loan) => {
    const { contract, line, count, deduction, instalments } = loan;
    return instalments.flatMap(({ number, paidOn: date, paid = 0, isRepaid }) => {
      if (!deduction || isRepaid || !date || !isNews(date)) return [];
      const told = { titulo: `${line.name} ${number}/${count}`, mensagem: `${reais(paid)}. ${sentence(deduction)}` };
      return [{ ...noticeOn(loan), ...told, code: `D${contract}-${number}`, date, opens: openLoan(loan) }];
    });
  });
  // Somebody else has paid, or the customer at another bank.
  const received = loans.flatMap((loan) => {
    const { contract, line, instalments } = loan;
    const repaid = instalments.flatMap(({ isRepaid, paidOn, paid = 0 }) => (isRepaid && paidOn ? { moment: +paidOn, paid } : []));
    return [...new Set(repaid.map(({ moment }) => moment))].flatMap((moment) => {
      const date = new Date(moment);
      const amount = addUp(repaid.filter((each) => each.moment === moment).map(({ paid }) => paid));
      if (!isNews(date) || !isRunning(loan) || isDebited({ accounts }, { date, amount })) return [];
      const told = { titulo: 'Pagamento de parcela recebido', mensagem: sentence(`${reais(amount)}, ${line.name}`) };
      return [{ ...noticeOn(loan), ...told, code: `R${contract}-${moment}`, date, opens: openLoan(loan) }];
    });
  });
  const uncovered = policies.flatMap((policy) => {
    const { id, product, ends: date, endsWithLoan, isUsedUp, endedEarly, renewedBy, returnedElsewhere } = policy;
    if (!isNews(date) || (renewedBy && !isUsedUp) || (endedEarly && !endsWithLoan && !isUsedUp)) return [];
    const why = endsWithLoan
      ? 'acabou junto com o empréstimo que protegia'
      : isUsedUp
        ? 'acabou, porque a seguradora já pagou tudo o que ele cobria'
        : 'chegou ao fim do contrato';
    const back = returnedElsewhere ? ` Devolvemos ${reais(returnedElsewhere)} para a sua conta no outro banco.` : '';
    const mensagem = `O ${product.toLowerCase()} ${why}.${back}`;
    const opens = { opr: 'InsuranceCentral', activeTab: policy.group };
    const notice = noticeOn(policy.payments);
    return [{ ...notice, code: `A${id}-ended`, date, titulo: 'Seu seguro acabou', mensagem, opens }];
  });
  const matured = bonds.flatMap((bond) => {
    const { id, ends: date, ended, renewedBy } = bond;
    if (ended || !isNews(date)) return [];
    const next = renewedBy ? ` Como você não desistiu da renovação, começou o título ${renewedBy.id}.` : '';
    const mensagem = `Você já pode resgatar ${reais(redeemable(bond, now))}.${next}`;
    const told = { titulo: 'Seu título de capitalização terminou', mensagem, opens: { opr: 'CapTitlesScreen' } };
    return [{ ...noticeOn(bond.payments), ...told, code: `T${id}-ended`, date }];
  });
  const atExit = pensionPlans.flatMap((plan) => {
    const balance = addUp(heldIn(plan));
    if (!isNews(plan.exit) || balance <= 0) return [];
    const mensagem = `As contribuições do ${plan.name} terminaram. Você já pode resgatar os ${reais(balance)}, e o que ficar no plano continua rendendo.`;
    return [
      {
        ...noticeOn(plan.payments),
        code: `P${plan.number}-ended`,
        date: plan.exit,
        titulo: 'Sua previdência chegou à data de saída',
        mensagem,
        opens: { opr: 'ListPlans' },
      },
    ];
  });
  const won = quotas.flatMap(({ group, number, goods, payments, paidOff: date }) => {
    if (!date || !isNews(date)) return [];
    const mensagem = `Você pagou todo o consórcio ${capitalizeWords(goods)}, e já pode usar a carta.`;
    const told = { titulo: 'Sua carta de crédito chegou', mensagem, opens: { opr: 'ConsortiumQuotas' } };
    return [{ ...noticeOn(payments), ...told, code: `K${group}-${number}`, date }];
  });
  const declined = dues.flatMap((each) => {
    const { reference, description, payer, list } = each;
    const { card } = payer;
    if (!card) return [];
    const missed = list.filter(({ date, isMissed }) => isMissed && isNews(date));
    return missed.map(({ date, amount }) => ({
      ...noticeOn(each),
      code: `M${reference}-${writeDate(date, 'YYYY-MM-DD')}`,
      date,
      titulo: 'Pagamento não foi feito',
      mensagem: `${description}, ${reais(amount)}. O cartão final ${plasticAt(card, date).ending} foi recusado.`,
      opens: openCard(card),
    }));
  });
  return [...lent, ...ended, ...deducted, ...received, ...uncovered, ...matured, ...atExit, ...won, ...declined];
}

/** "Pix, R$ 6.000,00 para Marina Duarte Alves, em 15/01/2027." */
export const describeOrder = (...[order, now]: Parameters<typeof whenOf>) =>
  sentence(
    [`${order.title}${order.amount ? `, ${reais(order.amount)}` : ''} para ${order.receiver}`, whenOf(order, now)]
      .filter(Boolean)
      .join(', '),
  );

/** The company's other users learn that one of them has to sign. */
const aboutWaiting = (order: Unsigned, customer: Customer): Notice[] =>
  customer.users
    .map((user, only) => ({ user, only }))
    .filter(({ user }) => order.signedBy && user !== order.signedBy)
    .map(({ only }) => ({
      ...CATEGORIES.notice,
      code: `W${order.number}`,
      to: addresseeOf(customer, order),
      only,
      date: order.signedOn ?? order.since,
      titulo: 'Falta sua assinatura',
      mensagem: `${describeOrder(order)} ${order.signedBy?.name} já assinou.${order.until ? ` Assine até ${dayText(order.until)}.` : ''}`,
      opens: { opr: PENDENCIES },
      isTask: true,
    }));

/**
 * How an order has ended that waited for a signature. Whoever has given it learns what a colleague did with it. If it has ended by itself,
 * the whole company does.
 */
function aboutEnded(ended: EndedOrder, customer: Customer): Notice[] {
  const { signedBy, endedBy, endedOn: date, isSigned, reason } = ended;
  const order = describeOrder(ended, isSigned ? date : undefined);
  const to = addresseeOf(customer, ended);
  const notice = { ...CATEGORIES.notice, code: `O${ended.number}`, to, date, opens: { opr: PENDENCIES } };
  if (reason) {
    return [
      { ...notice, titulo: 'Uma pendência foi excluída', mensagem: `${order} ${sentence(reason)} Esta ordem não vale mais.` },
    ];
  }
  if (!signedBy || !endedBy || endedBy === signedBy) return [];
  const titulo = isSigned ? 'Sua ordem foi assinada' : 'Sua ordem foi excluída';
  // After the contract of a loan, its guarantees may have to be signed.
  const isNext = ({ credit }: Unsigned) => credit && credit.numeroProposta === ended.credit?.numeroProposta;
  const next = customer.unsigned.some(isNext) ? ' Falta assinar mais um documento, e só depois o dinheiro entra.' : '';
  const mensagem = `${order} ${endedBy.name} ${isSigned ? `também assinou.${next}` : 'excluiu a pendência. Nada foi feito.'}`;
  return [{ ...notice, titulo, mensagem, only: customer.users.indexOf(signedBy) }];
}

/** Messages about every transaction on the customers' accounts and cards, and about what they have to pay. */
export function aboutMoney(bank: Bank): Notice[] {
  const { customers, clock, slips } = bank;
  const now = clock.now();
  const since = shift(now, -DAYS, 'd');

  return Object.values(customers).flatMap((customer) => {
    const { accounts } = customer;
    const [main] = accounts;
    if (main && main.currency !== 'BRL') return [];
    const entries = accounts.flatMap((to) =>
      // Both sides of a transfer have the same number.
      latest(to.entries, since).map((entry) => ({
        ...aboutEntry(entry),
        code: `L${entry.id}-${to.number}`,
        to,
        date: entry.date,
      })),
    );
    const scheduled = accounts.flatMap((to) =>
      to.scheduled
        .filter(({ from, date, isLate }) => from === to && !isLate && isTomorrow(date, now))
        .map(({ id, date, amount, description, counterpart }) => ({
          ...CATEGORIES.schedule,
          code: `A${id}`,
          to,
          date: morning(date, -1),
          // "Pix enviado" is what it's called afterwards.
          titulo: `${description.replace(/ enviad[oa]$/, '')} amanhã`,
          mensagem: `${sentence(`${reais(amount)}${counterpart ? ` para ${counterpart}` : ''}`)} Confira se há saldo na conta.`,
          opens: { opr: 'saldos', detailed: 'true' },
        })),
    );
    const refused = accounts.flatMap((to) =>
      latest(to.refused, since).map(
        ({
          id,
          date,
          amount,
          description,
          announcedAs = description,
          counterpart,
          to: payee,
          reason,
          by,
          cancelledBy,
          isTriedAgain,
          reference,
        }) => {
          const name = payeeOf({ to: payee, counterpart }) ?? counterpart;
          const { document } = customer.mainHolder;
          // The account's other holder doesn't find it among their own slips.
          const isOwnSlip = slips.all.some(
            ({ barCode, kind, debtor }) => barCode === reference && kind === 'TITULO' && debtor?.document === document,
          );
          const card = customer.cards.find(({ id }) => id === reference);
          const loan = customer.loans.find(({ contract }) => contract === reference);
          const next = isTriedAgain ? ' Tentamos de novo todos os dias.' : '';
          return {
            ...CATEGORIES.schedule,
            // Of a series, there is one message. All of its payments are cancelled together, but that takes some milliseconds.
            code: cancelledBy ? `X${writeDate(date, 'YYYY-MM-DD-HH.mm')}-${name}-${amount}` : `X${id}`,
            to,
            only: cancelledBy && by && to.owner.users.indexOf(by),
            date,
            titulo: `Pagamento agendado ${cancelledBy ? 'foi cancelado' : 'não foi feito'}`,
            mensagem: `${sentence(`${announcedAs}, ${reais(amount)}${name ? ` para ${name}` : ''}`)} ${sentence(reason)}${next}`,
            opens: card ? openInvoices(card) : loan ? openLoan(loan) : { opr: isOwnSlip ? 'boletos' : 'saldos' },
          };
        },
      ),
    );
    const orders = [
      ...customer.unsigned.flatMap((order) => aboutWaiting(order, customer)),
      ...endedOrdersOf(customer)
        .filter(({ endedOn }) => endedOn > since)
        .flatMap((order) => aboutEnded(order, customer)),
    ];
    const owed = owedBy(customer, bank).flatMap((each) => aboutOwed(each, customer, now));
    const cards = customer.cards.flatMap((card) => aboutCard(card, since));
    return [...entries, ...scheduled, ...refused, ...orders, ...cards, ...aboutContracts(customer, since, now), ...owed];
  });
}
