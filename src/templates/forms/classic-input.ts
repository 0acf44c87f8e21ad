/*
 * Translates the description of classic inputs and sliders into properties for the kit's
 * components. Inputs get a mask by looking up their format, and sliders get their numbers
 * converted.
 */
import { type FieldType, type MaskOptions, maskFor } from '@/design-system/masks';
import type { Item } from '../description/configuration';
import { entryOf, numberOf } from '../description/reading';
import { roomIn } from './rules';

const AREA_CODE = { withDDD: true, dddMask: '(99) ' };

const formats: Record<string, { type: FieldType; options?: MaskOptions }> = {
  phone: { type: 'phone' },
  phoneDDD: { type: 'phone', options: AREA_CODE },
  phone9: { type: 'phone', options: { withDDD: false, only9Digits: true } },
  phone9DDD: { type: 'phone', options: { ...AREA_CODE, only9Digits: true } },
  money: { type: 'money' },
  moneyUSD: { type: 'money', options: { unit: 'USD ', separator: '.', delimiter: ',' } },
  number: { type: 'only-numbers' },
  decimal: { type: 'decimal' },
  cpf: { type: 'cpf' },
  cnpj: { type: 'cnpj' },
  cpfcnpj: { type: 'cpfcnpj' },
  email: { type: 'email' },
};

/** Mask and length of a classic field. Unknown formats are plain text. */
export function inputRules(item: Item) {
  const { type, options } = entryOf(formats, item.format) ?? { type: 'no-mask' };
  const { maxLength, format } = maskFor(type, options);
  const room = roomIn(item, maxLength, format);
  // When `roomIn` gives no length, fields for digits get 100 and all others 0.
  return { type, options, maxLength: room || (type === 'only-numbers' ? 100 : 0) };
}

/**
 * A slider without a value starts at its minimum, or at 0 if that is missing too. With `minValue`
 * 50 and no `value`, both `value` and `displayValue` are 50.
 */
export function sliderRules({ minValue, maxValue, value, step, mode }: Item) {
  const minimumValue = numberOf(minValue);
  const shown = numberOf(value) ?? minimumValue ?? 0;
  return { minimumValue, maximumValue: numberOf(maxValue), value: shown, displayValue: shown, step: numberOf(step), mode };
}
