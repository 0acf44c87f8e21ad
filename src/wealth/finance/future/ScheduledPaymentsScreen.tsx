/*
 * Shows the scheduled entries of the current period without bars for banks or months, using the
 * single total for the card above the list.
 */
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { ScheduledList } from './ScheduledList';
import { type CardHost, ScheduledPaymentsInfoCard } from './ScheduledPaymentsInfoCard';
import { useSingleTotal } from './totals';

/** The entries still to come in the customer's month. */
export default function ScheduledPaymentsScreen(screen: CardHost) {
  return (
    <FinanceScreen {...screen} title="Agendamentos" view="AGENDA_FINANCEIRA" hides={{ banks: true }}>
      {(scope) => <Content {...scope} {...screen} />}
    </FinanceScreen>
  );
}

/**
 * The total and the list get the same period and banks from the frame, so they change together.
 */
const Content = ({ period, banks, navigation, route }: Scope & CardHost) => (
  <ScheduledList
    period={period}
    banks={banks}
    total={useSingleTotal(period, banks)}
    footer={<ScheduledPaymentsInfoCard navigation={navigation} route={route} />}
  />
);
