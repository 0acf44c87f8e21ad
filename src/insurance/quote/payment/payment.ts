import type { Cents } from '@/core/text';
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

export const PAYMENT_WORDS: Record<PaymentKind, { source: string; none?: string }> = {
  account: { source: 'Agência e conta para débito', none: 'Operação não permitida para esta conta corrente.' },
  card: { source: 'Cartão de crédito', none: 'Essa conta não possui cartão de crédito ativo para esta operação.' },
  savings: {
    source: 'Agência, conta e variação para débito',
    none: 'Essa conta não possui conta poupança vinculada para esta operação.',
  },
  'other card': { source: 'Cartão de crédito' },
  slip: { source: 'Forma de pagamento' },
};
