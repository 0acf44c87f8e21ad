import { useEffect } from 'react';
import { FeatureFlag } from '@/core/features';
import { KovMarket } from '@/core/shell';

/** Opens the phone's own form for a rating, which decides how often somebody is asked. */
export function KovAppRating({ feature }: { feature: string }) {
  useEffect(() => {
    if (FeatureFlag.isFeatureEnabled(feature)) KovMarket.openMarketReview();
  }, []);
  return null;
}
