/*
 * Loads the upgrade offer for one card account, shows it, and prepares the delivery addresses once
 * the customer accepts. The account number comes from the card that the flow's draft points to. On
 * submit, the offer, the full address list and a preselected address enter the draft together, and
 * the next step works from them.
 */
import { useAnswer } from '@/core/query';
import { deliveriesOf, mainDelivery } from '@/journeys/address/delivery';
import { tell } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { run } from '@/journeys/task/run';
import { getCardAddresses } from '../delivery/operations';
import { tellFailure } from '../pages';
import { FormPage } from '../pages/FormPage';
import { OfferSummary } from '../request/OfferSummary';
import { type CardParamsGiven, cardParamsIn, useCard, WithCard } from '../store';
import { upgradeFlow } from './flow';
import { getUpgrade } from './operations';

/** Offers a better card for an existing card account. */
export default function CardUpgrade(props: FlowProps<CardParamsGiven>) {
  const { draft, next } = useFlow(upgradeFlow, props, cardParamsIn);
  // Stays 0 while no card is found. The query below is disabled for 0, so no request goes out
  // without an account number.
  const numeroContaCartao = useCard(draft)?.numeroContaCartao ?? 0;
  const query = useAnswer(getUpgrade, { numeroContaCartao }, { enabled: numeroContaCartao > 0 });
  const { oferta: newCard, numeroSequencialEndereco } = query.data ?? {};

  async function openConfirmAddress() {
    const addresses = await run(
      async () => deliveriesOf(await getCardAddresses({ numeroContaCartao })),
      tellFailure(props.navigation),
    );
    // No result from run means there is nothing to continue with, so the customer stays on this
    // screen. An empty list is a different case and gets its own message below.
    if (!addresses) return;
    if (addresses.length === 0) {
      return tell({
        icon: 'ui-location',
        title: 'Falta um endereço',
        text: 'Cadastre um para receber o cartão.',
      });
    }
    // Prefers the address the account already uses. If the bank names number 2 and the list holds
    // 1 and 2, number 2 is preselected; if no entry has that number, the main delivery address is
    // taken. The list can't be empty here, because that case has returned above.
    const present = addresses.find(({ codigoSequencialEndereco }) => codigoSequencialEndereco === numeroSequencialEndereco);
    await next({ newCard, addresses, address: present ?? mainDelivery(addresses) });
  }

  // The submit handler is undefined until an offer has arrived, and stays so when the bank has
  // none, so openConfirmAddress can't run without newCard.
  return (
    <FormPage title="Trocar de cartão" action="Quero este cartão" onSubmit={newCard && openConfirmAddress}>
      <WithCard params={draft}>
        {() => (
          <Loaded query={query}>
            {() =>
              newCard ? (
                <OfferSummary offer={newCard} />
              ) : (
                <Message iconName="credit-card" title="Nenhuma troca disponível agora" />
              )
            }
          </Loaded>
        )}
      </WithCard>
    </FormPage>
  );
}
