import { expect, test } from 'vitest';
import { personOf, typedOf } from './search';

const ana = { nomS: 'Ana', codS: 7, codTipoS: 1 };
const farm = { nomS: 'Agro Ltda', codS: 8, codTipoS: 2 };

test.each([
  ['the first of the wanted kind', [farm, ana], 'cpf', { name: 'Ana', code: 7 }],
  ['nobody', [], 'cpf', null],
  ['an incomplete first one, whoever follows', [{ ...ana, codS: undefined }, ana], 'cpf', null],
  ['only the other kind: nothing is said of anybody', [farm], 'cpf', undefined],
] as const)('search finds %s', (_, clients, kind, person) => {
  expect(personOf([...clients], kind)).toEqual(person);
});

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
])('%o begins the search as %o', (known, typed) => expect(typedOf(known)).toEqual(typed));
