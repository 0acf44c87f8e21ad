// The statement as the bank sends it. Dates are "DD/MM/YYYY", amounts are texts such as "1.234,56 D".

export interface WireEntry {
  data: string;
  textoHistorico: string;
  /** The other person or company. */
  textoSubHistorico?: string;
  valor: string;
  numeroDocumento?: string;
  indicadorLancamentoRecente?: number;
}

export interface WireFutureEntry extends WireEntry {
  /** The type of transaction. */
  codigoHistorico?: number;
  /** "1" if it can be cancelled. */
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

/** In percent, without the % sign. */
export interface OverdraftRates {
  iofDiario: string;
  iofAdicional: string;
  cetMensal: string;
  cetAnual: string;
}

export interface AccountBlock {
  agencia?: string;
  conta?: string;
  /** Oldest first. Some of them are balances. */
  lancamentos?: WireEntry[];
}

export interface StatementRecord {
  /** May be empty if the customer has no such account. */
  contas?: AccountBlock[];
  /** Balance at the end of the period, or the text "error". */
  valorDisponivelContaCorrente?: string;
  lancamentosFuturosV3?: WireFutureEntry[];
  aplicacoesFinanceiras?: ValueLine[];
  /** Limits, charges and so on. */
  outrosValores?: ValueLine[];
  valoresBloqueados?: BlockedLine[];
  /** Empty if the account has no overdraft. */
  chequeEspecial?: OverdraftRates[];
}
