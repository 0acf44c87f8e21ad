import { useState } from 'react';
import type { TabScreenProps } from '@/base/tabs';
import { KovNavigationManager } from '@/core/navigation';
import MenuSublevel from './MenuSublevel';
import { MenuTab } from './MenuTab';
import TransactionalMenu from './TransactionalMenu';

/** The menu's tab has a small stack of its own: a group of entries opens above the menu. */
export default function MenuNavigator(props: TabScreenProps) {
  const [scenes] = useState({ Menu: { screen: TransactionalMenu }, MenuSublevel: { screen: MenuSublevel } });
  return (
    <MenuTab value={props}>
      <KovNavigationManager moduleName="MenuNavigator" scenes={scenes} />
    </MenuTab>
  );
}
