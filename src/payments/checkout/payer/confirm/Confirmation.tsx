import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { inReais } from '@/journeys/amounts/writeReais';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CheckoutScreen } from '../CheckoutScreen';
import { chargeFacts, payeeOf } from '../facts';
import type { Ordering, useConfirmation } from './useConfirmation';

interface Props {
  confirmation: ReturnType<typeof useConfirmation>;
  /** Undefined if there is nothing to pay with. */
  ordering?: Ordering;
  /** The button's label. By default it contains the amount. */
  action?: string;
  scrollRef?: Ref<ScrollView>;
  /** Replaces the amount and the recipient's name. */
  head?: ReactNode;
  /** The payment source. */
  children: ReactNode;
  /** Below the charge's details. */
  more?: ReactNode;
}

/** The summary for all payment methods. The payment is sent with the password. */
export function Confirmation({ confirmation, ordering, action, scrollRef, head, children, more }: Props) {
  const { checkout, query, values, field, pay } = confirmation;
  return (
    <CheckoutScreen
      checkout={checkout}
      title="Confirmação"
      scrollRef={scrollRef}
      footer={
        values && ordering && <SigningFooter action={action ?? `Pagar ${inReais(values.valorFimCalculado)}`} field={field} />
      }
    >
      {(request) => (
        <Loaded query={query}>
          {(price) => (
            <ScreenForm onSubmit={({ secret }) => void (ordering && pay(secret, ordering))}>
              <Paragraph>Confirma as informações do pagamento?</Paragraph>
              {head ?? <AmountHead amount={inReais(price.valorFimCalculado)} text={payeeOf(request)} />}
              {children}
              <Details details={chargeFacts(request, price)} />
              {more}
            </ScreenForm>
          )}
        </Loaded>
      )}
    </CheckoutScreen>
  );
}
