/*
 * Lets the customer check the exchange, pick a delivery address and sign the order with the card
 * password. The offer and addresses come from the flow's draft, and a changed address goes back
 * into it. After a successful signature the same details are shown again in the closing message.
 */
import { DeliveryChoice } from '@/journeys/address/DeliveryChoice';
import { NoAddress } from '@/journeys/address/NoAddress';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { signWithCard } from '../credential';
import { seenInDeliveries } from '../delivery/lostOrders';
import { RELEASE_NEW_CARD, tellOrdered } from '../delivery/tellOrdered';
import { FormPage } from '../pages/FormPage';
import { annuityTextConfirm } from '../request/offer';
import type { Offer } from '../request/operations';
import { type Card, nameCard, useCard } from '../store';
import { upgradeFlow } from './flow';
import { requestUpgrade } from './operations';

export default function ConfirmAddress(props: FlowProps) {
  const { draft, change } = useFlow(upgradeFlow, props);
  const { addresses = [] } = draft;
  // The draft's type leaves the offer optional. The cast relies on the step before, which opens
  // this screen only with an offer in the draft.
  const newCard = draft.newCard as Offer;
  const card = useCard(draft);
  const details = [
    ...fact('Cartão atual', card && nameCard(card)),
    ...fact('Novo cartão', newCard.nomeModalidade),
    ...fact('Anuidade', annuityTextConfirm(newCard)),
  ];

  async function confirm(present: Card) {
    const { numeroContaCartao } = present;
    // Spreads the whole offer into the order, then adds the account and the chosen address. The
    // address number is undefined if the draft has no address.
    const order = { ...newCard, numeroContaCartao, numeroSequencialEndereco: draft.address?.codigoSequencialEndereco };
    const done = await signWithCard(present, {
      title: `Trocar ${present.name} pelo ${newCard.nomeModalidade}`,
      ...seenInDeliveries(props.navigation, { ...present, name: newCard.nomeModalidade }),
      // The order is fixed before the password is asked for; the validated entry is added only at
      // the moment of sending.
      send: (entradaValidacaoSenha6) => requestUpgrade({ ...order, entradaValidacaoSenha6 }),
    });
    // Without a result the order wasn't completed, so no success message may follow.
    if (!done) return;
    tellOrdered(props.navigation, {
      cardAccountNumber: numeroContaCartao,
      title: 'Troca pedida',
      text: RELEASE_NEW_CARD,
      details,
    });
  }

  // Submitting needs both a known card and at least one address. Passing the card into confirm
  // also spares that function a check for undefined.
  return (
    <FormPage title="Trocar de cartão" action="Pedir troca" onSubmit={card && addresses.length > 0 && (() => confirm(card))}>
      <Details details={details} />
      <DeliveryChoice
        empty={<NoAddress what="a troca" />}
        deliveries={addresses}
        value={draft.address}
        onChange={(address) => change({ address })}
      />
    </FormPage>
  );
}
