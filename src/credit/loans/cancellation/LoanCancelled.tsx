import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { resetToMyLoans } from '../../contracts/queries';

export default function LoanCancelled({ navigation, route }: ScreenProps<{ creditLine: string }>) {
  const close = () => resetToMyLoans(navigation);
  return (
    <ResultScreen
      navigation={navigation}
      lead={route.params.creditLine}
      title="Empréstimo cancelado"
      text="Nenhuma parcela será cobrada."
      next={{ label: 'Ver meus empréstimos', onPress: close }}
      onClose={close}
    />
  );
}
