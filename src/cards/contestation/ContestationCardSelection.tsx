import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { onlyCardOf, readTransaction } from '../invoices/model';
import { type Card, type CardParams, findCard, nameCard, ownCards, useCards } from '../store';
import { fetchContestablePurchases } from './operations';
import { PurchaseRow } from './StepScreen';
import { translate } from './texts';

/** For customers who want to dispute a purchase but haven't chosen the card and the purchase yet. */
export default function ContestationCardSelection({ navigation, route: { params } }: ScreenProps<CardParams>) {
  const [chosen, choose] = useState<string>();
  return (
    <ListScreen header={translate('receipt.contestation.title')}>
      <Loaded query={useCards()}>
        {({ cards: all }) => {
          const cards = ownCards(all).filter((card) => isYes(card.indicadorContestarCompras));
          const named = findCard(all, chosen ? { cardId: chosen } : params);
          const card = cards.find((each) => each === named) ?? cards[0];
          if (!card) return <Message iconName="credit-card" title="Nenhum dos seus cartões tem compras para contestar" />;
          return (
            <>
              <View style={margins}>
                <SelectField
                  label="Cartão"
                  optionsList={cards.map((each) => ({ id: each.id, label: nameCard(each) }))}
                  value={card.id}
                  onSelect={(id) => choose(String(id))}
                />
                <Note>{translate('receipt.contestation.elsewhere')}</Note>
              </View>
              <Purchases card={card} all={all} navigation={navigation} />
            </>
          );
        }}
      </Loaded>
    </ListScreen>
  );
}

function Purchases({ card, all, navigation }: { card: Card; all: Card[]; navigation: Navigation }) {
  const numeroContaCartao = String(card.numeroContaCartao);
  const query = useAnswer(
    fetchContestablePurchases,
    { numeroContaCartao },
    {
      select: ({ listaTransacao = [] }) =>
        listaTransacao.map((record) => readTransaction({ ...onlyCardOf(card, all), ...record }, card)),
    },
  );
  return (
    <Loaded query={query} empty={{ iconName: 'credit-card', title: 'Nenhuma compra para contestar neste cartão' }}>
      {(data) => (
        <SectionCards
          sections={[{ key: 'all', title: 'Qual compra você quer contestar?', data }]}
          keyExtractor={({ codigoAprovacaoTransacao }) => codigoAprovacaoTransacao}
          renderRow={(transaction) => (
            <PurchaseRow transaction={transaction} onPress={() => navigation.navigate('ContestationMotive', { transaction })} />
          )}
        />
      )}
    </Loaded>
  );
}

const margins = { paddingHorizontal: 16, paddingTop: 8, gap: 16 };
