/*
 * Shows one credit card at a time, with its limit, what is still available and the actions that
 * change the limit. The card selected in the carousel is passed down to LimitsOf, which loads its
 * limits. Two of the actions ask for the card password and then open another screen, while going
 * back to the approved limit sends the change from here.
 */
import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { inReais, isYes, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useChosen } from '@/journeys/asking/useChosen';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { askCardPassword, forgetCardPassword } from '../credential';
import { type CardScreen, paramsOf } from '../options';
import { CardCarousel } from '../pages/CardCarousel';
import { type Card, findCard, useCards } from '../store';
import { updateLimitValue } from './actions';
import { creditCards, useAdditionalLimits, useLimits } from './limits';
import type { LimitScreenProps } from './WithLimits';

/** Each card's limit and the ways to change it, which all need the card password. */
export default function CustomLimitScreen({ navigation, route }: LimitScreenProps) {
  const query = useCards();
  const cards = creditCards(query.data?.cards ?? []);
  const [chosen, choose] = useChosen(cards, ({ id }) => id, { suggested: findCard(cards, route.params) });
  // The password is dropped whenever the customer comes back here, so the next change asks for it
  // again. Returning what addListener gives makes React call it as the cleanup, so the listener
  // doesn't outlive the screen.
  useEffect(() => navigation.addListener('focus', forgetCardPassword), [navigation]);
  return (
    <ScreenContainer header="Ajustar limite">
      <Loaded query={query}>
        {() => {
          // Without a choice or a suggestion the first card is shown. An empty list leaves
          // undefined, which leads to the offer of a card.
          const card = chosen ?? cards.at(0);
          if (!card)
            return (
              <Message
                iconName="credit-card"
                title="Você não tem cartão de crédito"
                action={{ label: 'Pedir cartão', opens: 'CardOnboarding' }}
              />
            );
          return (
            <>
              <CardCarousel cards={cards} selected={card} onSelect={({ id }) => choose(id)} />
              <LimitsOf card={card} navigation={navigation} />
            </>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}

function LimitsOf({ card, navigation }: { card: Card; navigation: Navigation }) {
  // A falsy answer from askCardPassword leaves the customer on this screen. The params name the
  // card, so the next screen doesn't have to ask which one.
  const open = (screen: CardScreen) => async () => (await askCardPassword(card)) && navigation.navigate(screen, paramsOf(card));
  // While this loads, error is null and there is no list yet, so the line for additional cards is
  // hidden until an entry or an error arrives.
  const { data: additional, error } = useAdditionalLimits(card);
  // If that can't be loaded, the next screen says why.
  const mayHaveAdditional = error !== null || Boolean(additional?.length);
  return (
    <Loaded query={useLimits(card)}>
      {(limits) => {
        const { present, maximumValue } = limits;
        const isKnown = present !== undefined;
        // Both amounts must be known to be compared. With 300000 of 500000 cents in force, the
        // approved amount and the way back to it are shown; with equal amounts neither is.
        const isLowered = isKnown && maximumValue !== undefined && present < maximumValue;
        // Going back to the approved limit calls updateLimitValue directly, so unlike the form it
        // doesn't ask for the terms.
        return (
          <>
            {!isKnown && <NotLoaded what="o seu limite" />}
            <Details
              details={[
                ...fact('Seu limite', isKnown && writeMoney(present)),
                ...fact('Disponível', inReais(card.valorLimiteDisponivel)),
                ...fact('Aprovado pelo banco', isLowered && writeMoney(maximumValue)),
              ]}
            />
            <CardRows>
              <NavigationLine
                prefixIconProps={{ name: 'ui-edit' }}
                label="Alterar meu limite"
                onPress={open('CardLimitDefinition')}
              />
              {mayHaveAdditional && (
                <NavigationLine
                  prefixIconProps={{ name: 'ui-user' }}
                  label="Limite dos adicionais"
                  onPress={open('AdditionalLimit')}
                />
              )}
              {isLowered && (
                <NavigationLine
                  prefixIconProps={{ name: 'undo' }}
                  label="Voltar ao limite aprovado"
                  onPress={() => updateLimitValue({ card, limits, navigation }, maximumValue, 'push')}
                />
              )}
            </CardRows>
            {isKnown && isYes(limits.indicadorParticipanteLimiteUnico) && (
              <Note>Este limite faz parte do limite único dos seus cartões.</Note>
            )}
          </>
        );
      }}
    </Loaded>
  );
}
