import { useEffect } from 'react';
import { checkRequiredProps, onLog } from '../../log';
import { List } from './List';
import { NavigationLine, type NavigationLinePropsType } from './NavigationLine';

/** The properties of the item's line, with an id. */
export interface NavigationDataListItem extends Omit<NavigationLinePropsType, 'onPress'> {
  id: string | number;
  [more: string]: any;
}

export interface NavigationDataListPropsType<Item extends NavigationDataListItem = NavigationDataListItem> {
  /** Called with the item that was pressed. */
  onPressLine(item: Item): void;
  /** The results of a search. An empty list means that nothing was found. */
  searchData?: Item[] | null;
  /** The items without a search. */
  defaultSearchData?: Item[] | null;
}

const NAME = 'NavigationDataList';

/** A menu with a search. */
export function NavigationDataList<Item extends NavigationDataListItem>(props: NavigationDataListPropsType<Item>) {
  const { onPressLine, searchData, defaultSearchData } = props;
  const data = searchData ?? defaultSearchData ?? [];
  checkRequiredProps(NAME, { onPressLine });
  useEffect(() => reportRepeatedIds(data), [data]);
  return (
    <List
      testID="NAVIGATION_DATA_LIST_FLAT_LIST_TEST_ID"
      data={data}
      keyExtractor={({ id }, index) => `${id}/${index}`}
      dividerProps={{}}
      renderItem={({ item }) => (
        <NavigationLine {...item} testID={`NAVIGATION_DATA_LIST_ITEM_TEST_ID_${item.id}`} onPress={() => onPressLine?.(item)} />
      )}
    />
  );
}

function reportRepeatedIds(data: NavigationDataListItem[]) {
  const ids = data.map(({ id }) => id);
  for (const id of new Set(ids.filter((each, index) => ids.indexOf(each) !== index))) {
    const description = `There is two items with same id ${id} on "searchData".`;
    onLog({ origin: NAME, type: 'error', description, timeStamp: Date.now() });
  }
}
