/*
 * Tests the chat from the app's engine to the sandbox's broker, with a real session between them.
 * Most tests call start, which logs a customer in, opens an attendance and watches its chat; they
 * then act through the chat, speak as the attendant through the desk, or use tell to send raw
 * messages that the sandbox wouldn't send. Results are read from the chat's state and from the
 * payloads that the broker recorded. Delivery is asynchronous, so a test waits with until for a
 * result, or with settled before it checks that something did not happen.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovLinking } from '@/core/files';
import { KovUser } from '@/core/user';
import { deskOf, startSandbox } from '@/sandbox';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { ENDED } from '../conversation/conversation';
import { pickedFile } from '../conversation/files';
import { type BrokerMessage, CHAT_HANDLED, CHAT_SENT, message } from '../session';
import type { ChatMessage, IndicatorAction } from '../session/chat-records';
import { settingsOf } from '../session/sandbox';
import { connectEngine, until, untilConnected } from '../testing';
import { indicatorClickAction } from './buttons';
import { digestOf } from './digest';
import { waitRoomList } from './rooms';
import { talkOf } from './talk';

// The user, the clock and the spies are shared by the tests of this file, so whatever one test
// leaves behind would reach the next.
afterEach(() => {
  KovUser.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * The id differs from the customer's and doesn't begin with E, so these messages come from the
 * bank and get the title of a human attendant.
 */
const ATTENDANT = { senderRole: 'ATTENDANT', sender: { channel: 'PLT', id: 'F1' } };
const SERVICE = { senderRole: 'SYSTEM', sender: { id: 'servico' } };
/**
 * Carries no meaning for the chat. It only marks a point in the stream of messages for settled.
 */
const PING = message<object>('test', 'ping');

/**
 * The settings are changed before the login and the connection, so that the session already starts
 * with them. The attendance is also opened first, so the chat has something to load.
 */
async function start(settings = {}) {
  const { bank, logIn } = startSandbox();
  Object.assign(settingsOf(bank), settings);
  const marina = await logIn('marina');
  const desk = deskOf(bank, marina);
  const attendance = desk.open('Pix');
  const session = await connectEngine();
  const chat = talkOf(session, attendance.protocolNumber);
  const leave = chat.watch();
  // Without this wait, the answer with the history could mix with the messages that a test sends.
  await until(() => expect(chat.state.getState().isLoadingMessages).toBe(false));

  // The payload is deliberately unchecked, because some tests send messages with the wrong shape.
  const tell = <P>(named: BrokerMessage<P>, payload: unknown) => bank.broker.tell(marina, named, payload as P);
  // Serves as id and as time, so messages are ordered by when wire created them, not by when they
  // are told: the first gets 1, the second 2.
  let count = 0;
  return {
    broker: bank.broker,
    desk,
    attendance,
    session,
    chat,
    leave,
    tell,
    alert: vi.spyOn(KovAlert, 'alert').mockImplementation(() => {}),
    // Read again at each call, because the state changes. The newest message comes first.
    messages: () => chat.state.getState().messages,
    own: () => chat.state.getState().messages.filter(({ from }) => from === 'customer'),
    /** A message from the attendant that wasn't sent by the sandbox. */
    wire: (more: Partial<ChatMessage>): ChatMessage => {
      const { ticket, protocolNumber } = attendance;
      // The customer's mci is filled in so that isOfBank can compare it with the sender. The
      // overrides come last, so a test can also replace it or take it away.
      return {
        ...ATTENDANT,
        ticket,
        protocolNumber,
        mci: marina.mainHolder.mci,
        messageID: ++count,
        senderTimestamp: count,
        ...more,
      };
    },
    /** Resolves when everything sent before has arrived. */
    settled: () =>
      new Promise((done) => {
        // The ping takes the same way as the messages before it, so they have been handled once it
        // arrives.
        session.on(PING, done);
        tell(PING, {});
      }),
  };
}

test('a text is sent with its ticket and the message it answers, gets its marks, and is echoed to the service', async () => {
  const { broker, desk, attendance, chat, messages, own } = await start();
  const { messageID } = desk.say(attendance, ATTENDANT, { content: 'Olá' });
  // The sandbox gives the name in capitals, and the chat shows it in normal case.
  await until(() => expect(chat.state.getState().people.F1?.name).toBe('Ana Ribeiro'));
  expect(chat.state.getState().canAnswer).toBe(true);
  chat.send('Oi', messages()[0]);
  // Checked right after sending, without waiting: the text has to appear before the service
  // answers, still without a mark.
  expect(own()).toMatchObject([{ text: 'Oi', mark: '' }]);
  await until(() => expect(own()).toMatchObject([{ mark: 'read' }]));
  const { ticket } = attendance;
  expect(broker.payloadsOf(CHAT_SENT.sendText)).toMatchObject([{ ticket, content: 'Oi', parentMessageID: messageID }]);
  // The reference is the id that the service gave the text. The comparison is exact, so a second
  // echo would fail the test.
  expect(broker.payloadsOf(CHAT_SENT.statusEcho)).toEqual([{ ticket, messageID: own()[0].reference, status: 'SENT' }]);
  // The chat is being watched, so the first report is already 'read' and no 'received' comes
  // before it.
  expect(broker.payloadsOf(CHAT_SENT.messageStatus)[0]).toEqual({ ticket, messageID, status: 'read' });
});

test('if the broker disconnects during a text and an upload, neither is lost or appears twice', async () => {
  const { broker, attendance, session, chat, own } = await start();
  const mend = broker.misbehave('away');
  chat.send('Oi');
  // The last argument ends up in the file's name, by which uploads are told apart, so the two
  // files need different numbers.
  chat.attach(pickedFile('JVBERi0x', 'application/pdf', 1));
  chat.attach(pickedFile('iVBORw0KGgo=', 'image/png', 2));
  await until(() => expect(own().map(({ mark }) => mark)).toEqual(['fail', 'fail', 'fail']));
  expect(chat.state.getState().isOffline).toBe(true);
  mend();
  await untilConnected(session);
  // Each of the three is sent again twice, once in reverse order. The list is built before the
  // loop, so the second round uses the old failed messages, like a customer who presses twice.
  for (const failed of [...own().reverse(), ...own()]) chat.resend(failed);
  await until(() => expect(own().map(({ mark }) => mark)).toEqual(['read', 'read', 'read']));
  // Counted at the desk, because duplicates there might not show in the app's own list.
  expect(attendance.messages.filter(({ senderRole }) => senderRole === 'REQUESTER')).toHaveLength(3);
  expect(chat.state.getState().isOffline).toBe(false);
});

test("if the service refuses or ignores a text or file it's marked as failed, and the next file is still sent", async () => {
  const { broker, desk, attendance, session, chat, own } = await start();
  // Only these two are replaced, so that the waiting times can be skipped while the date and other
  // timers keep running.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const other = desk.open('Conta');
  const second = talkOf(session, other.protocolNumber);
  second.load();
  await until(() => expect(second.state.getState().canAttach).toBe(true));
  // Claims that everything was sent although nothing reaches the broker, so the app waits for
  // answers that never come.
  const swallowing = vi.spyOn(session, 'pullTo').mockResolvedValue(true);
  chat.send('perdida');
  chat.attach(pickedFile('JVBERi0x', 'application/pdf', 1));
  // Attached while the first file is still waiting for its answer, so it has to queue. By the time
  // its turn comes, sending works again.
  second.attach(pickedFile('iVBORw0KGgo=', 'image/png', 2));
  swallowing.mockRestore();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(own().map(({ mark }) => mark)).toEqual(['fail', 'fail']);
  // The twelve characters of base64 end with one padding sign, so they hold 12 / 4 * 3 - 1 = 8
  // bytes.
  const png = { fileContent: 'base64,iVBORw0KGgo=', name: 'PNG_2.png', mimeType: 'image/png', size: 8, partSize: 65_536 };
  await until(() => expect(broker.payloadsOf(CHAT_SENT.startUpload)).toEqual([{ ticket: other.ticket, ...png }]));

  // Set directly on the attendance, so the app isn't told and still tries to send. The sandbox
  // then refuses the text.
  attendance.status = 'FINISHED';
  chat.send('recusada');
  await until(() => expect(own()[0]).toMatchObject({ text: 'recusada', mark: 'fail' }));
});

test("a file that the service still examines isn't marked as failed, and gets its mark when it's accepted", async () => {
  const { session, chat, tell, settled, own } = await start();
  // Keeps the upload away from the sandbox, which would accept it at once. The test gives the
  // service's answers itself.
  vi.spyOn(session, 'pullTo').mockResolvedValue(true);
  chat.attach(pickedFile('JVBERi0x', 'application/pdf', 1));
  // The completion below has neither name nor id, so the app has to learn from this message that
  // A9 is its upload.
  tell(CHAT_HANDLED.uploadProgress, { fileID: 'A9', percent: 100 });
  tell(CHAT_HANDLED.uploadCompleted, { status: 'UPLOADED' });
  await settled();
  // UPLOADED is neither an acceptance nor a refusal, so the mark stays empty until the file's
  // status arrives.
  expect(own()).toMatchObject([{ mark: '', file: { progress: 0 } }]);
  tell(CHAT_HANDLED.fileStatus, { fileID: 'A9', status: 'VALID' });
  await settled();
  expect(own()).toMatchObject([{ mark: 'sent' }]);
});

test("duplicate, late, foreign and invalid messages don't damage the list", async () => {
  const { desk, chat, tell, wire, settled, messages } = await start();
  // They get the ids 1, 2 and 3 here but are told in another order below, some of them twice. The
  // second is the customer's own without an mci, so only its role shows whose it is.
  const [first, mine, removed] = [
    wire({ content: 'um' }),
    wire({ ...desk.requester, content: 'dois', mci: undefined }),
    wire({ content: 'três' }),
  ];
  // Both statuses arrive before their messages and have to be kept until then. One is wrapped in a
  // payload and the other isn't; both forms count.
  tell(CHAT_HANDLED.messageStatus, { payload: { messageID: mine.messageID, status: 'read' } });
  tell(CHAT_HANDLED.messageStatus, { messageID: removed.messageID, status: 'removed' });
  // In turn: no id, a content that isn't text, a time that isn't a number, and a file without a
  // name. isReadable rejects each of them.
  const nonsense = [{}, { ...wire({}), content: { a: 1 } }, { ...wire({}), senderTimestamp: 'x' }, { ...wire({}), file: 3 }];
  for (const told of [removed, mine, ...nonsense, first, removed, mine, wire({ protocolNumber: 9 })])
    tell(CHAT_HANDLED.message, told);
  // Sends every kind of message that the app handles with values of the wrong type. A handler that
  // trusted them would break the checks below.
  for (const named of Object.values(CHAT_HANDLED)) tell(named as BrokerMessage, { attendance: 7, messages: null, payload: 1 });
  await settled();
  // The removed message keeps its place in the list and is only flagged, even though it's told
  // again after its status.
  expect(messages()).toMatchObject([{ isRemoved: true }, { text: 'dois', mark: 'read' }, { text: 'um', title: 'Atendente' }]);
  expect(chat.state.getState().closingText).toBeUndefined();
});

test('the chat follows its own protocol number: typing, a new ticket, the survey and the end', async () => {
  const { broker, attendance, session, chat, tell, settled } = await start();
  const { protocolNumber, ticket } = attendance;
  async function after(named: BrokerMessage<any>, event: object) {
    tell(named, event);
    await settled();
    return chat.state.getState();
  }
  // By default the status belongs to this chat and brings the new ticket T2; single tests override
  // either.
  const status = (status: string, more = {}) =>
    after(CHAT_HANDLED.sessionStatus, { status, protocolNumber, ticket: 'T2', ...more });
  const typing = (id?: string) => after(CHAT_HANDLED.typingStatus, { ticket, typing: true, user: { id } });
  // The service also reports the customer's own typing, which must not look like the attendant's.
  expect((await typing(session.shared.id)).isTyping).toBeFalsy();
  expect((await typing('F1')).isTyping).toBe(true);
  // Another protocol number, so the end of that chat must not ask for feedback in this one.
  expect((await status('CLOSED', { protocolNumber: 9 })).showFeedback).toBeFalsy();
  await status('IN_PROGRESS');
  // A released chat doesn't bring a ticket to write to: the text below still goes out with T2, not
  // T3.
  await status('RELEASED', { ticket: 'T3' });
  chat.send('Oi');
  await until(() => expect(broker.payloadsOf(CHAT_SENT.sendText)).toMatchObject([{ ticket: 'T2' }]));
  expect(await status('CLOSED')).toMatchObject({ showFeedback: true, isTyping: false });

  const mend = broker.misbehave('away');
  // A rating that can't be sent is rejected, and the question stays so that the customer can try
  // again.
  await expect(chat.rate?.(4)).rejects.toThrow('Sem conexão');
  expect(chat.state.getState().showFeedback).toBe(true);
  mend();
  expect(await status('ARCHIVED')).toMatchObject({ showFeedback: false, closingText: 'Este atendimento foi encerrado.' });
});

test("only the service can set the survey's address, and only for the survey", async () => {
  const { tell, wire, settled, messages } = await start();
  const opened = vi.spyOn(KovLinking, 'openURL').mockResolvedValue();
  const link = (content: string, more = {}) => wire({ senderMessageID: 'SATISFACTION_LINK_MESSAGE', content, ...more });
  // Created first, so it has the lowest id and time of the four messages, although it's told
  // third.
  const survey = wire({ ...SERVICE, senderMessageID: 'SATISFACTION_MESSAGE', content: 'Pesquisa' });
  const told = [
    link('https://falso.br'),
    link("Responda <a href='https://pesquisa.br?chat=1&amp;nota=5'>aqui</a>.", SERVICE),
    survey,
    wire({ content: 'B', indicatorID: 9999 }),
  ];
  for (const each of told) tell(CHAT_HANDLED.message, each);
  await settled();
  // The survey stands on top although it's the oldest. The service's link message isn't listed,
  // because it only supplies the address; the attendant's imitation is shown as ordinary text.
  expect(messages().map(({ text }) => text)).toEqual(['Pesquisa', 'B', 'https://falso.br']);
  // This message uses the same indicator as the survey's link. It has no button, which shows that
  // the address was added to a copy.
  expect(messages()[1].buttons).toEqual([]);
  messages()[0].buttons?.[0].onPress();
  // The address is taken out of the HTML link, and &amp; is turned back into a plain &.
  await until(() => expect(opened).toHaveBeenCalledExactlyOnceWith('https://pesquisa.br?chat=1&nota=5'));
});

test('the service may explain a message after sending it', async () => {
  const { tell, wire, settled, messages } = await start();
  tell(CHAT_HANDLED.message, wire({ content: 'Olá, #NOME#!', indicatorID: 77 }));
  await settled();
  const indicatorReplacements = [{ replaceFrom: '#NOME#', replaceTo: 'Marina' }];
  // The second action has no label, so its button shows the text that it would send. That action
  // is also written with single quotes, which have to be understood.
  const indicatorActions = [
    { type: 'link', action: 'https://kovara.example', label: 'Ver' },
    { type: 'send_message', action: "{'content':'Sim'}" },
  ];
  // The id is a string here and a number in the message; the two still have to match.
  tell(CHAT_HANDLED.indicators, { indicatorsParams: [{ indicatorID: '77', indicatorReplacements, indicatorActions }] });
  await until(() => expect(messages()).toMatchObject([{ text: 'Olá, Marina!', buttons: [{ label: 'Ver' }, { label: 'Sim' }] }]));
});

test('a new chat can be written in, and the rooms are known, even if the service leaves the questions about them unanswered', async () => {
  const { broker, session, tell, settled } = await start();
  const rooms = [{ cellSubject: 'Cartões', room: { cell: 'cartoes' } }];
  tell(CHAT_HANDLED.rooms, { chatBotRooms: rooms });
  // The sandbox has no attendance with this number and doesn't answer questions about it. The
  // ticket is known only from this status, which arrives before the chat is first asked for.
  tell(CHAT_HANDLED.sessionStatus, { status: 'OPEN', protocolNumber: 77, ticket: 88 });
  await settled();
  talkOf(session, '77').send('Oi');
  await until(() => expect(broker.payloadsOf(CHAT_SENT.sendText)).toMatchObject([{ ticket: 88, content: 'Oi' }]));

  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // Keeps the question about the rooms from being sent, so no answer comes.
  vi.spyOn(session, 'publishMonitoration').mockReturnValue();
  const offered = waitRoomList(session);
  // Exactly as long as waitRoomList waits. After that it returns the rooms told above, which
  // startChat stored in the session.
  await vi.advanceTimersByTimeAsync(3000);
  expect(await offered).toEqual(rooms);
});

test('a button can only do what is allowed for buttons', async () => {
  const { broker, desk, attendance, session, chat, wire, alert, own } = await start();
  const told = wire({});
  // In turn: an unencrypted address, a script, a message without an operation, a text that isn't a
  // record, and a navigation without a target.
  const forbidden: IndicatorAction[] = [
    { type: 'link', action: 'http://a.br' },
    { type: 'link', action: 'javascript:alert(1)' },
    { type: 'publish', action: "{'service':'pesquisa'}" },
    { type: 'send_message', action: 'no record' },
    { type: 'navigation', action: '{}' },
  ];
  for (const action of forbidden) await indicatorClickAction(session, told, action);
  // One alert for each, so none of them is dropped without the customer noticing.
  expect(alert).toHaveBeenCalledTimes(forbidden.length);

  // The apostrophe inside double quotes must survive, although records in single quotes are
  // accepted too.
  await indicatorClickAction(session, told, { type: 'send_message', action: '{"content":"Conta d\'água"}' });
  await until(() => expect(own()).toMatchObject([{ text: "Conta d'água" }]));
  const [sent] = broker.payloadsOf(CHAT_SENT.sendText);
  expect(sent).toMatchObject({ protocol: attendance.protocolNumber, senderMessageID: `local_message_${sent.senderTimestamp}` });
  const clicks = () => broker.payloadsOf(CHAT_SENT.messageStatus).filter(({ status }) => status === 'clicked');
  // Exactly one click: the forbidden actions above must not have been reported as clicked.
  await until(() => expect(clicks()).toHaveLength(1));

  await indicatorClickAction(session, told, {
    type: 'publish',
    action: "{'service':'pesquisa','operation':'resposta','payload':{'nota':5}}",
  });
  await until(() => expect(broker.payloadsOf(message('pesquisa', 'resposta'))).toEqual([{ nota: 5 }]));

  // Options may have a number as their content; textToSend turns 1 into '1'.
  await indicatorClickAction(session, told, { type: 'send_message', action: "{'content':1}" });
  await until(() => expect(own()).toMatchObject([{ text: '1' }, { text: "Conta d'água" }]));
  // Unlike a change of the attendance's status field alone, this also tells the app, so the chat
  // knows that it has ended.
  desk.setStatus(attendance, 'FINISHED');
  await until(() => expect(chat.state.getState().closingText).toBe(ENDED));
  await indicatorClickAction(session, told, { type: 'send_message', action: "{'content':'Sim'}" });
  // Still the two earlier texts: after the end, the button explains why instead of sending.
  expect([own().length, alert.mock.lastCall?.[0]]).toEqual([2, ENDED]);
});

test('a text sent by a button and refused by the service appears once as failed, and can be sent again', async () => {
  const { broker, attendance, session, chat, tell, wire, settled, own } = await start();
  // Changed without telling the app, so the button still sends and the sandbox refuses the text.
  attendance.status = 'RELEASED';
  await indicatorClickAction(session, wire({}), { type: 'send_message', action: "{'content':'Sim'}" });
  await until(() => expect(own()).toMatchObject([{ text: 'Sim', mark: 'fail' }]));
  const [event] = broker.payloadsOf(CHAT_SENT.sendText);
  tell(CHAT_HANDLED.sendTextFail, { event });
  // The same refusal again must not add a second entry, and one with another protocol number must
  // not appear in this chat.
  tell(CHAT_HANDLED.sendTextFail, { event: { ...event, senderMessageID: 'of another chat', protocol: 9 } });
  await settled();
  attendance.status = 'IN_PROGRESS';
  chat.resend(own()[0]);
  await until(() => expect(own()).toMatchObject([{ text: 'Sim', mark: 'read' }]));
});

test('a file is downloaded once automatically, after a failure only on request, and is reported as read unless it was pressed', async () => {
  const { broker, desk, attendance, chat, tell, messages, alert } = await start();
  const [lost, good] = ['../../segredo.pdf', 'b.pdf'].map((name) => desk.keepFile(name, 'application/pdf', 'JVBERi0x'));
  // The message will still offer the file, but the sandbox answers its download with NOT_FOUND.
  desk.contents.delete(lost.fileID);
  // Only this file gets a RECEIVED report. The other is already VALID, which startChat doesn't
  // confirm.
  tell(CHAT_HANDLED.fileAvailable, { fileID: lost.fileID, status: 'AVAILABLE' });
  tell(CHAT_HANDLED.fileAvailable, { fileID: good.fileID, status: 'VALID' });
  desk.say(attendance, ATTENDANT, { file: lost });
  // The path in the name is made harmless for the file system before it's shown: slashes are
  // replaced and the leading dots are gone.
  await until(() => expect(messages()[0].file?.name).toBe('-..-segredo.pdf'));
  chat.downloadByItself?.(messages()[0]);
  await until(() => expect(messages()[0].file?.downloadError).toBe(true));
  // After a failure the automatic download doesn't try again, and the customer isn't disturbed by
  // an alert.
  chat.downloadByItself?.(messages()[0]);
  expect([messages()[0].file?.isDownloading, alert.mock.calls]).toEqual([false, []]);

  desk.contents.set(lost.fileID, 'JVBERi0x');
  // A press does try again, and the content is there now.
  chat.download?.(messages()[0]);
  desk.say(attendance, ATTENDANT, { file: good });
  await until(() => expect(messages()).toMatchObject([{}, { file: { fileBase64: 'JVBERi0x', downloadError: false } }]));
  // The newest message now holds the good file. It's reported as READ, while the pressed one only
  // has its earlier RECEIVED.
  chat.downloadByItself?.(messages()[0]);
  await until(() =>
    expect(broker.payloadsOf(CHAT_SENT.fileStatus)).toEqual([
      { fileID: lost.fileID, status: 'RECEIVED' },
      { fileID: good.fileID, status: 'READ' },
    ]),
  );
  tell(CHAT_HANDLED.fileStatus, { fileID: good.fileID, status: 'REMOVED' });
  await until(() => expect(messages()).toHaveLength(1));
});

// Runs once for each of the two messages, since either may bring the news.
test.each([CHAT_HANDLED.fileAvailable, CHAT_HANDLED.fileStatus])(
  'a file that the bank is still uploading is downloaded as soon as $operation says that it is there',
  async (named) => {
    const { desk, attendance, chat, tell, messages, settled } = await start();
    // As the screen does whenever it draws a message again.
    chat.state.subscribe(({ messages }, before) => {
      // A changed message is a new object, so comparing by identity finds those that would be
      // drawn again.
      for (const message of messages) if (!before.messages.includes(message)) chat.downloadByItself?.(message);
    });
    const file = { ...desk.keepFile('a.pdf', 'application/pdf', 'JVBERi0x'), status: 'UPLOADING' };
    desk.say(attendance, ATTENDANT, { file });
    await settled();
    // While the file is being uploaded, the request to download it must not start anything, or it
    // would fail and not be repeated.
    expect(messages()[0].file?.isDownloading).toBeFalsy();
    tell(named, { fileID: file.fileID, status: 'VALID' });
    await until(() => expect(messages()[0].file?.fileBase64).toBe('JVBERi0x'));
  },
);

test('the service can turn off attachments, answers, the echo and automatic downloads', async () => {
  // The service sends these settings as text, so 'false' has to be read as no and not as a filled
  // string.
  const off = { FILE_ATTACHER: 'false', ANSWER_MESSAGE: 'false', SEND_STATUS: 'false', AUTOMATIC_DOWNLOAD_ENABLE: 'false' };
  const { broker, desk, attendance, chat, messages, own } = await start(off);
  desk.say(attendance, ATTENDANT, { file: desk.keepFile('a.pdf', 'application/pdf', 'JVBERi0x') });
  await until(() => expect(messages()).toHaveLength(1));
  chat.downloadByItself?.(messages()[0]);
  chat.send('Oi');
  // Once the text is read, its echo would have been sent, so the empty list below means something.
  await until(() => expect(own()[0].mark).toBe('read'));
  expect(chat.state.getState()).toMatchObject({ canAttach: false, canAnswer: false });
  expect([broker.payloadsOf(CHAT_SENT.startDownload), broker.payloadsOf(CHAT_SENT.statusEcho)]).toEqual([[], []]);
});

test('a chat that ended unnoticed is no longer listed as open, and one that is known to have ended stays', async () => {
  const { attendance, session } = await start();
  const digest = digestOf(session);
  const listed = () => digest.getState().attendance.map(({ cellSubject, status }) => `${cellSubject} ${status}`);
  await until(() => expect(listed()).toEqual(['Pix IN_PROGRESS']));
  // With true, finished attendances are asked for too, and the sandbox adds an older one about
  // cards.
  digest.requestDigestAttendances(true);
  await until(() => expect(listed()).toEqual(['Cartões FINISHED', 'Pix IN_PROGRESS']));
  // The app isn't told. The next answer leaves out both attendances, because the sandbox omits
  // finished ones: the one last seen as open has to go, and the one known as finished has to stay.
  attendance.status = 'FINISHED';
  digest.requestDigestAttendances(false);
  await until(() => expect(listed()).toEqual(['Cartões FINISHED']));
});

test("messages that arrive while no chat is open count as received but unread, and the badge includes them until they're read", async () => {
  const { desk, attendance, session, chat, leave } = await start();
  const badge = vi.fn();
  onTestFinished(EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, badge, badge));
  // From here on no screen watches the chat, so startChat confirms its messages as received.
  leave();
  const said = desk.say(attendance, ATTENDANT, { content: 'Ainda aí?' });
  await until(() => expect([said.status, badge.mock.lastCall?.[0]]).toEqual(['received', 1]));
  expect(digestOf(session).getState().attendance).toContainEqual(expect.objectContaining({ unreadMessages: 1 }));
  const leaveAgain = chat.watch();
  // Watching the chat again is enough to report the waiting message as read.
  await until(() => expect(said.status).toBe('read'));
  leaveAgain();
  await until(() => expect(badge.mock.lastCall?.[0]).toBe(0));
});

test('a removed file stays away when the service sends its indicators again', async () => {
  const { desk, tell, wire, settled, messages } = await start();
  const file = { ...desk.keepFile('a.pdf', 'application/pdf', 'JVBERi0x'), status: 'VALID' };
  // The indicator isn't known yet, so the message depends on the list of indicators that comes
  // later.
  tell(CHAT_HANDLED.message, wire({ content: '', file, indicatorID: 77 }));
  await until(() => expect(messages()).toHaveLength(1));
  tell(CHAT_HANDLED.fileStatus, { fileID: file.fileID, status: 'REMOVED' });
  await until(() => expect(messages()).toHaveLength(0));
  // Makes the app build its messages again from what it stored. The removal must not be lost in
  // that step.
  tell(CHAT_HANDLED.indicators, { indicatorsParams: [] });
  await settled();
  expect(messages()).toHaveLength(0);
});
test('a file that has become available can still be downloaded after the service sends its indicators again', async () => {
  const { desk, chat, tell, wire, settled, messages } = await start();
  const file = { ...desk.keepFile('a.pdf', 'application/pdf', 'JVBERi0x'), status: 'UPLOADING' };
  tell(CHAT_HANDLED.message, wire({ content: '', file, indicatorID: 77 }));
  await until(() => expect(messages()).toHaveLength(1));
  // The new status has to be kept with the stored message. If it reached only the displayed one,
  // the indicators below would bring UPLOADING back, and the download wouldn't start.
  tell(CHAT_HANDLED.fileStatus, { fileID: file.fileID, status: 'VALID' });
  await settled();
  tell(CHAT_HANDLED.indicators, { indicatorsParams: [] });
  await settled();
  chat.downloadByItself?.(messages()[0]);
  await until(() => expect(messages()[0].file?.fileBase64).toBe('JVBERi0x'));
});
