import { expect, test, vi } from 'vitest';
import { requestProtocol } from '@/base/life-proof/operations';
import { endSession } from '@/base/login/operations';
import { everyAnswer } from './answers';
import { type Customer, newCustomer } from './bank/customers';
import { openAccount } from './bank/ledger';
import { issueCard } from './bank/products/cards';
import type { Answer } from './bank/requests/answer';
import type { FeatureSandbox } from './bank/requests/core-answers';
import { remember } from './bank/undo';
import { contents, systemOf } from './contents';
import { HOSTS, hostHeader } from './hosts';
import { startSandbox } from './start';

async function ask({ fetch }: { fetch: typeof globalThis.fetch }, { operation: { method, path } }: Answer, fields = {}) {
  const host = path.startsWith('/servico/') ? HOSTS.CENTRALIZADOR_SERVER : HOSTS.DRAXEL_SERVER;
  const { status } = await fetch(`https://${host}${path.replace(/\{\w+\}/g, '1')}`, {
    method,
    headers: { Host: hostHeader(host) },
    body: method === 'GET' ? undefined : JSON.stringify(fields),
  });
  // Otherwise the bank would tell nothing any more.
  expect([path, status]).not.toEqual([path, 401]);
}

test("no area answers another area's requests", async () => {
  const answered = (await everyAnswer()).map(({ operation: { method, path } }) => `${method} ${path}`);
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
  const files = import.meta.glob<FeatureSandbox>('../src/**/sandbox.ts');
  const named = new Set(Object.values(contents).flatMap((known) => known?.systems));
  const missing = Object.entries(files).map(async ([file, load]) => {
    const feature = await load();
    // The bank looks everywhere for a system that no file names.
    const systems = (feature.answers ?? [])
      .map(({ operation }) => systemOf(operation.path))
      .filter((system) => named.has(system));
    return [
      ...members.filter((name) => name in feature && !contents[file]?.exports.includes(name)),
      ...systems.filter((system) => !contents[file]?.systems.includes(system)),
    ].map((name) => `${file}: ${name}`);
  });
  expect((await Promise.all(missing)).flat()).toEqual([]);
});

test("a sandbox.ts that can't be loaded is named, instead of leaving the bank without its answers", async () => {
  vi.resetModules();
  vi.doMock('@/base/life-proof/sandbox', () => {
    throw new Error('There is no React Native');
  });
  const { findAnswers } = await import('./answers');
  const { method, path } = requestProtocol;
  await expect(findAnswers(method, path)).rejects.toThrow("src/base/life-proof/sandbox.ts can't be loaded");
  vi.doUnmock('@/base/life-proof/sandbox');
});

test('looking at something moves no money and plans no payment', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { bank, phone, logIn } = startSandbox();
  const questions = (await everyAnswer()).filter(({ operation: { method, path } }) => method === 'GET' && !path.includes('{'));
  expect(questions.length).toBeGreaterThan(100);
  const money = (customer: Customer) =>
    bank.actAs(customer.users[0], () => [
      ...customer.accounts.map(({ entries, scheduled }) => [entries.length, scheduled.length]),
      ...customer.cards.map(({ purchases }) => purchases.length),
      customer.dues.length,
      customer.investments.length,
    ]);
  for (const name of ['marina', 'aurora', 'bento'] as const) {
    const customer = await logIn(name);
    const before = money(customer);
    for (const { operation } of questions) {
      await phone.fetch(`https://${HOSTS.DRAXEL_SERVER}${operation.path}`, {
        headers: { Host: hostHeader(HOSTS.DRAXEL_SERVER) },
      });
      expect([name, operation.path, money(customer)]).toEqual([name, operation.path, before]);
    }
  }
});

test.each(['marina', 'aurora', 'bento', 'sebastiao', 'helena'] as const)(
  'for %s, what happens with time happens by itself, and not when somebody looks',
  async (name) => {
    for (const kind of ['error', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
    const { bank, phone, logIn } = startSandbox();
    const questions = (await everyAnswer()).filter(
      ({ operation }) => !operation.changes && !operation.path.includes('{') && operation.path !== endSession.path,
    );
    const askAll = async () => {
      for (const question of questions) await ask(phone, question);
    };
    await logIn(name);
    await askAll();
    // Some answers always keep something, such as a draft.
    const usual = remember(bank.customers);
    await askAll();
    const always = new Set(usual.changed().map(([part]) => part));
    bank.clock.advance(45);
    const late = remember(bank.customers);
    await askAll();
    const changes = late.changed().filter(([part]) => !always.has(part));
    const described = changes.flatMap(([part, copy]) =>
      Object.entries(part).flatMap(([name, value]) => {
        const before = Object.entries(copy).find(([each]) => each === name)?.[1];
        return before === value ? [] : `${name}: ${before} -> ${value}`;
      }),
    );
    expect([changes.length, described]).toEqual([0, []]);
  },
);

/** Whether data contains anything but empty lists. */
function holdsSomething(data: unknown): boolean {
  if (data instanceof Map || data instanceof Set) return data.size > 0;
  if (Array.isArray(data)) return data.length > 0;
  return typeof data === 'object' && data !== null && Object.values(data).some(holdsSomething);
}

test.each([
  ['PF', '93541134780'],
  ['PJ', '44555666000181'],
] as const)('no area invents a past for a new customer: %s', async (mode, document) => {
  for (const kind of ['error', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const { bank, phone, logIn } = startSandbox();
  const joana = newCustomer({ mode, name: 'Joana Reis', document, mci: '799000001', isNewcomer: true });
  openAccount({ owner: joana, branch: '1234-5', number: '70001-1' });
  const { number: numeroPlastico } = issueCard({ owner: joana, name: 'Kovara Fácil', limit: 150_000 });
  const invented: string[] = [];
  const { records } = joana;
  joana.records = (name, initial) =>
    records(name, () => {
      const samples = initial();
      if (holdsSomething(samples)) invented.push(name);
      return samples;
    });
  bank.customers.otavio = joana;
  await logIn('otavio');

  const own: Record<string, string> = { numeroPlastico };
  for (const question of await everyAnswer()) {
    const { operation, needs, forAnyone } = question;
    if (forAnyone || operation.changes || operation.path === endSession.path) continue;
    const names = operation.members ?? Object.keys(needs?.fields ?? {});
    await ask(phone, question, Object.fromEntries(names.map((name) => [name, own[name] ?? '1'])));
  }
  // They gave the first one themselves, and never see the other one: it's for customers abroad.
  expect(invented).toEqual(['contacts telefone', 'phones abroad']);
});
