import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';

/** Leaves a product's module; where nothing of the bundle lies below it, the bundle. */
export function closeInsuranceFlow(): void {
  if (!KovNavigation.moduleClose()) KovBundleNavigation.closeBundle();
}

/** From a product's module, however that was reached: only the central is left of the bundle. */
export function backToCentral(activeTab: string): void {
  KovNavigation.reset(0, [{ name: 'InsuranceCentral', params: { activeTab } }]);
}
