/*
 * Shows a charge's Pix code, the ways to pay it and its facts, or moves on when only Open Finance
 * is left. The draft leads to the charge, and the charge to the Pix id, the code and whether Open
 * Finance is offered. Those values choose the footer, the body and whether the effect leaves the
 * screen. A payment reported by the accordion ends in checkout.paid, together with the charge.
 */
import { useEffect } from 'react';
import { inReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import { PAYMENT_TYPE } from '../../shared/codes';
import { CheckoutScreen } from '../CheckoutScreen';
import { chargeFacts, payeeOf } from '../facts';
import { NO_MEANS_OF_PAYMENT_AVAILABLE_ERROR, offeredKinds, pixIdOf } from '../kinds';
import { currentPayer } from '../payer';
import { type CheckoutProps, useCheckout, useSolicitation } from '../useCheckout';
import { copyPixCode, PixCopyCodeAccordion, usePixCode } from './PixCopyCodeAccordion';

/** For charges that can only be paid by Pix: with the code, or through Open Finance. */
export default function CheckoutPixPaymentScreen(props: CheckoutProps) {
  const checkout = useCheckout(props);
  const { data: solicitationData } = useSolicitation(checkout.draft);
  const pixId = solicitationData && pixIdOf(solicitationData);
  const allowsOpenFinance = solicitationData && offeredKinds(solicitationData, currentPayer()).includes(PAYMENT_TYPE.PISP);
  // Called even while there is no Pix id, because hooks must run in the same order on every
  // render.
  const { data: code } = usePixCode(pixId);

  // Open Finance needs an amount, which is entered on the screen with all payment methods.
  const toOpenFinance = (how: 'push' | 'replace') =>
    solicitationData?.valorFimCalculado
      ? checkout.go('BrandSelection', { solicitationData }, how)
      : checkout.go('CheckoutPayment', { solicitationData, paymentType: PAYMENT_TYPE.PISP }, how);

  // While the charge loads, pixId is missing too, so !pixId alone would be true too early.
  // allowsOpenFinance stays undefined until then and holds this back.
  const hasNoOtherWay = allowsOpenFinance && !pixId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the charge is known
  useEffect(() => {
    // Replaces this screen, whose body is empty in this case, so that going back doesn't land on
    // it. With valorFimCalculado at 25 the customer goes to BrandSelection; at 0 or missing, to
    // CheckoutPayment with PISP chosen.
    if (hasNoOtherWay && checkout.isOpen()) toOpenFinance('replace');
  }, [hasNoOtherWay]);

  // The copy button waits for the code, but Open Finance needs only the charge. It is pushed here,
  // so the customer can come back to the code.
  const footer = pixId && (
    <>
      {code && <Button label="Copiar código" onPress={() => copyPixCode(code.urlPix, 'COPY_CODE')} />}
      {allowsOpenFinance && <Button label="Pagar com Open Finance" kind="transparent" onPress={() => toOpenFinance('push')} />}
    </>
  );
  return (
    <CheckoutScreen checkout={checkout} title="Pagar com Pix" footer={footer}>
      {(request) =>
        pixId ? (
          <>
            <AmountHead
              amount={request.valorFimCalculado ? inReais(request.valorFimCalculado) : 'Valor livre'}
              text={payeeOf(request)}
            />
            <Card>
              <PixCopyCodeAccordion pixId={pixId} onPaid={(payment) => checkout.paid(payment, { values: request })} />
            </Card>
            <Details details={chargeFacts(request)} />
          </>
        ) : allowsOpenFinance ? null : (
          <Message iconName="ui-warning" title={NO_MEANS_OF_PAYMENT_AVAILABLE_ERROR} />
        )
      }
    </CheckoutScreen>
  );
}
