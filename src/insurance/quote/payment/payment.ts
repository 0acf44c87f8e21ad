import type { Option } from '@/design-system/components/choice/options';

/** The card of another bank is typed in, and a slip is sent to the customer: neither has `sources`. */
export type PaymentKind = 'account' | 'card' | 'savings' | 'other card' | 'slip';

/** An account or a card. */
export interface PremiumSource {
  label: string;
  /** The insurer's own record, or an `OtherCard`. A card's has its number, so it never goes into a route. */
  item: any;
}

export interface PaymentMethod {
  /** The insurer's. */
  code: number;
  name: string;
  kind: PaymentKind;
  sources: PremiumSource[];
  /** The one to begin with, where that isn't the first. */
  firstSource?: PremiumSource;
  /** The insurer's own record. */
  item?: any;
  /** Sent when the customer chooses the method. */
  tag?: string;
  /** The day is chosen on the payment step itself. */
  asksDay?: boolean;
  /** The card's security code is asked for at the hiring, and never kept. */
  asksCardCode?: boolean;
}

export interface InstalmentPlan {
  id: string;
  /** "12x R$ 29,90" */
  label: string;
  description?: string;
  item: any;
}

/** What keeps the customer from going on. "plans" are still on their way, or have failed. */
export type MissingPayment = 'source' | 'day' | 'plans' | 'plan';

export interface PaymentOptions {
  methods: PaymentMethod[];
  /** Asked again for every method and day. */
  plans(method: PaymentMethod, day?: number): InstalmentPlan[] | Promise<InstalmentPlan[]>;
  /** The one to begin with, where that isn't the first. With none the customer must choose. */
  firstPlan?(plans: InstalmentPlan[]): InstalmentPlan | undefined;
  firstDay?: number;
  /** The best day for an account. It becomes the chosen one. */
  suggestDay?(account: PremiumSource): Promise<number | undefined>;
  /** An account can stand in for a card that is refused. */
  offersFallback?: boolean;
  /** The lists for the card of another bank. */
  otherCard?: { brands(): Promise<Option[]>; issuers(): Promise<Option[]> };
  /** Tells it in the product's own way, and then gives true. */
  tellMissing?(missing: MissingPayment): boolean;
}

export interface PremiumPayment {
  method: PaymentMethod;
  source: PremiumSource;
  plan: InstalmentPlan;
  /** The account that pays when the card doesn't. */
  fallback?: PremiumSource;
}

/** What the customer has touched so far. */
export interface PaymentChoice {
  method?: string;
  source?: string;
  /** The place of the plan, by method. */
  plans?: Record<string, number>;
  day?: number;
  hasFallback?: boolean;
}

/** Two kinds of card may share a code. */
export const methodId = ({ kind, code }: PaymentMethod) => `${kind} ${code}`;

export const hasOwnSources = ({ kind }: PaymentMethod) => kind !== 'other card' && kind !== 'slip';
export const canPay = (method: PaymentMethod) => !hasOwnSources(method) || method.sources.length > 0;

/** The method on screen and what it pays with. One that has nothing to pay with has no `source`. */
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

/** A chosen place stays when other plans arrive, and is lowered to the last one where it no longer fits. */
export function resolvePlan({ firstPlan }: Pick<PaymentOptions, 'firstPlan'>, plans: InstalmentPlan[], place?: number) {
  if (place !== undefined) return plans.at(Math.min(place, plans.length - 1));
  return firstPlan ? firstPlan(plans) : plans.at(0);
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
