/*
 * Checks the logic beneath the message screens without rendering: parsing raw messages, naming and
 * grouping dates, building categories and deciding which account owns a message. Raw messages are
 * converted first, and the results then go into the functions under test. The ownership tests log
 * sandbox customers in, because the answer depends on the current user as well as on the account
 * passed in.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { AccountRecord } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { buildCategoriesDataSource } from './inbox/categories';
import { buildDateString, buildNotificationsDataSource, whenOf } from './inbox/dates';
import { convertRawNotification, type InboxMessage, type RawMessage } from './inbox/InboxMessage';
import { getMessagesByAccount } from './inbox/owner';

/**
 * `change` is spread last, so it wins over the defaults. Conversion can yield nothing, which the
 * cast ignores; tests must therefore pass values that convert.
 */
const message = (change: Partial<RawMessage> = {}) =>
  convertRawNotification({
    codigoDoPush: '1',
    timestampCriacaoNotificacao: '2024-03-05-14.07.09.123456',
    titulo: 'Pix recebido',
    mensagem: '',
    agencia: '12345',
    conta: '456789',
    titularidade: '1',
    codigoCategoria: '1',
    lida: false,
    ...change,
  }) as InboxMessage;

// The last time is in milliseconds and equals 17:07:09 UTC. Read as a plain instant, it is 14:07
// only where local time is three hours behind UTC.
test.each(['2024-03-05-14.07.09.123456', '2024-03-05 14:07:09', '1709658429000'])(
  'parses the time %s',
  (timestampCriacaoNotificacao) => {
    const { date, hora } = message({ timestampCriacaoNotificacao });
    expect([date, hora]).toEqual([new Date(2024, 2, 5, 14, 7, 9), '14:07']);
  },
);

test.each([
  ['2024-04-03', 'Hoje', '12:00'],
  ['2024-04-01', 'Esta Semana', '01/04'],
  ['2024-03-31', 'Março, 2024', '31/03'], // the same week, but another month
  ['2024-04-20', 'Este Mês', '20/04'],
  ['2023-04-03', 'Abril, 2023', '03/04/2023'],
])('on Wednesday 3 April 2024 a message of %s is in the group %s and shows %s', (day, label, when) => {
  // A date with a time but no zone is local, whereas '2024-04-03' alone would be UTC and could
  // fall on the day before. Months count from 0, so 3 is April.
  const [date, today] = [new Date(`${day}T12:00`), new Date(2024, 3, 3)];
  expect([buildDateString(date, today), whenOf({ date, hora: '12:00' }, today)]).toEqual([label, when]);
});

test('groups messages by date, in order', () => {
  // The two December days differ but share a month, so they form one section of 2.
  const days = ['2024-03-05', '2023-12-10', '2023-12-09'];
  const sections = buildNotificationsDataSource(days.map((day) => message({ timestampCriacaoNotificacao: `${day}-10.00.00` })));
  expect(sections.map(({ title, data }) => [title, data.length])).toEqual([
    ['MARÇO, 2024', 1],
    ['DEZEMBRO, 2023', 2],
  ]);
});

test("every message has a category, even if it's of a new kind, and only messages known to be unread are counted", () => {
  const categories = buildCategoriesDataSource([
    message(),
    message({ titulo: 'Antiga', lida: true }),
    message({ lida: undefined }),
    message({ codigoCategoria: '6', titulo: 'Boleto' }),
    message({ codigoCategoria: '77', nomeCategoria: 'Consórcio' }),
  ]);
  // Three messages are in category 1, but one is read and one has no known state, which leaves 1.
  // Compras is listed without a message, and the unknown code 77 takes its name from the message
  // itself.
  expect(categories.map((each) => [each.categoryName, each.categoryMessageTitle, each.naoLidaBadge])).toEqual([
    ['Avisos', 'Pix recebido', 1],
    ['Vencimentos', 'Boleto', 1],
    ['Compras', 'Sem notificações', 0],
    ['Consórcio', 'Pix recebido', 1],
  ]);
  // Without messages even Compras is left out, so an empty inbox has no categories.
  expect(buildCategoriesDataSource([])).toEqual([]);
});

describe('an account only sees its own messages', () => {
  const toMarina = message();
  // Differs from Marina's message only in its account number, and none of the customers below
  // receives it.
  const toSavings = message({ conta: '51045-6' });
  const toAurora = message({ conta: '803210' });
  const toClara = message({ conta: '331082', titularidade: '2' });
  const all = [toMarina, toSavings, toAurora, toClara];

  beforeEach(() => KovUser.clear());

  // Clara's message is for holder 2, so it reaches bento as user 2 and not as user 1.
  test.each([
    ['marina', 1, [toMarina]],
    ['aurora', 1, [toAurora]],
    ['bento', 2, [toClara]],
    ['bento', 1, []],
    ['rafael', 1, []],
    ['helena', 1, []],
  ] as const)('%s, user %i', async (name, user, own) => {
    await startSandbox().logIn(name, user);
    const { account } = KovUser;
    expect(account && getMessagesByAccount(account, all)).toEqual(own);
  });

  test('a customer without an account sees what the bank sends to their customer number, such as purchases', async () => {
    const { logIn, phone } = startSandbox();
    const sent = JSON.parse(await phone.KovRNNotificationManager.getMessages()) as RawMessage[];
    // Drops messages that can't be converted, since an empty array adds nothing in `flatMap`.
    const received = sent.flatMap((each) => convertRawNotification(each) ?? []);
    const ofCustomer = async (name: 'rafael' | 'marina') => {
      await logIn(name);
      return getMessagesByAccount(KovUser.account as AccountRecord, received).map(({ mensagem }) => mensagem);
    };
    const purchase = expect.stringContaining('R$ 159,90 em Livraria Entrelinhas');
    expect(await ofCustomer('rafael')).toContainEqual(purchase);
    expect(await ofCustomer('marina')).not.toContainEqual(purchase);
  });

  test('a company sees the messages of the current account, and before the login those of all its accounts', async () => {
    await startSandbox().logIn('aurora');
    const company = KovUser.account as AccountRecord;
    // None of the messages is for this account, so the company's own one has to disappear while it
    // is current.
    KovUser.currentAccountPFFromPJ = { branch: 9, number: 9, holder: 1 };
    expect(getMessagesByAccount(company, all)).toEqual([]);
    // Also forgets the current account, so all of the company's accounts count again. `company`
    // was kept beforehand because the user no longer has it.
    KovUser.clear();
    expect(getMessagesByAccount(company, all)).toEqual([toAurora]);
  });
});
