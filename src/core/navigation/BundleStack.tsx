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
  type Bundle,
  closeBundles,
  findBundle,
  moduleOfScreen,
  type RunningBundle,
  runningBundles,
  type Scenes,
  type WantedScreen,
} from '@/core/bundles';
import { reportActivity } from '@/core/ports';
import { type Navigation, unchecked } from '@/core/records';
import { openElsewhere } from './elsewhere';
import { KovStackNavigator } from './KovStackNavigator';
import { registerNavigator } from './modules';
import { topLevelNavigation } from './navigator';
import { type StackProps, useStart } from './start';

/** Opening one of these screens closes all other bundles. */
const HOME_SCREENS = ['LoginContainer', 'HomeTabContainer'];

const noLinks = { options: undefined };
const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#F4F7F6' } };

let known: { base?: Bundle; scenes: Scenes } = { scenes: {} };

/**
 * Every bundle can show the base bundle's screens, such as the login. Joining hundreds of screens takes a moment, so it is done
 * once.
 */
function baseScenes(): Scenes {
  const base = findBundle(BASE_BUNDLE);
  if (known.base !== base) known = { base, scenes: { ...base?.scenes, ...base?.shared } };
  return known.scenes;
}

/** All screens that the bundle can show, its own first. The base bundle only has its own, so the first stack starts without copies. */
function tableOf(own: Scenes, moduleName: string): { scenes: Scenes; names: string[] } {
  if (moduleName === BASE_BUNDLE) return { scenes: own, names: Object.keys(own) };
  const bases = baseScenes();
  const others = Object.keys(bases).filter((name) => !Object.hasOwn(own, name));
  return { scenes: Object.setPrototypeOf({ ...own }, bases), names: [...Object.keys(own), ...others] };
}

export function BundleStack({ scenes: own, ...props }: StackProps) {
  const { bundle, moduleName } = props;
  const container = useRef<NavigationContainerRef<any>>(null);
  const { scenes, names } = useMemo(() => tableOf(own, moduleName), [own, moduleName]);
  const [navigator] = useState(() => topLevelNavigation(container, bundle, names));
  bundle.navigation ??= navigator; // already here, because screens use it while they are first drawn
  useLayoutEffect(() => registerNavigator(bundle, navigator, moduleName), [bundle, navigator, moduleName]);
  const start = useStart({ ...props, scenes, names });
  const reportScreen = () => reportActivity({ kind: 'screen', name: container.current?.getCurrentRoute()?.name });

  // The platform's usual container would also handle the back key, and set the page's title to the screen's name.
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
            names={names}
            start={start}
            declaresWhenOpened
            doElsewhere={(action) =>
              doInBase(action, bundle, (screen) => !(screen in own || findBundle(BASE_BUNDLE)?.shared?.[screen]))
            }
          />
        </BaseNavigationContainer>
      </LinkingContext.Provider>
    </LocaleDirContext.Provider>
  );
}

/** Handles what the bundle's own stack can't: entering a module, or leaving the bundle. */
function leaveStack({ type, payload }: NavigationAction, bundle: RunningBundle, navigator: Navigation) {
  const { name, params } = (payload ?? {}) as WantedScreen;
  const manifest = findBundle(bundle.name);
  const module = name && manifest && moduleOfScreen(manifest, name);
  if (module && bundle.navigation === navigator) unchecked(navigator).navigate(module, { screen: name, params });
  else if (name) openElsewhere(name, params);
  // A stack inside an overlay must not close the bundle.
  else if (type === 'GO_BACK' && bundle.navigation === navigator) closeBundles((running) => running === bundle);
}

/** Home and login are never shown inside another bundle. If the screen is already open in the base bundle, we go back to it. */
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
