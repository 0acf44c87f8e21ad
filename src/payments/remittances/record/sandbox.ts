// The company's batches, used by the release and the overview.
import { DateUtil } from '@/core/date';
import { OWN_BANK } from '@/core/text';
import { completeBarCode } from '@/core/text/bill-code';
import {
  type Account,
  type Bank,
  businesses,
  type Customer,
  dayText,
  reais,
  refuse,
  sumOf,
  type Unsigned,
  type User,
} from '@/sandbox';
import type { Product } from '../../agreements/products';
import { agreementsOf } from '../../agreements/sandbox';
import { MODALITY, PGT_PRODUCTS } from './rules';
import type { Batch, BatchPayment, DebitPeriod, PaymentDetails, PaymentQuery } from './types';

/**
 * Below this number a batch has no transaction code and none of its payments counts as scheduled
 * or paid.
 */
export const SIGNATURES_NEEDED = 2;

interface Payee {
  name: string;
  document: string;
  /** Bank, branch and account, or an account at this bank. */
  at?: [string, string, string];
  /**
   * Account held in the sandbox itself. If "at" is missing, paymentDetails derives bank, branch
   * and number from it; feeOf uses it to name the fee of a salary.
   */
  to?: Account;
}

interface StoredPayment {
  payee: Payee;
  text: string;
  /**
   * In cents, so 128_450 is R$ 1.284,50. The records convert it to reais.
   */
  amount: number;
  modality: number;
  /**
   * A payment with neither paidAt nor refusal is still open, and stateOf shows it as scheduled
   * once the batch is signed.
   */
  paidAt?: Date;
  refusal?: string;
}

export interface StoredBatch {
  number: number;
  description: string;
  product: number;
  due: Date;
  payments: StoredPayment[];
  /**
   * Holds the User objects themselves, because batchRecord looks for the current user with
   * includes.
   */
  signers: User[];
  /** Set after the first signature, until somebody else signs. */
  unsigned?: Unsigned;
}

const mill: Payee = { ...businesses.mill, at: ['318 - SERRA AZUL', '0412-0', '77810-4'] };
const dairy: Payee = { name: 'Laticínios Vale Verde', document: '4252011000110', at: ['070 - DA PRAIA', '0031-9', '20455-1'] };
const bags: Payee = businesses.bags;
const taxes: Payee = { name: 'Receita Federal', document: '' };
const ovens: Payee = { ...businesses.ovens, at: ['655 - DO CERRADO', '1100-2', '90012-7'] };
const joana: Payee = { name: 'Joana Prates Melo', document: '39053344705', at: ['402 - NUVEM', '0001-0', '551203-8'] };
const jose: Payee = { name: 'José Arruda Neto', document: '1234567890', at: ['070 - DA PRAIA', '0031-9', '18702-5'] };

/**
 * Pads the cents to ten digits so that the code keeps its length: 43_290 becomes 0000043290.
 */
const slipCode = (amount: number) => completeBarCode(`65590000${String(amount).padStart(10, '0')}0004120003318702551203800`);

const pay = (payee: Payee, text: string, amount: number, modality: number): StoredPayment => ({ payee, text, amount, modality });

/** The payments to the mill in the sample statement were made by batch. */
const paidBatches = (bank: Bank, { accounts, users }: Customer) =>
  accounts[0].entries
    .filter(({ counterpart, date }) => counterpart === mill.name && date <= bank.startedOn)
    .slice(-6)
    .map(({ date, amount }) => ({
      description: 'Farinha da quinzena',
      product: PGT_PRODUCTS.SUPPLIERS,
      due: date,
      payments: [{ ...pay(mill, 'Farinha de trigo', -amount, MODALITY.TED), paidAt: date }],
      signers: [...users],
    }));

/**
 * Sample batches that nobody has signed yet, due between 0 and 9 days after the bank's current
 * day. One payment goes to an account in this bank, so its payee has "to" instead of "at".
 */
function openBatches(bank: Bank, { balance, overdraft }: Account) {
  const { mainHolder, accounts } = bank.customers.marina;
  const marina = { ...mainHolder, to: accounts[0] };
  const batch = (description: string, days: number, payments: StoredPayment[], product = PGT_PRODUCTS.SUPPLIERS) => {
    const due = DateUtil.addDays(bank.clock.now(), days);
    // Without the time of day, batches of the same day have equal due values, and the sort in
    // dueIn leaves them in their order.
    due.setHours(0, 0, 0, 0);
    return { description, product, due, payments, signers: [] };
  };
  // The price of the ovens depends on the account, so that it exceeds balance and overdraft by at
  // least 5_000_000 cents. With 2_400_000 available, 2.4 + 5 is rounded up to 8, which makes
  // 8_000_000.
  return [
    batch('Fornecedores da semana', 0, [
      pay(dairy, 'Leite e manteiga', 128_450, MODALITY.TED),
      pay(bags, 'Sacos de papel', 43_290, MODALITY.SLIP),
      pay(mill, 'Fermento', 31_800, MODALITY.TED),
      pay(marina, 'Projeto da vitrine', 90_000, MODALITY.ACCOUNT_CREDIT),
    ]),
    // More than the account's balance.
    batch('Fornos da nova loja', 0, [
      pay(ovens, 'Linha de fornos', Math.ceil((balance + overdraft) / 1_000_000 + 5) * 1_000_000, MODALITY.TED),
    ]),
    batch('Queijos e embalagens', 3, [
      pay(dairy, 'Queijos', 112_075, MODALITY.TED),
      pay(bags, 'Caixas de bolo', 26_400, MODALITY.SLIP),
    ]),
    batch(
      'Adiantamento da equipe',
      5,
      [pay(joana, 'Adiantamento', 96_000, MODALITY.PIX_KEY), pay(jose, 'Adiantamento', 84_000, MODALITY.PIX_KEY)],
      PGT_PRODUCTS.SALARY,
    ),
    batch('Impostos do mês', 9, [pay(taxes, 'Simples Nacional', 359_445, MODALITY.TAX)]),
  ];
}

/** What a payment to a supplier costs, by its modality. */
const FEES: Record<number, [Product, name: string]> = {
  [MODALITY.ACCOUNT_CREDIT]: ['miscellaneousPayment', 'Crédito em conta'],
  [MODALITY.TED]: ['miscellaneousPayment', 'TED'],
  [MODALITY.SLIP]: ['miscellaneousPayment', 'Pagamento de boleto'],
  [MODALITY.PIX_KEY]: ['newPayment', 'Pix em lote'],
  [MODALITY.TAX]: ['newPayment', 'Guia com código de barras'],
};

/** The agreement that allows the payment, and the name of its fee. */
export const feeOf = ({ product }: Pick<StoredBatch, 'product'>, { payee, modality }: StoredPayment): [Product, name: string] =>
  product === PGT_PRODUCTS.SALARY
    ? ['employeePayment', payee.to ? 'Salário em conta Kov' : 'Salário em outro banco']
    : FEES[modality];

/** Oldest first. The bank only accepts batches with payments for which the company has an agreement. */
export function batchesOf(bank: Bank, customer: Customer): StoredBatch[] {
  if (customer.mode !== 'PJ') throw refuse(403, 'Serviço exclusivo para empresas');
  const all = customer.records('batches', () => {
    // The paid batches come first and get the lowest numbers. If there are six of them, they are
    // 101 to 106 and "Fornecedores da semana" is 107.
    const samples = customer.isNewcomer ? [] : [...paidBatches(bank, customer), ...openBatches(bank, customer.accounts[0])];
    // Numbers are given before the agreements are checked below, so a hidden batch keeps its
    // number and the others don't move up.
    return samples.map((batch, place) => ({ ...batch, number: 101 + place }));
  });
  // Read on every call and not stored with the batches: a new agreement makes a hidden batch
  // appear the next time.
  const { contracted } = agreementsOf(customer);
  // One payment without an agreement hides the whole batch. Payments outside the salary product
  // need a modality listed in FEES, because the result of feeOf is indexed here.
  return all.filter((batch) => batch.payments.every((payment) => contracted.has(feeOf(batch, payment)[0])));
}

/** Sorted by day: a batch that was signed late is paid later than planned. */
export const dueIn = (batches: StoredBatch[], { dataInicio, dataFim }: DebitPeriod) =>
  batches
    .filter(
      ({ due }) =>
        DateUtil.isSameOrBefore(dataInicio, dayText(due), 'DD/MM/YYYY') &&
        DateUtil.isSameOrBefore(dayText(due), dataFim, 'DD/MM/YYYY'),
    )
    .sort((one, other) => +one.due - +other.due);

/**
 * Searches the filtered list, so a batch that is hidden for want of an agreement is answered like
 * one that doesn't exist.
 */
export function findBatch(bank: Bank, customer: Customer, wanted: number): StoredBatch {
  const batch = batchesOf(bank, customer).find(({ number }) => number === wanted);
  if (!batch) throw refuse(404, 'Lote não localizado');
  return batch;
}

export const isSigned = ({ signers }: StoredBatch) => signers.length >= SIGNATURES_NEEDED;
export const amountOf = ({ payments }: StoredBatch) => sumOf(payments);

/**
 * Pass a single payment to get its own state; the signatures are still those of the whole batch.
 */
function stateOf(batch: StoredBatch, payments = batch.payments): string {
  if (!isSigned(batch)) return batch.signers.length > 0 ? 'Aguardando assinatura' : 'Pendente';
  if (payments.every(({ paidAt }) => paidAt)) return 'Pago';
  // One open payment is enough, even if others have been paid: a batch whose slip is paid while
  // its TED waits is still "Agendado".
  if (payments.some(({ paidAt, refusal }) => !paidAt && !refusal)) return 'Agendado';
  // Each payment is either paid or refused by now, so the question left is whether at least one
  // was paid.
  return payments.some(({ paidAt }) => paidAt) ? 'Pago em parte' : 'Não pago';
}

/**
 * Converts a stored batch for the given user. The modality is 0 if the payments differ: TED and
 * slip together give 0, two Pix keys give 45. The second signature swaps the pending number for a
 * transaction code, so a record never has both.
 */
export const batchRecord = (batch: StoredBatch, user: User): Batch => ({
  numeroLote: batch.number,
  descricaoLote: batch.description,
  valorLancamentos: reais(amountOf(batch)),
  quantidadeLancamentos: batch.payments.length,
  codigoProduto: batch.product,
  codigoModalidade: new Set(batch.payments.map(({ modality }) => modality)).size === 1 ? batch.payments[0].modality : 0,
  dataDebito: dayText(batch.due),
  situacao: stateOf(batch),
  assinadoPeloUsuario: batch.signers.includes(user),
  identificacaoTransacao: isSigned(batch) ? `PGT${batch.number}` : undefined,
  numeroPendencia: isSigned(batch) ? undefined : batch.unsigned?.number,
});

export const paymentRecords = (batch: StoredBatch): BatchPayment[] =>
  batch.payments.map((payment, place) => ({
    numeroLancamento: place + 1,
    textoDescricaoLancamento: payment.text,
    nomeBeneficiario: payment.payee.name,
    valorLancamento: reais(payment.amount),
    codigoModalidadeMovimento: payment.modality,
    codigoProdutoMovimento: batch.product,
    situacao: stateOf(batch, [payment]),
  }));

export function paymentDetails(bank: Bank, customer: Customer, { numeroLote, numeroLancamento }: PaymentQuery): PaymentDetails {
  const batch = findBatch(bank, customer, numeroLote);
  // Payments are numbered from 1, as in paymentRecords. Number 0 or one past the end finds nothing
  // and is refused below.
  const payment = batch.payments[numeroLancamento - 1];
  if (!payment) throw refuse(404, 'Lançamento não localizado');
  // "to" has to be read before "at", because the default of "at" uses it. A payee with neither,
  // such as the tax office, leaves all three account fields undefined.
  const { name, document, to, at = to && [`${OWN_BANK.code} - KOVARA`, to.branch, to.number] } = payment.payee;
  const [bancoCredito, agenciaCredito, contaCredito] = at ?? [];
  return {
    nomeBeneficiario: name,
    numeroCpfCnpjBeneficiario: Number(document),
    dataEfetivaPagamento: payment.paidAt && dayText(payment.paidAt),
    valorLancamento: reais(payment.amount),
    agenciaDebito: customer.accounts[0].branch,
    contaDebito: customer.accounts[0].number,
    bancoCredito,
    agenciaCredito,
    contaCredito,
    codigoBarras: payment.modality === MODALITY.SLIP ? slipCode(payment.amount) : undefined,
    situacao: stateOf(batch, [payment]),
    motivo: payment.refusal,
  };
}
