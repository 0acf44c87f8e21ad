import { expect, test, vi } from 'vitest';
import { endSession } from '@/base/login/operations';
import { everyAnswer } from './answers';
import type { Customer } from './bank/customers';
import type { FeatureSandbox } from './bank/requests/core-answers';
import { remember } from './bank/undo';
import { contents, systemOf } from './contents';
import { HOSTS, hostHeader } from './hosts';
import { startSandbox } from './start';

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

test('looking at something moves no money and plans no payment', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { phone, logIn } = startSandbox();
  const questions = (await everyAnswer()).filter(({ operation: { method, path } }) => method === 'GET' && !path.includes('{'));
  expect(questions.length).toBeGreaterThan(100);
  const money = ({ accounts, cards, dues, investments }: Customer) => [
    ...accounts.map(({ entries, scheduled }) => [entries.length, scheduled.length]),
    ...cards.map(({ purchases }) => purchases.length),
    dues.length,
    investments.length,
  ];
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
    const ask = async () => {
      for (const { operation } of questions) {
        const host = operation.path.startsWith('/servico/') ? HOSTS.CENTRALIZADOR_SERVER : HOSTS.DRAXEL_SERVER;
        const { status } = await phone.fetch(`https://${host}${operation.path}`, {
          method: operation.method,
          headers: { Host: hostHeader(host) },
          body: operation.method === 'GET' ? undefined : '{}',
        });
        // Otherwise the bank would tell nothing any more.
        expect([operation.path, status]).not.toEqual([operation.path, 401]);
      }
    };
    await logIn(name);
    await ask();
    // Some answers always keep something, such as a draft.
    const usual = remember(bank.customers);
    await ask();
    const always = new Set(usual.changed().map(([part]) => part));
    bank.clock.advance(45);
    const late = remember(bank.customers);
    await ask();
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
