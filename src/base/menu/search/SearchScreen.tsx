/*
 * Keeps the typed text and draws one of two lists under the search field. Text that isn't blank
 * goes with the menu to MenuSearchResults; otherwise Suggestions turns leaves of the same menu
 * into entries and puts appSections below them. Both lists need the menu, so Loaded stands around
 * them, while the field is outside it and doesn't wait. A growing searchRequests count moves the
 * focus to the field.
 */
import { useEffect, useRef, useState } from 'react';
import type { TabScreenProps } from '@/base/tabs';
import { TabTitle } from '@/base/tabs/TabTitle';
import type { Navigation } from '@/core/navigation';
import { SearchField } from '@/design-system/components/field/SearchField';
import { IconButton } from '@/design-system/components/press/IconButton';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { Loaded } from '@/journeys/pages/Loaded';
import { appSections } from '../services/apps';
import { leavesOf, type MenuItem } from '../tree/MenuItem';
import { menuEntries } from '../tree/menuEntries';
import { useTopTransactions } from '../tree/usage';
import { useMenu } from '../useMenu';
import { canHear } from '../voice/checkAuthorization';
import { openVoiceSheet } from '../voice/openVoiceSheet';
import MenuSearchResults from './MenuSearchResults';

/** The tab that searches the menu, the services and the help. */
export default function SearchScreen({ navigation, searchRequests, ...title }: TabScreenProps) {
  const menu = useMenu();
  // Kept as typed, since the checks differ: a single space already hides the microphone, but after
  // trim() it's still blank, so the suggestions stay.
  const [searchText, setSearchText] = useState('');
  const bar = useRef<{ focus(): void }>(null);
  const served = useRef(0);
  // served starts at 0, so a count of 1 focuses the field even if the screen is first drawn with
  // it. A later 2 is greater than the stored 1 and focuses again; an unchanged count doesn't.
  useEffect(() => {
    if (searchRequests > served.current) bar.current?.focus();
    served.current = searchRequests; // returning to the tab later isn't a new request
  }, [searchRequests]);

  return (
    <ScreenContainer>
      <TabTitle {...title} />
      <SearchField
        handle={bar}
        placeholder="O que você procura?"
        value={searchText}
        onChangeText={setSearchText}
        suffixSearchFieldElement={
          canHear() &&
          searchText === '' && (
            <IconButton
              iconProps={{ name: 'microphone' }}
              style={{ alignSelf: 'center' }}
              accessibilityLabel="Buscar por voz"
              onPress={() => openVoiceSheet(navigation)}
            />
          )
        }
      />
      <Loaded query={menu}>
        {(items) =>
          searchText.trim() ? (
            <MenuSearchResults
              unfolds
              menu={items}
              searchText={searchText}
              navigation={navigation}
              onClear={() => setSearchText('')}
            />
          ) : (
            <Suggestions menu={items} navigation={navigation} />
          )
        }
      </Loaded>
    </ScreenContainer>
  );
}

/** Shown before anything is typed: the most used entries, or the first one of each group for new customers. */
function Suggestions({ menu, navigation }: { menu: MenuItem[]; navigation: Navigation }) {
  const mostUsed = useTopTransactions(menu);
  // The first leaf is taken before blocked ones are dropped, so a group never offers its second
  // leaf instead. With groups [a, b], [c, d] and [e], where c is bloqueado, the result is a and e.
  const offered = menu.flatMap((item) => leavesOf([item]).slice(0, 1)).filter(({ bloqueado }) => !bloqueado);
  const entries = menuEntries(mostUsed.length > 0 ? mostUsed : offered, navigation, 'Menu Search');
  return (
    <>
      <EntryList title={mostUsed.length > 0 ? 'Mais Utilizados' : 'Sugestões'} entries={entries} navigation={navigation} />
      {appSections.map((section) => (
        <EntryList key={section.title} {...section} navigation={navigation} />
      ))}
    </>
  );
}
