/*
 * Confirms the signature. Closing leads to the proposals, because this screen has taken the place
 * of the signing one.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { toProposals } from '../proposal/toProposals';

export default function SignFinishScene({ navigation }: ScreenProps) {
  return (
    <ResultScreen
      title="Contrato assinado"
      text="Seu custeio está contratado. Agora você já pode pedir a liberação do crédito."
      next={{ label: 'Ver minhas propostas' }}
      onClose={() => toProposals(navigation)}
    />
  );
}
