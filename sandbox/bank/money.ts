// The bank counts in cents; its servers speak of reais.
export const cents = (reais: number) => Math.round(reais * 100);
export const reais = (cents: number) => cents / 100;
