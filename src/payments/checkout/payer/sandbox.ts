import { BASE_BUNDLE } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import type { Figures } from '@/credit';
import { clausesOf } from '@/credit/authorisation/sandbox';
import { figuresOf } from '@/credit/contracts/sandbox';
import { leftForPurchases, PURCHASE_CREDIT, runningOn } from '@/credit/lines/sandbox';
import { drawReceiptOf } from '@/journeys/receipt/sandbox';
import {
  ANY,
  answer,
  type Bank,
  type Customer,
  cents,
  checkArrears,
  checkPassword,
  currentAccountOf,
  drawPdf,
  drawQrCode,
  type FeatureSandbox,
  findSavings,
  formatCents,
  instalmentOf,
  type MenuEntry,
  pointsFor,
  reais,
  refuse,
} from '@/sandbox';
import { billDocument } from '../../bills/sandbox';
import { provenCard, savedBrand } from '../cards/sandbox';
import { addressFor } from '../open-finance/institution/sandbox';
import { type Attempt, attemptOf, beginAttempt, detailsByNumber, detailsOfPaid, payAttempt } from '../register/attempts/sandbox';
import { PAY_OPERATION, pixCodeOf, slipOf } from '../register/channels/sandbox';
import { receiptOf } from '../register/receipts/sandbox';
import { SAMPLE_CHARGES } from '../register/samples/sandbox';
import {
  type Charge,
  checkPayable,
  checkPayment,
  conditionsOf,
  findCharge,
  findPayment,
  priceOf,
  referenceOf,
} from '../register/sandbox';
import { aboutCharge, isCard, PAYMENT_TYPE, type PaymentType, PF_CODE_VALUE, PILOTS, PJ_CODE_VALUE } from '../shared/codes';
import { getPaymentDetails } from '../shared/payment-state';
import {
  confirmCardPayment,
  confirmPointsPayment,
  getBillet,
  getPartnerTerms,
  getPartnerUrlLink,
  getPaymentMaxValue,
  getPixQrCode,
  getSolicitationInfo,
  getSolicitationValues,
  listOwnPixPayments,
  type Paying,
  type Price,
  postCDCPaymentStarter,
  postDebitAccountPaymentConfirmation,
  postDebitAccountPaymentStarter,
  startPayment,
} from './operations';

const { CARTAO, CARTAO_TERCEIROS, PIX, PISP, BITFY, PONTOS, PARCELADO } = PAYMENT_TYPE;
/** What payers can type. The app doesn't compare a fixed amount with it, so that would only be refused after the password. */
const MOST = 2_000_000;
const LINE = { code: PURCHASE_CREDIT.charge, name: 'Kov Financiamento' };
const MONTHLY_RATE = 2.49;
const SMALLEST_INSTALMENT = 500;

function priceNow(bank: Bank, charge: Charge): Price {
  const { total, discount, interest, fine } = priceOf(charge, bank.clock.now());
  return {
    valorFimCalculado: reais(total),
    valorDescontoCalculado: reais(discount),
    valorAbatimentoCalculado: 0,
    valorJuroCalculado: reais(interest),
    valorMultaCalculado: reais(fine),
  };
}

/** Charges that accept cards also accept those of other banks, and charges with Open Finance also accept the wallet. */
const kindsOf = (bank: Bank, { kinds }: Charge, customer: Customer, price: number): PaymentType[] =>
  [
    ...new Set([
      ...kinds.flatMap((kind) => (kind === CARTAO ? [kind, CARTAO_TERCEIROS] : kind)),
      ...(kinds.includes(PIX) && kinds.includes(PISP) ? [BITFY] : []),
    ]),
  ]
    .filter((kind) => kind !== PONTOS || hasPoints(customer))
    .filter((kind) => kind !== PARCELADO || Math.max(price, 1) <= leftToFinance(bank, customer));

/** Companies have points of another programme, which doesn't pay bills. */
const hasPoints = ({ mode }: Customer) => mode !== 'PJ';

const chargeOfPix = (bank: Bank, idQrcode: string) => findCharge(bank, idQrcode.replace(`${PIX}-`, ''));

const rateOf = ({ ownTerms }: Charge) => ownTerms?.monthlyRate ?? MONTHLY_RATE;

export const withSurcharge = ({ ownTerms }: Charge, amount: number) =>
  Math.round(amount * (1 + (ownTerms?.cardSurcharge ?? 0) / 100));

/** Persons have one limit for all their purchases. The loans of a company have none, so its purchases have their own. */
const leftToFinance = ({ clock }: Bank, customer: Customer) =>
  customer.mode === 'PJ' ? Math.max(0, MOST - runningOn(customer, LINE.code)) : leftForPurchases(customer, clock.now());

function checkFinancing(bank: Bank, customer: Customer, amount: number) {
  checkArrears(customer, bank.clock.now());
  if (amount <= leftToFinance(bank, customer)) return;
  throw refuse(422, 'Valor acima do seu limite para financiar compras', { providencia: 'Escolha outra forma de pagamento.' });
}

interface Plan {
  count: number;
  each: number;
  custos?: Figures;
}

/** The costs are already part of the charge, so there is no additional tax. */
const loanTerms = (charge: Charge, amount: number, count: number) => ({
  amount,
  count,
  monthlyRate: rateOf(charge),
  isTaxed: !charge.ownTerms,
});

/** Paying by card in one instalment has no interest. A loan has at least two instalments. */
function plansFor(bank: Bank, charge: Charge, kind: PaymentType, price: number): Plan[] {
  const today = bank.clock.now();
  function onCard(count: number) {
    const amount = withSurcharge(charge, price);
    return { count, each: count > 1 ? instalmentOf({ amount, count, monthlyRate: rateOf(charge) }) : amount };
  }
  function asLoan(count: number) {
    const custos = figuresOf(loanTerms(charge, price, count), today);
    return { count, each: cents(custos.valorParcela), custos };
  }
  const loanCounts = kind === PARCELADO ? (charge.ownTerms?.loanCounts ?? [3, 6, 12, 18, 24]) : [];
  const plans = isCard(kind) ? [1, 2, 3, 4, 6, 10, 12].map(onCard) : loanCounts.map(asLoan);
  return plans.filter(({ count, each }) => count === 1 || each >= SMALLEST_INSTALMENT);
}

function totalOf(bank: Bank, { charge, kind, amount }: Attempt, instalments: number) {
  const plan = plansFor(bank, charge, kind, amount).find(({ count }) => count === instalments);
  if (!plan) throw refuse(422, 'Escolha outro número de parcelas');
  return plan.each * plan.count;
}

function begin({ bank, customer, body }: { bank: Bank; customer: Customer; body: Paying }, kinds: PaymentType[]) {
  const { numeroSolicitacaoPagamento, codigoTipoPagamento: kind, valorPagamento } = body;
  if (!kinds.includes(kind)) throw refuse(400, 'Requisição inválida: codigoTipoPagamento');
  if (kind === PONTOS && !hasPoints(customer)) throw refuse(422, 'Os pontos da empresa não pagam cobranças');
  const isTyped = findCharge(bank, numeroSolicitacaoPagamento).amount === 0;
  if (isTyped && cents(valorPagamento) > MOST) throw refuse(422, `O valor máximo é R$ ${formatCents(MOST)}`);
  return beginAttempt(bank, customer, numeroSolicitacaoPagamento, kind, cents(valorPagamento));
}

const paying = { numeroSolicitacaoPagamento: ANY, codigoTipoPagamento: ANY, valorPagamento: ANY };
const signed = { numeroPagamento: ANY, senhaConta: ANY };
const partner = { codigoTipoParceria: 2, codigoParceiro: 1 };

export const answers = [
  answer(
    getSolicitationInfo,
    ({ body, bank, customer }) => {
      const charge = findCharge(bank, body.numeroSolicitacaoPagamento);
      const { number, name, receiver, due } = charge;
      checkPayable(bank, charge);
      const price = priceNow(bank, charge);
      return {
        nomeSolicitacaoPagamento: name,
        nomeRecebedor: receiver.name,
        tipoPessoaRecebedor: receiver.document.length > 11 ? PJ_CODE_VALUE : PF_CODE_VALUE,
        documentoRecebedor: Number(receiver.document),
        dataVencimento: due && DateUtil.format(due.day),
        listaTipoPagamento: kindsOf(bank, charge, customer, cents(price.valorFimCalculado)).map((kind) => ({
          codigoTipoPagamento: kind,
          codigoIdentificadorSolicitacaoPagamento: `${kind}-${number}`,
        })),
        ...price,
      };
    },
    { fields: { numeroSolicitacaoPagamento: ANY } },
  ),
  answer(getPaymentMaxValue, () => ({ valorMaximo: reais(MOST) })),
  answer(getSolicitationValues, ({ body, bank, asker, customer }) => {
    const { numeroSolicitacaoPagamento, codigoTipoPagamento: kind, valorPagamento } = body;
    const charge = findCharge(bank, numeroSolicitacaoPagamento);
    const amount = checkPayment(bank, { charge, kind, amount: valorPagamento && cents(valorPagamento) });
    if (kind === PARCELADO) checkFinancing(bank, customer, amount);
    return {
      ...priceNow(bank, charge),
      valorFimCalculado: reais(amount),
      ...(isCard(kind) && { valorTarifaCartao: reais(withSurcharge(charge, amount) - amount) }),
      listaParcelamento: plansFor(bank, charge, kind, amount).map(({ count, each, custos }) => ({
        quantidadeParcelas: count,
        valorParcela: reais(each),
        custos,
      })),
      ...(kind === PONTOS && { pontos: { quantidadePontos: pointsFor(amount), saldoPontos: customer.points } }),
      ...(kind === PARCELADO && {
        credito: {
          codigoLinhaCredito: LINE.code,
          percentualJuroMensal: rateOf(charge),
          indicadorPulaParcela: 'N',
          dadosCliente: { nomeCliente: asker.name, textoContaDebito: currentAccountOf(customer)?.number },
        },
      }),
    };
  }),

  answer(
    postDebitAccountPaymentStarter,
    (visit) => {
      const { numeroVariacaoPoupanca } = visit.body;
      const account = numeroVariacaoPoupanca ? findSavings(visit.customer, numeroVariacaoPoupanca) : visit.account;
      if (!account) throw refuse(422, 'Poupança não localizada');
      const attempt = Object.assign(begin(visit, [PAYMENT_TYPE.DEBITO]), { from: { account } });
      return { numeroPagamento: attempt.number };
    },
    { fields: { ...paying, tipoConta: ANY } },
  ),
  answer(
    postDebitAccountPaymentConfirmation,
    ({ body, bank, customer }) => {
      const attempt = attemptOf(bank, customer, body.numeroPagamento);
      if (!attempt.from) throw refuse(422, 'Este pagamento não é por débito em conta');
      return payAttempt(bank, attempt, attempt.from);
    },
    { headers: { 'X-QOR-AUTH-CREDENTIAL': ANY } },
  ),

  answer(startPayment, (visit) => ({ numeroPagamento: begin(visit, [CARTAO, CARTAO_TERCEIROS, PONTOS]).number }), {
    fields: paying,
  }),
  answer(
    confirmCardPayment,
    ({ body, bank, asker, customer, user }) => {
      checkPassword(user.passwords, body.senhaConta);
      const attempt = attemptOf(bank, customer, body.numeroPagamento);
      const own = provenCard(customer, body);
      const instalments = body.quantidadeParcelas;
      const cost = totalOf(bank, attempt, instalments) - attempt.amount;
      const outside = { ...asker, brand: savedBrand(customer, body) };
      return payAttempt(bank, attempt, own ? { ...own, instalments, cost } : { outside });
    },
    { fields: { ...signed, numeroPlastico: ANY, quantidadeParcelas: ANY } },
  ),
  answer(
    confirmPointsPayment,
    ({ body, bank, customer, user }) => {
      checkPassword(user.passwords, body.senhaConta);
      const attempt = attemptOf(bank, customer, body.numeroPagamento);
      if (attempt.kind !== PONTOS) throw refuse(422, 'Este pagamento não é com pontos');
      return payAttempt(bank, attempt, { pointsOf: customer });
    },
    { fields: signed },
  ),

  answer(
    postCDCPaymentStarter,
    async (visit) => {
      const { body, bank, asker, customer, user, account } = visit;
      checkPassword(user.passwords, body.senhaConta);
      if (!clausesOf(customer).areSigned) throw refuse(422, 'Aceite as cláusulas gerais antes de contratar');
      const attempt = begin(visit, [PARCELADO]);
      const { amount } = attempt;
      checkFinancing(bank, customer, amount);
      totalOf(bank, attempt, body.quantidadeParcelas);
      const terms = loanTerms(attempt.charge, amount, body.quantidadeParcelas);
      const debits = { usesOverdraft: body.useOverdraft, paysOverdue: body.useDebitOfObligationsExpired };
      // The loan may be refused, or have to wait for a signature. The payment has already been checked.
      const { charge, number } = attempt;
      bank.lend({
        ...terms,
        owner: customer,
        account,
        debits,
        line: LINE,
        reference: referenceOf(number),
        about: aboutCharge(charge.number),
        conditions: conditionsOf(charge),
        check: () => checkPayable(bank, charge),
      });
      const details = payAttempt(bank, attempt, { outside: asker, refundTo: account });
      const { comprovante } = receiptOf(bank, findPayment(bank, attempt.number));
      const result = {
        listaTextoComprovante: comprovante.split('/n').map((textoComprovante) => ({ textoComprovante })),
        base64ComprovantePDF: await drawReceiptOf(bank, comprovante, 'pdf'),
        base64ComprovantePNG: await drawReceiptOf(bank, comprovante, 'png'),
      };
      return { ...details, result };
    },
    { fields: { ...paying, quantidadeParcelas: ANY, senhaConta: ANY, codigoVersaoCanal: ANY, authorizeDebit: true } },
  ),

  answer(
    getPixQrCode,
    async ({ body, bank }) => {
      const urlPix = pixCodeOf(bank, chargeOfPix(bank, body.idQrcode));
      return { urlPix, imagemQrcodePix: await drawQrCode(urlPix) };
    },
    { fields: { idQrcode: ANY } },
  ),
  // Whoever is waiting for this hasn't paid yet if only the other holder of their account has.
  answer(listOwnPixPayments, ({ body, bank, asker }) => ({
    listaPagamento: chargeOfPix(bank, body.idQrcode)
      .payments.filter(({ kind, payer }) => (kind === PIX || kind === BITFY) && payer.document === asker.document)
      .map(detailsOfPaid),
  })),
  answer(
    getPartnerTerms,
    async ({ bank }) => {
      const blocks = [{ text: 'A Bitfy vende as suas criptomoedas pela cotação do momento e paga a cobrança por Pix.' }];
      return { arquivoBase64: await drawPdf({ title: 'Termos e condições', blocks, issuedAt: bank.clock.now() }) };
    },
    { fields: partner },
  ),
  answer(getPartnerUrlLink, (visit) => ({ urlParceiro: addressFor(visit.bank, begin(visit, [BITFY]), 'Bitfy') }), {
    fields: { ...paying, ...partner, idQrcode: ANY },
  }),
  answer(
    getBillet,
    async ({ body, bank }) => ({
      arquivoBase64: await drawPdf(billDocument(slipOf(bank, findCharge(bank, body.numeroSolicitacao)), bank.clock.now())),
    }),
    { fields: { numeroSolicitacao: ANY, tipoBoleto: 'PDF' } },
  ),
  answer(getPaymentDetails, ({ body, bank, customer }) => detailsByNumber(bank, customer, Number(body.numeroPagamento))),
];

export const operations: FeatureSandbox['operations'] = [
  { opr: PAY_OPERATION, rn: true, target: 'CheckoutPaymentLink', targetBundle: BASE_BUNDLE, loginRequired: true },
];

export const pilots = [PILOTS.OTHER_CARD];

/** Charges are normally opened by a link. These two are in the menu. */
export const menu: MenuEntry[] = [
  {
    group: 'Pagamentos',
    text: 'Pagar a cesta da padaria',
    description: 'Uma cobrança Kov Pay com todas as formas de pagamento',
    screen: 'CheckoutPayment',
    params: { solicitationNumber: SAMPLE_CHARGES.everyWay },
    kinds: ['PF', 'YOUTH'],
  },
  {
    group: 'Pagamentos',
    text: 'Pagar a cesta com Pix',
    description: 'A mesma cobrança, por QR Code ou Open Finance',
    screen: 'CheckoutPixPaymentScreen',
    params: { solicitationNumber: SAMPLE_CHARGES.everyWay },
    kinds: ['PF'],
  },
];
