import { type ReactNode, useEffect } from 'react';
import { onlyCurrent, useAnswer } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { goHome } from '@/journeys/flow/goHome';
import { useBack } from '@/journeys/flow/useBack';
import { fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { run } from '@/journeys/task/run';
import { KOV_PAY_TITLE } from '../../shared/codes';
import { getPaymentDetails, hasFailed, isPaid, PAID_ELSEWHERE_PERIOD, type PaymentDetails } from '../../shared/payment-state';
import { type CheckoutProps, useCheckout } from '../useCheckout';
import { writeAmount } from '../values';

type Props = CheckoutProps<{ paymentNumber?: number | string; paymentData?: PaymentDetails }>;

const STATE_SHEET = 'checkout/state';
const hasEnded = (payment: PaymentDetails) => isPaid(payment) || hasFailed(payment);

/**
 * Shows a payment until it has succeeded or failed. Customers who return from another institution arrive here. The state always
 * comes from the bank, because the parameters may be old or forged.
 */
export default function CheckoutPaymentDetailsScreen(props: Props) {
  const { navigation, route } = props;
  const { paymentData, paymentNumber = paymentData?.numeroPagamento } = route.params;
  const { draft, paid, isOpen } = useCheckout(props);
  const latest = useAnswer(getPaymentDetails, paymentNumber ? { numeroPagamento: paymentNumber } : null, {
    every: (known) => !(known && hasEnded(known)) && PAID_ELSEWHERE_PERIOD,
  });
  // Without a line, nobody may read that it isn't authorised yet: the customer may have done that since the bank said so.
  const query = latest.data && hasEnded(latest.data) ? latest : onlyCurrent(latest);
  const payment = query.data;
  const leave = draft.onCloseModuleButton ?? goHome;

  const ending = payment && hasEnded(payment) ? payment : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the payment has ended
  useEffect(() => {
    if (!ending || !isOpen()) return;
    closeBottomSheet(STATE_SHEET);
    if (isPaid(ending)) paid({ ...ending, numeroPagamento: Number(paymentNumber) }, { values: draft.solicitationData });
  }, [ending]);

  async function askAgain() {
    const now = (await run(() => query.refetch({ throwOnError: true })))?.data;
    if (!now || hasEnded(now)) return;
    const close = openBottomSheet({
      bottomSheetId: STATE_SHEET,
      isNotDismissable: true,
      title: now.subtituloEstadoPagamento,
      paragraph: now.textoEstadoPagamento,
      onPressButton: () => close(),
      buttonGroupProps: {
        children: [
          <Button key="close" label="OK" />,
          <Button key="again" label="TENTAR NOVAMENTE" kind="secondary" onPress={() => void askAgain()} />,
        ],
      },
    });
  }

  if (!payment || isPaid(payment)) {
    return (
      <Unknown onClose={leave}>
        {paymentNumber ? (
          <Loaded query={query}>{() => null}</Loaded>
        ) : (
          <Message iconName="ui-warning" title="O pagamento recebido é inválido." />
        )}
      </Unknown>
    );
  }
  const again = draft.brand && { label: 'Tentar de novo', onPress: () => navigation.goBack() };
  return (
    <ResultScreen
      kind={hasFailed(payment) ? 'failed' : 'waiting'}
      title={payment.tituloEstadoPagamento}
      amount={writeAmount(payment)}
      text={[payment.subtituloEstadoPagamento, payment.textoEstadoPagamento].filter(Boolean).join('. ')}
      details={fact('Para', payment.nomeRecebedor)}
      onClose={leave}
      next={hasFailed(payment) ? again : { label: 'Consultar pagamento', onPress: () => void askAgain() }}
      other={{ label: 'IR PARA TELA INICIAL' }}
    />
  );
}

function Unknown({ onClose, children }: { onClose(): void; children: ReactNode }) {
  useBack(onClose);
  return (
    <ScreenContainer header={<NavbarHeader title={KOV_PAY_TITLE} showCloseButtonOnly onClose={onClose} />}>
      {children}
    </ScreenContainer>
  );
}
