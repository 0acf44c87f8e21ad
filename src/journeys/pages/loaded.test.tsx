/*
 * Checks what stands in for content when a query fails or a list has no entries. The first tests
 * enter whole screens through the home with a sandbox login, and set the bank's answer to
 * `readDeviceStatus` before entering. The last two render components directly with handmade query
 * objects, so they need neither login nor gateway. Between them they tell apart refusals, which
 * lead back, other failures, which offer another try, and empty lists.
 */
import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { readDeviceStatus } from '@/core/authorisation/status';
import { screensFor } from '@/core/bundles';
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { press, see, seeScreen } from '../flow/testing';
import { enterScreen, prepareHome } from '../flow/testing-bundles';
import { answering, gateway, sandbox } from '../testing';
import { WidgetContent } from '../widget/WidgetContent';
import { CardRows } from './CardRows';
import type { WhenEmpty } from './emptiness';
import { Loaded } from './Loaded';
import { Message } from './Message';
import { ResultScreen } from './ResultScreen';

const Phone = () => <Loaded query={useAnswer(readDeviceStatus)}>{() => <p>Liberado</p>}</Loaded>;

/**
 * `leave` is what the alert's OK runs, so closing the alert also closes the screen.
 */
const Useless = ({ navigation }: ScreenProps) => (
  <Loaded query={useAnswer(readDeviceStatus)} alert={{ leave: navigation.goBack }}>
    {() => <p>Liberado</p>}
  </Loaded>
);

const NoCards = () => <Message title="Você não tem cartão" action={{ label: 'Pedir cartão', opens: 'CardOnboarding' }} />;

// Months count from 0, so the 4 means May.
prepareHome(new Date(2026, 4, 15, 12), {
  ...{ Phone: { screen: Phone }, Useless: { screen: Useless }, NoCards: { screen: NoCards } },
  ...screensFor(['person'], {
    // Resolves to an object with `default`, the shape that a dynamic import of a screen's module
    // would have.
    CardOnboarding: async () => ({ default: () => <ResultScreen title="Cartão pedido" onClose={() => {}} /> }),
  }),
});

test('an empty screen leads to what customers can do now if they may, and a result without a next step to the home', async () => {
  await enterScreen(() => sandbox.logIn('marina'), 'NoCards');
  await press('Pedir cartão');
  await see('Cartão pedido');
  await press('Voltar ao início');
  await seeScreen('HomeTabContainer');

  // `CardOnboarding` is only registered for `person`. For this login the action leads nowhere, so
  // the message stays but its button is left out.
  await enterScreen(() => sandbox.logIn('aurora'), 'NoCards');
  await see('Você não tem cartão');
  expect(screen.queryByText('Pedir cartão')).toBeNull();
});

test("a refusal is told in the bank's words with the way back, and only other failures offer another try", async () => {
  gateway.at(readDeviceStatus, answering(422, { error: 'Disponível a partir das 8h', providencia: 'Volte amanhã.' }));
  await enterScreen(() => sandbox.logIn('marina'), 'Phone');
  await see('Disponível a partir das 8h');
  await see('Volte amanhã.');
  expect(screen.queryByText('Tentar de novo')).toBeNull();
  await press('Voltar');
  await seeScreen('HomeTabContainer');

  // A long text isn't a heading.
  const reason = `O sistema está em manutenção até as 6h.${' Aguarde.'.repeat(9)}`;
  // The first line has 39 + 9 × 9 = 120 characters, so the general title stays above it instead of
  // giving way to the bank's words.
  gateway.at(readDeviceStatus, answering(422, { error: `${reason}\n\nLigue para 4004 0000.` }));
  await enterScreen(() => sandbox.logIn('marina'), 'Phone');
  await see('Não foi possível carregar');
  // A string would have to match an element's whole text. The pattern also finds the reason when
  // the phone line follows it in the same element.
  screen.getByText(new RegExp(reason));
  await press('Voltar');

  // A 404 without a text from the bank isn't a refusal, so another try is offered.
  gateway.at(readDeviceStatus, answering(404));
  await enterScreen(() => sandbox.logIn('marina'), 'Phone');
  await see('Não foi possível carregar');
  // Without an answer given here, the 404 no longer applies and the next try can succeed.
  gateway.at(readDeviceStatus);
  await press('Tentar de novo');
  await see('Liberado');
});

test('a screen that is useless without its data tells the failure once, and closes', async () => {
  gateway.at(readDeviceStatus, answering(422, { error: 'Disponível a partir das 8h' }));
  await enterScreen(() => sandbox.logIn('marina'), 'Useless');
  await see('Disponível a partir das 8h');
  // Comparing the full list of buttons also rules out a second message with its own "Voltar"
  // behind the alert.
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual(['OK']);
  await press('OK');
  await seeScreen('HomeTabContainer');
});

test("whoever is refused a list doesn't read that it's empty, but can still do what helps those without entries", () => {
  // `data` is undefined rather than an empty list: nobody knows whether there are entries, so the
  // title for an empty list would be untrue.
  const query = { data: undefined, error: new KovError('Disponível a partir das 8h', { nothingDone: true }), refetch() {} };
  const action = { label: 'Pedir cartão', onPress() {} };
  render(
    <Loaded query={query} empty={{ title: 'Você ainda não tem cartões', action }}>
      {() => null}
    </Loaded>,
  );
  screen.getByText('Disponível a partir das 8h');
  screen.getByText('Pedir cartão');
  // `render` adds to the document and keeps what was rendered before, hence the two matches
  // expected below: one from `Loaded` and one from `WidgetContent`.
  render(<WidgetContent query={{ ...query, isFetching: false }}>{() => null}</WidgetContent>);
  expect([screen.getAllByText('Disponível a partir das 8h').length, screen.queryByText('Tentar de novo')]).toEqual([2, null]);
  expect(screen.queryByText('Você ainda não tem cartões')).toBeNull();
});

test('a list without entries is never a blank screen, unless the rest of the screen says enough', () => {
  const query = { data: [] as string[], error: null, refetch() {} };
  const rows = (entries: string[]) => entries.map((entry) => <p key={entry}>{entry}</p>);
  // The first title ends with a space because `textContent` joins title and text without a gap.
  const cases: [WhenEmpty, text: string][] = [
    [{ title: 'Você ainda não tem cartões. ', text: 'Peça o primeiro.' }, 'Você ainda não tem cartões. Peça o primeiro.'],
    [<p key="own">Peça um</p>, 'Peça um'],
    [null, ''],
  ];
  // Each call gets its own container, so the text of earlier cases can't mix in.
  const textOf = (shown: ReactNode) => render(shown, { container: document.createElement('div') }).container.textContent;
  for (const [empty, text] of cases) {
    const whole = (
      <Loaded query={query} empty={empty}>
        {rows}
      </Loaded>
    );
    // The data here is an object and not itself a list, so `listIn` has to pick the list that
    // decides whether it's empty.
    const within = (
      <Loaded query={{ ...query, data: { cards: [] } }} listIn={({ cards }) => cards} empty={empty}>
        {({ cards }) => <>{rows(cards)}</>}
      </Loaded>
    );
    const part = (
      <CardRows title="Cartões" empty={empty}>
        {rows([])}
      </CardRows>
    );
    expect([whole, within, part].map(textOf)).toEqual([text, text, text]);
  }
  // Without `empty`, `CardRows` draws nothing, whereas a choice without options brings its own
  // text.
  expect(textOf(<CardRows>{rows([])}</CardRows>)).toBe('');
  expect(textOf(<RadioButtonGroup options={[]} />)).toBe('Não há nada para escolher agora.');
});
