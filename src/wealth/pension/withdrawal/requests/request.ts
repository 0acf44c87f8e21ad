import { fact } from '@/journeys/pages/Details';
import { formatCurrencyBRL } from '../../../investments/shared/format';
import { writeReceipt } from '../../shared/receipt';
import { figuresOf } from '../flow';
import { type Cancellation, SITUATIONS, type WithdrawalRequest } from '../operations';

export const factsOf = (request: WithdrawalRequest) => [
  ...fact('Situação', SITUATIONS[request.textoSituacao]),
  ...fact('Solicitação', String(request.numeroIdentificadorSolicitacao)),
  ...fact('Pedido em', request.textoDataSolicitacao),
  ...fact('Crédito em', request.textoSituacao !== 'CANCELADO' && request.textoDataPrevisaoCredito),
  ...figuresOf([request]),
  ...fact(request.textoVariacao ? 'Poupança' : 'Conta corrente', `${request.textoAgencia} • ${request.textoConta}`),
];

export const cancellationReceipt = (request: WithdrawalRequest, cancellation: Cancellation) =>
  writeReceipt({
    date: cancellation.textoData,
    hour: cancellation.textoHora,
    receiptTitle1: 'Rodudoz Previdência',
    receiptTitle2: 'Cancelamento de resgate',
    name: cancellation.nomeCliente,
    cpf: cancellation.numeroCpf,
    matricula: request.textoMatricula,
    withdraw: true,
    isPoupanca: Boolean(request.textoVariacao),
    clientBranch: request.textoAgencia,
    clientAccount: request.textoConta,
    variation: request.textoVariacao,
    dadosPlano: [
      ...fact('PLANO', request.textoNomePlano),
      ...fact('SOLICITAÇÃO', String(request.numeroIdentificadorSolicitacao)),
      ...fact('VALOR', formatCurrencyBRL(request.valorBruto)),
    ],
    informativeText: [{ value: 'O valor continua investido no plano.' }],
    authenticationNumber: cancellation.numeroAutenticacao,
  });
