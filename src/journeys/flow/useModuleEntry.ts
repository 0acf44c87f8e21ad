import { useEffect } from 'react';
import type { Scene } from '@/core/bundles';
import { unchecked } from '@/core/navigation';
import type { FlowProps } from './flow';

/**
 * The screens inside a module can't be opened from other bundles. A screen that uses this hook can be: it replaces itself by the
 * module, as soon as there is one.
 */
export function useModuleEntry(module: string | false, { navigation, route: { params } }: FlowProps, screen?: string): null {
  useEffect(() => {
    if (!module) return undefined;
    // The stack accepts actions only after it has mounted its first screen.
    const timer = setTimeout(() => unchecked(navigation).replace(module, { screen, params, animated: false }));
    return () => clearTimeout(timer);
  }, [module, screen, navigation, params]);
  return null;
}

/**
 * A screen that other bundles can open in order to enter the module. It starts at `scene`, and needs what that one needs.
 * `moduleScreen` is its name, unless it is the module's first one.
 */
export const moduleEntry = <Props>(module: string, scene: Scene<Props>, moduleScreen?: string): Scene<Props> => ({
  screen: (props: any) => useModuleEntry(module, props, moduleScreen),
  load: scene.load,
  needs: scene.needs,
  module,
  moduleScreen,
});
