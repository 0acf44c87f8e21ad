import { routeTo, type ScreenFor, type ScreenProps } from '@/core/navigation';
import { fact } from '@/journeys/pages/fact';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { backToPolicy } from '../kit/exits';
import { type RequestKey, ShowTracker } from './records';

export interface Requested {
  request: RequestKey;
  /** The tab of the insurance centre. */
  product: string;
  productCode: number;
  title: string;
  text: string;
  /** The insurer needs documents. */
  asksDocuments?: boolean;
}

/** The insurer has received the request. The customer continues with the policy, and can't return to the questions. */
export default function RequestedScreen({ navigation, route: { params } }: ScreenProps<Requested>) {
  const { request, product, productCode, title, text, asksDocuments } = params;
  const leaveTo = (...screens: ScreenFor<RequestKey>[]) =>
    backToPolicy(
      product,
      request.proposalId,
      screens.map((name) => routeTo(name, request)),
    );
  const close = () => leaveTo();
  const tracking = productCode in ShowTracker ? (['RequestTrackingScreen'] as const) : [];
  const steps = [
    asksDocuments && { label: 'Enviar documentos', onPress: () => leaveTo(...tracking, 'ClaimDocumentsScreen') },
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
