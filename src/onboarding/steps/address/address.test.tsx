/*
 * Tests the address steps on the screens against a sandbox: choosing a registered address,
 * searching for a postcode, sending a card elsewhere, and what remains possible when a service
 * fails. `at` and `show` open a request at a given task, and the gateway or the sandbox's own
 * answers replace single services. The last two tests look at the choice itself, which must not
 * move to another address when the list changes, and at which addresses are offered at all.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renewAnswers } from '@/core/query';
import { field, press, see, stack, type } from '@/journeys/flow/testing';
import { answering } from '@/journeys/testing';
import { answerAnyone, openings, requestAt, startSandbox } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { openRequest, show } from '../../testing';
import { listCities, listUfs } from '../personal/operations';
import { at, CARD_HOLDER, choose, NEWCOMER, prepareSteps } from '../testing';
import { addressOptions, findValidAddresses } from './addresses';
import {
  findDefinitiveAddress,
  listAddresses,
  listAddressesAndOccurrences,
  listNeighborhoods,
  listOwnershipTypes,
  registerKnownAddress,
} from './operations';

prepareSteps();

test('an existing customer chooses a registered address and confirms the rest', async () => {
  const { file } = await at(TASKS.ADDRESS_LIST, { cpf: CARD_HOLDER });
  await press(/Avenida Paulista/);
  await press('Continuar');
  await see('Professor');
  await see('R$ 4.100,00');
  await press('Confirmar');
  await see('Confira seus dados');
  await see('rafael@exemplo.com.br');
  // The number of the address in the customer's record is what gets saved, not its position in the
  // list.
  expect(file.home?.codigoSequencialEndereco).toBe(2);
});

test('applicants can search for their postal code, with lists that need no login', async () => {
  const { gateway } = await at(TASKS.ADDRESS);
  await press('Não sei o CEP');
  for (const [list, option] of Object.entries({ Estado: 'Distrito Federal', Município: 'Brasília', Bairro: 'Asa Sul' })) {
    // Each list depends on the choice before it and stays disabled until its options have arrived.
    await waitFor(async () => expect((await field(new RegExp(`^${list}`))).getAttribute('aria-disabled')).not.toBe('true'));
    await choose(list, option);
  }
  await type('Rua, avenida ou quadra', 'SQS 116 Bloco A');
  await press('Buscar');
  await press('SQS 116 Bloco A');
  await see('Brasília - DF');
  // One call each shows that the lists come from the services for applicants, and that none is
  // asked again on the way.
  expect([listUfs, listCities, listNeighborhoods].map(gateway.sent)).toEqual([1, 1, 1]);
});

test('a kind of property only has to be chosen if the bank has any, but a refusal never means that there are none', async () => {
  const { gateway } = await at(TASKS.ADDRESS);
  // A refusal leaves it unknown whether there are kinds of property, so the form has to offer
  // another try instead of dropping the field.
  gateway.at(listOwnershipTypes, answering(422, { error: 'Consulta suspensa' }));
  await type('CEP', '01310100');
  await see('Falha ao tentar recuperar opções');
  // An empty list is a real answer: there is nothing to choose, and the field disappears.
  gateway.at(listOwnershipTypes, answering(200, { listaOcorrencia: [] }));
  await press('Tentar de novo');
  await waitFor(() => expect(screen.queryByText('Tipo de imóvel')).toBeNull());
});

test('a card alone can be sent to another address, and the kind of property has a default', async () => {
  const { bank } = startSandbox();
  const request = openings.begin(bank, openings.PRODUCTS.creditCard, { cpf: NEWCOMER, name: 'Joana Reis' });
  // The product is a card without an account, which is what leads to `CardAddressForm` from the
  // delivery task.
  request.card = { name: 'Kovara', limit: 0 };
  // The request needs an address already, since an empty list would open `CepEntry` instead.
  openings.fileOf(request).home = { numeroCep: 70297400, textoLogradouro: 'SQS 116 Bloco A' };
  openings.skipTo(request, TASKS.DELIVERY_ADDRESS);
  await openRequest(openings.describe(request));
  await press('Usar outro endereço');
  await type('CEP', '01310100');
  // The default kind appears without having been chosen.
  await see('Alugado');
  await press('Salvar endereço');
  // Number, complement and district are missing. The street isn't asked for, because the search
  // has found it.
  expect(await see('Campo obrigatório.')).toHaveLength(3);
  for (const label of ['Número', 'Complemento', 'Bairro']) await type(label, '7');
  await press('Salvar endereço');
  // Back on the list, the new address is shown. Its street is from the search, and both sevens
  // were typed, as number and complement.
  await see('Avenida Paulista, 7, 7');
});

test("the address for a card alone can be typed even if the bank doesn't tell the registered one", async () => {
  const stage = requestAt(TASKS.DELIVERY_ADDRESS, {
    product: openings.PRODUCTS.creditCard,
    prepare(request) {
      request.card = { name: 'Kovara', limit: 0 };
    },
  });
  // Without the registered address the list can't be shown, so the way out is `CepEntry`, which
  // completes the task by itself.
  stage.bank.misbehave(findDefinitiveAddress, 'fail');
  await show(stage);
  await press('Digitar o endereço');
  await type('CEP', '01310100');
  await see('São Paulo - SP');
  await type('Número', '1200');
  await choose('Tipo de imóvel', 'Alugado');
  await press('Continuar');
  // The list must not be left behind in the stack once the task is done.
  await waitFor(() => expect(stack()).not.toContain('AddressList'));
});

test('no other address replaces the chosen one, whether the list comes in another order or without it', async () => {
  // The answer below reads this variable on each call, so assigning it changes what the bank lists
  // next. The letter's character code serves as the address number: 65 for A, 66 for B and 67 for
  // C.
  let streets = ['Rua A', 'Rua B', 'Rua C'];
  const registered: number[] = [];
  const sandbox = startSandbox({
    answers: [
      answerAnyone(listAddresses, () => ({
        listaEnderecos: streets.map((txLgrS) => ({ nrSeqlS: txLgrS.charCodeAt(4), txLgrS, nrCepS: 1310100 })),
      })),
      answerAnyone(registerKnownAddress, ({ body }) => void registered.push(body.codigoSequencialEndereco)),
    ],
  });
  await at(TASKS.ADDRESS_LIST, { cpf: CARD_HOLDER, sandbox });
  await see('Rua A');
  // The loop assigns `streets` itself, first with another order and then with a single address,
  // and loads the list anew each time.
  for (streets of [['Rua C', 'Rua A'], ['Rua C']]) await act(() => renewAnswers());
  await press('Continuar');
  // Neither the new order nor being the last one left makes an address the customer's choice, so
  // nothing may be sent.
  expect(registered).toEqual([]);
  await press('Rua C');
  // Moves the chosen street from the first to the second place. A choice remembered by position
  // would now send 66.
  streets = ['Rua B', 'Rua C'];
  await act(() => renewAnswers());
  await press('Continuar');
  // 67 is sent, so the choice has followed the address.
  await waitFor(() => expect(registered).toEqual(['C'.charCodeAt(0)]));
});

test('at most three addresses are offered, without those that are only for contact', async () => {
  // Five entries with one for contact in second place. Leaving that out before cutting to three
  // gives A, C and D. Cutting first would leave just A and C.
  const listaEndereco = ['Rua A', 'CONTATO', 'Rua C', 'Rua D', 'Rua E'].map((text) => ({
    codigoSequencialEndereco: 0, // none of them is in the customer's record
    textoTipoEndereco: text,
    textoLogradouro: text,
    numeroCep: 1310100,
  }));
  startSandbox({ answers: [answerAnyone(listAddressesAndOccurrences, () => ({ quantidadeEndereco: 5, listaEndereco }))] });
  const options = addressOptions(await findValidAddresses(1));
  expect(options.map(({ label }) => label)).toEqual(['Rua A', 'Rua C', 'Rua D']);
  // The postcode came as a number without its leading zero, which has to be put back.
  expect(options[0].description).toBe('01.310-100');
  // All the address numbers are 0, so the ids must come from the texts to remain distinct.
  expect(new Set(options.map(({ id }) => id)).size).toBe(3);
});
