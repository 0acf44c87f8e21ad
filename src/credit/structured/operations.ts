import { gateway, having } from '@/core/request';
import type { Inclusion } from '../contracting/back-end/operations';
import type { Contract } from '../contracting/draft';
import type { ContractKey } from '../contracts/operations';

const cdc = gateway('cdc');

export interface InvestmentProduct {
  codigoProdutoGarantia: number;
  codigoModalidadeProdutoGarantia: number;
  codigoEspecieGarantia: number;
  /** The share of the investment that counts as security, in per cent. */
  percentualAntecipacaoGarantia: number;
  nomeProdutoGarantia: string;
  /** The part that isn't blocked yet, in reais. If the bank doesn't send it, it only checks the security when it gets the proposal. */
  valorSaldoDisponivel?: number;
}
export const listInvestmentProducts = cdc.post<{ codigoLinhaCredito: number }, { listaProduto?: InvestmentProduct[] }>(
  'v3/produtodeinvestimento/listar',
);

export const calcularBloqueio = cdc.post<{ codigoLinhaCredito: number; valorTotalFinanciado: number }, { valorBloqueio: number }>(
  'v2/calcularValorBloqueioLinha/calcular',
);

export const includeProposalWithGuarantees = cdc.post<Inclusion, Contract>('v7/contrataremprestimo/incluirpropostacomgarantias', {
  signed: true,
  ...having('base64Comprovante', 'Erro ao incluir proposta.'),
});

/** A PDF in Base64. */
export const getContractStructuredCredit = cdc.post<ContractKey, string, { base64Documento: string }>(
  'v1/creditoEstruturado/obterContrato',
  { empty: 'Erro ao consultar o contrato.', read: ({ base64Documento }) => base64Documento },
);
