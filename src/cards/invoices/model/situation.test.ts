/*
 * Checks the order of invoices by brand, and the text and colour for several states around one due
 * date.
 */
import { expect, test } from 'vitest';
import { getBillIconColor, getStringBillSituation, sortedModality } from './situation';

const bill = (nomeModalidade: string, more = {}) => ({
  nomeModalidade,
  codigoEstadoFatura: 'ABERTA',
  dataVencimentoFatura: '07/05/2026',
  ...more,
});

test('invoices are sorted by brand, and if a name contains two brands the later one counts', () => {
  const faturas = [
    bill('visa'),
    bill('VISA AMEX'),
    bill('MASTERCARD'),
    bill('Marcado', { marcaBandeira: '2' }),
    bill('ELO Mais'),
  ];
  // `visa` stays without a mark because brands are matched in capitals, and `Marcado` keeps the
  // mark it came with.
  expect(sortedModality({ faturas }).faturas.map((each) => [each.nomeModalidade, each.marcaBandeira])).toEqual([
    ['ELO Mais', '1'],
    ['Marcado', '2'],
    ['MASTERCARD', '3'],
    ['VISA AMEX', '4'],
    ['visa', undefined],
  ]);
});

test.each([
  ['VENCIDA', 6, 'Fatura vencida', 'billVencida'],
  ['VENCIDA', 7, 'Venceu há 0 dias', 'billVencida'],
  ['VENCIDA', 8, 'Venceu há 1 dia', 'billVencida'],
  ['VENCIDA', 10, 'Venceu há 3 dias', 'billVencida'],
  ['ABERTA', 1, 'Vence dia 07', 'billAberta'],
  ['FUTURA', 1, ' ', 'billAberta'],
  ['PGTO ABAIXO MIN', 1, 'Fatura paga abaixo do mínimo', 'billVencida'],
  ['PGTO PARCIAL', 1, 'Fatura paga parcialmente', 'billPaga'],
  ['PGTO TOTAL', 1, ' ', 'billDefault'],
])('an invoice in the state %s, due on the 7th, says on the %ith "%s"', (codigoEstadoFatura, day, text, colour) => {
  // Month 4 is May. Midnight on the 6th is a whole day too early, while 23:00 on the other days
  // shows that part of a day isn't counted: 3 days and 23 hours on the 10th give 3.
  expect(getStringBillSituation(bill('', { codigoEstadoFatura }), new Date(2026, 4, day, day === 6 ? 0 : 23))).toBe(text);
  expect(getBillIconColor(codigoEstadoFatura)).toBe(colour);
});
