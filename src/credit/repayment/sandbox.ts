import { DateUtil, onBankingDay } from '@/core/date';
import { flag } from '@/core/text';
import { formatTypedLine } from '@/core/text/bill-code';
import { deleteCharge, issueCharge } from '@/payments/checkout/register/sandbox';
import {
  ANY,
  accountName,
  answer,
  type Bank,
  businesses,
  type Customer,
  cents,
  checkTold,
  currentAccountOf,
  debtOf,
  drawPdf,
  type Instalment,
  isRunning,
  type Loan,
  noteTold,
  offerPayment,
  openInstalments,
  overdueInstalments,
  type PaymentOffer,
  partOf,
  postponed,
  reais,
  refuse,
  type Slip,
  savingsOf,
  type Visit,
  wireDay,
  withdrawOffer,
  writeMoney,
} from '@/sandbox';
import { findLoan, ofContract } from '../contracts/sandbox';
import { isOfFamily } from '../lines/registry';
import { convertNumberOperation } from '../shared/format';
import * as api from './operations';
import { type Amortization, type LoanSlip, PaymentMeans, type PaymentReceipt } from './operations';

const LENDER = businesses.kovara;
const MOST_BY_SLIP = 6;
const SKIPPABLE = 3;

function keepOffer(bank: Bank, loan: Loan, lastDay: Date, offer: PaymentOffer) {
  offerPayment(loan, offer);
  const end = new Date(new Date(lastDay).setHours(24, 0, 0, 0));
  bank.clock.at(end, () => loan.offer === offer && withdrawOffer(loan));
}

export const openSlipOf = (loan: Loan) => loan.offer?.slip;

export const slipExistenceOf = (loan: Loan) => ({
  indicadorExistenciaBloqueto: flag(Boolean(openSlipOf(loan))),
  quantidadeBloqueto: openSlipOf(loan) ? 1 : 0,
});

const slipRecordOf = (slip: Slip): LoanSlip => ({
  valorBloqueto: reais(slip.amount),
  dataVencimentoBloqueto: slip.due ? wireDay(slip.due) : '',
  codigoLinhaBloqueto: slip.typedLine,
});

interface Payable {
  amount: number;
  settle(): void;
  /** For a slip that is due later. */
  priceBefore?(day: Date): number;
}

export function issueLoanSlip(
  bank: Bank,
  loan: Loan,
  { amount, settle, priceBefore }: Payable,
  due = bank.clock.now(),
): LoanSlip {
  const onPaid = () => {
    withdrawOffer(loan);
    settle();
  };
  const { owner: payer, holder: debtor, contract } = loan;
  const meaningFor = (by: Customer) => (by === payer ? ('loan' as const) : undefined);
  const terms = { contract, amount, due, lastDay: due, priceBefore, repaysCredit: true };
  const slip = bank.slips.issue({ issuer: LENDER, payer, debtor, ...terms, onPaid, meaningFor });
  keepOffer(bank, loan, onBankingDay(due), { slip, withdraw: slip.cancel });
  return slipRecordOf(slip);
}

/**
 * Pays these instalments with money from outside the bank. It skips those that have been paid from the account in the meantime.
 */
export const payableOf = (bank: Bank, loan: Loan, instalments: Instalment[], day = bank.clock.now()): Payable => ({
  amount: debtOf(loan, day, instalments),
  settle() {
    const numbers = openInstalments(loan).flatMap((each) => (instalments.includes(each) ? each.number : []));
    if (numbers.length > 0) bank.repay({ loan, numbers });
  },
});

/** A slip for one instalment, due with it, or today if it is overdue. Before that, it costs less. */
export function issueInstalmentSlip(bank: Bank, loan: Loan, instalment?: Instalment) {
  if (!instalment) throw refuse(422, 'Não há parcela em aberto');
  const due = new Date(Math.max(+instalment.due, +bank.clock.now()));
  const priceBefore = (day: Date) => debtOf(loan, day, [instalment]);
  return issueLoanSlip(bank, loan, { ...payableOf(bank, loan, [instalment], due), priceBefore }, due);
}

const isLate = (bank: Bank, loan: Loan) => overdueInstalments(loan, bank.clock.now()).length > 0;
const payableCount = (loan: Loan) =>
  Math.min(openInstalments(loan).length, currentAccountOf(loan.owner) ? Infinity : MOST_BY_SLIP);

/** Refuses selections with gaps, and amounts that are out of date. */
function read(bank: Bank, loan: Loan, { codigoOrdem, listaNumeroParcela, valorAmortizacao }: Amortization) {
  const amount = cents(valorAmortizacao);
  const today = bank.clock.now();
  // The loan may have been renewed on another phone since.
  if (!isRunning(loan)) throw refuse(422, 'Este empréstimo já foi encerrado');
  if (codigoOrdem !== 'A' && isLate(bank, loan)) throw refuse(422, 'Pague primeiro as parcelas vencidas');
  if (codigoOrdem === 'L') {
    if (!(amount > 0 && amount < debtOf(loan, today))) throw refuse(422, 'O valor deve ser menor que o saldo devedor');
    const settle = () => void bank.repay({ loan, amount: Math.min(amount, debtOf(loan, bank.clock.now())) });
    return { amount, settle, part: { amount } };
  }
  const { length } = listaNumeroParcela;
  const run = codigoOrdem === 'D' ? openInstalments(loan).slice(-length) : openInstalments(loan).slice(0, length);
  const numbers = run.map(({ number }) => number);
  if (!length || length > payableCount(loan) || String(numbers) !== String(listaNumeroParcela))
    throw refuse(422, 'Estas parcelas não podem ser pagas agora', { providencia: 'Escolha as parcelas de novo.' });
  if (amount !== debtOf(loan, today, run))
    throw refuse(422, 'O valor das parcelas mudou', { providencia: 'Escolha as parcelas de novo.' });
  return { ...payableOf(bank, loan, run), part: { numbers } };
}

const aboutLowering = ({ contract }: Loan, amount: number) => `instalments of ${contract} after paying ${amount}`;

function loweredBy(loan: Loan, amount: number, today: Date) {
  const debt = debtOf(loan, today);
  const [next] = openInstalments(loan);
  return { valorOriginalParcela: reais(next.amount), valorNovoParcela: reais(partOf(next.amount, debt - amount, debt)) };
}

/** For an order: refuses it too if the instalments wouldn't become what the customer has read. */
function readOrder({ bank, session }: Pick<Visit<unknown>, 'bank' | 'session'>, loan: Loan, body: Amortization) {
  const order = read(bank, loan, body);
  const { amount } = order;
  if (body.codigoOrdem === 'L') {
    const lowered = loweredBy(loan, amount, bank.clock.now());
    checkTold(session, aboutLowering(loan, amount), lowered, 'O valor das parcelas mudou');
  }
  return order;
}

function extractOf(bank: Bank, loan: Loan): api.LoanExtract {
  const today = bank.clock.now();
  const overdue = overdueInstalments(loan, today);
  const listaParcela = openInstalments(loan).map((each) => ({
    numeroParcela: each.number,
    valorParcelaOriginal: reais(each.amount),
    valorParcelaAtualizado: reais(debtOf(loan, today, [each])),
    dataVencimentoParcela: wireDay(each.due),
    textoEstadoPagamento: `${overdue.includes(each) ? 'Venceu' : 'Vence'} em ${DateUtil.format(each.due)}`,
  }));
  return {
    listaParcela,
    quantidadePlacaContrato: loan.instalments.length,
    dataVencerPagamentoParcela: wireDay(today),
  };
}

const skipsOf = ({ records }: Customer) => records('loans with a skipped instalment', () => new Set<Loan>());

/** Each personal loan can skip one instalment, if it is debited automatically and nothing is overdue. */
function skipOffers(bank: Bank, loan: Loan): api.SkipOffer[] {
  const isPersonal = isOfFamily({ codigoLinhaCredito: loan.line.code }, 'new loan');
  if (!loan.account || !isPersonal || isLate(bank, loan) || skipsOf(loan.owner).has(loan)) return [];
  return openInstalments(loan)
    .slice(0, -1)
    .slice(0, SKIPPABLE)
    .map((instalment) => {
      const later = postponed(loan, instalment);
      return {
        numeroParcela: instalment.number,
        dataVencimentoParcela: wireDay(instalment.due),
        valorParcela: reais(instalment.amount),
        dataNovoVencimento: wireDay(later.due),
        valorNovoParcela: reais(later.amount),
      };
    });
}

const aboutSkipping = ({ contract }: Loan, { numeroParcela }: api.SkipOffer) =>
  `instalment ${numeroParcela} of ${contract}, skipped`;

const receiptsOf = ({ records }: Customer) => records('loan payments', () => new Map<string, Promise<PaymentReceipt>>());

async function receiptOf(bank: Bank, loan: Loan, amount: number): Promise<PaymentReceipt> {
  const issuedAt = bank.clock.now();
  const debt = debtOf(loan, issuedAt);
  const numeroAutenticacao = `${loan.contract}.${1001 + receiptsOf(loan.owner).size}`;
  const facts = [
    { label: 'Contrato', value: convertNumberOperation(loan.contract) },
    { label: 'Cliente', value: loan.holder.name },
    { label: 'Saldo devedor', value: writeMoney(debt) },
    { label: 'Autenticação', value: numeroAutenticacao },
  ];
  const document = { title: 'Pagamento de empréstimo', amount: writeMoney(amount), blocks: [{ facts }], issuedAt };
  return { numeroAutenticacao, valorSaldoDevedor: reais(debt), base64Comprovante: await drawPdf(document) };
}

const payingAccount = (customer: Customer, means: number) =>
  means === PaymentMeans.SAVINGS ? savingsOf(customer)[0] : currentAccountOf(customer);

export const answers = [
  ...[api.loadList, api.loadListNC].map((list) => answer(list, (visit) => extractOf(visit.bank, findLoan(visit)), ofContract)),
  answer(api.consultPaymentOptions, (visit) => {
    const loan = findLoan(visit);
    const hasChoice = openInstalments(loan).length > 1 && !isLate(visit.bank, loan);
    return {
      indicadorPagamentoParcela: flag(openInstalments(loan).length > 0),
      indicadorPagamentoLinear: flag(hasChoice),
      indicadorOrdemDecrescente: flag(hasChoice),
      indicadorPulaParcela: flag(skipOffers(visit.bank, loan).length > 0),
    };
  }),
  answer(api.loadLimitedParcels, (visit) => ({ parcelasPagaveis: payableCount(findLoan(visit)) })),
  answer(api.simulateNewValue, (visit) => {
    const loan = findLoan(visit);
    const { amount } = read(visit.bank, loan, { ...visit.body, codigoOrdem: 'L', listaNumeroParcela: [] });
    const lowered = loweredBy(loan, amount, visit.bank.clock.now());
    noteTold(visit.session, aboutLowering(loan, amount), lowered);
    return lowered;
  }),
  answer(
    api.AmortizationOptionsService.loadList,
    ({ customer }) => {
      const debits = [PaymentMeans.ACCOUNT, PaymentMeans.SAVINGS].map((code) => [code, payingAccount(customer, code)] as const);
      return {
        listaAmortizacao: [
          ...debits.flatMap(([code, account]) =>
            account ? { codigoTipoAmortizacao: code, textoComplemento: `Conta ${accountName(account)}` } : [],
          ),
          { codigoTipoAmortizacao: PaymentMeans.SLIP, textoComplemento: 'Para pagar hoje, em qualquer banco' },
          { codigoTipoAmortizacao: PaymentMeans.CHECKOUT, textoComplemento: 'Com a conta ou com pontos' },
        ],
      };
    },
    { fields: { ...ofContract.fields, quantidadeParcelaAmortizacao: ANY } },
  ),
  answer(
    api.payLoan,
    (visit) => {
      const { bank, customer, body } = visit;
      const loan = findLoan(visit);
      if (receiptsOf(customer).has(body.identificadorPagamento)) throw refuse(409, 'Este pagamento já foi feito');
      const from = payingAccount(customer, body.codigoTipoAmortizacao);
      if (!from) throw refuse(422, 'Você não tem uma conta deste tipo');
      const receipt = receiptOf(bank, loan, bank.repay({ loan, from, ...readOrder(visit, loan, body).part }));
      receiptsOf(customer).set(body.identificadorPagamento, receipt);
      return receipt;
    },
    { fields: { identificadorPagamento: ANY, codigoTipoAmortizacao: ANY, codigoOrdem: ANY } },
  ),
  answer(api.findLoanPayment, ({ customer, body }) => {
    const receipt = receiptsOf(customer).get(body.identificadorPagamento);
    if (!receipt) throw refuse(404, 'Pagamento não encontrado');
    return receipt;
  }),
  answer(api.requestCheckout, (visit) => {
    const { bank } = visit;
    const loan = findLoan(visit);
    const { amount, settle } = readOrder(visit, loan, visit.body);
    const charge = issueCharge(bank, {
      receiver: LENDER,
      name: loan.line.name,
      amount,
      kinds: ['DEB', 'PTS'],
      isSingle: true,
      about: loan.contract,
      lastDay: bank.clock.now(),
      onPaid: settle,
    });
    const withdraw = () => {
      if (charge.payments.length === 0) deleteCharge(charge);
    };
    keepOffer(bank, loan, bank.clock.now(), { withdraw });
    return { numeroSolicitacaoPagamento: charge.number };
  }),
  answer(api.generate, (visit) => {
    const { bank, body } = visit;
    const loan = findLoan(visit);
    if (!body.codigoOrdem) return issueInstalmentSlip(bank, loan, openInstalments(loan)[0]);
    return issueLoanSlip(bank, loan, readOrder(visit, loan, body as Amortization));
  }),
  answer(api.consultTicket, (visit) => {
    const slip = openSlipOf(findLoan(visit));
    return slip ? slipRecordOf(slip) : {};
  }),
  answer(api.consultPendingPayment, (visit) => slipExistenceOf(findLoan(visit))),
  answer(api.renderSlip, async ({ bank, body }) => {
    const { amount, due = bank.clock.now(), issuer, debtor, typedLine, barCode } = bank.slips.find(body.codigoLinhaBloqueto);
    const facts = [
      { label: 'Beneficiário', value: issuer.name },
      { label: 'Pagador', value: debtor?.name ?? '' },
      { label: 'Vencimento', value: DateUtil.format(due) },
    ];
    const blocks = [{ facts }, { text: formatTypedLine(typedLine) }, { bars: barCode }];
    return { base64Boleto: await drawPdf({ title: 'Boleto', amount: writeMoney(amount), blocks, issuedAt: bank.clock.now() }) };
  }),
  answer(api.listSkippable, (visit) => {
    const loan = findLoan(visit);
    const listaParcela = skipOffers(visit.bank, loan);
    for (const offer of listaParcela) noteTold(visit.session, aboutSkipping(loan, offer), offer);
    return { listaParcela };
  }),
  answer(api.skipInstalment, (visit) => {
    const { bank, customer, body } = visit;
    const loan = findLoan(visit);
    const offer = skipOffers(bank, loan).find(({ numeroParcela }) => numeroParcela === body.numeroParcela);
    if (!offer) throw refuse(422, 'Esta parcela não pode ser pulada');
    checkTold(visit.session, aboutSkipping(loan, offer), offer, 'O novo valor da parcela mudou');
    bank.postpone(loan, offer.numeroParcela);
    skipsOf(customer).add(loan);
    return offer;
  }),
];
