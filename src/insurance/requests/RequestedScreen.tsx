import { type Route, routeTo, type ScreenProps } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToPolicy } from '../kit/exits';
import { isTracked, type RequestKey, RequestType } from './records';

export interface Requested {
  /** The insurer may only send the protocol number. Then the request is opened from the policy's list. */
  request: Omit<RequestKey, 'requestId'> & Partial<RequestKey>;
  /** The tab of the insurance centre. */
  product: string;
  title: string;
  text: string;
}

/** The insurer has received the request. The customer continues with the policy, and can't return to the questions. */
export default function RequestedScreen({ route: { params } }: ScreenProps<Requested>) {
  const { request, product, title, text } = params;
  const { proposalId, requestId } = request;
  const leaveTo = (...screens: Route[]) => backToPolicy(product, proposalId, screens);
  const key = requestId !== undefined && { ...request, requestId };
  const progress = key ? routeTo('RequestTrackingScreen', key) : routeTo('InsuranceHistoryScreen', { proposalId, product });
  const tracking = isTracked(product) ? [progress] : [];
  const steps = [
    request.type === RequestType.CLAIM &&
      key && {
        label: 'Enviar documentos',
        onPress: () => leaveTo(...tracking, routeTo('ClaimDocumentsScreen', key)),
      },
    tracking.length > 0 && { label: 'Acompanhar pedido', onPress: () => leaveTo(...tracking) },
    { label: 'Voltar ao seguro' },
  ];
  const [next, other] = steps.filter((step) => typeof step === 'object');
  return (
    <ResultScreen
      title={title}
      text={text}
      details={fact('Protocolo', request.protocol)}
      next={next}
      other={other}
      onClose={() => leaveTo()}
    />
  );
}
