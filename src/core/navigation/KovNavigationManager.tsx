import { NavigationContainerRefContext } from '@react-navigation/native';
import { createContext, type ReactElement, useContext, useEffect, useState } from 'react';
import { frontBundle, KovBundleNavigation, type RunningBundle, runBundle } from '@/core/bundles';
import { kit } from '@/core/ports';
import { KovSessionController } from '@/core/user';
import { BundleStack } from './BundleStack';
import { ModuleStack } from './ModuleStack';
import type { StackProps } from './start';

/** The bundle that the current component belongs to. */
export const BundleContext = createContext<RunningBundle | undefined>(undefined);

interface Props extends Omit<StackProps, 'bundle'> {
  /** Set on the first screen of the whole bundle. */
  bundleRootView?: boolean;
  onStopTrace?: () => void;
  [more: string]: unknown;
}

/** A stack of screens: the bundle's own or, when it is used inside a screen, a module's. */
export function KovNavigationManager({ scenes, moduleName, screen, params, bundleRootView, onStopTrace }: Props): ReactElement {
  const isModule = useContext(NavigationContainerRefContext) !== undefined;
  const layer = useContext(BundleContext);
  const [bundle] = useState(() => layer ?? frontBundle() ?? runBundle({ name: moduleName }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the stack is first drawn
  useEffect(() => {
    if (typeof onStopTrace === 'function') onStopTrace();
    if (bundleRootView) KovBundleNavigation.onFinishLoad();
    return KovSessionController.addSubscription(KovSessionController.registerUserActivity);
  }, []);

  const Stack = isModule ? ModuleStack : BundleStack;
  const { OverlayHost } = kit();
  return (
    <>
      <Stack bundle={bundle} scenes={scenes} moduleName={moduleName} screen={screen} params={params} />
      {!layer && !isModule && <OverlayHost />}
    </>
  );
}
