/*
 * Plays the bank for Pix in instalments: it quotes plans, says whether a loan may be offered, and
 * books the loan for a payment. Quotes, offers to people and `finance` share `isOffered`, and
 * quotes and loans share the rate and the counts, so a quoted plan can be signed unless the
 * customer's limit or arrears have changed meanwhile. Amounts are cents in here, but reais in the
 * requests and answers.
 */
import { DateUtil } from '@/core/date';
import { flag } from '@/core/text';
import type { DebitFlags } from '@/credit';
import { debitsIn } from '@/credit/authorisation/sandbox';
import { leftForPurchases, PURCHASE_CREDIT } from '@/credit/lines/sandbox';
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  type Customer,
  cents,
  checkArrears,
  firstDueAfter,
  instalmentOf,
  isInArrears,
  reais,
  refuse,
} from '@/sandbox';
import type { Payment } from '../../shared/sandbox';
import type { ExecutionBody } from '../operations';

import {
  consultInstallment,
  getCDCIndicator,
  getClientApprovedForCreditOfferPix,
  getFormsPayment,
  getFormsPaymentV2,
  type PlanEntry,
} from './operations';

const CREDIT_LINE = PURCHASE_CREDIT.pix;
const MONTHLY_RATE = 2.45;
/** In cents. */
const SMALLEST = 5_000;
const COUNTS = [2, 3, 4, 5, 6, 8, 10, 12, 18, 24];
/**
 * Has to be a subset of `COUNTS`, because a number missing there isn't quoted at all. The smallest
 * entry, 3, becomes the app's suggestion, although 2 is quoted before it.
 */
const USUAL = [3, 6, 12];

/** Equal instalments. The first one is due in a month. */
const planFor = ({ clock }: Bank, amount: number, count: number): PlanEntry => ({
  quantidadeParcela: count,
  valorParcelaCalculado: reais(instalmentOf({ amount, count, monthlyRate: MONTHLY_RATE })),
  percentualJuroMensal: MONTHLY_RATE,
  dataPrimeiroParcela: DateUtil.format(firstDueAfter(clock.now()), 'DD.MM.YYYY'),
  indicadorExibirParcela: USUAL.includes(count) ? 'S' : 'N',
});

/** How the customer pays the instalments. */
type CreditTerms = Pick<ExecutionBody, 'quantidadeParcela' | keyof DebitFlags>;

/** If the bank examines the payment first, the instalments are still those that the customer has signed. */
export function finance(bank: Bank, { from, amount, endToEndId, orderedAt }: Payment, body: CreditTerms) {
  // A missing count becomes 0, which isn't in `COUNTS`, so it is refused like an unknown plan.
  const { quantidadeParcela: count = 0 } = body;
  checkArrears(from.owner, bank.clock.now());
  // The quote reserves nothing, so the amount is compared with the customer's limit again before
  // the money is lent.
  if (!COUNTS.includes(count) || !isOffered(bank, from.owner, amount)) throw refuse(422, 'Este parcelamento não está disponível');
  const line = { code: CREDIT_LINE, name: 'Parcela Pix' };
  const terms = { amount, count, monthlyRate: MONTHLY_RATE, signedOn: orderedAt, debits: debitsIn(body) };
  bank.lend({ ...terms, owner: from.owner, account: from, line, reference: endToEndId });
}

/**
 * Both limits are inclusive: 5000 cents can be financed, 4999 can't.
 */
const isOffered = ({ clock }: Bank, customer: Customer, amount: number) =>
  amount >= SMALLEST && amount <= leftForPurchases(customer, clock.now());

const forms = () => ({
  textoTituloPagamento: 'Como as parcelas são pagas',
  listaTextoPagamento: [
    'Cada parcela sai da sua conta corrente no dia do vencimento.',
    '',
    'Para cancelar a autorização de débito, fale com a sua agência. As parcelas passam então a ser pagas por boleto.',
  ].map((textoLinhaTextoPagamento) => ({ textoLinhaTextoPagamento })),
});

const ofLine = { fields: { siglaSistemaOrigem: ANY, codigoLinhaCredito: ANY } };

export const pilots = ['PIX_DESTAQUE_PARCELAS'];

/**
 * Arrears are handled in two ways: a request for plans goes through `checkArrears`, while the
 * offer to a company just answers no.
 */
export const answers: Answer[] = [
  answer(
    consultInstallment,
    ({ body: { valorSolicitado }, account, customer, bank }) => {
      // A foreign currency is an error, but an amount outside the limits gets an empty list, which
      // `withFirstPlan` turns into its own message for the customer.
      if (account.currency !== 'BRL') throw refuse(422, 'Esta conta não parcela Pix');
      checkArrears(customer, bank.clock.now());
      // The app sends reais, so 50 becomes 5000 cents, the smallest amount that gets plans.
      const amount = cents(valorSolicitado);
      return {
        codigoLinhaCredito: CREDIT_LINE,
        listaPrazo: isOffered(bank, customer, amount) ? COUNTS.map((count) => planFor(bank, amount, count)) : [],
      };
    },
    { fields: { valorSolicitado: ANY, codigoTipoChavePagamentoInstantaneo: ANY, hasTaxas: true } },
  ),
  answer(getFormsPayment, forms, ofLine),
  answer(getFormsPaymentV2, forms, ofLine),
  answer(
    getCDCIndicator,
    ({ body: { valorSolicitado }, customer, bank }) => ({
      indicadorAutorizarLista: flag(isOffered(bank, customer, cents(valorSolicitado))),
    }),
    { fields: { indicadorAtualizacao: 'S', indicadorLinhaCreditoCorrentista: ANY, valorSolicitado: ANY } },
  ),
  answer(getClientApprovedForCreditOfferPix, ({ customer, bank }) => ({
    indicadorClienteHabilitadoOfertaVoltraPix: customer.mode === 'PJ' && !isInArrears(customer, bank.clock.now()),
  })),
];
