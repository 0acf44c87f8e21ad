/*
 * Shows the menu tab: the account, a search bar and, below it, either search results or the menu.
 * The search text decides between the two, and both read the same query from useMenu. The app's
 * own sections stand outside the loaded part, so they appear even while the menu is loading, has
 * failed or is empty.
 */
import { Suspense, use, useState } from 'react';
import { TabTitle } from '@/base/tabs/TabTitle';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { late } from '@/core/state';
import { Divider } from '@/design-system/components/line/Divider';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Caption } from '@/design-system/components/text/Caption';
import { EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { getAccountDescriptor } from './getAccountDescriptor';
import { MenuTab } from './MenuTab';
import { MenuSearchBar } from './search/MenuSearchBar';
import { appSections } from './services/apps';
import { MenuAccordionItem } from './services/MenuAccordionItem';
import type { MenuItem } from './tree/MenuItem';
import { menuEntries } from './tree/menuEntries';
import { useTopTransactions } from './tree/usage';
import { reloadMenu, useMenu } from './useMenu';

/** The search knows many words that nothing else needs. */
const MenuSearchResults = late(() => import('./search/MenuSearchResults'));

const emptyMenu = {
  iconName: 'fin-services',
  title: 'O menu está vazio agora',
  action: { label: 'Tentar de novo', onPress: () => void run(reloadMenu) },
};

/** The complete menu of the bank's services. */
export default function TransactionalMenu({ navigation }: ScreenProps) {
  // The properties that MenuNavigator provides. The search bar gets the tab's navigation, the
  // entries get that of this screen.
  const tab = use(MenuTab);
  const menu = useMenu();
  const [searchText, setSearchText] = useState('');

  // Serves both typing and the button that clears the results. Emptying the text also loads the
  // menu again; a text of spaces brings the menu back without a reload, because the choice below
  // trims it.
  function performMenuSearch(text: string) {
    setSearchText(text);
    if (!text) reloadMenu().catch(() => {}); // the menu shows the error
  }

  // The results get no empty state: even with an empty menu, a search can still find the app's
  // services. Their code loads on first use, hence the Suspense, which shows nothing meanwhile.
  return (
    <ScreenContainer>
      <TabTitle {...tab}>
        <Caption>{getAccountDescriptor()}</Caption>
      </TabTitle>
      <MenuSearchBar navigation={tab.navigation} text={searchText} onChangeText={performMenuSearch} />
      {searchText.trim() ? (
        <Loaded query={menu}>
          {(items) => (
            <Suspense>
              <MenuSearchResults
                menu={items}
                searchText={searchText}
                navigation={navigation}
                onClear={() => performMenuSearch('')}
              />
            </Suspense>
          )}
        </Loaded>
      ) : (
        <>
          <Loaded query={menu} empty={emptyMenu}>
            {(items) => <MenuSections menu={items} navigation={navigation} />}
          </Loaded>
          {appSections.map((section) => (
            <MenuAccordionItem key={section.title} {...section} navigation={navigation} />
          ))}
        </>
      )}
    </ScreenContainer>
  );
}

/**
 * A component of its own, because useTopTransactions is a hook that needs the loaded entries and
 * can't be called in the callback of Loaded.
 */
function MenuSections({ menu, navigation }: { menu: MenuItem[]; navigation: Navigation }) {
  const mostUsed = useTopTransactions(menu);
  return (
    <>
      {mostUsed.length > 0 && (
        <>
          <EntryList title="Mais Utilizados" entries={menuEntries(mostUsed, navigation)} navigation={navigation} />
          <Divider lineColor="soft" />
        </>
      )}
      <EntryList
        title={mostUsed.length > 0 ? 'Menu' : undefined} // without another section, the tab's title is enough
        entries={menuEntries(menu, navigation)}
        navigation={navigation}
      />
    </>
  );
}
