/*
 * Shows the entries of one month by day, with the balance above them and a choice of months. The
 * chosen month is the argument of the query, so changing it loads the other month through
 * `loadMonth`, which separates the movements from the balance rows. An error is passed to the safe
 * mode handling, and the one that only means "no entries" is also turned into an empty list.
 */
import { useEffect } from 'react';
import { handleSafeModeError } from '@/base';
import { customerText } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { ofAccount } from '@/journeys/amounts/of-account';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { inOnePage } from '@/journeys/lists/records';
import { MonthFrame } from '@/journeys/periods/MonthFrame';
import { useMonths } from '@/journeys/periods/useMonths';
import { BalanceCard } from '../list/BalanceCard';
import { balanceLabel } from '../list/balanceLabel';
import { DayHeadingStyles } from '../list/DayHeading';
import { shortDayTitle } from '../list/days';
import { EntryRow } from '../list/EntryRow';
import { type AccountEntry, isMovement, PERIOD_BALANCE, readEntry } from '../record/entry';
import type { WireEntry } from '../record/types';
import { NO_ENTRIES, requestMonthlyStatement } from './operations';

const MONTHS_BACK = 6;
/**
 * Defined outside the component, so that it stays the same object across renders.
 */
const grouping = { keyOf: ({ day }: AccountEntry) => day, titleOf: ({ day }: AccountEntry) => shortDayTitle(day) };
const aboveAmounts = { marginRight: 20 };
const idOf = ({ id }: AccountEntry) => id;

/** In this service, balances can only be recognised by the second text. */
const isBalance = ({ textoSubHistorico }: WireEntry) => textoSubHistorico === PERIOD_BALANCE;

/**
 * Periods are written without a slash, but this service wants one: 052026 becomes 05/2026. Without
 * a month the body stays empty, and the service picks the current one.
 */
async function loadMonth(mesAno?: string) {
  const {
    contas: [account],
  } = await requestMonthlyStatement(mesAno ? { mesAno: `${mesAno.slice(0, 2)}/${mesAno.slice(2)}` } : {});
  // An answer without an account or without rows counts as an empty month instead of failing.
  const rows = account?.lancamentos ?? [];
  // There can be several balance rows among the movements. The last one is the balance for the
  // card.
  const balance = rows.findLast(isBalance);
  // The ids are places among the movements, so they're only unique within one month. The list
  // below has the period as its key, which keeps rows of different months apart.
  return {
    account,
    entries: rows.filter(isMovement).map((row, place) => readEntry(row, String(place))),
    balance: balance && readEntry(balance, 'balance'),
  };
}

/** A simple statement in the base bundle. It also works in safe mode, while the bank's main systems are down. */
export default function MonthlyAccountStatement({ navigation }: ScreenProps) {
  const { heading } = useStyles(DayHeadingStyles);
  const months = useMonths(MONTHS_BACK);
  const { period, isCurrent } = months;
  // The current month is requested without naming it, so the service's default decides which one
  // that is.
  const query = useAnswer(loadMonth, isCurrent ? undefined : period.mesAno);
  const { data: statement, error } = query;
  // Runs as an effect because it receives the navigation, and a screen mustn't navigate while it
  // renders.
  useEffect(() => {
    if (error) handleSafeModeError(customerText(error), navigation, true);
  }, [error, navigation]);

  const list = inOnePage(query, statement?.entries, idOf);
  // The service refuses a month without entries. Only part of the message is compared, because
  // more text may follow, as in "SEM LANCAMENTOS NO PERIODO".
  const showEmptyText = error?.message.includes(NO_ENTRIES);
  const account = statement?.account;
  // A missing part drops out together with its separator. If both are missing, the note is empty
  // and the card leaves it out.
  const note = [account?.agencia && `Agência ${account.agencia}`, account?.conta && `Conta ${account.conta}`]
    .filter(Boolean)
    .join(' · ');
  // `onLoad` only has to refetch when `isAgain` is set. Another month changes the query's argument
  // and loads without it.
  return (
    <ListScreen header={KovUser.isContaPoupanca() ? 'Extrato poupança' : 'Extrato conta corrente'}>
      <MonthFrame months={months} grid={false} onLoad={(_, isAgain) => isAgain && void query.refetch()}>
        <RecordList
          key={period.id}
          list={showEmptyText ? { ...list, records: [], error: null } : list}
          grouping={grouping}
          empty={{ iconName: 'item-receive-details', title: 'SEM LANÇAMENTOS NO PERÍODO' }}
          header={
            statement?.balance && (
              <BalanceCard label={balanceLabel(statement, isCurrent)} cents={statement.balance.cents} note={note} />
            )
          }
          renderHeading={({ key, title }) => (
            <SectionHeading
              size="xSmall"
              accessibilityLabel={key}
              style={heading}
              suffix={<Caption style={aboveAmounts}>{ofAccount(0).currency}</Caption>}
            >
              {title}
            </SectionHeading>
          )}
          renderRow={({ title, note, cents }) => <EntryRow title={title} note={note} cents={cents} withoutCurrency />}
        />
      </MonthFrame>
    </ListScreen>
  );
}
