import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { toProposals } from '../proposal/toProposals';

/** Shown if a proposal can't be continued in the app. It stays in the list. */
export default function FinishSimulatorScene({ navigation, route }: ScreenProps<{ finishMessage: string }>) {
  return (
    <ResultScreen
      kind="notice"
      title="Não dá para seguir por aqui"
      text={route.params.finishMessage}
      next={{ label: 'Ver minhas propostas' }}
      onClose={() => toProposals(navigation)}
    />
  );
}
