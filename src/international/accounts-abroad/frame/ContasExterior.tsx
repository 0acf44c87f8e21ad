import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';

export const ABROAD_MODULE = 'AccountsAbroad';

/** Gives way to the home, whose name counts only inside the module. */
export function ContasExterior({ navigation }: { navigation: Navigation }) {
  useEffect(() => {
    // The stack takes orders only once it has put up its first screen.
    const timer = setTimeout(() => navigation.replace(ABROAD_MODULE, { screen: 'Home', animated: false }));
    return () => clearTimeout(timer);
  }, [navigation]);
  return null;
}
