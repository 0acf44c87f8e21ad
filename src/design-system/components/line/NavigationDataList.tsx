import { useEffect } from 'react';
import { checkRequiredProps, onLog } from '../../log';
import { List } from './List';
import { NavigationLine, type NavigationLinePropsType } from './NavigationLine';

/** The line as which an item is drawn, with its own id. */
export interface NavigationDataListItem extends Omit<NavigationLinePropsType, 'onPress'> {
  id: string | number;
  [more: string]: any;
}

export interface NavigationDataListPropsType<Item extends NavigationDataListItem = NavigationDataListItem> {
  /** Gets the item whose line was pressed. */
  onPressLine(item: Item): void;
  /** What a search found, also when that is nothing. */
  searchData?: Item[] | null;
  /** Shown while there is no search. */
  defaultSearchData?: Item[] | null;
}

const NAME = 'NavigationDataList';

/** A menu that can be searched. */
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
        <NavigationLine
          chevron
          {...item}
          testID={`NAVIGATION_DATA_LIST_ITEM_TEST_ID_${item.id}`}
          onPress={() => onPressLine?.(item)}
        />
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
