/*
 * Builds the statement screen from the common frame and one overview that sits around the entry
 * list. The frame supplies the banks and two periods: `period` for the entries, and `chosen` for
 * the balances and for the screen with money in and out. The search term goes from the field in
 * the list's header to the list itself, so both have to stay in the same component.
 */
import { prefetchAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { InvitationCard } from '../banks/InvitationCard';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { useSearch } from '../entries/useSearch';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { addEvent, banksView, financialDay } from '../frame/options';
import { findReferenceDay } from '../period/usePeriod';
import type { FinanceProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { BalancesCard, ExpectedFootnote } from './BalancesCard';
import { useBalances } from './useBalances';

/** Without this day, the statement can't show anything. */
export const askAhead = () => prefetchAnswer(findReferenceDay);

/** The statement of all the customer's banks. */
export default function EventsStatement(screen: FinanceProps) {
  return (
    <FinanceScreen
      {...screen}
      title="Extrato"
      view="EXTRATO_MULTIBANCO"
      periods={{ hasRange: true, endsToday: true }}
      options={[banksView('EXTRATO||VER_ATUALIZACAO_BANCOS'), financialDay, addEvent('EXTRATO||INSERIR_LANCAMENTO')]}
      onboarding="Extrato"
    >
      {(scope) => <StatementOverview {...scope} {...screen} />}
    </FinanceScreen>
  );
}

/** The balances, a link to money in and out, and the searchable entries of the period. */
function StatementOverview({ navigation, route, banks, period, chosen, hasWarned }: Scope & FinanceProps) {
  const { isHomeStart, entryPoint } = route.params;
  const search = useSearch('Pesquisar', 'Faça a busca aqui');
  // There is no error while the balances are loading either, so the link to money in and out is
  // there from the start and disappears only if they fail.
  const hasBalances = useBalances(banks).error === null;

  function openBalances() {
    financeClick('EXTRATO||VER_SALDO_DAS_CONTAS');
    // `isHomeStart` is handed on with each navigation from here, so the next screen also knows
    // whether the customer came from the home screen.
    navigation.navigate('BalancesDetails', { isHomeStart });
  }

  function openMovements() {
    financeClick('EXTRATO||VER_ENTRADAS_SAIDAS');
    // Passes on the whole chosen period, not the one that may end today, so that the next screen
    // gets the days the customer picked.
    navigation.navigate('FinancialStatement', { goBack: true, entryPoint, isHomeStart, period: chosen });
  }

  // The list takes `period` and the card takes `chosen`, because the expected balance looks ahead
  // to the last day. With May chosen on 10 May, the entries end on 10 May, but the card still
  // calculates up to 31 May. Swapping them would cut off the scheduled amounts.
  return (
    <FinanceEntryList
      period={period}
      banks={banks}
      search={search.term}
      showSearchTotals
      navigation={navigation}
      header={
        <>
          <InvitationCard banks={banks} hasWarned={hasWarned} navigation={navigation} />
          <BalancesCard
            banks={banks}
            period={chosen}
            onPressBalance={openBalances}
            onPressExpected={() => navigation.navigate('Agenda', { goBack: true, isHomeStart })}
          />
          <CardRows>
            {hasBalances && (
              <NavigationLine label="Entradas e saídas" prefixIconProps={{ name: 'data-transfer' }} onPress={openMovements} />
            )}
          </CardRows>
          {search.field}
        </>
      }
      footer={<ExpectedFootnote />}
    />
  );
}
