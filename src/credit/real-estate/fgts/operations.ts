import { gateway, having } from '@/core/request';
import { record } from '../record';
import type { AmortizationRequest, FgtsAccount, Registration } from './draft';

const imb = gateway('imb');

/** The fund's accounts that can be used for a loan. If the loan is to be settled, the bank may say how much to take from each. */
export const getListOfAccounts = imb.post<
  { numeroOperacao: string; codigoFinalidade: number },
  FgtsAccount[],
  { listaTabelaOcorrencia?: FgtsAccount[] }
>('v1/fgts/contas/listar', { read: ({ listaTabelaOcorrencia = [] }) => listaTabelaOcorrencia });

export const FgtsProposalNumberResult = record({ proposalNumber: ['numeroPropostaFgts', 0] });
export const includeNewAmortizationFGTS = imb.post<AmortizationRequest, Registration>('v1/fgts/amortizacao/incluir', {
  changes: true,
  ...having('numeroPropostaFgts', 'O pedido não foi registrado.'),
});

/** Makes the fund pay the requested amount. */
export const requestProposal = imb.post<AmortizationRequest & Registration, object>('v1/fgts/amortizacao/confirmar', {
  signed: true,
  mayBeEmpty: true,
});
