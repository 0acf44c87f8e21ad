// The statement as the bank sends it. Days are "DD/MM/YYYY"; amounts are texts with their indicator: "1.234,56 D".

export interface WireEntry {
  data: string;
  textoHistorico: string;
  /** Who is at the other end. */
  textoSubHistorico?: string;
  valor: string;
  numeroDocumento?: string;
  /** "s" where the entry can be opened. */
  indicadorDetalhe?: string;
  indicadorLancamentoRecente?: number;
}

export interface WireFutureEntry extends WireEntry {
  /** Tells the kind of transaction. */
  codigoHistorico?: number;
  /** "1" while it may be cancelled. */
  indicadorCancelamento?: string;
  tipoAgendamento?: string;
}

export interface ValueLine {
  texto: string;
  valor: string;
}

export interface BlockedLine extends ValueLine {
  textoHistorico?: string;
  textoSubHistorico?: string;
}

/** In percent, without the sign. */
export interface OverdraftRates {
  iofDiario: string;
  iofAdicional: string;
  cetMensal: string;
  cetAnual: string;
}

export interface AccountBlock {
  agencia?: string;
  conta?: string;
  /** The oldest first, between the balance brought forward and the period's balance. */
  lancamentos: WireEntry[];
}

export interface StatementRecord {
  /** None where the customer has no account of this kind. */
  contas?: AccountBlock[];
  /** Absent: "R$". */
  simboloMoeda?: string;
  /** At the end of the period, or "error". */
  valorDisponivelContaCorrente?: string;
  lancamentosFuturosV3?: WireFutureEntry[];
  aplicacoesFinanceiras?: ValueLine[];
  /** Limits, charges and the like. */
  outrosValores?: ValueLine[];
  valoresBloqueados?: BlockedLine[];
  /** Empty where the account has no overdraft. */
  chequeEspecial?: OverdraftRates[];
}
