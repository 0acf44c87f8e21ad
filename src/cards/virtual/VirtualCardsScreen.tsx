/*
 * Lists the virtual cards that belong to one parent card and gives access to creating, viewing and
 * managing them. The store's cards are split into parents and their virtual cards, and the route's
 * parameters select the parent. The inner list then fetches handles to numbers and codes, after
 * the password, and passes each card its own. If that fetch is refused, the cards remain usable
 * without their numbers.
 */
import { useState } from 'react';
import { customerText } from '@/core/errors';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { Accordion } from '@/design-system/components/line/Accordion';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { askCardPassword, WithCardPassword } from '../credential';
import { paramsOf } from '../options';
import { CardLine } from '../pages';
import { type Card, type CardParams, findCard, isBlocked, useCards } from '../store';
import type { VirtualCardList } from './actions';
import { BlockedCard } from './BlockedCard';
import { useConsult } from './consult';
import { openCardSelection } from './openCardSelection';
import { VirtualCardView } from './VirtualCardView';
import { parentsIn, virtualCardsOf } from './virtualCard';

/** The virtual cards of the card in the route's parameters, with everything needed to shop online. */
export default function VirtualCardsScreen({ navigation, route }: ScreenProps<CardParams>) {
  const query = useCards();
  const cards = query.data?.cards ?? [];
  const parents = parentsIn(cards);
  // Falls back to the first parent if the parameters match none, for instance when the screen is
  // opened without a card. It is undefined only if the customer has no parent card, and then the
  // screen suggests ordering one.
  const parent: Card | undefined = findCard(parents, route.params) ?? parents[0];
  const own = parent ? virtualCardsOf(cards, parent) : [];
  // Navigates to this same route with another cardId, so the selection lives in the route's
  // parameters and not in local state.
  const show = (cardId: string) => navigation.navigate(route.name as VirtualCardList, { cardId });
  // With a single parent there is nothing to choose. The undefined value then also removes the
  // arrow, the hint and the press handler from the card line.
  const change = parents.length > 1 ? () => openCardSelection(parents, parent, show) : undefined;

  // With one parent the creation form opens directly. With several, the customer confirms the card
  // first, with the one shown here preselected.
  function create(shown: Card) {
    if (parents.length === 1) return navigation.navigate('VirtualCardCreation', paramsOf(shown));
    // The customer may have come through this screen before.
    navigation.push('ChooseCard', {
      action: 'CARTAO_VIRTUAL',
      cameFromBundle: true,
      cardAccountSelected: shown.numeroContaCartao,
    });
  }

  // A blocked parent gets no create button, but its existing virtual cards stay listed; the
  // explanation replaces the list only if there are none. The key on VirtualCards gives each
  // parent a fresh instance, so opened and closed rows don't carry over to another card.
  return (
    <ScreenContainer
      header="Cartões virtuais"
      footer={parent && !isBlocked(parent) && <Button label="Criar cartão virtual" onPress={() => create(parent)} />}
    >
      <Loaded query={query}>
        {() =>
          parent ? (
            <>
              <CardRows>
                <CardLine card={parent} arrow={change && 'down'} accessibilityHint={change && 'Trocar cartão'} onPress={change} />
              </CardRows>
              {isBlocked(parent) && own.length === 0 ? (
                <BlockedCard />
              ) : (
                <WithCardPassword card={parent}>
                  <VirtualCards key={parent.id} parent={parent} cards={own} navigation={navigation} />
                </WithCardPassword>
              )}
            </>
          ) : (
            <Message
              iconName="credit-card"
              title="Nenhum cartão de crédito"
              text="O cartão virtual usa o limite de um cartão de crédito."
              action={{ label: 'Pedir cartão', opens: 'CardOnboarding' }}
            />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}

/**
 * Expects to be rendered inside WithCardPassword. The cards come from the store and the numbers
 * from a separate query, which is why the list can survive a failure of the latter.
 */
function VirtualCards({ parent, cards, navigation }: { parent: Card; cards: Card[]; navigation: Navigation }) {
  const query = useConsult(parent);
  // Holds only the rows the customer has touched; the others follow the default, with the first
  // open. If the second of three is pressed, it opens and the first stays open. A stored false
  // still counts, because ?? replaces only null and undefined.
  const [toggled, setToggled] = useState<Record<string, boolean | undefined>>({});
  // The password may have expired since the screen was opened.
  const refetch = async () => (await askCardPassword(parent)) && query.refetch();
  // If the bank refuses the numbers and codes, the cards can still be blocked or deleted.
  const isRefused = cards.length > 0 && isRefusedQuestion(query.error);
  // On refusal an empty object stands in for the missing handles, so Loaded draws the list and
  // each card finds no entry. Other errors leave the data undefined and go to Loaded, as does a
  // refusal with no cards to show. Its retry asks for the password first and sends no query if
  // that isn't given; the line for showing a number again uses the same function.
  return (
    <Loaded query={{ data: query.data ?? (isRefused ? {} : undefined), error: query.error, refetch }}>
      {(handles) => (
        <>
          {isRefused && <Note>{customerText(query.error)}</Note>}
          <CardRows
            empty={{
              iconName: 'credit-card-add',
              title: 'Nenhum cartão virtual',
              text: 'Crie um para comprar pela internet sem expor o número do seu cartão.',
            }}
          >
            {cards.map((card, index) => (
              <Accordion
                key={card.id}
                title={card.name}
                expanded={toggled[card.id] ?? index === 0}
                onToggle={(open) => setToggled({ ...toggled, [card.id]: open })}
              >
                <VirtualCardView
                  card={card}
                  handles={handles[card.id]}
                  onRenew={refetch}
                  onPressLink={() => navigation.navigate('DetailVirtualCardV2', paramsOf(card))}
                />
              </Accordion>
            ))}
          </CardRows>
        </>
      )}
    </Loaded>
  );
}
