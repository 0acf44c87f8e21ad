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
  /** Absent while there is nothing to pay with. */
  ordering?: Ordering;
  /** What the button does, where that isn't to pay the amount. */
  action?: string;
  scrollRef?: Ref<ScrollView>;
  /** In place of the amount with the receiver's name. */
  head?: ReactNode;
  /** What pays. */
  children: ReactNode;
  /** Below the charge's details. */
  more?: ReactNode;
}

/** The last look at a payment of any kind. The password sends it. */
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
