/*
 * Shows how the proof of life ended, judged by whether the route carries an `error` text. A
 * failure offers to go back to the step before or to start anew.
 */
import type { ScreenProps } from '@/core/navigation';
import { goHome } from '@/journeys/flow/goHome';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { startAnew } from './send';

/** Why the proof of life failed. Absent if it succeeded. */
type Props = ScreenProps<{ error?: string }>;

export default function LifeProofResultScreen({ navigation, route: { params } }: Props) {
  // Success navigates here without parameters, so `params` itself may be missing.
  if (!params?.error) {
    return <ResultScreen onClose={goHome} title="Prova de vida enviada" text="Avisamos você assim que a análise terminar." />;
  }
  // Waits for `startAnew`, because the selfie screen looks for a sent selfie as soon as it gets
  // the focus.
  const begin = () => startAnew().then(() => navigation.navigate('LifeProofSelfieScreen'));
  return (
    <ResultScreen
      onClose={navigation.goBack}
      kind="failed"
      title="O envio parou no caminho"
      text={params.error}
      next={{ label: 'Continuar de onde parei' }}
      other={{ label: 'Começar de novo', onPress: begin }}
    />
  );
}
