import { createContext } from 'react';
import type { TabScreenProps } from '@/base/tabs';

/** What the home gives to the tab in which the menu's screens lie. */
export const MenuTab = createContext({} as TabScreenProps);
