import { lazy, Suspense } from 'react';
import { AppRegistry } from 'react-native';
import { DynamicRoutes } from '@/core/bundles/DynamicRoutes';
import { type Bundle, bundleRoutes, registerBundle } from '@/core/bundles/registry';
import { ErrorHandler } from '@/core/errors';

// The phone runs the base bundle's root. All that is drawn loads with it, so that a manifest stays small.
const Stage = lazy(async () => ({ default: (await import('@/core/navigation')).BundleStage }));

/** The one call of a bundle's entry file. */
export function defineBundle(bundle: Bundle): void {
  registerBundle(bundle);
  const routes = DynamicRoutes._createRouteMapFromSingleFile(bundleRoutes(bundle.name), bundle.name);
  DynamicRoutes.routes = DynamicRoutes.joinMultipleRouteMaps([DynamicRoutes.routes, routes]);
  AppRegistry.registerComponent(bundle.name, () => (start) => (
    <Suspense fallback={null}>
      <Stage {...start} bundle={bundle.name} />
    </Suspense>
  ));
  ErrorHandler.init(AppRegistry.getAppKeys()[0]);
}
