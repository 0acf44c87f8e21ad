/*
 * Checks how the seller's form is turned into an account, and which accounts the sandbox accepts
 * as the seller's.
 */
import { expect, test } from 'vitest';
import { OWN_BANK } from '@/core/text';
import { startSandbox } from '@/sandbox';
import { reachesSeller } from './sandbox';
import { readSellerForm } from './seller';

test("a seller's form requires the CPF and the bank's number, or says what is missing", () => {
  const form = { bank: { valor: '033', texto: 'Outro' }, kovpickerAgency: '0318', kovpickerAccount: '771204' };
  // With both documents filled in, the CPF wins. Its punctuation is removed, "033" becomes the
  // number 33, and "771204" gets its hyphen as "77120-4".
  expect(readSellerForm({ ...form, kovpickerCpf: '529.982.247-25', kovpickerCnpj: '45723174000110' })).toMatchObject({
    agency: '0318',
    account: '77120-4',
    document: '52998224725',
    bankCode: 33,
  });
  expect(readSellerForm(form)).toMatch(/CPF ou o CNPJ/);
  expect(readSellerForm({ ...form, kovpickerAccount: '--', kovpickerCnpj: '45723174000110' })).toMatch(/a conta/);
});

test("nobody is lent money that wouldn't reach the seller", () => {
  const { bank } = startSandbox();
  const [{ mainHolder: bakery, accounts }, { mainHolder: person }] = [bank.customers.aurora, bank.customers.bento];
  const [{ branch: agency, number: account }] = accounts;
  const seller = { bankCode: Number(OWN_BANK.code), agency, account, document: bakery.document };
  // Accepted although the account is made up, since for other banks only the branch is checked.
  const elsewhere = { ...seller, bankCode: 341, account: '77120-4' };
  // Another account number, somebody else's document, and the branch that is refused before the
  // bank is even looked at.
  const wrong = [
    { ...seller, account: '80321-9' },
    { ...seller, document: person.document },
    { ...elsewhere, agency: '9999' },
  ];
  expect([seller, elsewhere, ...wrong].map((each) => reachesSeller(bank, each))).toEqual([true, true, false, false, false]);
});
