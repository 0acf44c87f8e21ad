import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';

export const ABROAD_MODULE = 'AccountsAbroad';

export type HomeParams = {
  /** The customer comes from the home that customers in Brazil have, and goes back there. */ isVisit?: boolean;
};

/** Replaces itself with the module's home screen, whose name can only be used within the module. */
export function ContasExterior({ navigation, route: { params } }: ScreenProps<HomeParams>) {
  useEffect(() => {
    // Wait, because navigation only works once the stack has shown its first screen.
    const timer = setTimeout(() => navigation.replace(ABROAD_MODULE, { screen: 'Home', params, animated: false }));
    return () => clearTimeout(timer);
  }, [navigation, params]);
  return null;
}
