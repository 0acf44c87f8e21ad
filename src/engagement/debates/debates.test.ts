/*
 * Tests the debates from the customer's side against a sandbox bank: sending, failing, loading
 * history, closing hours and unread counts. A test usually logs in, opens a conversation, and then
 * compares what the chat shows with what the bank has stored. Requests are disturbed either by
 * making an operation misbehave until it's mended, or by answering in the bank's place. Much of it
 * relies on the shared queue: once a later request is done, the earlier ones are done too.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovUser } from '@/core/user';
import { answering, type Gateway, standBefore, withoutContent } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { Conversation } from '../conversation/conversation';
import { pickedFile } from '../conversation/files';
import { ownMessage } from '../conversation/message';
import { findCountMessagesChat, saveAndUpdateCountMessagesChat, tellUnread } from '../conversation/unread';
import { until } from '../testing';
import { findUnreadBeforeLogin } from './before-login';
import { conversationOf } from './debate';
import { watchHours } from './hours';
import { KovRequestTimer } from './KovRequestTimer';
import {
  countUnread,
  countUnreadNotLoggedIn,
  type Debate,
  installDebateFaleCom,
  requestListDebates,
  requestListMessageData,
  SIGNALLING_CODES,
  sendAttachment,
  sendMessege,
} from './operations';
import { piecesOf } from './pieces';
import { takeIn } from './read';
import { debatesOf } from './sandbox';
import { consultUnreadMessages } from './unread';

// Logging out also ends the session that holds the conversations and request times. Fake clocks
// and spies would otherwise reach into the next test.
afterEach(() => {
  KovUser.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const messagesOf = ({ state }: Conversation) => state.getState().messages;
/**
 * Gives one mark for each message with this text, so comparing with a list of one mark also proves
 * that the text isn't shown twice.
 */
const marksOf = (chat: Conversation, text: string) => messagesOf(chat).flatMap((it) => (it.text === text ? [it.mark] : []));

/**
 * Loading ends only with a successful answer. Tests in which the bank refuses the first list can't
 * use this, and call `load` themselves.
 */
async function loaded(debate: Debate) {
  const chat = conversationOf(debate);
  chat.load();
  await until(() => expect(chat.state.getState().isLoadingMessages).toBe(false));
  return chat;
}

/**
 * The platform matters because texts from iOS are encoded before they're sent. `written` reads the
 * bank's current state at each call. The first debate already holds one such message, which is why
 * many tests skip it with `slice(1)`.
 */
async function start(platform: 'android' | 'ios' = 'android') {
  const { bank, logIn } = startSandbox({ platform });
  const gateway = standBefore(bank);
  const bento = await logIn('bento');
  const [debate] = await requestListDebates();
  const written = (place = 0) => debatesOf(bank, bento)[place].mensagens.filter(({ status }) => status);
  return { bank, gateway, bento, debate, written };
}

// A piece has at most 254 UTF-16 units. In the third case, splitting at the space would need three
// pieces (10, 254, 243), but the 508 units fit into two, so the long word is cut instead. In the
// fourth, the emoji takes units 254 and 255, so it moves to the second piece as a whole.
test.each([
  ['a'.repeat(600), [254, 254, 92]],
  [`${'a'.repeat(250)} ${'b'.repeat(100)}`, [250, 100]],
  [`${'a'.repeat(10)} ${'b'.repeat(497)}`, [254, 254]],
  [`${'a'.repeat(253)}😀`, [253, 2]],
  ['  ', []],
])(
  'a long text is sent in as few pieces as possible, split between words and never in the middle of an emoji (%#)',
  (text, lengths) => {
    expect(piecesOf(text).map(({ length }) => length)).toEqual(lengths);
  },
);

test.each(['android', 'ios'] as const)(
  'an answer from %s arrives unchanged and in order, each piece with its reference, in the debate where it was typed',
  async (platform) => {
    const { debate, written } = await start(platform);
    const chat = await loaded(debate);
    // Loaded last, so the bank would now add any text to this debate. The first chat has to
    // request its own messages again before it sends, and afterwards this one has to do the same.
    const other = await loaded(await installDebateFaleCom({ codigoTipoDebate: 2 }));
    const [question] = messagesOf(chat);
    // The first piece fills the limit exactly, so the text is split at the space that joins the
    // two. The percent sign would show a text that was encoded but not decoded, or the reverse.
    const pieces = ['R$ 1.200,50 (100%)'.padEnd(254, 'a'), 'fim'];
    chat.send(pieces.join(' '), question);
    other.send('outro');
    await until(() => expect(marksOf(other, 'outro')).toEqual(['sent']));
    expect(written().slice(1)).toMatchObject(
      pieces.map((textoMensagem) => ({ textoMensagem, textoMensagemOrigem: question.text })),
    );
    expect(written(1)).toMatchObject([{ textoMensagem: 'outro', textoMensagemOrigem: undefined }]);
    expect(messagesOf(chat)[0]).toMatchObject({ text: 'fim', quote: { author: 'Atendente Kov' } });
    expect(messagesOf(chat).filter(({ from }) => from === 'system')).toMatchObject([{ text: 'Atendimento iniciado' }]);
  },
);

// In the second case the bank may already have the text when the failure is reported. That's why
// sending again first asks for the messages, and skips a text that has arrived.
test.each(['fail', 'lost after acting'] as const)(
  'a text that failed with "%s" stays in the list, and appears once after sending it again',
  async (how) => {
    const { bank, debate, written } = await start();
    const chat = await loaded(debate);
    const mend = bank.misbehave(sendMessege, how);
    chat.send('oi');
    await until(() => expect(marksOf(chat, 'oi')).toEqual(['fail']));
    // The three messages that were loaded, and the failed one.
    expect(messagesOf(chat)).toHaveLength(4);
    mend();
    chat.resend(messagesOf(chat)[0]);
    // It waits in the queue behind the repeated text, so once it's marked as sent, the repetition
    // is over as well.
    chat.send('depois');
    await until(() => expect(marksOf(chat, 'depois')).toEqual(['sent']));
    expect(marksOf(chat, 'oi')).toHaveLength(1);
    expect(
      written()
        .map(({ textoMensagem }) => textoMensagem)
        .slice(1),
    ).toEqual(['oi', 'depois']);
  },
);

test('a long text that failed is sent again from its beginning, no matter which piece is pressed', async () => {
  const { bank, debate, written } = await start();
  const chat = await loaded(debate);
  const mend = bank.misbehave(sendMessege, 'fail');
  const pieces = ['a'.repeat(254), 'fim'];
  chat.send(pieces.join(' '));
  await until(() => expect(marksOf(chat, 'fim')).toEqual(['fail']));
  mend();
  // The newest message comes first, so this presses the last piece, "fim". The conversation
  // remembers which pieces belong together and starts with the first one that is still waiting.
  chat.resend(messagesOf(chat)[0]);
  await until(() => expect(marksOf(chat, 'fim')).toEqual(['sent']));
  expect(written().slice(1)).toMatchObject(pieces.map((textoMensagem) => ({ textoMensagem })));
});

test('if the bank refuses, its message is shown, and a debate closed by the attendant accepts no more texts', async () => {
  const { bank, gateway, bento, debate } = await start();
  const chat = await loaded(debate);
  const alert = vi.spyOn(KovAlert, 'alert').mockImplementation(() => {});
  // Only a refusal with a text from the bank opens an alert for a written message. For a
  // connection problem the mark is enough.
  gateway.at(sendMessege, answering(422, { error: 'Não envie senhas.' }));
  chat.send('oi');
  await until(() => expect(alert.mock.calls).toMatchObject([[{ message: 'Não envie senhas.' }, 'ERROR']]));

  const [held] = debatesOf(bank, bento);
  // The signal alone doesn't end the chat, since it may be from before a reopening. The
  // conversation requests the list again and shows the end only if the protocol is no longer open
  // there.
  held.indicadorProtocoloAberto = 'N';
  held.mensagens.push({
    timestampCriacaoMensagem: Date.now(),
    textoMensagem: 'Fim',
    codigoSinalizacaoMensagem: SIGNALLING_CODES.CLOSED,
  });
  chat.load();
  await until(() => expect(chat.state.getState().closingText).toBe('Este atendimento foi encerrado.'));
});

test("a company's employees don't read each other's conversations", async () => {
  const { logIn } = startSandbox();
  await logIn('aurora');
  await installDebateFaleCom({ codigoTipoDebate: 1 });
  expect(await requestListDebates()).toHaveLength(1);
  await logIn('aurora', 2);
  expect(await requestListDebates()).toEqual([]);
});

test("an earlier message with the same text isn't mistaken for one that failed", () => {
  const known = takeIn([], [{ timestampCriacaoMensagem: 5, textoMensagem: 'Olá', nomeIdentificacao: 'Paulo' }]);
  // The "ok" from the bank has time 1, before the known message with time 5. It belongs at the end
  // of the list with its own mark, while the failed "ok" stays at the top.
  const messages = takeIn(
    [{ ...ownMessage({ text: 'ok' }), mark: 'fail' }, ...known],
    [{ timestampCriacaoMensagem: 1, textoMensagem: 'ok' }],
  );
  expect(messages.map(({ mark }) => mark)).toEqual(['fail', undefined, 'sent']);
});

test('if a file is refused the customer is told, and it can be sent again', async () => {
  const { bank, debate, written } = await start();
  const chat = await loaded(debate);
  const alert = vi.spyOn(KovAlert, 'alert').mockImplementation(() => {});
  const mend = bank.misbehave(sendAttachment, 'fail');
  chat.attach(pickedFile('JVBERi0x', 'application/pdf', 7));
  await until(() => expect(alert).toHaveBeenCalledOnce());
  mend();
  chat.resend(messagesOf(chat)[0]);
  // The list must have exactly one entry: the own message disappears once the bank's version is
  // there, and the content of the file is still available in it.
  await until(() =>
    expect(messagesOf(chat).filter(({ file }) => file)).toMatchObject([{ mark: 'sent', file: { fileBase64: 'JVBERi0x' } }]),
  );
  // The app's text ends with the word PROTOCOLO, without a number. The stored text therefore
  // differs from the one that was sent.
  expect(written().at(-1)?.textoMensagem).toMatch(/^Arquivo PDF_7\.pdf enviado para análise, PROTOCOLO \d+$/);
});

test("earlier messages are loaded page by page, and polling doesn't offer them again", async () => {
  const { bank, bento, debate } = await start();
  const { mensagens } = debatesOf(bank, bento)[0];
  mensagens.unshift(
    ...Array.from({ length: 30 }, (_, place) => ({ timestampCriacaoMensagem: place + 1, textoMensagem: 'antes' })),
  );
  const chat = await loaded(debate);
  // There are 33 messages, of which one answer holds 20. The remaining 13 and the new text make 34
  // in the end.
  expect([messagesOf(chat).length, chat.state.getState().hasEarlier]).toEqual([20, true]);
  chat.loadEarlier?.();
  // This asks for the latest messages again, and there are older ones before them. Taking over
  // that hint would offer earlier messages that are already loaded, so `hasEarlier` has to stay
  // false.
  chat.load();
  chat.send('oi');
  await until(() => expect(marksOf(chat, 'oi')).toEqual(['sent']));
  expect([messagesOf(chat).length, chat.state.getState().hasEarlier]).toEqual([34, false]);
});

test('whoever returns after many messages sees all of them, also if loading them fails at first', async () => {
  const { bank, gateway, bento, debate } = await start();
  const chat = await loaded(debate);
  const before = messagesOf(chat).length;
  const { mensagens } = debatesOf(bank, bento)[0];
  const last = mensagens.at(-1)?.timestampCriacaoMensagem ?? 0;
  for (let each = 1; each <= 50; each++) {
    mensagens.push({ timestampCriacaoMensagem: last + each, textoMensagem: `${each}`, nomeIdentificacao: 'Paulo' });
  }
  let asked = 0;
  // The first request gets the latest messages, and the second, for those in the gap before them,
  // fails. Nothing of the first answer may be kept then, or the next load wouldn't notice the gap.
  gateway.at(requestListMessageData, (pass) => (++asked === 2 ? answering(500)(pass) : pass()));
  chat.load();
  await until(() => expect(chat.state.getState().isOffline).toBe(true));
  chat.load();
  await until(() => expect(messagesOf(chat)).toHaveLength(before + 50));

  // If the bank sends the latest messages again instead of those before them, it isn't asked for ever.
  const latest = { timestampCriacaoMensagem: last + 1000, textoMensagem: 'Até logo', nomeIdentificacao: 'Paulo' };
  const again = answering(200, { conversa: { mensagens: [latest], existeMaisMensagens: 'S' } });
  asked = 0;
  // The second answer leads to the same limit that it was requested with, which ends the search.
  // If it didn't, the error after nine requests would stop it, and the test would fail instead of
  // running on.
  gateway.at(requestListMessageData, (pass) => (++asked > 9 ? answering(500) : again)(pass));
  chat.load();
  await until(() => expect(messagesOf(chat)[0].text).toBe('Até logo'));
});

test("an answer refers to a message by the bank's own timestamp, and an unknown signal isn't shown as the customer's words", async () => {
  const { bank, gateway, debate } = await start('ios');
  const at = (second: number) => ({ timestampCriacaoMensagem: 1_000_000 + second });
  const mensagens = [
    { ...at(30), textoMensagem: 'Olá', nomeIdentificacao: 'Paulo' },
    { ...at(20), textoMensagem: 'Na fila', codigoSinalizacaoMensagem: 40 },
    { ...at(10), textoMensagem: 'Bom dia' },
  ];
  gateway.at(requestListMessageData, answering(200, { conversa: { mensagens, existeMaisMensagens: 'S' } }));
  const chat = await loaded(debate);
  expect(messagesOf(chat).map(({ from, text }) => [from, text])).toEqual([
    ['bank', 'Olá'],
    ['system', 'Na fila'],
    ['customer', 'Bom dia'],
  ]);
  chat.send('Oi', messagesOf(chat)[0]);
  chat.loadEarlier?.();
  const sent = () => vi.mocked(bank.handle).mock.calls.map(([{ text }]) => text && JSON.parse(text));
  // The limit is the timestamp of the oldest message. The request before it is the answer itself,
  // because the debate was requested last and needn't be requested again before sending.
  await until(() => expect(sent().at(-1)).toMatchObject({ timestampLimite: 1_000_010 }));
  expect(sent().at(-2)).toEqual({ mensagem: 'Oi', timestampCriacaoMensagemOrigem: 1_000_030 });
});

// In the second case the bank handles the request before the refusal is returned, so the debate is
// open there. As it's the only conversation, the text may be sent without asking again, which
// would just be refused once more.
test.each([
  ['answers nothing', withoutContent, undefined],
  [
    'refuses to answer',
    (pass) => pass().then(() => answering(422, { error: 'Histórico indisponível.' })(pass)),
    'Histórico indisponível.',
  ],
] as [string, Gateway, string?][])(
  'the first message can be written even if the bank %s about earlier ones',
  async (_, messages, told) => {
    const { gateway, debate } = await start();
    gateway.at(requestListMessageData, messages);
    const chat = conversationOf(debate);
    chat.load();
    await until(() => expect([gateway.sent(requestListMessageData), chat.state.getState().error?.message]).toEqual([1, told]));
    chat.send('Bom dia');
    await until(() => expect(marksOf(chat, 'Bom dia')).toEqual(['sent']));
  },
);

test("a text isn't sent if the bank refuses to open its debate, because it would end up in the one that was open before", async () => {
  const { gateway, debate, written } = await start();
  const other = await loaded(await installDebateFaleCom({ codigoTipoDebate: 2 }));
  await loaded(debate);
  // Unlike above, the request never reaches the bank, so the first debate stays the open one. Its
  // single message at the end proves that the text wasn't added there.
  gateway.at(requestListMessageData, answering(422, { error: 'Atendimento indisponível.' }));
  other.send('outro');
  await until(() => expect(marksOf(other, 'outro')).toEqual(['fail']));
  expect(written()).toHaveLength(1);
});

test('polling continues after a failure, and stops when the screen closes', async () => {
  const { bank, gateway, debate } = await start();
  const chat = await loaded(debate);
  // Faked only after loading, so that the wait between two polls can be skipped. The next poll is
  // planned when the previous one has ended, even if it failed.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const mend = bank.misbehave(requestListMessageData, 'fail');
  const stop = chat.watch();
  await until(() => expect(chat.state.getState().isOffline).toBe(true));
  mend();
  await vi.advanceTimersByTimeAsync(10_000);
  await until(() => expect(chat.state.getState().isOffline).toBe(false));
  stop();
  const asked = gateway.sent(requestListMessageData);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(gateway.sent(requestListMessageData)).toBe(asked);
});

// The columns are the time, whether somebody attends before it and according to the refresh, the
// expected calls of `setClosed`, and the number of refreshes. The clock starts one second early.
// In the last case the refresh fails, and just one more attempt may follow within the next 45
// seconds.
test.each([
  ['closes at closing time', '18:00:00', 'S', 'N', [true], 1],
  ['stays open while somebody still attends', '18:00:00', 'S', 'S', [], 1],
  ['opens at opening time', '09:00:00', 'N', 'S', [false], 1],
  ['stays closed at night', '03:00:00', 'N', 'N', [], 0],
  ['waits between requests if the bank fails', '18:00:00', 'S', undefined, [], 2],
] as const)('a debate %s', async (_, time, before, told, changes, asked) => {
  vi.useFakeTimers({ now: new Date(`2026-03-13T${time}`).getTime() - 1000 });
  let debate = { abertura: '09:00:00', fechamento: '18:00:00', indicadorAtendimentoAberto: before } as Debate;
  // Replaces the object instead of changing it, so `watchHours` must get the debate through the
  // function again after a refresh.
  const refresh = vi.fn(async () => {
    if (!told) throw new Error('away');
    debate = { ...debate, indicadorAtendimentoAberto: told };
  });
  const setClosed = vi.fn();
  onTestFinished(watchHours({ debate: () => debate, refresh, setClosed }));
  await vi.advanceTimersByTimeAsync(1000);
  expect(setClosed.mock.calls.flat()).toEqual(changes);
  await vi.advanceTimersByTimeAsync(45_000);
  expect(refresh).toHaveBeenCalledTimes(asked);
});

test("the unread count isn't requested too often, and is stored for the login screen", async () => {
  const { bank, gateway, bento, debate } = await start();
  const badge = vi.fn();
  onTestFinished(EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, badge, badge));
  await consultUnreadMessages();
  await consultUnreadMessages();
  expect([badge.mock.lastCall?.[0], gateway.sent(countUnread)]).toEqual([1, 1]);

  const mend = bank.misbehave(countUnreadNotLoggedIn, 'fail');
  // Telling the badge doesn't wait until the number is stored, so the first attempts may still
  // find the old state.
  await until(async () => expect(await findUnreadBeforeLogin(Number(bento.mainHolder.mci))).toBe(1));
  mend();
  expect(await findUnreadBeforeLogin(Number(bank.customers.marina.mainHolder.mci))).toBe(0);

  await loaded(debate);
  // Forced, because the time limit would otherwise suppress a request so soon after the last one.
  await consultUnreadMessages(true);
  expect(badge.mock.lastCall?.[0]).toBe(0);
});

test("if unread messages can't be counted after a login, the badge keeps the stored number", async () => {
  const { bank, bento } = await start();
  const badge = vi.fn();
  onTestFinished(EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, badge, badge));
  const mci = Number(bento.mainHolder.mci);
  await saveAndUpdateCountMessagesChat(mci, { debates: 3 });
  bank.misbehave(countUnread, 'fail');
  // Nothing has been counted since the login, so the 3 can only come from the number stored on the
  // device.
  await consultUnreadMessages();
  expect([badge.mock.lastCall?.[0], await findCountMessagesChat(mci)]).toEqual([3, 3]);
});

test('after a logout, the login still shows the unread messages of both chats', async () => {
  const { bento } = await start();
  const mci = Number(bento.mainHolder.mci);
  await consultUnreadMessages(true);
  tellUnread({ talks: 2 });
  await until(async () => expect(await findCountMessagesChat(mci)).toBe(3));
  KovUser.clear();
  await findUnreadBeforeLogin(0); // another customer, so the bank is asked again
  // The bank counts one message in the debates. It replaces only that part of the stored numbers,
  // and the two from the talks are kept: 1 + 2 = 3.
  expect(await findUnreadBeforeLogin(mci)).toBe(3);
});

test("a request isn't repeated too soon, even with a new timer", async () => {
  vi.useFakeTimers({ now: 1_000_000_000 });
  // A new timer for each question shows that the times are shared and not held by the instance.
  const may = (key: string) => new KovRequestTimer().shouldExecuteRequest(key, 5);
  expect(await may('chat')).toBe(true);
  await new KovRequestTimer().setRequestExecutionTimeStampForRequest('chat');
  expect([await may('chat'), await may('other')]).toEqual([false, true]);
  // Exactly 300,000 milliseconds have passed, and the limit itself already allows the request.
  vi.setSystemTime(Date.now() + 5 * 60_000);
  expect(await may('chat')).toBe(true);
  // The stored time now lies in the future, so the time passed is negative, which must not block
  // the request.
  vi.setSystemTime(0);
  expect(await may('chat')).toBe(true);
});
