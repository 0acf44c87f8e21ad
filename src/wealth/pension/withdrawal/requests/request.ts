/*
 * Holds what the screens for withdrawal requests share: the day of the credit, the facts about a
 * request, and the receipt for a cancellation. The facts and the list both take the day from
 * creditDayOf, so they agree on which situations have one. The receipt takes its moment and
 * authentication number from Cancelled, which the screen fills once the cancellation is done.
 */
import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { customerOnReceipt } from '../../sale/people';
import { writeReceipt } from '../../shared/receipt';
import { figuresOf } from '../flow';
import { situationOf, type WithdrawalRequest } from '../operations';

/**
 * The situations in which the money is on its way to the account or already there.
 */
const CREDITED = ['SOLICITADO', 'CREDITADO'];

/**
 * The day on which the money, without the income tax, reaches the account. A cancelled withdrawal stays in the plan, and so may one
 * in a situation that we don't know.
 */
export const creditDayOf = ({ textoSituacao, textoDataPrevisaoCredito }: WithdrawalRequest) =>
  CREDITED.includes(textoSituacao) ? textoDataPrevisaoCredito : undefined;

/**
 * The request has the same three amounts as a tax band, so figuresOf can add it up as a list of
 * one. A variation means that the money goes to savings.
 */
export const factsOf = (request: WithdrawalRequest) => [
  ...fact('Situação', situationOf(request)),
  ...fact('Solicitação', String(request.numeroIdentificadorSolicitacao)),
  ...fact('Pedido em', request.textoDataSolicitacao),
  ...fact('Crédito em', creditDayOf(request)),
  ...figuresOf([request]),
  ...fact(
    request.textoVariacao ? 'Poupança' : 'Conta corrente',
    [request.textoAgencia, request.textoConta].filter(Boolean).join(' • '),
  ),
];

export interface Cancelled {
  at: Date;
  /**
   * Absent if the cancellation was only found by looking the request up again.
   */
  authenticationNumber?: string;
}

export async function cancellationReceipt(request: WithdrawalRequest, { at, authenticationNumber }: Cancelled) {
  return writeReceipt({
    date: DateUtil.format(at),
    hour: DateUtil.format(at, 'HH:mm:ss'),
    receiptTitle1: 'Rodudoz Previdência',
    receiptTitle2: 'Cancelamento de resgate',
    ...(await customerOnReceipt()),
    matricula: request.textoMatricula,
    withdraw: true,
    isPoupanca: Boolean(request.textoVariacao),
    clientBranch: request.textoAgencia,
    clientAccount: request.textoConta,
    variation: request.textoVariacao,
    dadosPlano: [
      ...fact('PLANO', request.textoNomePlano),
      ...fact('SOLICITAÇÃO', String(request.numeroIdentificadorSolicitacao)),
      ...fact('VALOR', inReais(request.valorBruto)),
    ],
    informativeText: [{ value: 'O valor continua investido no plano.' }],
    authenticationNumber,
  });
}
