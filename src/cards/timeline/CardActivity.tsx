/*
 * Shows a card account's timeline as one list with a section per month. The route's parameters
 * select the card, requestTimeline fetches its items, and sectionsOf groups them before they reach
 * the list. Each row is then drawn either as a money movement or as an issued card that leads to
 * its delivery.
 */
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { useReais } from '@/journeys/amounts/amounts';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordRow } from '@/journeys/lists/RecordRow';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { getPurchaseLineTexts, isForeign } from '../invoices/model';
import { requestTimeline } from '../invoices/model/operations';
import { twoDigits } from '../purchases/receipt';
import { type Card, type CardParams, WithCard } from '../store';
import { type Row, sectionsOf } from './sections';

/** The latest transactions of a card's account, across all invoices. */
export default ({ navigation, route }: ScreenProps<CardParams>) => (
  <ListScreen header="Linha do tempo">
    <WithCard params={route.params}>{(card) => <Months card={card} navigation={navigation} />}</WithCard>
  </ListScreen>
);

function Months({ card: { numeroContaCartao }, navigation }: { card: Card; navigation: Navigation }) {
  // sectionsOf drops empty sections, so an answer with nothing to show becomes an empty array
  // rather than a list of bare headings.
  const query = useAnswer(requestTimeline, { numeroContaCartao }, { select: sectionsOf });
  const reais = useReais();

  function renderRow({ tipo, textoTituloTransacao: title = '', ...item }: Row) {
    const { dataDiaTransacao: day, dataMesTransacao: month } = item;
    const date = day && month ? `${twoDigits(day)}/${twoDigits(month)}` : undefined;
    // SHOWN in sections.ts lets just two types through, so this branch means an issued card. A
    // type added there also needs a case here, or it would appear as a card with a link to its
    // delivery.
    if (tipo !== 'FINANCIAL') {
      return (
        <RecordRow
          title={title || 'Cartão emitido'}
          amount=""
          lines={[[date, 'Ver entrega']]}
          onPress={() => navigation.navigate('TrackingCards')}
        />
      );
    }
    // A purchase abroad without a price in reais stays undefined, because its original amount is
    // in another currency: US$ 20,00 must not appear as R$ 20,00.
    const value = item.valorTransacaoReal ?? (isForeign(item) ? undefined : item.valorTransacaoMoedaOriginal);
    // The amount in reais has a place of its own, so only the instalments and the price abroad are left to say.
    const { subtitle, description } = getPurchaseLineTexts(item, '');
    return (
      <RecordRow
        title={title}
        amount={reais(Money.cents(value))}
        tone={value !== undefined && value < 0 ? 'credit' : undefined}
        lines={[
          [date, subtitle],
          ['', description],
        ]}
      />
    );
  }

  return (
    <Loaded
      query={query}
      empty={{
        iconName: 'credit-card',
        title: 'Nada por aqui ainda',
        text: 'Compras e pagamentos aparecem assim que acontecem.',
      }}
    >
      {(sections) => (
        <SectionCards sections={sections} keyExtractor={({ key }) => key} renderRow={renderRow} onRefresh={query.refetch} />
      )}
    </Loaded>
  );
}
