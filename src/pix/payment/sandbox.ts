import { DateUtil } from '@/core/date';
import { Money, OWN_BANK, StringUtil } from '@/core/text';
import { scheduledEntries } from '@/journeys/balances/sandbox';
import { type Account, type Answer, answer, type Bank, type Customer, type MenuEntry, refuse } from '@/sandbox';
import { personOfCode } from '../scan/sandbox';
import { everybody, type Person, personOfKey } from '../shared/sandbox';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import type { RepetitionFrequency } from '../shared/tables';
import { planFor } from './credit/sandbox';
import {
  type ConsultAnswer,
  cancelPixPayment,
  consultPaymentState,
  type ExecutionAnswer,
  type ExecutionBody,
  type PaymentBody,
  remitCDCPayment,
  remitCreditCardPayment,
  remitPayment,
  remitPIIPayment,
  verificationDictPayment,
  verificationManualPayment,
  verificationQRCodePayment,
} from './operations';
import { dayOfTransfer } from './recurrence/series';

/** What the bank knows of a payment from its consult on. */
export interface Payment {
  endToEndId: string;
  token: string;
  from: Account;
  payee: Person;
  /** Absent: it went to an account. */
  key?: string;
  /** In cents. */
  amount: number;
  day: Date;
  description: string;
  /** Absent until it is carried out. */
  state?: number;
  text?: string;
  /** How often it must still be asked for before it is settled. */
  settlesAfter?: number;
}

/** More than most accounts hold, so that a payment can fail for want of money. */
const LIMIT = 5_000_000;
/** At a terminal, up to this amount needs no password. */
const SMALL = 20_000;

export const payments = (bank: Bank) => bank.records('pix payments', () => new Map<string, Payment>());

const startOf = (day: Date) => new Date(day).setHours(0, 0, 0, 0);
const isLater = (day: Date) => startOf(day) > Date.now();

function newIdentifier() {
  const moment = DateUtil.format(new Date(), 'YYYYMMDDHHmm');
  return `E99999999${moment}${crypto.randomUUID().replaceAll('-', '').slice(0, 11)}`;
}

/** Checks all that can be known before the payment, and remembers it. */
export function consult(bank: Bank, customer: Customer, account: Account, body: PaymentBody, payee?: Person): ConsultAnswer {
  const from = customer.accounts.find(({ number }) => number === body.numeroVariacaoPoupanca) ?? account;
  const amount = Money.cents(body.valor);
  const day = DateUtil.convertToDateObject(body.dataPagamento, 'DDMMYYYY');
  if (!payee) throw refuse(422, 'Não encontramos quem vai receber este Pix');
  if (payee.account === from) throw refuse(422, 'Você não pode fazer um Pix para a mesma conta');
  if (!(amount > 0)) throw refuse(422, 'Valor inválido');
  if (amount > LIMIT)
    throw refuse(422, 'Valor acima do seu limite Pix', { providencia: `Seu limite é de R$ ${Money.format(LIMIT)}.` });
  if (Number.isNaN(startOf(day)) || startOf(day) < startOf(new Date())) throw refuse(422, 'Escolha uma data a partir de hoje');

  // Whoever asks again with the same identifier means the same payment: it must not be carried out twice.
  const endToEndId = (!body.gerarNovoIdentificadorPagamento && body.endToEndPix) || newIdentifier();
  if (payments(bank).get(endToEndId)?.state !== undefined) {
    throw refuse(409, 'Este Pix já foi enviado', { providencia: 'Confira no extrato antes de fazer outro.' });
  }
  const token = crypto.randomUUID();
  payments(bank).set(endToEndId, {
    endToEndId,
    token,
    from,
    payee,
    key: body.identificadorBacen,
    amount,
    day,
    description: body.textoDescricao,
  });
  const overdrawn = isLater(day) ? 0 : Math.min(amount, amount - from.balance);
  return {
    tokenPgr: token,
    endToEndPix: endToEndId,
    valorUsadoChequeEspecial: Math.max(0, overdrawn) / 100,
    indicadorExigeSenha: amount > SMALL ? 'S' : 'N',
  };
}

/** Carries a payment out once, however often it is asked to. */
export function execute(bank: Bank, body: ExecutionBody, pay = takeFromAccount): ExecutionAnswer {
  const payment = payments(bank).get(body.endToEndPix);
  if (payment?.token !== body.tokenPgr) throw refuse(422, 'Este pagamento expirou', { providencia: 'Comece o Pix de novo.' });
  if (payment.state === undefined) {
    begin(bank, payment, pay);
    scheduleSeries(payment, body);
  }
  return { endToEndPix: payment.endToEndId, estadoPagamento: payment.state as number, timestampAtual: new Date().toISOString() };
}

function begin(bank: Bank, payment: Payment, pay: typeof takeFromAccount) {
  const { habit } = payment.payee;
  if (isLater(payment.day)) {
    schedule(payment, payment.endToEndId, payment.day);
    payment.state = states.AGENDADO.code;
  } else if (habit === 'analysed') payment.state = states.ANALISE_SEGURANCA.code;
  else {
    if (!habit?.startsWith('refused')) pay(bank, payment);
    payment.state = states.PENDENTE.code;
    payment.settlesAfter = habit === 'slow' ? 8 : 1;
  }
}

function schedule({ from, payee, amount }: Payment, name: string, day: Date) {
  const descricao = `Pix agendado para ${StringUtil.captilizeWithExceptions(payee.name)}`;
  scheduledEntries(from.owner).set(name, { day, cents: -amount, descricao });
}

/** The further transfers of a series stand among the future entries: as many as a year has months. */
function scheduleSeries(payment: Payment, body: ExecutionBody) {
  const { dadosRecorrentePeriodicidade: frequency, dadosRecorrentePrazo: count = 0 } = body;
  const first = DateUtil.format(payment.day, 'DD/MM/YYYY');
  for (let number = 2; frequency && number <= Math.min(count, 12); number += 1) {
    const next = dayOfTransfer(first, frequency as RepetitionFrequency, number);
    schedule(payment, `${payment.endToEndId} ${number}`, DateUtil.convertToDateObject(next, 'DD/MM/YYYY'));
  }
}

function takeFromAccount(bank: Bank, { from, payee, amount }: Payment) {
  if (from.balance + from.overdraft < amount) throw refuse(422, 'SALDO INSUFICIENTE');
  bank.move({
    from,
    to: payee.account,
    amount,
    description: 'Pix enviado',
    counterpart: StringUtil.captilizeWithExceptions(payee.name),
  });
}

/** The bank pays, and the customer owes it. */
function advance(bank: Bank, { payee, amount }: Payment) {
  if (payee.account) bank.move({ to: payee.account, amount, description: 'Pix recebido' });
}

/** The contract's receipt. What the customer owes from now on stands among the future entries. */
function contractLines(bank: Bank, { endToEndPix, quantidadeParcela = 1 }: ExecutionBody): string[] {
  const { from, amount } = payments(bank).get(endToEndPix) as Payment;
  const plan = planFor(amount / 100, quantidadeParcela);
  const first = DateUtil.convertToDateObject(plan.dataPrimeiroParcela, 'DD.MM.YYYY');
  const cents = Math.round(plan.valorParcelaCalculado * 100);
  for (let number = 1; number <= quantidadeParcela; number += 1) {
    const day = new Date(first);
    day.setMonth(first.getMonth() + number - 1);
    const descricao = `Parcela Pix ${number}/${quantidadeParcela}`;
    scheduledEntries(from.owner).set(`${endToEndPix} ${number}`, { day, cents: -cents, descricao });
  }
  return [
    'KOVARA',
    'COMPROVANTE DE PARCELA PIX',
    '------------------------------',
    `Valor financiado: R$ ${Money.format(amount)}`,
    `Parcelas: ${quantidadeParcela} x R$ ${Money.format(cents)}`,
    `Juros: ${StringUtil.formatStringToPtBrLocaleValue(plan.percentualJuroMensal)}% a.m.`,
    `1ª parcela: ${DateUtil.format(first, 'DD/MM/YYYY')}`,
  ];
}

/** A payment settles while the customer asks for it, and one of another day leaves on that day. */
function follow(bank: Bank, payment: Payment) {
  if (payment.state === states.AGENDADO.code && !isLater(payment.day)) {
    scheduledEntries(payment.from.owner).delete(payment.endToEndId);
    begin(bank, payment, takeFromAccount);
  }
  if (payment.state !== states.PENDENTE.code) return;
  payment.settlesAfter = (payment.settlesAfter ?? 1) - 1;
  if (payment.settlesAfter > 0) return;
  const { habit } = payment.payee;
  if (habit === 'refused') payment.text = 'O banco de quem recebe recusou este Pix. Nada saiu da sua conta.';
  payment.state = habit?.startsWith('refused') ? states.NEGADO_SED.code : states.PAGO.code;
}

/** Other banks have more accounts than this one knows. */
function personOfAccount(bank: Bank, body: PaymentBody): Person | undefined {
  const {
    codigoIspb: ispb = '',
    agencia: branch = '',
    conta: number = '',
    cpfCnpj: document = '',
    nomeRecebedor: name = '',
  } = body;
  const known = everybody(bank).find(
    (person) => Number(person.ispb) === Number(ispb) && (person.document === document || person.number === number),
  );
  return known ?? (OWN_BANK.is(ispb) ? undefined : { name, document, bank: '', ispb, keys: [], branch, number });
}

export const answers: Answer[] = [
  answer(verificationDictPayment, ({ body, bank, customer, account }) =>
    consult(bank, customer, account, body, personOfKey(bank, body.identificadorBacen)),
  ),
  answer(verificationManualPayment, ({ body, bank, customer, account }) =>
    consult(bank, customer, account, body, personOfAccount(bank, body)),
  ),
  answer(verificationQRCodePayment, ({ body, bank, customer, account }) =>
    consult(bank, customer, account, body, personOfCode(bank, body.qrcode)),
  ),
  // Reading the password refuses what nobody has signed.
  answer(remitPayment, ({ body, bank, password: _ }) => execute(bank, body)),
  answer(remitCDCPayment, ({ body, bank, password: _ }) => ({
    ...execute(bank, body, advance),
    comprovanteCDC: { comprovante: contractLines(bank, body).join('/n') },
  })),
  answer(remitCreditCardPayment, ({ body, bank, password: _ }) => execute(bank, body, advance)),
  answer(remitPIIPayment, ({ body, bank }) => {
    if ((payments(bank).get(body.endToEndPix)?.amount ?? 0) > SMALL) throw refuse(403, 'Este pagamento precisa da senha');
    return execute(bank, body);
  }),
  answer(consultPaymentState, ({ body, bank }) => {
    const payment = payments(bank).get(body.codigoIdentificadorPagamento);
    if (payment?.state === undefined) throw refuse(404, 'Pagamento não localizado');
    follow(bank, payment);
    return { codigoTipoEstado: payment.state, textoComplementarErro: payment.text };
  }),
  answer(cancelPixPayment, ({ body, bank }) => {
    const payment = payments(bank).get(body.identificadorBacen);
    const isOpen = payment?.state === states.AGENDADO.code || payment?.state === states.ANALISE_SEGURANCA.code;
    if (!payment || !isOpen) throw refuse(422, 'Este pagamento não pode mais ser cancelado');
    payment.state = states.CANCELADO_USUARIO.code;
    const scheduled = scheduledEntries(payment.from.owner);
    for (const name of scheduled.keys()) if (name.startsWith(payment.endToEndId)) scheduled.delete(name);
  }),
];

export const pilots = ['PIX_AGENDAMENTO_PERIODICO'];

/** How long the application follows a payment that is still under way. */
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
