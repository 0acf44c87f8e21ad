import { DateUtil } from '@/core/date';
import { ANY, type Answer, answer, type Bank, type Customer, type MenuEntry, pixWords } from '@/sandbox';
import { leavesMciOut } from '../shared/sandbox';
import { getPaymentStatusByInt, PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { DATES, PAYMENT_NATURE } from '../shared/tables';
import { getTransactions, getTransactionsByPeriod, type PixStatementEntry } from './operations';
import { isInUse, type Transfer, transfers } from './transfers/sandbox';

const { CANCELADO_USUARIO, CANCELADO_SEGURANCA, CANCELADO_ANALISE_SEGURANCA_USUARIO, NEGADO_SED, ERRO_EFETIVACAO_SOL } = states;
const cancelled: number[] = [CANCELADO_USUARIO.code, CANCELADO_SEGURANCA.code, CANCELADO_ANALISE_SEGURANCA_USUARIO.code];
const refused: number[] = [NEGADO_SED.code, ERRO_EFETIVACAO_SOL.code];

/** Only calls a Pix sent if the money has left. */
function titleOf({ amount, cash, refund, state, hasMoved }: Transfer, isCredit: boolean) {
  if (cancelled.includes(state)) return 'Pix cancelado';
  if (refused.includes(state)) return 'Pix não realizado';
  if (cash) return pixWords({ amount, cash }, false).description;
  if (state === states.AGENDADO.code) return 'Pix agendado';
  if (!hasMoved) return refund ? 'Devolução de Pix' : 'Pagamento por Pix';
  return pixWords({ amount }, refund !== undefined)[isCredit ? 'receivedAs' : 'description'];
}

const entryOf = (transfer: Transfer, isCredit: boolean): PixStatementEntry => ({
  codigo: transfer.endToEndId,
  codigoIdentificadorPagamento: transfer.id,
  natureza: isCredit ? PAYMENT_NATURE.CREDIT : PAYMENT_NATURE.DEBIT,
  codigoEstadoPagamento: transfer.state,
  descricaoEstadoPagamento: transfer.state === states.PAGO.code ? '' : getPaymentStatusByInt(transfer.state).description,
  descricao: titleOf(transfer, isCredit),
  complemento: (isCredit ? transfer.payer : transfer.payee).name,
  timestamp: DateUtil.format(transfer.moment, DATES.TIMESTAMP),
  valor: transfer.amount / 100,
  valorTarifa: isCredit ? (transfer.fee ?? 0) / 100 : 0,
});

const entriesOf = (customer: Customer, all: Transfer[]) =>
  all.flatMap((transfer) => [
    ...(isInUse(customer, transfer.payer.account) ? [entryOf(transfer, false)] : []),
    ...(transfer.hasMoved && isInUse(customer, transfer.payee.account) ? [entryOf(transfer, true)] : []),
  ]);

const monthOf = (day: Date) => day.getFullYear() * 12 + day.getMonth();

/** The current month includes all scheduled payments. */
function transfersIn(bank: Bank, month: number) {
  const isCurrent = month === monthOf(bank.clock.now());
  return transfers(bank).filter(({ moment }) => monthOf(moment) === month || (isCurrent && monthOf(moment) > month));
}

export const answers: Answer[] = [
  answer(
    getTransactions,
    ({ body, bank, customer }) => {
      // Sorted by when something happened, not by the date of scheduled payments.
      const latest = transfers(bank).sort((one, other) => other.newsAt - one.newsAt);
      const listaLancamentos = entriesOf(customer, latest).slice(0, body.quantidade);
      return { quantidade: listaLancamentos.length, listaLancamentos };
    },
    { fields: { quantidade: ANY }, headers: leavesMciOut },
  ),
  ...Object.values(getTransactionsByPeriod).map((operation) =>
    answer(
      operation,
      ({ body, bank, customer }) => ({ listaLancamentos: entriesOf(customer, transfersIn(bank, body.ano * 12 + body.mes - 1)) }),
      { fields: { mes: ANY, ano: ANY } },
    ),
  ),
];

export const pilots = ['PIX_DETALHES_TRANSACOES', 'PIX_BOTAO_COMPROVANTE_COBRANCAS_RECEBIDAS'];

export const menu: MenuEntry[] = [
  {
    group: 'Pix',
    place: 50,
    text: 'Extrato Pix',
    screen: 'PixStatement',
    description: 'Pix enviados e recebidos',
    movesMoney: false,
  },
];
