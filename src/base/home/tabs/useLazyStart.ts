import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { LazyRequestController } from '../widgets/lazy';

const MODE = 'HomeLazyMode';

/** How long a shortcut or link may take to open its screen above the home. */
const OPENS_WITHIN = 2000;

/** If another screen opens above the home right after the login, the home only loads when the customer returns to it. */
export function useLazyStart(isLazy: boolean, navigation: Navigation & { isFocused?(): boolean }) {
  useState(() => LazyRequestController.setLazyMode(MODE, isLazy)); // must happen before the widgets start to load
  useEffect(() => {
    const load = () => LazyRequestController.setLazyMode(MODE, false);
    let stop = () => {};
    const timer = setTimeout(() => {
      if (navigation.isFocused?.() !== false) load();
      else stop = navigation.addListener('focus', load);
    }, OPENS_WITHIN);
    return () => {
      clearTimeout(timer);
      stop();
      load();
    };
  }, [navigation]);
}
