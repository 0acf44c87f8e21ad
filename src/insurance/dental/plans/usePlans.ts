import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { listPlans } from '../operations';
import { attachPlanCardTexts, splitPlansByPeriod } from './plans';

async function loadPlans() {
  const plans = splitPlansByPeriod(await attachPlanCardTexts(listPlans()));
  if (plans.monthly.length === 0) throw new KovError('Não há planos dentais à venda no momento.');
  return plans;
}

export const usePlans = () => useQuery({ queryKey: ['dental plans'], queryFn: loadPlans, staleTime: 5 * 60_000 }, queryClient);
