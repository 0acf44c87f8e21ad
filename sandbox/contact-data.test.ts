/*
 * Runs the features' own operations against a sandbox bank and checks that data changed through
 * one of them is what the others report afterwards. Where a test logs in, the operations after it
 * act for that customer, so the login has to come first. The bank's customer objects are altered
 * in place, so a test reads a value that it still needs, such as a former phone number, before the
 * change.
 */
import { expect, test } from 'vitest';
import { checkReleaseCode, checkSelfie, registerPhone } from '@/base/device/operations';
import { findAddresses, saveAddress } from '@/base/registration/addresses/operations';
import { findContacts } from '@/base/registration/contacts/operations';
import { changePersonalData, findPersonalData } from '@/base/registration/personal-data/operations';
import { requestClientAddresses } from '@/cards/delivery/operations';
import { CreditLineCodes as Line } from '@/credit/lines/codes';
import { getCreditLinesForClient } from '@/credit/lines/operations';
import { consultAddress } from '@/insurance/auto/operations';
import { listAddresses as dentalAddresses } from '@/insurance/dental/operations';
import { addPhone, listAddresses, listPhones } from '@/insurance/life/operations';
import { mainDelivery } from '@/journeys/address/delivery';
import { activeKey } from '@/pix/keys/directory/sandbox';
import { contactTextsOf, keepContact, newCustomer, openings, startSandbox } from '@/sandbox';

test('a new address or phone number is known everywhere, also where the customer has looked before', async () => {
  const { logIn } = startSandbox();
  const marina = await logIn('marina');
  const look = () => Promise.all([listAddresses(), listPhones(), dentalAddresses()]);
  // This look serves twice: it gives the number of addresses to compare with at the end, and a
  // list remembered from it would show up there as outdated.
  const before = await look();
  await addPhone({ numeroDdd: 61, numeroTelefone: 33_334_444 });

  // The address's number, type text and state are left out, so the rest is saved as a further
  // address and not as a change of this one.
  const [{ numeroSequencialEndereco: _, textoTipoEndereco: _type, codigoNotificacao: _state, ...old }] = await findAddresses();
  const moved = { ...old, numeroCep: 5_409_000, textoLogradouro: 'Rua Cardeal Arcoverde' };
  await saveAddress(moved, '11223344');
  await checkSelfie({ imagem: 'face' });
  await registerPhone({ ddd: '11', telefone: '955554444' });
  await checkReleaseCode({ codigoLiberacao: '112233' });

  const deliveries = await requestClientAddresses();
  expect(deliveries.filter(({ codigoTipoEndereco }) => codigoTipoEndereco === 1)).toHaveLength(1);
  expect(mainDelivery(deliveries)?.textoLogradouro).toBe(moved.textoLogradouro);
  // `Number` makes the comparison independent of text and leading zeros: the postcode 05409000 is
  // 5409000 here.
  expect(Number((await consultAddress({ numeroSequencialCotacao: 1 })).numeroCep)).toBe(moved.numeroCep);
  const phones = await findContacts({ tipo: 'telefone' });
  // `toMatchObject` also compares the length of arrays, so there must be exactly one main number,
  // the one just registered.
  expect(phones.filter(({ indicadorPrincipal }) => indicadorPrincipal === 'S')).toMatchObject([{ textoContato: marina.phone }]);
  expect(marina.phone).toBe('11955554444');

  const [addresses, numbers, dental] = await look();
  expect(addresses.listaEndereco).toHaveLength((before[0].listaEndereco?.length ?? 0) + 1);
  // The number added for the life insurance comes last although it was added first: the bank's own
  // numbers precede it.
  expect(numbers.listaTelefone?.map(({ numeroTelefone }) => numeroTelefone).slice(-2)).toEqual([955_554_444, 33_334_444]);
  expect(dental.at(-1)?.textoLocalizacao).toBe(moved.textoLogradouro);
});

test("the bank doesn't invent an e-mail address, and the first one that a customer adds is the main one", () => {
  const davi = newCustomer({ mode: 'PF', name: 'Davi Duarte', document: '93541134780', mci: '1' });
  expect([davi.email, contactTextsOf(davi, 'email')]).toEqual([undefined, []]);
  // Neither call says `isMain`, so the order decides: the second address must not replace the
  // first.
  for (const text of ['davi@nova.com.br', 'outro@nova.com.br']) keepContact(davi, 'email', text);
  expect(davi.email).toBe('davi@nova.com.br');
});

test('a new main e-mail address is no Pix key, even if nobody has looked at the keys before', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const { email: former = '' } = marina;
  keepContact(marina, 'email', 'marina@nova.com.br', { isMain: true });
  // Nothing in this test asks for a key before the change. Keys derived from the current address
  // at this point would wrongly include the new one and miss the former.
  expect([former, 'marina@nova.com.br'].map((text) => activeKey(bank, text)?.account)).toEqual([marina.accounts[0], undefined]);
});

test("what a known customer's application tells about them is on file afterwards", async () => {
  const { bank, logIn } = startSandbox();
  const { rafael } = bank.customers;
  const { name, document: cpf } = rafael.mainHolder;
  const { phone: former } = rafael;
  await logIn('rafael');
  const homes = await findAddresses();
  const request = openings.begin(bank, openings.PRODUCTS.digital, { cpf, name, phone: '11955554444' });
  Object.assign(openings.fileOf(request), {
    profession: 'Professor',
    home: { numeroCep: '01310100', textoLogradouro: 'Avenida Paulista' },
  });
  // The result isn't used. A copy kept from this look would lack the new profession and fail the
  // check below.
  await findPersonalData();
  openings.openCustomer(request, bank);
  expect([rafael.phone, contactTextsOf(rafael, 'telefone')]).toEqual(['11955554444', [former, '11955554444']]);
  expect((await findPersonalData()).textoProfissao).toBe('Professor');
  // The earlier addresses stay, in their order, but lose the mark for correspondence to the new
  // one.
  expect(await findAddresses()).toMatchObject([
    ...homes.map((home) => ({ ...home, indicadorCorrespondencia: 'N' })),
    { textoLogradouro: 'Avenida Paulista', textoTipoEndereco: 'Residencial', indicadorCorrespondencia: 'S' },
  ]);
});

test('whoever tells the bank about a new income can borrow as much as it allows', async () => {
  await startSandbox().logIn('bento');
  const data = { nomeSocial: '', codigoEstadoCivil: 1, textoProfissao: 'Autor' };
  const limits = [];
  for (const valorRendaMensal of [0, 1000]) {
    await changePersonalData({ ...data, valorRendaMensal }, '11223344');
    const { listaLinhaCredito = [] } = await getCreditLinesForClient();
    limits.push(listaLinhaCredito.find(({ codigoLinhaCredito }) => codigoLinhaCredito === Line.CREDITO_AUTOMATICO));
  }
  // The empty object demands nothing for an income of 0. An income of 1000 must give a limit of
  // four times as much.
  expect(limits).toMatchObject([{}, { valorLimiteDisponivel: 4000 }]);
});
