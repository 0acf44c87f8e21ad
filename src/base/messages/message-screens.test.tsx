/*
 * Runs the message screens against a sandbox phone and checks what customers see, what the phone
 * then holds and which screens open. `show` fills the phone, logs in and renders; its return value
 * stays connected to the phone, so tests can alter or inspect the messages afterwards. Operations
 * lead to a blank target screen that only records its params. Some tests skip the screens and talk
 * to the data source or the preview settings directly.
 */
import { cleanup, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { TabScreenProps } from '@/base/tabs';
import { useTabBadges } from '@/base/tabs/badges';
import { AccountManagerPersistenceAS as accounts, type NormalizedAccount } from '@/core/accounts';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, type Navigation } from '@/core/navigation';
import { listOperations } from '@/core/operations/listOperations';
import { forgetAnswers } from '@/core/query/testing';
import { PreferencesPersistenceAS as preferences, QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { field, press } from '@/journeys/flow/testing';
import { answerAnyone, startSandbox } from '@/sandbox';
import MessageCenter from './centre/MessageCenter';
import { changePreview, tellPreviews } from './settings/preview';
import '@/ui-kit/register';
import NotificationTab from './centre/NotificationTab';
import type { RawMessage } from './inbox/InboxMessage';
import { MessagesDataSource, useAllMessages } from './inbox/MessagesDataSource';
import { messageScreens } from './screens';

/**
 * Receives the params of each render of Target, so a test can tell whether an operation was opened
 * and with what.
 */
const opened = vi.fn();
const Target = ({ route: { params } }: { route: { params: object } }) => {
  opened(params);
  return null;
};
/**
 * Puts the badge at index 3 into an `output`, whose implicit role is `status`; that is where the
 * tests read the unread count.
 */
function Start(props: TabScreenProps) {
  return (
    <>
      <output>{useTabBadges()[3]}</output>
      <NotificationTab {...props} screenTitle="Notificações" isInFront />
    </>
  );
}
// HubPendenciesPJ leads to Target as well, so opening it also leaves a trace in `opened`.
defineBundle({
  name: BASE_BUNDLE,
  scenes: { Start: { screen: Start }, Target: { screen: Target }, HubPendenciesPJ: { screen: Target }, ...messageScreens },
});

/**
 * Isn't reset between tests, so codes stay unique, and `String(sent)` is the code of the message
 * made last.
 */
let sent = 0;
/**
 * The seconds have two digits and wrap after 59: the 1st message gets 11, the 49th 59 and the 50th
 * 10. `change` comes last and can replace any default, even with malformed values.
 */
const message = (titulo: string, change: Partial<RawMessage> = {}): RawMessage => ({
  codigoDoPush: String(++sent),
  timestampCriacaoNotificacao: `2024-03-05-14.07.${10 + (sent % 50)}`,
  titulo,
  mensagem: '',
  agencia: '12345',
  conta: '456789',
  titularidade: '1',
  codigoCategoria: '1',
  lida: false,
  ...change,
});

// The user, the remembered answers and the recorded calls are shared by the whole module and would
// otherwise leak into the next test.
beforeEach(() => {
  KovUser.clear();
  forgetAnswers();
  opened.mockClear();
});

/** Opens the messages on a phone that contains these. Without arguments, reading them fails. */
async function show(...messages: RawMessage[]) {
  // Messages reach Target by naming this `opr`, 'alvo', in their `operacaoReact`.
  const operation = {
    opr: 'alvo',
    rn: true,
    targetBundle: BASE_BUNDLE,
    target: 'Target',
    loginRequired: true,
    checkAuthorization: false,
  };
  const { phone, logIn } = startSandbox({ answers: [answerAnyone(listOperations, () => ({ operacoes: [operation] }))] });
  // The phone's methods read this object on each call, so a test can assign to `messages` or
  // `fails` after rendering and the next read will see it.
  const held = { messages, fails: messages.length === 0, phone, logIn };
  // Replaces just these three methods; the rest of the manager remains the sandbox's own.
  Object.assign(phone.KovRNNotificationManager, {
    async getMessages() {
      if (held.fails) throw new Error('broken');
      return JSON.stringify(held.messages);
    },
    async markMessagesAsRead(codes: string[]) {
      // Builds new objects instead of changing the old ones, so a message that a test passed in
      // keeps its `lida`. The new state has to be read from `phone.messages`.
      held.messages = held.messages.map((each) => (codes.includes(each.codigoDoPush) ? { ...each, lida: true } : each));
    },
    async deleteMessages(codes: string[]) {
      held.messages = held.messages.filter(({ codigoDoPush }) => !codes.includes(codigoDoPush));
    },
  });
  await logIn('marina');
  // Has to follow the login: without an account the pilot list would land on a throwaway object
  // and have no effect.
  Object.assign(KovUser.account ?? {}, { pilotList: ['PND_SHOW_BADGE', 'FLUXO_PND_REACT'] });
  // VIEW_NEW_PUSH lets messages open in their own detail screens. A test that needs them switched
  // off overwrites these parameters after `show`.
  QelParametersPersistenceAS.qelParameters = { VIEW_NEW_PUSH: 'true', PND_ENABLE_BADGE: 'S' };
  render(<BundleStage />);
  return held;
}
/**
 * The search field marks the arrival in the category's list, so the title is pressed there and not
 * in the centre.
 */
async function openMessage(title: string) {
  await press('Avisos');
  await screen.findByLabelText('Pesquisar...');
  await press(title);
}

test('messages from the bank appear by themselves, and the tab shows how many are unread', async () => {
  const phone = await show(message('Primeira'));
  await screen.findByText('Primeira');
  phone.messages = [message('Segunda'), ...phone.messages];
  // Assigning to the held array tells the app nothing, so the test requests the update itself.
  await MessagesDataSource.updateMessagesAndBadges();
  await screen.findByText('Segunda');
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe('2'));

  fireEvent.click(screen.getByLabelText('Marcar Avisos como lidas'));
  await press('MARCAR');
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe('0'));
  expect(phone.messages.every(({ lida }) => lida)).toBe(true);
});

test('customers see how many operations wait for them, also above the messages of a category', async () => {
  await show(message('Primeira'));
  await field('2 novas');
  await press('Avisos');
  // Waiting for the search field ensures that the second '2 novas' is looked for after the
  // category has opened.
  await field('Pesquisar...');
  await field('2 novas');
  await press('Pendências de confirmação');
  await waitFor(() => expect(opened).toHaveBeenCalled());
});

test('"select all" only concerns the messages that the search shows', async () => {
  const phone = await show(message('Pix recebido'), message('Compra'), message('Aviso', { mensagem: 'Seu PIX saiu' }));
  await press('Avisos');
  const search = await screen.findByLabelText('Pesquisar...');
  await press('Editar');
  await press('Compra');
  fireEvent.change(search, { target: { value: 'pix' } });
  // Compra is hidden by the search but stays marked, and the two matches join it, which makes 3.
  // Aviso matches through its text 'Seu PIX saiu', so the search covers more than titles and
  // ignores case.
  await press('Selecionar todas');
  await screen.findByText('Excluir 3');
  fireEvent.change(search, { target: { value: '' } });
  // Takes Compra out of the selection again, leaving 3 - 1 = 2 marked messages, both of which
  // match the search.
  await press('Compra');
  fireEvent.change(search, { target: { value: 'pix' } });
  fireEvent.click(screen.getByLabelText('Fechar, edição'));
  await screen.findByText('Nenhuma ação foi feita, deseja voltar?');
  expect(screen.queryByLabelText('Fechar')).toBeNull(); // the customer has to decide
  await press('CANCELAR');
  await press('Excluir 2');
  await screen.findByText('Excluir 2 mensagens?');
  await press('EXCLUIR');
  await waitFor(() => expect(phone.messages.map(({ titulo }) => titulo)).toEqual(['Compra']));
  // The search is still 'pix' and only Compra is left, so the list reports no match although the
  // phone isn't empty.
  await screen.findByText('Não encontramos “pix”');
});

test('whoever holds the phone without a login can mark messages as read, but not delete them', async () => {
  await show(message('Compra'));
  await press('Avisos');
  await field('Pesquisar...');
  // Replaced only once the list is open, so the missing login affects just the editing that
  // follows. The spy sits on a shared object and must be restored for later tests.
  const login = vi.spyOn(KovUser, 'isUserLoggedIn').mockReturnValue(false);
  onTestFinished(() => login.mockRestore());
  await press('Editar');
  // Found first, so the absence of 'Excluir' is checked when the editing actions are already on
  // screen.
  await screen.findByText('Marcar como lida');
  expect(screen.queryByText('Excluir')).toBeNull();
});

test('what was read or deleted stays so when the bank sends it again, also after the next login', async () => {
  const { logIn } = await show(message('Do celular'));
  await screen.findByText('Do celular');
  const [offer, news] = [message('Oferta'), message('Novidade')];
  await MessagesDataSource.appendMessages([offer, news]);
  await screen.findByText('Novidade');
  // Both changes go through the data source, while `offer` and `news` themselves stay unread.
  // Appending them again therefore looks like the bank repeating its original messages.
  await MessagesDataSource.deleteSelectedMessages([news.codigoDoPush]);
  await MessagesDataSource.markAsReadSelectedMessages([offer.codigoDoPush]);
  // The first pass repeats the messages within the same login, the second after a new one. Both
  // must end with Novidade gone and Oferta read.
  for (const isNewLogin of [false, true]) {
    if (isNewLogin) {
      KovUser.clear();
      await logIn('marina');
    }
    await MessagesDataSource.appendMessages([offer, news]);
    const { result } = renderHook(useAllMessages);
    await waitFor(() =>
      expect(result.current.data?.map(({ titulo, lida }) => [titulo, lida])).toEqual([
        ['Oferta', true],
        ['Do celular', false],
      ]),
    );
  }
});

const json = JSON.stringify;
/**
 * `screen` and `route` must not arrive at the target, and `currentClient` must be replaced by the
 * real one.
 */
const taken = { screen: 'Start', currentClient: 'x', route: 'y' };

// The cut-off JSON in the second row yields no operation and there is no page either, so it ends
// in the same alert as a message without content. The fourth row gives `detailed` as the text
// 'true', which has to count as yes.
test.each<[string, Partial<RawMessage>, string | RegExp]>([
  ['no content', {}, 'Não foi possível apresentar a mensagem...'],
  ['an incomplete operation', { operacaoReact: '{"opr":' }, 'Não foi possível apresentar a mensagem...'],
  ['an unknown operation', { operacaoReact: json({ opr: 'nova' }) }, /somente na versão mais atual/],
  ['details to read first', { operacaoReact: json({ opr: 'alvo', detailed: 'true', message: 'x' }) }, 'CONTINUAR'],
  ['its own design', { template: 'TRANSACAO', dadosTemplate: json({ valor: 'R$ 5,00' }) }, 'R$ 5,00'],
])('a message with %s can still be read', async (_what, change, shown) => {
  const phone = await show(message('Olhe', change));
  await openMessage('Olhe');
  await screen.findByText(shown);
  // The message was marked as read on the phone, and the empty array means that Target never
  // rendered.
  expect([phone.messages[0].lida, opened.mock.calls]).toEqual([true, []]);
});

test("a malformed message shows what is readable and doesn't affect others", async () => {
  // The `as never` casts let values past the type check that the declared types rule out: a number
  // as time, objects as title and text, null details and even a null message.
  const torn = [
    message('Com relógio', { timestampCriacaoNotificacao: 1_709_650_000_000 as never }),
    message('Sem dia', { timestampCriacaoNotificacao: 'ontem' }),
    message({ pt: 'Oi' } as never, { mensagem: { pt: 'Olá' } as never, urlCentralizador: null as never }),
    message('Sem detalhes', { template: 'TRANSACAO', dadosTemplate: json({ valor: 'R$ 5,00', detalhes: null, botao: {} }) }),
    null as never,
  ];
  await show(message('Inteira'), ...torn);
  await press('Avisos');
  // None of the messages is titled 'Mensagem do Kov'; it stands in for a title that can't be
  // shown. The `All` query accepts a text that occurs more than once.
  for (const title of ['Inteira', 'Com relógio', 'Mensagem do Kov']) await screen.findAllByText(title);
  await press('Sem detalhes');
  await screen.findByText('R$ 5,00');
});

test("if the detail screens of messages are turned off, such a message doesn't run its operation either", async () => {
  const phone = await show(message('Olhe', { operacaoReact: json({ opr: 'alvo', detailed: true }) }));
  // Comes after `show`, which would set VIEW_NEW_PUSH again, and before the press that depends on
  // it.
  QelParametersPersistenceAS.qelParameters = {};
  await openMessage('Olhe');
  await waitFor(() => expect(phone.messages[0].lida).toBe(true));
  // Once the unread mark is gone the list has caught up, so the absences below aren't checked too
  // early.
  await waitFor(() => expect(screen.queryByLabelText('Não lida')).toBeNull());
  expect([opened.mock.calls, screen.queryByText('CONTINUAR')]).toEqual([[], null]);
});

test('when the list of all messages is empty, the categories are shown', async () => {
  // Stored before rendering, so the centre starts with the list of all messages.
  await preferences.setMessageCategoriesPresentationMode('EXPANDED');
  await show(message('Última'));
  fireEvent.click(await screen.findByLabelText('Opções de Última'));
  await press('Excluir');
  await press('EXCLUIR');
  // The stored preference has to change too, not just what is on screen.
  await waitFor(async () => expect(await preferences.getMessageCategoriesPresentationMode()).toBe('COLLAPSED'));
  await screen.findByText('Sem notificações');
  expect(screen.queryByText('Agrupar')).toBeNull();
});

test("a message opens its operation, but can't change the screen or the customer", async () => {
  await show(message('Abra', { codigoTipoNotificacao: 12, operacaoReact: json({ opr: 'alvo', valor: 10, ...taken }) }));
  await openMessage('Abra');
  await waitFor(() => expect(opened).toHaveBeenCalled());
  const { initial: _, ...params } = opened.mock.lastCall?.[0] ?? {};
  // The trip through JSON leaves plain data to compare. The type 12 arrives as the text '12',
  // while `valor` remains the number 10.
  expect(JSON.parse(JSON.stringify(params))).toEqual({
    valor: 10,
    codigoTipoNotificacao: '12',
    currentClient: json(KovUser.currentClient),
  });
});

test("says if the messages can't be loaded, and tries again", async () => {
  // Called without messages, so `fails` starts as true and the first read throws.
  const phone = await show();
  await screen.findByText('Não foi possível carregar');
  // The messages are still an empty array, so a successful retry ends in the empty state.
  phone.fails = false;
  await press('Tentar de novo');
  await screen.findByText('Sem notificações');
});

test("the phone's settings decide about notifications, and previews are only offered if notifications are on", async () => {
  const { phone } = await show(message('Olá'));
  // Settles with false whatever was asked for, like a phone that doesn't permit notifications.
  phone.KovRNNotificationManager.setNotificationStatus = (_on, settle) => settle(false);
  fireEvent.click(await screen.findByLabelText('Ajustes de notificações'));
  await screen.findByText('Pré-visualizar notificações');
  await press('Receber notificações');
  await waitFor(() => expect(screen.queryByText('Pré-visualizar notificações')).toBeNull());
  // This press asks for notifications again, but the phone answers false, so the account stays off
  // and previews stay hidden.
  await press('Receber notificações');
  await waitFor(() => expect(KovUser.account?.notification).toBe(false));
  expect(screen.queryByText('Pré-visualizar notificações')).toBeNull();
});

test('without previews, messages can only be read after the login', async () => {
  await show(message('Pix de Paulo'));
  await screen.findByText('Pix de Paulo');
  // Taken before the user is cleared, because the route and the restoring step need the account
  // when nobody is logged in.
  const { account } = KovUser;
  await changePreview(false);
  // The preference belongs to the account and `beforeEach` doesn't reset it, so it has to be
  // switched back on for later tests.
  onTestFinished(async () => void (account && (await accounts.setPreferenceForAccount(account, 'previewNotifications', true))));
  cleanup();
  KovUser.clear();
  render(<MessageCenter navigation={{} as Navigation} route={{ name: 'MessageCenter', params: { account } }} />);
  await screen.findByText('Entre na conta para ver');
  expect(screen.queryByText('Pix de Paulo')).toBeNull();
});

test('if several customers use a phone, messages can only be read without a login once somebody has switched that on', async () => {
  const { phone, logIn } = startSandbox();
  await accounts.loadClients();
  await accounts._clear();
  const told = vi.spyOn(phone.KovRNNotificationManager, 'showPreviews');
  // Looks only at the latest call, so each expectation concerns the step just before it.
  const shown = () => told.mock.lastCall?.[0].map((account) => (account as NormalizedAccount).nomeCliente);
  await logIn('marina');
  tellPreviews();
  expect(shown()).toEqual(['Marina Duarte Alves']);
  await logIn('rafael');
  tellPreviews();
  // The second customer empties the list for both: Marina, who was in it a moment ago, is gone as
  // well.
  expect(shown()).toEqual([]);
  // Applies to Rafael, who is logged in at this point, so Marina doesn't come back with him.
  await changePreview(true);
  expect(shown()).toEqual(['Rafael Moreira Dias']);
});

test("the phone shows a message's own page, whatever its address looks like, and customers read if it can't", async () => {
  const page = { urlCentralizador: 'https://paginas.kovara.example/informe?ano=2024' };
  const { phone } = await show(message('Rendimentos', page), message('Informe', page));
  const visits = vi.spyOn(phone.holder, 'visitNativeScreen');
  await openMessage('Informe');
  // Informe was created last, so `String(sent)` is its code. Both messages share one address, and
  // only the code tells them apart.
  await waitFor(() => expect(visits).toHaveBeenCalledWith('Mensagem', { pushCode: String(sent) }));
  // From here on the phone refuses to open pages, so the same kind of message must end in the
  // alert.
  phone.KovRNNotificationManager.openNotification = () => Promise.reject(new Error('broken'));
  await press('Rendimentos');
  await screen.findByText('Não foi possível apresentar a mensagem...');
});

test('writing to the manager opens a native screen', async () => {
  // Type 7 is only looked at once a message turns out to have a page address; without
  // `urlCentralizador` this one would end in the alert.
  const { phone } = await show(message('Oi', { codigoTipoNotificacao: 7, urlCentralizador: 'tela/Gerente/entrada' }));
  const visits = vi.spyOn(phone.holder, 'visitNativeScreen');
  await openMessage('Oi');
  await waitFor(() => expect(visits).toHaveBeenCalledWith('FALE_COM_GERENTE', undefined));
});
