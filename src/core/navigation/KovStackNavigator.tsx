import { NavigationContext } from '@react-navigation/native';
import { memo, type ReactElement, type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { createStore, useStore } from 'zustand';
import { AnalyticsCentral } from '@/core/analytics';
import { type RunningBundle, runningBundles, type Scene, type Scenes, type WantedScreen } from '@/core/bundles';
import { AccessibilityUtil } from '@/core/device';
import { forgetPress, takePressedView } from '@/core/ports';
import { renewSoon, SightContext } from '@/core/query';
import type { AlwaysAllowed, Navigation } from '@/core/records';
import { openingOf } from './anew';
import { intercept, type StackRules } from './intercept';
import { screenNavigation } from './navigator';
import { ScreenNet } from './ScreenNet';
import { Stack, screenOptions } from './Stack';
import { SLIDING_TIME } from './slide-props';

interface NavigatorProps extends Pick<StackRules, 'doElsewhere'> {
  bundle: RunningBundle;
  scenes: Scenes;
  /** By default the names of all scenes. */
  names?: string[];
  start: WantedScreen;
  /**
   * Declares each screen only when it is opened. A bundle can show hundreds of screens, and declaring all of them would slow down
   * its start.
   */
  declaresWhenOpened?: boolean;
  layout?: (parts: { navigation: any; children: ReactNode }) => ReactElement;
}

/** Draws a stack, and applies the navigation rules that hold for every screen. */
export function KovStackNavigator({
  bundle,
  scenes,
  names = Object.keys(scenes),
  start,
  declaresWhenOpened,
  layout,
  doElsewhere,
}: NavigatorProps) {
  const [{ router, declared }] = useState(() => {
    // A store rather than React state, because it has to change in the same drawing as the stack.
    const declared = createStore(() => (declaresWhenOpened ? [start.name] : names));
    return {
      declared,
      router: intercept({ bundle: bundle.name, screens: names, declared, startParams: start.params, doElsewhere }),
    };
  });
  const known = useStore(declared);
  return (
    <Stack.Navigator initialRouteName={start.name} screenOptions={screenOptions} layout={layout} UNSTABLE_router={router as any}>
      {known.map((name) => (
        <Stack.Screen key={name} name={name}>
          {({ navigation, route }) => <Screen bundle={bundle} scene={scenes[name]} navigation={navigation} route={route} />}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}

interface Props {
  bundle: RunningBundle;
  scene: Scene;
  navigation: any;
  route: { name: string; params?: AlwaysAllowed };
}

const NO_PARAMS = {};

const Screen = memo(({ bundle, scene, navigation, route }: Props) => {
  const own = useMemo(() => screenNavigation(navigation, bundle), [navigation, bundle]);
  const ownRoute = useMemo(() => (route.params ? route : { ...route, params: NO_PARAMS }), [route]);
  const mayLeave = own.canGoBack() || bundle !== runningBundles()[0];
  useEffect(() => own.addListener('focus', renewSoon), [own]);
  useReturn(own);
  useReportedView(route);
  return (
    <NavigationContext.Provider value={own as any}>
      <SightContext.Provider value={own.isFocused}>
        <ScreenNet screen={route.name} onBack={mayLeave ? own.goBack : undefined}>
          <scene.screen key={openingOf(route.params)} navigation={own} route={ownRoute} />
        </ScreenNet>
      </SightContext.Provider>
    </NavigationContext.Provider>
  );
});

/**
 * After the customer has come back, a phone's screen reader goes on with the element that they had pressed, and the same press counts
 * again at once. Not as soon as the screen is left, because then the second tap of a double tap may still reach the button and open
 * the next screen twice.
 */
function useReturn(navigation: Pick<Navigation, 'addListener'>) {
  const left = useRef<{ pressed: unknown }>(undefined);
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        left.current = { pressed: takePressedView() };
      }),
    [navigation],
  );
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (!left.current) return;
        forgetPress();
        if (AccessibilityUtil.isScreenReaderEnabled()) AccessibilityUtil.focusOnView(left.current.pressed, SLIDING_TIME * 2);
      }),
    [navigation],
  );
}

/** Analysts tell apart the same screen for different products by the prefix, for example "cdc2997/LoanDetails". */
function useReportedView({ name, params }: Props['route']) {
  const prefix = params?.trackingOptions?.eventPrefix;
  useEffect(() => {
    if (prefix) AnalyticsCentral.getInstance().sendPiwikNavigation(`${prefix}/${name}`);
  }, [prefix, name]);
}
