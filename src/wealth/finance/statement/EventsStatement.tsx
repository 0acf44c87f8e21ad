import { FinanceScreen } from '../frame/FinanceScreen';
import { addEvent, banksView, financialDay } from '../frame/options';
import { askForPeriods } from '../period/usePeriod';
import type { FinanceProps } from '../shared/leave';
import { StatementOverview } from './StatementOverview';

export const askAhead = askForPeriods;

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
