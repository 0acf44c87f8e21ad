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

/** Loads the covers of the preselected plan while the list of plans appears. */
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

/** Preloads the plans, and the covers of the preselected one. */
export async function askForPlans(): Promise<void> {
  const first = defaultOffer((await queryClient.fetchQuery(plansQuery)).monthly);
  if (first) await queryClient.prefetchQuery(coveragesQuery(first));
}

export const usePlans = () => useQuery(plansQuery, queryClient);
