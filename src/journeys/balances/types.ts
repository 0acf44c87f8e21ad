/** Types of balance groups and of the balances in them. */
export const BalanceTypeConstants = {
  saldoCC: { tipo: 1 },
  chequeEspecial: { tipo: 2 },
  lciLca: { tipo: 5 },
  poupanca: { tipo: 7 },
  /** Not money: the order in which investments are redeemed when the account runs short. */
  reguaDeResgates: { tipo: 9, keys: Array.from({ length: 10 }, (_, index) => `posicao${index + 1}` as const) },
} as const;

type RulerPlace = (typeof BalanceTypeConstants.reguaDeResgates.keys)[number];

/** As the bank's balance services answer. Amounts are texts: "1.234,56". */
export interface BalanceAnswer {
  servicoSaldo?: BalanceRecord;
}
export interface BalanceRecord {
  gruposSaldos?: BalanceGroup[];
  /** A company's whole balance. */
  saldo?: string;
  quantidadeDiasUsoLimite?: number;
  /** "US$" of an account abroad. */
  simboloMoeda?: string;
}
export interface BalanceGroup {
  codigoTipo: number;
  saldos?: BalanceEntry[];
}
export interface BalanceEntry extends Partial<Record<RulerPlace, string>> {
  tipo: number;
  /** Product. */
  codigo?: string;
  nomeItem?: string;
  valor?: string;
  /** Of the overdraft: how far the account may fall below zero. */
  valorDisponivel?: string;
  identifierResgate?: string;
  /** "N": never redeemed by itself. */
  indicadorResgateAut?: 'S' | 'N';
}

/** One of the places where the customer's money is. */
export interface BalanceItem {
  codigoTipo: number;
  codigoProduto?: string;
  identifierResgate: string;
  nomeItem: string;
  /** In cents. */
  valor: number;
  /** Counts in the balance on the home. */
  isShowOnHome: boolean;
}

export interface FutureEntry {
  /** "DD/MM/YYYY" */
  data: string;
  /** "1.234,56" */
  valor: string;
  indicadorDC: string;
  descricao?: string;
}
