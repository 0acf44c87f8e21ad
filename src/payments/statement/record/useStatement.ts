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

/** Loads a month of one of the customer's accounts. */
export function useStatement(kind: AccountKind, { id, mesAno }: MonthPeriod, { preparesFuture = false } = {}) {
  const isCurrent = id === currentMonth();
  const query = useQuery(
    {
      queryKey: [STATEMENTS, kind, id],
      meta: TELLS_MONEY,
      // The current month isn't cached, because a payment may change the balance before the next visit.
      gcTime: isCurrent ? 0 : undefined,
      async queryFn() {
        // If this fails, the booked entries can still be shown.
        if (preparesFuture) await consultPeriodFutureRelease({ mesAno }).catch(() => undefined);
        return readStatement(await monthOf[kind](isCurrent ? {} : { mesAno }));
      },
    },
    queryClient,
  );
  // The home shows the same balance, so it has to be updated too.
  const { data } = query;
  useEffect(() => {
    if (data && isCurrent) setTimeout(refreshBalances); // in a separate task, because drawing the rows already takes long
  }, [data, isCurrent]);
  return query;
}

/** The number of days for a coverage code. */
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
