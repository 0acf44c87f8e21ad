/*
 * Supplies the texts for a currency: its code, the label to show, and its singular and plural in
 * Portuguese. The table is keyed by lower-case code, and the lookup trims and lowers its argument,
 * so " USD " finds the entry for dollars. The percentage has its own answer, ahead of the table.
 */
import { throwError } from '../log';

interface Currency {
  code: string;
  /** Written before the amount. By default it is the currency's code. */
  symbol?: string;
  singular: string;
  plural: string;
}

const currencies: Record<string, Currency> = {
  brl: { code: 'BRL', symbol: 'R$', singular: 'real', plural: 'reais' },
  usd: { code: 'USD', symbol: 'US$', singular: 'dólar', plural: 'dólares' },
  eur: { code: 'EUR', symbol: '€', singular: 'euro', plural: 'euros' },
  gbp: { code: 'GBP', symbol: '£', singular: 'libra', plural: 'libras' },
  jpy: { code: 'JPY', symbol: '¥', singular: 'iene', plural: 'ienes' },
  ars: { code: 'ARS', singular: 'peso argentino', plural: 'pesos argentinos' },
  aud: { code: 'AUD', singular: 'dólar australiano', plural: 'dólares australianos' },
  cad: { code: 'CAD', singular: 'dólar canadense', plural: 'dólares canadenses' },
  chf: { code: 'CHF', singular: 'franco suíço', plural: 'francos suíços' },
  clp: { code: 'CLP', singular: 'peso chileno', plural: 'pesos chilenos' },
  cny: { code: 'CNY', singular: 'yuan', plural: 'yuans' },
  mxn: { code: 'MXN', singular: 'peso mexicano', plural: 'pesos mexicanos' },
  uyu: { code: 'UYU', singular: 'peso uruguaio', plural: 'pesos uruguaios' },
};

export const PERCENTAGE = 'percentage';

interface CurrencyData {
  code: string;
  label: string;
  singular: string;
  plural: string;
}

/** The texts for a currency. An unknown currency is logged and treated as reais. */
export function getCurrencyData(currency: string): CurrencyData {
  // Compared exactly, before any trimming: "Percentage" would go on to the table and be reported
  // as unknown.
  if (currency === PERCENTAGE) return { code: '%', label: '%', singular: 'por cento', plural: 'por cento' };
  const known = currencies[currency.trim().toLowerCase()];
  if (!known) {
    // The fallback below is reached only if this call returns.
    throwError({
      origin: 'MoneyField',
      description: `Moeda "${currency}" não é válida.`,
      extraInfos: 'Erro da propriedade "currency"',
    });
  }
  // The symbol is taken out because callers get a label in its place: "R$" for brl, but "ARS" for
  // ars, which has no symbol.
  const { symbol, ...names } = known ?? currencies.brl;
  return { ...names, label: symbol ?? names.code };
}
