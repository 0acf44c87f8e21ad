import { useEffect } from 'react';
import type { FlowProps } from '@/journeys/flow/flow';
import type { AuthorizationGate } from './gates';

/** A module's screens can't be opened from outside the bundle. A screen with this can: it gives way to the module, once past the gate. */
export function useSaleEntry(module: string, { navigation, route }: FlowProps, gate?: AuthorizationGate): null {
  useEffect(() => {
    // The stack takes orders only once it has put up its first screen.
    const timer = setTimeout(() => {
      if (gate && !gate().isUserFinancialTransactionAuthorized) return;
      navigation.replace(module, { params: route.params, animated: false });
    });
    return () => clearTimeout(timer);
  }, [module, navigation, route.params, gate]);
  return null;
}
