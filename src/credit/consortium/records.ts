// The consortium system sends amounts in reais, and dates as "DD.MM.YYYY".

/** A type of goods for which there are groups. */
export interface Segment {
  codigoTipoGrupoConsorcio: number;
  textoTipoGrupoConsorcio: string;
  /** The codes of the segments that belong to this one. */
  segmentosAgrupados?: number[];
  /** If set, the segment is shown in the first list under this name, even if it belongs to another segment. */
  textoTipoGrupoConsorcioAgrupador?: string;
}

export interface Asset {
  codigoBem: number;
  textoBem: string;
  valorBem: number;
}

/** A group's conditions for someone who wants to buy this asset. */
export interface Plan {
  codigoGrupo: number;
  valorParcela: number;
  quantidadeMesPrazoGrupo: number;
  quantidadeVaga: number;
  valorBem: number;
  /** 0 if the group has never been won by a bid. */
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
  /** What an instalment costs if it's paid ahead, without its life insurance. Absent if that's the same. */
  valorParcelaAntecipada?: number;
  quantidadePrazoGrupo: number;
  quantidadeParcelaRestante: number;
  valorPago: number;
  valorSaldoDevedor: number;
  /** Set if the customer has life insurance for the quota. */
  valorSegurado?: number;
  /** One of the keys of `quotaState`. */
  codigoEstadoCota: string;
  dataProximaAssembleia: string;
  dataProximaParcela?: string;
  /** The number of the letter of credit, once the quota has won one. */
  numeroAutorizacaoFaturamento?: number;
  /** The account from which the instalments are paid. */
  agencia: string;
  conta: string;
  lance?: OfferedBid;
}

export interface OfferedBid {
  numeroAssembleia: number;
  dataAssembleia: string;
  valorLanceOfertado: number;
  percentualLanceOfertado: number;
  /** One of the keys of `bidState`. */
  codigoEstadoLance: string;
}

interface AssemblyReference {
  numero: number;
  mes: number;
  ano: number;
}

/** The data needed to make a bid for a quota. */
export interface BidQuota extends QuotaKey {
  textoBem: string;
  valorBem: number;
  valorParcela: number;
  valorMinimoLance: number;
  valorMaximoLance: number;
  percentualMinimoLanceLivre: number;
  percentualMaximoLanceLivre: number;
  valorSaldoDevedor: number;
  /** The only amount that free bids mustn't have. 0 or less if the group has no fixed bid. */
  valorLanceFixo: number;
  /** The next assembly. */
  numeroAssembleia: number;
  dataAssembleia: string;
}

/** The instalments after a winning bid, for both things that a bid can reduce. */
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

/** The result of a group's last assembly. */
export interface Assembly {
  /** The number of this assembly. */
  assembleiaSelecionada: number;
  dataAssembleia: string;
  realizadas: number;
  aRealizar: number;
  totalContemplacoes: number;
  totalContemplacoesPorLance: number;
  totalContemplacoesPorSorteio: number;
  menorLance?: AssemblyBid;
  maiorLance?: AssemblyBid;
  /** The coming assemblies, for which quotas can make a bid. */
  assembleiasDisponiveis?: AssemblyReference[];
}

export interface StatementEntry {
  numeroLancamento: number;
  data: string;
  texto: string;
  valor: number;
}

/** The cost and the dates of a new quota. */
export interface AdhesionTerms {
  valorParcelaInicio: number;
  /** The due date of the second instalment. The first one is paid at once. */
  dataSegundoParcela: string;
  /** 0 means that the insurer has refused. */
  valorSegurado: number;
  /** The reason why the insurer refuses. */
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
