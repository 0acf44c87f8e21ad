import { BUNDLES, KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';

/** Leaves a product's module; where nothing of the bundle lies below it, the bundle. */
export function closeInsuranceFlow(): void {
  if (!KovNavigation.moduleClose()) KovBundleNavigation.closeBundle();
}

/** From a product, however that was reached. In the insurance bundle only the central is left; another bundle gives way to it. */
export function backToCentral(activeTab: string): void {
  const params = { activeTab };
  if (KovApplicationContext.isCurrentBundle(BUNDLES.SEGUROS)) KovNavigation.reset(0, [{ name: 'InsuranceCentral', params }]);
  else KovBundleNavigation.closeBundle(() => KovBundleNavigation.openBundle(BUNDLES.SEGUROS, 'InsuranceCentral', { params }));
}

/** From what was asked under a policy, to that policy and the screens `above` it. */
export function backToPolicy(activeTab: string, proposalId: number, above: { name: string; params?: object }[] = []): void {
  const routes = [
    { name: 'InsuranceCentral', params: { activeTab } },
    { name: 'InsurancePolicyScreen', params: { proposalId } },
    ...above,
  ];
  KovNavigation.reset(routes.length - 1, routes);
}
