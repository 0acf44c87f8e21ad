import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { formatNumberToCurrency } from '../shared/format';

const CHANGED = { title: 'Limite alterado', text: 'O novo limite já vale. Você só paga juros pelo que usar.' };
const PENDING = {
  kind: 'waiting',
  title: 'Pedido em análise',
  text: 'Até a resposta do banco, vale o seu limite atual.',
} as const;

export default function OverdraftLimitChanged({ navigation, route }: ScreenProps<{ limit: number; isPending: boolean }>) {
  const close = () => navigation.pop();
  return (
    <ResultScreen
      navigation={navigation}
      {...(route.params.isPending ? PENDING : CHANGED)}
      amount={formatNumberToCurrency(route.params.limit)}
      next={{ label: 'Concluir', onPress: close }}
      onClose={close}
    />
  );
}
