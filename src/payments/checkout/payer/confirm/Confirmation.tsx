import type { ReactNode, Ref } from 'react';
import type { ScrollView } from 'react-native';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { headOf } from '@/journeys/movement/movement';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { CheckoutScreen } from '../CheckoutScreen';
import { chargeFacts } from '../facts';
import { checkoutPaymentOf, type Means } from '../values';
import type { Ordering, useConfirmation } from './useConfirmation';

interface Props {
  confirmation: ReturnType<typeof useConfirmation>;
  /** Undefined if there is nothing to pay with. */
  ordering?: Ordering;
  means?: Means;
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
export function Confirmation({ confirmation, ordering, means = {}, action, scrollRef, head, children, more }: Props) {
  const { checkout, query, values, payee, pay } = confirmation;
  const movement = checkoutPaymentOf({ valorPagamento: values?.valorFimCalculado, nomeRecebedor: payee }, means);
  return (
    <CheckoutScreen
      checkout={checkout}
      title="Confirmação"
      scrollRef={scrollRef}
      footer={values && ordering && <SigningFooter action={action ?? movement} />}
    >
      {(request) => (
        <Loaded shape="amount" query={query}>
          {(price) => (
            <ScreenForm onSubmit={({ secret }) => void (ordering && pay(secret, ordering))}>
              <Paragraph>Confirma as informações do pagamento?</Paragraph>
              {head ?? <AmountHead {...headOf(movement)} />}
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
