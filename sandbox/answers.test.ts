/*
 * Puts the sandbox bank's answers as a whole to the test: whether two of them claim the same
 * request, whether `contents` agrees with the files it describes, and what asking changes or
 * reveals. The tests that ask run each `Answer` through `askerOf`, which turns its operation into
 * a request of the sandbox phone and gathers the values of the replies in `known`. Later questions
 * take their path and fields from there, so the order and the number of rounds matter. Wrappers
 * around `fetch`, `interim` and `records` must be in place before the questions they are to
 * observe.
 */
import { expect, test, vi } from 'vitest';
import { requestProtocol } from '@/base/life-proof/operations';
import { endSession } from '@/base/login/operations';
import { ParameterConstants } from '@/onboarding/core/codes';
import { startRequest } from '@/onboarding/entry/operations';
import { everyAnswer } from './answers';
import { newCustomer } from './bank/customers';
import { openAccount } from './bank/ledger';
import { issueCard } from './bank/products/cards';
import type { Answer } from './bank/requests/answer';
import type { FeatureSandbox } from './bank/requests/core-answers';
import { remember } from './bank/undo';
import { contents, systemOf } from './contents';
import { HOSTS, hostHeader, MESSAGES_PATH } from './hosts';
import { startSandbox } from './start';

/**
 * Returns a function that asks the bank something. It fills in what the bank has answered before, because what a list names is what its
 * details ask for.
 */
function askerOf({ phone }: ReturnType<typeof startSandbox>, known: Record<string, unknown> = {}) {
  // Writes into the very object passed as `known`, so calls of one asker feed each other, while a
  // new asker with a copy starts afresh.
  return async ({ operation: { method, path, members }, needs, forAnyone }: Answer) => {
    const host = path.startsWith('/servico/') ? HOSTS.CENTRALIZADOR_SERVER : HOSTS.DRAXEL_SERVER;
    // A placeholder without a known value becomes 1. Encoding keeps a value within its path
    // segment: `/x/{id}` with the id `A/7` gives `/x/A%2F7`.
    const url = new URL(
      `https://${host}${path.replace(/\{(\w+)\}/g, (_, name) => encodeURIComponent(String(known[name] ?? 1)))}`,
    );
    // The fields of `needs` count only where an operation has no `members`. With neither, the
    // request carries no fields.
    const names = members ?? Object.keys(needs?.fields ?? {});
    const fields = Object.fromEntries(names.map((name) => [name, known[name] ?? '1']));
    if (method === 'GET') url.search = String(new URLSearchParams(fields as Record<string, string>));
    // `fetch` is looked up on `phone` at each call, so a test that replaces it sees these requests
    // too.
    const reply = await phone.fetch(url.href, {
      method,
      headers: { Host: hostHeader(host) },
      body: method === 'GET' ? undefined : JSON.stringify(fields),
    });
    // If the login were over, the bank would tell nothing any more.
    if (!forAnyone) expect([path, reply.status]).not.toEqual([path, 401]);
    // An empty body is read as `null`, because `JSON.parse` would throw on an empty text.
    if (reply.ok && /json/.test(reply.headers.get('Content-Type') ?? ''))
      JSON.parse((await reply.text()) || 'null', (name, value) => {
        // The reviver runs for members at every depth, and the last value of a name wins:
        // `{"lista":[{"id":7},{"id":9}]}` leaves 9 as `id`. The root has an empty name and is
        // skipped. So are zero, false and empty texts, which would otherwise displace a value
        // found earlier.
        if (name && value) known[name] = value;
        return value;
      });
  };
}

test("no area answers another area's requests", async () => {
  const answered = (await everyAnswer()).map(({ operation: { method, path } }) => `${method} ${path}`);
  // Keeps what isn't at its own first place, so a failure names the request: `GET /a, POST /a, GET
  // /a` leaves `GET /a`. Paths are compared as written, including the names of their placeholders.
  expect(answered.filter((each, place) => answered.indexOf(each) !== place)).toEqual([]);
});

test('the bank knows in which files to look for an answer, and for all else that features add', async () => {
  const members: (keyof FeatureSandbox)[] = [
    'answers',
    'listeners',
    'menu',
    'operations',
    'parameters',
    'pilots',
    'journeys',
    'notices',
    'files',
  ];
  // The glob is lazy: each value is a function that imports its file. The keys are paths relative
  // to this folder, and `contents` is looked up with the same keys.
  const files = import.meta.glob<FeatureSandbox>('../src/**/sandbox.ts');
  const named = new Set(Object.values(contents).flatMap((known) => known?.systems));
  const missing = Object.entries(files).map(async ([file, load]) => {
    const feature = await load();
    // The bank looks everywhere for a system that no file names.
    const systems = (feature.answers ?? [])
      .map(({ operation }) => systemOf(operation.path))
      .filter((system) => named.has(system));
    // A file without an entry in `contents` reports each of these exports it has, since the
    // negation of `undefined` is true. The check runs one way: entries that `contents` has in
    // excess aren't reported.
    return [
      ...members.filter((name) => name in feature && !contents[file]?.exports.includes(name)),
      ...systems.filter((system) => !contents[file]?.systems.includes(system)),
    ].map((name) => `${file}: ${name}`);
  });
  expect((await Promise.all(missing)).flat()).toEqual([]);
});

test("a sandbox.ts that can't be loaded is named, instead of leaving the bank without its answers", async () => {
  // The import below must evaluate `./answers` anew, with an empty store of loaded features.
  // Otherwise a file loaded by an earlier test would be reused and the mock never run. `doMock`
  // affects later imports only, so it also has to precede that import.
  vi.resetModules();
  vi.doMock('@/base/life-proof/sandbox', () => {
    throw new Error('There is no React Native');
  });
  const { findAnswers } = await import('./answers');
  const { method, path } = requestProtocol;
  await expect(findAnswers(method, path)).rejects.toThrow("src/base/life-proof/sandbox.ts can't be loaded");
  // Without this, later imports of the file from these tests would still meet the throwing
  // factory.
  vi.doUnmock('@/base/life-proof/sandbox');
});

test.each(['marina', 'aurora', 'bento', 'sebastiao', 'helena'] as const)(
  'questions change nothing of what %s owns and owes, and what happens with time happens by itself',
  async (name) => {
    for (const kind of ['error', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
    const sandbox = startSandbox();
    const customer = await sandbox.logIn(name);
    // Interim data may change: the bank notes quotes and simulations there. Behind a plain function, `remember` doesn't find them.
    const { interim } = customer;
    // The original is taken out first, or the wrapper would call itself.
    customer.interim = (name, initial) => interim(name, initial);
    const ask = askerOf(sandbox, { senhaConta: '11223344' });
    // Ending the session is left out because all rounds need the login.
    const questions = (await everyAnswer()).filter(
      ({ operation: { changes, members, path } }) => members && !changes && path !== endSession.path,
    );
    // Compares the customer before and after one round. The questions are asked one after the
    // other, since each may need what the previous one has told.
    async function changesByAsking() {
      const before = remember(customer);
      for (const question of questions) await ask(question);
      // Data of other banks are fetched anew now and then.
      const changed = before.changed().filter(([part]) => !('syncedAt' in part));
      // Each changed part yields a list, even an empty one if no current member differs, for
      // instance after a removal. The result is then `[[]]`, which still fails against `[]`.
      return changed.map(([part, copy]) =>
        Object.entries(part).flatMap(([name, value]) => {
          const earlier = Object.entries(copy).find(([each]) => each === name)?.[1];
          return earlier === value ? [] : `${name}: ${earlier} -> ${value}`;
        }),
      );
    }
    // Features create their samples when they are first needed, and some are only found with what the first round has told.
    await changesByAsking();
    await changesByAsking();
    expect(await changesByAsking()).toEqual([]);
    // What the passing of time changes must happen within `advance`, before the next snapshot is
    // taken. If it waited for a question instead, the following round would report it.
    sandbox.bank.clock.advance(45);
    expect(await changesByAsking()).toEqual([]);
  },
);

test('before a login, nobody learns anything about a customer whose CPF they know', async () => {
  for (const kind of ['error', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const sandbox = startSandbox();
  const { rafael } = sandbox.bank.customers;
  const { document: cpf, mci } = rafael.mainHolder;
  const told: string[] = [];
  const { fetch } = sandbox.phone;
  // The reply is cloned because a body can be read only once, and the asker still has to read it.
  sandbox.phone.fetch = async (...request) => {
    const reply = await fetch(...request);
    told.push(`${request[0]} ${await reply.clone().text()}`);
    return reply;
  };
  const product = {
    codigoProdutoOferta: ParameterConstants.CLIENT_DIGITAL_ACCOUNT_PRODUCT_CODE,
    indicadorEstudante: 'N',
  } as const;
  const { numeroProtocoloSolicitacaoConta: protocol } = await startRequest({ numeroCpfPessoa: cpf, ...product });

  // The phone's push service is for all customers of the phone, and a cancelled application tells nothing any more.
  const isAsked = ({ forAnyone, operation: { path } }: Answer) => forAnyone && path !== MESSAGES_PATH && !/cancelar/.test(path);
  const questions = (await everyAnswer()).filter(isAsked);
  const known: Record<string, unknown> = {};
  // The first matching pattern wins, so a name with both `protocolo` and `cpf` gets the protocol.
  // Names that match none are left to the asker, which sends 1.
  for (const name of questions.flatMap(({ operation }) => operation.members ?? [])) {
    if (/protocolo/i.test(name)) known[name] = protocol;
    else if (/cpf/i.test(name)) known[name] = cpf;
    else if (/mci|codigoCliente/i.test(name)) known[name] = Number(mci);
  }
  // Each question gets its own copy of `known`, so nothing that one answer tells helps the next.
  for (const _ of [1, 2]) for (const question of questions) await askerOf(sandbox, { ...known })(question);
  const { birthDate, mother } = rafael.users[0];
  const secrets = ['Moreira', birthDate, mother, rafael.registration.home?.textoLogradouro, rafael.phone.slice(2), rafael.email];
  // Must hold before the search below: an empty secret would be found in every answer, and a
  // missing one would be searched for as the word "undefined".
  expect(secrets.filter((secret) => !secret)).toEqual([]);
  expect(told.filter((answer) => secrets.some((secret) => answer.includes(String(secret))))).toEqual([]);
});

/** Whether data contains anything but empty lists. */
function holdsSomething(data: unknown): boolean {
  // Maps, sets and arrays count by their size alone, so `[[]]` holds something.
  if (data instanceof Map || data instanceof Set) return data.size > 0;
  if (Array.isArray(data)) return data.length > 0;
  // Plain values count as nothing: `{ last: 0, files: [] }` is empty, and so is `{ name: 'x' }`.
  return typeof data === 'object' && data !== null && Object.values(data).some(holdsSomething);
}

test.each([
  ['PF', '93541134780'],
  ['PJ', '44555666000181'],
] as const)('no area invents a past for a new customer: %s', async (mode, document) => {
  for (const kind of ['error', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const sandbox = startSandbox();
  const joana = newCustomer({ mode, name: 'Joana Reis', document, mci: '799000001', isNewcomer: true });
  openAccount({ owner: joana, branch: '1234-5', number: '70001-1' });
  const { number: numeroPlastico } = issueCard({ owner: joana, name: 'Kovara Fácil', limit: 150_000 });
  // Names are noted in the order in which samples are made, and the expectation at the end
  // compares that order too.
  const invented: string[] = [];
  const { records } = joana;
  // Replaced only after the account and the card exist, so records made for those aren't counted,
  // but before the login, whose records are.
  joana.records = (name, initial) =>
    records(name, () => {
      const samples = initial();
      if (holdsSomething(samples)) invented.push(name);
      return samples;
    });
  // `logIn` takes the name of a customer, so the new one takes the place of an existing one.
  sandbox.bank.customers.otavio = joana;
  await sandbox.logIn('otavio');

  const ask = askerOf(sandbox, { numeroPlastico });
  for (const question of await everyAnswer()) {
    const { operation, forAnyone } = question;
    if (!forAnyone && !operation.changes && operation.path !== endSession.path) await ask(question);
  }
  // Customers gave their contacts themselves, and those in Brazil never see phones abroad.
  expect(invented).toEqual(['contacts telefone', 'phones abroad']);
});
