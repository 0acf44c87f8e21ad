import { optional } from '@/core/query';
import { sortedBy } from '@/core/request';
import { countOf } from '@/core/text';
import { locatorOf, type PropertyDraft, planOf, referencesOf } from '../draft';
import type { PropertyOperations } from '../operations';
import type { WirePlan } from '../records';

/** Amounts are in reais. */
export interface Plan {
  id: string;
  chassi: string;
  name: string;
  number: number;
  selected: boolean;
  /** One entry for each possible number of years, beginning with the shortest. */
  terms: { years: number; discount?: number }[];
  periodicity?: string;
  benefits: { id: string; name: string; text?: string }[];
  assistancePackages: AssistancePackage[];
  /** The usual number of instalments. */
  instalments?: number;
}

interface PricedPlan extends Plan {
  /** For the whole term. Undefined if the insurer can't calculate it now. */
  price?: number;
}

export interface AssistancePackage {
  name: string;
}

const TOTAL_PLAN = 3;

const periodicityOf = ({ listaPeriodicidade }: WirePlan) => listaPeriodicidade?.at(0)?.nomeIdentificadorPeriodicidade;

export const readPlan = (wire: WirePlan): Plan => ({
  id: wire.nomeIdentificadorPlano,
  chassi: wire.nomeIdentificadorChassi,
  name: wire.nomePlano,
  number: wire.numeroPlano,
  selected: wire.indicadorPlanoSelecionado,
  // Without a periodicity, no other term could be saved.
  terms: ((periodicityOf(wire) && sortedBy(wire.listaDesconto, 'numeroTempoPeriodicidade')) || []).map((each) => ({
    years: each.numeroTempoPeriodicidade,
    discount: each.percentualDesconto,
  })),
  periodicity: periodicityOf(wire),
  benefits: (wire.listaBeneficio ?? []).map((each) => ({
    id: each.nomeIdentificadorBeneficio,
    name: each.nomeBeneficio,
    text: each.textoBeneficio,
  })),
  assistancePackages: (wire.listaPacoteAssistencia ?? []).map((each) => ({ name: each.nomePacoteAssistencia })),
  instalments: wire.parcelamento?.numeroQuantidadeParcela,
});

/** From the simplest to the most complete one. The screens rely on that, but the insurer may list them otherwise. */
export const plansIn = (offered: WirePlan[]): Plan[] => sortedBy(offered, 'numeroPlano').map(readPlan);

/**
 * The customer's choice, as long as the plan exists. Without a choice, the plan that the insurer has selected, or else the second
 * one.
 */
export function chosenPlan(plans: Plan[], chosen?: Plan): Plan | undefined {
  if (chosen) return plans.find(({ id }) => id === chosen.id);
  return plans.find(({ selected }) => selected) ?? plans[1] ?? plans[0];
}

export const totalPlan = (plans: Plan[]) => plans.find(({ number }) => number === TOTAL_PLAN);

/** Adds the prices. Since asking for one also selects the plan, the chosen plan comes last. */
export async function withPrices(plans: Plan[], price: (plan: Plan) => Promise<number>, chosen?: Plan): Promise<PricedPlan[]> {
  const last = chosenPlan(plans, chosen);
  const ask = (plan: Plan) => optional(price(plan));
  const others = await Promise.all(plans.map((plan) => (plan === last ? undefined : ask(plan))));
  const lastPrice = last && (await ask(last));
  return plans.map((plan, place) => ({ ...plan, price: plan === last ? lastPrice : others[place] }));
}

/** What the last and most complete plan offers in addition to the chosen one. */
export function computeTotalPlanDiff(plans: Plan[], chosen?: Plan): AssistancePackage[] {
  const missing = [...(plans.at(-1)?.assistancePackages ?? [])];
  for (const { name } of chosen?.assistancePackages ?? []) {
    const place = missing.findIndex((each) => each.name === name);
    if (place >= 0) missing.splice(place, 1);
  }
  return missing;
}

export const writeYears = (years: number) => countOf(years, 'ano');
/** Another plan may not be sold for the chosen number of years. */
export const yearsOf = ({ terms }: Plan, term?: number) => (terms.find(({ years }) => years === term) ?? terms.at(0))?.years ?? 1;

/** The insurer may refuse a gift, and the contract mustn't depend on that. */
export const NO_BENEFIT = 'none';

/** Defaults to the first one. */
export const premiumBenefit = ({ benefits }: Plan, chosen?: string) =>
  chosen === NO_BENEFIT ? undefined : (benefits.find(({ id }) => id === chosen) ?? benefits.at(0));

/** Where the gift is sent. */
export const SelectPremiumBenefitAddressEnum = { Risco: 1, Correspondencia: 2 } as const;

/** Saves the chosen term, if there is a choice. This differs between products. */
export type SaveValidity = (operations: PropertyOperations, draft: PropertyDraft) => Promise<void>;

export async function saveValidity(operations: PropertyOperations, draft: PropertyDraft): Promise<void> {
  const plan = planOf(draft);
  if (!plan.periodicity) return;
  const validity = await operations.consultPlanValidity(locatorOf(draft));
  await operations.includePlanValidity({
    ...locatorOf(draft),
    nomeIdentificadorChassi: validity?.nomeIdentificadorChassi || plan.chassi,
    quantidadePeriodicidade: yearsOf(plan, draft.term),
    numeroIdentificadorPeriodicidade: plan.periodicity,
  });
}

/** Sends all the customer's choices about the plan to the insurer. */
export async function savePlan(
  operations: PropertyOperations,
  draft: PropertyDraft,
  save: SaveValidity = saveValidity,
): Promise<undefined> {
  const { id, chassi } = planOf(draft);
  await operations.pricePlan(referencesOf(draft, planOf(draft)));
  const benefit = premiumBenefit(planOf(draft), draft.benefit);
  if (benefit) {
    await operations.choosePremiumBenefit({
      ...locatorOf(draft),
      nomeIdentificadorPlano: id,
      nomeIdentificadorChassiPlano: chassi,
      nomeIdentificadorBeneficio: benefit.id,
      codigoEnderecoEntrega: draft.benefitAddress ?? SelectPremiumBenefitAddressEnum.Risco,
    });
  }
  await save(operations, draft);
}
