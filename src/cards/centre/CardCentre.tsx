/*
 * Shows the customer's own cards in a carousel and, below it, what the selected one offers. The
 * loaded list passes through `ownCards`, and `useChosen` holds the selection, starting from the
 * card that the route names. `Selected` then spreads that card's options over tiles and lists.
 * Entries that concern the customer rather than a card come last, and also appear if there are no
 * cards or the list can't be loaded.
 */
import { type ReactNode, useEffect } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { isYes } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';
import { useChosen } from '@/journeys/asking/useChosen';
import { EntryList, EntryTiles } from '@/journeys/entries';
import { InTurn } from '@/journeys/lists/InTurn';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { forgetCardPassword } from '../credential';
import { CardCarousel } from '../pages/CardCarousel';
import { type Card, type CardParams, findCard, hasCredit, isBlocked, ownCards, useCards } from '../store';
import { Benefits } from './Benefits';
import { entriesOf } from './entries';
import { holderEntries } from './holderEntries';
import { InvoiceCard } from './InvoiceCard';
import { NoCards } from './NoCards';
import { cardOptions } from './options';

/** The customer's cards, and everything that can be done with the selected one. */
export default function CardCentre({ navigation, route }: ScreenProps<CardParams>) {
  const query = useCards();
  const all = query.data?.cards ?? [];
  const cards = ownCards(all);
  // `findCard` searches all cards, but its result counts only if the very same object is also in
  // `cards`. A route that leads to anything else suggests nothing.
  const suggested = cards.find((each) => each === findCard(all, route.params));
  // Selected by id and not by position or object, so a list that arrives again in another order
  // keeps the selection.
  const [chosen, choose] = useChosen(cards, ({ id }) => id, { suggested });
  const isShown = useAmountsShown();
  // A password given for one option is forgotten on coming back here, so it doesn't carry over to
  // the next.
  useEffect(() => navigation.addListener('focus', forgetCardPassword), [navigation]);
  const eye = {
    iconProps: { name: isShown ? 'ui-visible' : 'ui-hidden' },
    accessibilityLabel: isShown ? 'Ocultar valores' : 'Mostrar valores',
    debounceTime: 0,
    onPress: () => showAmounts(!isShown),
  };
  // An empty list still counts as known here; only a query without data doesn't.
  const forHolder = <EntryList title="Para você" entries={holderEntries(Boolean(query.data))} navigation={navigation} />;

  return (
    <ScreenContainer header={<NavbarHeader title="Cartões" rightIconButtons={eye} />}>
      <Loaded query={query}>
        {() => {
          // Without a choice the first card stands in, so `card` is undefined only if the list is
          // empty.
          const card = chosen ?? cards.at(0);
          if (!card)
            return (
              <>
                <NoCards />
                {forHolder}
              </>
            );
          return (
            <>
              <CardCarousel cards={cards} selected={card} onSelect={({ id }) => choose(id)} />
              <Selected card={card} navigation={navigation}>
                {forHolder}
              </Selected>
            </>
          );
        }}
      </Loaded>
      {query.error && !query.data && forHolder}
    </ScreenContainer>
  );
}

/**
 * The notes don't exclude each other: a card that is blocked and also awaits its release shows
 * both.
 */
function Selected({ card, navigation, children }: { card: Card; navigation: Navigation; children: ReactNode }) {
  const entries = entriesOf(cardOptions, card);
  return (
    <InTurn atOnce={1}>
      <EntryTiles centred entries={entries.tiles} navigation={navigation} />
      {isBlocked(card) && <Note>Enquanto estiver bloqueado, este cartão recusa novas compras.</Note>}
      {isYes(card.indicadorPendenciaLiberacao) && <Note>Seu cartão chegou? Libere-o para começar a usar.</Note>}
      {hasCredit(card) && <InvoiceCard card={card} navigation={navigation} />}
      <EntryList title="Fatura" entries={entries.invoice} navigation={navigation} />
      <EntryList title="Cartão" entries={entries.card} navigation={navigation} />
      <Benefits card={card} navigation={navigation} />
      {children}
    </InTurn>
  );
}
