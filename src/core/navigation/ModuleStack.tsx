import { NavigationContext, NavigationRouteContext, useRoute } from '@react-navigation/native';
import { type ReactNode, useContext, useLayoutEffect, useMemo, useState } from 'react';
import type { RunningBundle } from '@/core/bundles';
import { KovStackNavigator } from './KovStackNavigator';
import { leaveScreen, registerNavigator } from './modules';
import { moduleNavigation } from './navigator';
import { type StackProps, useStart } from './start';

/** A stack of screens inside one screen of another stack. */
export function ModuleStack(props: StackProps) {
  const start = useStart(props);
  const host = useContext(NavigationContext);
  const route = useRoute();
  // The library would read the stack's next screen from the host screen's parameters, but `useStart` has already decided where it
  // starts.
  const [seen] = useState(route.params);
  const laterRoute = useMemo(() => (route.params === seen ? { ...route, params: undefined } : route), [route, seen]);
  return (
    <NavigationRouteContext.Provider value={laterRoute}>
      <KovStackNavigator
        {...props}
        start={start}
        layout={({ navigation, children }) => (
          <Registered {...props} navigation={navigation} leave={() => leaveScreen(host, route.key)}>
            {children}
          </Registered>
        )}
      />
    </NavigationRouteContext.Provider>
  );
}

interface RegisteredProps {
  bundle: RunningBundle;
  moduleName: string;
  navigation: any;
  leave: () => boolean;
  children: ReactNode;
}

function Registered({ bundle, moduleName, navigation, leave, children }: RegisteredProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: `leave` does the same in every drawing
  useLayoutEffect(
    () => registerNavigator(bundle, moduleNavigation(navigation), moduleName, leave),
    [bundle, moduleName, navigation],
  );
  return children;
}
