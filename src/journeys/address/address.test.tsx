/*
 * Renders the address fields, the postal code search and the dependent lists as a customer meets
 * them, with the sandbox in place of the bank, and checks the plain postal code functions
 * directly. A test that needs the bank starts the sandbox before it renders, and puts refusals or
 * broken connections in front of it before the step that should meet them. Where a dialog is
 * expected, `OverlayHost` is rendered beside the component.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { forgetAnswers } from '@/core/query/testing';
import { Button } from '@/design-system/components/press/Button';
import { OverlayHost } from '@/design-system/overlay';
import { answerAnyone, refuse, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { ScreenForm } from '../asking/ScreenForm';
import { DependentChoices } from '../dependent-choices/DependentChoices';
import { answering, hurry, standBefore, without } from '../testing';
import { AddressFields } from './AddressFields';
import { type FoundAddress, findAddress, findPostalCodes, listCounties, listDistricts } from './operations';
import { PostalCodeSearch } from './PostalCodeSearch';
import { places } from './places';
import { PostalCode, postalCodeError } from './postal-code';
import { addressAt } from './sandbox';

beforeEach(() => forgetAnswers());

// 1310100 has only seven digits, so it's padded to 01310100 before the hyphen is set. An empty or
// undefined code stays empty and doesn't become "00000-000".
test.each([
  [70040010, '70040-010', '70.040-010'],
  [1310100, '01310-100', '01.310-100'],
  ['01310-100', '01310-100', '01.310-100'],
  ['', '', ''],
  [undefined, '', ''],
])('the postal code %j is formatted as %s', (sent, written, withDot) => {
  expect([PostalCode.write(sent), PostalCode.writeWithDot(sent)]).toEqual([written, withDot]);
});

test.each([
  ['01.01.2026', '26.12.2026', ''], // still valid on its last day
  ['26.12.2026', '31.12.2099', ''],
  ['01.01.2026', '25.12.2026', 'CEP expirado'],
  ['27.12.2026', '31.12.2099', 'CEP expirado'],
  ['01.01.2026', '', 'CEP inválido'],
])('a postal code valid from %s to %s: "%s"', (dataInicioValidade, dataFimValidade, error) => {
  // Months count from zero, so this is 26 December, half an hour before midnight. A code whose
  // last day is the 26th must still hold then, and one that starts on the 27th must not.
  vi.useFakeTimers({ now: new Date(2026, 11, 26, 23, 30) });
  expect(postalCodeError({ dataInicioValidade, dataFimValidade })).toBe(error);
  vi.useRealTimers();
});

test('the postal code fills in the rest of an address, even if the bank sends nothing else about the code', async () => {
  // `postalCodeError` calls an answer without these dates "CEP inválido", but the form has to
  // accept the address all the same.
  const undated = { dataInicioValidade: undefined, dataFimValidade: undefined };
  const { bank } = startSandbox({ answers: [answerAnyone(findAddress, ({ body }) => ({ ...addressAt(body.cep), ...undated }))] });
  const onSubmit = vi.fn();
  render(
    <ScreenForm onSubmit={onSubmit}>
      <AddressFields />
      <Button label="Salvar" onPressFormBehavior="submit" debounceTime={0} />
    </ScreenForm>,
  );
  const type = async (label: string, text: string) =>
    fireEvent.change(await screen.findByLabelText(label), { target: { value: text } });
  // No row of the sandbox has this code, so `addressAt` refuses it with status 422.
  await type('CEP', '99999999');
  await screen.findByText('CEP inválido');
  fireEvent.click(screen.getByText('Salvar'));
  const gateway = standBefore(bank);
  // Here the request succeeds, but without content. `read` in `findAddress` turns that into the
  // same error text as a refusal, and since asking again wouldn't help, no retry may be offered.
  gateway.at(findAddress, answering(200));
  await type('CEP', '88888888');
  await screen.findByText('CEP inválido');
  expect(screen.queryByText('Tentar de novo')).toBeNull();
  fireEvent.click(screen.getByText('Salvar'));
  // The town's code is also in the list of towns.
  gateway.at(findAddress, without('codigoMunicipio'));
  await type('CEP', '01310100');
  await type('Número', '1578');
  fireEvent.click(screen.getByText('Salvar'));
  // "Salvar" was pressed three times. Exactly one call shows that both presses with an unusable
  // postal code were held back.
  expect(onSubmit).toHaveBeenCalledOnce();
  expect(onSubmit.mock.lastCall?.[0]).toMatchObject({
    cep: '01310-100',
    nomeLogradouro: 'Avenida Paulista',
    numero: '1578',
    cidade: 'São Paulo',
    uf: 'SP',
    codigoMunicipio: 3550308,
  });
});

test("what is missing in a company's stored address comes from its postal code", async () => {
  const { bank } = startSandbox();
  // Street and district are empty but the town is known. So the first render has to look up the
  // street, and the second can still show the town when the lookup fails.
  const stored = { cep: '01310-100', nomeLogradouro: '', bairro: '', cidade: 'São Paulo', uf: 'SP', codigoMunicipio: 3550308 };
  const { unmount } = render(<AddressFields initial={stored} />);
  await screen.findByDisplayValue('Avenida Paulista');
  unmount();
  // The second render has to ask the bank again. With an answer kept from the first one, the
  // status 500 might never be met.
  forgetAnswers();
  standBefore(bank).at(findAddress, answering(500));
  render(<AddressFields initial={stored} />);
  await screen.findByText('São Paulo - SP');
});

test("if the session has expired, customers are led to a new login, and don't take their postal code for unknown", async () => {
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  standBefore(bank).at(findAddress, answering(401));
  // This check objects to whatever it's given, so its text would appear if the expired session
  // were treated as an answer about the postal code.
  render(<AddressFields check={() => 'CEP inválido'} />);
  fireEvent.change(await screen.findByLabelText('CEP'), { target: { value: '01310100' } });
  await screen.findByText('Entrar de novo');
  expect(screen.queryByText('CEP inválido')).toBeNull();
});

test("a postal code that a partner answers without a town can't be used", async () => {
  // The lookup succeeds here, with empty texts and 0 as the town's code. That must count as an
  // unknown postal code, so the field for the house number stays away.
  const unknown = { numeroCep: '99999999', textoLogradouro: '', textoBairro: '', textoMunicipioEndereco: '', siglaUf: '' };
  render(<AddressFields lookUp={{ find: async () => ({ ...unknown, codigoMunicipio: 0 }) }} />);
  fireEvent.change(await screen.findByLabelText('CEP'), { target: { value: '99999999' } });
  await screen.findByText('CEP inválido');
  expect(screen.queryByLabelText('Número')).toBeNull();
});

/**
 * Picks an option as a customer would. A field can be missing or disabled while its list depends
 * on an earlier choice, and `waitFor` repeats the check until neither is the case. The label is
 * matched by its beginning, so whatever follows it doesn't matter.
 */
const choose = async (field: string, option: string) => {
  await waitFor(() => expect(screen.getByLabelText(new RegExp(`^${field}`)).getAttribute('aria-disabled')).not.toBe('true'));
  fireEvent.click(screen.getByLabelText(new RegExp(`^${field}`)));
  fireEvent.click(await screen.findByRole('radio', { name: option }));
};

test("a street that the bank doesn't know can be corrected, but a failed search isn't taken for that", async () => {
  let refusal = 'Consulta de CEP disponível a partir das 8h';
  // `refusal` is read at each request, so assigning a new text later changes the next answer
  // without another sandbox.
  const refusing = answerAnyone(findPostalCodes, () => {
    throw refuse(422, refusal);
  });
  const { bank } = startSandbox({ answers: [refusing] });
  render(
    <>
      <PostalCodeSearch onChoose={vi.fn()} />
      <OverlayHost />
    </>,
  );
  await choose('Estado', 'São Paulo');
  await choose('Município', 'Campinas');
  await choose('Bairro', 'Centro');
  fireEvent.change(await screen.findByLabelText('Rua, avenida ou quadra'), { target: { value: 'Rua das Flores' } });
  // A failure that `nothingFound` throws again has to end in a dialog with its own text. The
  // message about an unknown street must not appear, because it would send the customer to correct
  // a name that may be right.
  const tryInVain = async (told: string | RegExp) => {
    fireEvent.click(screen.getByText('Buscar'));
    await screen.findByText(told);
    fireEvent.click(await screen.findByText('OK'));
    expect(screen.queryByText('Nenhum CEP encontrado')).toBeNull();
    await new Promise((resolve) => setTimeout(resolve, 500)); // the button ignores a second press until then
  };
  const recover = bank.misbehave(findPostalCodes, 'fail');
  await tryInVain('Serviço indisponível no momento');
  recover();
  await tryInVain(refusal);
  // The code now stands inside the refusal's text, and `refuse` gets no separate `errorCode`.
  // `nothingFound` looks for it in `bankText` too and returns an empty answer, which the search
  // shows as no result.
  refusal = 'KovIIBException: ARGSO003';
  fireEvent.click(screen.getByText('Buscar'));
  await screen.findByText('Nenhum CEP encontrado');
});

/**
 * Needs a sandbox that is already started and whose `listDistricts` answers without a list. Only
 * then does the district field disappear, which is awaited before the street is typed.
 */
async function searchWithoutDistrict(street: string) {
  render(
    <>
      <PostalCodeSearch onChoose={vi.fn()} />
      <OverlayHost />
    </>,
  );
  await choose('Estado', 'São Paulo');
  await choose('Município', 'Campinas');
  await waitFor(() => expect(screen.queryByLabelText(/^Bairro/)).toBeNull());
  fireEvent.change(screen.getByLabelText('Rua, avenida ou quadra'), { target: { value: street } });
  fireEvent.click(screen.getByText('Buscar'));
}

test('in a town without districts, streets are found without one', async () => {
  // The empty object has no `listaCeps`, which the search reads as an empty list. The single call
  // proves that the form could be submitted without a district.
  const search = vi.fn(() => ({}));
  startSandbox({ answers: [answerAnyone(listDistricts, () => ({})), answerAnyone(findPostalCodes, search)] });
  await searchWithoutDistrict('Rua das Flores');
  await screen.findByText('Nenhum CEP encontrado');
  expect(search).toHaveBeenCalledOnce();
});

test('further postal codes follow those that are shown, until the bank only repeats them', async () => {
  const street = (numeroCep: number) => ({ numeroCep, textoLogradouro: `Rua ${numeroCep}`, textoBairro: 'Centro' });
  // The keys are the `ultimoCep` of each request. 0 brings streets 1 and 2, then 2 brings 2 and 3,
  // of which only 3 is new. The request after 3 brings nothing new, so the search must stop there
  // although `maisCeps` still says "S".
  const pages = { 0: [street(1), street(2)], 2: [street(2), street(3)], 3: [street(2), street(3)] };
  const search = answerAnyone(findPostalCodes, ({ body }) => ({
    listaCeps: pages[body.ultimoCep as keyof typeof pages] as FoundAddress[],
    maisCeps: 'S',
  }));
  startSandbox({ answers: [answerAnyone(listDistricts, () => ({})), search] });
  await searchWithoutDistrict('Rua');
  // Waiting for the number of streets before each press makes sure that the next request starts
  // from the last street of the page before.
  for (const shown of [2, 3]) {
    await waitFor(() => expect(screen.getAllByText(/^Rua \d$/)).toHaveLength(shown));
    fireEvent.click(screen.getByText(/^ver mais$/i));
  }
  await waitFor(() => expect(screen.queryByText(/^ver mais$/i)).toBeNull());
  expect(screen.getAllByText(/^Rua \d$/)).toHaveLength(3);
});

test("a new state clears the town and the district, and a list that can't be loaded changes nothing", async () => {
  const { bank } = startSandbox();
  const onChange = vi.fn();
  render(
    <>
      <DependentChoices lists={places} onChange={onChange} />
      <OverlayHost />
    </>,
  );
  // Compares only the latest report, which holds the chosen ids from state to district. It waits,
  // because a choice is reported after the next list has been requested.
  const chosen = (...ids: string[]) => waitFor(() => expect(onChange.mock.lastCall?.[0]).toEqual(ids));

  await choose('Estado', 'São Paulo');
  await chosen('SP');
  await choose('Município', 'Campinas');
  await chosen('SP', '3509502');
  await choose('Bairro', 'Centro');
  await chosen('SP', '3509502', 'Centro');

  // The towns of the new state can't be loaded, so the old state, town and district must all
  // remain, rather than a state without its list.
  const recover = bank.misbehave(listCounties, 'fail');
  await choose('Estado', 'Distrito Federal');
  await screen.findByText('Não foi possível carregar a lista de municípios.');
  fireEvent.click(screen.getByText('OK'));
  await chosen('SP', '3509502', 'Centro');
  recover();
  await choose('Estado', 'Distrito Federal');
  await chosen('DF');
  // The same one level lower: without its districts Brasília isn't accepted, and the choice stays
  // at the state alone.
  standBefore(bank).at(listDistricts, answering(422, { error: 'Consulta suspensa' }));
  await choose('Município', 'Brasília');
  await screen.findByText('Não foi possível carregar a lista de bairros.');
  fireEvent.click(screen.getByText('OK'));
  await chosen('DF');
  // Going back to the empty option of the first list clears the whole choice, so the report is an
  // empty list.
  await choose('Estado', 'Selecione');
  await chosen();
});

test('states that are missing for lack of a connection come by themselves once it is back, and then the town that was stored', async () => {
  const { bank } = startSandbox();
  const mendLine = standBefore(bank).cutLine();
  const onChange = vi.fn();
  onTestFinished(hurry());
  // Without the list of districts the choice is complete with two ids, just the two that were
  // stored.
  render(
    <>
      <DependentChoices lists={places.slice(0, 2)} initial={['SP', '3509502']} onChange={onChange} />
      <OverlayHost />
    </>,
  );
  await screen.findByText('Não foi possível carregar a lista de estados.');
  fireEvent.click(screen.getByText('OK'));
  await waitFor(() => expect(screen.queryByText('OK')).toBeNull());
  mendLine();
  // The stored town can only be restored after two lists have arrived one after the other, states
  // and then towns, so this wait gets far more time than the others.
  await waitFor(() => expect(onChange.mock.lastCall?.[0]).toEqual(['SP', '3509502']), { timeout: 30_000 });
  expect(screen.queryByText('Tentar de novo')).toBeNull();
});
