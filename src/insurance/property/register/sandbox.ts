import { type Customer, type CustomerVisit, checkNotTaken, type Payer, type Policy, reais, refuse } from '@/sandbox';
import type { WireQuestion } from '../records';

// The quotes in the sandbox, for all products in this system. Amounts are in cents.

interface CatalogueCover {
  id: string;
  name: string;
  least: number;
  most: number;
  /** The insured amount can't exceed this share of another cover. */
  within?: { id: string; share: number };
  isRequired?: boolean;
  /** The yearly premium per million of insured amount. */
  rate: number;
}

interface CataloguePlan {
  id: string;
  number: number;
  name: string;
  packages: string[];
  benefits: { id: string; name: string; text?: string }[];
  /** The initial insured amounts. */
  covers: Record<string, number>;
  /** The yearly premium for the included services. */
  service: number;
}

export interface Catalogue {
  /** A tab of the insurance centre. */
  group: string;
  title: string;
  questions: WireQuestion[];
  covers: CatalogueCover[];
  plans: CataloguePlan[];
  /** The names and codes of the payment methods. */
  payments: [name: string, code: number][];
  isSoldIn(state: string): boolean;
  /** How the answers about the property change the premium. */
  factor(answerOf: (property: string) => number): number;
}

export interface Quoted {
  locator: string;
  /** The answers by the question's id. */
  replies?: Map<string, { option?: number; text?: string }>;
  planId?: string;
  years: number;
  /** The customer's changes to the covers, for each plan. */
  covers: Record<string, Record<string, { amount: number; isSelected: boolean }>>;
  benefit?: string;
  form?: string;
  day?: number;
  instalments?: number;
  payer?: Payer;
  phone?: string;
  email?: string;
  address?: number;
  owners: { type: number; name: string }[];
  renews?: Policy;
  policy?: Policy;
}

export const DISCOUNTS = [0, 5, 10];

export const quotationsOf = (customer: Customer) => customer.interim('quotations', (): Quoted[] => []);

export function openQuotation(customer: Customer, known: Partial<Quoted> = {}): Quoted {
  const all = quotationsOf(customer);
  const quoted = { locator: `COT-${String(all.length + 1).padStart(6, '0')}`, years: 1, covers: {}, owners: [], ...known };
  all.push(quoted);
  return quoted;
}

/** The name of the field with the quote's number depends on the operation. */
export function quotedBy({
  body,
  customer,
}: CustomerVisit<{ textoLocalizarCotacao?: string } | { textoLocalizadoCotacao?: string }>): Quoted {
  const named = Object.entries(body).find(([name]) => /^textoLocaliz(ar|ado)Cotacao$/.test(name))?.[1];
  const quoted = quotationsOf(customer).find(({ locator }) => locator === named);
  if (!quoted) throw refuse(404, 'Cotação não encontrada');
  checkNotTaken(customer, 'cotação', quoted);
  return quoted;
}

export function planBy({ plans }: Catalogue, id?: string): CataloguePlan {
  const plan = plans.find((each) => each.id === id);
  if (!plan) throw refuse(422, 'Plano inválido');
  return plan;
}

/** A plan's covers in this quote. Their limits can depend on other covers. */
export function coversOf({ covers }: Catalogue, quoted: Quoted, plan: CataloguePlan) {
  const own = quoted.covers[plan.id] ?? {};
  const stateOf = ({ id, least }: CatalogueCover) =>
    own[id] ?? { amount: plan.covers[id] ?? least, isSelected: id in plan.covers };
  return covers.map((cover) => {
    const state = stateOf(cover);
    const main = covers.find(({ id }) => id === cover.within?.id);
    const most = main && cover.within ? Math.min(cover.most, stateOf(main).amount * cover.within.share) : cover.most;
    return { ...cover, most, isSelected: cover.isRequired || state.isSelected, amount: Math.min(state.amount, most) };
  });
}

const INSTALMENTS = 12;

/** For the whole term. It can be divided into twelve equal instalments. */
export function priceOf(catalogue: Catalogue, quoted: Quoted, plan: CataloguePlan): number {
  const answerOf = (property: string) => {
    const question = catalogue.questions.find((each) => each.textoNomePropriedade === property);
    return quoted.replies?.get(question?.textoNomeIdentificadorQuestao ?? '')?.option ?? 0;
  };
  const year = coversOf(catalogue, quoted, plan)
    .filter(({ isSelected }) => isSelected)
    .reduce((sum, { amount, rate }) => sum + (amount * rate) / 1_000_000, plan.service);
  const discount = DISCOUNTS[quoted.years - 1];
  const price = (year * catalogue.factor(answerOf) * quoted.years * (100 - discount)) / 100;
  return Math.round(price / INSTALMENTS) * INSTALMENTS;
}

/** If the price can't be divided evenly, the first instalment includes the remainder. */
export function premiumsOf(price: number, count: number): number[] {
  const each = Math.floor(price / count);
  return [price - each * (count - 1), ...Array(count - 1).fill(each)];
}

export const wireInstalments = (price: number, idName: 'nomeIdentificadorParcela' | 'nomeIndicadorParcela') =>
  Array.from({ length: INSTALMENTS }, (_, place) => {
    const premiums = premiumsOf(price, place + 1);
    return {
      numeroQuantidadeParcela: premiums.length,
      valorPrimeiroParcela: reais(premiums[0]),
      valorProximoParcela: reais(premiums[1] ?? 0),
      valorParcelamentoTotal: reais(price),
      [idName]: `PARC-${premiums.length}`,
    };
  });
