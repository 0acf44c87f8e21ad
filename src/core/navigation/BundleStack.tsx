import {
  BaseNavigationContainer,
  DefaultTheme,
  LinkingContext,
  LocaleDirContext,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native';
import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import {
  BASE_BUNDLE,
  closeBundles,
  findBundle,
  HOME_SCREENS,
  moduleOfScreen,
  type RunningBundle,
  runningBundles,
  type WantedScreen,
} from '@/core/bundles';
import { reportActivity } from '@/core/ports';
import type { Navigation } from '@/core/records';
import { openElsewhere } from './elsewhere';
import { KovStackNavigator } from './KovStackNavigator';
import { registerNavigator } from './modules';
import { topLevelNavigation } from './navigator';
import { type StackProps, useStart } from './start';

const noLinks = { options: undefined };
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#F4F7F6' } };

/** A bundle's own stack of screens. */
export function BundleStack({ scenes: own, ...props }: StackProps) {
  const { bundle, moduleName } = props;
  const container = useRef<NavigationContainerRef<any>>(null);

  // Login, device release and the like are screens of the base bundle that every bundle can show.
  const { scenes: bases, shared } = findBundle(BASE_BUNDLE) ?? {};
  const scenes = useMemo(() => ({ ...own, ...bases, ...shared, ...own }), [own, bases, shared]);
  const [navigator] = useState(() => topLevelNavigation(container, bundle, Object.keys(scenes)));
  bundle.navigation ??= navigator; // screens use it while they are first drawn
  useLayoutEffect(() => registerNavigator(bundle, navigator, moduleName), [bundle, navigator, moduleName]);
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
            declaresWhenOpened
            doElsewhere={(action) => doInBase(action, bundle, (screen) => !(screen in own || shared?.[screen]))}
          />
        </BaseNavigationContainer>
      </LinkingContext.Provider>
    </LocaleDirContext.Provider>
  );
}

/** What none of the bundle's stacks can do leads into one of its modules, or out of the bundle. */
function leaveStack({ type, payload }: NavigationAction, bundle: RunningBundle, navigator: Navigation) {
  const { name, params } = (payload ?? {}) as WantedScreen;
  const manifest = findBundle(bundle.name);
  const module = name && manifest && moduleOfScreen(manifest, name);
  if (module && bundle.navigation === navigator) navigator.navigate(module, { screen: name, params });
  else if (name) openElsewhere(name, params);
  // A stack that lies in an overlay isn't the bundle's own.
  else if (type === 'GO_BACK' && bundle.navigation === navigator) closeBundles((running) => running === bundle);
}

/** The home and the login are never shown inside another bundle, and what is open in the base bundle is gone back to. */
function doInBase({ type, payload }: NavigationAction, from: RunningBundle, isBases: (screen: string) => boolean): boolean {
  const [base] = runningBundles();
  if (base === from || !base.navigation) return false;
  const { name, routes = [{ name }] } = (payload ?? {}) as { name?: string; routes?: { name?: string }[] };
  const wanted = routes.flatMap(({ name }) => (name && isBases(name) ? [name] : []));
  const open = type === 'NAVIGATE' ? base.navigation.getState().routes.map((route) => route.name) : [];
  if (!wanted.some((screen) => HOME_SCREENS.includes(screen) || open.includes(screen))) return false;
  closeBundles(() => true);
  base.navigation.dispatch({ type, payload });
  return true;
}
