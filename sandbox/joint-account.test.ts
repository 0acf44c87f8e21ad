import { expect, test } from 'vitest';
import { getBasicData } from '@/credit/contracting/back-end/operations';
import { dadosCliente } from '@/insurance/bonds/operations';
import { getClientTaxNumber } from '@/insurance/central/operations';
import { getClientDetais } from '@/insurance/dental/operations';
import { getUserDocument } from '@/payments/dda/membership/operations';
import { startSandbox } from '@/sandbox';

test('the second holder of a joint account has her own name and document everywhere, also in what she signs', async () => {
  const { bank, logIn } = startSandbox();
  const { bento } = bank.customers;
  const [, clara] = bento.users;
  await logIn('bento', 2);
  const documents = [
    (await getBasicData({ codigoCliente: 0 })).cpfCgc,
    (await dadosCliente()).numeroCpfCadastroNacPessoasJuridicasCliente,
    await getClientTaxNumber({ key: clara.mci }),
    (await getClientDetais()).numeroCpfCliente,
    (await getUserDocument()).numeroCpfCnpj,
  ];
  expect(documents.map(String)).toEqual(documents.map(() => clara.cpf));

  const loan = () => bank.lend({ owner: bento, line: { code: 1, name: 'Teste' }, amount: 1000, count: 2, monthlyRate: 1 });
  expect(bank.actAs(clara, loan).holder.name).toBe(clara.name);
  expect(bank.actAs(bank.customers.marina.users[0], loan).holder.name).toBe(bento.users[0].name);
});
