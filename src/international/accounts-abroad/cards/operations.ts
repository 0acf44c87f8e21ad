import type { ForeignAmount } from '@/core/text';
import type { ContaKey } from '../account/operations';
import { AaiRestClient, DeliveredRestClient } from '../frame/AaiRestClient';

type CardStatus = 'ATIVO' | 'BLOQUEADO';

export interface CardAccount {
  /** Identifies the card account in all other operations. */
  referenceId: string;
  nomeProduto: string;
  nomeTitular: string;
  ultimosDigitos: string;
  /** A `CardStatus`, or "PENDENTE" if the card has been delivered, but not activated yet. There may be others. */
  situacao: string;
  /** "USD" */
  moeda: string;
}

interface CardBalance {
  referenceId: string;
  valorLimite: ForeignAmount;
  valorDisponivel: ForeignAmount;
  valorUtilizado: ForeignAmount;
}

export interface Statement {
  referenceId: string;
  /** "2026-12" */
  mesAno: string;
  /** "2026-12-10" */
  dataVencimento: string;
  valorTotal: ForeignAmount;
  valorMinimo: ForeignAmount;
  valorPago: ForeignAmount;
}

export interface CardTransaction {
  id: string;
  /** "2026-12-31" */
  data: string;
  descricao: string;
  /** Negative for refunds. */
  valor: ForeignAmount;
}

/** `statementDate`: "2026-12-31". */
type OfCustomer = { customerId: string; statementDate: string };
/** Includes both days. */
type Period = { referenceId: string; dataInicio: string; dataFim: string };

export const getCardAccounts = DeliveredRestClient.getList<{ customerId: string }, CardAccount>('cartao/contas/{customerId}');
export const getSaldo = DeliveredRestClient.getList<OfCustomer, CardBalance>('cartao/saldo/{customerId}/{statementDate}');
export const getResumoFaturaCartao = DeliveredRestClient.getList<OfCustomer & { meses: number }, Statement>(
  'cartao/fatura/{customerId}/{meses}/{statementDate}',
);
export const getTransactionHistory = DeliveredRestClient.getList<Period, CardTransaction>(
  'cartao/transacoes/{referenceId}/{dataInicio}/{dataFim}',
);
export const getTransactionHistoryPdf = DeliveredRestClient.getFile<Period>(
  'cartao/transacoesPdf/{referenceId}/{dataInicio}/{dataFim}',
);
/** In per cent per month. */
export const obterEncargosFatura = DeliveredRestClient.getList<
  { referenceId: string },
  { descricao: string; percentual: number }
>('cartao/encargos/{referenceId}');

export const getActivateCard = AaiRestClient.post<{ referenceId: string; ultimosDigitos: string }, CardAccount>('cartao/ativa', {
  changes: true,
});
export const getSetCardStatus = AaiRestClient.post<{ referenceId: string; situacao: CardStatus }, CardAccount>(
  'cartao/situacao',
  { changes: true },
);

/** An entry of one of the bank's lists. */
export interface Item {
  chave: string;
  valor: string;
}
export const getListaSituacaoEmprego = DeliveredRestClient.getList<void, Item>('cartao/situacaoEmprego');
export const getListaSituacaoHabitacional = DeliveredRestClient.getList<void, Item>('cartao/situacaoHabitacional');

export interface Address {
  /** The country's code, for example "US". */
  textoEnderecoQuinto?: string;
}

/** The initial data for a new request, and the number of one that the bank is still processing. */
export const obterSolicitacaoCartao = DeliveredRestClient.get<
  void,
  { endereco?: Address; protocoloEmAnalise?: string } | undefined
>('cartao/solicitacao');

/** The account pays for urgent delivery. */
export interface CardRequest extends ContaKey {
  codigoSituacaoEmprego?: string;
  codigoEstadoHabitacao?: number;
  /** The number of years that the customer has lived there. */
  anosHabitacao?: number;
  /** The monthly cost of housing. */
  valorHabitacao?: ForeignAmount;
  /** 1 for normal delivery, 2 for urgent. */
  codigoModalidadeEntrega?: number;
  /** For dependants' cards: the bank's number for that person. */
  idDependente?: string;
}
export const getIncluirSolicitacao = AaiRestClient.post<CardRequest, { protocolo: string }>('cartao/incluiSolicitacao', {
  changes: true,
});
export const getIncluirSolicitacaoDependente = AaiRestClient.post<CardRequest, { protocolo: string }>(
  'cartao/incluiSolicitacaoDependente',
  { changes: true },
);

/** A person known to the bank abroad. Undefined if there is none with this document. */
export interface Person {
  idCliente?: string;
  nomeCliente?: string;
}
export const obterDadosClienteFlexcubeSSN = DeliveredRestClient.post<{ ssn: string }, Person>('cliente/flexcube/ssn');
export const obterDadosClienteFlexcubeCPF = DeliveredRestClient.post<{ cpf: string }, Person>('cliente/flexcube/cpf');
