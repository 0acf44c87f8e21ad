/*
 * Checks the masks of maskFor in both directions, from typed or pasted text to the shown one and
 * from there to the raw value, along with their error texts. Typing and pasting are tested apart,
 * because typing feeds a mask its own output again and again, while a paste arrives in one call.
 * The last block covers the limits on values, whose messages are written in the format of the
 * field.
 */
import { describe, expect, it } from 'vitest';
import { boundsError, type FieldType, type MaskOptions, maskFor } from '.';

/** Types the text character by character, as a customer does. */
const type = (text: string, field: FieldType, options?: MaskOptions) => {
  const mask = maskFor(field, options);
  // Each step formats the previous result plus one character, so the inserted separators must be
  // read back correctly: "529" and "9" give "529.9", and the next digit is added to that.
  return [...text].reduce((shown, sign) => mask.format(shown + sign), '');
};

describe('maskFor', () => {
  // The columns are field, typed text, shown text, raw value and options. The raw value of an
  // amount has a point before its decimals, whatever separators are shown: both "R$ 1.234,56" and
  // "USD 1,234.56" give "1234.56".
  it.each<[FieldType, string, string, string, MaskOptions?]>([
    ['money', '1', 'R$ 0,01', '0.01'],
    ['money', '123456', 'R$ 1.234,56', '1234.56'],
    ['money', '123456', 'USD 1,234.56', '1234.56', { unit: 'USD ', separator: '.', delimiter: ',' }],
    ['money', '12345', 'R$ 12.345', '12345', { precision: 0 }],
    ['money', '0', 'R$ 0,00', '0.00'],
    ['decimal', '1234567', '1.234,567', '1234.567', { precision: 3 }],
    ['only-numbers', '12a3', '123', '123'],
    ['no-mask', 'Olá, 1!', 'Olá, 1!', 'Olá, 1!'],
    ['cpf', '52998224725', '529.982.247-25', '52998224725'],
    ['cnpj', '11222333000181', '11.222.333/0001-81', '11222333000181'],
    ['cpfcnpj', '52998224725', '529.982.247-25', '52998224725'],
    ['cpfcnpj', '11222333000181', '11.222.333/0001-81', '11222333000181'],
    ['cel-phone', '61999998888', '(61) 99999-8888', '61999998888'],
    ['phone', '6133334444', '(61) 3333-4444', '6133334444'],
    ['phone', '999998888', '99999-8888', '999998888', { withDDD: false, only9Digits: true }],
    ['password', '123456789', '12345678', '12345678'],
    ['password6', '12ab3456', '123456', '123456'],
    ['textpassword', 'ab!12CDef9', 'ab12CDef', 'ab12CDef'],
    ['conta', '581209', '58120-9', '581209'],
    ['conta', '58120x', '58120-X', '58120X'],
    ['conta', '12880001234567891234', '1288000123456789123-4', '12880001234567891234'],
    ['agencia', '34762', '3476-2', '34762'],
  ])('%s: typing "%s" shows "%s"', (field, typed, shown, raw, options) => {
    expect(type(typed, field, options)).toBe(shown);
    // Reads the shown text and not the typed one, as the field holds only the former.
    expect(maskFor(field, options).raw(shown)).toBe(raw);
  });

  // Pasted texts bring labels, country codes and names along. "5591987654321" has thirteen digits,
  // so its 55 is the country code and 91 the area code. "+55 061" loses first the 55 and then the
  // zero. In "58120-9 Marina" the final letter belongs to a word, so it isn't taken for a check
  // digit.
  it.each<[FieldType, string, string]>([
    ['cpf', 'CPF: 529.982.247-25 ', '529.982.247-25'],
    ['cpf', '529982247259999', '529.982.247-25'],
    ['cel-phone', '+55 (61) 99999-8888', '(61) 99999-8888'],
    ['cel-phone', '061 99999-8888', '(61) 99999-8888'],
    ['cel-phone', '+55 061 99999-8888', '(61) 99999-8888'],
    ['cel-phone', '5591987654321', '(91) 98765-4321'],
    ['conta', '58120-X.', '58120-X'],
    ['conta', '58120-p', '58120-P'],
    ['conta', '58120-9 Marina', '58120-9'],
    ['money', 'R$ 1.234,56', 'R$ 1.234,56'],
    ['money', 'abc', ''],
    ['money', '9'.repeat(40), 'R$ 9.999.999.999.999,99'],
    ['email', ' ana@kov.com.br ', 'ana@kov.com.br'],
  ])('%s: pasting "%s" shows "%s"', (field, pasted, shown) => {
    expect(maskFor(field).format(pasted)).toBe(shown);
  });

  // Backspace removes the last character shown. If a mask put a separator back at the end, that
  // key would delete it again and again and the field could never be emptied.
  it('lets every character be deleted, until the field is empty', () => {
    for (const field of ['money', 'cpf', 'cnpj', 'cel-phone', 'conta', 'agencia', 'password6'] as const) {
      const mask = maskFor(field);
      let shown = mask.format('12345678901234');
      // The count ends the loop when a mask gets stuck, so that the test fails rather than hangs.
      for (let deleted = 0; shown !== '' && deleted < 30; deleted += 1) shown = mask.format(shown.slice(0, -1));
      expect(shown, field).toBe('');
    }
  });

  // An empty text is valid. "(13) 05555-0199" has enough digits, but a number with nine digits
  // after the area code must start with a 9.
  it.each<[FieldType, string, boolean]>([
    ['cpf', '529.982.247-25', true],
    ['cpf', '529.982.247-26', false],
    ['cpf', '529.982', false],
    ['cnpj', '11.222.333/0001-81', true],
    ['cnpj', '11.222.333/0001-80', false],
    ['cpfcnpj', '11.222.333/0001-81', true],
    ['cel-phone', '(61) 9999', false],
    ['cel-phone', '(61) 3333-4444', true],
    ['cel-phone', '(13) 05555-0199', false],
    ['conta', '58120-X', true],
    ['conta', '58120-P', false],
    ['email', 'ana@kov', false],
    ['email', 'ana@kov.com.br', true],
    ['email', 'ANA+1@kov.technology', true],
    ['email', 'ana@kov.com.', false],
    ['password', '1234567', false],
    ['cpf', '', true],
  ])('%s "%s" is valid: %s', (field, text, valid) => {
    expect(maskFor(field).error(text) === '').toBe(valid);
  });
});

describe('boundsError', () => {
  // The limits themselves are allowed, and an empty text or a CPF isn't measured at all. With
  // "no-mask", a minimum of 0 sets no limit as a number but does as the text "0". A maximum of 0
  // counts for money. Without a type, the limit is written as "100.00".
  it.each([
    ['R$ 9,99', { type: 'money', minValue: 10 }, 'O valor deve ser no mínimo R$ 10,00.'],
    ['R$ 10,01', { type: 'money', maxValue: 10 }, 'O valor deve ser no máximo R$ 10,00.'],
    ['R$ 5,00', { type: 'money', minValue: 10, maxValue: 20 }, 'O valor deve estar entre R$ 10,00 e R$ 20,00.'],
    ['R$ 10,00', { type: 'money', minValue: 10, maxValue: 10 }, ''],
    ['R$ 0,01', { type: 'money', maxValue: 0 }, 'O valor deve ser no máximo R$ 0,00.'],
    ['-1', { type: 'no-mask', minValue: 0 }, ''],
    ['-1', { type: 'no-mask', minValue: '0' }, 'O valor deve ser no mínimo 0.'],
    ['101', { type: 'only-numbers', maxValue: 100 }, 'O valor deve ser no máximo 100.'],
    ['abc', { maxValue: 100 }, 'O valor deve ser no máximo 100.00.'],
    ['529.982.247-25', { type: 'cpf', maxValue: 1 }, ''],
    ['', { type: 'money', minValue: 10 }, ''],
  ] as const)('"%s" with %o: "%s"', (text, bounds, message) => {
    expect(boundsError(text, bounds)).toBe(message);
  });
});
