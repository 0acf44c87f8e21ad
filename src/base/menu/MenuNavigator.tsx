import { useEffect } from 'react';
import { setTabBadge, type TabScreenProps, tabBarIndexes } from '@/base/tabs';
import { KovNavigationManager, type ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { EntryList } from '@/journeys/entries';
import { MenuTab } from './MenuTab';
import TransactionalMenu from './TransactionalMenu';
import type { MenuItem } from './tree/MenuItem';
import { menuEntries } from './tree/menuEntries';

/** The entries of a group. */
function MenuSublevel({ navigation, route: { params } }: ScreenProps<{ selectedItem: MenuItem }>) {
  const { texto, subitemDeMenu } = params.selectedItem;
  return (
    <ScreenContainer header={<NavbarHeader title={texto} onGoBack={navigation.goBack} />}>
      <EntryList entries={menuEntries(subitemDeMenu ?? [], navigation)} navigation={navigation} />
    </ScreenContainer>
  );
}

/** The menu's tab has its own small stack, so that groups of entries can open above the menu. */
export const menuTabScenes = { Menu: { screen: TransactionalMenu }, MenuSublevel: { screen: MenuSublevel } };

export default function MenuNavigator(props: TabScreenProps) {
  // Remove the tab's badge when the tab becomes visible.
  useEffect(() => setTabBadge(tabBarIndexes.MENU, 0), []);
  return (
    <MenuTab value={props}>
      <KovNavigationManager moduleName="MenuNavigator" scenes={menuTabScenes} />
    </MenuTab>
  );
}
