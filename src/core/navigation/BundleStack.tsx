import {
  BaseNavigationContainer,
  DefaultTheme,
  LinkingContext,
  LocaleDirContext,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native';
import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { BASE_BUNDLE, closeBundles, findBundle, type RunningBundle, runningBundles, type WantedScreen } from '@/core/bundles';
import { reportActivity } from '@/core/ports';
import { openElsewhere } from './elsewhere';
import { KovStackNavigator } from './KovStackNavigator';
import { registerNavigator } from './modules';
import { topLevelNavigation } from './navigator';
import type { Navigation } from './records';
import { type StackProps, useStart } from './start';

const noLinks = { options: undefined };
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#F4F7F6' } };

/** A bundle's own stack of screens. */
export function BundleStack({ scenes: own, ...props }: StackProps) {
  const { bundle, moduleName } = props;
  const container = useRef<NavigationContainerRef<any>>(null);
  const [navigator] = useState(() => topLevelNavigation(container, bundle));
  bundle.navigation ??= navigator; // screens use it while they are first drawn
  useLayoutEffect(() => registerNavigator(bundle, navigator, moduleName), [bundle, navigator, moduleName]);

  // Login, device release and the like are screens of the base bundle that every bundle can show.
  const scenes = useMemo(() => ({ ...own, ...findBundle(BASE_BUNDLE)?.scenes, ...own }), [own]);
  const start = useStart({ ...props, scenes });
  const reportScreen = () => reportActivity({ kind: 'screen', name: container.current?.getCurrentRoute()?.name });

  // The platform's fuller container would listen to the back key itself, and give the page the screen's name.
  return (
    <LocaleDirContext.Provider value="ltr">
      <LinkingContext.Provider value={noLinks}>
        <BaseNavigationContainer
          ref={container}
          theme={theme}
          onReady={() => {
            navigator.onReady();
            reportScreen();
          }}
          onStateChange={reportScreen}
          onUnhandledAction={(action) => leaveStack(action, bundle, navigator)}
        >
          <KovStackNavigator
            bundle={bundle}
            scenes={scenes}
            start={start}
            doElsewhere={(action) => doInBase(action, bundle, (screen) => !(screen.name in own))}
          />
        </BaseNavigationContainer>
      </LinkingContext.Provider>
    </LocaleDirContext.Provider>
  );
}

/** What none of the bundle's stacks can do leads out of the bundle. */
function leaveStack({ type, payload }: NavigationAction, bundle: RunningBundle, navigator: Navigation) {
  const { name, params } = (payload ?? {}) as WantedScreen;
  if (name) openElsewhere(name, params);
  // A stack that lies in an overlay isn't the bundle's own.
  else if (type === 'GO_BACK' && bundle.navigation === navigator) closeBundles((running) => running === bundle);
}

/**
 * What is open in the base bundle, such as the home, is gone back to.
 * And a stack that would hold nothing but that bundle's screens, as after a logout, begins there.
 */
function doInBase({ type, payload }: NavigationAction, from: RunningBundle, isBases: (screen: WantedScreen) => boolean): boolean {
  const [base] = runningBundles();
  if (base === from || !base.navigation) return false;
  const { name = '', routes = [] } = (payload ?? {}) as { name?: string; routes?: (WantedScreen & { key?: string })[] };
  const isOpenThere = () => base.navigation?.getState().routes.some((route) => route.name === name);
  const belongsThere =
    (type === 'NAVIGATE' && isBases({ name }) && isOpenThere()) ||
    (type === 'RESET' && routes.every((route) => isBases(route) && !route.key));
  if (!belongsThere) return false;
  closeBundles(() => true);
  base.navigation.dispatch({ type, payload });
  return true;
}
