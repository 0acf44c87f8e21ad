export const PRODUCT = { CDB: 1, STOCKS: 70, FUND: 352, LCA_LCI: 354, PENSION: 955 };

export type ProductType = 'FUND' | 'LCA_LCI' | 'CDB' | '';

export const getProductType = (code: number): ProductType =>
  (['FUND', 'LCA_LCI', 'CDB'] as const).find((type) => PRODUCT[type] === code) ?? '';

export const RiskLevelLabels: Record<number, string | undefined> = {
  10: 'Risco Muito Baixo',
  20: 'Risco Baixo',
  30: 'Risco Médio',
  40: 'Risco Alto',
  50: 'Risco Muito Alto',
};

/** "Médio" of "Risco Médio", for a row with the label "Risco". */
export const shortRisk = (name?: string) => name?.replace(/^Risco /i, '');

export const riskName = (code: number) => shortRisk(RiskLevelLabels[code]);

/** The number of days until redeemed money is in the account, for example "D+1". Customers also read if it isn't known. */
export const writeSettlement = (days?: number) => (days === undefined ? 'Indisponível agora' : `D+${days}`);

/** By this the app finds an investment that waits for a signature. */
export const aboutProduct = (code: string | number) => `investment ${String(code).replace(/^0+/, '')}`;
