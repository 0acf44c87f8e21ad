/*
 * Shows one month of one account, with a header for the balance and the choice of day and order,
 * and a footer with further records. The chosen month comes in through months, useStatement
 * fetches it, and rowsOf filters and sorts the entries. The first day is local state, while the
 * ordering comes from useOrder. A new load goes through MonthFrame, which calls back into load to
 * reset the day.
 */
import { useMemo, useState } from 'react';
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { MonthFrame } from '@/journeys/periods/MonthFrame';
import type { MonthChoice } from '@/journeys/periods/useMonths';
import { AccountEntryList, byDay } from '../list/AccountEntryList';
import { BalanceCard } from '../list/BalanceCard';
import { balanceLabel } from '../list/balanceLabel';
import { mountHeaderTitle } from '../list/days';
import { withoutEntries } from '../list/empty';
import { dayOfMonth } from '../record/entry';
import { ORDER, orderingOf, useOrder } from '../record/order';
import { type AccountKind, useStatement } from '../record/useStatement';
import { DayAndOrder } from './DayAndOrder';
import { MultibankCard } from './MultibankCard';
import { OverdraftOffer } from './OverdraftOffer';
import { rowsOf } from './rows';
import { StatementFooter } from './StatementFooter';

interface Props {
  kind: AccountKind;
  months: MonthChoice;
  navigation: Navigation;
  showsFuture?: boolean;
}

/** A month of a current, savings or salary account. Only the current account shows offers. */
export function MonthTab({ kind, months, navigation, showsFuture }: Props) {
  const isChecking = kind === 'Checking';
  const query = useStatement(kind, months.period, { preparesFuture: isChecking });
  const statement = query.data;
  const order = useOrder();
  // The fallback only gives the headings and the order link something to show. The rows below
  // still wait for the real order.
  const ordering = orderingOf(order ?? ORDER.MOST_RECENT);
  const [fromDay, setFromDay] = useState(1);
  const rows = useMemo(
    () => (statement && order ? rowsOf(statement, { ordering, fromDay, showsFuture }) : undefined),
    [statement, order, ordering, fromDay, showsFuture],
  );
  const grouping = useMemo(() => byDay((day) => mountHeaderTitle(day, ordering), { gathersFuture: true }), [ordering]);

  // Receives "DD/MM/YYYY": "05/03/2024" is tracked as "05", and its day of the month becomes the
  // new fromDay. Choosing the day already in use is tracked but neither changes state nor fetches
  // again.
  function pickerDayValueSelected(day: string) {
    const params = { DAY: day.slice(0, 2) };
    track({ category: 'EXTRACT_PICKER_DAY_VALUE_SELECT', action: 'PICKER_DAY', name: 'SELECTED', params });
    if (dayOfMonth(day) === fromDay) return;
    setFromDay(dayOfMonth(day));
    void query.refetch();
  }
  // The day goes back to 1 so that a filter from one month doesn't hide entries in the next. Only
  // a repeated load needs refetch.
  function load(_: unknown, isAgain: boolean) {
    setFromDay(1);
    if (isAgain) void query.refetch();
  }

  // The key on the list gives each month a fresh one. The choice of day depends on
  // statement.entries, not on the filtered rows: with entries up to day 12 and fromDay 20, the
  // customer can still go back to an earlier day.
  return (
    <MonthFrame months={months} query={query} onLoad={load}>
      <AccountEntryList
        key={months.period.id}
        navigation={navigation}
        query={query}
        entries={rows}
        grouping={grouping}
        dayBalances={statement?.dayBalances}
        empty={withoutEntries(statement, kind, months.isCurrent)}
        header={
          statement?.hasAccount ? (
            <>
              <BalanceCard label={balanceLabel(statement, months.isCurrent)} cents={statement.balance?.cents} />
              {statement.entries.length > 0 && (
                <DayAndOrder balance={statement.balance} fromDay={fromDay} onDay={pickerDayValueSelected} ordering={ordering} />
              )}
            </>
          ) : undefined
        }
        footer={
          statement && (
            <StatementFooter record={statement.record} navigation={navigation}>
              {isChecking && <MultibankCard />}
              {isChecking && <OverdraftOffer record={statement.record} />}
            </StatementFooter>
          )
        }
      />
    </MonthFrame>
  );
}
