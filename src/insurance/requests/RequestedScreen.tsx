import type { Navigation } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToPolicy } from '../kit/exits';
import { type RequestKey, ShowTracker } from './records';

export interface Requested {
  request: RequestKey;
  /** The tab of the central. */
  product: string;
  productCode: number;
  title: string;
  text: string;
  /** The insurer waits for documents. */
  asksDocuments?: boolean;
}

/** The insurer has a request. Whoever goes on from here comes to the policy, never back into the questions. */
export default function RequestedScreen({
  navigation,
  route: { params },
}: {
  navigation: Navigation;
  route: { params: Requested };
}) {
  const { request, product, productCode, title, text, asksDocuments } = params;
  const leave = (...above: string[]) =>
    backToPolicy(
      product,
      request.proposalId,
      above.map((name) => ({ name, params: request })),
    );
  const close = () => leave();
  const follow = productCode in ShowTracker && {
    label: 'Acompanhar pedido',
    onPress: () => leave('RequestTrackingScreen'),
  };
  const sendDocuments = asksDocuments && {
    label: 'Enviar documentos',
    onPress: () => leave(...(follow ? ['RequestTrackingScreen'] : []), 'ClaimDocumentsScreen'),
  };
  const [next = { label: 'Voltar ao seguro', onPress: close }, other] = [sendDocuments, follow].filter(
    (step) => step !== false && step !== undefined,
  );
  return (
    <ResultScreen
      navigation={navigation}
      title={title}
      text={text}
      details={fact('Protocolo', request.protocol)}
      next={next}
      other={other}
      onClose={close}
    />
  );
}
