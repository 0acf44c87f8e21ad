import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { backBefore } from '@/journeys/flow/backBefore';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

interface Props {
  navigation: Navigation;
  route: { params: { dataValidadeCadastro?: string } };
}

export default function ICVMSummary({ navigation, route: { params } }: Props) {
  const close = () => backBefore(navigation, 'ICVMDetail');
  return (
    <ResultScreen
      navigation={navigation}
      title="Cadastro atualizado"
      details={fact('Vale até', withSlashes(params.dataValidadeCadastro))}
      next={{ label: 'Continuar', onPress: close }}
      onClose={close}
    />
  );
}
