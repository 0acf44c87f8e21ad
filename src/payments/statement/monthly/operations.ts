import { service } from '@/core/request';
import type { AccountBlock } from '../record/types';

/** "MM/YYYY", by default the current month. A month without entries is refused. */
export const requestMonthlyStatement = service('ServicoExtratoMensal').post<{ mesAno?: string }, { contas?: AccountBlock[] }>(
  'extrato',
);

export const NO_ENTRIES = 'SEM LANCAMENTOS';
