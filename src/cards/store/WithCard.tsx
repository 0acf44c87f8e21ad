import type { ReactNode } from 'react';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { type Card, type CardParams, findCard, ownCards } from './card';
import { useCards } from './store';

/** The card that a route names, as the store has it now. A route that names none means the customer's first. */
export function useCard(params: CardParams = {}): Card | undefined {
  const cards = useCards().data?.cards ?? [];
  return params.cardId || params.cardAccountNumber ? findCard(cards, params) : ownCards(cards)[0];
}

/** The content of a screen about one card, with the looks of waiting, failed and gone. */
export function WithCard({ params, children }: { params?: CardParams; children(card: Card): ReactNode }) {
  const card = useCard(params);
  return (
    <Loaded query={useCards()}>
      {() =>
        card ? children(card) : <Message iconName="credit-card" title="Cartão não encontrado" text="Volte e escolha um cartão." />
      }
    </Loaded>
  );
}
