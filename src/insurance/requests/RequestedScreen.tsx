import { routeTo, type ScreenFor, type ScreenProps } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToPolicy } from '../kit/exits';
import { isTracked, type RequestKey, RequestType } from './records';

export interface Requested {
  request: RequestKey;
  /** The tab of the insurance centre. */
  product: string;
  title: string;
  text: string;
}

/** The insurer has received the request. The customer continues with the policy, and can't return to the questions. */
export default function RequestedScreen({ navigation, route: { params } }: ScreenProps<Requested>) {
  const { request, product, title, text } = params;
  const leaveTo = (...screens: ScreenFor<RequestKey>[]) =>
    backToPolicy(
      product,
      request.proposalId,
      screens.map((name) => routeTo(name, request)),
    );
  const close = () => leaveTo();
  const tracking = isTracked(product) ? (['RequestTrackingScreen'] as const) : [];
  const steps = [
    request.type === RequestType.CLAIM && {
      label: 'Enviar documentos',
      onPress: () => leaveTo(...tracking, 'ClaimDocumentsScreen'),
    },
    tracking.length > 0 && { label: 'Acompanhar pedido', onPress: () => leaveTo(...tracking) },
    { label: 'Voltar ao seguro', onPress: close },
  ];
  const [next, other] = steps.filter((step) => typeof step === 'object');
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
