import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { TermLine } from '../terms/TermLine';

export default function ConfirmacaoCancelamento(props: FlowProps) {
  const { draft } = useFlow(packageFlow, props);
  const kind = ownKind();
  const { done, text } = draft.isScheduled ? kind.cancelScheduled : kind.cancelCurrent;
  return (
    <ResultScreen title={done} text={text} next={{ label: 'Ver pacotes' }} onClose={() => props.navigation.popToTop()}>
      <TermLine navigation={props.navigation} label="Ver o termo" term={draft.term} />
    </ResultScreen>
  );
}
