import { DynamicRoutes } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';

/** Ends a stay among the passwords. Who came to become a customer goes on to choosing an account. */
export function closePasswordCentral(navigation: Navigation, opensAccount = false, params: object = {}): void {
  navigation.popToTop();
  if (opensAccount && Object.hasOwn(DynamicRoutes.routes, 'NewAccountChooseType'))
    navigation.push('NewAccountChooseType', params);
}
