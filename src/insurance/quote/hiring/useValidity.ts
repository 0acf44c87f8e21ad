import { useAnswer } from '@/core/query';
import { fact } from '@/journeys/pages/fact';
import { getPolicyCard } from '../../policies/operations';

/** When a new policy begins and ends. It may continue another one, and then begins later. Empty while the insurer doesn't say. */
export function useValidity(id?: number) {
  const { data } = useAnswer(getPolicyCard, id === undefined ? null : { id });
  return fact('Vigência', data?.infos.find(({ title }) => title === 'Vigência')?.description);
}
