import { decimals } from './amount';
import { type FieldType, type MaskOptions, maskFor } from './mask';

export interface Bounds {
  type?: FieldType;
  options?: MaskOptions;
  minValue?: number | string;
  maxValue?: number | string;
}

const isSet = (bound?: number | string | null) => bound !== undefined && bound !== null && bound !== '';

/** Checks the limits of a typed number. Returns the error text, or "" if there is none. Texts such as a CPF have no limits. */
export function boundsError(text: string, { type, options = {}, minValue, maxValue }: Bounds): string {
  if (text === '') return '';
  const isNumeric = !type || ['money', 'decimal', 'only-numbers', 'no-mask'].includes(type);
  const hasMin = isNumeric && isSet(minValue) && minValue !== 0;
  const hasMax = isNumeric && isSet(maxValue); // 0 is a valid limit, for example when nothing is left of it
  const mask = maskFor(type, options);
  const value = Number(mask.raw(text).replace(',', '.'));

  const isLow = hasMin && !(value >= Number(minValue));
  const isHigh = hasMax && !(value <= Number(maxValue));
  if (!isLow && !isHigh) return '';

  const places = type === 'no-mask' || type === 'only-numbers' ? 0 : decimals(options);
  const write = (bound?: number | string) => mask.format(Number(bound).toFixed(places));
  if (hasMin && hasMax) return `O valor deve estar entre ${write(minValue)} e ${write(maxValue)}.`;
  return isLow ? `O valor deve ser no mínimo ${write(minValue)}.` : `O valor deve ser no máximo ${write(maxValue)}.`;
}
