/*
 * Drives the request layer from its public entry against a fake native shell. Every request ends
 * in the shell's `fetch`, which notes it in `sent` and answers with whatever `reply` returns at
 * that moment, while analytics calls pile up in `reported`. A test therefore sets `reply` first,
 * makes the call, and then compares the result with these two lists. The three variables are
 * shared by all tests and refilled before each one, and the clock and the logged-in customer are
 * put back afterwards. Tests about logouts or slow answers keep a `reply` pending and settle it by
 * hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateUtil } from '@/core/date';
import {
  CONECTION_ERROR,
  CONNECTION_ERROR_MESSAGE,
  GENERAL_ERROR_MESSAGE,
  KovError,
  LoginEnded,
  REFUSED_MESSAGE,
  SESSION_ERROR_MESSAGE,
  TIMEOUT_ERROR_MESSAGE,
  UNKNOWN_OUTCOME_MESSAGE,
} from '@/core/errors';
import { installShell, type Shell } from '@/core/shell';
import { KovUser } from '@/core/user';
import {
  DraxelRequest,
  gateway,
  HOST_CENTRALIZADOR,
  having,
  KovRequest,
  KovServiceVersionManager,
  mayFindNothing,
  newestFirst,
  readableError,
  service,
  telling,
  timeoutPromise,
  unitsAbroad,
} from '.';

interface Sent {
  call: string;
  headers: Headers;
  body?: string;
}
/**
 * What the server does next. `text` is sent as it stands and wins over `body`, which is turned
 * into JSON. An `Error` makes `fetch` itself fail, as without a connection, and the promise stands
 * for a server that never answers.
 */
type Reply = { status?: number; body?: unknown; text?: string; headers?: Record<string, string> } | Error | Promise<never>;

let sent: Sent[];
let reply: (sent: Sent) => Reply | Promise<Reply>;
/**
 * Holds breadcrumbs and events alike, one entry per call with all its arguments, so one search
 * covers everything that leaves the app as a report.
 */
let reported: unknown[][];

const report = (...event: unknown[]) => void reported.push(event);
/**
 * Given modules replace the default ones as a whole, not member by member. A test that passes
 * `KovRNRequestInterceptor` must therefore bring its own `isReady`.
 */
const withShell = (modules: Partial<Shell> = {}) =>
  installShell({
    fetch: async (url, init) => {
      const headers = new Headers(init?.headers);
      const message = { call: `${init?.method} ${url}`, headers, body: init?.body as string | undefined };
      // The request is noted before its reply is awaited. Tests with a pending reply rely on this
      // to see that the request has left.
      sent.push(message);
      const answer = await reply(message);
      if (answer instanceof Error) throw answer;
      // With `??`, an empty `text` remains an empty answer instead of falling back to `body`.
      // Without a status, `Response` uses 200.
      return new Response(answer.text ?? JSON.stringify(answer.body), { status: answer.status, headers: answer.headers });
    },
    KovRNRequestInterceptor: { isReady: async () => true },
    KovRNNativeConstants: { DRAXEL_SERVER: 'gateway', CENTRALIZADOR_SERVER: 'services', AAI_SERVER: 'abroad' },
    KovRNAnalyticsCentral: { leaveBreadCrumb: report, sendEventWithPersonalizedVariablesOrdered: report },
    ...modules,
  });

beforeEach(() => {
  sent = [];
  reported = [];
  reply = () => ({ body: { ok: true } });
  // Installed anew each time, because some tests put in a shell whose native side isn't ready at
  // first.
  withShell();
});
afterEach(() => {
  vi.useRealTimers();
  // The login lives outside the tests, so a customer left here would still be logged in during the
  // next one.
  KovUser.clear();
});

/**
 * Turns an expected rejection into a value. Both handlers go into the same `then`, so the error of
 * `expect.fail` isn't caught by the second one and a call that succeeds by mistake breaks the
 * test.
 */
const failureOf = (call: Promise<unknown>) =>
  call.then(
    () => expect.fail('It should have failed'),
    (error: KovError) => error,
  );
const customer = (mci: string) => ({ idClient: mci, mci, accounts: [] });

test('each method sends its own verb, address and body', async () => {
  const record = { conta: '12-X', lista: [1], vazio: undefined };
  const url = `${HOST_CENTRALIZADOR}/a`;
  // The calls start while this list is built, one after the other, so `sent` must have the same
  // order as the rows. The rows also fix when a body exists: `post` without one sends none,
  // `doRequest` sends an empty record, and `requestServer` sends even null. In the last but one,
  // `lingua` goes into the address, which leaves nothing for a body.
  const cases: [Promise<unknown> | undefined, string, string | undefined][] = [
    [KovRequest.post(url), 'POST https://services/a', undefined],
    [KovRequest.put(url, record), 'PUT https://services/a', '{"conta":"12-X","lista":[1]}'],
    [KovRequest.get(`${url}?b=1`, record), 'GET https://services/a?b=1&conta=12-X&lista=%5B1%5D', undefined],
    [KovRequest.delete(url, {}), 'DELETE https://services/a', undefined],
    [KovRequest.doRequest(url), 'POST https://services/a', '{}'],
    [KovRequest.requestServer(url, null), 'POST https://services/a', 'null'],
    [unitsAbroad.put<{ lingua: string }>('idioma/{lingua}')({ lingua: 'pt' }), 'PUT https://abroad/aai/idioma/pt', undefined],
    [new DraxelRequest('qor-rcp').post('/api/v2/cupons', {}), 'POST https://gateway/qor-rcp/api/v2/cupons', '{}'],
  ];
  await Promise.all(cases.map(([call]) => call));
  expect(sent.map(({ call, body }) => [call, body])).toEqual(cases.map(([, call, body]) => [call, body]));

  // Header names ignore case, so the lower-case `accept` must replace the default instead of
  // standing beside it, while the default `Content-Type` stays. The number 1 arrives as text.
  await KovRequest.post(url, {}, { accept: 'text/plain', HOST: 'Draxel', 'X-QOR-NAO-PREENCHER-ATO-MCI': 1 });
  const header = (name: string) => sent.at(-1)?.headers.get(name);
  expect(['Accept', 'Content-Type', 'X-QOR-NAO-PREENCHER-ATO-MCI'].map(header)).toEqual(['text/plain', 'application/json', '1']);
});

// The phone's clock is more than a day ahead in the first case and right in the second. Both must
// give the same result, because the time comes from the answer's `date` header.
test.each(['2026-05-16T15:00Z', '2026-05-15T01:30Z'] as const)(
  'on %s on the phone, the first answer tells the real day',
  async (phone) => {
    // Only `Date` is faked. The timers stay real, so the request itself runs as usual.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(phone) });
    reply = () => ({ headers: { date: 'Fri, 15 May 2026 01:30:00 GMT' }, body: {} });
    await KovRequest.post('https://a/b');
    // 01:30 GMT on the 15th is 22:30 on the 14th at three hours behind GMT, so both the hour and
    // the day have to change.
    expect(DateUtil.format(KovUser.serverNow(), 'DD/MM HH:mm')).toBe('14/05 22:30');
  },
);

test('a response can be read with and without `response`', async () => {
  const ask = async (body: unknown) => {
    reply = () => ({ body });
    return KovRequest.post('https://a/b');
  };
  const record = await ask({ lista: [1] });
  // `response` can be read but doesn't appear in the JSON, so a record that is sent on doesn't
  // contain itself a second time.
  expect([record.lista, record.response.lista, JSON.stringify(record)]).toEqual([[1], [1], '{"lista":[1]}']);
  expect((await ask([1, 2])).response).toHaveLength(2);
  const wrapped = await ask({ response: { lista: [1] } });
  // Here the server itself wraps the content in `response`, and callers still find the list in
  // both places.
  expect([wrapped.lista, wrapped.response.lista]).toEqual([[1], [1]]);
  expect(await ask({ response: [1, 2] })).toHaveLength(2);
  expect(await ask({ response: null })).toEqual({ response: null });
  const withInfo = await ask({ response: { lista: [1] }, info: 'Feito' });
  expect([withInfo.lista, withInfo.response.lista, withInfo.info]).toEqual([[1], [1], 'Feito']);
  const withMore = await ask({ response: { lista: [1] }, total: 1 });
  expect([withMore.response.lista, withMore.total]).toEqual([[1], 1]);
  expect((await ask(null)).response).toBeUndefined();
  // A 0 is a real answer and must not be taken for a missing one.
  expect(await ask(0)).toBe(0);
  reply = () => ({ text: '' });
  expect(await KovRequest.post('https://a/b')).toEqual({});

  reply = () => ({ status: 500, body: { error: 'Indisponível' } });
  // `requestServer` is the exception: it resolves even with status 500, and adds no `response` to
  // what came.
  const asItCame = await KovRequest.requestServer<object>('https://a/b');
  expect([asItCame, 'response' in asItCame]).toEqual([{ error: 'Indisponível' }, false]);
});

test('the newest day comes first, and a missing one last', () => {
  // Days are written with the day of the month first, so comparing them as texts would put
  // 31.12.2025 before 30.12.2026. The year has to count first.
  expect(newestFirst(['31.12.2025', undefined, '09.05.2026', '30.12.2026'], (day) => day)).toEqual([
    '30.12.2026',
    '09.05.2026',
    '31.12.2025',
    undefined,
  ]);
});

// Each row has a name, the reply and the members that the error must have; others aren't compared,
// but one listed as undefined must be undefined. `nothingDone` is true only where the bank has
// refused, with a text or a code of its own, or where the session has expired. An error page, a
// repeated status, an unreadable success and a lost connection leave it false. The occurrence
// shown is `identificadorOcorrencia`, 123 in the first row, and the correlation key only where
// that is missing.
test.each<[string, Reply, Partial<KovError>]>([
  [
    'the server says what is wrong, what to do and what to quote',
    {
      status: 422,
      body: {
        error: 'Saldo insuficiente',
        providencia: 'Escolha outra conta',
        identificadorOcorrencia: 123,
        chaveCorrelacao: 'k',
        errorCode: 52000,
      },
    },
    {
      message: 'Saldo insuficiente\nEscolha outra conta\nOcorrência: 123',
      title: 'Saldo insuficiente',
      subject: 'Escolha outra conta',
      code: '422',
      errorCode: '52000',
      nothingDone: true,
    },
  ],
  [
    'only a correlation key, and null for the rest',
    { status: 400, body: { error: 'Erro', chaveCorrelacao: 'k', errorCode: null } },
    { errorCode: undefined, message: 'Erro\nOcorrência: k', subject: undefined },
  ],
  [
    'an expired session',
    { status: 401, body: { error: '' } },
    { message: SESSION_ERROR_MESSAGE, code: KovError.ERROR_CODES.UNAUTHORIZED, nothingDone: true },
  ],
  ['an expired session, noticed by a gateway', { status: 401, text: '' }, { message: SESSION_ERROR_MESSAGE, nothingDone: true }],
  [
    "a gateway's error page",
    { status: 404, text: '<html>' },
    { message: GENERAL_ERROR_MESSAGE, code: '404', bankText: undefined, nothingDone: false },
  ],
  [
    'a gateway that only repeats the status',
    { status: 404, body: { status: 404, error: 'Not Found', path: '/a' } },
    { message: GENERAL_ERROR_MESSAGE, bankText: undefined, nothingDone: false },
  ],
  [
    'a refusal passed on by another system',
    { status: 422, body: { error: 'Provedor retornou erro: KovIIBException: Disponível às 08:00' } },
    { title: 'Disponível às 08:00', bankText: 'Disponível às 08:00', nothingDone: true },
  ],
  ['an error code without a text', { status: 422, body: { codigoMensagem: 7 } }, { message: REFUSED_MESSAGE, nothingDone: true }],
  [
    'a list of errors',
    { status: 400, body: { quantidadeErro: 1, listaErro: [{ textoMensagemErro: 'Sem cobertura' }] } },
    { message: 'Sem cobertura', nothingDone: true },
  ],
  [
    "another service's answer as the error",
    { status: 422, body: { error: '{"error":"Sem margem","providencia":"Ligue"}' } },
    { message: 'Sem margem\nLigue', bankText: 'Sem margem', nothingDone: true },
  ],
  ['a server error', { status: 502, text: '<html>' }, { message: GENERAL_ERROR_MESSAGE, code: '502', nothingDone: false }],
  ["a success that isn't JSON", { text: '<html>' }, { message: GENERAL_ERROR_MESSAGE, code: '200', nothingDone: false }],
  [
    'no connection',
    new TypeError('Failed to fetch'),
    { message: CONNECTION_ERROR_MESSAGE, code: 'NETWORK_ERROR', nothingDone: false },
  ],
])('fails with a message for the customer: %s', async (_, answer, expected) => {
  reply = () => answer;
  const failure = await failureOf(KovRequest.doRequest('https://a/b'));
  expect(failure).toBeInstanceOf(KovError);
  expect(failure).toMatchObject(expected);
});

// The technical words go in any case, with or without blanks and colons around them, but what
// stands before them stays, as in "Conta 12: bloqueada". If nothing else was said, the result is
// an empty text.
test.each([
  ['Provedor retornou erro: KovIIBException : Disponível a partir das 08:00', 'Disponível a partir das 08:00'],
  [': KOVIIBEXCEPTION:: Provedor retornou erro: Saldo insuficiente:', 'Saldo insuficiente'],
  ['Conta 12: KoviibException: bloqueada', 'Conta 12: bloqueada'],
  ['koviibexception: Aconteceu um problema de conexão', CONECTION_ERROR],
  ['Provedor retornou erro', ''],
])('customers read an error without technical words, wherever they stand: %s', (text, expected) => {
  expect(readableError(text)).toBe(expected);
});

test('an answer that came while the app was in the background still counts when the customer returns', async () => {
  vi.useFakeTimers();
  // Replaced by the promise's own `resolve`. That happens at once in the constructor, so the test
  // can call it later.
  let answer = (_: string) => {};
  const order = timeoutPromise(new Promise<string>((resolve) => (answer = resolve)), 60_000);
  // Moves the clock by six minutes without firing any timer, as when the phone has suspended the
  // app. When the 60-second timer then fires, far more time has passed than it was set for, and
  // this must not count as a timeout.
  vi.setSystemTime(Date.now() + 360_000);
  await vi.advanceTimersByTimeAsync(60_000);
  answer('pago');
  expect(await order).toBe('pago');
});

test('a call without a response fails after the time limit', async () => {
  vi.useFakeTimers();
  reply = () => new Promise<never>(() => {});
  // The handlers are attached before the clock moves. Otherwise the rejections would come while
  // nobody listens for them.
  const failures = Promise.all([
    failureOf(KovRequest.post('https://a/b')),
    failureOf(KovRequest.requestServer('https://a/b', {}, 2000)),
  ]);
  // Files take longer, but a broken connection mustn't block the screen for ever.
  const long = vi.fn();
  void failureOf(KovRequest.requestLargeFiles('https://a/b', {})).then(long);
  // Four characters times 375,000 make a body of 1.5 million, which must get the longer limit of
  // an upload although it goes through the plain `post`.
  void failureOf(KovRequest.post('https://a/b', { photo: '/9j/'.repeat(375_000) })).then(long);
  // The steps add up: nothing has failed at 1,999 ms, `requestServer` fails at its own 2,000, and
  // `post` at the default 60,000.
  await vi.advanceTimersByTimeAsync(1999);
  expect(reported).toHaveLength(0);
  await vi.advanceTimersByTimeAsync(1);
  expect(reported.length).toBeGreaterThan(0);
  await vi.advanceTimersByTimeAsync(58_000);
  for (const failure of await failures) {
    expect(failure).toMatchObject({ code: 'TIMEOUT', message: TIMEOUT_ERROR_MESSAGE, nothingDone: false });
  }
  // This makes 360 seconds in all, and the next step 660. The limit for large requests has to lie
  // between the two.
  await vi.advanceTimersByTimeAsync(300_000);
  expect(long).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(300_000);
  expect(long).toHaveBeenCalledTimes(2);

  const never = new Promise(() => {});
  // The default text only replaces a missing message. An empty one is kept.
  const texts = Promise.all([failureOf(timeoutPromise(never, 5)), failureOf(timeoutPromise(never, 5, ''))]);
  await vi.advanceTimersByTimeAsync(5);
  expect((await texts).map(({ message }) => message)).toEqual([
    'Não foi possível executar a promise por que o tempo de 5 ms esgotou.',
    '',
  ]);
});

test('calls wait for the native app, and are then sent once and in order', async () => {
  let ready = false;
  const listeners = new Set<() => void>();
  // `isReady` reads the variable at each call, so the test can switch the native side to ready
  // while requests are waiting.
  const KovRNRequestInterceptor = {
    isReady: async () => ready,
    addListener: (_: string, callback: any) => {
      listeners.add(callback);
      return { remove: () => void listeners.delete(callback) };
    },
  };
  withShell({ KovRNRequestInterceptor });
  const done = Promise.all([
    KovRequest.put('https://a/1', { b: 1 }, { c: 'd' }),
    KovRequest.doRequest('https://a/2'),
    new Promise((resolve) => KovRequest.doRequest2('https://a/3', null, resolve)),
  ]);
  // A timer runs only after the promise steps that are already due. So an empty `sent` shows that
  // the calls are really held back.
  await new Promise((resolve) => setTimeout(resolve));
  expect(sent).toEqual([]);

  // Set before the listeners are called, so that whoever asks `isReady` again on the signal gets
  // the new state.
  ready = true;
  for (const listener of listeners) listener();
  await done;
  expect(sent.map(({ call }) => call)).toEqual(['PUT https://a/1', 'POST https://a/2', 'POST https://a/3']);
  expect([sent[0].body, sent[0].headers.get('c')]).toEqual(['{"b":1}', 'd']);
  // Each waiting call must take its listener away again, or they would pile up in the native
  // module.
  expect(listeners.size).toBe(0);

  // The signal arrives after the first `isReady` question, but before anybody listens for it.
  ready = false;
  // Only the first question gets false; later ones reach the real function, which says true. No
  // listener is ever called here, so the request below would hang if readiness weren't asked
  // again.
  const isReady = vi.fn(KovRNRequestInterceptor.isReady).mockResolvedValueOnce(false);
  ready = true;
  withShell({ KovRNRequestInterceptor: { ...KovRNRequestInterceptor, isReady } });
  await KovRequest.post('https://a/4');
});

test('the response of a versioned service is only cached for its customer, and while the server still confirms it', async () => {
  const menu = service('ServicoMenu').post<void, { count?: unknown; response?: { count?: unknown } }>('menu');
  const path = '/servico/ServicoMenu/menu';
  const list = (hash: string) => KovServiceVersionManager.insertOrUpdateVersionedServicesData([{ path, hash }]);
  let count = 0;
  // Each request gets the next number. A number that comes twice was therefore answered from the
  // store, and a new one proves that the server was asked.
  reply = () => ({ body: { count: ++count } });

  KovUser.update(customer('1'));
  // The service isn't in the list of versions yet, so this answer isn't kept and the next call
  // gets 2.
  expect((await menu()).count).toBe(1);
  await list('a');
  expect((await menu()).count).toBe(2);
  const kept = await menu();
  expect([kept.count, kept.response?.count]).toEqual([2, 2]);
  await list('a');
  // The same hash confirms the stored answer. It is found by its address, so the older client with
  // the full URL gets it too.
  expect(await new Promise((resolve) => KovRequest.doRequest2(`https://services${path}`, null, resolve))).toEqual({ count: 2 });

  // Another body is another question, and a signed request isn't answered from the store either.
  // Both reach the server, as 3 and 4.
  expect((await menu({ pagina: 2 } as any)).count).toBe(3);
  expect((await menu(undefined, 'senha')).count).toBe(4);
  await list('b');
  // A different hash makes the stored answer outdated.
  expect((await menu()).count).toBe(5);

  // After a change, the stored answer may be wrong.
  await service('ServicoMenu').post('alterar', { changes: true })();
  // The change itself took number 6. A 5 here would mean that the old menu had survived it.
  expect((await menu()).count).toBe(7);

  // The answer for the first customer arrives when the second one is already logged in.
  await list('c');
  let arrive = (_: Reply) => {};
  reply = () => new Promise<Reply>((resolve) => (arrive = resolve));
  const late = menu();
  // Seven requests went out before, so the eighth is the pending one. The customer must not change
  // earlier, because the request has to belong to the first login, and `arrive` is only set once
  // it has left.
  await vi.waitFor(() => expect(sent).toHaveLength(8));
  KovUser.update(customer('2'));
  // The second customer gets the same hash. If the late answer were stored, it would count as
  // valid for the call at the end.
  await list('c');
  arrive({ body: { count: 'of the first customer' } });
  await expect(late).rejects.toBeInstanceOf(LoginEnded);
  reply = () => ({ body: { count: 'of the second' } });
  expect((await menu()).count).toBe('of the second');
});

test('a change that was under way at the logout is forgotten before the next login', async () => {
  const change = gateway('x').put('v1/muda');
  KovUser.update(customer('1'));
  let arrive = (_: Reply) => {};
  reply = () => new Promise<Reply>((resolve) => (arrive = resolve));
  const late = failureOf(change());
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  KovUser.update(customer('2'));
  arrive({ body: {} });
  expect(await late).toBeInstanceOf(LoginEnded);
  reply = () => ({ status: 422, body: { error: 'Limite excedido' } });
  // The same change is sent again and refused. Had the first attempt been remembered as lost,
  // `followChange` would have marked this refusal with `perhapsDone` and set `nothingDone` to
  // false for the wrong customer.
  expect(await failureOf(change())).toMatchObject({ nothingDone: true });
});

test('an operation fills in its address and headers from the body', async () => {
  const receipt = gateway('pgr').post<{ token: string; tipo: string; ano: number }>('v1/comprovante/{tipo}/baixar', {
    headers: { 'X-QOR-CONTEUDO-COMPROVANTE': '{token}' },
  });
  // The declared path keeps its placeholder, because the sandbox bank finds its answer by it.
  expect([receipt.method, receipt.path]).toEqual(['POST', '/qor-pgr/api/v1/comprovante/{tipo}/baixar']);
  await receipt({ token: 'São\nPaulo', tipo: 'a/b', ano: 2024 });
  // `tipo` went into the path, where its slash must not start a new segment, and `token` into a
  // header. Members used that way leave the body, so only `ano` remains.
  expect(sent[0]).toMatchObject({
    call: 'POST https://gateway/qor-pgr/api/v1/comprovante/a%2Fb/baixar',
    body: '{"ano":2024}',
  });
  // Headers can't carry the accent or the line break, so these are percent-encoded as UTF-8: "ã"
  // becomes %C3%A3 and the line break %0A.
  expect(sent[0].headers.get('X-QOR-CONTEUDO-COMPROVANTE')).toBe('S%C3%A3o%0APaulo');
  expect(sent[0].headers.get('Host')).toBe('Draxel');

  // A segment ".." would lead to another address on the same host, so the call fails before
  // anything is sent and the count stays at 1.
  await expect(receipt({ token: '', tipo: '..', ano: 1 })).rejects.toThrow(GENERAL_ERROR_MESSAGE);
  expect(sent).toHaveLength(1);
});

test("an operation returns the parsed response, and fails if that's invalid", async () => {
  const names = gateway('x').get<{ ano: number }, string[], unknown>('v1/nomes', {
    read: (answer) => (answer as { lista: { nome: string }[] }).lista.map(({ nome }) => nome),
    empty: 'Nenhum nome.',
  });
  reply = () => ({ body: { lista: [{ nome: 'Ana' }] } });
  expect(await names({ ano: 2024 })).toEqual(['Ana']);
  expect(sent[0].call).toBe('GET https://gateway/qor-x/api/v1/nomes?ano=2024');
  reply = () => ({ text: '' });
  await expect(names({ ano: 2024 })).rejects.toThrow('Nenhum nome.');
  // This answer has content, so `empty` doesn't apply. `read` then fails on the missing `lista`,
  // and customers get the general message instead of a technical one.
  reply = () => ({ body: { outra: 'coisa' } });
  await expect(names({ ano: 2024 })).rejects.toThrow(GENERAL_ERROR_MESSAGE);
});

test.each(['', 'null', '{"response":null}'])(
  "the answer %j doesn't mean that there is nothing, unless the operation says so",
  async (text) => {
    const { get, post } = gateway('x');
    // `read` fills in an empty list by itself. Without the check that comes before it, each of
    // these three answers would look like a customer who has nothing.
    const lists = (row?: object) =>
      get<void, string[], { lista?: string[] }>('v1/lista', { ...row, read: ({ lista = [] }) => lista });
    reply = () => ({ text });
    await expect(lists()()).rejects.toMatchObject({ message: GENERAL_ERROR_MESSAGE, nothingDone: false });
    await expect(lists({ otherwise: 'Sem lista.' })()).rejects.toThrow('Sem lista.');
    expect(await lists(mayFindNothing)()).toEqual([]);
    // The bank has nothing to tell about a change.
    await post('v1/muda', { changes: true })();
    reply = () => ({ text: '{}' });
    // For an unsigned question an empty record does count as content, so `read` runs and its
    // default applies.
    expect(await lists()()).toEqual([]);
  },
);

test('a question fails without what the bank always tells, even if that may be 0', async () => {
  const limit = gateway('x').get<void, { valor: number }>('v1/limite', telling('valor', 'Sem limite.'));
  reply = () => ({ body: {} });
  await expect(limit()).rejects.toThrow('Sem limite.');
  // 0 is something the bank has told, so a check for a truthy value would be wrong here.
  reply = () => ({ body: { valor: 0 } });
  expect(await limit()).toEqual({ valor: 0 });
});

test('null means that something is missing, and blanks at the end of texts mean nothing', async () => {
  const read = gateway('x').post<void, object>('v1/le');
  reply = () => ({ body: { zero: 0, cor: null, lista: [{ cor: null, dias: [1, null] }, { nome: 'azul  ' }] } });
  // Null members disappear, but a null inside a list stays, so the other entries keep their
  // places. The copy leaves out the hidden `response`, and `toStrictEqual` would notice a member
  // that is there but undefined.
  expect({ ...(await read()) }).toStrictEqual({ zero: 0, lista: [{ dias: [1, null] }, { nome: 'azul' }] });
});

test('a signed operation requires the password, is sent once, and an unknown result is reported as such', async () => {
  const pay = gateway('pgr').post<{ valor: number }>('v1/paga', { signed: true, mayBeEmpty: false });
  // A missing and an empty password are both refused on the phone, before any request.
  await expect(pay({ valor: 1 })).rejects.toThrow('senha');
  await expect(pay({ valor: 1 }, '')).rejects.toThrow('senha');
  expect(sent).toHaveLength(0);

  // After each of these the order may have been carried out: the connection broke, a gateway gave
  // up, or the success can't be read or says nothing. For a signed operation even an empty record
  // proves nothing.
  const ends = [
    new TypeError('Network request failed'),
    { status: 504, text: '' },
    { text: 'ok?' },
    { text: '' },
    { text: '{}' },
  ];
  for (const end of ends) {
    reply = () => end;
    const failure = await failureOf(pay({ valor: 1 }, '12345678'));
    expect(failure).toMatchObject({ message: UNKNOWN_OUTCOME_MESSAGE, nothingDone: false });
  }
  // One request for each end means that no order was repeated, which could pay twice.
  expect(sent).toHaveLength(ends.length);
  expect(sent[0].headers.get('X-QOR-AUTH-CREDENTIAL')).toBe('12345678');

  const settle = gateway('pgr').post<void, { protocolo?: string }>('v1/quita', { signed: true, ...having('protocolo') });
  // This answer has content, but without the `protocolo` that the row asks for, the outcome is
  // just as unknown.
  reply = () => ({ body: { status: 'recebido' } });
  expect(await failureOf(settle(undefined, '12345678'))).toMatchObject({ message: UNKNOWN_OUTCOME_MESSAGE, nothingDone: false });
  reply = () => ({ body: { protocolo: '7' } });
  expect(await settle(undefined, '12345678')).toEqual({ protocolo: '7' });
});

test("reports contain the operation and the bank's own words about the error, but never what was sent or received", async () => {
  const error = 'KoviibException: Negado';
  reply = () => ({ status: 422, body: { error, correlationId: 'c-1', codigoMensagem: 7, saldo: 'segredo' } });
  // The same word is used as input, as password and in the answer, so one search at the end finds
  // a leak from any of them. As a GET, this call has the `cpf` in its address too.
  await failureOf(gateway('x').get<{ cpf: string }>('v1/a')({ cpf: 'segredo' }, 'segredo'));
  reply = () => ({ status: 500, text: 'segredo' });
  await failureOf(gateway('x').post<{ cpf: string }>('v1/a')({ cpf: 'segredo' }, 'segredo'));
  // Here the number is part of the path itself, so it has to be masked there: five or more digits
  // in a row become "***".
  await failureOf(gateway('x').get<{ mci: number }>('v1/clientes/{mci}/cartoes')({ mci: 700100101 }));

  expect(JSON.stringify(reported)).not.toMatch(/segredo|700100101/);
  // The reason is the bank's raw text, technical words included, unlike what customers read. A
  // missing value is reported as "NULL", and the names come once more as a list that fixes their
  // order.
  expect(reported).toContainEqual([
    'erro_servidor',
    'erro',
    error,
    {
      url: 'https://gateway/qor-x/api/v1/a',
      statusCode: '422',
      codigoMensagem: '7',
      identificadorOcorrencia: 'NULL',
      chaveCorrelacao: 'c-1',
      origin: 'KovRequest',
      isJsonResponse: 'true',
    },
    ['url', 'statusCode', 'codigoMensagem', 'identificadorOcorrencia', 'chaveCorrelacao', 'origin', 'isJsonResponse'],
  ]);
});

test("without an error callback the promise rejects, and a callback that throws isn't called again", async () => {
  // The test runner has listeners of its own for unhandled rejections and would report the ones
  // provoked here as errors. They are set aside and put back in `finally`, even if an expectation
  // fails.
  const others = process.listeners('unhandledRejection');
  const unhandled = vi.fn();
  process.removeAllListeners('unhandledRejection').on('unhandledRejection', unhandled);
  try {
    reply = () => ({ status: 500, text: '' });
    KovRequest.doRequest2('https://a/b', null, () => {});
    // Node reports an unhandled rejection only after the pending promise steps, so the test has to
    // wait for it.
    await vi.waitFor(() => expect(unhandled).toHaveBeenCalledTimes(1));

    reply = () => ({ body: {} });
    const onError = vi.fn();
    const onOk = vi.fn(() => {
      throw new Error('broken screen');
    });
    KovRequest.doRequest2('https://a/b', null, onOk, onError);
    // Two counts the rejection from the first part. The error thrown in `onOk` must surface as
    // well, and not go to `onError`, which would tell customers that a successful request had
    // failed.
    await vi.waitFor(() => expect(unhandled).toHaveBeenCalledTimes(2));
    expect([onOk.mock.calls.length, onError.mock.calls.length]).toEqual([1, 0]);
  } finally {
    process.removeAllListeners('unhandledRejection');
    for (const listener of others) process.on('unhandledRejection', listener);
  }
});
