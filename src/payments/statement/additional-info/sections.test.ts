/*
 * Checks how the bank's lines of limits, charges and rates are turned into text for the screen.
 */
import { expect, test } from 'vitest';
import { formatIofJuros, sectionsOf } from './sections';

// The sign and the letter C or D in the bank's value have no influence. Interest marked C still
// becomes negative, a limit marked D stays positive, and zero gets no sign.
test.each([
  ['Limite Contratado', '1.000,00 C', '1.000,00'],
  ['Limite Disponível', '-1.000,00 D', '1.000,00'],
  ['  - Limite Utilizado', '1.234.567,89 D', '− 1.234.567,89'],
  ['Juros', '12,34 C', '− 12,34'],
  ['IOF', '0,00 D', '0,00'],
])('"%s" of %s is shown as %s', (texto, valor, shown) => {
  expect(formatIofJuros({ texto, valor })).toBe(shown);
});

// The rates arrive in a different order from the one expected here, so the order of display is
// fixed by the code.
test('amounts come first, followed by the four rates of each contract', () => {
  const sections = sectionsOf({
    outrosValores: [{ texto: '  - Limite Utilizado', valor: '250,10 D' }],
    chequeEspecial: [{ cetAnual: '162,07', cetMensal: '8,36', iofAdicional: '0,38', iofDiario: '0,0082' }],
  });
  expect(sections.map(({ details }) => details.map(({ label, value }) => `${label}: ${value}`))).toEqual([
    ['Limite Utilizado: − R$ 250,10'],
    [
      'Tributos diários: 0,0082%',
      'Tributos adicionais: 0,38%',
      'Custo efetivo total ao mês: 8,36%',
      'Custo efetivo total ao ano: 162,07%',
    ],
  ]);
  expect(sectionsOf(undefined)).toEqual([]);
});
