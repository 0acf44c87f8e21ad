import { useEffect } from 'react';
import type { FlowProps } from '@/journeys/flow/flow';

/** A module's screens can't be opened from outside the bundle. A screen with this can: it gives way to the module. */
export function useSaleEntry(module: string, { navigation, route }: FlowProps): null {
  useEffect(() => {
    // The stack takes orders only once it has put up its first screen.
    const timer = setTimeout(() => navigation.replace(module, { params: route.params, animated: false }));
    return () => clearTimeout(timer);
  }, [module, navigation, route.params]);
  return null;
}
