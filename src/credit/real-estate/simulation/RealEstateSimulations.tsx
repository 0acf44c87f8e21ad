/*
 * Lists the simulations the customer has made, and opens the chosen one in the same detail screen
 * as a new suggestion. `hiringDataOf` makes that possible by turning plain numbers into written
 * amounts and yearly rates, the text form in which suggestions arrive. The simulation's number
 * goes along, but no `code`.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais, writeMonths } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { CreditPage } from '../../shared/CreditPage';
import { yearly } from '../../shared/figures';
import { getSimulationList, type SimulationSummary } from './operations';

/** Converts a simulation to the same data as a suggestion that the customer has just chosen. */
const hiringDataOf = ({ number, value, months, firstParcel, rate, cet }: SimulationSummary) => ({
  simulationNumber: number,
  financValue: inReais(value),
  numberInstallments: months,
  firstParcel: inReais(firstParcel),
  cet: yearly(cet),
  interestRateValue: yearly(rate),
});

export default function RealEstateSimulations({ navigation }: ScreenProps) {
  // The rows work with the numbers of the summary and write them out themselves. The conversion
  // for the detail screen waits until a line is pressed.
  const query = useAnswer(getSimulationList);
  return (
    <CreditPage
      heading="Simulações feitas"
      footer={<Button label="Nova simulação" onPress={() => navigation.navigate('RealEstateSimulation')} />}
    >
      <LoadedRows
        query={query}
        empty={{
          iconName: 'ui-home',
          title: 'Nenhuma simulação ainda',
          text: 'As opções que você escolher ficam guardadas aqui.',
        }}
      >
        {(simulation) => (
          <NavigationLine
            key={simulation.number}
            label={inReais(simulation.value)}
            description={`${writeMonths(simulation.months)}, 1ª parcela de ${inReais(simulation.firstParcel)}\nSimulação ${simulation.number}`}
            onPress={() => navigation.navigate('HiringSuggestionDetail', { hiringData: hiringDataOf(simulation) })}
          />
        )}
      </LoadedRows>
    </CreditPage>
  );
}
