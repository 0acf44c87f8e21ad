import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { formatNumberToCurrency } from '../shared/format';

interface Props {
  navigation: Navigation;
  route: { params: { limit: number } };
}

export default function OverdraftLimitChanged({ navigation, route }: Props) {
  const close = () => navigation.pop();
  return (
    <ResultScreen
      navigation={navigation}
      title="Limite alterado"
      amount={formatNumberToCurrency(route.params.limit)}
      text="O novo limite já vale. Você só paga juros pelo que usar."
      next={{ label: 'Concluir', onPress: close }}
      onClose={close}
    />
  );
}
