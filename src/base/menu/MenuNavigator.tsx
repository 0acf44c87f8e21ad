import { useEffect } from 'react';
import { setTabBadge, type TabScreenProps, tabBarIndexes } from '@/base/tabs';
import { KovNavigationManager } from '@/core/navigation';
import MenuSublevel from './MenuSublevel';
import { MenuTab } from './MenuTab';
import TransactionalMenu from './TransactionalMenu';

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
