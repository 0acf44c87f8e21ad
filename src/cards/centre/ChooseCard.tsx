import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { forgetCardPassword } from '../credential';
import { isOffered, openCardOption, paramsOf } from '../options';
import { CardLine } from '../pages';
import { type Card, ownCards, useCards } from '../store';
import { NoCards } from './NoCards';
import { cardOptions } from './options';

/**
 * `action` is the id of an option. The cards of the account `cardAccountSelected` come first. `cameFromBundle` means that the
 * customer already sees the option's list and wants to add something to it.
 */
type Props = ScreenProps<{ action?: string; cardAccountSelected?: number | string; cameFromBundle?: boolean }>;

/** For customers who want something, such as a virtual card, but haven't said for which of their cards. */
export default function ChooseCard({ navigation, route }: Props) {
  const query = useCards();
  const option = cardOptions.find(({ id }) => id === route.params.action);
  const rank = (card: Card) => (card.numeroContaCartao === Number(route.params.cardAccountSelected) ? 0 : 1);
  const creation = route.params.cameFromBundle ? option?.creation : undefined;
  // The list that the customer returns to still needs the password.
  useEffect(() => (creation ? undefined : navigation.addListener('focus', forgetCardPassword)), [creation, navigation]);
  function choose(card: Card) {
    if (creation) navigation.replace(creation, paramsOf(card));
    else if (option) void openCardOption(option, card, navigation);
  }
  const notOffered = {
    iconName: 'credit-card',
    title: 'Nenhum dos seus cartões oferece esta opção agora',
    action: { label: 'Ver meus cartões', onPress: () => navigation.replace('CardCentralV2') },
  };
  return (
    <ScreenContainer header={typeof option?.label === 'string' ? option.label : 'Cartões'}>
      <Loaded
        query={query}
        listIn={({ cards }) =>
          ownCards(cards)
            .filter((card) => option && isOffered(option, card))
            .sort((one, other) => rank(one) - rank(other))
        }
        empty={({ cards }) => (cards.length === 0 ? <NoCards /> : notOffered)}
      >
        {(_, cards) => (
          <>
            <Title>Para qual cartão?</Title>
            <CardRows>
              {cards.map((card) => (
                <CardLine key={card.id} card={card} arrow="right" onPress={() => choose(card)} />
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
