import { switchToCompanyOpening } from '@/base';
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

const OPEN_ACCOUNT_PJ_FROM_PF_TITLE = 'Vamos abrir a conta da sua empresa.';
const OPEN_ACCOUNT_PJ_FROM_PF_BODY =
  'Ao avançar, você será direcionado para o processo de abertura da conta pessoa jurídica.\n\nPara retornar a sua conta pessoal, basta efetuar um novo acesso.';

/** First screen for customers who are logged in with a personal account. */
export default function WelcomePJ({ navigation }: ScreenProps) {
  return (
    <ResultScreen
      navigation={navigation}
      kind="notice"
      iconName="building"
      title={OPEN_ACCOUNT_PJ_FROM_PF_TITLE}
      text={OPEN_ACCOUNT_PJ_FROM_PF_BODY}
      next={{ label: 'Avançar', onPress: () => void switchToCompanyOpening() }}
      onClose={() => navigation.goBack()}
    />
  );
}
