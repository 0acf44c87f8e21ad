import { writeDate } from '@/core/date/pattern';
import { shift } from '@/core/date/shift';
import { MESSAGES_PATH } from '../hosts';
import { asHolder, askingUser } from './asking';
import type { Bank } from './bank';
import type { Customer } from './customers';
import type { Account, Entry } from './ledger';
import { writeReais } from './money';
import { openInstalments } from './products/instalments';
import { priceOn as priceOfInstalment } from './products/interest';
import { invoicesOf } from './products/invoices';
import type { Slip } from './products/slips';
import type { Answer } from './requests/answer';
import { type EndedOrder, endedOrdersOf, type Unsigned } from './signatures';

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
  /** What the message opens: the code of an operation that a feature exports as `operations`, and the parameters of its screen. */
  opens?: { opr: string; [parameter: string]: unknown };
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

export const addresseeOf = (customer: Customer): Addressee => customer.accounts[0] ?? customer;

const isAccount = (to: Addressee): to is Account => 'owner' in to;

/** A message in the phone's format. */
export interface SentMessage extends Omit<Written, 'opens'> {
  operacaoReact?: string;
  codigoDoPush: string;
  timestampCriacaoNotificacao: string;
  agencia: string;
  conta: string;
  titularidade: string;
  mciPF: string;
  chavePJ?: string;
  mciPJ?: string;
}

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
const sentence = (text: string) => (text.endsWith('.') ? text : `${text}.`);

const reais = (cents: number) => writeReais(Math.abs(cents));

/** A message that shows the amount in large text. */
function moved(amount: number, details: Record<string, string | undefined>) {
  const known = Object.fromEntries(Object.entries(details).filter(([, value]) => value));
  return { template: 'TRANSACAO', dadosTemplate: JSON.stringify({ valor: reais(amount), detalhes: known, botao: 'VER SALDO' }) };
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

/** Something that a customer has to pay by themselves. */
interface Owed {
  code: string;
  /** "Sua fatura" */
  name: string;
  due: Date;
  /** What it costs on that day. */
  priceOn(day: Date): number;
  /** "do Kovara Ouro" */
  of?: string;
}

/** In the morning of that many days after the due date. */
const morning = (due: Date, days: number) => new Date(due.getFullYear(), due.getMonth(), due.getDate() + days, 9);

/**
 * The day before something is due the customer is reminded, and the day after they learn that it's overdue. Both are derived from
 * what is still unpaid, so a phone that is first used later also gets them.
 */
function aboutOwed({ code, name, due, priceOn, of = '' }: Owed, to: Addressee, now: Date): Notice[] {
  const [reminded, late] = [morning(due, -1), morning(due, 1)];
  if (now < reminded || late < shift(now, -DAYS, 'd')) return [];
  const isLate = now >= late;
  const date = isLate ? late : reminded;
  const price = priceOn(isLate ? late : due);
  const amount = price ? `${reais(price)}${of && ` ${of}`}` : '';
  return [
    {
      ...CATEGORIES.due,
      code: isLate ? `${code}-late` : code,
      to,
      date,
      titulo: `${name} ${isLate ? 'venceu' : 'vence amanhã'}`,
      mensagem: isLate
        ? `${amount ? `Faltam ${amount}. ` : ''}Pague logo para não aumentar os juros.`
        : `${amount ? `São ${amount}. ` : ''}${isAccount(to) ? 'Confira se há saldo na conta.' : 'Pague até amanhã.'}`,
      // Without an account there is no balance to open, only the message.
      opens: { opr: 'saldos', ...(!isAccount(to) && { detailed: 'true' }) },
    },
  ];
}

/** What the customer still has to pay until a certain day, without debits that are scheduled. */
function owedBy({ cards, loans }: Customer, slips: Slip[], { clock, slips: { priceOn } }: Bank): Owed[] {
  const invoices = cards
    .flatMap((card) => invoicesOf(card, clock.now()))
    .filter(({ total, paid }) => total > paid)
    .map(({ card, due, total, paid }) => ({
      code: `F${card.id}-${writeDate(due, 'YYYY-MM-DD')}`,
      name: 'Sua fatura',
      due,
      priceOn: () => total - paid,
      of: `do ${card.name}`,
    }));
  const bills = slips.flatMap((slip) =>
    slip.due && slip.state === 'open' && !slip.isCancelled && !slip.contract
      ? {
          code: `B${slip.barCode}`,
          name: slip.issuer.name,
          due: slip.due,
          priceOn: (day: Date) => (slip.amount ? priceOn(slip, day).total : 0),
        }
      : [],
  );
  const instalments = loans
    .filter((loan) => !loan.account && !loan.deduction)
    .flatMap((loan) =>
      openInstalments(loan).map((instalment) => ({
        code: `P${loan.contract}-${instalment.number}`,
        name: `Parcela ${instalment.number} de ${loan.count}`,
        due: instalment.due,
        priceOn: (day: Date) => priceOfInstalment(day, instalment, loan.monthlyRate),
        of: `do contrato ${loan.contract}`,
      })),
    );
  return [...invoices, ...bills, ...instalments];
}

/** The operation that opens the orders which wait for a signature. */
export const PENDENCIES = 'pendencias';

/** "Pix, R$ 6.000,00 para Marina Duarte Alves." */
const describeOrder = ({ title, amount, receiver }: Pick<EndedOrder, 'title' | 'amount' | 'receiver'>) =>
  `${title}${amount ? `, ${reais(amount)}` : ''} para ${sentence(receiver)}`;

/** The company's other users learn that one of them has to sign. */
const aboutWaiting = (order: Unsigned, to: Addressee, { users }: Customer): Notice[] =>
  users
    .map((user, only) => ({ user, only }))
    .filter(({ user }) => order.signedBy && user !== order.signedBy)
    .map(({ only }) => ({
      ...CATEGORIES.notice,
      code: `W${order.number}`,
      to,
      only,
      date: order.since,
      titulo: 'Falta sua assinatura',
      mensagem: `${describeOrder(order)} ${order.signedBy?.name} já assinou.`,
      opens: { opr: PENDENCIES },
    }));

/**
 * How an order has ended that waited for a signature. Whoever has given it learns what a colleague did with it. If it has ended by itself,
 * the whole company does.
 */
function aboutEnded(ended: EndedOrder, to: Addressee, { users }: Customer): Notice[] {
  const { signedBy, endedBy, endedOn: date, isSigned, reason } = ended;
  const order = describeOrder(ended);
  const notice = { ...CATEGORIES.notice, code: `O${ended.number}`, to, date, opens: { opr: PENDENCIES } };
  if (reason) {
    return [{ ...notice, titulo: 'Uma pendência foi excluída', mensagem: `${order} ${sentence(reason)} Nada foi feito.` }];
  }
  if (!signedBy || !endedBy || endedBy === signedBy) return [];
  const titulo = isSigned ? 'Sua ordem foi assinada' : 'Sua ordem foi excluída';
  const mensagem = `${order} ${endedBy.name} ${isSigned ? 'também assinou.' : 'excluiu a pendência. Nada foi feito.'}`;
  return [{ ...notice, titulo, mensagem, only: users.indexOf(signedBy) }];
}

/** Messages about every transaction on the customers' accounts and cards, and about what they have to pay. */
function aboutMoney(bank: Bank): Notice[] {
  const { customers, clock, slips } = bank;
  const now = clock.now();
  const since = shift(now, -DAYS, 'd');

  return Object.values(customers).flatMap((customer) => {
    const { accounts } = customer;
    const [main] = accounts;
    if (main && main.currency !== 'BRL') return [];
    const to = addresseeOf(customer);
    const entries = accounts.flatMap((to) =>
      latest(to.entries, since).map((entry) => ({ ...aboutEntry(entry), code: `L${entry.id}`, to, date: entry.date })),
    );
    const scheduled = (main?.scheduled ?? [])
      .filter(({ from, date, isRetry }) => from === main && !isRetry && morning(date, -1) <= now)
      .map(({ id, date, amount, description, counterpart }) => ({
        ...CATEGORIES.schedule,
        code: `A${id}`,
        to,
        date: morning(date, -1),
        titulo: `${description} amanhã`,
        mensagem: `${sentence(`${reais(amount)}${counterpart ? ` para ${counterpart}` : ''}`)} Confira se há saldo na conta.`,
        opens: { opr: 'saldos', detailed: 'true' },
      }));
    const refused = accounts.flatMap((to) =>
      latest(to.refused, since)
        .filter(({ isRetry }) => !isRetry)
        .map(({ id, date, amount, description, announcedAs = description, counterpart, to: payee, reason }) => {
          const name = payee?.owner.mainHolder.name ?? counterpart;
          return {
            ...CATEGORIES.schedule,
            code: `X${id}`,
            to,
            date,
            titulo: 'Pagamento agendado não foi feito',
            mensagem: `${sentence(`${announcedAs}, ${reais(amount)}${name ? ` para ${name}` : ''}`)} ${sentence(reason)}`,
            opens: { opr: 'saldos' },
          };
        }),
    );
    const purchases = customer.cards.flatMap((card) =>
      latest(card.purchases, since)
        .filter(({ amount, reference }) => amount > 0 && reference !== card.id)
        .map(({ id, date, amount, instalments, description, plastic = card }) => ({
          ...CATEGORIES.purchase,
          code: `C${id}`,
          to,
          date,
          titulo: 'Compra aprovada',
          mensagem: `${reais(amount)} em ${description}, ${instalments > 1 ? `em ${instalments}x ` : ''}no cartão final ${plastic.ending}.`,
          ...moved(amount, { Onde: description, Cartão: `Final ${plastic.ending}` }),
        })),
    );
    const orders = [
      ...customer.unsigned.flatMap((order) => aboutWaiting(order, to, customer)),
      ...endedOrdersOf(customer)
        .filter(({ endedOn }) => endedOn > since)
        .flatMap((order) => aboutEnded(order, to, customer)),
    ];
    const { document } = customer.mainHolder;
    const own = slips.all.filter(({ payer, debtor }) => payer === customer && debtor?.document === document);
    const owed = owedBy(customer, own, bank).flatMap((each) => aboutOwed(each, to, now));
    return [...entries, ...scheduled, ...refused, ...orders, ...purchases, ...owed];
  });
}

/** The message for the holder or employee at this place in the list. */
function addressed({ code, to, date, opens, only, ...written }: Notice, place: number): SentMessage[] {
  const [agencia, conta] = isAccount(to) ? [to.branch, to.number].map((text) => text.replace('-', '')) : ['', ''];
  const owner = isAccount(to) ? to.owner : to;
  const isCompany = owner.mode === 'PJ';
  const user = owner.users[place];
  if (!user || (only ?? place) !== place) return [];
  const message: SentMessage = {
    ...written,
    ...(opens && { operacaoReact: JSON.stringify(opens) }),
    agencia,
    conta,
    // A company is the only holder of its account, whoever works there.
    titularidade: String(isCompany ? 1 : place + 1),
    mciPF: user.mci,
    ...(isCompany && { chavePJ: user.key, mciPJ: owner.mainHolder.mci }),
    // Both sides of a transfer have the same code, so the account is added.
    codigoDoPush: `${code}-${conta || user.mci}-${place + 1}`,
    timestampCriacaoNotificacao: writeDate(date, 'YYYY-MM-DD-HH.mm.ss'),
  };
  return [message];
}

/** Notices that features have asked the bank to send. */
const noted = (bank: Bank) => bank.records('notices', (): Notice[] => []);

/** Sends a message to a customer. Don't use it for payments: messages about those are sent automatically. */
export function notify(bank: Bank, customer: Customer, written: Written) {
  const notices = noted(bank);
  const asker = customer.mode === 'PF' ? askingUser(customer) : undefined;
  const only = asker && customer.users.indexOf(asker);
  notices.push({ ...written, code: `N${notices.length}`, to: addresseeOf(customer), date: bank.clock.now(), only });
}

export type Telling = (bank: Bank) => Notice[];

/** Replaces the push service: the phone asks for messages that it doesn't have yet. */
export const pushService = (features: () => Promise<Telling[]>, operations: () => Promise<{ opr: string }[]>): Answer => ({
  operation: { method: 'GET', path: MESSAGES_PATH },
  forAnyone: true,
  async give({ bank, body }) {
    const tellings = [noted, aboutMoney, ...(await features())];
    const sent = bank.records('messages', () => ({ since: String(Date.now()), all: new Map<string, SentMessage>() }));
    // Each holder of a joint account only learns of what they can see themselves.
    const most = Math.max(...Object.values(bank.customers).map(({ users }) => users.length));
    const holders = Array.from({ length: most }, (_, place) => place);
    const ofHolder = (place: number) => asHolder(place, () => tellings.flatMap((tell) => tell(bank)));
    const notices = holders.flatMap((place) => ofHolder(place).map((notice) => ({ notice, place })));
    const codes = (await operations()).map(({ opr }) => opr);
    const lost = notices.find(({ notice: { opens } }) => opens && !codes.includes(opens.opr))?.notice;
    if (lost)
      throw new Error(`The message "${lost.titulo}" opens "${lost.opens?.opr}", which no feature has in its \`operations\``);
    for (const message of notices.flatMap(({ notice, place }) => addressed(notice, place))) {
      if (!sent.all.has(message.codigoDoPush)) sent.all.set(message.codigoDoPush, message);
    }
    const known = body.since === sent.since ? Number(body.known) : 0;
    return { since: sent.since, messages: [...sent.all.values()].slice(known) };
  },
});
