/*
 * Asks whether the payer may pay before it offers any institution. The answer decides between the
 * list of brands, whose choice leads on to the redirect screen, and a message with a retry that
 * asks again.
 */
import { useEffect, useState } from 'react';
import { isWithoutConsult } from '@/core/authorisation/status';
import { Message } from '@/journeys/pages/Message';
import { BrandList } from '../open-finance/BrandList';
import { CheckoutScreen } from './CheckoutScreen';
import { mayPay } from './payer';
import { type CheckoutProps, useCheckout } from './useCheckout';

/** Choice of the institution for a payment through Open Finance. */
export default function BrandSelection(props: CheckoutProps) {
  const checkout = useCheckout(props);
  // Undefined means that no answer has come yet: nothing is drawn then, so the refusal doesn't
  // flash up first. During a retry the previous answer stays visible.
  const [isAllowed, setAllowed] = useState<boolean>();
  const check = () => void mayPay().then(setAllowed);
  useEffect(check, []);
  return (
    <CheckoutScreen checkout={checkout} title="Open Finance" scrollable={false} withoutHorizontalPadding withoutVerticalPadding>
      {() =>
        isAllowed ? (
          <BrandList onChoose={(brand) => checkout.go('OpenFinanceRedirectScreen', { brand })} />
        ) : isAllowed === undefined ? null : (
          <Message
            iconName="locked-device"
            title={isWithoutConsult() ? 'Dispositivo não consultado' : 'Dispositivo não liberado'}
            action={{ label: 'Tentar de novo', onPress: check }}
          />
        )
      }
    </CheckoutScreen>
  );
}
