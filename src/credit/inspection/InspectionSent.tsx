/*
 * Tells the customer that the photos are being analysed, with the operation's number, vehicle
 * count and amount taken from the route. Nothing is loaded here. Closing resets the navigation to
 * the list of inspections, so the customer doesn't return to the screens of the one just sent.
 */
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { countVehicles, type OperationParams } from './inspections';

export default function InspectionSent({ navigation, route }: ScreenProps<OperationParams>) {
  const { operation } = route.params;
  return (
    <ResultScreen
      kind="waiting"
      title="Vistoria em análise"
      text="Avisaremos você quando a análise das fotos terminar."
      details={[...fact('Operação', operation.numeroOperacao), ...fact(countVehicles(operation), operation.valorOperacao)]}
      next={{ label: 'Ver minhas vistorias' }}
      onClose={() => KovNavigation.reset(0, [routeTo('InspectionOperationsScreen')], navigation)}
    />
  );
}
