import { forgetAnswers } from '@/core/query/testing';
import { installShell } from '@/core/shell';
import { everyExport, findAnswers } from './answers';
import { type Bank, createBank } from './bank/bank';
import type { SampleCustomers } from './bank/customers';
import type { Answer } from './bank/requests/answer';
import type { Letter } from './bank/requests/letters';
import { loginRecords } from './bank/requests/login-records';
import { isFor } from './bank/requests/read-request';
import { directSocket } from './broker/direct-socket';
import type { Listener } from './broker/listener';
import { HOSTS, hostHeader } from './hosts';
import { pastForTest, untilAnswered } from './past-for-test';
import { agreeableHolder } from './phone/holder';
import { createPhone, SECRETS } from './phone/phone';

interface Options {
  /** These take precedence over the features' answers. */
  answers?: Answer[];
  /** These are called in addition to the features' listeners. */
  listeners?: Listener[];
  platform?: 'android' | 'ios';
  /** To simulate a second phone, pass the bank of an earlier call. */
  bank?: Bank;
}

/** Gives a test a phone and a bank that are connected without a network. */
export function startSandbox({ answers = [], listeners = [], platform, bank = newBank(answers, listeners) }: Options = {}) {
  for (const key of Object.keys(localStorage)) if (key.startsWith(SECRETS)) localStorage.removeItem(key); // a new phone
  const phone = createPhone({
    platform,
    holder: agreeableHolder,
    fetch: directLine(bank),
    openSocket: () => directSocket(bank.broker),
  });
  installShell(phone);

  /** Puts the bank and the app into the same state as after a login, without going through its screens. */
  async function logIn(name: keyof SampleCustomers, userNumber = 1) {
    await phone.fetch(`https://${HOSTS.CENTRALIZADOR_SERVER}${DOOR}`, {
      method: 'POST',
      body: JSON.stringify({ name, userNumber }),
    });
    const { AccountManagerPersistenceAS: store } = await import('@/core/accounts');
    const { KovUser } = await import('@/core/user');
    const customer = bank.customers[name];
    const user = customer.users[userNumber - 1];
    await store.loadClients();
    const client = await {
      PF: () => store.insertOrUpdateClient(bank.actAs(user, () => loginRecords.PF(customer, user))),
      PJ: () => store.insertOrUpdateClientPJ(loginRecords.PJ(customer, user), true),
      NC: () => store.insertOrUpdateClientNC(loginRecords.NC(customer)),
      AAI: () => store.insertOrUpdateClientAAI(loginRecords.AAI(customer)),
    }[customer.mode]();
    KovUser.update(client, client.accounts[0]);
    KovUser.statusAuthorizationFinancialTransactions = bank.actAs(user, () => customer.device);
    if (customer.mode === 'PJ') {
      const { conta, contas = [] } = loginRecords.PJ(customer, user);
      KovUser.accountListPJ = contas;
      [KovUser.currentAccountPFFromPJ] = store._formatAccounts(conta && [conta]);
    }
    return customer;
  }

  return { bank, phone, logIn };
}

const DOOR = '/porta-dos-fundos';

function newBank(answers: Answer[], listeners: Listener[]): Bank {
  forgetAnswers(); // they belong to the previous bank
  const letIn: Answer = {
    operation: { method: 'POST', path: DOOR },
    forAnyone: true,
    give({ body, bank, session }) {
      const customer = bank.customers[body.name];
      session.logIn(customer, customer.users[body.userNumber - 1]);
    },
  };
  const own = [letIn, ...answers];
  const bank = createBank(
    async (method, path) => {
      const found = own.filter((answer) => isFor(answer.operation, method, path));
      return found.length > 0 ? found : findAnswers(method, path);
    },
    async () => [...listeners, ...(await everyExport('listeners'))],
    pastForTest(),
  );
  const { handle } = bank;
  return Object.assign(bank, {
    isOnPhone: () => true,
    /** Browsers may repeat any request. So tests repeat every one, and fail if something counts twice. */
    handle(letter: Letter) {
      handle(letter).catch(() => {});
      return handle(letter);
    },
  });
}

/**
 * A `fetch` that calls the bank directly. It keeps the session's cookie and fails like a real one if the connection breaks off.
 */
function directLine(bank: Bank): typeof fetch {
  let cookie = '';
  return async (address, message) => {
    const url = new URL(String(address));
    const sent = [...new Headers(message?.headers)].map(([name, value]) => [name.toLowerCase(), value]);
    const headers = { ...Object.fromEntries(sent), cookie, host: hostHeader(url.host) };
    const letter = { method: message?.method ?? 'GET', url: url.href, headers, text: String(message?.body ?? '') };
    const givenUp = new Promise<never>((_, reject) => {
      message?.signal?.addEventListener('abort', () => reject(message.signal?.reason));
    });
    const answered = untilAnswered(bank.handle(letter)).catch(() => {
      throw new TypeError('Failed to fetch');
    });
    const reply = await Promise.race([answered, givenUp]);
    cookie = reply.headers['Set-Cookie']?.split(';')[0] ?? cookie;
    return new Response(reply.text, reply);
  };
}
