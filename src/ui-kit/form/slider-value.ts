import { centsToDecimal, inReais } from '@/core/text';

export interface SliderRules {
  minimumValue?: number;
  maximumValue?: number;
  step?: number;
  /** "money", "percent", or anything else for a plain number. */
  mode?: string;
}

export interface SliderValue {
  value: number;
  displayValue: string;
  errorMessage?: string;
}

const decimalsOf = (number: number | string) => String(number).split('.')[1]?.length ?? 0;

/** Number of decimals: two for percentages without a `step`, otherwise as many as the slider's positions have. */
function placesOf({ mode, step, minimumValue = 0 }: SliderRules) {
  if (!step && mode === 'percent') return 2;
  return Math.max(decimalsOf(step ?? 1), decimalsOf(minimumValue));
}

const withComma = (text: string) => text.replace('.', ',');

/** How a value is written in the slider's mode. */
export function writeSliderValue(value: number, rules: SliderRules): string {
  if (rules.mode === 'money') return inReais(value);
  const text = withComma(String(Number(value.toFixed(placesOf(rules)))));
  return rules.mode === 'percent' ? `${text}%` : text;
}

/** Reads a number as the customer types it. It has one decimal point at most, and no leading zeros. */
function readNumberText(typed: string, rules: SliderRules): string {
  const [whole, ...fraction] = typed
    .replace(/[^\d.,]/g, '')
    .replaceAll(',', '.')
    .split('.');
  const hasPoint = fraction.length > 0 && placesOf(rules) > 0;
  const text = whole + (hasPoint ? '.' : '') + fraction.join('');
  if (text.startsWith('.')) return `0${text}`;
  return text.replace(/^0+(?=\d)/, '');
}

/** Reads a typed text or a given number, and checks it against the limits. */
export function readSliderValue(input: string | number | undefined, rules: SliderRules, shown = ''): SliderValue {
  const { mode, minimumValue = 0, maximumValue = Number.POSITIVE_INFINITY } = rules;
  const write = (value: number) => writeSliderValue(value, rules);
  const tooLow = `O valor deve ser no mínimo ${write(minimumValue)}.`;

  let text = typeof input === 'number' ? String(input) : (input ?? '');
  let value: number;
  if (mode === 'money') {
    const digits = typeof input === 'number' ? input.toFixed(2) : text;
    value = Number(centsToDecimal(`00${digits}`));
  } else {
    // Deleting the "%" at the end should delete the digit in front of it.
    if (mode === 'percent' && shown === `${text}%`) text = text.slice(0, -1);
    if (typeof input !== 'number') text = readNumberText(text, rules);
    value = Number(Number(text).toFixed(placesOf(rules)));
  }

  const isEmpty = !/\d/.test(text);
  if (isEmpty) return { value: 0, displayValue: write(0), errorMessage: minimumValue === 0 ? undefined : tooLow };
  // The limit may have more decimals than the customer can see and type.
  if (value < minimumValue && write(value) === write(minimumValue)) value = minimumValue;
  if (value > maximumValue) return { value: maximumValue, displayValue: write(maximumValue) };
  if (value < minimumValue) {
    if (mode !== 'money' && mode !== 'percent') {
      // A typed "4" may become "45", so the text is only corrected when the customer leaves the field.
      return { value: minimumValue, displayValue: typeof input === 'number' ? write(minimumValue) : withComma(text) };
    }
    return { value, displayValue: write(value), errorMessage: tooLow };
  }
  // "1," and "1,0" stay as they are, so that the customer can go on typing.
  const isAsTyped = mode !== 'money' && decimalsOf(text) <= placesOf(rules);
  return { value, displayValue: isAsTyped ? withComma(text) + (mode === 'percent' ? '%' : '') : write(value) };
}

/** The value at a position of the slider (0 to 1), rounded to a whole number of steps. */
export function valueAt(share: number, { minimumValue = 0, maximumValue = 0, ...rules }: SliderRules): number {
  const step = rules.step || 1;
  const steps = Math.round((share * (maximumValue - minimumValue)) / step);
  const value = Number((minimumValue + steps * step).toFixed(Math.max(decimalsOf(step), decimalsOf(minimumValue))));
  return share >= 1 ? maximumValue : Math.min(Math.max(value, minimumValue), maximumValue);
}
