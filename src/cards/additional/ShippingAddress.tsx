/*
 * Lets the holder choose where the card is sent, from the addresses that the first step put into
 * the draft. A choice goes straight into the draft through `change`, so `next` needs no values.
 */
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Title } from '@/design-system/components/text/Title';
import { DeliveryChoice } from '@/journeys/address/DeliveryChoice';
import { NoAddress } from '@/journeys/address/NoAddress';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { FormPage } from '../pages/FormPage';
import { additionalFlow } from './flow';
import { translate } from './texts';

export default function ShippingAddress(props: FlowProps) {
  const { draft, change, next } = useFlow(additionalFlow, props);
  // A draft without addresses counts as an empty list: `DeliveryChoice` has `NoAddress` for that
  // case, and the button gets no action.
  const { addresses = [] } = draft;
  return (
    <FormPage title={translate('cards.additionalCards.address.header')} onSubmit={addresses.length > 0 && (() => next())}>
      <ProgressBar value={90} half still accessibilityLabel="Andamento do pedido" />
      <Title>{translate('cards.additionalCards.address.subtitle')}</Title>
      <DeliveryChoice
        empty={<NoAddress what="o cartão" />}
        label={translate('cards.additionalCards.address.description')}
        deliveries={addresses}
        value={draft.address}
        onChange={(address) => change({ address })}
      />
    </FormPage>
  );
}
