// The sandbox's only directory of Pix keys. The key screens change it, and payments read it.
import { DateUtil } from '@/core/date';
import {
  type Account,
  askingUser,
  type Bank,
  type Customer,
  contactsOf,
  hasAccount,
  ofAllHolders,
  type Party,
  senderOf,
  type User,
} from '@/sandbox';
import type { StateName } from '../states';

/** Somebody with a key at another institution. */
interface Outsider {
  name: string;
  document: string;
  bank: string;
  ispb: string;
}

/** A key in any state, even deleted ones. */
export interface Key {
  sequence: number;
  text: string;
  /** Replaces the text of random keys. */
  label?: string;
  /** The account that receives payments. */
  account: Account;
  /** Who registered it. It belongs to this holder of a joint account, or to the whole company. */
  by: User;
  state: StateName;
  /** Oldest first. */
  history: { state: StateName; at: Date }[];
  /** Which of the customer's names payers see. */
  name: { origin: number; isTradeName: boolean };
  claim?: Claim;
}

/** One of the two sides may be at another institution. */
export interface Claim {
  kind: 'PORTABILITY' | 'POSSESSION';
  text: string;
  claimant: Key | Outsider;
  donor: Key | Outsider;
  deadline: Date;
  /** The owner has confirmed the key with a code. */
  isProven?: boolean;
  stopClock(): void;
}

interface Directory {
  keys: Key[];
  /** Changes of the keys at other institutions. Null means that the key is no longer there. */
  elsewhere: Map<string, Outsider | null>;
}

export const isHere = (side: Key | Outsider): side is Key => 'sequence' in side;

/** During a claim, the key still works. */
const receives = ({ state }: Key) => state === 'ACTIVE' || state === 'PORTABILITY_CLAIM' || state === 'POSSESSION_CLAIM';

export function directoryOf(bank: Bank): Directory {
  const directory = bank.records('pix keys', () => {
    const first: Directory = { keys: [], elsewhere: new Map() };
    addFirstKeys(bank, first, DateUtil.addDays(bank.clock.now(), -200));
    addSamples(bank, first);
    return first;
  });
  // Accounts that were opened since. Their keys don't belong to whoever happens to look at the directory first.
  bank.actAs(undefined, () => addFirstKeys(bank, directory, bank.clock.now()));
  return directory;
}

/** Without a holder, the one who is asking. All employees see the company's keys. */
export const keysOf = (bank: Bank, customer: Customer, holder = askingUser(customer) ?? customer.users[0]) =>
  directoryOf(bank).keys.filter(({ account, by }) => (customer.mode === 'PJ' ? hasAccount(customer, account) : by === holder));

/** The keys with which the customer can be paid. */
export const activeKeysOf = (bank: Bank, customer: Customer, holder?: User) => keysOf(bank, customer, holder).filter(receives);

export const activeKey = (bank: Bank, text: string) => directoryOf(bank).keys.find((key) => key.text === text && receives(key));

/** The customer's names at the tax office (1) and the bank (2). They only differ for companies. */
export function namesOf({ accounts, mode }: Customer, by: User): { origin: number; name: string; tradeName?: string }[] {
  const { name } = senderOf(accounts[0], by);
  const tradeName = mode === 'PJ' ? name.replace(/ Ltda$/, '').toUpperCase() : undefined;
  return [
    { origin: 2, name: name.toUpperCase() },
    { origin: 1, name: name.toUpperCase(), tradeName },
  ];
}

export function nameOf({ account, by, name: { origin, isTradeName } }: Key): string {
  const names = namesOf(account.owner, by);
  const chosen = names.find((each) => each.origin === origin) ?? names[0];
  return (isTradeName && chosen.tradeName) || chosen.name;
}

/** The CPF or CNPJ of the key's owner. */
export const documentOf = ({ account, by }: Key) => senderOf(account, by).document;

export function enter(key: Key, state: StateName, at: Date) {
  key.state = state;
  key.history.push({ state, at });
}

export function addKey({ keys }: Directory, account: Account, text: string, state: StateName, at: Date): Key {
  const by = askingUser(account.owner) ?? account.owner.users[0];
  const key: Key = { sequence: keys.length + 1, text, account, by, state, history: [], name: { origin: 2, isTradeName: false } };
  keys.push(key);
  enter(key, state, at);
  return key;
}

/** For tests with a customer who has no key. */
export function deleteKeysOf(bank: Bank, customer: Customer) {
  for (const key of activeKeysOf(bank, customer)) {
    key.claim?.stopClock();
    enter(key, 'DELETED', bank.clock.now());
  }
}

const DAYS_TO_ANSWER = 7;
/** How long other institutions take to release a key. */
const DAYS_OF_OTHER_BANK = 1;

/**
 * If nobody answers, a key that its own owner wanted to transfer stays where it is. One that somebody else has confirmed with a
 * code is lost.
 */
export function openClaim(bank: Bank, sides: Pick<Claim, 'kind' | 'text' | 'claimant' | 'donor'>) {
  const { kind, claimant, donor } = sides;
  const now = bank.clock.now();
  const deadline = DateUtil.addDays(now, DAYS_TO_ANSWER);
  const isMovingHere = kind === 'PORTABILITY' && !isHere(donor);
  const stopClock = bank.clock.at(isMovingHere ? DateUtil.addDays(now, DAYS_OF_OTHER_BANK) : deadline, () =>
    endClaim(bank, claim, isMovingHere || kind === 'POSSESSION' ? 'GRANTED' : 'REQUEST_REFUSED'),
  );
  const claim: Claim = { ...sides, deadline, stopClock };
  if (isHere(claimant)) enter(Object.assign(claimant, { claim }), `${kind}_REQUESTED`, now);
  if (isHere(donor)) enter(Object.assign(donor, { claim }), `${kind}_CLAIM`, now);
}

/** A released key works again only after the new owner has accepted it. */
export function endClaim(bank: Bank, claim: Claim, ending: 'GRANTED' | 'REQUEST_REFUSED' | 'REQUEST_WITHDRAWN') {
  const { kind, text, claimant, donor } = claim;
  const now = bank.clock.now();
  claim.stopClock();
  if (isHere(claimant)) enter(claimant, ending === 'GRANTED' ? `${kind}_GRANTED` : ending, now);
  if (ending === 'GRANTED') {
    directoryOf(bank).elsewhere.set(text, isHere(claimant) ? null : claimant);
    if (isHere(donor)) enter(donor, kind === 'PORTABILITY' ? 'PORTED_AWAY' : 'CLAIMED_AWAY', now);
  } else if (isHere(donor)) {
    enter(donor, 'CLAIM_ENDED', now);
    Object.assign(donor, { state: 'ACTIVE', claim: undefined });
  }
}

const atAurora = ({ name, document }: Pick<Party, 'name' | 'document'>): Outsider => ({
  name: name.toUpperCase(),
  document,
  bank: 'BANCO AURORA',
  ispb: '30718462',
});

/**
 * Every customer has CPF or CNPJ as a key, and the e-mail address if there is one, even with a new account. The keys belong to the account
 * that was opened first, even if another one has become the main account before anybody looks at them.
 */
function addFirstKeys(bank: Bank, directory: Directory, at: Date) {
  const served = bank.records('first pix keys', () => new Set<Customer>());
  for (const customer of Object.values(bank.customers)) {
    const [account] = customer.accounts.toSorted((one, other) => one.sequence - other.sequence);
    if (served.has(customer) || account?.currency !== 'BRL') continue;
    served.add(customer);
    const addFor = (holder: Customer) => {
      const email = contactsOf(holder, 'email').first;
      const own = [bank.signerOf(holder).document, ...(email ? [email] : [])];
      const free = own.filter((text) => !directory.keys.some((key) => key.text === text));
      return free.map((text) => addKey(directory, account, text, 'ACTIVE', at));
    };
    ofAllHolders(customer, addFor);
  }
}

/** Marina, Bento and the bakery have keys in the other states. */
function addSamples(bank: Bank, directory: Directory) {
  const { marina, aurora, bento } = bank.customers;
  const ago = (days: number) => DateUtil.addDays(bank.clock.now(), -days);
  const add = (account: Account, text: string, state: StateName = 'ACTIVE') => addKey(directory, account, text, state, ago(200));

  add(marina.accounts[1], 'c1a7e5d2-40b8-4f63-8d19-6e2b7a90f354');
  enter(add(marina.accounts[0], '+5561988770011'), 'DELETED', ago(40));
  directory.elsewhere.set('marina.alves@exemplo.com.br', atAurora(marina.mainHolder));

  const moving = add(bento.accounts[0], '+5561977665544');
  openClaim(bank, { kind: 'PORTABILITY', text: moving.text, claimant: atAurora(bento.mainHolder), donor: moving });

  const [till] = aurora.accounts;
  add(till, 'encomendas@exemplo.com.br', 'AWAITING_CODE');
  add(till, '5b0e8f14-92d7-4c3a-b6f1-08a4d3c97e26', 'AWAITING_SIGNATURE');
  enter(add(till, 'balcao@exemplo.com.br'), 'PORTED_AWAY', ago(90));
  directory.elsewhere.set('balcao@exemplo.com.br', atAurora(aurora.mainHolder));
  const wanted = add(till, '+5561966554433');
  const paulo = atAurora({ name: 'Paulo Menezes', document: '30448291789' });
  openClaim(bank, { kind: 'POSSESSION', text: wanted.text, claimant: paulo, donor: wanted });
  enter(add(till, 'entregas@exemplo.com.br', 'PORTABILITY_REQUESTED'), 'PORTABILITY_GRANTED', ago(1));
}
