import { isUserQuarantined, requestQuarantineDays } from '@/core/authorisation';
import { useAnswer } from '@/core/query';

export const QuarantineService = { requestQuarantineDays };

export function useQuarantine() {
  const isOn = isUserQuarantined();
  const { data } = useAnswer(QuarantineService.requestQuarantineDays, undefined, { enabled: isOn });
  const limit = { label: 'Limite por dia', value: 'R$ 1.000,00' };
  const details = data ? [limit, { label: 'Até', value: data.dataFim }] : [limit];
  return { isOn, details: isOn ? details : [] };
}
