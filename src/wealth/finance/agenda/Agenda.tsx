/*
 * Shows one day's entries below a calendar, and the payment slips that are due up to that day. The
 * selected day is the shared state: the calendar sets it, and the entries, the slips and the
 * button for a new event follow it. A search term widens the entries to the month around that day.
 * The frame supplies the banks and the period, on which the expected balance depends.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import type { Day } from '@/design-system/calendar';
import { isDay, today } from '@/design-system/calendar/months';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CardRows } from '@/journeys/pages/CardRows';
import { InvitationCard } from '../banks/InvitationCard';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { MoneyRow } from '../entries/MoneyRow';
import { useSearch } from '../entries/useSearch';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { banksView, financialDay } from '../frame/options';
import { BTN_INSERT_EVENT_TEXT, openInsertEvent } from '../insert/openInsertEvent';
import { datesOf } from '../period/period';
import type { FinanceProps } from '../shared/leave';
import { useExpectedBalances } from '../statement/useBalances';
import { AgendaCalendar } from './AgendaCalendar';
import { debitsUntil, isInWindow, monthAround } from './days';
import { AGENDA_NAVIGATE_BANKS_UPDATE, AGENDA_NAVIGATE_INSERT } from './events';
import { OtherBanksNote } from './OtherBanksNote';
import { fetchDDAPeriodQuery } from './operations';

/** The entries of all banks by day, including scheduled ones. A search covers the whole month. */
export default function Agenda(screen: FinanceProps<{ selectedDate?: Day }>) {
  const { navigation, route } = screen;
  const wanted = route.params.selectedDate;
  // The day from the route is only a starting value. If it is missing, malformed or outside the
  // window, the agenda starts today. The function runs once, so a later change of the route's
  // parameter doesn't move the selection.
  const [selectedDate, select] = useState(() => (isDay(wanted) && isInWindow(wanted) ? wanted : today()));
  const { term, field } = useSearch('Pesquisar no mês');
  const insert = { action: AGENDA_NAVIGATE_INSERT, name: route.name };

  // Without a term, the period is a single day: for 2026-07-03, both `firstDay` and `lastDay` are
  // 2026-07-03. With a term, the expected balance, the calendar and the invitation make way for
  // the results, and `hides` is told to hide the banks. The search field stays in the header in
  // both cases, as otherwise the customer couldn't clear the term. The slips below also stay
  // during a search, and still follow the selected day.
  return (
    <FinanceScreen
      {...screen}
      title="Agenda financeira"
      view="AGENDA_FINANCEIRA"
      hides={{ banks: term !== '' }}
      options={[banksView({ action: AGENDA_NAVIGATE_BANKS_UPDATE, name: route.name }), financialDay]}
      onboarding="Agenda"
      footer={<Button label={BTN_INSERT_EVENT_TEXT} onPress={() => void openInsertEvent(screen, insert, { selectedDate })} />}
    >
      {(scope) => (
        <FinanceEntryList
          period={term ? monthAround(selectedDate) : { firstDay: selectedDate, lastDay: selectedDate }}
          banks={scope.banks}
          filter={{ indicadorLancamentoFuturo: 'T' }}
          search={term}
          navigation={navigation}
          nothingFound="Hmm... Nenhum resultado encontrado."
          header={
            <>
              {field}
              {term === '' && (
                <>
                  <FutureBalance {...scope} {...screen} />
                  <View role="group" aria-label="Cabeçalho de seção" style={{ gap: 4 }}>
                    <SectionHeading>Agenda diária</SectionHeading>
                    <Caption soft>Veja os lançamentos por dia</Caption>
                  </View>
                  <AgendaCalendar banks={scope.banks} selected={selectedDate} onSelect={select} />
                  <InvitationCard {...scope} navigation={navigation} />
                </>
              )}
            </>
          }
          footer={
            <>
              <AuthorizedDebitsBlock selected={selectedDate} />
              <OtherBanksNote />
            </>
          }
        />
      )}
    </FinanceScreen>
  );
}

/** The expected balance at the end of the customer's month, and a link to what is scheduled until then. */
function FutureBalance({ banks, period, navigation, route }: Scope & FinanceProps) {
  const { data, error: failure } = useExpectedBalances(banks, period);
  // The failure is checked first, so an amount that arrived before it isn't shown as if it were
  // current. The dots stay until there is either an answer or a failure.
  const balance = failure ? 'indisponível' : data ? inReais(data.valorSaldoPrevisto) : '...';
  // The date is the end of the frame's period, not the day selected in the calendar, so choosing a
  // day changes neither the date nor the balance.
  return (
    <CardRows>
      <NavigationLine
        label="Lançamentos futuros"
        description={`Saldo previsto em ${DateUtil.format(period.lastDay, 'DD/MM')}: ${balance}`}
        onPress={() => navigation.navigate('FutureEventsSummary', { goBack: true, isHomeStart: route.params.isHomeStart })}
      />
    </CardRows>
  );
}

/** Payment slips due between today and the selected day. */
function AuthorizedDebitsBlock({ selected }: { selected: Day }) {
  // The period and the title come from the same call, so the heading fits what is requested.
  // Selecting another day changes the period and with it the query.
  const { period, title } = debitsUntil(selected);
  // Only the period is sent. The choice of banks in the frame therefore doesn't affect the slips,
  // unlike the entries above them.
  const query = useAnswer(fetchDDAPeriodQuery, datesOf(period));
  // The heading is outside of `LoadedRows`, so it is there whatever the state of the query, and
  // the line for an empty answer has a title above it.
  return (
    <>
      <SectionHeading>{title}</SectionHeading>
      <LoadedRows
        query={query}
        isPart
        empty={
          <CardRows>
            <SimpleLine label="Nenhum boleto a vencer." />
          </CardRows>
        }
      >
        {({ numeroIdentificacaoTitulo, nomeBeneficiario, dataVencimento, valorTitulo }) => (
          <MoneyRow
            key={numeroIdentificacaoTitulo}
            iconName="barcode"
            title={nomeBeneficiario}
            notes={[`Vence em ${DateUtil.format(dataVencimento, 'DD/MM')}`]}
            amount={inReais(valorTitulo)}
          />
        )}
      </LoadedRows>
    </>
  );
}
