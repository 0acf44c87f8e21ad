/*
 * Loads a single payment of a batch and hands it to PaymentFacts, which does the whole
 * presentation. The route has to carry both the batch number and the payment number.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { closeButton } from '../header-buttons';
import { getDetails } from '../record/operations';
import { PaymentFacts } from '../record/PaymentFacts';
import type { PaymentQuery } from '../record/types';

export default function RemittancePayment({ route }: ScreenProps<PaymentQuery>) {
  const { numeroLote, numeroLancamento } = route.params;
  // Picks out the two numbers, so that nothing else in the route gets into the query.
  const wanted = { numeroLote, numeroLancamento };
  const query = useAnswer(getDetails, wanted);
  return (
    <ScreenContainer header={<NavbarHeader title="Pagamento" rightIconButtons={closeButton} />}>
      <Loaded shape="amount" query={query}>
        {(payment) => <PaymentFacts payment={payment} />}
      </Loaded>
    </ScreenContainer>
  );
}
