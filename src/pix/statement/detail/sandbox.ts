/*
 * Answers the detail and refund requests in the sandbox from its simulated transfers. Each request
 * finds its transfer by the identifier in the body, then `detailOf` or `summaryOf` translates it
 * into the bank's field names. What can still be refunded is worked out for the visiting customer
 * at each request, so the same transfer can give different details to payer and recipient.
 */
import { DateUtil } from '@/core/date';
import { flag } from '@/core/text';
import { ANY, type Answer, answer, type Bank, type Customer } from '@/sandbox';
import { kindOf } from '../../shared/sandbox';
import { ACCOUNTS, DATES, TRANSACTION_TYPE } from '../../shared/tables';
import { isInUse, isReceivedBy, leftToRefund, refundsOf, type Transfer, transferOf } from '../transfers/sandbox';
import {
  consultRefunds,
  consultStatementEntry,
  getTransactionDetail,
  getTransactionDetailV4,
  type TransactionDetail,
  TypeSolicitation,
} from './operations';

/**
 * Shared by payments and refunds. Transfers hold cents and the bank's data is in reais, so 1250
 * becomes 12.5.
 */
const summaryOf = ({ id, state, amount, moment }: Transfer) => ({
  codigoIdentificadorPagamento: id,
  codigoEstadoPagamento: state,
  valorPagamento: amount / 100,
  timestampPagamento: DateUtil.format(moment, DATES.TIMESTAMP),
});

/**
 * The purpose follows from the cash: with an amount of 5000, cash of 0 is a payment, 5000 a
 * withdrawal and 2000 change. A transfer on credit has no payer's account type, which leaves the
 * account line out of the details.
 */
function detailOf(visit: { bank: Bank; customer: Customer }, transfer: Transfer): TransactionDetail {
  const { payer, payee, amount, cash = 0, charge, refund } = transfer;
  // Only the recipient can refund, and only while the receiving account is in use.
  const isRefundable = isReceivedBy(visit.customer, transfer) && isInUse(visit.customer, payee.account);
  // Zeros switch off both refund flags and set both maximum amounts to 0.
  const left = isRefundable ? leftToRefund(visit.bank, transfer) : { money: 0, cash: 0 };
  return {
    ...summaryOf(transfer),
    codigoIdentificadorPagamentoPai: refund && transferOf(visit, refund.of).id,
    codigoTipoFinalidadeTransacao: TRANSACTION_TYPE[cash === 0 ? 'PAYMENT' : cash === amount ? 'WITHDRAWAL' : 'CHANGE'],
    valorSaqueTroco: cash / 100,
    valorTarifaRecebedor: (transfer.fee ?? 0) / 100,
    textoDescricao: transfer.description,
    indicadorPagamentoCobrancaEmitido: flag(charge),
    textoDescricaoSolicitacao: charge?.name,
    textoSolicitacaoPagadorCobranca: charge?.message,

    textoComplementarPagador: payer.name,
    nomeBancoPagador: payer.bank,
    numeroCpfCnpjPagador: Number(payer.document),
    codigoTipoPessoaPagador: kindOf(payer),
    codigoTipoContaPagador: transfer.isOnCredit ? undefined : ACCOUNTS[payer.account?.variation ? 'POUPANCA' : 'CONTA_CORRENTE'],
    numeroPoupancaPagador: payer.account?.variation,

    textoComplementarPagamentoRecebedor: payee.name,
    nomeBancoRecebedor: payee.bank,
    numeroCpfCnpjRecebedor: Number(payee.document),
    codigoTipoPessoaRecebedor: kindOf(payee),
    codigoIdentificadorSolicitacaoBancoCentralBrasil: transfer.key,
    codigoIspbRecebedor: payee.ispb,
    agenciaRecebedor: payee.branch,
    contaRecebedor: payee.number,
    tipoContaRecebedor: payee.isSavings ? '2' : '1',
    numeroPoupancaRecebedor: payee.variation,

    indicadorDevolver: flag(left.money),
    valorMaximoDevolver: left.money / 100,
    indicadorDevolucaoRetirada: flag(left.cash),
    valorMaximoDevolverRetirada: left.cash / 100,
  };
}

/**
 * The three versions of the detail request share one answer, so the choice between them doesn't
 * change the data.
 */
export const answers: Answer[] = [
  ...[consultStatementEntry, getTransactionDetail, getTransactionDetailV4].map((operation) =>
    answer(operation, (visit) => detailOf(visit, transferOf(visit, visit.body.codigoIdentificadorPagamento)), {
      fields: { codigoIdentificadorPagamento: ANY },
    }),
  ),
  answer(
    consultRefunds,
    (visit) => {
      const refunds = refundsOf(visit.bank, transferOf(visit, visit.body.codigoIdentificadorPagamento));
      const isOwn = visit.body.codigoTipoSolicitacao === TypeSolicitation.RECEIVEMENT;
      // The recipient sees every refund of the payment; the payer sees only those with `hasMoved`
      // set.
      const shown = refunds.filter(({ hasMoved }) => isOwn || hasMoved);
      // Refunds carry both identifiers: the bank's own one from the summary, and the end-to-end
      // one as `codigo`.
      return { listaDevolucoes: shown.map((refund) => ({ ...summaryOf(refund), codigo: refund.endToEndId })) };
    },
    { fields: { codigoIdentificadorPagamento: ANY, codigoTipoSolicitacao: ANY } },
  ),
];
