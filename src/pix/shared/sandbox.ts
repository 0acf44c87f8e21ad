import { DateUtil } from '@/core/date';
import { OWN_BANK } from '@/core/text';
import type { RepetitionFrequency } from '@/journeys/series/series';
import {
  type Account,
  accountElsewhereOf,
  type Bank,
  businesses,
  holderOf,
  type PastPix,
  refuse,
  registeredName,
  type Scheduled,
  type Unsigned,
  type User,
  usersOf,
} from '@/sandbox';
import { activeKey, activeKeysOf, directoryOf, documentOf, nameOf } from '../keys/directory/sandbox';
import type { DirectoryEntry } from '../payment/payee/operations';
import { documentDigits, maskDocument } from './document';
import { PersonType } from './tables';

/** A recipient, at this bank or another one. */
export interface Person {
  name: string;
  /** Digits of the CPF or CNPJ. */
  document: string;
  bank: string;
  ispb: string;
  /** In the directory's format. */
  keys: string[];
  branch: string;
  number: string;
  isSavings?: boolean;
  /** Only for savings accounts, and not always told. */
  variation?: string;
  /** Only set for customers of this bank. */
  account?: Account;
  /** Makes payments to this person end differently. */
  habit?: 'refused' | 'refused without a word' | 'analysed' | 'slow';
}

/** A payment at the bank, from its first check on. */
export interface Payment {
  endToEndId: string;
  token: string;
  /** The terms that were checked. */
  terms?: string;
  from: Account;
  payee: Person;
  /** Absent for payments to an account. */
  key?: string;
  /** In cents. */
  amount: number;
  /** The part of the amount that the payer gets in cash. */
  cash?: number;
  day: Date;
  description: string;
  charge?: PastPix['charge'];
  /** For refunds: the identifier of the original payment, and whether its cash is refunded. `cashCalled` is what that was called. */
  refund?: { of: string; isCash: boolean; cashCalled?: string };
  /** Runs right before the payment, and throws if something has changed since the first check. */
  check?(): void;
  /** Runs as soon as the money has been sent, for whatever it pays. */
  onPaid?(): void;
  orderedAt?: Date;
  /** The holder of the account who has ordered it. */
  by?: User;
  /** Absent until it is carried out. */
  state?: number;
  text?: string;
  /** The number of look-ups before the payment is complete. */
  settlesAfter?: number;
  /** The time when the money was sent. */
  paidAt?: Date;
  /** Paid by card or with a loan, so nothing left the account. */
  isOnCredit?: boolean;
  /** Set while it waits for its date, or while the bank checks it. */
  scheduled?: Scheduled;
  /** Set if another user of the company has to sign it. */
  unsigned?: Unsigned;
  /** Position in a series, starting at 1. `id` is the identifier of the first payment. */
  series?: { id: string; firstDay: string; frequency: RepetitionFrequency; count: number; number: number };
}

export const payments = (bank: Bank) => bank.records('pix payments', () => new Map<string, Payment>());

export const strangers: Person[] = [
  {
    name: 'PAULO MENEZES',
    document: '30448291789',
    bank: 'BANCO AURORA',
    ispb: '30718462',
    keys: ['30448291789', '+5561988123344', 'paulo@exemplo.com.br'],
    branch: '0318-9',
    number: '77120-4',
  },
  {
    name: 'MARIA APARECIDA DOS SANTOS CAVALCANTI DE ALBUQUERQUE FIGUEIREDO',
    document: '21835690424',
    bank: 'COOPERATIVA DE CRÉDITO DOS PRODUTORES DO VALE VERDE',
    ispb: '48120377',
    keys: ['21835690424', '7d9f0e3a-51c2-4b8e-9a64-2f1c0d7be915'],
    branch: '2201-4',
    number: '1008832-7',
  },
  // A CPF that is also a valid mobile number.
  {
    name: 'JOANA BRANDÃO',
    document: '61900009242',
    bank: 'BANCO AURORA',
    ispb: '30718462',
    keys: ['61900009242', 'joana@exemplo.com.br'],
    branch: '0318-9',
    number: '90215-5',
  },
  {
    ...businesses.market,
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: [businesses.market.document, 'caixa@mercadodapraca.com.br'],
    branch: '0007-2',
    number: '55010-8',
  },
  {
    name: 'RENATO RECUSA',
    document: '41790326869',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['recusa@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-1',
    habit: 'refused',
  },
  {
    name: 'NORMA SILENCIOSA',
    document: '53067184262',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['silencio@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-2',
    habit: 'refused without a word',
  },
  {
    name: 'ALICE ANÁLISE',
    document: '61294837591',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['analise@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-3',
    habit: 'analysed',
  },
  {
    name: 'DÉCIO DEMORA',
    document: '74301598693',
    bank: 'BANCO SERRA AZUL',
    ispb: '61207745',
    keys: ['demora@exemplo.com.br'],
    branch: '0007-2',
    number: '61000-4',
    habit: 'slow',
  },
  // Has no key, and receives payments in a savings account.
  {
    name: 'SÉRGIO POUPADOR',
    document: '52998224725',
    bank: 'BANCO AURORA',
    ispb: '30718462',
    keys: [],
    branch: '0318-9',
    number: '40551-0',
    isSavings: true,
    variation: '51',
  },
];

export function asPerson(bank: Bank, account: Account): Person {
  const { branch, number, variation } = account;
  const { name, document } = holderOf(account);
  const holder = usersOf(account).find(({ cpf }) => cpf === document);
  const keys = activeKeysOf(bank, account.owner, holder).map(({ text }) => text);
  const at = { bank: 'KOVARA S.A.', ispb: '99999999', branch, number, isSavings: Boolean(variation), variation };
  return { name: name.toUpperCase(), document, ...at, keys, account };
}

export const everybody = (bank: Bank): Person[] =>
  [...new Set(Object.values(bank.customers))]
    .flatMap(({ accounts: [account] }) => (account?.currency === 'BRL' ? asPerson(bank, account) : []))
    .concat(strangers);

/** The current owner of a key. As in the real directory, its letters have to be small. */
export function personOfKey(bank: Bank, text = ''): Person | undefined {
  const own = activeKey(bank, text);
  if (own) return { ...asPerson(bank, own.account), name: nameOf(own), document: documentOf(own) };
  const moved = directoryOf(bank).elsewhere.get(text);
  if (moved === undefined) return strangers.find(({ keys }) => keys.includes(text));
  return moved ? { ...moved, keys: [text], branch: '0318-9', number: '20417-3' } : undefined;
}

export const personOfDocument = (bank: Bank, document: string | number) =>
  everybody(bank).find((person) => person.document === documentDigits(document, kindOf(person)));

const WRONG_SAVINGS = 'Confira a variação da poupança de quem recebe';

function personHere(bank: Bank, sought: Partial<Person>): Person | undefined {
  const account = bank.findAccount(sought);
  if (account) return account.currency === 'BRL' ? asPerson(bank, account) : undefined;
  if (bank.findAccount({ branch: sought.branch, number: sought.number }))
    throw refuse(422, sought.variation ? WRONG_SAVINGS : 'Confira o tipo da conta de quem recebe');
}

/** The recipient with this account. Other banks have more accounts than the sandbox knows. */
export function personOfAccount(bank: Bank, sought: Partial<Person>): Person | undefined {
  const { ispb = '', branch = '', number = '', isSavings, variation, document = '', name = '' } = sought;
  if (OWN_BANK.is(ispb)) return personHere(bank, sought);
  const known = strangers.find(
    (person) => Number(person.ispb) === Number(ispb) && (person.document === document || person.number === number),
  );
  if (known && variation && known.variation !== variation) throw refuse(422, WRONG_SAVINGS);
  if (known) return known;
  const person: Person = { name, document, bank: '', ispb, keys: [], branch, number, isSavings, variation };
  return { ...person, habit: accountOf(bank, person)?.isMistyped ? 'refused' : undefined };
}

/** Where a Pix to this person arrives. Undefined if they aren't a customer of this bank. */
export const accountOf = (bank: Bank, person: Person): Account | undefined =>
  person.account ?? accountElsewhereOf(bank, person.document, { ...person, bank: person.ispb });

/** The recipient's bank sends back every Pix. */
export const isRefusedBy = ({ habit }: Person) => habit?.startsWith('refused') === true;

export const nameInRegister = (bank: Bank, document: string | number): string | undefined =>
  (personOfDocument(bank, document)?.name ?? registeredName(bank, document))?.toUpperCase();

export const kindOf = ({ document }: Pick<Person, 'document'>) =>
  document.length === 14 ? PersonType.LEGAL_ENTITY : PersonType.NATURAL_PERSON;

/** The answer of the Pix directory. */
export const directoryEntry = (person: Person): DirectoryEntry => ({
  nomeTitular: person.name,
  nomeInstituicao: person.bank,
  codigoInstituicao: person.ispb,
  // A number, like on the bank's own servers.
  cpfCnpjRecebedor: Number(person.document),
  cpfCnpjRecebedorMascarado: maskDocument(person.document),
  codigoTipoPessoa: kindOf(person),
  tokenPgr: crypto.randomUUID(),
});

export const REFUND_MARK = 'D';

/** Creates an end-to-end identifier from type, bank, time and a unique number. */
export function newIdentifier({ clock }: Bank, isRefund = false) {
  const moment = DateUtil.format(clock.now(), 'YYYYMMDDHHmm');
  return `${isRefund ? REFUND_MARK : 'E'}99999999${moment}${crypto.randomUUID().replaceAll('-', '').slice(0, 11)}`;
}

/** For the `Needs` of several operations: the request must contain this header. */
export const leavesMciOut = { 'X-QOR-NAO-PREENCHER-ATO-MCI': '1' };
export { maskDocument } from './document';
