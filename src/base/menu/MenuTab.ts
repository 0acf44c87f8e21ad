import { createContext } from 'react';
import type { TabScreenProps } from '@/base/tabs';

/** The properties of the tab, for the screens inside it. */
export const MenuTab = createContext({} as TabScreenProps);
