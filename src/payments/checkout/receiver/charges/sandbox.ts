/*
 * Plays the bank's side of the charge operations with the sandbox's own data. Each entry in the
 * list of answers ties an operation to a handler and to the fields its request has. The list
 * handlers start from the customer's charges, filter them, convert them and cut out a page. The
 * handlers for a single charge first check that it belongs to the customer. Amounts stay in the
 * sandbox's unit until they are converted for the answer.
 */
import { DateUtil } from '@/core/date';
import { ANY, addUp, answer, type Bank, type Customer, drawPng, drawQrCode, hasAccount, reais, refuse } from '@/sandbox';
import { billDocument } from '../../../bills/sandbox';
import { linkOf, pixCodeOf, slipOf } from '../../register/channels/sandbox';
import { type Charge, charges, creditOf, deleteCharge, findCharge, type Payment, stateOf } from '../../register/sandbox';
import { isCard, PAYMENT_TYPE } from '../../shared/codes';
import { covenantOf, kindTitle } from '../covenant/sandbox';
import { DATE_FORMAT_WITH_DOTS, ISO_DAY } from '../shared/days';
import * as operations from './operations';

const PAGE = 5;
const { DEBITO, PIX, BOLETO, PARCELADO, PONTOS, PISP } = PAYMENT_TYPE;

const iso = (day: Date) => DateUtil.format(day, ISO_DAY);

/** Newest first. */
export const chargesOf = (bank: Bank, customer: Customer) =>
  charges(bank)
    .filter(({ receiver, covenant, isDeleted }) => hasAccount(customer, receiver.account) && covenant && !isDeleted)
    .reverse()
    .sort((one, other) => +other.createdAt - +one.createdAt);

/**
 * The receiver's account decides on ownership, so knowing another customer's charge number isn't
 * enough. Unlike the list above, this doesn't test isDeleted itself.
 */
function ownCharge(bank: Bank, customer: Customer, number: number): Charge {
  const charge = findCharge(bank, number);
  if (!hasAccount(customer, charge.receiver.account)) throw refuse(422, 'Não encontramos esta cobrança');
  return charge;
}

const STATES = { active: 'Ativa', overdue: 'Vencida', expired: 'Expirada', paid: 'Paga', deleted: 'Excluída' };
/**
 * An overdue charge still counts as open, so it keeps its link and its QR code. An expired, paid
 * or deleted one loses both.
 */
const isOpen = (bank: Bank, charge: Charge) => ['active', 'overdue'].includes(stateOf(bank, charge));

/**
 * Situations can overlap. "paga" looks at the payments and not at the state, so a charge with a
 * payment that is still active fits "paga" and "ativa".
 */
function isIn(bank: Bank, charge: Charge, situation: operations.Situation): boolean {
  const state = stateOf(bank, charge);
  if (situation === 'paga') return charge.payments.length > 0;
  if (situation === 'vencida') return state === 'overdue' || state === 'expired';
  // Just "ativa" and "a_vencer" get here. The first accepts each active charge, the second needs a
  // due date as well.
  return state === 'active' && (situation === 'ativa' || charge.due !== undefined);
}

/**
 * Days written as "YYYY-MM-DD" sort like dates, so comparing text is enough, and both limits are
 * included. Without limits even a missing day passes. With one limit or both, a charge without a
 * day is left out.
 */
const isWithin = (day: Date | undefined, first = '', last = '') =>
  !(first || last) || (day !== undefined && iso(day) >= first && (!last || iso(day) <= last));

/**
 * What arrives in the recipient's account, and when. Refunds are paid from the account immediately, so what is still to come arrives in
 * full.
 */
export const creditedOf = ({ clock }: Bank, payment: Payment) => ({
  valorRepasse: reais(payment.creditedOn > clock.now() ? payment.amount - payment.fee : creditOf(payment)),
  dataPrevistoRepasse: DateUtil.format(payment.creditedOn, DATE_FORMAT_WITH_DOTS),
});

/**
 * The received total adds up what creditOf gives for each payment, not the amounts paid. The sum
 * is made before the conversion to reais.
 */
const summaryOf = (charge: Charge): operations.ChargeSummary => ({
  numeroSolicitacaoPagamento: charge.number,
  nomeSolicitacaoPagamento: charge.name,
  valorSolicitacaoPagamento: reais(charge.amount),
  quantidadePagamentos: charge.payments.length,
  valorRecebidoSolicitacaoPagamento: reais(addUp(charge.payments.map(creditOf))),
  dataCriacaoSolicitacaoPagamento: iso(charge.createdAt),
});

/**
 * Pages start at 1 and hold five records. With 12 records, page 2 takes positions 5 to 9 and
 * reports "S" because 12 > 10. Page 3 has the last two and reports "N". A page past the end is
 * empty, also with "N".
 */
function pageOf<T>(all: T[], page: number) {
  const listaOcorrencia = all.slice((page - 1) * PAGE, page * PAGE);
  const indicadorContinuacaoPesquisa = all.length > page * PAGE ? ('S' as const) : ('N' as const);
  return { quantidadeOcorrenciaLista: listaOcorrencia.length, listaOcorrencia, indicadorContinuacaoPesquisa };
}

const ofCharge = { fields: { numeroSolicitacaoPagamento: ANY } };

export const answers = [
  answer(
    operations.getChargeList,
    ({ bank, customer, body }) => {
      const { number } = covenantOf(bank, customer, body.numeroConvenio);
      // Without a document, or with 0, the payer isn't filtered. Otherwise the debtor's document
      // is turned into a number to match the request, and a charge without a debtor gives NaN,
      // which equals nothing.
      const payer = body.payerCPF ?? body.payerCNPJ;
      // A charge has to meet all of these conditions, but one fitting situation out of those
      // requested is enough.
      const fitting = chargesOf(bank, customer).filter(
        (charge) =>
          charge.covenant === number &&
          (body.listaSituacao.length === 0 || body.listaSituacao.some((situation) => isIn(bank, charge, situation))) &&
          isWithin(charge.createdAt, body.initialCreationDate, body.finalCreationDate) &&
          isWithin(charge.due?.day, body.initialDueDate, body.finalDueDate) &&
          (!payer || Number(charge.debtor?.document) === payer),
      );
      return pageOf(fitting.map(summaryOf), body.numeroProximoPagina);
    },
    { fields: { numeroConvenio: ANY, listaSituacao: ANY, numeroProximoPagina: ANY } },
  ),
  answer(
    operations.getContactChargeList,
    ({ bank, customer, body }) => {
      // This list spans all the customer's covenants, unlike the one above, which keeps to the
      // requested covenant.
      const fitting = chargesOf(bank, customer).filter(
        ({ debtor }) => Number(debtor?.document) === body.numeroIdentificadorDevedorSecretariaReceitaFederal,
      );
      const records = fitting.map((charge) => {
        // Amounts and counts are taken from the summary, so both lists agree on them. The names
        // and the date format are this operation's own.
        const summary = summaryOf(charge);
        return {
          numeroSolicitacaoPagamento: charge.number,
          nomeSolicitacaoPagamentoPessoaFisica: charge.name,
          valorSolicitacaoPagamento: summary.valorSolicitacaoPagamento,
          dataCriacaoSolicitacaoPagamento: DateUtil.format(charge.createdAt, DATE_FORMAT_WITH_DOTS),
          horarioCriacaoSolicitacaoPagamento: DateUtil.format(charge.createdAt, 'HH.mm.ss'),
          quantidadeTotalPagamento: summary.quantidadePagamentos,
          valorTotalPagamento: summary.valorRecebidoSolicitacaoPagamento,
        };
      });
      return pageOf(records, body.numeroProximoPagina);
    },
    { fields: { numeroIdentificadorDevedorSecretariaReceitaFederal: ANY, numeroProximoPagina: ANY } },
  ),
  answer(
    operations.getChargeInfo,
    ({ bank, customer, body }) => {
      const charge = ownCharge(bank, customer, body.numeroSolicitacaoPagamento);
      const { kinds, due, lastDay, payments } = charge;
      // Deletion is offered under the rule that the delete handler enforces: no payments yet.
      // Without a due date, the interest, the fine and the discounts are undefined too. The QR
      // code needs an open charge that accepts Pix.
      return {
        ...summaryOf(charge),
        descricaoSituacaoNegocial: STATES[stateOf(bank, charge)],
        urlSolicitacaoPagamento: isOpen(bank, charge) ? linkOf(charge) : undefined,
        exibeExcluir: payments.length === 0 && !charge.isDeleted,
        exibeQRCode: isOpen(bank, charge) && kinds.includes(PIX),
        aceitaPagamentoCartao: kinds.some(isCard),
        aceitaPagamentoDebitoEmConta: kinds.includes(DEBITO),
        aceitaPagamentoPix: kinds.includes(PIX),
        aceitaPagamentoBoleto: kinds.includes(BOLETO),
        aceitaPagamentoParcelado: kinds.includes(PARCELADO),
        aceitaPagamentoPontos: kinds.includes(PONTOS),
        aceitaPagamentoOpenFinance: kinds.includes(PISP),
        dataVencimento: due && iso(due.day),
        dataLimite: lastDay && iso(lastDay),
        percentualJuros: due?.interest,
        percentualMulta: due?.fine,
        descontos: due?.discounts.map(({ until, amount }) => ({
          dataLimiteParaAplicarDesconto: iso(until),
          valorNominalDesconto: reais(amount),
        })),
        nomeDevedor: charge.debtor?.name,
      };
    },
    ofCharge,
  ),
  answer(
    operations.getChargePayments,
    ({ bank, customer, body }) => ({
      listaPagamento: [...ownCharge(bank, customer, body.numeroSolicitacao).payments].reverse().map((payment) => ({
        numeroPagamento: payment.number,
        nomePagador: payment.payer.name.toUpperCase(),
        valorPagamento: reais(payment.amount),
        valorTarifaRecebedor: reais(payment.fee),
        nomeTipoPagamento: kindTitle(payment.kind),
        ...creditedOf(bank, payment),
      })),
    }),
    { fields: { numeroSolicitacao: ANY } },
  ),
  answer(
    operations.deleteCharge,
    ({ bank, customer, body }) => {
      const charge = ownCharge(bank, customer, body.numeroSolicitacaoPagamento);
      // The refusal comes before the change, so a charge with payments stays as it was.
      if (charge.payments.length > 0) throw refuse(422, 'Uma cobrança que já recebeu pagamento não pode ser excluída');
      // This is the sandbox's own function, which changes the data. The operation of the same name
      // is reached through the operations namespace.
      deleteCharge(charge);
      return {};
    },
    ofCharge,
  ),
  answer(
    operations.getChargeQrCode,
    async ({ bank, customer, body }) => {
      // The text and the picture come from the same code, so copying and scanning lead to the same
      // payment.
      const urlPix = pixCodeOf(bank, ownCharge(bank, customer, body.numeroSolicitacaoPagamento));
      return { urlPix, imagemQrcodePix: await drawQrCode(urlPix) };
    },
    ofCharge,
  ),
  answer(
    operations.postBankslip,
    async ({ bank, customer, body }) => {
      const charge = ownCharge(bank, customer, body.numeroSolicitacaoPagamento);
      return { imagemBoleto: await drawPng(billDocument(slipOf(bank, charge), bank.clock.now(), charge.debtor?.name)) };
    },
    ofCharge,
  ),
];
