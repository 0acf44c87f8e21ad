/*
 * Lists products, stores or both in tabs, loaded page by page. The route's params decide the tabs
 * and the query. `ProductList` and `StoreList` load their records with `useRecords` and hand them
 * to `MarketList`, which deals with failures and draws the rows or the empty state. Stores, the
 * wider searches of the empty states and the header's searches lead to this same screen with other
 * params, so it has to work both as a newly opened screen and as one whose params change.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { RecordList } from '@/journeys/lists/RecordList';
import { type Records, useRecords } from '@/journeys/lists/records';
import { Tabs } from '@/journeys/pages/Tabs';
import { placeOf } from '../../offers/cards';
import { onFilter, searchWithFilter } from '../shared/actions';
import { show } from '../shared/build';
import { onValidateError } from '../shared/errors';
import { E2EAnalytics } from '../shared/events';
import { MarketFailure } from '../shared/MarketFailure';
import { MarketHeader } from '../shared/MarketHeader';
import type { Store } from '../shared/records';
import { type ProductQuery, products, stores } from './lists';
import { ProductRow } from './ProductRow';
import { PRODUCT_OPTIONS_SORTING, sortingValue } from './sorting';

const EVENT_CATEGORY_KEY = 'ListScreen';

interface Params {
  searchString?: string;
  selectedCategories?: string[];
  /**
   * Adds the stores tab beside the products. `searchWithFilter` sets it and `onFilter` doesn't, so
   * a list that was only filtered shows products alone.
   */
  hasSearch?: boolean;
  /** Limits the list to the products of this store. */
  store?: Pick<Store, 'textoIdentificadorVendedor' | 'textoNomeVendedor'>;
  /** Only lists stores. */
  onlyStores?: boolean;
}

/** The results of a search, a filter or a store: products, stores or both. */
export default function E2EListScreen({ navigation, route: { params } }: ScreenProps<Params>) {
  const { searchString, selectedCategories, hasSearch, store, onlyStores } = params;
  // A new key is needed because the screen can stay open for a new search.
  const key = JSON.stringify([searchString, selectedCategories, store, onlyStores]);
  // With a seller, `products` requests that store's goods and sends neither the text nor the
  // categories.
  const query = { searchString, selectedCategories, seller: store?.textoIdentificadorVendedor };
  // Both contents are only elements here, and a list mounts when `Tabs` renders it. `onlyStores`
  // comes before `hasSearch`: with it there is just "Lojas", with a search "Produtos" and then
  // "Lojas", and otherwise just "Produtos".
  const productList = { title: 'Produtos', content: <ProductList key={key} query={query} navigation={navigation} /> };
  const storeList = { title: 'Lojas', content: <StoreList key={key} searchString={searchString} navigation={navigation} /> };
  return (
    <ListScreen
      header={
        <MarketHeader
          key={key}
          title={store?.textoNomeVendedor}
          navigation={navigation}
          searchString={searchString}
          selectedCategories={selectedCategories}
          category={EVENT_CATEGORY_KEY}
        />
      }
    >
      <Tabs key={key} tabs={onlyStores ? [storeList] : hasSearch ? [productList, storeList] : [productList]} />
    </ListScreen>
  );
}

function ProductList({ query, navigation }: { query: Omit<ProductQuery, 'sort'>; navigation: Navigation }) {
  // Undefined until the customer chooses. No button is checked then, but `sortingValue` falls back
  // to id 1, so the first request already asks for `OrderByScoreDESC`.
  const [sorting, setSorting] = useState<string>();
  const list = useRecords(products, { ...query, sort: sortingValue(sorting) });
  const { searchString, selectedCategories = [] } = query;
  // The way out of an empty list. A text with categories is searched again without the categories.
  // A text alone would only find nothing again, so that case offers all products instead, as does
  // a list without a text.
  const everywhere =
    searchString && selectedCategories.length > 0
      ? {
          label: 'Buscar em todas as categorias',
          onPress: () => searchWithFilter({ text: searchString, selectedCategories: [] }, navigation, EVENT_CATEGORY_KEY),
        }
      : { label: 'Ver todos os produtos', onPress: () => onFilter({ selectedCategories: [] }, navigation, EVENT_CATEGORY_KEY) };
  // The first half of the sentence, which `empty` completes below. For "bola" with one category,
  // the customer reads: Nada por aqui combina com "bola" nas categorias escolhidas.
  const asked = searchString ? `Nada por aqui combina com "${searchString}"` : 'Não há produtos aqui agora';
  return (
    <MarketList
      list={list}
      navigation={navigation}
      tools={
        <SelectButtons
          accessibilityLabel="Ordenar por"
          options={PRODUCT_OPTIONS_SORTING}
          checkedIds={new Set(sorting ? [sorting] : [])}
          onSelect={([chosen]) => {
            setSorting(chosen);
            // Logs `chosen` and not `sorting`, because the state still has the earlier choice
            // until the next render.
            E2EAnalytics.logPage(EVENT_CATEGORY_KEY, 'CLICK', sortingValue(chosen));
          }}
        />
      }
      renderRow={(product) => <ProductRow product={product} onPress={() => show(navigation, ...placeOf(product))} />}
      empty={{
        title: 'Nenhum produto encontrado',
        text: `${asked}${selectedCategories.length > 0 ? ' nas categorias escolhidas' : ''}.`,
        action: everywhere,
      }}
    />
  );
}

function StoreList({ searchString, navigation }: { searchString?: string; navigation: Navigation }) {
  const list = useRecords(stores, { searchString });
  // Opens the list without a search string, so it shows stores of any name. It is offered only
  // after a search, since without one this list already is that list.
  const all = { label: 'Ver todas as lojas', onPress: () => show(navigation, 'E2EListScreen', { onlyStores: true }) };
  return (
    <MarketList
      list={list}
      navigation={navigation}
      renderRow={(store) => (
        <NavigationLine
          label={store.textoNomeVendedor}
          description={store.textoDescricaoVendedor}
          prefixImageProps={{
            source: { uri: store.textoEnderecoImagemVendedor },
            width: 64,
            height: 48,
            style: { borderRadius: 8 },
          }}
          onPress={() => show(navigation, 'E2EListScreen', { store })}
        />
      )}
      empty={{
        title: 'Nenhuma loja encontrada',
        text: searchString ? `Nenhuma loja combina com "${searchString}".` : 'Volte em alguns dias.',
        action: searchString ? all : undefined,
      }}
    />
  );
}

/**
 * Taken from the props of `RecordList`, so that both stay in step. The number is the type of a
 * page's start position.
 */
type ListProps<T> = Pick<ComponentProps<typeof RecordList<T, number>>, 'renderRow' | 'tools' | 'empty'>;

function MarketList<T>({
  list,
  navigation,
  empty,
  ...props
}: ListProps<T> & { list: Records<T, number>; navigation: Navigation }) {
  // `hasMoreFailed` stands for a later page: the loaded rows stay, and the effect reports the
  // error when the flag changes. `void` keeps the returned error type from reaching React, which
  // accepts only a cleanup function or nothing.
  const { error, records, hasMoreFailed } = list;
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks each failed page once
  useEffect(() => void (hasMoreFailed && onValidateError(navigation, error)), [hasMoreFailed]);
  // Without any records there is nothing to keep on screen, and `MarketFailure` reports the error
  // itself. An empty array isn't a failure: it passes this check and gets the empty state of
  // `RecordList`.
  if (error && !records) return <MarketFailure error={error} onRetry={() => void list.reload()} navigation={navigation} />;
  const picture = <Illustration illustration="empty-state-icon" size="small" />;
  return <RecordList list={list} empty={{ picture, ...empty }} {...props} />;
}
