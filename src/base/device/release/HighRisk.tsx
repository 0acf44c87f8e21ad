import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { leaveRelease } from './ending';

/** Shown if the bank refuses this kind of release. */
export default ({ navigation }: ScreenProps<{ loginAccessArea?: string }>) => (
  <ResultScreen
    kind="failed"
    title="Não foi possível liberar este celular por aqui"
    text="Para proteger sua conta, a liberação agora é feita no caixa eletrônico."
    next={{ label: 'Ver como liberar', onPress: () => navigation.navigate('AtmOrientationsScreen') }}
    other={{ label: 'AGORA NÃO', onPress: () => leaveRelease(navigation) }}
    onClose={() => leaveRelease(navigation)}
  />
);
