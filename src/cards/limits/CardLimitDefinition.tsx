/*
 * Lets the customer pick a new spending limit for one card and hands the amount, in cents, to
 * chooseLimit. Without a card to work on, it renders the card list in its place, which pushes this
 * same route again with the chosen card's params. WithLimits supplies the card, its limits and the
 * navigation, so the form mounts once the limits are there and can take its starting value from
 * them.
 */
import { useState } from 'react';
import { writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Details, fact } from '@/journeys/pages/Details';
import { paramsOf } from '../options';
import { isCardNamed, nameCard, useCards } from '../store';
import { chooseLimit, type LimitPlace } from './actions';
import CardLimitNCList from './CardLimitNCList';
import { choiceOf, LimitChoice } from './LimitChoice';
import { creditCards } from './limits';
import { type LimitScreenProps, WithLimits } from './WithLimits';

const TITLE = 'Limite de gastos';

/** Sets a card's spending limit. The home screen doesn't say which card, so customers with several cards choose one first. */
export default function CardLimitDefinition(props: LimitScreenProps) {
  const cards = creditCards(useCards().data?.cards ?? []);
  const named = props.route.params;
  // This is false with no credit card or several, and also while the cards are still loading; the
  // list then handles all three cases.
  const params = isCardNamed(named) ? named : cards.length === 1 && paramsOf(cards[0]);
  if (!params) return <CardLimitNCList {...props} />;
  return (
    <WithLimits navigation={props.navigation} route={{ ...props.route, params }} title={TITLE}>
      {(place) => <Form {...place} />}
    </WithLimits>
  );
}

function Form(place: LimitPlace) {
  const { present, maximumValue } = place.limits;
  const [limit, setLimit] = useState(choiceOf(present, maximumValue));
  // An unknown limit never equals the amount, not even the starting 0, so the button stays enabled
  // and the field's own check has to refuse 0.
  const isSame = limit.amount === present;
  return (
    <ScreenContainer
      header={TITLE}
      footer={<Button label={isSame ? 'Escolha outro valor' : 'Alterar limite'} disabled={isSame} onPressFormBehavior="submit" />}
    >
      <Title>Quanto você quer poder gastar?</Title>
      <Details
        details={[...fact('Cartão', nameCard(place.card)), ...fact('Limite atual', present !== undefined && writeMoney(present))]}
      />
      <ScreenForm onSubmit={() => isSame || chooseLimit(place, limit.amount)}>
        <LimitChoice label="Novo limite" maximum={maximumValue} value={limit} onChange={setLimit} />
      </ScreenForm>
    </ScreenContainer>
  );
}
