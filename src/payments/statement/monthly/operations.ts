import { KovError } from '@/core/errors';
import { recordIn, service } from '@/core/request';
import { UNREADABLE } from '../record/operations';
import type { AccountBlock } from '../record/types';

interface MonthlyStatement {
  contas: AccountBlock[];
}

/** "MM/YYYY", by default the current month. A month without entries is refused. */
export const requestMonthlyStatement = service('ServicoExtratoMensal').post<{ mesAno?: string }, MonthlyStatement, unknown>(
  'extrato',
  {
    read(answer) {
      // Many older services put everything into a member with their own name.
      const statement = recordIn<MonthlyStatement>(answer as object, ({ contas }) => contas);
      if (!statement) throw new KovError(UNREADABLE);
      return statement;
    },
  },
);

export const NO_ENTRIES = 'SEM LANCAMENTOS';
