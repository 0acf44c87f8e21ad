import type { Cents } from '@/core/text';
import { KovUser } from '@/core/user';
import type { Option } from '@/design-system/components/choice/options';

/** 'other card' is typed by the customer, and 'slip' is sent to them, so neither has `sources`. */
export type PaymentKind = 'account' | 'card' | 'savings' | 'other card' | 'slip';

/** An account or a card. */
export interface PremiumSource {
  label: string;
  /** The insurer's original data, or an `OtherCard`. They contain card numbers, so they must not be passed through routes. */
  item: any;
}

export interface PaymentMethod {
  /** The insurer's code. */
  code: number;
  name: string;
  kind: PaymentKind;
  sources: PremiumSource[];
  /** The preselected one. Defaults to the first. */
  firstSource?: PremiumSource;
  /** The insurer's original data. */
  item?: any;
  /** An analytics token, sent when the customer chooses this method. */
  tag?: string;
  /** The day is chosen on the payment step, not separately. */
  asksDay?: boolean;
}

export interface InstalmentPlan {
  id: string;
  label: string;
  /** In order of payment. */
  payments: Cents[];
  description?: string;
  item: any;
}

/** What is still missing. "plans" means that the payment plans are still loading. If they couldn't be loaded, the step says so. */
export type MissingPayment = 'source' | 'day' | 'plans' | 'plan';

export interface PaymentOptions {
  methods: PaymentMethod[];
  /** Why the accounts or cards of a method are missing. */
  failure?: Error;
  /** Loaded again for each method and day. */
  plans(method: PaymentMethod, day?: number): InstalmentPlan[] | Promise<InstalmentPlan[]>;
  /** The preselected plan. Defaults to the first. If it returns undefined, the customer has to choose. */
  firstPlan?(plans: InstalmentPlan[]): InstalmentPlan | undefined;
  firstDay?: number;
  /** Suggests a day for this account, which is then preselected. */
  suggestDay?(account: PremiumSource): Promise<number | undefined>;
  /** The customer can name an account that pays if the card is refused. */
  offersFallback?: boolean;
  /** The lists needed for cards of other banks. */
  otherCard?: { brands(): Promise<Option[]>; issuers(): Promise<Option[]> };
  /** Shows a message of its own for what is missing. Returns true if it has done so. */
  tellMissing?(missing: MissingPayment): boolean;
}

export interface PremiumPayment {
  method: PaymentMethod;
  source: PremiumSource;
  plan: InstalmentPlan;
  /** The account that pays if the card is refused. */
  fallback?: PremiumSource;
}

/** The customer's choices so far. */
export interface PaymentChoice {
  method?: string;
  source?: string;
  /** The chosen plan by the method's code. So it stays when the customer takes another card instead. */
  plans?: Record<number, InstalmentPlan>;
  day?: number;
  hasFallback?: boolean;
}

const WORDS: [RegExp, PaymentKind][] = [
  [/cart[aã]o/i, 'card'],
  [/poupan[cç]a/i, 'savings'],
  [/boleto/i, 'slip'],
  [/d[eé]bito|conta/i, 'account'],
];

/** The type of a way to pay. Not all of the insurer's systems use the same codes, so the name decides, if it is clear. */
export const kindOf = (codes: Partial<Record<PaymentKind, number>>, code: number, name: string): PaymentKind | undefined =>
  WORDS.find(([words]) => words.test(name))?.[1] ?? (Object.keys(codes) as PaymentKind[]).find((kind) => codes[kind] === code);

/** The code alone isn't unique: two types of card can share one. */
export const methodId = ({ kind, code }: PaymentMethod) => `${kind} ${code}`;

export const hasOwnSources = ({ kind }: PaymentMethod) => kind !== 'other card' && kind !== 'slip';
export const canPay = (method: PaymentMethod) => !hasOwnSources(method) || method.sources.length > 0;

/** The selected method and its account or card. `source` is undefined if there is none for this method. */
export function resolveSource({ methods, offersFallback }: PaymentOptions, choice: PaymentChoice) {
  const method = methods.find((each) => methodId(each) === choice.method) ?? methods.find(canPay) ?? methods.at(0);
  if (!method) return {};
  const source: PremiumSource | undefined = hasOwnSources(method)
    ? (method.sources.find(({ label }) => label === choice.source) ?? method.firstSource ?? method.sources.at(0))
    : { label: method.name, item: undefined };
  const standIn =
    offersFallback && method.kind === 'card' ? methods.find(({ kind }) => kind === 'account')?.sources.at(0) : undefined;
  return { method, source, standIn, fallback: choice.hasFallback ? standIn : undefined };
}

/**
 * Another day or card comes with a new list of plans, perhaps in another order and with other ids. What stays is the number of
 * instalments, or else the closest one.
 */
export function resolvePlan({ firstPlan }: Pick<PaymentOptions, 'firstPlan'>, plans: InstalmentPlan[], chosen?: InstalmentPlan) {
  if (!chosen) return firstPlan ? firstPlan(plans) : plans.at(0);
  const distance = ({ id, payments }: InstalmentPlan) =>
    Math.abs(payments.length - chosen.payments.length) + (id === chosen.id ? 0 : 0.5);
  return [...plans].sort((one, other) => distance(one) - distance(other)).at(0);
}

// All of the insurer's systems send the customer's accounts in this format.

export interface WireAccount {
  mtCdDepe: number;
  mtDvCdDepe: string;
  mtNrCc: number;
  mtDvNrCc: string;
}

export interface WireSavings {
  codigoDependenciaContaCorrenteVinculada: number;
  numeroContaCorrenteVinculado: number;
  numeroContratoOperacao: number;
}

const accountSource = (item: WireAccount): PremiumSource => ({
  label: `${item.mtCdDepe}-${item.mtDvCdDepe} / ${item.mtNrCc}-${item.mtDvNrCc}`,
  item,
});

/** The account in use comes first, so it pays unless the customer chooses another one. */
export function premiumSources(accounts: WireAccount[]): PremiumSource[] {
  const sources = accounts.map(accountSource);
  return [...sources.filter(isInUse), ...sources.filter((source) => !isInUse(source))];
}

/** The first two digits of a savings contract are the account's variation. */
export const savingsSource = (item: WireSavings): PremiumSource => ({
  label: `${item.codigoDependenciaContaCorrenteVinculada} / ${item.numeroContaCorrenteVinculado} / ${String(item.numeroContratoOperacao).slice(0, 2)}`,
  item,
});

/** Some of the systems send card numbers as numbers. */
export function maskCreditCard(number: string | number): string {
  const digits = String(number);
  return `${digits.slice(0, 4)} **** **** ${digits.slice(-4)}`;
}

/** `failure` is why some couldn't be loaded. */
export type Sources = Partial<Record<PaymentKind, PremiumSource[]>> & Pick<PaymentOptions, 'failure'>;

/**
 * Waits for the customer's accounts and cards. If some can't be loaded, the customer can pay with the others. Only if none can, this
 * fails too.
 */
export async function whatPays(lists: Partial<Record<PaymentKind, Promise<PremiumSource[]>>>): Promise<Sources> {
  const failures: Error[] = [];
  const loads = Object.entries(lists).map(async ([kind, list]) => {
    const sources = await list.catch((failure) => {
      failures.push(failure);
      return [];
    });
    return [kind, sources];
  });
  const sources = Object.fromEntries(await Promise.all(loads));
  if (failures.length > 0 && failures.length === loads.length) throw failures[0];
  return { ...sources, failure: failures.at(0) };
}

const canDebit = () => Boolean(KovUser.conta) && !KovUser.isContaPoupanca();

/** The account that the customer is currently using, as insurers would list it. */
export function accountInUse(): WireAccount[] {
  const { branch, branch_digit, number, number_digit } = KovUser.numbers;
  if (!canDebit()) return [];
  return [
    {
      mtCdDepe: Number(branch),
      mtDvCdDepe: String(branch_digit),
      mtNrCc: Number(number),
      mtDvNrCc: String(number_digit),
    },
  ];
}

/** Customers may have more accounts than this one, but the app only knows its balance. */
export const isInUse = ({ item }: PremiumSource) =>
  !item || accountInUse().some(({ mtCdDepe, mtNrCc }) => mtCdDepe === Number(item.mtCdDepe) && mtNrCc === Number(item.mtNrCc));

/** For insurers that can only debit the account that the customer is currently using, and no savings account. */
export function ownAccount(): PremiumSource[] {
  if (!canDebit()) return [];
  return [{ label: `${KovUser.agencia} / ${KovUser.conta}`, item: undefined }];
}
