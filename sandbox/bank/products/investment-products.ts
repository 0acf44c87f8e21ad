import { refuse } from '../requests/refuse';

/** Ordered by risk, lowest first. */
export const ASSET_CLASSES = [
  { code: 1, name: 'Pós-fixado', colour: '#0E6B78' },
  { code: 2, name: 'Prefixado', colour: '#4BAABC' },
  { code: 3, name: 'Inflação', colour: '#FFB938' },
  { code: 4, name: 'Multimercado', colour: '#AB5C9B' },
  { code: 5, name: 'Ações', colour: '#FF8264' },
];
export const [FLOATING, FIXED, INFLATION, MULTIMARKET, SHARES] = ASSET_CLASSES;

/** The product and modality codes that the servers use for each kind. */
export const KINDS = { fund: [352, 1], CDB: [1, 2], LCI: [354, 17], LCA: [354, 19], stocks: [70, 1], pension: [955, 1] } as const;

export interface Product {
  code: string;
  name: string;
  kind: keyof typeof KINDS;
  assetClass: (typeof ASSET_CLASSES)[number];
  /** From 10 (very low) to 50 (very high). */
  risk: number;
  /** The yield of an average month in per cent, and how much a month can differ from it. */
  rate: number;
  swing: number;
  /** The smallest amount that can be invested, in cents. */
  least: number;
  /** The number of days until redeemed money reaches the account. */
  days: number;
  /**
   * Identifies the product in the customer's order for automatic redemptions. Products without a code are never redeemed
   * automatically.
   */
  redemptionCode?: string;
}

// biome-ignore format: a table
export const PRODUCTS: Product[] = [
  { code: '5501', name: 'LCI Aplix', kind: 'LCI', assetClass: FLOATING, risk: 10, rate: 0.74, swing: 0.03, least: 100, days: 0, redemptionCode: '105' },
  { code: '3001', name: 'Kov Cash Renda Fixa', kind: 'fund', assetClass: FLOATING, risk: 10, rate: 0.8, swing: 0.04, least: 100, days: 0, redemptionCode: '301' },
  { code: '3002', name: 'CDB Liquidez Diária', kind: 'CDB', assetClass: FLOATING, risk: 10, rate: 0.85, swing: 0.04, least: 100, days: 0, redemptionCode: '302' },
  { code: '5502', name: 'LCA Safra Prefixada', kind: 'LCA', assetClass: FIXED, risk: 20, rate: 0.86, swing: 0, least: 5000, days: 0 },
  { code: '3010', name: 'Renda Fixa DI Plus', kind: 'fund', assetClass: FLOATING, risk: 20, rate: 0.88, swing: 0.05, least: 50_000, days: 0 },
  { code: '3011', name: 'Renda Fixa Prefixado', kind: 'fund', assetClass: FIXED, risk: 20, rate: 0.9, swing: 0.3, least: 1000, days: 1 },
  { code: '3012', name: 'Inflação Longo Prazo', kind: 'fund', assetClass: INFLATION, risk: 30, rate: 0.95, swing: 0.6, least: 1000, days: 2 },
  { code: '3020', name: 'Multimercado Equilíbrio', kind: 'fund', assetClass: MULTIMARKET, risk: 30, rate: 1.02, swing: 0.9, least: 1000, days: 4 },
  { code: '3021', name: 'Multimercado Macro', kind: 'fund', assetClass: MULTIMARKET, risk: 40, rate: 1.15, swing: 1.6, least: 100_000, days: 30 },
  { code: '3030', name: 'Ações Dividendos', kind: 'fund', assetClass: SHARES, risk: 40, rate: 1.25, swing: 2.8, least: 1000, days: 3 },
  { code: '3031', name: 'Ações Tecnologia Global', kind: 'fund', assetClass: SHARES, risk: 50, rate: 1.5, swing: 4.5, least: 500_000, days: 5 },
];

export function findProduct(code: string | number): Product {
  const product = PRODUCTS.find((each) => each.code === String(code));
  if (!product) throw refuse(404, 'Investimento não encontrado');
  return product;
}

/** The fund for a first investment, and the only one for young customers. */
export const KOV_CASH = findProduct('3001');

/** The reference rate that other products are compared with. */
export const CDI = { rate: 0.84, swing: 0.04 };

/** What all savings accounts earn. */
export const SAVINGS = { rate: 0.62, swing: 0.03 };

/**
 * The yield in the month of this date, in per cent. Good and bad months alternate, but not randomly: the result is always the
 * same.
 */
export function rateIn({ rate, swing }: Pick<Product, 'rate' | 'swing'>, date: Date): number {
  const month = date.getFullYear() * 12 + date.getMonth();
  return Number((rate + swing * Math.sin(month * 1.7 + rate * 40)).toFixed(2));
}
