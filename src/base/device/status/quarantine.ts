import { requestQuarantineDays } from '@/core/authorisation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';

/** Whether the device was released only recently, and still has lower limits. */
export const isUserQuarantined = () => KovUser.statusAuthorizationFinancialTransactions === 'QUARENTENA';

export const QuarantineService = { requestQuarantineDays };

export function useQuarantine() {
  const isOn = isUserQuarantined();
  const { data } = useAnswer(QuarantineService.requestQuarantineDays, undefined, { enabled: isOn });
  const limit = { label: 'Limite por dia', value: 'R$ 1.000,00' };
  const details = data ? [limit, { label: 'Até', value: data.dataFim }] : [limit];
  return { isOn, details: isOn ? details : [] };
}
