/*
 * Shows one account, either the entries of a chosen month or what is scheduled. The tab decides
 * which period is queried and which part of the statement becomes the list, and the balance, the
 * empty text and the footer follow it. `useFilters` supplies the order and the filter, the list
 * does the searching. Choosing another month comes back through `changeMonth`, which resets the
 * filters before the new entries appear.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { IconButton } from '@/design-system/components/press/IconButton';
import { useIsNarrow } from '@/design-system/narrow';
import { createStyles, useStyles } from '@/design-system/theme';
import { MonthFrame } from '@/journeys/periods/MonthFrame';
import type { MonthPeriod } from '@/journeys/periods/periods';
import type { MonthChoice } from '@/journeys/periods/useMonths';
import { FutureCentralLink } from '../detail/FutureCentralLink';
import { sendStatementEvent } from '../events';
import { AccountEntryList, byDay } from '../list/AccountEntryList';
import { BalanceCard } from '../list/BalanceCard';
import { balanceLabel } from '../list/balanceLabel';
import { dayTitle } from '../list/days';
import { withoutEntries } from '../list/empty';
import { availableBalance } from '../record/statement';
import { type AccountKind, useStatement } from '../record/useStatement';
import { BalanceTabs } from './BalanceTabs';
import { type BalanceType, EMPTY_FILTER_RESULT_MESSAGE, sortDays } from './filters';
import { ScheduledCard } from './ScheduledCard';
import { SearchFurther, search } from './search';
import { useFilters } from './useFilters';

/**
 * The parent holds the tab and the months. This component reads them and reports a new tab through
 * `onTab`.
 */
interface Props {
  kind: AccountKind;
  months: MonthChoice;
  navigation: Navigation;
  tab: BalanceType;
  onTab(tab: BalanceType): void;
}

const CAROUSEL_ITEM_WIDTH_FACTOR = 0.3;
/**
 * `gathersFuture` stays off, so scheduled entries get a heading for each day too. One shared
 * section would hold the entire scheduled list.
 */
const grouping = byDay(dayTitle);
const nothingScheduled = {
  iconName: 'ui-calendar',
  title: 'Nada agendado',
  text: 'Pagamentos e transferências com data marcada aparecem aqui.',
};

/** An account in the newer version: the entries of a month, or all scheduled ones. */
export function AccountView({ kind, months, navigation, tab, onTab }: Props) {
  const styles = useStyles(AccountViewStyles);
  const isScheduled = tab === 'Scheduled';
  // Scheduled entries are part of the answer for the current month.
  const period = isScheduled ? months.periods[0] : months.period;
  const isChecking = kind === 'Checking';
  // Scheduled entries are only prepared for a checking account, and only while their tab is open.
  const query = useStatement(kind, period, { preparesFuture: isChecking && isScheduled });
  const statement = query.data;
  const { order, filter, count, clear, openSheet } = useFilters(tab, period);
  // Scheduled entries keep the order in which they came. The others are copied first, because
  // `reverse` changes an array in place and would alter the query's data, so each new calculation
  // would flip them again. The result is undefined until there is a statement and an order, and
  // the list takes that as not loaded yet.
  const entries = useMemo(
    () => (isScheduled ? statement?.future : statement && order && sortDays([...statement.entries].reverse(), order)),
    [statement, isScheduled, order],
  );

  // `clear` comes first, so that a filter for one month doesn't hide entries of another. A
  // different month loads because `period` changes, so only a repeated choice needs the refetch.
  function changeMonth({ month }: MonthPeriod, isAgain: boolean) {
    clear();
    if (isAgain) void query.refetch();
    sendStatementEvent('MONTH_TAB', 'CHANGE_MONTH', month);
  }

  // Without a statement, the card shows only while one is being fetched, so a failed request
  // leaves no empty card behind. Once the statement says that the customer has no such account,
  // the card disappears.
  const balance = isScheduled ? (
    <ScheduledCard entries={statement?.future ?? []} isOnHome={isChecking} />
  ) : (
    (statement?.hasAccount ?? query.isFetching) && (
      <BalanceCard
        isLoading={!statement}
        label={balanceLabel(statement, months.isCurrent)}
        cents={statement && (isChecking ? availableBalance(statement, months.isCurrent) : statement.balance?.cents)}
      />
    )
  );
  // On small phones it would leave little space for the entries, so it scrolls with them.
  const scrollsAway = useIsNarrow();
  // The key changes with the tab and the month, so the list is mounted anew and keeps no state
  // from the previous one. If the balance scrolls with the entries, it's the list's header and
  // gives way as soon as a search term is typed.
  const content = (
    <>
      {!scrollsAway && <View style={styles.balance}>{balance}</View>}
      <AccountEntryList
        key={tab + period.id}
        navigation={navigation}
        query={query}
        entries={entries}
        grouping={grouping}
        dayBalances={isScheduled ? undefined : statement?.dayBalances}
        search={search}
        filter={filter}
        searchSuffix={
          <IconButton
            accessibilityLabel="Mais filtros"
            accessibilityHint="Botão"
            iconProps={{ name: 'ui-filter', color: styles.filterColor, badgeProps: count > 0 ? { label: count } : undefined }}
            style={styles.filter}
            onPress={openSheet}
          />
        }
        empty={isScheduled ? nothingScheduled : withoutEntries(statement, kind, months.isCurrent)}
        nothingFound={EMPTY_FILTER_RESULT_MESSAGE}
        header={(term) => scrollsAway && term === '' && balance}
        footer={(term) =>
          isChecking &&
          (isScheduled ? (
            <FutureCentralLink navigation={navigation} />
          ) : (
            <SearchFurther term={term} navigation={navigation} onMonths={months.openGrid} />
          ))
        }
      />
    </>
  );
  // The scheduled list stands outside the month frame, because it uses the first period whatever
  // month is chosen.
  return (
    <View style={styles.fill}>
      <BalanceTabs tab={tab} onChange={onTab} entries={statement?.entries} />
      {isScheduled ? (
        content
      ) : (
        <MonthFrame months={months} itemShare={CAROUSEL_ITEM_WIDTH_FACTOR} query={query} onLoad={changeMonth}>
          {content}
        </MonthFrame>
      )}
    </View>
  );
}

/**
 * The negative margin below the balance draws the list closer to it.
 */
const AccountViewStyles = createStyles((tokens) => ({
  fill: { flex: 1 },
  balance: { marginHorizontal: tokens.SizeSpaceRegular, marginBottom: -tokens.SizeSpaceXsmall },
  filter: { alignSelf: 'center', padding: 5, borderRadius: 10, backgroundColor: tokens.ColorBackgroundHighlightSoft },
  filterColor: tokens.ColorIconHighlight,
}));
