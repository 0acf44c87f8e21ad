import { BASE_BUNDLE } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import { OPR_CODES } from '@/core/operations/OperationRecord';
import { type BillKind, typedBlocks } from '@/core/text/bill-code';
import { groupsOf } from '@/journeys/balances/sandbox';
import { BALANCE_TYPES } from '@/journeys/source/source';
import {
  type Account,
  ANY,
  allowanceOf,
  answer,
  type Bank,
  type Customer,
  type CustomerVisit,
  cents,
  checkPassword,
  dailyCapOf,
  dayText,
  type FeatureSandbox,
  findSavings,
  formatCents,
  pointsFor,
  reais,
  refuse,
  type Slip,
  type SlipPaying,
  writeMoney,
} from '@/sandbox';
import type { CodeRecord } from '../shared/code';
import { cardOf, documentText, extraFields, parcelOf, payWithReceipt, slipByCode, wireCards } from '../shared/sandbox';
import {
  findPayment,
  type PaidBill,
  type PaymentRecord,
  type PrePayment,
  payAgreement,
  payTitle,
  requestPreAgreementPayment,
  requestPreTitlePayment,
  requestProgramaPontosData,
  requestValidateAgreementPaymentData,
  requestValidateTitlePaymentData,
} from './operations';

type Visit = Pick<CustomerVisit<unknown>, 'bank' | 'customer' | 'account' | 'user'>;

export const limitOf = (customer: Customer) => dailyCapOf(customer)?.amount ?? 2_000_000;
/** What can still be paid on that day. */
const leftOf = (customer: Customer, day: Date) => Math.min(limitOf(customer), allowanceOf(customer, day));
const listOf = (record: PaymentRecord) => Object.entries(record).map(([chave, valor]) => ({ chave, valor: String(valor ?? '') }));

function slipOf(bank: Bank, code: CodeRecord, kind: BillKind): Slip {
  if (code.linhaDigitavel5 && code.linhaDigitavel5.length !== 14) throw refuse(400, 'Requisição inválida: linhaDigitavel5');
  const slip = slipByCode(bank, code);
  if (slip.kind !== kind) throw refuse(422, 'Este código é de outro tipo de documento');
  return slip;
}

function describe(bank: Bank, slip: Slip, day: Date): PaymentRecord {
  const { amount, discount, rebate, fine, interest, total } = bank.slips.priceOn(slip, day);
  const blocks = (name: string) =>
    Object.fromEntries(typedBlocks(slip.typedLine).map((block, place) => [name + (place + 1), block.replace('-', '')]));
  const common = {
    dataVencimento: slip.due && dayText(slip.due),
    dataPagamento: dayText(day),
    valor: writeMoney(total),
    indicadorValorAlteravel: amount ? 'N' : 'S',
  };
  if (slip.kind === 'CONVENIO') return { ...blocks('barra'), nomeConvenio: slip.issuer.name, ...common, ...extraFields(slip) };
  return {
    ...blocks('linhaDigitavel'),
    barraCodificada: slip.barCode,
    nomeBeneficiario: slip.issuer.name,
    documentoBeneficiario: documentText(slip),
    nomePagador: slip.debtor?.name,
    nomeBanco: slip.collector.name,
    valorDocumento: writeMoney(amount),
    valorJurosMulta: writeMoney(fine + interest),
    vrDescontoAbatimento: formatCents(discount + rebate),
    ...common,
  };
}

function prePayment({ bank, customer, account }: Visit, slip: Slip, day = bank.clock.now()): PrePayment {
  return {
    parametros: listOf(describe(bank, slip, day)),
    gruposSaldos: groupsOf(account),
    cartoesCredito: slip.repaysCredit ? [] : wireCards({ bank, customer }),
    parcelamento: { cartao: slip.repaysCredit ? 'N' : 'S', credito: account.overdraft ? 'S' : 'N' },
    indicadorProgramaPontos: customer.points ? 'S' : 'N',
    limitePagamento: reais(leftOf(customer, day)).toFixed(2),
    avisoHorario: 'Boletos pagos até as 21h em dias úteis valem no mesmo dia.',
  };
}

function fundsOf({ customer, account }: Visit, body: PaymentRecord, amount: number): SlipPaying['from'] {
  if (body.formaPagamento === BALANCE_TYPES.PROGRAMA_PONTOS) return { pointsOf: customer };
  if (body.formaPagamento === BALANCE_TYPES.CARTAO_CREDITO) {
    const instalments = Number(body.numeroParcelas || 1);
    return {
      card: cardOf(customer, body.identificadorCartao),
      instalments,
      cost: cents(parcelOf(amount, instalments).vlrTaxa),
    };
  }
  return { account: debitedBy({ customer, account }, body) };
}

function debitedBy({ customer, account }: Pick<Visit, 'customer' | 'account'>, { variacaoPoupanca1 }: PaymentRecord): Account {
  const chosen = variacaoPoupanca1 ? findSavings(customer, variacaoPoupanca1) : account;
  if (!chosen) throw refuse(422, 'Poupança não localizada');
  return chosen;
}

/** Validated payments, with the answers for those that have been made. */
const validated = ({ records }: Customer) => records('bills', () => new Map<string, { paying: SlipPaying; paid?: PaidBill }>());

function validate(visit: Visit, body: PaymentRecord, kind: BillKind): PrePayment {
  const { bank, customer } = visit;
  const slip = slipOf(bank, body as CodeRecord, kind);
  const date = DateUtil.newDate(body.dataPagamento);
  const amount = slip.amount ? bank.slips.priceOn(slip, date).total : cents(body.valor ?? 0);
  if (amount > leftOf(customer, date)) throw refuse(422, 'Valor acima do seu limite para pagamentos');
  const from = fundsOf(visit, body, amount);
  if ('card' in from && !body.numeroParcelas && body.cvv !== from.card.code) {
    throw refuse(422, 'O código de segurança não confere', { providencia: 'Confira o verso do cartão.' });
  }
  const isAgain = slip.state === 'paid';
  const paying = { slip, from, date, amount, isAgain };
  bank.slips.check(paying);
  const identificadorPagamento = crypto.randomUUID();
  validated(customer).set(identificadorPagamento, { paying });

  const { cvv, ...sent } = body;
  const filled = Object.keys(extraFields(slip)).map((key) => [key, body[key]]);
  const { taxaJurosMensal, txCetAno } = body.numeroParcelas
    ? parcelOf(amount, Number(body.numeroParcelas))
    : ({} as PaymentRecord);
  const checked = {
    valor: writeMoney(amount),
    duplicado: slip.state === 'open' ? '0' : '1',
    identificadorPagamento,
    quantidadePontos: 'pointsOf' in from ? pointsFor(amount).toLocaleString('pt-BR') : '',
    taxaJurosMensal,
    txCetAno,
  };
  return { parametros: listOf({ ...sent, ...describe(bank, slip, date), ...Object.fromEntries(filled), ...checked }) };
}

function pay(visit: Visit, body: PaymentRecord): PaidBill {
  const { bank, customer, user } = visit;
  checkPassword(user.passwords, String(body.senhaConta));
  const payment = validated(customer).get(String(body.identificadorPagamento));
  if (!payment) throw refuse(422, 'Este pagamento expirou', { providencia: 'Volte e continue de novo.' });
  const { paying } = payment;
  if (body.valor !== formatCents(paying.amount ?? 0)) throw refuse(400, 'Requisição inválida: valor');
  if (body.dataPagamento !== dayText(paying.date ?? bank.clock.now())) throw refuse(400, 'Requisição inválida: dataPagamento');
  if ('account' in paying.from && debitedBy(visit, body) !== paying.from.account)
    throw refuse(400, 'Requisição inválida: variacaoPoupanca1');
  const recurs = paying.slip.kind === 'CONVENIO' && paying.slip.amount > 0;
  payment.paid ??= { ...payWithReceipt(bank, paying, body), indicadorDebitoAutomatico: recurs ? 'S' : 'N' };
  return payment.paid;
}

const toValidate = { fields: { indicadorConfirmacao: 0, formaPagamento: ANY, dataPagamento: ANY, valor: ANY } };
const toPay = { fields: { ...toValidate.fields, indicadorConfirmacao: 1, senhaConta: ANY } };

const dayAsked = ({ codigoTipoServicoPagamento, dataPagamento }: { codigoTipoServicoPagamento?: '2'; dataPagamento?: string }) =>
  codigoTipoServicoPagamento === '2' ? DateUtil.newDate(dataPagamento) : undefined;

export const answers = [
  answer(requestPreTitlePayment, (visit) => {
    const { body, bank } = visit;
    return { servicoPagamentoTitulo: prePayment(visit, slipOf(bank, body, 'TITULO'), dayAsked(body)) };
  }),
  answer(requestPreAgreementPayment, (visit) => ({
    servicoPagamentoConvenio: prePayment(visit, slipOf(visit.bank, visit.body, 'CONVENIO'), dayAsked(visit.body)),
  })),
  answer(
    requestValidateTitlePaymentData,
    (visit) => ({ servicoPagamentoTitulo: validate(visit, visit.body, 'TITULO') }),
    toValidate,
  ),
  answer(
    requestValidateAgreementPaymentData,
    (visit) => ({ servicoPagamentoConvenio: validate(visit, visit.body, 'CONVENIO') }),
    toValidate,
  ),
  answer(payTitle, (visit) => ({ servicoPagamentoTitulo: pay(visit, visit.body) }), toPay),
  answer(payAgreement, (visit) => ({ servicoPagamentoConvenio: pay(visit, visit.body) }), toPay),
  answer(findPayment, ({ body, customer }) => {
    const paid = validated(customer).get(body.identificadorPagamento)?.paid;
    if (!paid) throw refuse(404, 'Pagamento não localizado');
    return paid;
  }),
  answer(requestProgramaPontosData, ({ body, customer }) => ({
    saldoPontos: customer.points,
    pontosNecessarios: pointsFor(cents(body.valor)),
  })),
];

/** For codes that were read before the login, by camera or from a PDF that was shared with the application. */
export const operations: FeatureSandbox['operations'] = [OPR_CODES.payment, OPR_CODES.pdfReader].map((opr) => ({
  opr,
  rn: true,
  target: 'PaymentDetail',
  targetBundle: BASE_BUNDLE,
  loginRequired: true,
}));

export const parameters = { SHOW_DBT_AUT_OFFER: 'true' };
