/*
 * Defines the tabs of the home and picks those that the current customer has. The conditions run
 * at each call of `generateRoutes`, and a tab without one stays, since only an explicit false
 * removes it. The home's own screen is imported directly, so it is ready with this code, while the
 * others load when first opened.
 */
import type { ComponentType, ReactNode } from 'react';
import { type TabIndex, tabBarIndexes } from '@/base/tabs/indexes';
import { hasSearchScreen, mustShowSearchTab } from '@/base/tabs/search-tab';
import type { TabScreenProps } from '@/base/tabs/TabScreen';
import { screensFor } from '@/core/bundles';
import HomeScreen from '../screen/HomeScreen';

export interface Tab {
  /**
   * Identifies the tab for selection and badges, whatever its place in the bar.
   */
  index: TabIndex;
  label: string;
  iconName: string;
  /**
   * For the home this is "Home", the same word into which `tabTitle` turns the greeting in its
   * header.
   */
  title: string;
  /** Name for analytics. */
  trackingName: string;
  screen: ComponentType<TabScreenProps>;
  /** Without it, every customer has this tab. */
  shownWhen?(): boolean;
}

/** The tab's screen, whose code loads when the tab is first opened. */
const file = (load: () => Promise<{ default: (props: TabScreenProps) => ReactNode }>) =>
  screensFor('everybody', { load }).load.screen;

const { MENU, HOME, SEARCH, NOTIFICATION, PROFILE } = tabBarIndexes;

/**
 * The order here is the order in the bar, because filtering keeps it and `TabBar` draws the tabs
 * as they come.
 */
const tabs: Tab[] = [
  {
    index: MENU,
    label: 'Menu',
    iconName: 'fin-services',
    title: 'Menu',
    trackingName: 'MenuNavigator',
    screen: file(() => import('@/base/menu/MenuNavigator')),
  },
  { index: HOME, label: 'Início', iconName: 'ui-home', title: 'Home', trackingName: 'Home', screen: HomeScreen },
  {
    index: SEARCH,
    label: 'Busca',
    iconName: 'ui-search',
    title: 'Busca',
    // A getter, because the list is built once but the answer of `hasSearchScreen` is needed at
    // the time of reading. Copying the tab with a spread would fix the name at that moment.
    get trackingName() {
      return hasSearchScreen() ? 'SearchScreen' : 'MenuVoiceAssistant';
    },
    screen: file(() => import('@/base/menu/SearchTab')),
    shownWhen: mustShowSearchTab,
  },
  {
    index: NOTIFICATION,
    label: 'Notificações',
    iconName: 'ui-notification',
    title: 'Notificações',
    trackingName: 'Notification',
    screen: file(() => import('@/base/messages/centre/NotificationTab')),
  },
  {
    index: PROFILE,
    label: 'Perfil',
    iconName: 'ui-user',
    title: 'Meu Perfil',
    trackingName: 'Profile',
    screen: file(() => import('@/base/profile/ProfileScreen')),
  },
];

/** The tabs that the current customer has. */
export const generateRoutes = () => tabs.filter(({ shownWhen }) => shownWhen?.() !== false);
