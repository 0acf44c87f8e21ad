/*
 * Plays through the menu, the search, the help after a scam and the voice assistant against a
 * simulated bank. One start scene shows whichever tab is under test: show selects it, starts a
 * sandbox with prepared answers, logs in and renders the stage. The tests then press, type or
 * speak, and read the outcome from the texts on the screen and from opened, which records the
 * parameters that reach the Target scene.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { TabScreenProps } from '@/base/tabs';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, pressBack } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { press, pushScreen } from '@/journeys/flow/testing';
import { answer, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import MenuNavigator from './MenuNavigator';
import { askWex, findMenu } from './operations';
import { menuScreens } from './screens';
import SearchScreen from './search/SearchScreen';

/** What the simulated customer says next into the microphone. */
const said = vi.hoisted(() => {
  // vi.hoisted runs this before the imports, so modules that look for webkitSpeechRecognition
  // while they load find it. Tests set next before they press the microphone.
  const words = { next: '' };
  const recognise = class {
    onresult(_: object) {}
    abort() {}
    start() {
      // Answers at once, in the shape of a browser's event: a list of results, each a list of
      // alternatives with a transcript.
      this.onresult({ results: [[{ transcript: words.next }]] });
    }
  };
  Object.assign(globalThis, { webkitSpeechRecognition: recognise });
  return words;
});

/**
 * Entries whose acao is Target lead to this scene, which only records the parameters they bring.
 */
const opened = vi.fn();
const Target = ({ route: { params } }: { route: { params: object } }) => {
  opened(params);
  return null;
};
const tab = (Screen: typeof SearchScreen) => (props: TabScreenProps) => (
  <Screen {...props} screenTitle="Título" isInFront searchRequests={0} />
);
/**
 * The scenes are defined once for all tests, so the start scene looks up its component here on
 * each render. show must set it before rendering.
 */
const start = { current: tab(MenuNavigator) };
const Start = (props: TabScreenProps) => <start.current {...props} />;
defineBundle({
  name: BASE_BUNDLE,
  scenes: {
    Start: { screen: Start },
    Target: { screen: Target },
    NewAccount: { screen: () => <p>Login</p> },
    PasswordCentralAccess: { screen: () => <p>Central de Senhas</p> },
    ...menuScreens,
  },
});

/**
 * Has a parameter of its own, aba with the value dia, which must arrive at the target.
 */
const limits = {
  ...{ codigo: '11', texto: 'Limites Pix', descricao: 'Quanto pode sair por dia', acao: 'Target' },
  protocolo: { protocolo: { parametros: [{ nome: 'aba', valor: 'dia' }] } },
};
/** Some entries only have a description. */
const loans = { codigo: '2', descricao: 'Empréstimos', bloqueado: true, acao: 'Target' };
/**
 * A group with a single entry, and a blocked entry at the top level.
 */
const menu = [{ codigo: '1', texto: 'Pix', subitemDeMenu: [limits] }, loans];

// Without this, a call recorded in one test could satisfy the next.
beforeEach(() => {
  KovUser.clear();
  opened.mockClear();
});

/** Opens a screen, optionally with a menu that fails to load. Returns a function that repairs it. */
async function show(screenOfTab: typeof SearchScreen, fails = false, entries: typeof menu = menu) {
  start.current = tab(screenOfTab);
  // The assistant's answer: the entry and a value of 5, located at the first character of the
  // request.
  const item = {
    response: {
      data: { output: { item: limits }, entities: [{ entity: 'value', value: '5', location: [0, 1] as [number, number] }] },
    },
  };
  const nothing = { response: {} };
  const sandbox = startSandbox({
    answers: [
      answer(findMenu, () => ({ menuTransacional: { listaDeItensDoMenu: entries } })),
      answer(askWex, ({ body }) => {
        // For pix the answer is a group instead of an entry, which makes the customer choose.
        // Texts with limite get the entry, others nothing.
        if (body.input === 'pix') return { response: { data: { ...item.response.data, output: { item: menu[0] } } } };
        return body.input.includes('limite') ? item : nothing;
      }),
    ],
  });
  await sandbox.logIn('marina');
  // Set before rendering, so that the screen's first load fails. It keeps failing until the
  // returned function is called.
  const mend = fails ? sandbox.bank.misbehave(findMenu, 'fail') : undefined;
  render(<BundleStage />);
  return mend;
}
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('the menu loads on the second attempt, opens entries, and remembers the open group', async () => {
  const mend = await show(MenuNavigator, true);
  await screen.findByText('Não foi possível carregar');
  // The app's own sections don't depend on the bank's menu.
  expect(screen.getByText('Suporte e atendimento')).toBeTruthy();
  // Repaired before the button is pressed, so the second load succeeds.
  mend?.();
  await press('Tentar de novo');

  // A blocked entry explains itself instead of opening its target, and doesn't bring up the list
  // of used entries.
  await press('Empréstimos');
  await screen.findByText('Ainda não disponível');
  await press('OK');
  expect(opened).not.toHaveBeenCalled();
  expect(screen.queryByText('Mais Utilizados')).toBeNull();

  await press('Pix');
  await press('Limites Pix');
  await waitFor(() => expect(opened).toHaveBeenCalledWith(expect.objectContaining({ aba: 'dia' })));
  // Back from the target to the group, then from the group to the menu, where the opened entry now
  // counts as used.
  pressBack();
  pressBack();
  await screen.findByText('Mais Utilizados');
});

test('the search finds entries, services and help, or says that there is nothing', async () => {
  await show(SearchScreen);
  await screen.findByText('Telefones');
  // Capitals don't matter: this finds Limites Pix and shows its description, while the help phones
  // make way for the results.
  type('O que você procura?', 'LIMITES');
  await screen.findByText('Quanto pode sair por dia');
  expect(screen.queryByText('Telefones')).toBeNull();
  // No entry of the test menu has this word, so the result comes from the app itself.
  type('O que você procura?', 'agencias');
  await screen.findByText('Encontre o Kov');
  type('O que você procura?', 'abacaxi');
  await screen.findByText('Não encontramos “abacaxi”');
  expect(screen.getByText('Conversar agora')).toBeTruthy();
  await press('Limpar busca');
  await screen.findByText('Telefones');

  type('O que você procura?', 'pix');
  await press('Limites Pix');
  await waitFor(() => expect(opened).toHaveBeenCalled());
});

test('if the menu is empty, customers can load it again, and still find services and help', async () => {
  // Here the loading succeeds but brings no entries, which shows the empty state and not the
  // error.
  await show(MenuNavigator, false, []);
  await screen.findByText('O menu está vazio agora');
  type('Buscar no menu', 'agencias');
  await screen.findByText('Encontre o Kov');
  // Takes the first stage away, because show renders a second one and queries would search both.
  cleanup();
  await show(SearchScreen, false, []);
  await screen.findByText('Telefones');
});

test.each([
  ['whose account is on this phone', true, 'Central de Senhas'],
  ['who has no account on this phone', false, 'Login'],
])('after a scam, somebody %s can change the passwords', async (_, isKnown, next) => {
  await show(SearchScreen);
  // After the logout the phone still knows the account. The second case removes that as well.
  KovUser.clear();
  if (!isKnown) await accounts._clear();
  pushScreen('ScamHelp');
  await press('Troque as senhas');
  await screen.findByText(next);
});

/** Opens the assistant's sheet. */
async function askAssistant() {
  await show(SearchScreen);
  fireEvent.click(await screen.findByLabelText('Buscar por voz'));
  return screen.findByLabelText('Falar');
}

test('a spoken request opens the entry with its fields filled in', async () => {
  const microphone = await askAssistant();
  // Matches none of the prepared answers, so the assistant asks again.
  said.next = 'blá';
  fireEvent.click(microphone);
  await screen.findByText(/^Não entendi/);
  // The 5 is what the answer's location points at. It arrives as 5.00, next to the entry's own
  // aba.
  said.next = '5 de limite';
  fireEvent.click(screen.getByLabelText('Falar'));
  const filledIn = expect.objectContaining({ aba: 'dia', value: '5.00', editable: true });
  await waitFor(() => expect(opened).toHaveBeenCalledWith(filledIn));
});

test('if the assistant finds a group, the customer chooses one of its entries', async () => {
  await askAssistant();
  type('Ou escreva aqui', 'pix');
  fireEvent.keyDown(screen.getByLabelText('Ou escreva aqui'), { key: 'Enter' });
  await screen.findByText(/^Escolha uma opção/);
  // The same text can also be on the screen behind the sheet; the last match is taken as the
  // sheet's.
  fireEvent.click(screen.getAllByText('Limites Pix').at(-1) as HTMLElement);
  await waitFor(() => expect(opened).toHaveBeenCalledWith(expect.objectContaining({ aba: 'dia', value: '5.00' })));
  await waitFor(() => expect(screen.queryByLabelText('Falar')).toBeNull());
});

test('if nobody understands a question, the customer is put in touch with a person', async () => {
  await askAssistant();
  type('Ou escreva aqui', 'blá');
  await press('Procurar');
  await screen.findByText(/^Não entendi/);
  // After a typed question, the assistant asks again for text and shows no microphone.
  expect(screen.queryByLabelText('Falar')).toBeNull();
  // The same question once more: the second failure offers a person.
  await press('Procurar');
  await screen.findByText(/^Ainda não encontrei/);
  await press('Falar com uma pessoa');
  await screen.findByText('ATENDIMENTO');
});
