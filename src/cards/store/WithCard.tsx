import type { ReactNode } from 'react';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { type Card, type CardParams, findCard, isCardNamed, ownCards } from './card';
import { useCards } from './store';

/**
 * Returns the card named in the route's parameters, with its current data from the store. Defaults to the customer's first card.
 */
export function useCard(params: CardParams = {}): Card | undefined {
  const cards = useCards().data?.cards ?? [];
  return isCardNamed(params) ? findCard(cards, params) : ownCards(cards)[0];
}

/** The content of a screen about one card, with placeholders for loading, errors and cards that no longer exist. */
export function WithCard({ params, children }: { params?: CardParams; children(card: Card): ReactNode }) {
  const card = useCard(params);
  return (
    <Loaded query={useCards()}>
      {() =>
        card ? (
          children(card)
        ) : (
          <Message iconName="credit-card" title="Cartão não encontrado" action={{ label: 'Escolher um cartão' }} />
        )
      }
    </Loaded>
  );
}
