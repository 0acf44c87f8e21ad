import { useEffect } from 'react';
import { FeatureFlag } from '@/core/features';
import { KovMarket } from '@/core/shell';

/** Opens the phone's own rating form. The phone decides how often it really appears. */
export function KovAppRating({ feature }: { feature: string }) {
  useEffect(() => {
    if (FeatureFlag.isFeatureEnabled(feature)) KovMarket.openMarketReview();
  }, []);
  return null;
}
