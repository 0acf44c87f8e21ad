/*
 * Answers the statement requests from the sandbox's accounts, with the same texts and field names
 * as the bank. Each answer picks an account and turns the request into a Span. statementOf then
 * builds the record from it: ledgerOf cuts the entries and balances out of the account, and the
 * other helpers turn them into rows. The clock is read once for each Span and its `now` is handed
 * on, so a single answer never mixes two moments.
 */
import { KovAccountType } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import {
  type Account,
  ANY,
  type announced,
  answer,
  type Bank,
  type Customer,
  dayText,
  documentOf,
  type Entry,
  formatCents,
  futureEntriesOf,
  isInArrears,
  OVERDRAFT,
  refuse,
  savingsOf,
} from '@/sandbox';
import { PERIOD_BALANCE, PREVIOUS_BALANCE } from './entry';
import {
  ConsultPeriodSalary,
  consultAccountStatementV5,
  consultPeriodChecking,
  consultPeriodFutureRelease,
  consultPeriodSavings,
} from './operations';
import type { AccountBlock, StatementRecord, WireEntry, WireFutureEntry } from './types';

// The statement only reads the sandbox's accounts. It stores nothing itself.

const DAY = 86_400_000;
/**
 * Only the decimal point changes, so 0.5 becomes "0,5" without a second digit.
 */
const rate = (percent: number) => String(percent).replace('.', ',');
/**
 * The sign moves into the letter, because Math.abs takes it off the digits. Zero gets a C.
 */
const amountText = (cents: number) => `${formatCents(Math.abs(cents))} ${cents < 0 ? 'D' : 'C'}`;

/** `until` isn't included. */
export interface Span {
  from: Date;
  until: Date;
  now: Date;
}

/**
 * Without `mesAno`, the month is that of the bank's clock.
 */
export function monthSpan({ clock }: Bank, mesAno?: string): Span {
  const now = clock.now();
  const from = DateUtil.newDate(mesAno ?? DateUtil.format(now, 'MMYYYY'), 'MMYYYY');
  // Written as a negation because comparisons with an invalid date are false, so an unreadable
  // month is refused as well. A later month is refused because its first day is after now.
  if (!(from <= now)) throw refuse(422, 'Período inválido');
  // Month 12 rolls over, so December ends at 1 January of the next year.
  return { from, until: new Date(from.getFullYear(), from.getMonth() + 1), now };
}

/**
 * Today is included in full. With 30 days on 15 May, the span goes from the start of 15 April to
 * the start of 16 May.
 */
function lastDays({ clock }: Bank, days: number): Span {
  const now = clock.now();
  // Counts calendar days instead of milliseconds, so a change of the clock can't move the limits
  // away from midnight.
  const inDays = (count: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + count);
  return { from: inDays(-days), until: inDays(1), now };
}

/**
 * Needs the entries oldest first, each with the balance after it. The opening is dated the day
 * before the period. The closing is dated today while the period is running, and otherwise on its
 * last day.
 */
export function ledgerOf({ entries }: Account, { from, until, now }: Span) {
  // The last entry before the moment holds the balance. An account without earlier entries starts
  // at 0.
  const balanceBefore = (moment: Date) => entries.findLast(({ date }) => date < moment)?.balance ?? 0;
  return {
    opening: { date: DateUtil.addDays(from, -1), balance: balanceBefore(from) },
    entries: entries.filter(({ date }) => date >= from && date < until),
    closing: { date: now < until ? now : DateUtil.addDays(until, -1), balance: balanceBefore(until) },
  };
}

/**
 * Recent means less than 24 hours before `now`, not the same calendar day. The sandbox of the
 * search builds its rows with this too.
 */
export const wireEntry = ({ id, date, description, counterpart, amount }: Entry, now: Date): WireEntry => ({
  data: dayText(date),
  textoHistorico: description,
  textoSubHistorico: counterpart,
  valor: amountText(amount),
  numeroDocumento: documentOf(id),
  indicadorLancamentoRecente: now.getTime() - date.getTime() < DAY ? 1 : undefined,
});

/**
 * Puts the movements between two balance rows, whose texts readStatement looks for. In a period
 * without entries, both rows are still there and show the same balance.
 */
export function blockOf(account: Account, span: Span): AccountBlock {
  const { opening, entries, closing } = ledgerOf(account, span);
  const row = (textoHistorico: string, { date, balance }: typeof opening) => ({
    data: dayText(date),
    textoHistorico,
    valor: amountText(balance),
  });
  const lancamentos = [
    row(PREVIOUS_BALANCE, opening),
    ...entries.map((each) => wireEntry(each, span.now)),
    row(PERIOD_BALANCE, closing),
  ];
  return { agencia: account.branch, conta: account.number, lancamentos };
}

/** The bank's codes for types of entries, found by the beginning of their description. */
const TRANSACTIONS: [RegExp, code: number, name: string][] = [
  [/^Pix/, 144, 'PIX'],
  [/^TED/, 393, 'TED'],
  [/^DOC/, 166, 'DOC'],
  [/^Transferência para poupança/, 474, 'TRANSFERENCIA'],
  [/^Transferência/, 470, 'TRANSFERENCIA'],
  [/^(Folha de pagamento|Salário|Pagamento em lote)/, 108, 'ORDEM DE PAGAMENTO'],
  [/^(Internet|Plano de saúde|Energia|Pagamento de conta)/, 361, 'CONVENIO'],
  [/boleto|^Condomínio|^Fornecedor/i, 109, 'BOLETO'],
];

/**
 * Only the account that the money leaves may cancel. The same plan seen from another account gets
 * "0".
 */
export function wireFutureEntry(account: Account, plan: ReturnType<typeof announced>): WireFutureEntry {
  const { amount, description: textoHistorico, counterpart } = plan;
  // The first matching pattern wins, so "Transferência para poupança" must stand before the
  // shorter "Transferência" to get 474. Without a match, code and type stay undefined.
  const [, codigoHistorico, tipoAgendamento] = TRANSACTIONS.find(([words]) => words.test(textoHistorico)) ?? [];
  return {
    data: dayText(plan.date),
    textoHistorico,
    textoSubHistorico: counterpart,
    valor: amountText(amount),
    numeroDocumento: documentOf(plan.id),
    codigoHistorico,
    tipoAgendamento,
    indicadorCancelamento: plan.isCancellable && plan.from === account ? '1' : '0',
  };
}

/** An empty list of rates makes the statement offer an overdraft. Customers who can't get one have no list at all. */
function overdraftOf(
  { overdraft, balance, owner }: Account,
  now: Date,
): Pick<StatementRecord, 'outrosValores' | 'chequeEspecial'> {
  if (!overdraft) return { outrosValores: [], chequeEspecial: isInArrears(owner, now) ? undefined : [] };
  // Zero or negative, so adding it to the limit subtracts. A limit of 50000 with a balance of
  // -12000 leaves 38000, and a positive balance leaves the whole limit.
  const used = Math.min(0, balance);
  return {
    outrosValores: [
      { texto: 'Limite Contratado', valor: amountText(overdraft) },
      { texto: '  - Limite Utilizado', valor: amountText(used) },
      { texto: 'Limite Disponível', valor: amountText(overdraft + used) },
    ],
    chequeEspecial: [
      { iofDiario: rate(OVERDRAFT.dailyTax), iofAdicional: rate(OVERDRAFT.firstTax), cetMensal: '8,36', cetAnual: '162,07' },
    ],
  };
}

const blockedLine = ({ name, reason, amount }: Account['blocked'][number]) => ({
  texto: name,
  textoHistorico: reason,
  valor: amountText(amount),
});

function statementOf(account: Account | undefined, span: Span): { servicoExtratoCC: StatementRecord } {
  // The empty list becomes `hasAccount: false` in readStatement. The wrapper must be there even
  // so, because `read` throws without it.
  if (!account) return { servicoExtratoCC: { contas: [] } };
  // Scheduled entries and investments are those of today, so they only appear if the period includes today.
  const reachesToday = span.now < span.until;
  // Investments belong to the owner, not to an account. They are listed with the owner's first
  // account only, or they would appear once for each account.
  const investments = reachesToday && account === account.owner.accounts[0] ? account.owner.investments : [];
  const held = investments.filter(({ balance }) => balance > 0);
  // For an account in USD the last spread adds nothing, so both overdraft fields are absent.
  return {
    servicoExtratoCC: {
      contas: [blockOf(account, span)],
      valorDisponivelContaCorrente: amountText(ledgerOf(account, span).closing.balance),
      lancamentosFuturosV3: reachesToday ? futureEntriesOf(account, span.now).map((plan) => wireFutureEntry(account, plan)) : [],
      aplicacoesFinanceiras: held.map(({ name, balance }) => ({ texto: name, valor: amountText(balance) })),
      valoresBloqueados: reachesToday ? account.blocked.map(blockedLine) : [],
      ...(account.currency === 'USD' ? undefined : overdraftOf(account, span.now)),
    },
  };
}

export const accountOf = ({ accounts }: Customer, type: string) => accounts.find((each) => each.type === type);

/**
 * monthSpan runs before statementOf, so a wrong month is refused even if the customer has no such
 * account. The request for scheduled entries changes nothing here, as statementOf works them out
 * for each answer.
 */
export const answers = [
  answer(consultPeriodChecking, ({ body, bank, account }) => statementOf(account, monthSpan(bank, body.mesAno))),
  answer(consultPeriodSavings, ({ body, bank, customer }) =>
    statementOf(savingsOf(customer).at(0), monthSpan(bank, body.mesAno)),
  ),
  answer(ConsultPeriodSalary, ({ body, bank, customer }) =>
    statementOf(accountOf(customer, KovAccountType.CONTA_SALARIO), monthSpan(bank, body.mesAno)),
  ),
  answer(consultAccountStatementV5, ({ body, bank, account }) => statementOf(account, lastDays(bank, body.abrangencia)), {
    fields: { abrangencia: ANY },
  }),
  answer(consultPeriodFutureRelease, () => ({ servicoExtratoCC: {} }), { fields: { mesAno: ANY } }),
];
