/*
 * Shows how much one simulation pays out and lists its instalments by year. The simulation arrives
 * ready in the route parameters, so nothing is requested here. Pressing a row opens the details of
 * that year, and "Continuar" hands the same simulation to `anticipate` together with
 * `upToCeiling`, which starts the contracting. Without instalments, a message takes the place of
 * the amount and there is no button.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import type { CreditLine } from '../lines/line';
import { CreditPage } from '../shared/CreditPage';
import { registerCloseScreen, trackingOf } from '../shared/events';
import { anticipate, upToCeiling } from './anticipate';
import { FgtsInstalmentRow } from './FgtsInstalmentRow';
import type { FgtsSimulation } from './operations';
import { HEADING } from './texts';

/** The highest amount that the fund allows. */
export default function FgtsCeiling({ navigation, route }: ScreenProps<{ line: CreditLine; simulacao: FgtsSimulation }>) {
  const { line, simulacao } = route.params;
  const { listaParcela } = simulacao;
  function showYear(year: number) {
    // The details screen takes a position instead of a year: in a list from 2030 to 2036, the year
    // 2032 becomes 2. The position only fits this list, so the same `simulacao` has to travel with
    // it.
    const numeroParcela = listaParcela.findIndex(({ anoParcelaFgts }) => anoParcelaFgts === year);
    navigation.navigate('CentralCreditFGTSCeilingDetails', { simulacao, numeroParcela, ...trackingOf(line.codigoLinhaCredito) });
  }
  const hasYears = listaParcela.length > 0;
  return (
    <CreditPage
      heading={HEADING}
      onClose={() => registerCloseScreen('simulação teto')}
      footer={hasYears && <Button label="Continuar" onPress={() => anticipate(line, simulacao, upToCeiling, navigation)} />}
    >
      {hasYears ? (
        <AmountHead amount={inReais(simulacao.valorSolicitado)} text="É o máximo que você pode receber agora." />
      ) : (
        <Message iconName="coins" title="Não há saques para antecipar agora" />
      )}
      <CardRows title="Pagas pelo seu FGTS">
        {listaParcela.map((instalment) => (
          <FgtsInstalmentRow
            key={instalment.dataVencimentoParcela}
            instalment={instalment}
            onPress={() => showYear(instalment.anoParcelaFgts)}
          />
        ))}
      </CardRows>
    </CreditPage>
  );
}
