/*
 * Lists the customer's credit cards with their limits and opens the limit form for the pressed
 * one. CardLimitDefinition renders this component when it has no card to work on, so both share
 * the same props. Pushing that route again, now with the card's params, puts the form above the
 * list, and going back returns to the choice.
 */
import { inReais } from '@/core/text';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Label } from '@/design-system/components/text/Label';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { paramsOf } from '../options';
import { CardLine } from '../pages';
import { useCards } from '../store';
import { creditCards } from './limits';
import type { LimitScreenProps } from './WithLimits';

/** The cards with their limits. The customer chooses the one to change. */
export default function CardLimitNCList({ navigation }: LimitScreenProps) {
  // The amounts come from the card records, without a limit request per card, so they can differ
  // from what the form loads.
  return (
    <ScreenContainer header="Limite de gastos">
      <Loaded
        query={useCards()}
        listIn={({ cards }) => creditCards(cards)}
        empty={{
          iconName: 'credit-card',
          title: 'Você não tem cartão de crédito',
          action: { label: 'Pedir cartão', opens: 'CardOnboarding' },
        }}
      >
        {(_, cards) => (
          <>
            <Title>Qual limite você quer ajustar?</Title>
            <CardRows>
              {cards.map((card) => (
                <CardLine
                  key={card.id}
                  card={card}
                  arrow="right"
                  onPress={() => navigation.push('CardLimitDefinition', paramsOf(card))}
                >
                  <Label>{inReais(card.valorLimiteCartao)}</Label>
                </CardLine>
              ))}
            </CardRows>
          </>
        )}
      </Loaded>
    </ScreenContainer>
  );
}
