/*
 * Pastes awkward texts into the masks and checks that nothing foreign stays and that formatting
 * the result again changes nothing. The amounts get tests of their own, because the same
 * characters can be a paste or the result of a key, and only the text shown before tells which.
 * The last cases protect phone and account numbers from being cut to a different number.
 */
import { Platform } from 'react-native';
import { describe, expect, it, vi } from 'vitest';
import { DefaultMasks, type FieldType, maskFor } from '.';

/**
 * Includes signs with a meaning in regular expressions and replacement texts, and Arabic digits,
 * which \d doesn't match.
 */
const PASTED = ['abc', ' \t\n ', '-50', '1e21', '$&(.*)+[\\', '  529 982 247 25\n', '(61) 9 9999-8888 😀', '0'.repeat(60), '٣٤٥'];

type Write = (text: string, shown?: string) => string;
const classic: FieldType[] = [
  'money',
  'decimal',
  'only-numbers',
  'cpf',
  'cnpj',
  'cpfcnpj',
  'phone',
  'password6',
  'conta',
  'agencia',
];
const fields: [string, Write][] = [
  ...classic.map((type): [string, Write] => [`classic ${type}`, (...texts) => maskFor(type).format(...texts)]),
  ...Object.entries(DefaultMasks).map(([name, Mask]): [string, Write] => [name, (...texts) => new Mask().getValue(...texts)]),
];

describe('text pasted into a masked field', () => {
  // The email mask is left out because it accepts letters.
  it.each(fields.filter(([name]) => name !== 'email'))('is reduced to what the field accepts: %s', (_, write) => {
    for (const text of PASTED) {
      const shown = write(text, '');
      expect(shown, text).toMatch(/^(R\$ )?[\d.,/() -]*$/);
      // Passes the same text as new and as shown, which is what happens when nothing was typed.
      expect(write(shown, shown), 'what is shown stays as it is').toBe(shown);
    }
  });

  // "R$ 50" is an amount in full, but "1234" in an empty field counts as keys and becomes 12,34. A
  // text with two amounts is ambiguous, so the field keeps 91,23.
  it.each([
    ['R$ 50', '', '50,00'],
    ['1.234,5', '0,01', '1.234,50'],
    ['- 1.234,56 ', '', '1.234,56'],
    ['Pix de 50 reais.', '', '50,00'],
    ['R$ 50', '91,23', '50,00'],
    ['Pague R$ 1 250,90 até 10/12', '', '1.250,90'],
    ['Entre 50 e 100', '91,23', '91,23'],
    ['1234', '', '12,34'],
    // Deleting the comma must not be mistaken for a paste.
    ['1234', '12,34', '12,34'],
    ['12,3', '12,34', '1,23'],
  ])('"%s" replacing "%s" becomes the amount %s', (text, shown, amount) => {
    expect(maskFor('decimal').format(text, shown)).toBe(amount);
  });

  it.each([
    ['typed', '', '50000', '500,00'],
    ['added', '0,05', '000', '50,00'],
    ['deleted', '1.234,56', '<<<<', '1,23'],
    ['deleted, then typed', '1.234,56', '<<<<<9', '1,29'],
  ])('is told apart from keys that are %s before a phone has shown the formatted amount', (_, start, keys, amount) => {
    vi.spyOn(Platform, 'OS', 'get').mockReturnValue('android');
    let [inField, shown] = [start, start];
    for (const key of keys) {
      // The field keeps its unformatted text while the mask is already ahead. Three zeros after
      // "0,05" make "0,05000", whose digits give 50,00.
      inField = key === '<' ? inField.slice(0, -1) : inField + key;
      shown = maskFor('decimal').format(inField, shown);
    }
    expect(shown).toBe(amount);
    const pasted = [
      ['R$ 50', '5,00'],
      ['1.500', '150,00'],
      ['1.500', '150,00'],
    ].map(([text, before]) => maskFor('decimal').format(text, before));
    // "1.500" over "150,00" must be fifteen hundred and not the digits 15,00, and pasting it a
    // second time must give the same.
    expect(pasted).toEqual(['50,00', '1.500,00', '1.500,00']);
    vi.restoreAllMocks();
  });

  it("can't replace a phone number with the first digits of a foreign one", () => {
    // The plus sign without 55 marks a foreign number, for which the mask formats the previously
    // shown text again. An empty field stays empty.
    expect(maskFor('phone').format('+54 9 11 2345-6789', '(61) 99999-8888')).toBe('(61) 99999-8888');
    expect(maskFor('phone').format('+54 9 11 2345-6789', '')).toBe('');
  });

  it('keeps the X of an account number pasted with a space after it', () => {
    // The letter is recognised only at the very end, so the space has to be removed first.
    expect(maskFor('conta').format('58120-X ')).toBe('58120-X');
  });
});
