import { lazy, Suspense } from 'react';
import { AppRegistry } from 'react-native';
import type { Bundle } from '@/core/bundles/registry';
import { addBundle } from '@/core/bundles/routes';
import { ErrorHandler } from '@/core/errors';

// Loaded lazily, so that a bundle's entry file stays small. Only the base bundle's root is ever drawn by the phone.
const Stage = lazy(async () => ({ default: (await import('@/core/navigation/BundleStage')).BundleStage }));

/** Called by every bundle's entry file, which also exports the result: its type contains the bundle's screens. */
export function defineBundle<const Known extends Bundle>(bundle: Known): Known {
  addBundle(bundle);
  AppRegistry.registerComponent(bundle.appName ?? bundle.name, () => (start) => (
    <Suspense fallback={null}>
      <Stage {...start} bundle={bundle.name} />
    </Suspense>
  ));
  ErrorHandler.init(AppRegistry.getAppKeys()[0]);
  return bundle;
}
