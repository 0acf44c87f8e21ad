/*
 * Fetches the statement for one coverage period, turns it into sorted rows and passes them to the
 * entry list, with a balance card above and the footer below. The period comes from the route or
 * falls back to LAST_30_DAYS. An ordering in the route wins over the one from useOrder, and both
 * the rows and the day headings depend on the result.
 */
import { useMemo } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { AccountEntryList, byDay } from '../list/AccountEntryList';
import { BalanceCard } from '../list/BalanceCard';
import { mountHeaderTitle } from '../list/days';
import { withoutEntries } from '../list/empty';
import { LAST_30_DAYS } from '../record/operations';
import { type Ordering, orderingOf, useOrder } from '../record/order';
import { useCoverage } from '../record/useStatement';
import { rowsOf } from './rows';
import { StatementFooter } from './StatementFooter';

type Props = ScreenProps<{ period?: { abrangencia: number }; startDate?: string; endDate?: string; ordering?: Ordering }>;

/** The current account in a period that isn't a month. */
export default function AccountStatementList({ navigation, route: { params } }: Props) {
  const { period = LAST_30_DAYS, startDate, endDate } = params;
  const query = useCoverage(period.abrangencia);
  const statement = query.data;
  const order = useOrder();
  const ordering = params.ordering ?? (order && orderingOf(order));
  // Stays undefined until both the statement and an ordering are there, so the rows don't appear
  // in one order and then turn round.
  const rows = useMemo(() => statement && ordering && rowsOf(statement, { ordering }), [statement, ordering]);
  const grouping = useMemo(
    () => byDay((day) => mountHeaderTitle(day, ordering ?? 'default'), { gathersFuture: true }),
    [ordering],
  );
  // Needs both dates; with only one of them, the card gets no note.
  const span = startDate && endDate && `De ${startDate} a ${endDate}`;
  return (
    <ListScreen header="Extrato">
      <AccountEntryList
        navigation={navigation}
        query={query}
        entries={rows}
        grouping={grouping}
        dayBalances={statement?.dayBalances}
        empty={withoutEntries(statement, 'Checking')}
        header={<BalanceCard label="Saldo dos últimos 30 dias" cents={statement?.balance?.cents} note={span} />}
        footer={statement && <StatementFooter record={statement.record} navigation={navigation} />}
      />
    </ListScreen>
  );
}
