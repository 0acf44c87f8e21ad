/*
 * Checks how recipients from earlier payments, favourites, typed accounts, directory answers and
 * phone contacts become payees, and when a known one must be refused. Cases without a look-up
 * compare plain conversions. The others start a sandbox with prepared answers, log in and then run
 * the real look-up, since the queries go to that sandbox. The prepared answers imitate how loosely
 * servers write documents: as numbers without leading zeros, masked, empty or missing.
 */
import { beforeEach, describe, expect, it, test } from 'vitest';
import { mainBanks } from '@/journeys/bank-account';
import { fetchClientData } from '@/journeys/bank-account/operations';
import { answer, startSandbox } from '@/sandbox';
import { resolveAccount } from './account/resolveAccount';
import { directoryKey, keysOf } from './contacts/contact-keys';
import { findAgain, OwnerChanged } from './known/findAgain';
import { describeWay, payeeOfFavourite, payeeOfRecent } from './known/known';
import { directory, fetchClientName } from './operations';
import { describeDocument, payeeOfKey } from './payee';
import { NOBODY } from './resolveKey';

describe('a previous recipient', () => {
  // The answer contains documents as numbers, without leading zeros.
  const byKey = payeeOfRecent({ nomeCliente: 'ANA SÁ', identificadorBacen: '+5561988123344', cpfCnpj: 191, tipoPessoa: 1 });
  // The variation '0' means that there is none, so this is a current account and is described with
  // "Cc". The same account with '51' is a savings account, and the variation is added to its
  // number.
  const byAccount = payeeOfRecent({
    nomeCliente: 'ANA SÁ',
    agencia: '318',
    conta: '77120-4',
    variacaoPoupanca: '0',
    cpfCnpj: 191,
    tipoPessoa: 1,
  });

  it('is identified by key or account', () => {
    const savings = payeeOfRecent({ nomeCliente: 'ANA SÁ', agencia: '318', conta: '77120-4', variacaoPoupanca: '51' });
    expect([byKey, byAccount, savings].map(describeWay)).toEqual([
      'Chave: (61) 98812-3344',
      'Ag: 318 • Cc: 77120-4',
      'Ag: 318 • Poupança: 77120-4 51',
    ]);
  });

  // The last column is the expected refusal, and undefined means that the recipient is found. An
  // empty document is harmless as long as there is a name, but 0 is a statement that nobody owns
  // the key: `payeeOfKey` then returns undefined and the look-up throws NOBODY. With only a token,
  // the former name fills the gap.
  it.each<[string, object, string | typeof OwnerChanged | undefined]>([
    ['is still the owner', { cpfCnpjRecebedor: '00000000191' }, undefined],
    ['can be identified without a document', { nomeTitular: 'ANA SÁ' }, undefined],
    ['can be identified with an empty document', { nomeTitular: 'ANA SÁ', cpfCnpjRecebedor: '' }, undefined],
    ['keeps the former name if the directory only knows the key', { tokenPgr: 't' }, undefined],
    ['no longer has the key, which belongs to someone else', { cpfCnpjRecebedor: 272 }, OwnerChanged],
    ['has deleted the key', { cpfCnpjRecebedor: 0 }, NOBODY],
  ])('%s', async (_, entry, problem) => {
    // Each variant of the directory query gets the same answer, so the result doesn't depend on
    // which one `addressFor` picks.
    const answers = Object.values(directory).map((query) => answer(query, () => entry));
    await startSandbox({ answers }).logIn('marina');
    const found = findAgain(byKey);
    // `toThrow` compares a class with the error's type, but a string with its message. This is why
    // the table can hold both OwnerChanged and NOBODY.
    if (problem) await expect(found).rejects.toThrow(problem);
    else expect((await found).payee).toMatchObject({ name: 'Ana Sá', key: '+5561988123344' });
  });

  // A masked document can only be compared by its visible digits: 529.982.247-25 fits
  // ***.982.247-**, but not ***.482.917-**. An answer with nothing but the name is refused here,
  // although it is enough for the recent recipient above.
  test.each([
    [{ cpfCnpjRecebedorMascarado: '***.982.247-**' }, true],
    [{ cpfCnpjRecebedorMascarado: '***.482.917-**' }, false],
    [{ cpfCnpjRecebedorMascarado: '38.166.000/0001-05' }, false],
    [{}, false],
    [{ cpfCnpjRecebedor: 52998224725 }, true],
  ])('the key of a favourite still belongs to the same person if the directory answers %j: %s', async (entry, isSame) => {
    // The name is the same in each case, so only the document can make the difference.
    const answers = Object.values(directory).map((query) => answer(query, () => ({ nomeTitular: 'ANA SÁ', ...entry })));
    await startSandbox({ answers }).logIn('marina');
    const favourite = payeeOfFavourite({
      codigoSequencial: 1,
      nomePessoaPreferida: 'ANA SÁ',
      codigoTipoPessoaPreferida: 1,
      codigoIdentificadorBancoCentral: 'ana@exemplo.com.br',
      codigoTipoChavePreferida: 3,
      numeroIdentificadorPessoaPreferida: 52998224725,
    });
    const found = findAgain(favourite, { isFavourite: true });
    if (isSame) expect((await found).payee.name).toBe('Ana Sá');
    else await expect(found).rejects.toThrow(OwnerChanged);
  });

  // The answer has no person type, so `personFrom` has only the number to go by, and its eleven
  // digits are as many as a CPF has. As a CNPJ the same number is 00038166000105. The comparison
  // has to survive these different lengths, or the company would be taken for a new owner.
  it('is the same company, although a number without leading zeros looks like that of a person', async () => {
    const answers = Object.values(directory).map((query) => answer(query, () => ({ cpfCnpjRecebedor: 38166000105 })));
    await startSandbox({ answers }).logIn('marina');
    const company = { nomeCliente: 'LOJA', identificadorBacen: 'loja@exemplo.com.br', cpfCnpj: 38166000105, tipoPessoa: 2 };
    expect((await findAgain(payeeOfRecent(company))).payee.name).toBe('Loja');
  });

  // This favourite has no key, so the register is asked for the name behind the document. Capitals
  // don't count: PADARIA DA ANA is still Padaria da Ana, and the payee keeps the favourite's
  // spelling. Another name means another owner.
  test('a favourite account still belongs to the same person, even if the name has different letters', async () => {
    const favourite = (nomePessoaPreferida: string) =>
      payeeOfFavourite({
        codigoSequencial: 1,
        nomePessoaPreferida,
        codigoTipoPessoaPreferida: 2,
        numeroIdentificadorPessoaPreferida: 191,
      });
    const asked: string[] = [];
    const register = answer(fetchClientName, ({ body }) => {
      asked.push(body.cpfCnpj);
      return { nomeReceita: 'PADARIA DA ANA' };
    });
    await startSandbox({ answers: [register] }).logIn('marina');
    expect((await findAgain(favourite('Padaria da Ana'), { isFavourite: true })).payee.name).toBe('Padaria da Ana');
    await expect(findAgain(favourite('Padaria do Zé'), { isFavourite: true })).rejects.toThrow(OwnerChanged);
    // 191 belongs to a company here (type 2), so it must be filled up to the fourteen digits of a
    // CNPJ before the register is asked.
    expect(asked[0]).toBe('00000000000191');
  });
});

// Fourteen digits reveal a company by themselves, but 191 could be either. The person type decides
// if there is one, even as the text '2'. Otherwise the mask is preferred to the bare number, so
// 191 becomes 00.000.000/0001-91 with a company's mask and 000.000.001-91, shown masked, with a
// person's.
test.each([
  [{ cpfCnpjRecebedor: 11222333000181 }, 'CNPJ 11.222.333/0001-81'],
  [{ cpfCnpjRecebedor: 191, cpfCnpjRecebedorMascarado: '00.000.000/0001-91' }, 'CNPJ 00.000.000/0001-91'],
  [{ cpfCnpjRecebedor: 191, cpfCnpjRecebedorMascarado: '***.000.001-**' }, 'CPF •••.000.001-••'],
  [{ cpfCnpjRecebedor: 191, codigoTipoPessoa: '2' as never }, 'CNPJ 00.000.000/0001-91'],
])('the owner %j is recognised as a person or company, even if the directory only tells the document', (entry, shown) => {
  const payee = payeeOfKey('loja@exemplo.com.br', { nomeTitular: 'LOJA', ...entry });
  expect(payee && describeDocument(payee)).toBe(shown);
});

describe('a typed account', () => {
  const [kovara, caixa] = mainBanks[0].opcoes as any[];
  let asked: object[];
  beforeEach(async () => {
    // A fresh list for each test, because the tests compare the whole list.
    asked = [];
    // Both queries write to the same list, so it shows which of them was used and that the other
    // wasn't.
    const holder = answer(fetchClientData, ({ body }) => {
      asked.push(body);
      return { nomeTitular: 'MARINA ALVES', numeroCpfCnpj: 191, pj: false };
    });
    const register = answer(fetchClientName, ({ body }) => {
      asked.push(body);
      // The register knows only documents that start with 1. 11222333000181 therefore has a name,
      // while 52998224725 gets an empty answer and leads to the refusal below.
      return body.cpfCnpj.startsWith('1') ? { nomeReceita: 'LOJA' } : {};
    });
    await startSandbox({ answers: [holder, register] }).logIn('marina');
  });

  const values = { banco: kovara, tipoConta: '1', agencia: '3021-X', conta: '12009-X' };
  // The columns after the title are what was typed, the one query expected, and the account to be
  // paid. In the second case 1234 and 45678 come from the customer's account here: they only serve
  // the look-up and must not replace the typed account.
  test.each([
    [
      'at this bank is looked up without its check digits',
      values,
      { agencia: '3021', contaSemDV: '12009' },
      { branch: '3021', number: '12009-X' },
    ],
    [
      "of the customer's own at another bank is looked up with the one here, and paid as typed",
      { ...values, banco: caixa, agencia: '0318', sameOwnershipAccount: true },
      { agencia: '1234', contaSemDV: '45678' },
      { branch: '0318', number: '12009-X' },
    ],
    [
      'at another bank is looked up with the document',
      { ...values, banco: caixa, agencia: '0318', cnpjCpf: '11.222.333/0001-81' },
      { cpfCnpj: '11222333000181', tipoPessoaConsultada: 2, pjLogado: false },
      { branch: '0318', number: '12009-X' },
    ],
  ])('%s', async (_, typed, query, account) => {
    expect((await resolveAccount(typed)).account).toMatchObject(account);
    // Comparing the whole list also proves that there was no second query.
    expect(asked).toEqual([query]);
  });

  it('is refused if nobody has it', async () => {
    const typed = { ...values, banco: caixa, cnpjCpf: '529.982.247-25' };
    await expect(resolveAccount(typed)).rejects.toThrow(/^Não foi possível encontrar uma conta válida/);
  });
});

test("a contact's phone numbers and e-mail addresses that can be keys are offered once", () => {
  // The first two are the same number, with a country code and with a trunk zero, and are offered
  // once. The landline and the short code *94 are dropped.
  const brazilian = ['+55 61 98812-3344', '061 98812 3344', '55 61 99777-1020', '+55 98145-2210', '(61) 3322-1100', '*94'];
  const numbers = [...brazilian, '+351 912 345 678'];
  const contact = {
    id: '1',
    phoneNumbers: numbers.map((number) => ({ number })),
    emailAddresses: [{ email: 'a@b' }, { email: 'Ana@b.com' }],
  };
  expect(keysOf(contact).map((key) => [key.label, directoryKey(key)])).toEqual([
    ['(61) 98812-3344', '+5561988123344'],
    ['(61) 99777-1020', '+5561997771020'],
    ['98145-2210', undefined],
    ['+351 912 345 678', '+351912345678'],
    ['a@b', undefined],
    ['Ana@b.com', 'ana@b.com'],
  ]);
});
