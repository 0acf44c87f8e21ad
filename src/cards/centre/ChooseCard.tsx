import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Icon } from '@/design-system/components/icon/Icon';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { forgetCardPassword } from '../credential';
import { isOffered, openCardOption } from '../options';
import { CardLine } from '../pages';
import { type Card, ownCards, useCards } from '../store';
import { NoCards } from './NoCards';
import { cardOptions } from './options';

/** `action` is the id of an option. The cards of the account `cardAccountSelected` come first. */
type Props = ScreenProps<{ action?: string; cardAccountSelected?: number | string }>;

/** For customers who want something, such as a virtual card, but haven't said for which of their cards. */
export default function ChooseCard({ navigation, route }: Props) {
  const query = useCards();
  const option = cardOptions.find(({ id }) => id === route.params.action);
  const rank = (card: Card) => (card.numeroContaCartao === Number(route.params.cardAccountSelected) ? 0 : 1);
  useEffect(() => navigation.addListener('focus', forgetCardPassword), [navigation]);
  return (
    <ScreenContainer header={<NavbarHeader title={typeof option?.label === 'string' ? option.label : 'Cartões'} />}>
      <Loaded query={query} shapes={1}>
        {(data) => {
          if (!data.cards.length) return <NoCards navigation={navigation} />;
          const cards = ownCards(data.cards)
            .filter((card) => option && isOffered(option, card))
            .sort((one, other) => rank(one) - rank(other));
          if (!option || !cards.length) {
            const action = { label: 'Ver meus cartões', onPress: () => navigation.replace('CardCentralV2') };
            return <Message iconName="credit-card" title="Nenhum dos seus cartões oferece esta opção agora" action={action} />;
          }
          return (
            <>
              <Title>Para qual cartão?</Title>
              <CardRows>
                {cards.map((card) => (
                  <CardLine key={card.id} card={card} onPress={() => openCardOption(option, card, navigation)}>
                    <Icon name="ui-chevron-small-right" />
                  </CardLine>
                ))}
              </CardRows>
            </>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
