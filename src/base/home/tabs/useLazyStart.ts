import { useEffect, useState } from 'react';
import { LazyRequestController } from '@/core/events';
import type { Navigation } from '@/core/navigation';

const MODE = 'HomeLazyMode';

/** By then whatever the customer wanted first has opened over the home. */
const OPENS_WITHIN = 2000;

/** A home that lies behind something else loads when the customer comes back to it. */
export function useLazyStart(isLazy: boolean, navigation: Navigation & { isFocused?(): boolean }) {
  useState(() => LazyRequestController.setLazyMode(MODE, isLazy)); // before the widgets ask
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
