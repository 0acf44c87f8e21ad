/*
 * Tells the representative of an MEI which papers are enough, then opens the next task of the
 * request or leaves the journey. The request must already exist, because the next screen is worked
 * out from its tasks.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { useOwnClient } from '../../core/client';
import { leaveOpening } from '../../core/leave';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';

export default function SouMei({ navigation }: ScreenProps) {
  // Called for its effect alone; the client it returns isn't used here.
  useOwnClient();
  return (
    <ResultScreen
      kind="notice"
      iconName="building"
      title="Sua empresa é MEI"
      text="Para microempreendedor individual não pedimos contrato social: bastam seus dados e o comprovante de endereço."
      next={{ label: 'Continuar', onPress: () => void run(() => OnboardingJobManager.navigateToNextScreen(navigation)) }}
      onClose={() => leaveOpening(navigation)}
    />
  );
}
