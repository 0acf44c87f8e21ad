import { BUNDLES, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { KovNavigation, type Route, routeTo } from '@/core/navigation';

/** Closes the module of a product, or the bundle if there is nothing below. */
export function closeInsuranceFlow(): void {
  if (!KovNavigation.moduleClose()) KovBundleNavigation.closeBundle();
}

/** Returns to the insurance centre from any product. Other bundles close first. */
export function backToCentral(activeTab: string): void {
  const params = { activeTab };
  if (KovApplicationContext.isCurrentBundle(BUNDLES.SEGUROS)) KovNavigation.reset(0, [routeTo('InsuranceCentral', params)]);
  else KovBundleNavigation.closeBundle(() => KovBundleNavigation.openBundle(BUNDLES.SEGUROS, 'InsuranceCentral', { params }));
}

/** Opens the insurance centre above a sale. */
export function showCentral(activeTab: string): void {
  const params = { activeTab };
  if (KovApplicationContext.isCurrentBundle(BUNDLES.SEGUROS)) KovNavigation.navigation?.push('InsuranceCentral', params);
  else KovBundleNavigation.openBundle(BUNDLES.SEGUROS, 'InsuranceCentral', { params });
}

/** Returns from a request to its policy, and opens the screens in `above` on top of it. */
export function backToPolicy(activeTab: string, proposalId: number, above: Route[] = []): void {
  const routes = [
    routeTo('InsuranceCentral', { activeTab }),
    routeTo('InsurancePolicyScreen', { proposalId, product: activeTab }),
    ...above,
  ];
  KovNavigation.reset(routes.length - 1, routes);
}
