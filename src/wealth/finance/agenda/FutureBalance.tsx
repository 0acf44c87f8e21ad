/*
 * Shows one line with the balance expected on the last day of the period, which opens the summary
 * of future events when pressed.
 */
import { DateUtil } from '@/core/date';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { Scope } from '../frame/FinanceScreen';
import type { FinanceProps } from '../shared/leave';
import { useExpectedBalances } from '../statement/useBalances';

/** The expected balance at the end of the customer's month, and a link to what is scheduled until then. */
export function FutureBalance({ banks, period, navigation, route }: Scope & FinanceProps) {
  const { data, error: failure } = useExpectedBalances(banks, period);
  // The error is checked first, so a failed query reads "indisponível" even if data are there too.
  // The dots mean that there is neither an error nor an answer yet.
  const balance = failure ? 'indisponível' : data ? inReais(data.valorSaldoPrevisto) : '...';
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
