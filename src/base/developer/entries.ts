import { isDeveloperBuild, isProductionNow } from '@/core/bundles';
import { inPilot } from '@/core/features';
import { screenRecord } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';

/** For the list in the profile. */
export const developerEntry: Entry = {
  id: 'localhost',
  label: 'Usar servidor local',
  iconName: 'beaker-science',
  visibleWhen: isDeveloperBuild,
  target: screenRecord('LocalBundleConfig'),
};

/** For the settings. It is also there in production, for customers who test new versions. */
export const bundleVersionsEntry: Entry = {
  id: 'bundle-versions',
  label: 'Versões dos módulos',
  visibleWhen: () => !isProductionNow() || inPilot('DOWNLOAD_BUNDLES'),
  target: screenRecord('BundleVersions'),
};
