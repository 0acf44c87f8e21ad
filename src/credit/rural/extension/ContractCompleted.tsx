/*
 * Confirms the extension with the new due date, which the signing scene passes as a route
 * parameter in the bank's form with dots. Closing leads to the proposals rather than back into the
 * finished flow.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { toProposals } from '../proposal/toProposals';

export default function ContractCompleted({ navigation, route }: ScreenProps<{ parcelDueDate: string }>) {
  return (
    <ResultScreen
      title="Operação prorrogada"
      details={[{ label: 'Novo vencimento', value: withSlashes(route.params.parcelDueDate) }]}
      next={{ label: 'Ver minhas operações' }}
      onClose={() => toProposals(navigation)}
    />
  );
}
