import { AaiRestClient } from '../frame/AaiRestClient';

/** "PENDENTE": it has come and waits for its holder to activate it. */
export type CardStatus = 'PENDENTE' | 'ATIVO' | 'BLOQUEADO';

export interface CardAccount {
  /** Names the card account in all other operations. */
  referenceId: string;
  nomeProduto: string;
  nomeTitular: string;
  ultimosDigitos: string;
  situacao: CardStatus;
  /** "USD" */
  moeda: string;
}

interface CardBalance {
  referenceId: string;
  valorLimite: number;
  valorDisponivel: number;
  valorUtilizado: number;
}

export interface Statement {
  referenceId: string;
  /** "2026-12" */
  mesAno: string;
  /** "2026-12-10" */
  dataVencimento: string;
  valorTotal: number;
  valorMinimo: number;
  valorPago: number;
}

export interface CardTransaction {
  id: string;
  /** "2026-12-31" */
  data: string;
  descricao: string;
  /** Below zero when the card gets it back. */
  valor: number;
}

/** `statementDate`: "2026-12-31". */
type OfCustomer = { customerId: string; statementDate: string };
/** Both days count. */
type Period = { referenceId: string; dataInicio: string; dataFim: string };

export const getCardAccounts = AaiRestClient.get<{ customerId: string }, CardAccount[]>('cartao/contas/{customerId}');
export const getSaldo = AaiRestClient.get<OfCustomer, CardBalance[]>('cartao/saldo/{customerId}/{statementDate}');
export const getResumoFaturaCartao = AaiRestClient.get<OfCustomer & { meses: number }, Statement[]>(
  'cartao/fatura/{customerId}/{meses}/{statementDate}',
);
export const getTransactionHistory = AaiRestClient.get<Period, CardTransaction[]>(
  'cartao/transacoes/{referenceId}/{dataInicio}/{dataFim}',
);
/** A PDF in Base64. */
export const getTransactionHistoryPdf = AaiRestClient.get<Period, string>(
  'cartao/transacoesPdf/{referenceId}/{dataInicio}/{dataFim}',
);
/** In per cent a month. */
export const obterEncargosFatura = AaiRestClient.get<{ referenceId: string }, { descricao: string; percentual: number }[]>(
  'cartao/encargos/{referenceId}',
);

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
export const getListaSituacaoEmprego = AaiRestClient.get<void, Item[]>('cartao/situacaoEmprego');
export const getListaSituacaoHabitacional = AaiRestClient.get<void, Item[]>('cartao/situacaoHabitacional');

export interface Address {
  /** The country: "US". */
  textoEnderecoQuinto?: string;
}

/** What a new request begins with, and the one that the bank is still working on. */
export const obterSolicitacaoCartao = AaiRestClient.get<void, { endereco: Address; protocoloEmAnalise?: string }>(
  'cartao/solicitacao',
);

export interface CardRequest {
  codigoSituacaoEmprego?: string;
  codigoEstadoHabitacao?: number;
  /** For how long the customer has lived there. */
  anosHabitacao?: number;
  /** What the housing costs a month. */
  valorHabitacao?: number;
  /** 1 is normal, 2 urgent. */
  codigoModalidadeEntrega?: number;
  /** Of a dependent: the bank's number of that person. */
  idDependente?: string;
}
export const getIncluirSolicitacao = AaiRestClient.post<CardRequest, { protocolo: string }>('cartao/incluiSolicitacao', {
  changes: true,
});
export const getIncluirSolicitacaoDependente = AaiRestClient.post<CardRequest, { protocolo: string }>(
  'cartao/incluiSolicitacaoDependente',
  { changes: true },
);

/** A person in the core system of the bank abroad; nothing when it knows nobody by that document. */
export interface Person {
  idCliente?: string;
  nomeCliente?: string;
}
export const obterDadosClienteFlexcubeSSN = AaiRestClient.post<{ ssn: string }, Person>('cliente/flexcube/ssn');
export const obterDadosClienteFlexcubeCPF = AaiRestClient.post<{ cpf: string }, Person>('cliente/flexcube/cpf');
