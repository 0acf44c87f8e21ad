// The consortium system counts in reais and writes days as "DD.MM.YYYY".

/** A kind of goods that groups are formed for. */
export interface Segment {
  codigoTipoGrupoConsorcio: number;
  textoTipoGrupoConsorcio: string;
  /** The codes of those that it gathers. */
  segmentosAgrupados?: number[];
  /** Keeps a gathered segment among the first choices, under this name. */
  textoTipoGrupoConsorcioAgrupador?: string;
}

export interface Asset {
  codigoBem: number;
  textoBem: string;
  valorBem: number;
}

/** What a group offers to somebody who wants the asset. */
export interface Plan {
  codigoGrupo: number;
  valorParcela: number;
  quantidadeMesPrazoGrupo: number;
  quantidadeVaga: number;
  valorBem: number;
  /** 0: nobody has won by a bid yet. */
  percentualMenorLanceContemplacao: number;
  lanceDisponivel: boolean;
  percentualLanceFixo: number;
}

export interface QuotaKey {
  codigoGrupo: number;
  codigoCota: number;
}

export interface Quota extends QuotaKey {
  textoTipoGrupo: string;
  textoBem: string;
  valorBem: number;
  valorParcela: number;
  quantidadePrazoGrupo: number;
  quantidadeParcelaRestante: number;
  valorPago: number;
  valorSaldoDevedor: number;
  /** A key of `quotaState`. */
  codigoEstadoCota: string;
  dataProximaAssembleia: string;
  dataProximaParcela?: string;
  /** Of the credit letter, once the quota has been awarded one. */
  numeroAutorizacaoFaturamento?: number;
  /** The account that pays the instalments. */
  agencia: string;
  conta: string;
  lance?: OfferedBid;
}

export interface OfferedBid {
  numeroAssembleia: number;
  dataAssembleia: string;
  valorLanceOfertado: number;
  percentualLanceOfertado: number;
  /** A key of `bidState`. */
  codigoEstadoLance: string;
}

export interface AssemblyReference {
  numero: number;
  mes: number;
  ano: number;
}

/** What a quota may bid. */
export interface BidQuota extends QuotaKey {
  textoBem: string;
  valorBem: number;
  valorParcela: number;
  valorMinimoLance: number;
  valorMaximoLance: number;
  percentualMinimoLanceLivre: number;
  percentualMaximoLanceLivre: number;
  valorSaldoDevedor: number;
  plano: Plan;
  assembleiasDisponiveis?: AssemblyReference[];
}

/** What a winning bid would make of the instalments, by what it lowers. */
export interface BidSimulation {
  valorParcelaInicio: number;
  quantidadePrazoGrupoConsorcio: number;
  valorPeriodicidadeParcelaAbaterValor: number;
  quantidadePrazoPeriodicidadePrazo: number;
}

export interface AssemblyBid {
  numeroCota: number;
  percentualLance: number;
}

/** How a group's last assembly went. */
export interface Assembly {
  numeroAssembleia: number;
  dataAssembleia: string;
  realizadas: number;
  aRealizar: number;
  totalContemplacoes: number;
  totalContemplacoesPorLance: number;
  totalContemplacoesPorSorteio: number;
  menorLance?: AssemblyBid;
  maiorLance?: AssemblyBid;
}

export interface StatementEntry {
  numeroLancamento: number;
  data: string;
  texto: string;
  valor: number;
}

/** What a new quota costs, and from when. */
export interface AdhesionTerms {
  valorParcelaInicio: number;
  /** Of the first instalment after the one that is paid at once. */
  dataSegundoParcela: string;
  /** 0: without insurance. */
  valorSegurado: number;
  /** Why the insurer doesn't take part. */
  msgSgro?: string;
}

export interface Adhesion {
  codigoGrupo: number;
  codigoBem: number;
  indicadorSeguro: string;
  indicadorPortadorDoenca: string;
  indicadorTratamentoSaude: string;
}

export interface DebitAccount {
  agencia: string;
  conta: string;
  textoTipoConta: string;
}
