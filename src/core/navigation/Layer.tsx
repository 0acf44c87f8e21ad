import { memo, type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Bundle, findBundle, type RunningBundle, type Scenes } from '@/core/bundles';
import { BundleContext, KovNavigationManager } from './KovNavigationManager';
import { covered, useReach } from './reach';
import { Slide } from './Slide';
import { SLIDING_TIME, slides } from './slide-props';

interface Props {
  bundle: RunningBundle;
  inFront: boolean;
  /** Fully hidden by the layers above it. */
  isCovered: boolean;
  /** False while a closed layer is sliding out. */
  isOpen: boolean;
  isBottom: boolean;
  onArrived: () => void;
  onLeft: () => void;
}

/** One running bundle, with its place among the others. */
export function Layer({ bundle, inFront, isCovered, isOpen, isBottom, onArrived, onLeft }: Props) {
  const isStill = isBottom || !slides(bundle.params);
  return (
    <View {...useReach(inFront, isOpen)} style={[StyleSheet.absoluteFill, isCovered && covered]}>
      <Slide isIn={isOpen} duration={isStill ? 0 : SLIDING_TIME} onRest={isOpen ? onArrived : onLeft}>
        <Screens bundle={bundle} />
      </Slide>
    </View>
  );
}

/** Memoised, so that opening or closing other bundles doesn't redraw it. */
const Screens = memo(function Screens({ bundle }: { bundle: RunningBundle }) {
  const manifest = findBundle(bundle.name) as Bundle;
  const { frame: Frame = Plain } = manifest;
  const scenes = useMemo(() => ({ ...manifest.scenes, ...moduleScreens(manifest.modules), ...manifest.shared }), [manifest]);
  return (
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
  );
});

const Plain = ({ children }: { children: ReactNode }) => children;

/** Turns each module into a screen that holds the module's stack. */
function moduleScreens(modules: Bundle['modules'] = {}): Scenes {
  const screens = Object.entries(modules).map(([name, scenes]) => {
    const screen = ({ route: { params } }: { route: { params?: { screen?: string; params?: object } } }) => (
      <KovNavigationManager scenes={scenes} moduleName={name} screen={params?.screen} params={params?.params} />
    );
    return [name, { screen }];
  });
  return Object.fromEntries(screens);
}
