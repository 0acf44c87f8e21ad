import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { pickedOf, selectRun } from './choice/run';
import { accumulated, meansFor, newRepayment, paymentFigures, type Repayment } from './draft';
import { existenceOf } from './operations';

// The third instalment has been paid early.
const open = [1, 2, 4, 5].map((numeroParcela) => ({
  numeroParcela,
  valorParcelaOriginal: 100,
  valorParcelaAtualizado: [0, 100, 50.5, 0, 0.1, 0.2][numeroParcela],
  dataVencimentoParcela: `10.0${numeroParcela}.2027`,
}));
const draftOf = (known: Partial<Repayment>) => newRepayment({ numberOperation: '1', codeLine: 2997, ...known });

test.each([
  ['A', [2], [1, 2, 4], 15_060, '10.05.2027'],
  ['A', [2, 3, 1], [1], 10_000, '10.02.2027'],
  ['A', [1, 0], [], 0, undefined],
  ['A', [3], [1, 2, 4, 5], 15_080, undefined],
  ['D', [1], [4, 5], 30, '10.01.2027'],
  ['D', [2, 1], [5], 20, '10.01.2027'],
] as const)('sorted by %s, pressing the rows %j selects %j', (order, presses, numbers, amount, nextParcelDate) => {
  const picked = pickedOf(order, open, presses.reduce<number>(selectRun, 0));
  expect(picked.parcels.map(({ numeroParcela }) => numeroParcela)).toEqual(numbers);
  expect(picked).toMatchObject({ amount, nextParcelDate, parcelsToPay: 4 });
});

test.each([
  ['A', ['100.00', '150.50']],
  ['D', ['50.50', '150.50']],
] as const)('the totals depend on the order %s', (codeOrder, sums) => {
  expect(accumulated({ codeOrder, parcels: open.slice(0, 2) }).map((each) => each.valorAcumuladoParcela)).toEqual(sums);
});

const linear = { paymentTypeIndicator: 'linear', amount: Money.cents(5), parcelsToPay: 4, nextParcelDate: '10.01.2027' } as const;

test.each([
  [
    pickedOf('A', open, 2),
    'Valor da antecipação R$ 150,50|Parcelas antecipadas 2|Parcelas restantes 2|Próxima parcela 10/04/2027',
  ],
  [pickedOf('A', open, 4), 'Valor da antecipação R$ 150,80|Parcelas antecipadas 4|Parcelas restantes 0'],
  [
    { ...linear, originalParcelValue: 'R$ 9,00', newParcelValue: 'R$ 7,00' },
    'Valor da antecipação R$ 5,00|Valor da parcela atual R$ 9,00|Novo valor da parcela R$ 7,00|Parcelas restantes 4|Próxima parcela 10/01/2027',
  ],
])('the amounts of a payment, case %#', (known, rows) => {
  const figures = paymentFigures(draftOf(known), new Date(2027, 0, 3)).map(({ label, value }) => `${label} ${value}`);
  expect(figures.join('|')).toBe(`Data do pagamento 03/01/2027|${rows}`);
});

test('an instalment that is due has not been paid early', () => {
  const figures = paymentFigures(draftOf(pickedOf('A', open, 3)), new Date(2027, 1, 11)).map(
    ({ label, value }) => `${label} ${value}`,
  );
  expect(figures).toEqual(
    expect.arrayContaining([
      'Valor do pagamento R$ 150,60',
      'Vencidas neste pagamento 2',
      'Parcelas antecipadas 1',
      'Parcelas restantes 1',
    ]),
  );
});

test('whoever only pays the first of two late instalments reads that the other one is still late', () => {
  const figures = paymentFigures(draftOf(pickedOf('A', open, 1)), new Date(2027, 1, 15));
  expect(figures.at(-1)).toMatchObject({ label: 'Em atraso desde', value: '10/02/2027' });
});

test('the checkout only pays whole instalments', () => {
  const options = [1, 10, 4].map((codigoTipoAmortizacao) => ({ codigoTipoAmortizacao, textoComplemento: '' }));
  expect(meansFor(draftOf({}), options)).toEqual(options);
  expect(meansFor(draftOf(linear), options)).toEqual([options[0], options[2]]);
});

test("if the bank doesn't answer, there is no open slip", () => {
  expect(existenceOf({})).toEqual({ billExists: false, quantity: 0 });
});
