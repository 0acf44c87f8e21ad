/*
 * Shows the contribution suggested to the customer, with its texts and, if the plan is known, its
 * projection. `getOffers` answers null if there is nothing to suggest; the page then has no button
 * and a message points to the list of plans. Accepting leads into the contribution flow, directly
 * or by way of that list.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { PensionPage } from '../shared/PensionPage';
import { contributionFlow } from './flow';
import { getOffers } from './offer';
import { Projected } from './Projected';

export default function ExtraContributionOffer({ navigation }: ScreenProps) {
  const query = useAnswer(getOffers);
  // Undefined while loading and null without an offer; both leave the page without its button.
  const { data } = query;

  // NonNullable because the button that calls this exists only when there is an offer.
  function accept({ registration, amount }: NonNullable<typeof data>) {
    // With a known plan the flow begins with the offered amount already in its draft. Otherwise
    // the customer picks a plan first, and the amount travels along as a parameter, to be the
    // initial amount of the simulation screen.
    if (registration) contributionFlow.begin({ registration, amount }, navigation);
    else navigation.push('ListPlans', { target: 'ExtraContributionSimulation', amount });
  }

  return (
    <PensionPage title="Sugestão de aporte" next={data ? { label: 'Quero aportar', onPress: () => accept(data) } : undefined}>
      <Loaded shape="amount" query={query} alert={{ leave: KovBundleNavigation.closeBundle }}>
        {(offer) =>
          offer ? (
            <>
              <AmountHead amount={writeMoney(offer.amount)} text={offer.registration?.textoNomePlano} />
              {offer.texts.map(({ textoNomeCampo, textoDescricao }) => (
                <Paragraph key={textoNomeCampo}>{textoDescricao}</Paragraph>
              ))}
              {offer.registration && <Projected registration={offer.registration} amount={offer.amount} />}
            </>
          ) : (
            <Message
              iconName="add-circle"
              title="Nenhuma sugestão agora"
              text="Para aportar quando quiser, abra o plano e toque em Fazer aporte extra."
              action={{ label: 'Ver meus planos', opens: 'ListPlans' }}
            />
          )
        }
      </Loaded>
    </PensionPage>
  );
}
