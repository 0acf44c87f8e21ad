import { KovAccountType } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { OWN_BANK } from '@/core/text';
import {
  type Account,
  type Card,
  type Customer,
  type CustomerVisit,
  type Entry,
  endOfConsent,
  type Meaning,
  meaningOfEntry,
  type OtherBank,
  otherBanks,
  plannedFor,
  refuse,
} from '@/sandbox';
import { KOV_ID } from '../../banks/institutions';

// The sources of the entries: the accounts and cards at this bank, and two other banks with regular payments.

export type Visit = Pick<CustomerVisit<unknown>, 'customer' | 'bank'>;

export interface BankMovement {
  id: number;
  date: Date;
  /** In cents, negative for outgoing money. */
  amount: number;
  description: string;
  meaning?: Meaning;
  /** For a refund: the description of what was paid. */
  refundOf?: string;
  /** Of an entry of this bank, such as the bar code of a bill. */
  reference?: string;
}

/** An account or a card. */
export interface Source {
  institution: OtherBank;
  /** A unique number among the customer's accounts and cards. */
  sequence: number;
  title: string;
  /** `branch` and `number` include their check digits, for example "1234-5". */
  account?: { branch: string; number: string; balance: number };
  card?: { brand: string; ending: string };
  past: BankMovement[];
  /** Scheduled entries. Other banks send those for the next seven days. */
  ahead: BankMovement[];
}

export const KOVARA: OtherBank = { code: Number(OWN_BANK.code), ispb: OWN_BANK.ispb, brand: KOV_ID, name: 'Kovara' };
const { serraAzul: SERRA_AZUL, nuvem: NUVEM } = otherBanks;

export const OTHER_BANKS = [SERRA_AZUL, NUVEM];

/** Another bank that shares the customer's data. */
export interface Link {
  institution: OtherBank;
  /** When its data were last updated. Undefined if there are none yet. */
  syncedAt?: Date;
  /** The bank doesn't answer. */
  fails?: boolean;
  /** When the customer's consent ends. */
  until: Date;
}

const DAY = 86_400_000;

const allLinksOf = ({ customer, bank }: Visit) =>
  customer.records('finance links', (): Link[] => {
    const inDays = (days: number) => new Date(+bank.clock.now() + days * DAY);
    const until = endOfConsent(bank.clock.now());
    if (customer === bank.customers.marina)
      return OTHER_BANKS.map((institution) => ({ institution, syncedAt: inDays(-1), until }));
    if (customer.otherAccounts.length === 0) return [];
    return [
      { institution: SERRA_AZUL, until },
      { institution: NUVEM, syncedAt: inDays(-6), fails: true, until: inDays(9) },
    ];
  });

/** The banks that may still share the customer's data. */
export const linksOf = (visit: Visit) => allLinksOf(visit).filter(({ until }) => until > visit.bank.clock.now());

/** A bank whose consent has ended since then, without the customer having asked for it. */
export const lapsedSince = (visit: Visit, since: Date) =>
  allLinksOf(visit).find(({ until }) => until > since && until <= visit.bank.clock.now());

/** The customer ends the consent. */
export function unlink(visit: Visit, institution: OtherBank): void {
  const links = allLinksOf(visit);
  links.splice(0, links.length, ...links.filter((link) => link.institution !== institution));
}

/** A new consent also repairs a connection that had stopped working. */
export function linkTo(visit: Visit, institution: OtherBank): Link {
  if (!visit.customer.otherAccounts.some(({ bank }) => bank === institution)) {
    const providencia = 'Escolha um banco em que você tenha conta.';
    throw refuse(422, `O ${institution.name} não encontrou nenhuma conta sua`, { providencia });
  }
  const links = allLinksOf(visit);
  const known = links.find((link) => link.institution === institution);
  const link = Object.assign(known ?? { institution }, { fails: false, until: endOfConsent(visit.bank.clock.now()) });
  if (!known) links.push(link);
  return link;
}

/**
 * How a customer uses a card of another bank. What varies is as much higher on one day as it's lower on the next one, because the invoice is
 * always the same.
 */
type Habit = [days: number[], amount: number, description: string, varies?: boolean];

// biome-ignore format: one habit a line
const cardsElsewhere: (Omit<Source, 'past' | 'ahead' | 'account'> & { habits: Habit[] })[] = [
  { institution: SERRA_AZUL, sequence: 22, title: 'Cartão de crédito', card: { brand: 'ELO', ending: '0937' }, habits: [
    [[5, 13, 19, 25], -8_790, 'Restaurante Quintal', true],
    [[9, 23], -18_600, 'Posto Asa Norte', true],
    [[17], -3_990, 'Assinatura - Tela Aberta'],
  ] },
];

const MONTHS = 24;

function lived(habits: Habit[], now: Date): BankMovement[] {
  const movements: BankMovement[] = [];
  for (let back = MONTHS; back >= 0; back -= 1) {
    for (const [place, [days, amount, description, varies]] of habits.entries()) {
      for (const [turn, day] of days.entries()) {
        const date = new Date(now.getFullYear(), now.getMonth() - back, day, 6, place);
        const month = (date.getFullYear() % 100) * 12 + date.getMonth();
        const change = varies ? Math.round((amount * (((month + (turn >> 1)) * 37) % 20)) / 100) : 0;
        const id = month * 1000 + day * 10 + place;
        movements.push({ id, date, amount: amount + (turn % 2 ? -change : change), description });
      }
    }
  }
  return movements;
}

const ACCOUNTS_ELSEWHERE = [
  { institution: SERRA_AZUL, sequence: 21, title: 'Conta corrente' },
  { institution: NUVEM, sequence: 23, title: 'Conta digital' },
];

/** The other banks send what has happened until the last synchronisation, and what they will debit within a week. */
function sharedBy({ institution, syncedAt }: Link, { otherAccounts }: Customer, now: Date): Source[] {
  if (!syncedAt) return [];
  const isKnown = ({ date }: Pick<BankMovement, 'date'>) => date <= syncedAt;
  const accounts = ACCOUNTS_ELSEWHERE.flatMap((source): Source[] => {
    const account = otherAccounts.find(({ bank }) => bank === institution);
    if (source.institution !== institution || !account) return [];
    const { past, ahead } = ofAccount(account, now);
    const { branch, number, entries } = account;
    const balance = entries.findLast(isKnown)?.balance ?? 0;
    return [
      {
        ...source,
        account: { branch, number, balance },
        past: past.filter(isKnown),
        ahead: ahead.filter(({ date, description }) => +date <= +now + 7 * DAY && /boleto|fatura|automático/i.test(description)),
      },
    ];
  });
  const cards = cardsElsewhere.filter((source) => source.institution === institution);
  return [...accounts, ...cards.map(({ habits, ...card }) => ({ ...card, past: lived(habits, now).filter(isKnown), ahead: [] }))];
}

/** The screens show the current month and the next twelve. */
const MONTHS_SHOWN = 13;

const told = (description: string, counterpart?: string) => [description, counterpart].filter(Boolean).join(' - ');

/** A refund names the payment as it's listed itself, so that both are in the same subcategory. */
const refundedBy = ({ entries }: Account, { refundOf, counterpart }: Pick<Entry, 'refundOf' | 'counterpart'>) =>
  refundOf && entries.some((entry) => entry.description === refundOf && entry.counterpart === counterpart)
    ? told(refundOf, counterpart)
    : refundOf;

const TITLES: Record<string, string | undefined> = {
  [KovAccountType.POUPANCA]: 'Poupança',
  [KovAccountType.CONTA_SALARIO]: 'Conta salário',
};

const ofAccount = (account: Account, now: Date): Source => ({
  institution: KOVARA,
  sequence: account.sequence,
  title: TITLES[account.type] ?? 'Conta corrente',
  account,
  past: account.entries.map((entry) => ({
    ...entry,
    description: told(entry.description, entry.counterpart),
    meaning: meaningOfEntry(account, entry),
    refundOf: refundedBy(account, entry),
  })),
  ahead: plannedFor(account, now, shift(now, MONTHS_SHOWN, 'M')).map(
    ({ id, date, amount, description, counterpart, meaning, refundOf, reference }) => ({
      id,
      date,
      amount,
      description: told(description, counterpart),
      meaning,
      refundOf: refundedBy(account, { refundOf, counterpart }),
      reference,
    }),
  ),
});

const FIRST_REFUND = 900_000;

/** A refund can lower several invoices, but is one entry, like its purchase. */
function creditsOn({ credits }: Card): BankMovement[] {
  const refunds: BankMovement[] = [];
  for (const { date, amount, description, refundOf } of credits) {
    const known = refunds.find((each) => each.description === description && +each.date === +date);
    if (known) known.amount += amount;
    else
      refunds.push({
        id: FIRST_REFUND + refunds.length,
        date,
        amount,
        description,
        meaning: refundOf === undefined ? undefined : 'refund',
        refundOf,
      });
  }
  return refunds;
}

const ownSources = ({ accounts, cards }: Customer, now: Date): Source[] => [
  // Savings that belong to a current account don't count. Others have a number of their own, with which the customer logs in.
  ...accounts
    .filter(({ variation, number }) => !variation || accounts.every((other) => other.variation || other.number !== number))
    .map((account) => ofAccount(account, now)),
  ...cards.map((card, place) => ({
    institution: KOVARA,
    sequence: 11 + place,
    title: card.name,
    card: { brand: card.brand, ending: card.ending },
    past: [
      ...card.purchases.map(({ id, date, amount, description, repays = 0, refundOf }) => ({
        id,
        date,
        amount: repays - amount,
        description,
        meaning: refundOf === undefined ? undefined : ('refund' as const),
        refundOf,
      })),
      ...creditsOn(card),
    ],
    ahead: [],
  })),
];

export const sourcesOf = (visit: Visit): Source[] => [
  ...ownSources(visit.customer, visit.bank.clock.now()),
  ...linksOf(visit).flatMap((link) => sharedBy(link, visit.customer, visit.bank.clock.now())),
];

/** What the customer has hidden: banks by their brand, accounts and cards by their sequence. */
export const hiddenBy = (customer: Customer) =>
  customer.records('finance hidden', () => ({ brands: new Set<number>(), sequences: new Set<number>() }));

/** The number of a bank, in any of the server's three formats. */
export type Named = Partial<
  Record<'numeroMarcaOpenBank' | 'numeroMarcaParticipanteOpenbanking' | 'numeroMarcaInformacaoOpenbanking', string | number>
>;

/** The accounts and cards of the given banks. Without any, the customer's own selection is used. */
export function sourcesIn(visit: Visit, banks: Named[] = []): Source[] {
  const hidden = hiddenBy(visit.customer);
  const brands = banks.map((bank) =>
    Number(bank.numeroMarcaOpenBank ?? bank.numeroMarcaParticipanteOpenbanking ?? bank.numeroMarcaInformacaoOpenbanking),
  );
  return sourcesOf(visit).filter(
    ({ institution: { brand }, sequence }) =>
      !hidden.sequences.has(sequence) && (brands.length > 0 ? brands.includes(brand) : !hidden.brands.has(brand)),
  );
}

export const dayOf = (date: Date) => DateUtil.format(date, 'YYYY-MM-DD');
export const stampOf = (date: Date) => DateUtil.format(date, 'YYYY-MM-DD-HH:mm:ss');

/** When a bank's data were last updated. For this bank, that is always now. */
export function updateOf(visit: Visit, institution: OtherBank): string | undefined {
  const date =
    institution === KOVARA ? visit.bank.clock.now() : linksOf(visit).find((link) => link.institution === institution)?.syncedAt;
  return date && stampOf(date);
}
