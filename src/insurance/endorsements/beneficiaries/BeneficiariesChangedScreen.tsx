/*
 * Shows the outcome of a change of beneficiaries, using the text in the route's parameters, and
 * leaves through `closeInsuranceFlow` when closed.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { closeInsuranceFlow } from '../../kit/exits';

export default function BeneficiariesChangedScreen({ route }: ScreenProps<{ text: string }>) {
  return (
    <ResultScreen
      title="Beneficiários alterados"
      text={route.params.text}
      next={{ label: 'Voltar ao seguro' }}
      onClose={closeInsuranceFlow}
    />
  );
}
