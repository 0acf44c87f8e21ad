import { service } from '@/core/request';
import type { AccountBlock } from '../record/types';

/** "MM/YYYY"; without it, the current month. It refuses a month without entries. */
export const requestMonthlyStatement = service('ServicoExtratoMensal').post<
  { mesAno?: string },
  { contas: AccountBlock[]; simboloMoeda?: string }
>('extrato', {
  empty: 'O extrato não está disponível agora. Tente de novo em instantes.',
});

export const NO_ENTRIES = 'SEM LANCAMENTOS';
