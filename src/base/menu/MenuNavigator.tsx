import { useEffect, useState } from 'react';
import { setTabBadge, type TabScreenProps, tabBarIndexes } from '@/base/tabs';
import { KovNavigationManager } from '@/core/navigation';
import MenuSublevel from './MenuSublevel';
import { MenuTab } from './MenuTab';
import TransactionalMenu from './TransactionalMenu';

/** The menu's tab has a small stack of its own: a group of entries opens above the menu. */
export default function MenuNavigator(props: TabScreenProps) {
  const [scenes] = useState({ Menu: { screen: TransactionalMenu }, MenuSublevel: { screen: MenuSublevel } });
  // Each time that the tab comes to the front: its mark has done its work.
  useEffect(() => setTabBadge(tabBarIndexes.MENU, 0), []);
  return (
    <MenuTab value={props}>
      <KovNavigationManager moduleName="MenuNavigator" scenes={scenes} />
    </MenuTab>
  );
}
