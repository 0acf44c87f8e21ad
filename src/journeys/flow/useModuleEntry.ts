import { useEffect } from 'react';
import type { Scene } from '@/core/bundles';
import type { FlowProps } from './flow';

/**
 * The screens inside a module can't be opened from other bundles. A screen that uses this hook can be: it replaces itself by the
 * module, unless `mayEnter` returns false.
 */
export function useModuleEntry(
  module: string,
  { navigation, route }: FlowProps,
  mayEnter?: () => boolean,
  screen?: string,
): null {
  // biome-ignore lint/correctness/useExhaustiveDependencies: who may enter is asked once
  useEffect(() => {
    // The stack accepts actions only after it has mounted its first screen.
    const timer = setTimeout(() => {
      if (!mayEnter || mayEnter()) navigation.replace(module, { screen, params: route.params, animated: false });
    });
    return () => clearTimeout(timer);
  }, [module, navigation, route.params]);
  return null;
}

/**
 * A screen that other bundles can open in order to enter the module, by default at its first screen. `load` loads that screen's
 * code early.
 */
export const moduleEntry = (module: string, load?: Scene['load'], moduleScreen?: string): Scene => ({
  screen: (props: FlowProps) => useModuleEntry(module, props, undefined, moduleScreen),
  load,
  module,
  moduleScreen,
});
