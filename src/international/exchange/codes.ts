import { Money } from '@/core/text';

/** The types of operation from the bank's point of view: if a customer sends money abroad, the bank sells currency. */
export const PURCHASE = 'C';
export const SALE = 'V';
export type OperationLetter = typeof PURCHASE | typeof SALE;

/** This app's code in the exchange system, and below it the one for repeated transfers. */
export const CANAL = 20;
export const REPETIR_REMESSA = 2020;
/** The acronym of the exchange system. */
export const SYSTEM = 'GDC';

/** The group of the purposes that customers can choose here. */
export const GRUPO_OPERACIONAL = 90;
export const CODIGO_TRIBUTO_IOF = 2;
export const CODIGO_ESTADOS_UNIDOS = 249;
export const MOEDA_REAIS = 790;
/** A trillion reais in cents, the highest possible amount. */
export const TRILHAO = Money.cents(1e12);

export const RateStatusText = { CARREGANDO: 'Carregando...', INDISPONIVEL: 'Indisponível' };

/** The exchange system's names for currencies, and ours. */
export const Moeda: Record<string, string> = {
  'COROA DINAMARQUESA': 'Coroa Dinamarquesa',
  'COROA NORUEGUESA': 'Coroa Norueguesa',
  'COROA SUECA': 'Coroa Sueca',
  'DOLAR AUSTRALIANO': 'Dólar Australiano',
  'DOLAR CANADENSE': 'Dólar Canadense',
  'DOLAR DOS ESTADOS UNIDOS': 'Dólar Americano',
  EURO: 'Euro',
  'FRANCO SUICO': 'Franco Suíço',
  'IEN JAPONES': 'Iene',
  'LIBRA ESTERLINA': 'Libra Esterlina',
};
export const DOLAR_DOS_ESTADOS_UNIDOS = 'DOLAR DOS ESTADOS UNIDOS';

export const currencyDisplayName = (name: string): string => (Object.hasOwn(Moeda, name) ? Moeda[name] : name);

/** Returns the first known name that occurs in the text, ignoring upper and lower case. */
export const findKnownName = (text = '', names = Object.keys(Moeda)): string =>
  names.find((name) => text.toLowerCase().includes(name.toLowerCase())) ?? '';
