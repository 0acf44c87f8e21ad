import { inBrasilia, momentOf } from '@/core/date';
import { newDate } from '@/core/date/read';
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

/** What we learn about the customer during the login and afterwards. It is cleared when the customer changes. */
const nothingKnown = () => ({
  /** The single account that a company's login currently works with. */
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
/** The server's time at the login, and by how many milliseconds the phone's clock was behind. */
let serverTime: { told: string; ahead: number } | undefined;
/** By how many milliseconds the phone's clock was behind the date in the header of the last answer. */
let headerAhead = 0;

const withDigit = (...parts: unknown[]) => parts.filter((part) => part !== undefined).join('-');

const hasType = (type: string) => (account?.accountType ?? client?.accountType) === type;

/** The logged-in customer and the account in use. These are the records of the accounts store themselves, not copies. */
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

  /** The server's time at the login: "YYYY-MM-DD-HH.mm.ss.SSS". */
  get serverDate(): string | null {
    return serverTime?.told ?? null;
  },
  set serverDate(told) {
    serverTime = told ? { told, ahead: momentOf(newDate(told)) - Date.now() } : undefined;
  },
  /** The current time in Brasília. The phone may be somewhere else, and its clock may be wrong. */
  serverNow: (): Date => inBrasilia(Date.now() + (serverTime?.ahead || headerAhead)),
  /** Before the login, and in the safe mode, only the headers of the answers say what time it is: "Wed, 30 Dec 2026 15:48:58 GMT". */
  hearDate(header: string | null) {
    if (header) headerAhead = Date.parse(header) - Date.now() || 0;
  },

  /**
   * An argument that is left out keeps the current record. When the customer changes this clears everything else, so call it
   * first and fill in the rest afterwards.
   */
  update(nextClient?: ClientRecord | null, nextAccount?: AccountRecord | null) {
    change(nextClient ?? client, nextAccount ?? account);
  },
  clear() {
    change(undefined, undefined);
  },

  /** The customer's number: the company's if a company is logged in. "" when nobody is logged in. */
  get mci() {
    return customerNumber(client);
  },
  /** The number of the person who has logged in. For a company, that is its user. */
  get personMci() {
    return String(client?.mci ?? '');
  },
  /** Branch and number of the account in use. For companies, this is the account that the login currently works with. */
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
  /** All other kinds of account come without credit, whether the bank says so or not. */
  mayHaveOverdraft: () =>
    ![KovAccountType.BROTAL, KovAccountType.POUPANCA, KovAccountType.SIMPLARA, KovAccountType.CONTA_SALARIO].some(hasType),
};

/** The customer's number, as in `KovUser.mci`, also before the login. */
export const customerNumber = (of?: Pick<ClientRecord, 'mci' | 'mciPJ'> | null) => String(of?.mciPJ || of?.mci || '');

/** The key of whoever uses the safe mode. The bank tells too little about them for a normal login. */
let inSafeMode = '';

/**
 * Identifies the customer, also in safe mode. A person and the companies that this person works for have different keys. "" when nobody is
 * logged in.
 */
export const customerKey = (of = client) => (of ? keyOf(of) : inSafeMode);

// Customers abroad may have no customer number.
const keyOf = (of?: ClientRecord) => (of ? [of.mci, of.mciPJ].filter(Boolean).join('-') || of.idClient : '');

export function enterSafeMode(key: string) {
  inSafeMode = key;
}

/** Nothing of a customer may be left here either. */
export function leaveSafeMode() {
  inSafeMode = '';
  forgetSecrets();
  endLogin();
  announceCustomer();
}

function change(nextClient?: ClientRecord, nextAccount?: AccountRecord) {
  const customer = keyOf(client);
  const nextCustomer = keyOf(nextClient);
  const otherCustomer = customer !== nextCustomer;
  // Otherwise the next customer would start with the previous one's account.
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
