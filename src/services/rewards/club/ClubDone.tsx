import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { describeRequest } from './ClubConfirmation';
import { clubFlow } from './flow';

export default function ClubDone(props: FlowProps) {
  const { draft } = useFlow(clubFlow, props);
  return (
    <ResultScreen
      title={draft.typeChange === 'Adesao' ? 'Você está no clube' : 'Clube atualizado'}
      details={describeRequest(draft)}
      next={{ label: 'Ver o clube' }}
      onClose={() => props.navigation.popToTop()}
    />
  );
}
