/*
 * Formats numbers with a fixed count of decimals and checks them against limits. The constructor
 * starts with a core for the given precision, and setSettings replaces that core and stores the
 * limits and units, which the error messages then use. Formatting goes through CoreMask, after
 * numbers sent by a server have been given their decimals.
 */
import { throwError } from '../log';
import { amountMask } from './amount';
import { CoreMask } from './core-mask';

interface NumberSettings {
  minValue?: number;
  maxValue?: number;
  precision?: number;
  hideDelimiter?: boolean;
  /** Units for the limits in the error messages. */
  unit?: { before?: string; after?: string };
}

export class NumberMask extends CoreMask {
  private min = Number.NEGATIVE_INFINITY;
  private max = Number.POSITIVE_INFINITY;
  private unit: NumberSettings['unit'];

  constructor(private precision: number) {
    super(amountMask({ precision }));
  }

  setSettings({ minValue, maxValue, precision, hideDelimiter, unit }: NumberSettings) {
    // A call without a unit clears it, whereas precision and limits keep their earlier values when
    // left out.
    this.unit = unit;
    this.precision = precision ?? this.precision;
    this.min = minValue ?? this.min;
    this.max = maxValue ?? this.max;
    this.core = amountMask({ precision: this.precision, delimiter: hideDelimiter ? '' : '.' });
    // Compares the merged limits, so a new minimum is also held against a maximum from an earlier
    // call.
    if (this.max < this.min) {
      throwError({
        origin: 'Decimal',
        description: 'O maxValue não pode ser inferior ao minValue ',
        extraInfos: 'Na máscara de Decimal',
      });
    }
  }

  getValue(text: string, shown?: string) {
    // Nothing was typed, and written amounts have a comma. So it's a number that a server has sent, such as "1500" or "1234.5".
    const isSent = text === shown && this.precision > 0 && /^\d+(\.\d+)?$/.test(text);
    // Digits alone count from the last decimal, so "1500" would turn into 15,00. As "1500.00" it
    // keeps its value.
    return super.getValue(isSent ? Number(text).toFixed(this.precision) : text, shown);
  }

  getErrorMessage(text = '') {
    const value = Number(this.core.raw(text));
    const { before, after } = this.unit ?? {};
    // The decimals are needed here too: a limit of 10 is passed on as "10.00" and written "10,00",
    // with the units around it.
    const write = (bound: number) =>
      [before, this.core.format(Number(bound).toFixed(this.precision)), after].filter(Boolean).join(' ');
    if (text === '') return '';
    if (value < this.min) return `O valor mínimo deve ser ${write(this.min)}`;
    return value > this.max ? `O valor máximo deve ser ${write(this.max)}` : '';
  }
}
