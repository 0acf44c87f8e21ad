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
          onUnhandledAction={(action) => leaveStack(bundle, action)}
        >
          <KovStackNavigator
            bundle={bundle}
            scenes={scenes}
            start={start}
            goElsewhere={(screen) => !(screen.name in own) && returnToBase(bundle, screen)}
          />
        </BaseNavigationContainer>
      </LinkingContext.Provider>
    </LocaleDirContext.Provider>
  );
}

/** What none of the bundle's stacks can do leads out of the bundle. */
function leaveStack(bundle: RunningBundle, { type, payload }: NavigationAction) {
  const { name, params } = (payload ?? {}) as WantedScreen;
  if (name) openElsewhere(name, params);
  else if (type === 'GO_BACK') closeBundles((running) => running === bundle);
}

/** A screen that is open in the base bundle, such as the home, is gone back to. */
function returnToBase(from: RunningBundle, { name, params }: WantedScreen): boolean {
  const [base] = runningBundles();
  if (base === from || !base.navigation?.getState().routes.some((route) => route.name === name)) return false;
  closeBundles(() => true);
  base.navigation.navigate(name, params);
  return true;
}
