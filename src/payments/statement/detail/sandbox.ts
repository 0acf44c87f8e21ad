/*
 * Plays the bank's side of the entry details in the sandbox: it answers the requests for the
 * details and the cancellation of a scheduled entry, and serves the journeys for settled entries,
 * their receipts and the list of everything scheduled. Both requests find the entry by its
 * document number and then judge it from an account, since payer and receiver see the same plan
 * differently. The journeys find settled entries by number and amount. Nothing is stored here, as
 * all state belongs to the bank's accounts and plans.
 */
import { DateUtil } from '@/core/date';
import { screenRecord } from '@/core/records';
import { isValidCnpj, isValidCpf, isYes, Money, writeMoney } from '@/core/text';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import { receiptOfSender } from '@/pix/receipt/sandbox';
import { transfers } from '@/pix/statement/transfers/sandbox';
import {
  type Account,
  ANY,
  accountName,
  announced,
  answer,
  type CustomerVisit,
  dayText,
  described,
  documentOf,
  type Entry,
  futureEntriesOf,
  hasAccount,
  type JourneyVisit,
  reais,
  refuse,
  type SandboxJourney,
  type Scheduled,
  senderOf,
} from '@/sandbox';
import { wireEntry, wireFutureEntry } from '../record/sandbox';
import { mayCancel } from './kinds';
import { type DetailQuery, requestCancelScheduling, requestDetailing } from './operations';

/** The statements of savings and salary accounts have future entries too, but the request doesn't say from which account it is. */
function find({ account, customer, body, bank }: CustomerVisit<DetailQuery>) {
  // The current account comes first, so it wins if a plan is listed in several of the customer's
  // accounts.
  const accounts = [account, ...customer.accounts];
  const plan = accounts.flatMap(({ scheduled }) => scheduled).find(({ id }) => id === Number(body.numeroDocumento));
  // “Pago” would sound as if the money had left, or will.
  const state = DateUtil.newDate(body.dataLancamento) > bank.clock.now() ? 'cancelado' : 'pago ou cancelado';
  if (!plan) throw refuse(404, `Este agendamento já foi ${state}. Se ele se repete, confira os próximos.`);
  // `seenBy` is the account whose list holds the plan, which need not be the one that pays.
  return { plan, seenBy: accounts.find(({ scheduled }) => scheduled.includes(plan)) ?? account };
}

/**
 * The plan as this account's statement lists it, so that details and list agree on code, date and
 * amount.
 */
const listedBy = (account: Account, plan: Scheduled) => wireFutureEntry(account, announced(account, plan));

/**
 * Must match the key types that `facts.ts` can write. Type 1 has no writer there, so no key line
 * appears.
 */
function keyOf(chave?: string) {
  if (!chave) return { tipoChave: 1 };
  // `keyLine` turns the space back into the @.
  if (chave.includes('@')) return { tipoChave: 5, chave: chave.replace('@', ' ') };
  // The order decides: a leading + makes it a phone number before the digits are checked as CPF
  // and then CNPJ, and whatever is left gets type 7.
  return { chave, tipoChave: chave.startsWith('+') ? 4 : isValidCpf(chave) ? 2 : isValidCnpj(chave) ? 3 : 7 };
}

/** Bills that the customer can cancel are repeated every month. */
function frequencyOf({ repeats, endSeries, isCancellable }: Scheduled): number | undefined {
  // Without a frequency the app doesn't offer to cancel the whole series, but only asks about the
  // single entry.
  if (repeats) return { monthly: 1, weekly: 2 }[repeats];
  return endSeries && isCancellable ? 1 : undefined;
}

/**
 * Both fields are required because `find` reads them: the number to find the plan, the date to
 * word the refusal.
 */
const needs = { fields: { numeroDocumento: ANY, dataLancamento: ANY } };

export const answers = [
  answer(
    requestDetailing,
    (visit) => {
      const { plan, seenBy } = find(visit);
      const listed = listedBy(seenBy, plan);
      // If the money leaves the account that lists the plan, the other party is the payee and is
      // described with account and key. Otherwise it is the payer, of whom only the name is told.
      const isOwn = plan.from === seenBy;
      return {
        codigoHistorico: listed.codigoHistorico ?? 0,
        numeroDocumento: visit.body.numeroDocumento ?? '',
        dataAgendamento: listed.data,
        valor: listed.valor,
        frequencia: frequencyOf(plan),
        ...(isOwn
          ? {
              nomeFavorecido: listed.textoSubHistorico,
              agenciaFavorecido: plan.to?.branch,
              contaFavorecido: plan.to?.number,
              ...keyOf(plan.key),
            }
          : { nomePagador: listed.textoSubHistorico }),
      };
    },
    needs,
  ),
  answer(
    requestCancelScheduling,
    (visit) => {
      const { plan, seenBy } = find(visit);
      // A plan without a paying account counts as paid by the account that lists it. Whether it
      // may be cancelled is then judged by the payer's view of the entry, even if the request came
      // from the receiver's side.
      const payer = plan.from ?? seenBy;
      // Whoever only receives it, such as the other holder of a joint account, has no say in it.
      if (!hasAccount(visit.customer, payer) || !mayCancel(listedBy(payer, plan)))
        throw refuse(422, 'Este agendamento não pode ser cancelado');
      // The series ends only if the customer asked for it and the plan has a way to end it.
      const endSeries = isYes(visit.body.indicadorCancelamentoSerie) ? plan.endSeries : undefined;
      endSeries?.();
      // The entry itself is cancelled in both cases, after the series if that ends too.
      plan.cancel();
      // The mark is sent only if the series has really ended. The app compares it with the
      // customer's choice and otherwise advises to check the next entries.
      return { mensagem: 'Agendamento cancelado', ...(endSeries && { indicadorCancelamentoSerie: 'S' }) };
    },
    needs,
  ),
];

const { screen, linesOf, goTo } = described;
/**
 * Names the screen both in the button's action and in the journey below, which have to agree.
 */
const RECEIPT = 'comprovante';
const inCurrency = (amount: number, { currency }: Account) =>
  writeMoney(Money.of(reais(amount), currency === 'USD' ? 'US$' : 'R$'));

function entryIn({ params: { lancamento }, account, bank }: JourneyVisit): Entry {
  // A transfer between two of the customer's accounts has the same number in both, but leaves one and arrives in the other.
  const named = [account, ...account.owner.accounts]
    .flatMap(({ entries }) => entries)
    .filter(({ id }) => id === Number(lancamento?.numeroDocumento));
  // A transfer of 50 reais between own accounts is found twice, as -50 and as 50, and the listed
  // amount picks the right side. If none matches, the first with that number is used.
  const entry = named.find((each) => wireEntry(each, bank.clock.now()).valor === lancamento.valor) ?? named[0];
  if (!entry) throw refuse(404, 'Este lançamento não foi encontrado.');
  return entry;
}

function settledEntry(visit: JourneyVisit) {
  const { account, params } = visit;
  const { id, amount, date, description, counterpart, balance } = entryIn(visit);
  const lines = linesOf({
    Data: DateUtil.format(date),
    [amount < 0 ? 'Para' : 'De']: counterpart,
    Documento: documentOf(id),
    'Saldo depois': inCurrency(balance, account),
  });
  const icon = amount < 0 ? 'banking-money-send' : 'banking-money-receive';
  const told = { icon, title: description, amount: inCurrency(amount, account), lines };
  // Incoming money gets no button, because `receiptOf` is written for money that has left.
  if (amount > 0) return screen('IntroVIZ', 'Lançamento', told);
  // The customer waits here, and reads it here if there is no receipt yet.
  const action = goTo(RECEIPT, { lancamento: params.lancamento });
  // The action's own parameters are spread again, or setting the loading style would drop the
  // entry that the receipt screen needs.
  const mainButton = { title: 'Ver comprovante', action: { ...action, params: { ...action.params, loadingStyle: 'overlay' } } };
  return screen('IntroVIZ', 'Lançamento', told, { footerParams: { mainButton } });
}

/** For everything that has left the account. The receipts of Pix are those of its own statement. */
function receiptOf(visit: JourneyVisit) {
  const { account, bank } = visit;
  const entry = entryIn(visit);
  const { id, amount, date, description, counterpart, reference, receipt } = entry;
  // This has to come first, so that a Pix gets the receipt of its own statement and not a second,
  // general one.
  if (transfers(bank).some(({ endToEndId }) => endToEndId === reference)) return receiptOfSender(visit, reference as string);
  const sender = [`De: ${senderOf(account, entry.by).name}`, `Agência: ${account.branch}`, `Conta: ${accountName(account)}`];
  // Outgoing amounts are negative, so the sign is turned: -4800 is written as R$ 48,00. Lines that
  // the entry brings along replace those for payee and sender.
  return issueReceipt(bank, [
    'KOVARA',
    'COMPROVANTE',
    `Valor: ${inCurrency(-amount, account)}`,
    `Data: ${dayText(date)}`,
    `Lançamento: ${description}`,
    ...(receipt ?? [...(counterpart ? [`Para: ${counterpart}`] : []), ...sender]),
    `Documento: ${documentOf(id)}`,
  ]);
}

/**
 * Answers with an action and not with a screen, so the app opens its own receipt screen with the
 * text and token.
 */
function openReceipt(visit: JourneyVisit): ReturnType<typeof screen> {
  const { comprovante: receipt, tokenPgr: token } = receiptOf(visit);
  const params = screenRecord('CheckoutReceipt', { receipt, token, canShare: true });
  return { parameters: { name: 'PerformAction', performAction: { action: { name: 'open', params } } } };
}

function allScheduled({ account, bank }: JourneyVisit) {
  const items = futureEntriesOf(account, bank.clock.now()).map(({ amount, date, description, counterpart }) => ({
    title: description,
    value: inCurrency(amount, account),
    description: counterpart?.replaceAll('<', '&lt;'), // it's HTML, but payees choose their names
    secondaryValue: DateUtil.format(date),
  }));
  // An account with nothing scheduled still gets a screen, with this text in place of the items.
  return screen('HeaderList', 'Agendamentos', { listProps: { items, emptyText: 'Nada agendado por enquanto' } });
}

/**
 * These names have to equal those in the journey records of `openAccountEntry.tsx`, or the app's
 * requests find no journey here.
 */
export const journeys: SandboxJourney[] = [
  {
    partnerName: 'detalhamento-extrato',
    serviceName: 'cntr-dett-lqdd',
    start: settledEntry,
    screens: { [RECEIPT]: openReceipt },
  },
  { partnerName: 'detalhamento-extrato', serviceName: 'central-detalhamentos', start: allScheduled },
];
