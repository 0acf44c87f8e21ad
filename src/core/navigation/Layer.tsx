import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, useWindowDimensions } from 'react-native';
import { type Bundle, findBundle, type RunningBundle, type Scenes } from '@/core/bundles';
import { wantsLessMotion } from '@/core/device';
import { BundleContext, KovNavigationManager } from './KovNavigationManager';
import { covered, useReach } from './reach';

interface Props {
  bundle: RunningBundle;
  inFront: boolean;
  /** Nothing of it can be seen. */
  isCovered: boolean;
  /** Closed layers slide out before they go. */
  isOpen: boolean;
  isBottom: boolean;
  onArrived: () => void;
  onLeft: () => void;
}

/** One running bundle on the stage. */
export function Layer({ bundle, inFront, isCovered, isOpen, isBottom, onArrived, onLeft }: Props) {
  const { width } = useWindowDimensions();
  const isStill = () => isBottom || wantsLessMotion() || (bundle.params as any)?.animated === false;
  const [away] = useState(() => new Animated.Value(isStill() ? 0 : 1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when it opens and when it closes
  useEffect(() => {
    const motion = { duration: isStill() ? 0 : 200, easing: Easing.out(Easing.cubic), useNativeDriver: Platform.OS !== 'web' };
    Animated.timing(away, { ...motion, toValue: isOpen ? 0 : 1 }).start(isOpen ? onArrived : onLeft);
  }, [isOpen]);

  const manifest = findBundle(bundle.name) as Bundle;
  const { frame: Frame = Plain } = manifest;
  const scenes = useMemo(() => ({ ...manifest.scenes, ...moduleScreens(manifest.modules), ...manifest.shared }), [manifest]);
  return (
    <Animated.View
      {...useReach(inFront)}
      style={[StyleSheet.absoluteFill, isCovered && covered, { transform: [{ translateX: Animated.multiply(away, width) }] }]}
    >
      <BundleContext.Provider value={bundle}>
        <Frame>
          <KovNavigationManager
            scenes={scenes}
            moduleName={bundle.name}
            screen={bundle.screen}
            params={bundle.params}
            bundleRootView
          />
        </Frame>
      </BundleContext.Provider>
    </Animated.View>
  );
}

const Plain = ({ children }: { children: ReactNode }) => children;

/** Each module of a bundle is a screen of it that holds a stack of its own. */
function moduleScreens(modules: Bundle['modules'] = {}): Scenes {
  const screens = Object.entries(modules).map(([name, scenes]) => {
    const screen = ({ route: { params } }: { route: { params?: { screen?: string; params?: object } } }) => (
      <KovNavigationManager scenes={scenes} moduleName={name} screen={params?.screen} params={params?.params} />
    );
    return [name, { screen }];
  });
  return Object.fromEntries(screens);
}
