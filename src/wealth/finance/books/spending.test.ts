import { expect, test } from 'vitest';
import { startSandbox } from '@/sandbox';
import { linesIn, spentAmong } from './sandbox';
import { dayOf } from './sources/sandbox';

test('a large refund of one payment does not hide what the customer has spent on other things', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const [from] = marina.accounts;
  const words = { counterpart: 'Amy Whitfield', description: 'Remessa ao exterior' };
  bank.move({ from, amount: 30_000, description: 'Apartamento na planta', counterpart: 'Construtora' });
  bank.move({ from, amount: 2_000, description: 'Pix enviado', counterpart: 'Maria' });
  const refund = { description: 'Devolução de remessa ao exterior', meaning: 'refund', refundOf: words.description } as const;
  bank.move({ ...words, ...refund, to: from, amount: 900_000 });
  const today = dayOf(bank.clock.now());
  const lines = linesIn({ customer: marina, bank }, { dataInicio: today, dataFim: today });
  const spent = spentAmong(lines).map(({ amount }) => amount);
  expect(spent).toEqual(expect.arrayContaining([-30_000, -2_000]));
  expect(spent).not.toContain(900_000);
});
