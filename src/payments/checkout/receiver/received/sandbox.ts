/*
 * Answers the requests for received payments from the sandbox bank's own records. Each handler
 * finds the charges or the payment of the logged-in customer, and the helpers translate cents and
 * dates into the reais and ISO days of the real fields. A refund is booked on the payment itself,
 * so the next details request lists it and has less left to give back.
 */
import { DateUtil } from '@/core/date';
import { ANY, answer, type Bank, type Customer, cents, findSavings, hasAccount, reais, refuse } from '@/sandbox';
import { findPayment, type Payment, type Refund, refund, refundable } from '../../register/sandbox';
import { PF_CODE_VALUE, PJ_CODE_VALUE } from '../../shared/codes';
import { chargesOf, creditedOf } from '../charges/sandbox';
import { kindTitle } from '../covenant/sandbox';
import { ISO_DAY } from '../shared/days';
import { postDevolutionConfirmation, postReceiveInfo, postReceiveList } from './operations';

const iso = (day: Date) => DateUtil.format(day, ISO_DAY);

/**
 * Having a number is not enough: the account that received the payment must belong to the
 * customer. Both the details and the refund go through here.
 */
function ownPayment(bank: Bank, customer: Customer, number: number): Payment {
  const payment = findPayment(bank, number);
  if (!hasAccount(customer, payment.charge.receiver.account)) throw refuse(422, 'Não encontramos este pagamento');
  return payment;
}

/**
 * Shared by list and details, so that a payment reads the same in both. The name is in capitals,
 * which the screens soften with capitalizeWithExceptions.
 */
const basicsOf = (bank: Bank, payment: Payment) => ({
  nomeSolicitacaoPagamento: payment.charge.name,
  nomePagador: payment.payer.name.toUpperCase(),
  nomeTipoPagamento: kindTitle(payment.kind),
  valorPagamento: reais(payment.amount),
  dataPagamento: iso(payment.date),
  ...creditedOf(bank, payment),
});

/**
 * Used for the list in the details and for the answer to a new refund, so both carry the same
 * numeroDevolucao.
 */
const devolutionOf = ({ number, amount, date }: Refund) => ({
  numeroDevolucao: number,
  valorDevolucao: reais(amount),
  dataDevolucao: iso(date),
});

/**
 * In the list, ISO days compare correctly as text. For 2026-04-16 to 2026-05-15, a sale of
 * 2026-04-10 credited on 2026-05-12 is included through its second date. The latest payment comes
 * first.
 */
export const answers = [
  answer(
    postReceiveList,
    ({ bank, customer, body }) => ({
      listaRecebimentos: chargesOf(bank, customer)
        .filter(({ covenant }) => covenant === body.numeroConvenio)
        .flatMap(({ payments }) => payments)
        // Sales by card arrive more than 30 days later, and would otherwise never be among the last 30 days' income.
        .filter(({ date, creditedOn }) =>
          [date, creditedOn].some((day) => iso(day) >= body.dataInicio && iso(day) <= body.dataFim),
        )
        .sort((one, other) => +other.date - +one.date)
        .map((payment) => ({ ...basicsOf(bank, payment), numeroPagamentoSolicitacao: payment.number })),
    }),
    { fields: { numeroConvenio: ANY, dataInicio: ANY, dataFim: ANY } },
  ),
  answer(
    postReceiveInfo,
    ({ bank, customer, body }) => {
      const payment = ownPayment(bank, customer, body.numeroPagamento);
      // A CPF has 11 digits and a CNPJ 14, so the length settles the type. It is read from the
      // text, because Number drops leading zeros.
      const { document } = payment.payer;
      return {
        ...basicsOf(bank, payment),
        tipoPessoaPagador: document.length > 11 ? PJ_CODE_VALUE : PF_CODE_VALUE,
        numeroIdentificadorPagadorSecretariaReceitaFederal: Number(document),
        valorDesconto: reais(payment.discount),
        valorJuros: reais(payment.interest),
        valorMulta: reais(payment.fine),
        valorTarifaRecebedor: reais(payment.fee),
        valorDisponivelDevolucao: reais(refundable(payment)),
        listaDevolucoes: payment.refunds.map(devolutionOf),
      };
    },
    { fields: { numeroPagamento: ANY } },
  ),
  answer(
    postDevolutionConfirmation,
    ({ bank, customer, account, body }) => {
      // The payment is checked before the account that pays, so a foreign payment is refused
      // whatever the source.
      const payment = ownPayment(bank, customer, body.numeroPagamento);
      const { variacaoPoupanca: variation } = body;
      // Without a variation the request's own account pays. One that matches no savings account is
      // refused and does not fall back to the current account.
      const from = variation ? findSavings(customer, variation) : account;
      if (!from) throw refuse(422, 'Poupança não localizada');
      // The body is in reais and the bank books cents: 50 becomes 5000.
      return devolutionOf(refund(bank, payment, { from, amount: cents(body.valorDevolucao) }));
    },
    {
      fields: { numeroPagamento: ANY, valorDevolucao: ANY },
      headers: { 'X-QOR-AUTH-CREDENTIAL': ANY },
    },
  ),
];
