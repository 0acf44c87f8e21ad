/*
 * Checks in two tables how typed texts and slider positions become values. A row for
 * `readSliderValue` holds the rules, the input, the text shown before it, and the expected value,
 * display text and error; a row for `valueAt` holds the share, the rules and the result.
 */
import { describe, expect, it } from 'vitest';
import { readSliderValue, type SliderRules, valueAt } from './slider-value';

const low = 'O valor deve ser no mínimo';

describe('readSliderValue', () => {
  // Typed money is read as cents, so "5" is 0.05, while the number 120 is already in reais.
  const money = { mode: 'money', minimumValue: 0, maximumValue: 500 };
  // Typing "12" while "12%" is shown means that the "%" was deleted, so the 2 goes too and 1
  // remains. With "5%" shown, the same "12" is simply twelve.
  const percent = { mode: 'percent', minimumValue: 0, maximumValue: 100 };
  // Below the minimum, a typed "1" stays visible while the value is already 2, because it may
  // become "12". The number 1 is shown as "2" at once.
  const plain = { minimumValue: 2, maximumValue: 12 };

  it.each<[SliderRules, string | number, string, number, string, string?]>([
    [money, '5', '', 0.05, 'R$ 0,05'],
    [money, 'R$ 0,123', '', 1.23, 'R$ 1,23'],
    [money, 120, '', 120, 'R$ 120,00'],
    [money, 'R$ 9.999,99', '', 500, 'R$ 500,00'],
    [money, '', '', 0, 'R$ 0,00'],
    [{ ...money, minimumValue: 10 }, 'R$ 9,99', '', 9.99, 'R$ 9,99', `${low} R$ 10,00.`],
    [{ ...money, minimumValue: 10 }, '', '', 0, 'R$ 0,00', `${low} R$ 10,00.`],
    [percent, '12', '12%', 1, '1%'],
    [percent, '12', '5%', 12, '12%'],
    [percent, '0,5%', '', 0.5, '0,5%'],
    [percent, '1,0%', '', 1, '1,0%'],
    [percent, '1.2.3%', '', 1.23, '1,23%'],
    [percent, '.5%', '', 0.5, '0,5%'],
    [percent, '05%', '', 5, '5%'],
    [percent, '1,239%', '', 1.24, '1,24%'],
    [{ ...percent, step: 1 }, '1,5%', '', 15, '15%'],
    [{ ...percent, minimumValue: 3 }, '2%', '', 2, '2%', `${low} 3%.`],
    [{ ...percent, minimumValue: 10.1234 }, 10.1234, '', 10.1234, '10,12%'],
    [{ ...percent, minimumValue: 10.1234 }, '10,12%', '', 10.1234, '10,12%'],
    [{ ...percent, step: 1 }, 1.5, '', 2, '2%'],
    [{ ...percent, step: 1, minimumValue: 0.5 }, 1.5, '', 1.5, '1,5%'],
    [plain, '1', '', 2, '1'],
    [plain, 1, '', 2, '2'],
    [plain, '13', '', 12, '12'],
    [plain, '', '', 0, '0', `${low} 2.`],
    [{}, 'abc', '', 0, '0'],
    [{}, '1234', '', 1234, '1234'],
  ])('with %o parses "%s" (shown "%s") as %s, "%s"', (rules, typed, shown, value, displayValue, errorMessage) => {
    expect(readSliderValue(typed, rules, shown)).toEqual({ value, displayValue, errorMessage });
  });
});

describe('valueAt', () => {
  // Half of the range 950 is 4.75 steps of 100, rounded to 5, which gives 100 + 500 = 600. A share
  // of 1 gives 1050 although that isn't a whole number of steps. The 0.1 row needs the final
  // rounding, as 3 * 0.1 isn't exactly 0.3 in floating point.
  it.each<[number, SliderRules, number]>([
    [0.5, { minimumValue: 100, maximumValue: 1050, step: 100 }, 600],
    [1, { minimumValue: 100, maximumValue: 1050, step: 100 }, 1050],
    [-1, { minimumValue: 100, maximumValue: 1050, step: 100 }, 100],
    [0.333, { minimumValue: 0, maximumValue: 1, step: 0.1 }, 0.3],
    [0.5, { minimumValue: 0, maximumValue: 100, mode: 'percent' }, 50],
  ])('%s of %o is %s', (share, rules, value) => {
    expect(valueAt(share, rules)).toBe(value);
  });
});
