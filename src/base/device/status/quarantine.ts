/*
 * Tells a component whether the quarantine is on, and which details to show for it.
 */
import { isUserQuarantined, requestQuarantineDays } from '@/core/authorisation';
import { useAnswer } from '@/core/query';
import { fact } from '@/journeys/pages/fact';

export const QuarantineService = { requestQuarantineDays };

export function useQuarantine() {
  const isOn = isUserQuarantined();
  // `data` can still be undefined here, so the end date is read with `?.`.
  const { data } = useAnswer(QuarantineService.requestQuarantineDays, undefined, { enabled: isOn });
  const details = [...fact('Limite deste celular por dia', 'R$ 1.000,00'), ...fact('Até', data?.dataFim)];
  return { isOn, details: isOn ? details : [] };
}
