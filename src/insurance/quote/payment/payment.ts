export type PaymentKind = 'account' | 'card' | 'savings';

/** An account or a card. */
export interface PremiumSource {
  label: string;
  /** The insurer's own record. A card's has its number, so it never goes into a route. */
  item: any;
}

export interface PaymentMethod {
  /** The insurer's. */
  code: number;
  name: string;
  kind: PaymentKind;
  sources: PremiumSource[];
}

export interface InstalmentPlan {
  id: string;
  /** "12x R$ 29,90" */
  label: string;
  description?: string;
  item: any;
}

export interface PaymentOptions {
  methods: PaymentMethod[];
  /** The first is the one to begin with. They may depend on the method. */
  plans(method: PaymentMethod): InstalmentPlan[];
  /** An account can stand in for a card that is refused. */
  offersFallback?: boolean;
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
  code?: number;
  source?: string;
  plan?: string;
  hasFallback?: boolean;
}

/** What the form shows. There is no `payment` while the method on screen has nothing to pay with. */
export function resolvePayment({ methods, plans, offersFallback }: PaymentOptions, choice: PaymentChoice) {
  const method =
    methods.find(({ code }) => code === choice.code) ?? methods.find(({ sources }) => sources.length) ?? methods.at(0);
  if (!method) return {};
  const source = method.sources.find(({ label }) => label === choice.source) ?? method.sources.at(0);
  const plan = plans(method).find(({ id }) => id === choice.plan) ?? plans(method).at(0);
  const standIn =
    offersFallback && method.kind === 'card' ? methods.find(({ kind }) => kind === 'account')?.sources.at(0) : undefined;
  const payment: PremiumPayment | undefined = source &&
    plan && { method, source, plan, fallback: choice.hasFallback ? standIn : undefined };
  return { method, standIn, payment };
}

export const PAYMENT_WORDS = {
  account: { source: 'Agência e conta para débito', none: 'Operação não permitida para esta conta corrente.' },
  card: { source: 'Cartão de crédito', none: 'Essa conta não possui cartão de crédito ativo para esta operação.' },
  savings: {
    source: 'Agência, conta e variação para débito',
    none: 'Essa conta não possui conta poupança vinculada para esta operação.',
  },
};
