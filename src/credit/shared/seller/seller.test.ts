import { expect, test } from 'vitest';
import { readSellerForm } from './seller';

test("a seller's form requires the CPF and the bank's number, or says what is missing", () => {
  const form = { bank: { valor: '033', texto: 'Outro' }, kovpickerAgency: '0318', kovpickerAccount: '771204' };
  expect(readSellerForm({ ...form, kovpickerCpf: '529.982.247-25', kovpickerCnpj: '45723174000110' })).toMatchObject({
    agency: '0318',
    account: '77120-4',
    document: '52998224725',
    bankCode: 33,
  });
  expect(readSellerForm(form)).toMatch(/CPF ou o CNPJ/);
  expect(readSellerForm({ ...form, kovpickerAccount: '--', kovpickerCnpj: '45723174000110' })).toMatch(/a conta/);
});
