import { switchToCompanyOpening } from '@/base';
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { useFirstScreen, useOwnClient } from '../../core/client';
import { leaveOpening } from '../../core/leave';
import { OnboardingJobManager } from '../../core/OnboardingJobManager';

const OPEN_ACCOUNT_PJ_FROM_PF_TITLE = 'Vamos abrir a conta da sua empresa.';
const OPEN_ACCOUNT_PJ_FROM_PF_BODY =
  'Ao avançar, você será direcionado para o processo de abertura da conta pessoa jurídica.\n\nPara retornar a sua conta pessoal, basta efetuar um novo acesso.';

/**
 * First screen for customers who are logged in with a personal account. It is also below the documents that a company has to send
 * again, and then leads back to its request.
 */
export default function WelcomePJ({ navigation, route }: ScreenProps) {
  useFirstScreen(route.name);
  const isOpen = useOwnClient().initialRoute === route.name;
  const goOn = () => run(() => OnboardingJobManager.navigateToNextScreen(navigation));
  return (
    <ResultScreen
      kind="notice"
      iconName="building"
      title={OPEN_ACCOUNT_PJ_FROM_PF_TITLE}
      text={isOpen ? 'Seu pedido está guardado. Ao avançar, você continua de onde parou.' : OPEN_ACCOUNT_PJ_FROM_PF_BODY}
      next={{ label: 'Avançar', onPress: () => void (isOpen ? goOn() : switchToCompanyOpening()) }}
      onClose={() => (isOpen ? leaveOpening(navigation) : navigation.goBack())}
    />
  );
}
