import { useEffect } from 'react';
import type { Scene } from '@/core/bundles';
import { unchecked } from '@/core/navigation';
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
      if (!mayEnter || mayEnter()) unchecked(navigation).replace(module, { screen, params: route.params, animated: false });
    });
    return () => clearTimeout(timer);
  }, [module, navigation, route.params]);
  return null;
}

/**
 * A screen that other bundles can open in order to enter the module. It starts at `scene`, and needs what that one needs.
 * `moduleScreen` is its name, unless it is the module's first one.
 */
export const moduleEntry = <Props>(module: string, scene: Scene<Props>, moduleScreen?: string): Scene<Props> => ({
  screen: (props: any) => useModuleEntry(module, props, undefined, moduleScreen),
  load: scene.load,
  needs: scene.needs,
  module,
  moduleScreen,
});
