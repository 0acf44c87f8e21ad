/*
 * Tells the customer that the request was sent and that instalments at the other bank go on for
 * now. It reads the intention and the figures from the draft.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { followProposal } from '../../contracts/followUp';
import { pendingText } from '../draft';
import { usePorting } from '../flow';
import { MoreDetailsLine } from './MoreDetailsLine';

export default function PortabilityResult(props: FlowProps) {
  const { navigation } = props;
  const { draft } = usePorting(props);
  // Either may be missing. Without an intention the button for following the proposal is left out,
  // and without figures the line to more details is.
  const { intention, contratationSummary: figures } = draft;
  return (
    <ResultScreen
      kind="waiting"
      title="Pedido enviado"
      text="Continue pagando as parcelas no outro banco até a portabilidade ser concluída."
      details={[...fact('Proposta', intention?.numeroProposta), ...fact('Banco', intention?.nomeInstituicao)]}
      next={
        intention && {
          label: 'Acompanhar proposta',
          onPress: () => followProposal(pendingText(intention), intention.codigoLinhaCredito, navigation),
        }
      }
      onClose={() => navigation.goBack()}
    >
      <CardRows>{figures && <MoreDetailsLine draft={draft} figures={figures} navigation={navigation} />}</CardRows>
    </ResultScreen>
  );
}
