import { useEffect } from 'react';
import type { Scene } from '@/core/bundles';
import type { FlowProps } from './flow';

/**
 * A module's screens can't be opened from outside the bundle. A screen with this can: it gives way to the module, unless
 * `mayEnter` refuses.
 */
export function useModuleEntry(
  module: string,
  { navigation, route }: FlowProps,
  mayEnter?: () => boolean,
  screen?: string,
): null {
  // biome-ignore lint/correctness/useExhaustiveDependencies: who may enter is asked once
  useEffect(() => {
    // The stack takes orders only once it has put up its first screen.
    const timer = setTimeout(() => {
      if (!mayEnter || mayEnter()) navigation.replace(module, { screen, params: route.params, animated: false });
    });
    return () => clearTimeout(timer);
  }, [module, navigation, route.params]);
  return null;
}

/**
 * The screen through which everybody may enter the module, on its first screen or on another one. `load` brings the code of
 * that one ahead.
 */
export const moduleEntry = (module: string, load?: Scene['load'], moduleScreen?: string): Scene => ({
  screen: (props: FlowProps) => useModuleEntry(module, props, undefined, moduleScreen),
  load,
  module,
  moduleScreen,
});
