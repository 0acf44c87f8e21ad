import { DateUtil } from '@/core/date';
import { capitalizeWithExceptions, writeDecimal } from '@/core/text';
import { ACCOUNT_KINDS } from '@/journeys/bank-account/kinds';
import { dayOfTransfer, ENDLESS, type RepetitionFrequency } from '@/journeys/series/series';
import {
  type Account,
  ANY,
  type Answer,
  accountName,
  analysisEnds,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  type CustomerVisit,
  callOffOrder,
  cents,
  checkSeries,
  dayOfOrder,
  dayText,
  describeDays,
  findSavings,
  formatCents,
  type GivenOrder,
  type Loan,
  type MenuEntry,
  noteSentOnCredit,
  notify,
  pixWords,
  refusalOf,
  refuse,
  refuseForGood,
  repeatsBy,
  SERIES_AHEAD,
  senderOf,
  usableOf,
  writeMoney,
} from '@/sandbox';
import { announce, chargeOfCode } from '../charges/record/sandbox';
import { checkLimits } from '../limits/book/sandbox';
import { personOfCode } from '../scan/sandbox';
import { maskDocument } from '../shared/document';
import { describeKey } from '../shared/key';
import {
  accountOf,
  isRefusedBy,
  leavesMciOut,
  newIdentifier,
  type Payment,
  type Person,
  payments,
  personOfAccount,
  personOfKey,
  REFUND_MARK,
} from '../shared/sandbox';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { DATES } from '../shared/tables';
import { chargeCard } from './credit/card/sandbox';
import { finance } from './credit/sandbox';
import {
  type ConsultAnswer,
  consultPixTransfer,
  type ExecutionAnswer,
  type ExecutionBody,
  type PaymentBody,
  remitCDCPayment,
  remitCreditCardPayment,
  remitPayment,
  verificationDictPayment,
  verificationManualPayment,
  verificationQRCodePayment,
} from './operations';

/** What an order repeats from the check of the payment. */
const repeated = [
  'valor',
  'dataPagamento',
  'valorSaqueTroco',
  'tipoContaOrigem',
  'numeroVariacaoPoupanca',
  'identificadorBacen',
  'qrcode',
  'codigoIspb',
  'agencia',
  'conta',
  'variacaoPoupanca',
] as const;
const termsIn = (body: Partial<PaymentBody>) => JSON.stringify(repeated.map((name) => body[name]));

const startOf = (day: Date) => new Date(day).setHours(0, 0, 0, 0);
const isLater = ({ clock }: Bank, day: Date) => startOf(day) > clock.now().getTime();

/** Checks the payment as far as possible, and stores it. */
export function consult(
  bank: Bank,
  customer: Customer,
  account: Account,
  body: PaymentBody,
  payee?: Person,
  more?: Partial<Payment>,
): ConsultAnswer {
  const from = body.numeroVariacaoPoupanca ? findSavings(customer, body.numeroVariacaoPoupanca) : account;
  if (!from) throw refuse(422, 'Poupança não localizada');
  const amount = cents(body.valor);
  const cash = body.valorSaqueTroco ? cents(body.valorSaqueTroco) : undefined;
  const day = DateUtil.newDate(body.dataPagamento, 'DDMMYYYY');
  if (!payee) throw refuse(422, 'Não encontramos quem vai receber este Pix');
  if (payee.account === from) throw refuse(422, 'Você não pode fazer um Pix para a mesma conta');
  if (!amount || (cash && cash > amount)) throw refuse(422, 'Valor inválido');
  if (Number.isNaN(startOf(day)) || startOf(day) < startOf(bank.clock.now()))
    throw refuse(422, 'Escolha uma data a partir de hoje');

  // The same identifier means the same payment, which must not be carried out twice.
  const endToEndId = body.endToEndPix as string;
  if (endToEndId.startsWith(REFUND_MARK) !== Boolean(more?.refund))
    throw refuse(422, 'Este identificador é de outro tipo de Pix');
  const known = payments(bank).get(endToEndId);
  if (known?.state !== undefined) {
    throw refuse(409, 'Este Pix já foi enviado', { providencia: 'Confira no extrato antes de fazer outro.' });
  }
  const terms = termsIn(body);
  // Checking the same payment again, for example for its series, doesn't make the first check invalid.
  const token = known?.terms === terms ? known.token : crypto.randomUUID();
  const payment: Payment = {
    endToEndId,
    token,
    terms,
    from,
    payee,
    key: body.identificadorBacen,
    amount,
    day,
    description: body.textoDescricao,
    cash,
    ...more,
  };
  checkLimits(bank, payment);
  payments(bank).set(endToEndId, payment);
  // What the account can't pay at all isn't lent either. If it's already overdrawn, it has no money of its own for this payment.
  const overdrawn = isLater(bank, day) || usableOf(from) < amount ? 0 : amount - Math.max(0, usableOf(from, true));
  return {
    tokenPgr: token,
    valorUsadoChequeEspecial: Math.max(0, overdrawn) / 100,
  };
}

const expired = () => refuse(422, 'Este pagamento expirou', { providencia: 'Comece o Pix de novo.' });

/** Carries out a payment, but only once for each identifier. */
export function execute(
  bank: Bank,
  body: Pick<ExecutionBody, 'endToEndPix' | 'tokenPgr'> & Partial<ExecutionBody>,
  pay = takeFromAccount,
): ExecutionAnswer {
  const payment = payments(bank).get(body.endToEndPix);
  if (!payment || payment.token !== body.tokenPgr) throw expired();
  if (body.valor && termsIn(body) !== payment.terms)
    throw refuse(422, 'Este não é o Pix que o banco conferiu', { providencia: 'Comece o Pix de novo.' });
  if (payment.state === undefined) {
    payment.orderedAt = bank.clock.now();
    payment.by = bank.actor();
    payment.isOnCredit = pay !== takeFromAccount;
    // If the first payment waits for a second signature, it can be late, but not the others.
    const series = seriesFrom(payment, body);
    const check = () => {
      checkSeries(series, bank.clock.now());
      payment.check?.();
      checkLimits(bank, payment);
    };
    const start = () => {
      // The first payment is already scheduled as part of the series, so that customers can end all of it there.
      payment.series = series;
      begin(bank, payment, pay);
      scheduleFollowing(bank, payment);
    };
    // A loan decides by itself whether another user has to sign, and a refund never needs that.
    if (payment.isOnCredit || payment.refund) {
      check();
      start();
    } else order(bank, payment, { check, conditions: describeDays(series), ...seriesIn(body) }, start);
  }
  return {
    endToEndPix: payment.endToEndId,
    estadoPagamento: payment.state as number,
    timestampAtual: DateUtil.format(bank.clock.now(), DATES.TIMESTAMP),
  };
}

const seriesIn = ({ dadosRecorrentePeriodicidade, dadosRecorrentePrazo: count }: Partial<ExecutionBody>) => ({
  repeats: repeatsBy(dadosRecorrentePeriodicidade),
  times: count === ENDLESS ? undefined : count,
});

/** Others may have the same name, so whoever signs a colleague's Pix also reads what the colleague has read about the payee. */
const identify = ({ payee, key }: Payment) => [
  key
    ? `Chave: ${describeKey(key)}`
    : `Conta de destino: agência ${payee.branch}, ${payee.isSavings ? 'poupança' : 'conta'} ${accountName(payee)}`,
  `Documento: ${maskDocument(payee.document)}`,
  `Instituição: ${capitalizeWithExceptions(payee.bank)}`,
];

/** If another user of the company has to sign the Pix, it counts as ordered when that has happened. */
function order(
  bank: Bank,
  payment: Payment,
  { conditions = [], ...asked }: Pick<GivenOrder, 'check' | 'conditions' | 'repeats' | 'times'>,
  start: () => void,
) {
  const { from, payee, amount, endToEndId: reference } = payment;
  const terms = {
    title: 'Pix',
    amount,
    receiver: capitalizeWithExceptions(payee.name),
    conditions: [...identify(payment), ...conditions],
    to: payee.account,
    reference,
    day: payment.day,
    ...asked,
    callOff: (text?: string) => void Object.assign(payment, { state: ENDINGS[text ? 'refused' : 'cancelled'].code, text }),
  };
  payment.unsigned = bank.giveOrder(from.owner, terms, () => {
    payment.day = dayOfOrder(payment.day, bank.clock.now());
    start();
    payment.orderedAt = bank.clock.now();
  });
  if (payment.unsigned) payment.state = states.PENDENTE_ASSINATURA.code;
}

function notePaid({ clock }: Bank, payment: Payment) {
  payment.paidAt = clock.now();
  payment.onPaid?.();
}

function begin(bank: Bank, payment: Payment, pay: typeof takeFromAccount) {
  findPayee(bank, payment);
  const { habit } = payment.payee;
  if (isLater(bank, payment.day)) {
    if (pay !== takeFromAccount) throw refuse(422, 'Um Pix no crédito não pode ser agendado');
    schedule(bank, payment);
  } else if (habit === 'analysed') {
    const decision = analysisEnds(bank.clock.now());
    if (pay === takeFromAccount) schedule(bank, payment, 'Pix em análise', decision);
    else bank.clock.at(decision, () => payOnCredit(bank, payment, pay));
    payment.state = states.ANALISE_SEGURANCA.code;
  } else {
    if (isRefusedBy(payment.payee)) {
      // Customers will read that nothing was sent, so nothing may follow either.
      payment.series = undefined;
    } else {
      pay(bank, payment);
      notePaid(bank, payment);
    }
    payment.state = states.PENDENTE.code;
    payment.settlesAfter = habit === 'slow' ? 8 : 1;
  }
}

/**
 * A Pix on credit that the bank has checked. It isn't among the account's future entries, because nothing leaves the account, and
 * the customer only owes something from now on.
 */
function payOnCredit(bank: Bank, payment: Payment, pay: typeof takeFromAccount) {
  if (payment.state !== states.ANALISE_SEGURANCA.code) return;
  const { from, payee, amount } = payment;
  const refusal = refusalOf(() => {
    payment.check?.();
    findPayee(bank, payment);
    pay(bank, payment);
  });
  if (!refusal) {
    payment.state = ENDINGS.done.code;
    notePaid(bank, payment);
    return;
  }
  Object.assign(payment, { state: ENDINGS.refused.code, text: refusal.message });
  notify(bank, from.owner, {
    ...CATEGORIES.notice,
    about: { account: from },
    titulo: 'Pix no crédito não foi feito',
    opens: { opr: 'PixStatement' },
    mensagem: `${writeMoney(amount)} para ${capitalizeWithExceptions(payee.name)}. ${refusal.message}.`,
  });
}

/**
 * Banks look up the key again when the money leaves. Since the order, the payee may have moved it to another account, or no longer have it.
 * A charge looks after its own key.
 */
function findPayee(bank: Bank, payment: Payment) {
  const { key, payee, charge } = payment;
  if (!key || charge) return;
  const now = personOfKey(bank, key);
  if (now?.document !== payee.document) throw refuseForGood('A chave Pix não é mais de quem ia receber');
  payment.payee = now;
}

const moveOf = (bank: Bank, { from, by, payee, amount, cash, endToEndId, refund }: Payment) => ({
  from,
  by,
  to: accountOf(bank, payee),
  amount,
  ...pixWords({ amount, cash }, refund !== undefined),
  counterpart: capitalizeWithExceptions(payee.name),
  reference: endToEndId,
  isSent: refund === undefined,
  meaning: refund && ('refund' as const),
  refundOf: refund?.cashCalled,
});

const ENDINGS = { done: states.PAGO, refused: states.ERRO_EFETIVACAO_SOL, cancelled: states.CANCELADO_USUARIO };

function schedule(bank: Bank, payment: Payment, announcedAs = 'Pix agendado', date = payment.day) {
  const scheduled = bank.schedule({
    ...moveOf(bank, payment),
    announcedAs,
    date,
    key: payment.key,
    repeats: repeatsBy(payment.series?.frequency),
    endSeries: payment.series && (() => payment.series && endSeries(bank, payment.series.id)),
    isCancellable: true,
    toOn() {
      findPayee(bank, payment);
      return accountOf(bank, payment.payee);
    },
    check() {
      payment.check?.();
      if (isRefusedBy(payment.payee)) throw refuse(422, 'O banco de quem recebe recusou este Pix');
    },
    continues: (payment.series?.number ?? 1) > 1,
    onEnd(ending, reason) {
      Object.assign(payment, { state: ENDINGS[ending].code, text: reason, scheduled: undefined });
      if (ending === 'done') notePaid(bank, payment);
      // Cancelling a single payment doesn't end the series.
      if (payment.series) scheduleTransfer(bank, payment, payment.series.number + SERIES_AHEAD);
    },
  });
  Object.assign(payment, { state: states.AGENDADO.code, scheduled });
}

function seriesFrom(
  { endToEndId: id, day }: Payment,
  { dadosRecorrentePeriodicidade, dadosRecorrentePrazo: count = 0 }: Partial<ExecutionBody>,
): Payment['series'] {
  const frequency = dadosRecorrentePeriodicidade as RepetitionFrequency | undefined;
  return frequency && { id, firstDay: dayText(day), frequency, count, number: 1 };
}

function scheduleFollowing(bank: Bank, first: Payment) {
  const last = first.scheduled ? SERIES_AHEAD : SERIES_AHEAD + 1;
  for (let number = 2; number <= last; number += 1) scheduleTransfer(bank, first, number);
}

function scheduleTransfer(bank: Bank, { from, by, payee, key, amount, description, series }: Payment, number: number) {
  if (!series || (series.count !== ENDLESS && number > series.count)) return;
  const day = DateUtil.newDate(dayOfTransfer(series.firstDay, series.frequency, number));
  const [endToEndId, token] = [newIdentifier(bank), crypto.randomUUID()];
  const transfer = { endToEndId, token, from, by, payee, key, amount, day, description, series: { ...series, number } };
  payments(bank).set(endToEndId, transfer);
  schedule(bank, transfer);
}

export function endSeries(bank: Bank, id: string) {
  for (const transfer of [...payments(bank).values()].filter(({ series }) => series?.id === id)) {
    transfer.series = transfer.series && { ...transfer.series, count: 0 };
    transfer.scheduled?.cancel();
  }
}

/** The other payments of a series remain, unless the bank was still examining the first one. */
function cancel(bank: Bank, payment: Payment) {
  // Otherwise the other user could still sign it.
  callOffOrder(bank.clock, payment.from.owner, payment.unsigned);
  if (payment.state === states.ANALISE_SEGURANCA.code) endSeries(bank, payment.endToEndId);
  payment.scheduled?.cancel();
  payment.state = states.CANCELADO_USUARIO.code;
}

/** Cancels a payment that hasn't been carried out. */
export function cancelWaiting(bank: Bank, id: string) {
  const payment = payments(bank).get(id);
  if (payment) return cancel(bank, payment);
  const past = bank.pastPix.find(({ endToEndId }) => endToEndId === id);
  past?.scheduled?.cancel();
  if (past) past.state = 'cancelled';
}

function takeFromAccount(bank: Bank, payment: Payment) {
  if (usableOf(payment.from) < payment.amount) throw refuse(422, 'SALDO INSUFICIENTE');
  bank.move(moveOf(bank, payment));
}

/** The bank pays the recipient, after `owe` has created the customer's debt. */
const onCredit = (owe: (payment: Payment) => unknown) => (bank: Bank, payment: Payment) => {
  owe(payment);
  const move = moveOf(bank, payment);
  noteSentOnCredit(move, bank.clock.now());
  if (move.to) bank.move({ ...move, from: undefined, counterpart: senderOf(payment.from, payment.by).name });
};

const contractLines = ({ contract, date, amount, monthlyRate, instalments: [first], count }: Loan) => [
  'KOVARA',
  'COMPROVANTE DE PARCELA PIX',
  '------------------------------',
  `Valor financiado: R$ ${formatCents(amount)}`,
  `Parcelas: ${count} x R$ ${formatCents(first.amount)}`,
  `Juros: ${writeDecimal(monthlyRate)}% a.m.`,
  `1ª parcela: ${DateUtil.format(first.due)}`,
  `Contrato: ${contract}`,
  `Data: ${DateUtil.format(date)}`,
  `Horário: ${DateUtil.format(date, 'HH:mm:ss')}`,
];

/** Each look-up brings the payment one step closer to completion. */
export function follow(payment: Payment) {
  if (payment.state !== states.PENDENTE.code) return;
  payment.settlesAfter = (payment.settlesAfter ?? 1) - 1;
  if (payment.settlesAfter <= 0) settlePayment(payment);
}

/** Final decision of the recipient's bank. */
export function settlePayment(payment: Payment) {
  if (payment.state !== states.PENDENTE.code) return;
  const { payee } = payment;
  if (payee.habit === 'refused') payment.text = 'O banco de quem recebe recusou este Pix. Nada saiu da sua conta.';
  payment.state = isRefusedBy(payee) ? states.NEGADO_SED.code : states.PAGO.code;
}

/** Nobody signs what somebody else has prepared, for example on a phone that they share. */
function executeOwn({ body, bank, customer }: CustomerVisit<ExecutionBody>, pay?: typeof takeFromAccount) {
  if (payments(bank).get(body.endToEndPix)?.from.owner !== customer) throw expired();
  return execute(bank, body, pay);
}

const always = { pjLogado: ANY, valor: ANY, dataPagamento: ANY, textoDescricao: ANY, tipoContaOrigem: ANY, endToEndPix: ANY };
const needing = (fields: object = {}) => ({ fields: { ...always, ...fields }, headers: leavesMciOut });
const newer = { remoteClick: ANY, indicadorRecorrente: ANY, gerarNovoIdentificadorPagamento: ANY };

function personOf(bank: Bank, body: PaymentBody) {
  if (body.qrcode) return personOfCode(bank, body.qrcode);
  if (body.identificadorBacen) return personOfKey(bank, body.identificadorBacen);
  return personOfAccount(bank, {
    ispb: body.codigoIspb,
    branch: body.agencia,
    number: body.conta,
    variation: body.variacaoPoupanca,
    isSavings: body.tipoConta === ACCOUNT_KINDS.poupanca,
    document: body.cpfCnpj,
    name: body.nomeRecebedor,
  });
}

const consulting = (operation: typeof verificationDictPayment, fields?: object) =>
  answer(
    operation,
    ({ body, bank, customer, account }) => {
      const consulted = consult(bank, customer, account, body, personOf(bank, body));
      const charge = chargeOfCode(bank, body.qrcode);
      if (charge) announce(bank, charge, payments(bank).get(body.endToEndPix as string) as Payment);
      return consulted;
    },
    needing(fields),
  );

export const answers: Answer[] = [
  consulting(verificationDictPayment, { ...newer, identificadorBacen: ANY, tokenPgr: ANY }),
  consulting(verificationManualPayment, { ...newer, codigoIspb: ANY, agencia: ANY, conta: ANY, tipoConta: ANY }),
  consulting(verificationQRCodePayment, { ...newer, qrcode: ANY }),
  ...Object.values(consultPixTransfer).map((older) => consulting(older)),
  answer(remitPayment, (visit) => executeOwn(visit), needing()),
  answer(
    remitCDCPayment,
    (visit) => {
      const { body, bank, customer } = visit;
      const executed = executeOwn(
        visit,
        onCredit((payment) => finance(bank, payment, body)),
      );
      const loan = customer.loans.find(({ reference }) => reference === executed.endToEndPix);
      return { ...executed, comprovanteCDC: loan && { comprovante: contractLines(loan).join('/n') } };
    },
    needing({ quantidadeParcela: ANY, codigoLinhaCredito: ANY }),
  ),
  answer(
    remitCreditCardPayment,
    (visit) =>
      executeOwn(
        visit,
        onCredit((payment) => chargeCard(visit.bank, payment, visit.body.identificadorCartao)),
      ),
    needing({ identificadorCartao: ANY }),
  ),
];

export const pilots = ['PIX_AGENDAMENTO_PERIODICO'];

/** How long the application waits for a payment that is in progress. */
export const parameters = { PixPollQtdMax: 5, PixPollPer: 1500 };

export const menu: MenuEntry[] = [
  {
    group: 'Pix',
    place: 20,
    text: 'Pagar ou transferir',
    screen: 'PixPaymentCentral',
    description: 'Enviar um Pix por chave, contato ou dados da conta',
  },
];
