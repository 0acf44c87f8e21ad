import { DateUtil, onBankingDay } from '@/core/date';
import { capitalizeWithExceptions, formatDocument, OWN_BANK } from '@/core/text';
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { bankName } from '@/journeys/bank-account/sandbox';
import { issueReceipt } from '@/journeys/receipt/sandbox';
import { dayOfTransfer, RepetitionFrequency } from '@/journeys/series/series';
import { checkNight, countTransfer } from '@/pix/limits/book/sandbox';
import {
  type Account,
  ANY,
  accountElsewhereOf,
  accountName,
  answer,
  type Bank,
  type Customer,
  cents,
  checkAllowance,
  checkFunds,
  checkSeries,
  dayOfOrder,
  dayText,
  describeDays,
  findSavings,
  formatCents,
  holdersOf,
  refuse,
  repeatsBy,
  type Scheduled,
  SERIES_AHEAD,
  senderOf,
  staysHere,
  tellGiver,
  type User,
  withState,
} from '@/sandbox';
import { MOVED, recentsOf } from './centre/sandbox';
import { EMERGENCY_AID, holderElsewhere, namesAccount } from './destination/sandbox';
import {
  findTransfer,
  getIsSavingWith73VariationMsg,
  makeTransfer,
  type PreviousTransfer,
  validateTransfer,
  type WireTransfer,
} from './operations';

const DAY = 'DD/MM/YYYY';
const DOC_LIMIT = 499_999;

interface Transfer {
  asked: WireTransfer;
  from: Account;
  /** Absent for other banks. */
  to?: Account;
  /** The holder of the account who has ordered it. */
  by?: User;
  name?: string;
  /** Only for other banks: the CPF or CNPJ of whoever gets it. */
  document?: string;
  amount: number;
  /** What became of it: the receipt, or whose signature is missing. */
  receipt?: ReturnType<typeof issueReceipt> | { pendencia: { mensagemCliente: string } };
}

/** By token. */
const transfersOf = ({ interim }: Customer) => interim('transfers', () => new Map<string, Transfer>());

const isSaved = ({ tipoConta }: Pick<PreviousTransfer, 'tipoConta'>) => tipoConta === ACCOUNT_KINDS.poupanca;

const namedIn = ({ agenciaDestino: branch, contaDestino: number, tipoConta, variacaoDestino: variation }: WireTransfer) => ({
  branch,
  number,
  isSavings: isSaved({ tipoConta }),
  variation,
});

function payeeHere(bank: Bank, customer: Customer, asked: WireTransfer): Account {
  const isOwn = asked.tipoConta === 'minhaPoupanca';
  const found = isOwn ? findSavings(customer, asked.variacaoDestino) : bank.findAccount(namedIn(asked));
  if (!found) throw refuse(404, 'Conta não localizada', { providencia: 'Confira a agência, a conta e o tipo de conta.' });
  return found;
}

const isToday = (bank: Bank, day: Date | string) => DateUtil.isSameDate(day, bank.clock.now(), DAY);

/** A TED or DOC can only leave on a banking day, anything else on every day. */
const dayFor = ({ to }: Transfer, day: Date) => (to ? day : onBankingDay(day));

/** Checked at the beginning, and again when the transfer is carried out. */
function checkRules(bank: Bank, transfer: Transfer) {
  const { asked, from, to, amount } = transfer;
  if (amount <= 0) throw refuse(422, 'Valor inválido');
  if (from === to) throw refuse(422, 'Escolha outra conta de destino');
  if (DateUtil.isBefore(asked.data, bank.clock.now(), DAY)) throw refuse(422, 'A data da transferência já passou');
  if (asked.tipoTransferencia === 'DOC' && amount > DOC_LIMIT) {
    throw refuse(422, 'Um DOC leva até R$ 4.999,99', { providencia: 'Para valores maiores, envie por TED.' });
  }
  const date = DateUtil.newDate(asked.data);
  const possible = dayText(dayFor(transfer, date));
  if (possible !== asked.data) {
    throw refuse(422, `${asked.tipoTransferencia} só sai em dias úteis`, {
      providencia: `O próximo é ${possible}.`,
    });
  }
  checkAllowance({ from, to, amount, isSent: true, date });
  if (!isToday(bank, asked.data)) return;
  if (!staysHere({ from, to })) checkNight(bank, from.owner, amount);
  checkFunds(from, amount);
}

function wordsOf({ asked, from, to }: Transfer) {
  if (asked.tipoTransferencia === 'TED')
    return { description: 'TED enviada', announcedAs: 'TED agendada', receivedAs: 'TED recebida' };
  if (asked.tipoTransferencia === 'DOC')
    return { description: 'DOC enviado', announcedAs: 'DOC agendado', receivedAs: 'DOC recebido' };
  const receivedAs = 'Transferência recebida';
  if (asked.variacaoDestino && staysHere({ from, to })) return { description: 'Transferência para poupança', receivedAs };
  return { description: 'Transferência enviada', announcedAs: 'Transferência agendada', receivedAs };
}

/** This bank may not know the holder of an account elsewhere. Then only this says where the money goes. */
function destinationOf({ asked, to }: Transfer) {
  const branch = to?.branch ?? asked.agenciaDestino;
  const account = `${isSaved(asked) ? 'poupança' : 'conta'} ${to ? accountName(to) : asked.contaDestino}`;
  const named = branch ? `agência ${branch}, ${account}` : account;
  return `${capitalizeWithExceptions(bankName(asked.bancoDestino))}, ${named}`;
}

function seriesOf({ data: firstDay, periodicidade, quantidade: count = 0 }: WireTransfer) {
  const frequency = periodicidade as RepetitionFrequency | undefined;
  return frequency && { firstDay, frequency, count };
}

/**
 * Carries out a transfer, and schedules the following ones if it's repeated. Each of them can be cancelled by itself. If the first one is
 * late, the others aren't.
 */
function carryOut(bank: Bank, transfer: Transfer, firstDay: string) {
  const { asked, from, to, document, name = destinationOf(transfer), amount, by } = transfer;
  const payee = to ?? accountElsewhereOf(bank, document, { bank: asked.bancoDestino, ...namedIn(asked) });
  const words = { counterpart: name, receipt: receiptDetails(transfer), ...wordsOf(transfer) };
  const move = { from, to: payee, amount, by, isSent: true, ...words };
  const frequency = asked.periodicidade as RepetitionFrequency | undefined;
  const last = (frequency ? asked.quantidade : 1) || Infinity;

  const first = isToday(bank, asked.data) ? 2 : 1;
  const series = { planned: first - 1, transfers: [] as Scheduled[] };

  function planUntil(number: number) {
    while (series.planned < Math.min(number, last)) schedule(++series.planned);
  }
  const endSeries = withState(() => {
    for (const each of series.transfers) each.cancel();
  }, series);
  function schedule(number: number) {
    const day = frequency && number > 1 ? dayOfTransfer(firstDay, frequency, number) : asked.data;
    const scheduled = bank.schedule({
      ...move,
      date: dayFor(transfer, DateUtil.newDate(day)),
      repeats: repeatsBy(frequency),
      endSeries: frequency && endSeries,
      isCancellable: true,
      continues: number > 1,
      // Also replaces transfers that were cancelled before. If all of them were cancelled, the series has ended.
      onEnd: withState((ending) => {
        if (ending !== 'cancelled') planUntil(number + SERIES_AHEAD);
      }, series),
    });
    series.transfers.push(scheduled);
  }

  if (first === 2) {
    bank.move(move);
    if (!staysHere({ from, to })) countTransfer(bank, from.owner, amount);
  }
  planUntil(series.planned + SERIES_AHEAD);
}

/** If another user of the company has to sign the transfer, there is no receipt yet. */
function order(bank: Bank, transfer: Transfer, reference: string) {
  const { asked, from, to, amount, name, document } = transfer;
  const title = asked.tipoTransferencia ?? 'Transferência';
  function current(): Transfer {
    const day = dayFor(transfer, dayOfOrder(DateUtil.newDate(asked.data), bank.clock.now()));
    return { ...transfer, asked: { ...asked, data: DateUtil.format(day) } };
  }
  function check() {
    const { data } = current().asked;
    checkSeries(seriesOf(asked), DateUtil.newDate(data));
    checkRules(bank, current());
  }
  const day = DateUtil.newDate(asked.data);
  const when = { day, repeats: repeatsBy(asked.periodicidade), times: asked.quantidade };
  const account = destinationOf(transfer);
  const details = [name && `Conta de destino: ${account}`, document && `CPF ou CNPJ de quem recebe: ${formatDocument(document)}`];
  const conditions = [...details.flatMap((line) => line || []), ...describeDays(seriesOf(asked))];
  const payee = { to, receiver: name ?? account, conditions };
  const isWaiting = bank.giveOrder(from.owner, { title, amount, ...payee, reference, check, ...when }, () => {
    carryOut(bank, current(), asked.data);
    transfer.receipt = receiptOf(bank, current());
  });
  if (!isWaiting) return;
  transfer.receipt = { pendencia: { mensagemCliente: tellGiver(isWaiting) } };
}

const accountIn = (transfer: PreviousTransfer) =>
  [transfer.bancoDestino, transfer.contaDestino, isSaved(transfer), transfer.variacaoDestino].join();

function remember({ asked, from, to, name }: Transfer) {
  if (staysHere({ from, to })) return;
  const { bancoDestino, agenciaDestino, contaDestino, tipoConta, variacaoDestino, cpfCnpj, tipoTransferencia } = asked;
  const recents = recentsOf(from.owner);
  const account = { bancoDestino, agenciaDestino, contaDestino, tipoConta, variacaoDestino, cpfCnpj, tipoTransferencia };
  const former = recents.findIndex((each) => accountIn(each) === accountIn(account));
  if (former >= 0) recents.splice(former, 1);
  recents.unshift({ ...account, nomeBanco: bankName(bancoDestino), nomeFavorecido: name?.toUpperCase() });
}

function receiptDetails({ asked, from, to, by, name }: Transfer): string[] {
  const { periodicidade, quantidade, tipoTransferencia = 'Entre contas' } = asked;
  const often = periodicidade === RepetitionFrequency.MONTHLY ? 'Mensal' : 'Semanal';
  const lines = [
    `Tipo: ${tipoTransferencia}`,
    periodicidade && `Repetição: ${often}, ${quantidade ? `${quantidade} vezes` : 'sem fim'}`,
    '---',
    'Quem paga',
    `Nome: ${senderOf(from, by).name}`,
    `Agência: ${from.branch}`,
    `Conta: ${accountName(from)}`,
    '---',
    'Quem recebe',
    name && `Nome: ${name}`,
    `Instituição: ${capitalizeWithExceptions(bankName(asked.bancoDestino))}`,
    (to || asked.agenciaDestino) && `Agência: ${to?.branch ?? asked.agenciaDestino}`,
    `${isSaved(asked) ? 'Poupança' : 'Conta'}: ${to ? accountName(to) : asked.contaDestino}`,
  ];
  return lines.filter((line): line is string => Boolean(line));
}

function receiptOf(bank: Bank, transfer: Transfer) {
  const { asked, amount } = transfer;
  const title = isToday(bank, asked.data) ? 'COMPROVANTE DE TRANSFERÊNCIA' : 'COMPROVANTE DE AGENDAMENTO';
  const head = ['KOVARA', title, `Valor: R$ ${formatCents(amount)}`, `Data: ${asked.data}`];
  return issueReceipt(bank, [...head, ...receiptDetails(transfer)]);
}

const namesTransfer = { fields: { tokenTransacional: ANY } };

export const answers = [
  answer(getIsSavingWith73VariationMsg, ({ customer }) => {
    const hasAid = findSavings(customer, EMERGENCY_AID);
    const mensagem = 'Sua poupança de variação 73 recebe o auxílio emergencial. Você pode transferir esse saldo sem tarifa.';
    return { centralTransferencias: hasAid ? { mensagem } : {} };
  }),
  answer(
    validateTransfer,
    ({ body: asked, bank, customer, account, user }) => {
      const isHere = OWN_BANK.is(asked.bancoDestino);
      if (isHere && asked.contaDestino === MOVED.from) return { centralTransferencias: { contaMigrada: MOVED.to } };
      if (!isHere && !asked.tipoTransferencia) throw refuse(400, 'Escolha entre TED e DOC');
      const from = asked.variacaoOrigem ? findSavings(customer, asked.variacaoOrigem) : account;
      if (!from) throw refuse(404, 'Conta de origem não localizada');
      const to = isHere ? payeeHere(bank, customer, asked) : undefined;
      const holder = to ? { name: holdersOf(to) } : holderElsewhere({ bank, account, user }, asked);
      const name = holder.name && capitalizeWithExceptions(holder.name);
      const document = 'document' in holder ? holder.document : undefined;
      const transfer = { asked, from, to, name, document, amount: cents(asked.valor) };
      checkRules(bank, transfer);
      const tokenTransacional = crypto.randomUUID();
      transfersOf(customer).set(tokenTransacional, transfer);
      return { centralTransferencias: { tokenTransacional, nomeFavorecido: name?.toUpperCase() } };
    },
    { fields: { ...namesAccount, valor: ANY, data: ANY, tipoContaOrigem: ANY } },
  ),
  answer(
    makeTransfer,
    ({ body, bank, customer, user }) => {
      const transfer = transfersOf(customer).get(body.tokenTransacional);
      if (!transfer) throw refuse(404, 'Transferência não localizada', { providencia: 'Volte e confira os dados de novo.' });
      if (!transfer.receipt) {
        transfer.by = user;
        order(bank, transfer, body.tokenTransacional);
        remember(transfer);
      }
      return { centralTransferencias: transfer.receipt ?? {} };
    },
    namesTransfer,
  ),
  answer(
    findTransfer,
    ({ body, customer }) => ({ centralTransferencias: transfersOf(customer).get(body.tokenTransacional)?.receipt ?? {} }),
    namesTransfer,
  ),
];
