import { DateUtil } from '@/core/date';
import { reportActivity } from '@/core/ports';
import {
  type AccountPF,
  type AccountRecord,
  type ClientRecord,
  type CompanyAccount,
  type DeviceStatus,
  KovAccountType,
} from '@/core/records';
import { announceCustomer } from './customer-change';
import { endLogin } from './login';
import { forgetSecrets } from './secrets';

/** What the login and the screens learn about the customer who is logged in. It goes with that customer. */
const nothingKnown = () => ({
  /** The individual account that a company login works on. */
  currentAccountPFFromPJ: undefined as AccountPF | undefined,
  accountListPJ: [] as CompanyAccount[],
  statusAuthorizationFinancialTransactions: 'SEM_CONSULTA' as DeviceStatus,
  idhForPJAccoutPF: undefined as string | undefined,
  enterpriseName: undefined as string | undefined,
  quarantineData: undefined as any,
  exibeAvisoVersaoApp: false,
  lightLogin: false,
});

let client: ClientRecord | undefined;
let account: AccountRecord | undefined;
/** What the server's clock said at the login, and when that was by the phone's. */
let serverTime: { told: string; at: number } | undefined;

const withDigit = (...parts: unknown[]) => parts.filter((part) => part !== undefined).join('-');

const hasType = (type: string) => (account?.accountType ?? client?.accountType) === type;

/** The customer who is logged in, and the account in use: the very records of the accounts store. */
export const KovUser = {
  ...nothingKnown(),

  get currentClient() {
    return client;
  },
  set currentClient(next) {
    change(next, account);
  },
  get account() {
    return account;
  },
  set account(next) {
    change(client, next);
  },

  /** At the login: "YYYY-MM-DD-HH.mm.ss.SSS". */
  get serverDate(): string | null {
    return serverTime?.told ?? null;
  },
  set serverDate(told) {
    serverTime = told ? { told, at: Date.now() } : undefined;
  },
  /** The bank's time, which may be another than the phone's. It goes on after the login, also past midnight. */
  serverNow: (): Date => (serverTime ? new Date(+DateUtil.newDate(serverTime.told) + Date.now() - serverTime.at) : new Date()),

  /** An absent argument keeps the held record. Call it before filling in what else the login answered. */
  update(nextClient?: ClientRecord | null, nextAccount?: AccountRecord | null) {
    change(nextClient ?? client, nextAccount ?? account);
  },
  /** The customer logs out. */
  clear() {
    change(undefined, undefined);
  },

  /** The customer number, "" when nobody is logged in. */
  get mci() {
    return String(client?.mci ?? '');
  },
  /** Branch and number of the account in use. That of a company is the one that its login works on. */
  get numbers(): AccountPF {
    return (account?.accountPF?.branch ? account.accountPF : KovUser.currentAccountPFFromPJ) ?? {};
  },
  /** The branch with its check digit: "1234-5". */
  get agencia(): string {
    const { branch, branch_digit } = KovUser.numbers;
    return withDigit(branch, branch_digit) || account?.accountNC?.branch || '';
  },
  /** The account with its check digit: "45678-9". */
  get conta(): string {
    const { number, number_digit } = KovUser.numbers;
    return withDigit(number, number_digit);
  },
  /** The names of the pilots that the account in use takes part in. */
  get pilot(): string[] {
    return (account?.pilotList ?? []).map((pilot) => (typeof pilot === 'string' ? pilot : pilot.nomeAplicativo || pilot.desc));
  },

  isUserLoggedIn: () => client !== undefined,
  isPJ: () => Boolean(client?.mciPJ),
  isNaoCorrentista: () => Boolean(account?.accountNC?.idAccountNC),
  /** A youth account. */
  isBrotal: () => hasType(KovAccountType.BROTAL),
  /** A savings account. */
  isContaPoupanca: () => hasType(KovAccountType.POUPANCA),
};

/** Tells customers apart, also a person from the companies that the same person works for. "" when nobody is logged in. */
export const customerKey = (of = client) => keyOf(of);

// A customer abroad may have no customer number here.
const keyOf = (of?: ClientRecord) => (of ? [of.mci, of.mciPJ].filter(Boolean).join('-') || of.idClient : '');

function change(nextClient?: ClientRecord, nextAccount?: AccountRecord) {
  const customer = keyOf(client);
  const nextCustomer = keyOf(nextClient);
  const otherCustomer = customer !== nextCustomer;
  // The next customer never starts with the account of the one before.
  if (otherCustomer && nextAccount === account) nextAccount = undefined;
  const otherAccount = account?.idAccount !== nextAccount?.idAccount;

  client = nextClient;
  account = nextAccount;
  if (client && account) account.mci = client.mci;
  if (otherCustomer) Object.assign(KovUser, nothingKnown(), { serverDate: null });
  if (otherCustomer && customer) {
    forgetSecrets();
    endLogin();
  }
  if (otherCustomer || otherAccount) announceCustomer(client);
  if (otherCustomer && customer) reportActivity({ kind: 'logout' });
  if (otherCustomer && nextCustomer) reportActivity({ kind: 'login' });
}
