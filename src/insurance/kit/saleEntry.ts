import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';

interface Props {
  navigation: Navigation;
  route: { params?: object };
}

/** A module's screens can't be opened from outside the bundle. This one can: it draws nothing, and gives way to the module. */
export const saleEntry = (module: string) =>
  function SaleEntry({ navigation, route }: Props) {
    useEffect(() => {
      // The stack takes orders only once it has put up its first screen.
      const timer = setTimeout(() => navigation.replace(module, { params: route.params, animated: false }));
      return () => clearTimeout(timer);
    }, [navigation, route.params]);
    return null;
  };
