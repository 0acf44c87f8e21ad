import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';

export const ABROAD_MODULE = 'AccountsAbroad';

/** Replaces itself with the module's home screen, whose name can only be used within the module. */
export function ContasExterior({ navigation }: { navigation: Navigation }) {
  useEffect(() => {
    // Wait, because navigation only works once the stack has shown its first screen.
    const timer = setTimeout(() => navigation.replace(ABROAD_MODULE, { screen: 'Home', animated: false }));
    return () => clearTimeout(timer);
  }, [navigation]);
  return null;
}
