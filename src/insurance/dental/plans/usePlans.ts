import { KovError } from '@/core/errors';
import { fetchAnswer, prefetchAnswer, useAnswer } from '@/core/query';
import { defaultOffer } from '../../quote/offers/OfferCards';
import { listPlanCoverages, listPlans } from '../operations';
import type { DentalPlan } from '../records';
import { attachPlanCardTexts, splitPlansByPeriod } from './plans';

/** The input for loading a plan's covers. */
export const modalityOf = ({ codigoProduto, codigoModalidade, codigoItemComercializacaoLista }: DentalPlan) => ({
  codigoProduto,
  codigoModalidade,
  codigoItemComercializacaoLista,
});

/** Loads the covers of the preselected plan while the list of plans appears. */
async function listPlansWithCoverages() {
  const plans = await listPlans();
  const first = defaultOffer(splitPlansByPeriod(plans).monthly);
  if (first) void prefetchAnswer(listPlanCoverages, modalityOf(first));
  return plans;
}

async function loadPlans() {
  const plans = splitPlansByPeriod(await attachPlanCardTexts(listPlansWithCoverages()));
  if (plans.monthly.length === 0) throw new KovError('Não há planos dentais à venda no momento.', { nothingDone: true });
  return plans;
}

/** Preloads the plans, and the covers of the preselected one. */
export async function askForPlans(): Promise<void> {
  const first = defaultOffer((await fetchAnswer(loadPlans)).monthly);
  if (first) await prefetchAnswer(listPlanCoverages, modalityOf(first));
}

export const usePlans = () => useAnswer(loadPlans);
