import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { AnalysisStatus } from './openPhase';

const results = {
  aprovado: {
    kind: 'done',
    title: 'Crédito aprovado',
    text: 'Complete as outras fases da proposta para contratar.',
  },
  reprovado: {
    kind: 'failed',
    title: 'Crédito não aprovado',
    text: 'Você pode simular um valor menor ou um prazo maior.',
  },
  aguardando: {
    kind: 'waiting',
    title: 'Crédito em análise',
    text: 'Enquanto isso, complete as outras fases da proposta.',
  },
} as const;

export default function AnalysisResult({ navigation, route }: ScreenProps<{ status: AnalysisStatus }>) {
  const { status } = route.params;
  const goBack = () => navigation.goBack();
  const simulate = { label: 'Fazer nova simulação', onPress: () => navigation.navigate('RealEstateSimulation') };
  return (
    <ResultScreen
      {...results[status]}
      onClose={goBack}
      next={{ label: 'Voltar à proposta' }}
      other={status === 'reprovado' ? simulate : undefined}
    />
  );
}
