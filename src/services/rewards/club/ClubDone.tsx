import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { describeRequest } from './ClubConfirmation';
import { clubFlow } from './flow';

export default function ClubDone(props: FlowProps) {
  const { draft } = useFlow(clubFlow, props);
  const close = () => props.navigation.popToTop();
  return (
    <ResultScreen
      title={draft.typeChange === 'Adesao' ? 'Você está no clube' : 'Clube atualizado'}
      details={describeRequest(draft)}
      next={{ label: 'Ver o clube', onPress: close }}
      onClose={close}
    />
  );
}
