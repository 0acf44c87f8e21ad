import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { backBefore } from '@/journeys/flow/backBefore';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

export default function ICVMSummary({ navigation, route: { params } }: ScreenProps<{ dataValidadeCadastro?: string }>) {
  const close = () => backBefore(navigation, 'ICVMDetail');
  return (
    <ResultScreen
      title="Cadastro atualizado"
      details={fact('Vale até', withSlashes(params.dataValidadeCadastro))}
      next={{ label: 'Continuar', onPress: close }}
      onClose={close}
    />
  );
}
