/*
 * Lists the payment methods and passes a tap on to the caller, except for Pix, which is paid right
 * here. Its line unfolds a code to copy, and the payment made with it goes straight to the
 * checkout.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { PAYMENT_TYPE, type PaymentType } from '../shared/codes';
import { useCCKTracking } from '../shared/tracking';
import { AccountLine } from './confirm/AccountLine';
import { KINDS, pixIdOf } from './kinds';
import type { Solicitation } from './operations';
import { PixCopyCodeAccordion } from './pix/PixCopyCodeAccordion';
import type { Checkout } from './useCheckout';

interface Props {
  kinds: PaymentType[];
  request: Solicitation;
  checkout: Checkout;
  /**
   * Not called for Pix, so a caller that submits an amount with the choice doesn't do so for Pix.
   */
  onChoose(kind: PaymentType): void;
}

export function KindList({ kinds, request, checkout, onChoose }: Props) {
  const withTracking = useCCKTracking('CheckoutPayment');
  // Starts folded. The Pix part is mounted only while this is true, so folding it removes the
  // component together with its state.
  const [showsPix, setShowsPix] = useState(false);
  return (
    <CardRows title="Como você quer pagar?">
      {kinds.map((kind) => {
        const { title, icon, terms } = KINDS[kind];
        // Decides three things: whether the line announces itself as expandable, what a tap does
        // and whether the code can appear below.
        const isPix = kind === PAYMENT_TYPE.PIX;
        return (
          <View key={kind}>
            <NavigationLine
              debounceTime={500}
              label={title}
              description={terms}
              prefixIconProps={{ name: icon }}
              accessibilityState={isPix ? { expanded: showsPix } : undefined}
              onPress={withTracking(title, 'PAYMENT_KIND', () => (isPix ? setShowsPix(!showsPix) : onChoose(kind)))}
            />
            {kind === PAYMENT_TYPE.DEBITO && <AccountLine checkout={checkout} style={belowKind} />}
            {isPix && showsPix && (
              <PixCopyCodeAccordion
                isAccordion
                pixId={pixIdOf(request) ?? ''}
                onPaid={(payment) => checkout.paid(payment, { values: request })}
              />
            )}
          </View>
        );
      })}
    </CardRows>
  );
}

// Aligned with the texts next to the icons.
const belowKind = { marginLeft: 36, marginTop: -12 };
