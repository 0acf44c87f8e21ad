/*
 * Checks the rules for Pix keys where a mistake would be easy to miss: deadlines, check digits,
 * phone numbers, paging, grouping, names and history. Pure functions are called directly with
 * small records from the helpers, while the other tests start a sandbox, log a customer in where
 * the app sends requests, and replace single answers to provoke rare responses. Each sandbox is
 * created inside its test, so accounts opened or answers replaced there don't carry over to
 * another sandbox. The last two tests work on the simulated bank itself and depend on when its key
 * directory is first read.
 */
import { expect, it, test } from 'vitest';
import { calculateModElevenDigit } from '@/core/text/account-number';
import { answer, type Customer, openAccount, openings, startSandbox } from '@/sandbox';
import { mountAccountAndAgencyLabel, requestAccountList, setAccountData } from './accounts';
import { defineHistoric } from './detail/history';
import { loadKeyData } from './detail/loadKeyData';
import { activeKeysOf } from './directory/sandbox';
import { createKeySectionListPF, keysIn } from './list/sections';
import { defineClientListName, defineSelectedNameClient } from './name/names';
import { getSavingAccounts, type KeyPage, type KeyRecord, listClientKeys, phoneListRequest } from './operations';
import { requestKeyList } from './queries';
import { createPhoneKeyItem, parsePhoneToE164Format } from './register/items';
import { requestSuggestionKeys } from './register/suggestions';
import { accountOf } from './sandbox';
import { STATUS_NAME } from './states';
import { defineRemainderTimeText } from './status';

/**
 * `more` is spread last, so it can add fields and also override the text or the state.
 */
const key = (text: string, state: number = STATUS_NAME.ACTIVE, more: KeyRecord = {}): KeyRecord => ({
  codigoIdentificadorUnicoContaBancoCentralBrasil: text,
  codigoEstadoAtualContaTransacaoNegocio: state,
  ...more,
});
/**
 * Joins without a separator, because the tests use one letter per key: "ca" then shows in one
 * comparison which keys are there and in which order.
 */
const textsOf = (keys: KeyRecord[]) => keys.map((each) => each.codigoIdentificadorUnicoContaBancoCentralBrasil).join('');

// Each unit is rounded down after adding 1/24 of its length. 53 hours are 3180 minutes, and (3180
// + 60) / 1440 = 2.25 gives "2 dias". 310 minutes are too few for a day, and (310 + 2.5) / 60
// gives "5 horas".
it.each([
  [27 * 60, '1 dia'],
  [53 * 60, '2 dias'],
  [310, '5 horas'],
  [1, '1 minuto'],
  [0.9, undefined],
  [-3000, undefined],
])('%d minutes before a deadline it says %s', (minutes, text) => {
  expect(defineRemainderTimeText(new Date(minutes * 60_000), new Date(0))).toBe(text);
});

test('check digits are calculated, but those from the login take precedence', async () => {
  // These digits fit modulus 11 with the weights 2 to 9 from the right. 1234 gives 8 + 9 + 8 + 5 =
  // 30, remainder 8, and 11 - 8 = 3. For 6 the result would be 10, which is written as 0 here.
  expect([1234, '6', '123456789'].map(calculateModElevenDigit)).toEqual(['3', '0', '7']);
  const { logIn } = startSandbox();
  const owner = await logIn('otavio');
  const label = (number: number, numeroVariacaoPoupanca: number) =>
    mountAccountAndAgencyLabel(
      setAccountData({ codigoAgenciaVinculado: 3021, numeroContaCorrenteVinculado: number, numeroVariacaoPoupanca }),
    );
  // Calculating 12009 also ends in 10 and would give 0, so the X shows that the digit came from
  // the login.
  expect(label(12009, 0)).toBe('Agência 3021-X • Conta 12009-X');
  expect(label(1234, 51)).toBe('Agência 3021-X • Poupança 1234-3 • Variação 51');
  openAccount({ owner, branch: '1234-5', number: '70001-0' });
  // Changes the positions of the accounts, so the label below is right only if the digits are
  // looked up by account and not by position.
  owner.accounts.reverse();
  await logIn('otavio'); // with the new account
  expect(label(12009, 0)).toBe('Agência 3021-X • Conta 12009-X');
});

test('a key receives in the account in use, or in its own savings', () => {
  const { marina } = startSandbox().bank.customers;
  const second = openAccount({ owner: marina, branch: '1234-5', number: '70001-0' });
  const savings = { codigoTipoContaTransacaoNegocio: 2, numeroVariacaoPoupanca: 51 };
  expect(accountOf(second, { codigoTipoContaTransacaoNegocio: 1 })).toBe(second);
  expect(accountOf(marina.accounts[0], savings)).toBe(marina.accounts[1]);
  // The second account has no savings with variation 51, and those of the first account must not
  // be used instead.
  expect(() => accountOf(second, savings)).toThrow('Conta não localizada');
});

// The current account comes first and each variation adds one entry, whose name depends on the
// variation: 90 counts as a current account again. An empty object still leaves the current
// account, but a missing answer leaves no account.
it.each([
  [{ listaVariacoes: [1, 90, 96] }, ['Conta corrente', 'Poupança', 'Conta corrente', 'Poupança Savrel']],
  [{}, ['Conta corrente']],
  [undefined, []],
])('the response %j about savings gives the accounts %j', async (savings, names) => {
  await startSandbox({ answers: [answer(getSavingAccounts, () => savings as object)] }).logIn('marina');
  expect((await requestAccountList()).map(({ accountName }) => accountName)).toEqual(names);
});

// The second number has the area code 55, which must not be mistaken for the country code. The
// undefined rows are too short, have an area code that isn't in use, start a mobile number with 5
// instead of 9, or have an unassigned country code.
it.each([
  ['(61) 99999-0000', false, [55, 61, 999990000]],
  ['(55) 99999-0000', false, [55, 55, 999990000]],
  ['+1 213 373 4253', true, [1, 213, 3734253]],
  ['(61) 9999', false, undefined],
  ['(20) 99999-0000', false, undefined],
  ['(61) 59999-0000', false, undefined],
  ['+999 123456789', true, undefined],
])('the phone number %s is split for the key directory', (typed, isForeign, parts) => {
  const item = createPhoneKeyItem(parsePhoneToE164Format(typed, isForeign));
  expect(item && [item.codigoPaisVinculado, item.numeroDiscagemDireta, item.numeroTelefoneVinculado]).toEqual(parts);
});

/**
 * Each letter of the text becomes one key, and the count always agrees with the list.
 */
const page = (texts: string, more: 'S' | 'N'): KeyPage => ({
  quantidadeRegistro: texts.length,
  indicadorContinuarPesquisa: more,
  listaContaTransacaoNegocio: [...texts].map((text) => key(text)),
});

// In the first row "f" stays out because the second page already says "N". In the second an empty
// page ends the loading despite its "S". In the third there is no second page to answer with, and
// the keys loaded so far are kept.
it.each([
  [[page('abc', 'S'), page('de', 'N'), page('f', 'N')], 'abcde'],
  [[page('', 'S'), page('a', 'N')], ''],
  [[page('ab', 'S')], 'ab'],
  [[{ ...page('ab', 'N'), quantidadeRegistro: undefined }], 'ab'],
])('pages are loaded until the last one or an empty one', async (pages, all) => {
  await startSandbox({ answers: [answer(listClientKeys, ({ body }) => pages[body.numeroChamado - 1])] }).logIn('marina');
  expect(textsOf((await requestKeyList()).keys)).toBe(all);
});

test("a person's keys are grouped by account, newest first, without deleted ones and those with an unknown status", () => {
  const saved = { numeroVariacaoPoupanca: 51 };
  // 77 isn't a code in `STATUS_NAME`, so `stateOf` gives undefined and the key "e" belongs to no
  // group.
  const keys = [key('a'), key('b', STATUS_NAME.AWAITING_CODE, saved), key('c'), key('d', STATUS_NAME.DELETED), key('e', 77)];
  expect(createKeySectionListPF(keys).map(({ data }) => textsOf(data))).toEqual(['b', 'ca']);
  expect(textsOf(keysIn(keys, 'disabled'))).toBe('d');
});

test("suggestions contain the complete document and only mobile numbers, and also appear if the phone numbers can't be loaded", async () => {
  // The document arrives as a number and has lost its leading zero, which the suggestion must
  // restore to reach 11 digits. The first phone number is a landline.
  const answers = [
    answer(listClientKeys, () => ({ numeroContribuinteSecretariaReceitaFederal: 1234567890 })),
    answer(phoneListRequest, () => ({ telefones: ['+556133334444', '+5561999991111'] })),
  ];
  const { bank, logIn } = startSandbox({ answers });
  await logIn('marina');
  const suggested = async () => (await requestSuggestionKeys()).options.map(({ id }) => id);
  expect(await suggested()).toEqual(['01234567890', 'EVP', 'marina@exemplo.com.br', '+5561999991111']);
  bank.misbehave(phoneListRequest, 'fail');
  // Without the phone number, the document, the random key and the e-mail address remain.
  expect(await suggested()).toHaveLength(3);
});

// The empty answer contains no document either, so the expected one has to come from somewhere
// else.
test('customers whose list of keys is empty can still register their own CPF', async () => {
  await startSandbox({ answers: [answer(listClientKeys, () => ({}))] }).logIn('marina');
  expect((await requestSuggestionKeys()).options.map(({ id }) => id)).toContain('12345678909');
});

const names = (...rows: [origin: number, name: string, tradeName?: string][]) =>
  defineClientListName({
    indicadorCadastroComDiferenca: 'S',
    listaNomeCliente: rows.map(([codigoTipoOrigemCadastroLista, nomeCliente, nomeFantasiaCliente]) => ({
      codigoTipoOrigemCadastroLista,
      nomeCliente,
      nomeFantasiaCliente,
    })),
  });

// A trade name takes the place of the plain name in its row. In the third row the same name from
// the same origin follows without a trade name, and "Doces" disappears. In the last row equal
// names from two origins become one option, with the later origin.
it.each([
  [names([1, 'ANA'], [2, 'BIA']), ['Ana 1 N', 'Bia 2 N']],
  [names([1, 'ANA', 'DOCES'], [2, 'ANA', 'BOLOS']), ['Doces 1 S', 'Bolos 2 S']],
  [names([1, 'ANA', 'DOCES'], [1, 'ANA'], [1, 'BIA']), ['Ana 1 N', 'Bia 1 N']],
  [names([1, 'ANA'], [2, 'ANA']), ['Ana 2 N']],
])('the available names', (options, shown) => {
  // Relies on the order of the fields in `means`, the origin before the trade name flag, as in
  // "Ana 1 N".
  expect(options.map(({ label, means }) => [label, ...Object.values(means)].join(' '))).toEqual(shown);
});

// The options are "Doces" from origin 1 and "Ana" from origin 2. A record without a name gets the
// first one. Origin 2 with a trade name matches neither, and nothing may be selected in its place.
test("the key's own name is selected at first, or none if it's no longer available", () => {
  const options = names([1, 'ANA', 'DOCES'], [2, 'ANA']);
  const chosen = (record: KeyRecord) => options.find(({ id }) => id === defineSelectedNameClient(options, record))?.label;
  expect(chosen({})).toBe('Doces');
  expect(chosen({ codigoTipoOrigemCadastro: 2, indicadorExibirNomeFantasia: 'N' })).toBe('Ana');
  expect(chosen({ codigoTipoOrigemCadastro: 2, indicadorExibirNomeFantasia: 'S' })).toBeUndefined();
});

test('in a history the newest entry comes first, and an active claim appears once', () => {
  const entries = (...codes: number[]) =>
    codes.map((codigoTipoEstadoContaTransacaoNegocio) => ({ codigoTipoEstadoContaTransacaoNegocio }));
  const { IN_CLAIM, AWAITING_CODE, ACTIVE, PORTABILITY_CLAIM } = STATUS_NAME;
  // The deadline is long past, so no remaining time can be shown and the text says that it is
  // about to end.
  const claimed = key('a', IN_CLAIM, {
    codigoTipoEstadoContaTransacaoNegocio: PORTABILITY_CLAIM,
    nomeInstituicaoParticipanteTransferencia: 'BANCO DO VALE',
    timestampLimiteReivindicacao: '2020-01-01-00.00.00.000',
  });
  // The first list lacks the claim, which must then be added from the key, and has an unknown code
  // that must be dropped. The second already contains the claim, which must not be doubled.
  for (const listed of [entries(AWAITING_CODE, 77, ACTIVE), entries(AWAITING_CODE, ACTIVE, PORTABILITY_CLAIM)]) {
    expect(defineHistoric(listed, claimed)).toMatchObject([
      { title: 'Pediram a portabilidade', institution: 'Banco do Vale', complement: 'O prazo está terminando' },
      { title: 'Chave ativa' },
      { title: 'Falta confirmar o código' },
    ]);
  }
  expect(defineHistoric(entries(ACTIVE), key('a'))).toHaveLength(1);
  // Without a list nothing is shown, not even the claim from the key.
  expect(defineHistoric(undefined, claimed)).toEqual([]);
});

test("the details accept the key's ids as strings, and fail without them", async () => {
  await startSandbox().logIn('marina');
  // The sandbox's answer for a single key leaves out the owner and gives the account number under
  // another field name, but the loaded key must have both under the names used elsewhere.
  const { key: found } = await loadKeyData({ code: '00700100101', sequentialKey: '1' });
  expect(found).toMatchObject({ codigoProprietarioConta: 700100101, numeroContaCorrenteVinculado: 45678 });
  await expect(loadKeyData({ code: 700100101 })).rejects.toThrow('Não encontramos esta chave.');
});

test('whoever opens an account for their company keeps their own Pix keys, also if nobody has looked at the directory before', () => {
  const { bank } = startSandbox();
  const marina = { cpf: bank.customers.marina.mainHolder.document, cnpj: openings.MEI_CNPJ };
  const company = openings.openCustomer(openings.beginCompany(bank, marina), bank);
  // Called only after the company was opened. An earlier call would read the directory first and
  // miss the case in question.
  const keysFor = (customer: Customer) => activeKeysOf(bank, customer).map(({ text }) => text);
  expect(keysFor(bank.customers.marina)).toContain('marina@exemplo.com.br');
  expect(keysFor(company)).toEqual([openings.MEI_CNPJ]);
});

test('the first Pix keys stay with the account that was opened first, also if nobody has looked at the directory before the second one', () => {
  const { bank } = startSandbox();
  const { simplara, digital } = openings.PRODUCTS;
  // Uses the same CPF each time, so the second call adds an account to the existing customer
  // instead of creating another one.
  const open = (product: Parameters<typeof openings.begin>[1]) =>
    openings.openCustomer(openings.begin(bank, product, { cpf: '93541134780', name: 'Ana Prado' }), bank);
  const [first] = open(simplara).accounts;
  const customer = open(digital);
  expect(customer.accounts).toHaveLength(2);
  // The list has exactly one entry, so this also proves that the second account got no key of its
  // own.
  expect(activeKeysOf(bank, customer).map(({ account }) => account.number)).toEqual([first.number]);
});
