import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { defaultOffer } from '../../quote/offers/OfferCards';
import { listPlanCoverages, listPlans } from '../operations';
import type { DentalPlan } from '../records';
import { attachPlanCardTexts, splitPlansByPeriod } from './plans';

const staleTime = 5 * 60_000;

export function coveragesQuery({ codigoProduto, codigoModalidade, codigoItemComercializacaoLista }: DentalPlan) {
  const asked = { codigoProduto, codigoModalidade, codigoItemComercializacaoLista };
  return { queryKey: ['dental coverages', asked], queryFn: () => listPlanCoverages(asked), staleTime };
}

/** What the plan covers that will be chosen first is asked for while the plans are drawn. */
async function listPlansWithCoverages() {
  const plans = await listPlans();
  const first = defaultOffer(splitPlansByPeriod(plans).monthly);
  if (first) void queryClient.prefetchQuery(coveragesQuery(first));
  return plans;
}

async function loadPlans() {
  const plans = splitPlansByPeriod(await attachPlanCardTexts(listPlansWithCoverages()));
  if (plans.monthly.length === 0) throw new KovError('Não há planos dentais à venda no momento.');
  return plans;
}

const plansQuery = { queryKey: ['dental plans'], queryFn: loadPlans, staleTime };

/** With what the plan covers that is chosen at first. */
export async function askForPlans(): Promise<void> {
  const first = defaultOffer((await queryClient.fetchQuery(plansQuery)).monthly);
  if (first) await queryClient.prefetchQuery(coveragesQuery(first));
}

export const usePlans = () => useQuery(plansQuery, queryClient);
