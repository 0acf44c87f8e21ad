/*
 * Checks the rules for the occupation draft without a screen: the nature that follows from a
 * profession, and the first choice that is missing for a product.
 */
import { expect, test } from 'vitest';
import { NO_OCCUPATION_YET, occupationError, withProfession } from './occupation';

test("a student's occupation type is sent with the profession", () => {
  const student = withProfession(NO_OCCUPATION_YET, '179');
  expect([student, withProfession(student, '200'), withProfession(student, '106')].map(({ nature }) => nature)).toEqual([
    '12',
    '12',
    '',
  ]);
});

// Only the first word of each message is compared. Nature 1 needs an employer for product 2, even
// when the product arrives as text, but not for product 19.
test.each([
  [{}, 2, 'Profissão'],
  [{ profession: '106' }, 2, 'Natureza'],
  [{ profession: '106', nature: '1' }, '2', 'Tipo'],
  [{ profession: '106', nature: '8', natureName: 'Trabalhador autônomo' }, 3, 'Cargo'],
  [{ profession: '106', nature: '9', natureName: 'Aposentado' }, 2, undefined],
  [{ profession: '106', nature: '1' }, 19, undefined],
  [{ profession: '179', nature: '12' }, 2, undefined],
])('the occupation %o for product %s is missing: %s', (given, product, expected) => {
  expect(occupationError({ ...NO_OCCUPATION_YET, ...given }, product)?.split(' ')[0]).toBe(expected);
});
