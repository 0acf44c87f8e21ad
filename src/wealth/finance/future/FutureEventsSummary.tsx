/*
 * Shows how much is scheduled in the current period and how many entries come from this bank and
 * from others. No period rules are passed to the frame, so there are no month bars, and the period
 * follows the customer's reference day. One request feeds the total card and both counts, and the
 * button leads on to the list of entries.
 */
import { countOf } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { TabPage } from '@/journeys/pages/TabPage';
import { AGENDA_NAVIGATE_BANKS_UPDATE, AGENDA_NAVIGATE_INSERT } from '../agenda/events';
import { OtherBanksNote } from '../agenda/OtherBanksNote';
import { TotalCard } from '../breakdown/TotalCard';
import { withSign } from '../entries/texts';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { addEvent, banksView, financialDay } from '../frame/options';
import type { FinanceProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { totalLabel, useSplitTotal } from './totals';

/** The totals of what is scheduled in the customer's month, by bank. */
export default function FutureEventsSummary(screen: FinanceProps) {
  return (
    <FinanceScreen
      {...screen}
      title="Lançamentos futuros"
      view="AGENDA_FINANCEIRA"
      options={[banksView(AGENDA_NAVIGATE_BANKS_UPDATE), financialDay, addEvent(AGENDA_NAVIGATE_INSERT)]}
    >
      {(scope) => <Summary {...scope} {...screen} />}
    </FinanceScreen>
  );
}

/**
 * It is rendered only when at least one bank is selected and the period is known, so the request
 * can rely on both.
 */
function Summary({ period, banks, navigation, route }: Scope & FinanceProps) {
  // The bounds of the period shown here become the initial period of the next screen, so the list
  // opens on the same days as this total. `isHomeStart` is passed on from this screen's own route.
  function openPeriod() {
    financeClick('AGENDAMENTOS||VER_PERIODO');
    const { isHomeStart } = route.params;
    navigation.navigate('FutureEventsPeriod', { dateStart: period.firstDay, dateEnd: period.lastDay, isHomeStart });
  }

  return (
    <TabPage footer={<Button label="Ver agendamentos" onPress={openPeriod} />}>
      <Loaded shape="amount" query={useSplitTotal(period, banks)}>
        {({ count, cents, here, elsewhere }) => (
          <>
            <TotalCard label={totalLabel(period)} amount={withSign(cents)} />
            <Details
              title={countOf(count, 'lançamento agendado', 'lançamentos agendados')}
              details={[
                { label: 'No Kovara', value: String(here) },
                { label: 'Em outros bancos', value: String(elsewhere) },
              ]}
            />
            <OtherBanksNote />
          </>
        )}
      </Loaded>
    </TabPage>
  );
}
