/*
 * Checks how a search answer becomes a person, `null` or undefined, and how a known document fills
 * the search field.
 */
import { expect, test } from 'vitest';
import { personOf, typedOf } from './search';

const ana = { nomS: 'Ana', codS: 7, codTipoS: 1 };
const farm = { nomS: 'Agro Ltda', codS: 8, codTipoS: 2 };

// `as const` makes the lists readonly, hence the copy passed to `personOf`.
test.each([
  ['the first person of the right kind', [farm, ana], 'cpf', { name: 'Ana', code: 7 }],
  ['nobody', [], 'cpf', null],
  ['the first person, even if their data is incomplete', [{ ...ana, codS: undefined }, ana], 'cpf', null],
  ['nobody if there is only the other kind', [farm], 'cpf', undefined],
  ["nobody in place of a person without a customer's number", [farm, { ...ana, codS: undefined }], 'cpf', undefined],
] as const)('the search finds %s', (_, clients, kind, person) => {
  expect(personOf([...clients], kind)).toEqual(person);
});

// The bank's 1234567 gets four zeros as a CPF and seven as a CNPJ.
test.each([
  [
    { typeDocument: 1, cpfOrCnpj: 1234567 },
    { kind: 'cpf', typed: '00001234567' },
  ],
  [
    { typeDocument: 2, cpfOrCnpj: 1234567 },
    { kind: 'cnpj', typed: '00000001234567' },
  ],
  [{ cpfOrCnpj: 1234567 }, { kind: 'cpf', typed: '' }],
])('%o starts the search with %o', (known, typed) => expect(typedOf(known)).toEqual(typed));
