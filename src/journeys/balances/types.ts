import type { Cents } from '@/core/text';

/** Codes for the types of balances. */
export const BalanceTypeConstants = {
  saldoCC: { tipo: 1 },
  chequeEspecial: { tipo: 2 },
  lciLca: { tipo: 5 },
  poupanca: { tipo: 7 },
  /** This group contains no money, but the order in which investments are redeemed, in numbered members. */
  reguaDeResgates: { tipo: 9, keys: Array.from({ length: 10 }, (_, index) => `posicao${index + 1}` as const) },
} as const;

type RulerPlace = (typeof BalanceTypeConstants.reguaDeResgates.keys)[number];

/** The answer of the balance services. Amounts are texts such as "1.234,56". */
export interface BalanceAnswer {
  servicoSaldo?: BalanceRecord;
}
export interface BalanceRecord {
  gruposSaldos?: BalanceGroup[];
  /** Only for companies: the balance, or the sum of the scheduled entries. */
  saldo?: string;
  quantidadeDiasUsoLimite?: number;
}
export interface BalanceGroup {
  codigoTipo: number;
  saldos?: BalanceEntry[];
}
export interface BalanceEntry extends Partial<Record<RulerPlace, string>> {
  tipo: number;
  /** The product's code. */
  codigo?: string;
  nomeItem?: string;
  valor?: string;
  /** For the overdraft: the limit. */
  valorDisponivel?: string;
  /** The name in the order of redemption. By default the product's code. */
  identifierResgate?: string;
  /** "N" means that it is never redeemed automatically. */
  indicadorResgateAut?: 'S' | 'N';
}

/** One of the customer's balances, such as an account or an investment. */
export interface BalanceItem {
  codigoTipo: number;
  codigoProduto?: string;
  identifierResgate: string;
  nomeItem: string;
  valor: Cents<string>;
  /** Whether it counts in the balance on the home. */
  isShowOnHome: boolean;
}

export interface FutureEntry {
  /** "DD/MM/YYYY" */
  data: string;
  /** "1.234,56" */
  valor: string;
  /** Whether the amount is a credit or a debit. */
  indicadorDC: string;
  descricao: string;
}
