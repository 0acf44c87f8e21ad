/*
 * Shows a charge and leads the payer to the screen of the chosen payment method. The outer
 * component first settles whether this device may pay, asking for the status if it is unknown, and
 * only then draws the charge itself. There, a choice submits the form, the form writes the amount
 * and the charge into the checkout's draft, and the next screen opens.
 */
import { useEffect, useReducer, useRef, useState } from 'react';
import { passGate } from '@/core/authorisation';
import { MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS } from '@/core/authorisation/gate';
import { isUnsettled, loadStatus } from '@/core/authorisation/status';
import { useAskedOnce } from '@/core/query';
import { inReais } from '@/core/text';
import { FormContext, useOwnForm } from '@/design-system/form';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { aboutCharge, type PaymentType } from '../shared/codes';
import { TRACKED, TrackerContext } from '../shared/tracking';
import { CheckoutScreen } from './CheckoutScreen';
import { chargeFacts, payeeOf } from './facts';
import { KindList } from './KindList';
import { NO_MEANS_OF_PAYMENT_AVAILABLE_ERROR, offeredKinds } from './kinds';
import { OpenAmount } from './OpenAmount';
import { openKind, screenOfKind } from './openKind';
import type { Solicitation } from './operations';
import { currentPayer, QUARANTINE_ERROR_MESSAGE, shouldRenderDeviceLockedScreen } from './payer';
import { type Checkout, type CheckoutProps, useCheckout } from './useCheckout';

/** A charge with all ways to pay it. */
export default function CheckoutPayment(props: CheckoutProps) {
  const checkout = useCheckout(props);
  // The lock is read anew during each render and isn't state of this component, so something has
  // to cause a render after the gate.
  const [, lookAgain] = useReducer((count) => count + 1, 0);
  // If the screen was opened by a link, it may not be known yet whether the phone has been released.
  const [mustAsk] = useState(() => shouldRenderDeviceLockedScreen() && isUnsettled());
  // mustAsk keeps its value from the first render. If the status was settled by then, no question
  // is sent.
  const asked = useAskedOnce(loadStatus, { enabled: mustAsk });
  const release = { label: 'Liberar dispositivo', onPress: () => void passGate(props.navigation.navigate).then(lookAgain) };
  return (
    <CheckoutScreen checkout={checkout}>
      {(request) =>
        mustAsk && !asked.data ? (
          <Loaded query={asked} why={() => MSG_ERROR_QUERY_FINANCIAL_TRANSACTION_STATUS}>
            {() => null}
          </Loaded>
        ) : shouldRenderDeviceLockedScreen() ? (
          <Message iconName="locked-device" title="Dispositivo não liberado" text={QUARANTINE_ERROR_MESSAGE} action={release} />
        ) : (
          <TrackerContext value={TRACKED}>
            <Charge {...props} checkout={checkout} request={request} />
          </TrackerContext>
        )
      }
    </CheckoutScreen>
  );
}

function Charge({ checkout, request, navigation }: CheckoutProps & { checkout: Checkout; request: Solicitation }) {
  const { paymentType } = checkout.draft;
  // A method named in the draft narrows the list to at most that one. If the charge doesn't offer
  // it, the list is empty and the payer sees the message that nothing is available.
  const kinds = offeredKinds(request, currentPayer()).filter((kind) => !paymentType || kind === paymentType);
  // A missing value and 0 both mean that the payer types the amount. The direct way is closed
  // then, because the next screen would have no amount.
  const isAmountOpen = !request.valorFimCalculado;

  // If the caller wants a certain payment method, skip the choice.
  const direct = paymentType && kinds.length > 0 && !isAmountOpen && screenOfKind[paymentType];
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen is known
  useEffect(() => {
    // Replacing this screen keeps the way back from returning here, where the effect would send
    // the payer forward again.
    if (direct && checkout.isOpen()) checkout.go(direct, { solicitationData: request }, 'replace');
  }, [direct]);

  // The form's submit handler receives only the fields, so the chosen method waits here meanwhile.
  // If the amount is refused, the handler doesn't run and the choice stays; editing the amount
  // clears it, so that an old choice can't open a screen later.
  const wanted = useRef<PaymentType>(undefined);
  const form = useOwnForm({
    onSubmit(_, __, { amount }) {
      const kind = wanted.current;
      wanted.current = undefined;
      // The draft is filled before the screen of the method opens, since that screen works with
      // it. A submit without a choice stores the amount and stays here.
      checkout.change({ amount, solicitationData: request });
      if (kind) void openKind(kind, checkout, navigation);
    },
  });
  function choose(kind: PaymentType) {
    wanted.current = kind;
    form.submit();
  }

  return (
    <FormContext value={form}>
      {isAmountOpen ? (
        <OpenAmount receiver={request.nomeRecebedor} onChange={() => (wanted.current = undefined)} />
      ) : (
        <AmountHead amount={inReais(request.valorFimCalculado)} text={payeeOf(request)} />
      )}
      <WaitingNote about={aboutCharge(checkout.draft.solicitationNumber)} />
      <Details details={chargeFacts(request)} />
      {kinds.length > 0 ? (
        <KindList kinds={kinds} request={request} checkout={checkout} onChoose={choose} />
      ) : (
        <Message iconName="ui-warning" title={NO_MEANS_OF_PAYMENT_AVAILABLE_ERROR} text="Fale com quem vai receber." />
      )}
    </FormContext>
  );
}
