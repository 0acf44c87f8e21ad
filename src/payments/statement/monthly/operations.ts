import { service, telling } from '@/core/request';
import type { AccountBlock } from '../record/types';

/** "MM/YYYY", by default the current month. A month without entries is refused. */
export const requestMonthlyStatement = service('ServicoExtratoMensal').post<{ mesAno?: string }, { contas: AccountBlock[] }>(
  'extrato',
  telling('contas', 'O extrato não está disponível agora. Tente de novo em instantes.'),
);

export const NO_ENTRIES = 'SEM LANCAMENTOS';
