import { NavigationContext } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { memo, type ReactElement, type ReactNode, useMemo, useState } from 'react';
import { Easing } from 'react-native';
import { type RunningBundle, runningBundles, type Scene, type Scenes, type WantedScreen } from '@/core/bundles';
import { wantsLessMotion } from '@/core/device';
import { intercept, type StackRules } from './intercept';
import { screenNavigation } from './navigator';
import { ScreenNet } from './ScreenNet';
import { SLIDING_TIME } from './slide-props';

const Stack = createStackNavigator<Record<string, any>>();

const slide = { animation: 'timing', config: { duration: SLIDING_TIME, easing: Easing.out(Easing.cubic) } } as const;

/** Screens draw their own header and slide in from the right, unless their parameter `animated` is false. */
const screenOptions = ({ route }: { route: { params?: any } }): StackNavigationOptions => ({
  headerShown: false,
  animation: route.params?.animated === false || wantsLessMotion() ? 'none' : 'slide_from_right',
  transitionSpec: { open: slide, close: slide },
});

interface Props extends Pick<StackRules, 'doElsewhere'> {
  bundle: RunningBundle;
  scenes: Scenes;
  /** Without a name it is the first of the scenes. */
  start: Partial<WantedScreen>;
  layout?: (parts: { navigation: any; children: ReactNode }) => ReactElement;
}

/** A stack of screens with the rules that hold for all of them. */
export function KovStackNavigator({ bundle, scenes, start, layout, doElsewhere }: Props) {
  const [router] = useState(() => intercept({ bundle: bundle.name, startParams: start.params, doElsewhere }));
  return (
    <Stack.Navigator initialRouteName={start.name} screenOptions={screenOptions} layout={layout} UNSTABLE_router={router as any}>
      {Object.entries(scenes).map(([name, scene]) => (
        <Stack.Screen key={name} name={name}>
          {({ navigation, route }) => <Screen bundle={bundle} scene={scene} navigation={navigation} route={route} />}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}

interface ScreenProps {
  bundle: RunningBundle;
  scene: Scene;
  navigation: any;
  route: { name: string; params?: object };
}

const Screen = memo(({ bundle, scene, navigation, route }: ScreenProps) => {
  const own = useMemo(() => screenNavigation(navigation, bundle), [navigation, bundle]);
  const mayLeave = own.canGoBack() || bundle !== runningBundles()[0];
  return (
    <NavigationContext.Provider value={own as any}>
      <ScreenNet screen={route.name} onBack={mayLeave ? own.goBack : undefined}>
        <scene.screen navigation={own} route={route} />
      </ScreenNet>
    </NavigationContext.Provider>
  );
});
