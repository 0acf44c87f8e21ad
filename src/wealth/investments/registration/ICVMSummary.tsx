/*
 * Confirms the update and shows how long it is valid. Closing leads back past the form to the
 * screen that opened it, and regaining focus there lets `updateRegistration` resolve and the check
 * continue.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { backBefore } from '@/journeys/flow/backBefore';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

export default function ICVMSummary({ navigation, route: { params } }: ScreenProps<{ dataValidadeCadastro?: string }>) {
  return (
    <ResultScreen
      title="Cadastro atualizado"
      details={fact('Vale até', withSlashes(params.dataValidadeCadastro))}
      next={{ label: 'Continuar' }}
      onClose={() => backBefore(navigation, 'ICVMDetail')}
    />
  );
}
