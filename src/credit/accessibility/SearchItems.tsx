/*
 * Lets the customer search the goods that the credit line of the draft can finance, and adds the
 * tapped one to the list that useGoods shares with the other screens. It doesn't move the journey
 * on: after a choice it returns to the screen that opened it.
 */
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SearchCards } from '@/journeys/lists/SearchCards';
import { Loaded } from '@/journeys/pages/Loaded';
import { lineOf } from '../contracting/draft';
import { useJourney } from '../contracting/useJourney';
import { useGoods } from './choice';
import type { GoodKind } from './goods';
import { listGoodKinds } from './operations';

export default function SearchItems(props: FlowProps) {
  const { draft } = useJourney(props);
  const [goods, setGoods] = useGoods(draft);
  const { codigoLinhaCredito } = lineOf(draft);
  const query = useAnswer(listGoodKinds, { codigoLinhaCredito });

  function add(kind: GoodKind) {
    // A kind is listed once, because the other screens use its code as the key of a row and in the
    // name of the price field. More of the same kind is a matter of quantity.
    const isListed = goods.some(({ codigoBemFinanciado }) => codigoBemFinanciado === kind.codigoBemFinanciado);
    // The price 0 means "not entered yet"; the price screen refuses to submit while one is left.
    if (!isListed) setGoods([...goods, { ...kind, quantity: 1, price: 0 }]);
    props.navigation.goBack();
  }
  return (
    <ListScreen header="Escolha o item">
      <Loaded query={query}>
        {({ listaBemFinanciado = [] }) => (
          <SearchCards
            placeholder="Buscar item"
            empty={{ title: 'Nenhum item para financiar agora' }}
            textsOf={(kind: GoodKind) => [kind.nomeBemFinanciado]}
            sections={[{ key: 'goods', data: listaBemFinanciado }]}
            keyExtractor={(kind) => String(kind.codigoBemFinanciado)}
            renderRow={(kind) => <NavigationLine label={kind.nomeBemFinanciado} onPress={() => add(kind)} />}
          />
        )}
      </Loaded>
    </ListScreen>
  );
}
