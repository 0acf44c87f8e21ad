/*
 * Checks which notice is picked from several months, and that missing tracking gives an empty
 * text.
 */
import { expect, it } from 'vitest';
import { deliveryNotice } from './tracking';

it('uses the last month with a delivery notice', () => {
  const month = (...notices: (string | undefined)[]) => ({
    eventosMes: notices.map((textoAvisoRecebimento) => ({ dataEvento: '', textoEvento: '', textoAvisoRecebimento })),
  });
  // The last month has no notice, so the second one counts, and there 'b' comes before 'c'.
  expect(deliveryNotice({ historicoEmbossamento: [month('a'), month(undefined, 'b', 'c'), month(undefined)] })).toBe('b');
  expect(deliveryNotice(null)).toBe('');
});
