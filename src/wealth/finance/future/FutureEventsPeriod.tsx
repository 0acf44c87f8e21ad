/*
 * Shows scheduled entries for a month that the customer can choose, from one month back to twelve
 * ahead. The frame supplies the period and the banks, and the content uses them both for the list
 * and for its total.
 */
import { Caption } from '@/design-system/components/text/Caption';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { financialDay } from '../frame/options';
import type { FinanceProps } from '../shared/leave';
import { ScheduledList } from './ScheduledList';
import { type CardHost, ScheduledPaymentsInfoCard } from './ScheduledPaymentsInfoCard';
import { useSplitTotal } from './totals';

const PERIOD_NOTE =
  'Você pode personalizar a data inicial do seu período financeiro conforme a sua necessidade. Para alterar acesse Mais opções > Dia de início do período financeiro ou Perfil > Geral > Período financeiro.';

/** Scheduled entries by month. */
export default function FutureEventsPeriod(screen: CardHost & FinanceProps<{ dateStart?: string; dateEnd?: string }>) {
  // The route's dates set the first period only if both are given. With just one of them, the
  // initial period is left to the frame.
  const { dateStart: firstDay, dateEnd: lastDay } = screen.route.params;
  return (
    <FinanceScreen
      {...screen}
      title="Agendamentos"
      view="AGENDA_FINANCEIRA"
      periods={{ past: 1, ahead: 12, initial: firstDay && lastDay ? { firstDay, lastDay, isCustom: false } : undefined }}
      hides={{ banks: true }}
      options={[financialDay]}
    >
      {(scope) => <Content {...scope} {...screen} />}
    </FinanceScreen>
  );
}

/**
 * This is a component of its own because its hook needs the period and banks, which exist only
 * once the frame calls its children.
 */
function Content({ period, banks, navigation, route }: Scope & CardHost) {
  return (
    <ScheduledList
      period={period}
      banks={banks}
      total={useSplitTotal(period, banks)}
      footer={
        <>
          <Caption soft>{PERIOD_NOTE}</Caption>
          <ScheduledPaymentsInfoCard navigation={navigation} route={route} />
        </>
      }
    />
  );
}
