import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryClient, TELLS_MONEY } from '@/core/query';
import { refreshBalances } from '@/journeys/balances';
import { currentMonth, type MonthPeriod } from '@/journeys/periods/periods';
import {
  ConsultPeriodSalary,
  consultAccountStatementV5,
  consultPeriodChecking,
  consultPeriodFutureRelease,
  consultPeriodSavings,
} from './operations';
import { readStatement } from './statement';

const STATEMENTS = 'statement';

const monthOf = { Checking: consultPeriodChecking, Saving: consultPeriodSavings, Salary: ConsultPeriodSalary };
export type AccountKind = keyof typeof monthOf;

/** One month of one of the customer's accounts. */
export function useStatement(kind: AccountKind, { id, mesAno }: MonthPeriod, { preparesFuture = false } = {}) {
  const isCurrent = id === currentMonth();
  const query = useQuery(
    {
      queryKey: [STATEMENTS, kind, id],
      meta: TELLS_MONEY,
      // The next visit may come after a payment, and shouldn't begin with the balance of before.
      gcTime: isCurrent ? 0 : undefined,
      async queryFn() {
        // What has happened is worth showing also when this fails.
        if (preparesFuture) await consultPeriodFutureRelease({ mesAno }).catch(() => undefined);
        return readStatement(await monthOf[kind](isCurrent ? {} : { mesAno }));
      },
    },
    queryClient,
  );
  // The home, to which the customer returns, tells the same balance.
  const { data } = query;
  useEffect(() => {
    if (data && isCurrent) setTimeout(refreshBalances); // not in the task that draws the rows, which is long enough
  }, [data, isCurrent]);
  return query;
}

/** The days that a coverage code stands for. */
export const useCoverage = (abrangencia: number) =>
  useQuery(
    {
      queryKey: [STATEMENTS, 'coverage', abrangencia],
      meta: TELLS_MONEY,
      gcTime: 0,
      queryFn: async () => readStatement(await consultAccountStatementV5({ abrangencia })),
    },
    queryClient,
  );
