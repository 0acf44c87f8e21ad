import { DateUtil } from '@/core/date';
import { ifNumber, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { placeOf } from '@/journeys/address/delivery';
import { PostalCode } from '@/journeys/address/postal-code';
import { writeCost } from '@/journeys/movement/cost';

/** "26.12.2026", the insurers' format for dates. */
export const writeToday = () => DateUtil.format(KovUser.serverNow(), 'DD.MM.YYYY');

/**
 * Parses the query of an address sent by the server. Unlike the browser's function, it keeps "+" and encoded reserved characters
 * as they are.
 */
export const uriToJson = (text: string): Record<string, string> =>
  Object.fromEntries(
    text.split('&').map((pair) => {
      const cut = pair.indexOf('=');
      if (cut < 0) throw new SyntaxError('A field of the query has no value');
      return [decodeURI(pair.slice(0, cut)), decodeURI(pair.slice(cut + 1))];
    }),
  );

interface Place {
  district?: string;
  city?: string;
  state?: string;
  cep?: string | number;
}

/** "Asa Sul, Brasília/DF, 70.297-410". Addresses in small towns have no district. */
export function writePlace({ district, city, state, cep }: Place): string {
  const place = placeOf({ textoBairro: district, textoMunicipioEndereco: city, siglaUf: state });
  return [place, PostalCode.writeWithDot(cep)].filter(Boolean).join(', ');
}

/** Adds the leading zeros that a CPF or CNPJ has lost. */
export function padTaxNumber(number: string | number): string {
  const digits = String(number);
  return digits.padStart(digits.length > 11 ? 14 : 11, '0');
}

/** "12x R$ 69,92", or "1x R$ 70,03 + 11x R$ 69,91" if they aren't all the same. The amounts are in reais, in order of payment. */
export const writePremiums = (amounts: number[]): string => writeCost(amounts.map((reais) => Money.cents(reais)));

/** The first premium is paid when the contract is signed. */
export const writeDebitDay = (day?: string | number) => `Primeira parcela na contratação, as outras todo dia ${day}`;

/** Formats 33.333 as "33.33%", and 50 as "50%". */
export const writeShare = (percent: number) => ifNumber(percent, (value) => `${Number(value.toFixed(2))}%`);

/** Whether the text is valid JSON. Plain numbers don't count. */
export function isJsonText(text: string): boolean {
  try {
    JSON.parse(text);
    return Number.isNaN(Number(text));
  } catch {
    return false;
  }
}
