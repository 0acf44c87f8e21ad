/*
 * Runs the engagement session against a sandboxed bank and broker, from login and reconnection to
 * logout, access rights and payload cleaning. `begin` starts the sandbox with an echo service and
 * logs a customer in; a test then opens a session, makes the bank or broker misbehave and checks
 * what reached either side. Messages travel asynchronously, so expectations about them are polled
 * with `until`. The tests at the end call the cleaning, parameter and token helpers directly,
 * without a sandbox.
 */
import mqtt from 'mqtt';
import { expect, onTestFinished, test, vi } from 'vitest';
import { shellSocket } from '@/core/shell';
import { KovUser } from '@/core/user';
import { listen, startSandbox } from '@/sandbox';
import { checkConnection, mirvoConnect } from '../engine';
import { connectEngine, until, untilConnected } from '../testing';
import { checkAllElementsToString } from './clean-payload';
import { currentSession, openSession, SENT, startNewProtocol } from './index';
import { requestAccess } from './operations';
import { DEFAULT_ROOM, settingsOf } from './sandbox';
import { getParamFromExtractor } from './settings';
import { decodeAtob, parseJwt } from './token';
import { message, topicsOf } from './wire';

const ask = message<{ text: string }>('echo', 'ask');
const tell = message<{ text: string }>('echo', 'tell');
/**
 * Sends the text of an `ask` back as a `tell`, so a test can see that a message made the whole way
 * to the service and back.
 */
const echo = listen(ask, ({ payload, reply }) => reply(tell, payload));

async function begin(settings = {}) {
  const sandbox = startSandbox({ listeners: [echo] });
  // The settings are changed before the login and before any session exists, so a session opened
  // later starts with them.
  Object.assign(settingsOf(sandbox.bank), settings);
  return { ...sandbox, broker: sandbox.bank.broker, marina: await sandbox.logIn('marina') };
}

test('a lost connection is restored automatically, and the messages sent in the meantime arrive', async () => {
  const { broker, marina } = await begin();
  const session = await connectEngine();
  const told: string[] = [];
  session.on(tell, ({ text }) => told.push(text));
  expect(await session.pullTo(ask, { text: 'olá' })).toBe(true);
  await until(() => expect(told).toEqual(['olá']));

  const mend = broker.misbehave('away');
  // A message sent while the broker is away resolves to false and isn't kept for later: the last
  // check of `told` would otherwise also contain its echo.
  expect(await session.pullTo(ask, { text: 'cut off' })).toBe(false);
  // The session must have noticed the loss before the broker sends, or the message wouldn't be one
  // from the time in between.
  await untilConnected(session, false);
  broker.tell(marina, tell, { text: 'meanwhile' });
  mend();
  await until(() => expect(told).toEqual(['olá', 'meanwhile']));
});

test("if the gateway or the broker isn't available at the login, the engine waits for it", async () => {
  const { bank, broker } = await begin();
  // Both faults are in place before `mirvoConnect`, so even the first attempt meets them. They are
  // mended one after the other, to show that the engine waits at each stage.
  const [mendGateway, mendBroker] = [bank.misbehave(requestAccess, 'fail'), broker.misbehave('away')];
  const [asked, knocked] = [vi.spyOn(bank, 'handle'), vi.spyOn(broker, 'accept')];
  const session = mirvoConnect(true);
  onTestFinished(() => session.close());
  await until(() => expect(asked).toHaveBeenCalled());
  mendGateway();
  await until(() => expect(knocked).toHaveBeenCalled());
  // The gateway has answered by now but the broker hasn't, and the session counts as offline until
  // both have.
  expect(session.shared.offlineMode).toBe(true);
  mendBroker();
  await untilConnected(session);
});

// The numbers are the broker's refusal code and the expected attempts. Code 4 gives 1 first
// attempt + 6 repeats = 7, with 6 pauses between them; code 2 gives 1 attempt and no pause.
test.each([
  ['bad credentials are tried six more times', 4, 7],
  ['any other refusal is final', 2, 1],
])('%s, until the customer tries again', async (_, code, attempts) => {
  const { broker } = await begin();
  const mend = broker.misbehave(code);
  const knocked = vi.spyOn(broker, 'accept');
  const session = mirvoConnect(true);
  onTestFinished(() => session.close());
  // Runs each delayed job almost at once, so that the pauses between attempts take no real time
  // but can still be counted.
  const pauses = vi.spyOn(session, 'after').mockImplementation((_pause, job) => {
    setImmediate(job);
    return () => {};
  });
  await until(() => expect(knocked).toHaveBeenCalledTimes(attempts));
  // Leaves time for an attempt too many, which the check above would miss because it passes as
  // soon as the number is reached.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(pauses).toHaveBeenCalledTimes(attempts - 1);
  mend();
  await until(() => {
    session.connect();
    expect(session.connected).toBe(true);
  });
});

test("invalid messages, duplicates and a failing handler don't affect anything else", async () => {
  const { broker, marina } = await begin();
  const session = await connectEngine();
  const told: string[] = [];
  // Registered before the handler that collects the texts, so its rejection would show if it kept
  // later handlers from running.
  session.on(tell, () => Promise.reject(new Error('Broken')));
  session.on(tell, ({ text }) => told.push(text));
  // Both copies carry the id 'a', and only that tells the session that the second is a repeat.
  const twice = JSON.stringify({ id: 'a', ...tell, payload: { text: 'once' } });
  for (const text of ['<html>', 'null', JSON.stringify({ id: 'b', ...tell, payload: 7 }), twice, twice])
    broker.tellText(marina, text);
  // The payload is a string with single quotes, which must still be read as an object. Being the
  // last one sent, it also shows that the invalid messages before it have been dealt with.
  broker.tellText(marina, JSON.stringify({ id: 'c', ...tell, payload: "{'text':'last'}" }));
  await until(() => expect(told).toEqual(['once', 'last']));
  await until(() =>
    expect(broker.payloadsOf(SENT.monitoration)).toContainEqual([{ name: 'erroAplicativo', value: 'Error: Broken' }]),
  );
});

test('the logout says goodbye, and ends the connection and all timers', async () => {
  const { broker } = await begin();
  const session = await connectEngine();
  const job = vi.fn();
  session.every(1, job);
  session.after(1, job);
  // Follows the timers without a pause, so neither job can have run before the logout.
  KovUser.clear();
  // A job handed over after the logout mustn't run either.
  session.after(0, job);
  await until(() => expect(broker.payloadsOf(SENT.disconnect)).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect([currentSession(), session.connected, job.mock.calls]).toEqual([undefined, false, []]);
});

test('the session depends on the settings and the login', async () => {
  await begin();
  onTestFinished(() => currentSession()?.close());
  // Each step gives the settings, whether the customer is logged in, the expected result and the
  // expected `usuarioLogado` of the current session. The order matters, since each step starts
  // from the session the one before left: the third returns false because a session is already
  // open, and the fifth ends the one for the public area.
  const steps = [
    [{ enabled: true }, false, false, undefined],
    [{ enabled: true }, true, true, true],
    [{ enabled: true }, true, false, true],
    [{ enabled: true, publicArea: true }, false, true, false],
    [{ enabled: false, publicArea: true }, true, false, undefined],
    [{ enabled: true, onlyPilot: true, pilotName: 'OF_OTHERS' }, true, false, undefined],
  ] as const;
  for (const [settings, loggedIn, opens, held] of steps) {
    // The array is evaluated from left to right, so the session is read after `checkConnection`
    // has changed it.
    expect([checkConnection(settings, loggedIn), currentSession()?.shared.usuarioLogado]).toEqual([opens, held]);
  }
});

test('the broker only gives customers access to their own topics', async () => {
  const { bank, broker } = await begin();
  const [hers, his] = [broker.admit(bank.customers.marina), broker.admit(bank.customers.bento)];
  // With a `reconnectPeriod` of 0 the client doesn't connect again, so a connection that the
  // broker cuts stays cut for the last check.
  const enter = ({ url, wireID, id, token }: typeof hers) =>
    mqtt.connectAsync(url, {
      clientId: wireID,
      username: id,
      password: token,
      reconnectPeriod: 0,
      forceNativeWebSocket: true,
      timerVariant: 'native',
      createWebsocket: shellSocket,
    });
  await expect(enter({ ...his, token: hers.token })).rejects.toMatchObject({ code: 4 });
  // Asking for another customer's `wireID` doesn't give it: the broker hands out a different one.
  expect(broker.admit(bank.customers.marina, his.wireID).wireID).not.toBe(his.wireID);

  const client = await enter(hers);
  onTestFinished(() => void client.end(true));
  for (const topic of [topicsOf(his).toCustomer, 'engagement/#', '$SYS/#']) {
    await expect(client.subscribeAsync(topic)).rejects.toThrow();
  }
  // Publishing to someone else's topic costs the client its connection, and the message doesn't
  // reach the service.
  client.publish(topicsOf(his).toService, JSON.stringify({ id: '1', ...ask, payload: {} }));
  await until(() => expect(client.connected).toBe(false));
  expect(broker.heard).toEqual([]);
});

test('services that are turned off neither send nor receive anything', async () => {
  const { broker, marina } = await begin({
    DISABLED_SERVICES: "{'monitor':'disabled'}",
    DISABLED_OPERATIONS: { echo: { tell: true, ask: 'true', last: 'false' } },
  });
  const session = await connectEngine();
  const [heard, last] = [vi.fn(), message<object>('echo', 'last')];
  session.on(tell, heard);
  session.on(last, () => session.publish(last));
  // The results differ though neither message arrives: `publish` returns false for the first and
  // true for `ask`, so true is no proof of delivery.
  expect([session.publish(SENT.monitoration, { name: 'a', value: 5 }), session.publish(ask, { text: 'a' })]).toEqual([
    false,
    true,
  ]);
  broker.tell(marina, tell, { text: 'a' });
  // `last` is sent after `tell` and its handler answers, so once the answer is there, `tell` has
  // had its chance to reach `heard`. Its 'false' is text, and must not count as turned off.
  broker.tell(marina, last, {});
  await until(() => expect(broker.payloadsOf(last)).toHaveLength(1));
  expect([broker.payloadsOf(SENT.monitoration), broker.payloadsOf(ask)]).toEqual([[], []]);
  expect(heard).not.toHaveBeenCalled();
});

test.each([
  ['orvikCoordinator', SENT.requestNewSession],
  [undefined, SENT.openSession],
])('with the type %s a new chat is requested in the room of its key, or in the default one', async (type, sent) => {
  const cards = { cell: 'cartoes' };
  const { broker } = await begin({
    OPEN_SESSION_TYPE: type,
    OPEN_SESSION: { cards: { room: cards }, default: { room: DEFAULT_ROOM } },
  });
  const session = await connectEngine();
  await startNewProtocol(session, 'cards');
  // Every plain object inherits a `constructor`, so a careless lookup would find that function
  // instead of falling back to the default room.
  await startNewProtocol(session, 'constructor');
  const wanted = [cards, DEFAULT_ROOM].map((room) => ({ room, openMoreActiveProtocols: true }));
  await until(() => expect(broker.payloadsOf(sent)).toEqual(wanted));
  expect([await openSession(session), session.params.openBundleMirvo]).toEqual([false, false]);
});

// Each case gives the message, the payload and the expected result. In a list for `monitoration`,
// entries with a numeric value are dropped, and false means that nothing is left to send. A single
// entry is instead turned into a list, with 5 becoming '5'.
test.each([
  [
    SENT.monitoration,
    [
      { name: 'a', value: 1 },
      { name: 'b', value: 'x' },
    ],
    [{ name: 'b', value: 'x' }],
  ],
  [SENT.monitoration, { name: 'a', value: 5 }, [{ name: 'a', value: '5' }]],
  [SENT.monitoration, { name: 'a' }, { name: 'a' }],
  [SENT.monitoration, [{ name: 'a', value: 1 }], false],
  [ask, [], false],
  [ask, { at: new Date(0), act() {} }, { at: '1970-01-01T00:00:00.000Z' }],
])('payload %#: only what the service accepts is sent', (to, payload, cleaned) => {
  expect(checkAllElementsToString(to, payload)).toEqual(cleaned);
});

test('parameters are found by issuer and bundle', () => {
  const params = [
    { name: 'SVC_X', value: 'all' },
    { name: 'SVC_CHAT_X', value: 'own' },
  ];
  // With the issuer 'svc' and the bundle 'chat' the key is SVC_CHAT_X, which gives 'own'. For
  // 'pix' there is no SVC_PIX_X, so SVC_X gives 'all'. Without an issuer the result is null.
  const find = (iss?: string, bundle?: string) =>
    getParamFromExtractor({ usuarioLogado: true, offlineMode: false, token: { iss }, configs: { params } }, bundle, 'x');
  expect([find('svc', 'chat'), find('svc', 'pix'), find('svc'), find()]).toEqual(['own', 'all', 'all', null]);
});

test('tokens', () => {
  // A lone 'Y' holds only 6 bits, less than a byte, so it gives an empty string. In 'Y Q' the
  // space is skipped.
  expect(['YQ', 'YQ==', 'Y', 'Y Q'].map(decodeAtob)).toEqual(['a', 'a', '', 'a']);
  // These claims encode to text with both '-' and '_', and their accented letters take two bytes
  // each, so the test covers the URL-safe alphabet as well as UTF-8.
  const claims = Buffer.from('{"iss":"ação???>"}').toString('base64url');
  expect([`a.${claims}.c`, 'a.b', ''].map(parseJwt)).toEqual([{ iss: 'ação???>' }, {}, {}]);
});
