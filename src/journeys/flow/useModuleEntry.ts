import { useEffect } from 'react';
import type { FlowProps } from './flow';

/**
 * A module's screens can't be opened from outside the bundle. A screen with this can: it gives way to the module, unless
 * `mayEnter` refuses.
 */
export function useModuleEntry(module: string, { navigation, route }: FlowProps, mayEnter?: () => boolean): null {
  // biome-ignore lint/correctness/useExhaustiveDependencies: who may enter is asked once
  useEffect(() => {
    // The stack takes orders only once it has put up its first screen.
    const timer = setTimeout(() => {
      if (!mayEnter || mayEnter()) navigation.replace(module, { params: route.params, animated: false });
    });
    return () => clearTimeout(timer);
  }, [module, navigation, route.params]);
  return null;
}
