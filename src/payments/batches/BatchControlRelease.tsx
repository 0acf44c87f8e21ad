/*
 * Loads one payment by its batch and payment numbers and shows its facts. The footer depends on
 * dataEfetivaPagamento in the same answer, so the receipt button is absent while loading and for
 * an unpaid payment.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { PaymentFacts } from '../remittances/record/PaymentFacts';
import type { PaymentQuery } from '../remittances/record/types';
import { getReleaseDetails } from './operations';
import { receiptOf } from './receipt';

/** A payment of a batch, with its receipt if it has been made. */
export default function BatchControlRelease({ navigation, route }: ScreenProps<PaymentQuery>) {
  const { numeroLote, numeroLancamento } = route.params;
  // Picks just the two keys, so other route params stay out of both requests.
  const wanted = { numeroLote, numeroLancamento };
  const query = useAnswer(getReleaseDetails, wanted);
  // The request is wrapped in a function, so rendering the screen doesn't ask for a receipt.
  const showReceipt = () => openReceipt(() => receiptOf(wanted), navigation);
  return (
    <ScreenContainer
      header="Lançamento"
      footer={query.data?.dataEfetivaPagamento ? <Button label="Ver comprovante" onPress={showReceipt} /> : undefined}
    >
      <Loaded shape="amount" query={query}>
        {(payment) => <PaymentFacts payment={payment} />}
      </Loaded>
    </ScreenContainer>
  );
}
