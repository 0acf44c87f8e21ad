/*
 * Starts the request for a new card. `findStart` checks for a block and for debts before it
 * fetches offers, and the page shows either the recommended offer with the others below it or the
 * reason why there is none. Submitting turns the chosen offer and the bank's terms into the draft
 * with which `requestFlow` begins. Social savings cards leave this path for a screen of their own.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { type Cents, isYes, Money, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useChosen } from '@/journeys/asking/useChosen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { talkToUs } from '@/journeys/pages/talkToUs';
import { CardForm } from '../codes';
import { requestFlow, requestFor } from './flow';
import { OfferSummary } from './OfferSummary';
import { idOf } from './offer';
import { checkCustomerBlock, fetchCardDebt, fetchOffers, type Offer, type Offers } from './operations';
import { RequestPage } from './RequestPage';

/**
 * `findStart` fills in just one part: the reason for a block, the debt or the offers.
 */
type Start = Offers & { blockedFor?: string; debt?: Cents };

/**
 * Customers who are blocked or have unpaid card debts get no offer. If this can't be checked, for example because somebody has no
 * card yet, the bank still checks the request itself.
 */
async function findStart(): Promise<Start> {
  // Both checks run at once, and either can fail without hiding the result of the other. A block
  // is reported before a debt.
  const [block, owed] = await Promise.all([optional(checkCustomerBlock()), optional(fetchCardDebt())]);
  if (isYes(block?.indicadorBloqueio)) return { blockedFor: block?.textoMotivo ?? 'Fale com a gente para saber mais.' };
  // A debt of zero is falsy and leads to the offers. They are fetched only now, so nothing is
  // requested for customers who can't use them.
  const debt = Money.cents(owed?.valorDivida);
  return debt ? { debt } : fetchOffers();
}

/** The card that the bank recommends, and the others to choose from. */
export default function CardOnboarding({ navigation, route }: ScreenProps) {
  const query = useAnswer(findStart);
  // Until the answer arrives, the empty object gives an empty list of offers and nothing to
  // submit.
  const { data: start = {} } = query;
  const { listaOferta: offers = [] } = start;
  // Social savings cards can't be suggested because they aren't requested from this page. If the
  // bank offers nothing else, this is null and all of them are listed below.
  const suggested = offers.find(({ indicadorPoupancaSocial }) => !indicadorPoupancaSocial) ?? null;
  const [offer, choose] = useChosen(offers, idOf, { suggested });
  // Choosing a regular card moves it to the top of this page and out of the list of others, while
  // the previous one returns to the list. A social savings card opens its own screen, with the
  // plastic form already set.
  const press = (other: Offer) =>
    other.indicadorPoupancaSocial
      ? navigation.navigate('SocialSavingsCardOffer', { offer: other, cardType: CardForm.PLASTIC })
      : choose(idOf(other));

  // With a debt, closing the page is tracked under 'cardDebt'. Without an offer, `onSubmit` is
  // empty and the flow can't begin.
  return (
    <RequestPage
      // A new key scrolls to the top when another card is chosen.
      key={offer && idOf(offer)}
      page={start.debt ? 'cardDebt' : 'prioritizedOffer'}
      offer={offer}
      route={route}
      navigation={navigation}
      action="Quero este cartão"
      onSubmit={offer && (() => requestFlow.begin(requestFor(offer, start), navigation))}
    >
      <Loaded query={query}>
        {() => (
          <>
            {offer && <OfferSummary offer={offer} />}
            {offers.length === 0 && <NoOffer {...start} navigation={navigation} />}
            <CardRows title="Outros cartões para você">
              {offers
                .filter((other) => other !== offer)
                .map((other) => (
                  <NavigationLine
                    key={idOf(other)}
                    label={other.nomeModalidade}
                    description={other.textoDescricao}
                    prefixIconProps={{ name: 'credit-card' }}
                    onPress={() => press(other)}
                  />
                ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </RequestPage>
  );
}

/**
 * Shown only when there are no offers, so if neither a block nor a debt explains it, the bank
 * simply has none for this customer.
 */
function NoOffer({ blockedFor, debt, navigation }: Start & { navigation: Navigation }) {
  if (blockedFor)
    return <Message iconName="lock" title="Não é possível pedir um cartão agora" text={blockedFor} action={talkToUs} />;
  // Past this line `debt` is a positive reason to refuse, so there is an amount to write.
  if (!debt) return <Message iconName="credit-card" title="Nenhum cartão novo para você agora" text="Volte daqui a uns dias." />;
  return (
    <Message
      iconName="payment-attention"
      title="Você tem fatura em atraso"
      text={`Pague os ${writeMoney(debt)} em aberto para pedir um novo cartão.`}
      action={{ label: 'Ver meus cartões', onPress: () => navigation.replace('CardCentralV2') }}
    />
  );
}
