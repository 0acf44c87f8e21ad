import { useAnswer } from '@/core/query';
import type { FlowProps } from '@/journeys/flow/flow';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { leavePayment } from '../../shared/leave';
import type { PaymentParameters } from '../parameters/PaymentParameters';
import { findNamedPayment, isOnlyNamed } from './identifier';
import { ValueStep } from './ValueStep';

type Props = FlowProps<PaymentParameters>;

/** The screen for the amount. Other areas open it with a recipient, or with a key or code that still has to be looked up. */
export default function PixPaymentValue(props: Props) {
  const { params } = props.route;
  return isOnlyNamed(params) ? <NamedPayment {...props} /> : <ValueStep {...props} />;
}

function NamedPayment(props: Props) {
  const { params } = props.route;
  const query = useAnswer(findNamedPayment, params);
  if (query.data) return <ValueStep {...props} found={query.data} />;
  return <LoadingScreen query={query} onClose={() => leavePayment(params, props.navigation, query.error ?? undefined)} />;
}
