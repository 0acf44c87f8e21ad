/*
 * Exercises the registration area at two levels: plain functions for menu entries, postal codes
 * and the way of a bank address into the form and back, and whole requests against a sandbox of
 * the bank. Tests of the second kind start their own sandbox and log marina in before the first
 * request. The date is fixed for every test, since the validity of a postal code depends on the
 * current day.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answer, refuse, startSandbox } from '@/sandbox';
import { asksForProof, formatZipCode, getErrorMessage, Step, toFlowAddress, toReview } from './addresses/address';
import { initialValues, readForm } from './addresses/form';
import {
  type BankAddress,
  findAddresses,
  requestProofProtocol,
  revalidateAddress,
  saveAddress,
  sendProof,
  validateAddress,
} from './addresses/operations';
import { toChange, uploadReceipt } from './addresses/steps';
import { getMenuList } from './menu/menu';
import { menuRequest } from './menu/operations';

// The restricted list drops 'Endereço' and also the entry without a valor. The unrestricted one
// passes everything on, even that empty entry.
test('the restricted menu keeps the basic entries in order', () => {
  const entries = ['Dados Pessoais', 'Endereço', 'Telefones', undefined].map((valor) => ({ valor }));
  expect(getMenuList(entries, true)).toEqual([{ valor: 'Dados Pessoais' }, { valor: 'Telefones' }]);
  expect(getMenuList(entries, false)).toEqual(entries);
});

// As a number, a postal code loses its leading zero: 1310100 has seven digits and must be padded
// to 01310100 before the hyphen goes in. A missing code gives null, not an empty text.
test.each([
  ['70297410', '70297-410'],
  [1310100, '01310-100'],
  ['', null],
  [undefined, null],
])('the postal code %s is formatted as %s', (code, written) => expect(formatZipCode(code)).toBe(written));

// Months count from 0, so this is 20 May 2026 at 15:00. Only Date is faked; timers stay real, so
// requests to the sandbox can still finish.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 4, 20, 15), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

// The last day counts in full: at 15:00 on the 20th, a code that ends on the 20th is still
// accepted. An empty end date doesn't mean unlimited validity, it makes the code invalid.
test.each([
  ['19.05.2026', '21.05.2026', undefined],
  ['01.01.2001', '20.05.2026', undefined], // still valid on its last day
  ['01.01.2001', '19.05.2026', 'CEP inválido'],
  ['21.05.2026', '31.12.2099', 'CEP inválido'],
  ['01.01.2001', '', 'CEP inválido'],
])('a postal code valid from %s to %s: %s', (dataInicioValidade, dataFimValidade, problem) => {
  expect(getErrorMessage({ dataInicioValidade, dataFimValidade })).toBe(problem);
  expect(getErrorMessage()).toBe('CEP inválido');
});

/**
 * The values are chosen to be awkward: commas inside the complement, ' - ' inside the city's name,
 * and a postal code without its leading zero.
 */
const bankAddress: BankAddress = {
  numeroSequencialEndereco: 4,
  codigoTipoEndereco: 1,
  textoTipoEndereco: 'Residencial',
  textoLogradouro: 'Rua das Flores',
  textoComplemento: '12, apto 3, fundos',
  textoBairro: 'Centro',
  textoMunicipioEndereco: 'Santa Rita - Norte',
  codigoMunicipioEndereco: 99,
  siglaUf: 'SP',
  numeroCep: 1310100,
  dataInicioEndereco: '01.02.2020',
  timestampIdentificacaoRegistro: 't1',
};

test("an address that isn't changed in the form is sent as it was", () => {
  const review = toReview(bankAddress, Step.EDIT_ADDRESS);
  expect(review.address).toMatchObject({ cidade: 'Santa Rita - Norte - SP', correspondencia: false });
  const typed = initialValues(review.CEP ?? '', review.address);
  // Spread last, these values win over the typed ones, so readForm gets the city without the ' -
  // SP' that toReview has added to it.
  const found = { cidade: 'Santa Rita - Norte', uf: 'SP', codigoMunicipio: 99 };
  const { textoTipoEndereco, ...rest } = bankAddress;
  const values = { ...typed, ...found } as Parameters<typeof readForm>[0];
  expect(toChange(readForm(values, toFlowAddress(bankAddress), Step.EDIT_ADDRESS))).toEqual({
    ...rest,
    numeroCep: '01310100',
    indicadorCorrespondencia: 'N',
  });
});

test('a new address waits for its proof, which is then examined and accepted', async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const { numeroSequencialEndereco, textoTipoEndereco, ...home } = bankAddress;
  // The 0 is only a fallback: a number in the answer of saveAddress overwrites it, because the
  // answer is spread after it.
  const saved = { numeroSequencialEndereco: 0, ...(await saveAddress(home, '11223344')) };
  await revalidateAddress(saved, '11223344');
  expect(await validateAddress(saved)).toMatchObject({ codigoEstadoPendencia: 2 });
  // The new address is expected at the end of the list.
  const [address] = (await findAddresses()).slice(-1);
  expect(asksForProof(address.codigoNotificacao)).toBe(true);
  await uploadReceipt(toFlowAddress(address), { base64: btoa('conta'), type: 'pdf', mimetype: 'application/pdf' });
  expect(await validateAddress(saved)).toMatchObject({ codigoEstadoPendencia: 4 });
  // The proof alone brings the state from 2 to 4. It becomes 1 once the clock of the sandbox has
  // moved on.
  bank.clock.advance(1);
  expect(await validateAddress(saved)).toMatchObject({ codigoEstadoPendencia: 1 });
});

test('an empty menu counts as a failure', async () => {
  const { phone, logIn } = startSandbox();
  await logIn('marina');
  // This response has status 200, so menuRequest must reject because of the empty body and not
  // because of an HTTP error.
  phone.fetch = async () => new Response('');
  await expect(menuRequest()).rejects.toThrow('Erro ao carregar dados.');
});

// After a 500 the second attempt uses the protocol number of the first again, so one is requested
// in total. After a 422 that number is given up, and the second attempt requests another.
test.each([
  ['breaks off', 500, 1],
  ['is refused', 422, 2],
])('a proof of address that %s (%i) and is sent again requires %i protocol numbers', async (_, status, protocols) => {
  const asked = vi.fn();
  const sandbox = startSandbox({
    answers: [
      answer(requestProofProtocol, () => {
        asked();
        return { numeroProtocoloEntregaImagem: 1 };
      }),
      answer(sendProof, () => {
        throw refuse(status, 'O comprovante não chegou');
      }),
    ],
  });
  await sandbox.logIn('marina');
  // The status also serves as the address number, so the two cases send proofs for different
  // addresses, 500 and 422.
  const send = () =>
    uploadReceipt(
      { type: { value: 1, label: '' }, numeroSequencialEndereco: status },
      { base64: '', type: 'pdf', mimetype: 'application/pdf' },
    );
  await expect(send()).rejects.toThrow();
  await expect(send()).rejects.toThrow();
  expect(asked).toHaveBeenCalledTimes(protocols);
});
