import type { ScreenProps } from '@/core/navigation';
import { TutorialScreen } from '@/journeys/pages/TutorialScreen';
import { run } from '@/journeys/task/run';
import { useOwnClient } from '../core/client';
import { ParameterConstants } from '../core/codes';
import { OnboardingJobManager } from '../core/OnboardingJobManager';
import { PAGES } from './pages';

/**
 * Introduction to a product. The simplified account shows it before there is a request, other products before their first task.
 */
export default function Presentation({ navigation, route: { name } }: ScreenProps) {
  useOwnClient();

  function onSubmit() {
    if (name !== 'InitialStatementsPresentation') return void run(() => OnboardingJobManager.navigateToNextScreen(navigation));
    navigation.replace('InitialStatementsOnboarding', { productSelected: ParameterConstants.SIMPLARA_ACCOUNTL_PRODUCT_CODE });
  }
  const end = { label: 'Começar', onPress: onSubmit };
  return <TutorialScreen pages={PAGES[name]} end={end} onClose={() => navigation.pop()} />;
}
