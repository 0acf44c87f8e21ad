import { type ReactNode, useEffect, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import {
  BASE_BUNDLE,
  BundleManager,
  environment,
  loadAppVersion,
  type RunningBundle,
  runningBundles,
  useRunningBundles,
} from '@/core/bundles';
import { DeviceFrame, followReturns } from '@/core/device';
import { whenIdle } from '@/core/events';
import { addActivityListener, kit, reportActivity } from '@/core/ports';
import { renewSoon } from '@/core/query';
import { onNewDay } from '@/core/user';
import { pressBack } from './backKey';
import { BundleContext } from './KovNavigationManager';
import { Layer } from './Layer';
import { SwipeBack } from './SwipeBack';

interface Props {
  /** The bundle to start with. */
  bundle?: string;
  /** Parameters that the phone passes at the start. */
  [start: string]: unknown;
}

/** The whole visible application: the running bundles on top of each other, and the kit's overlays above them. */
export function BundleStage({ bundle: bottom = BASE_BUNDLE, rootTag, ...start }: Props) {
  useState(() => runningBundles().length || BundleManager.openBundle(bottom, start));
  const running = useRunningBundles();
  const front = running.at(-1);
  const [arrived, setArrived] = useState<RunningBundle>();
  const [drawn, setDrawn] = useState(running);
  const opened = running.filter((bundle) => !drawn.includes(bundle));
  if (opened.length) setDrawn([...drawn, ...opened]);

  // The kit registers itself before anything is drawn, so it is available here.
  const { KovTheme } = kit();
  return (
    <DeviceFrame>
      <KovTheme>
        <Phone />
        <UnderOverlays front={front}>
          {drawn.map((bundle, index) => (
            <Layer
              key={bundle.id}
              bundle={bundle}
              isBottom={index === 0}
              isOpen={running.includes(bundle)}
              inFront={bundle === front}
              isCovered={bundle !== front && arrived === front}
              onArrived={() => setArrived(bundle)}
              onLeft={() => setDrawn((layers) => layers.filter((layer) => layer !== bundle))}
            />
          ))}
        </UnderOverlays>
      </KovTheme>
    </DeviceFrame>
  );
}

/** A component of its own, so that showing a loader or an alert doesn't redraw all stacks. */
function UnderOverlays({ front, children }: { front?: RunningBundle; children: ReactNode }) {
  const [isCovered, setCovered] = useState(false);
  const { OverlayHost } = kit();
  return (
    <View style={styles.stage} onStartShouldSetResponderCapture={noticePress}>
      <SwipeBack>
        {/* Otherwise Android's screen reader would go on reading the screens under an open alert. */}
        <View style={styles.stage} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}>
          {children}
        </View>
      </SwipeBack>
      <BundleContext.Provider value={front}>
        <OverlayHost onCover={setCovered} />
      </BundleContext.Provider>
    </View>
  );
}

function noticePress() {
  reportActivity({ kind: 'press' });
  return false;
}

/** Listens to the phone's events. It must be drawn first: the last listener gets the back key first, and overlays must win. */
function Phone() {
  useEffect(() => {
    const backKey = BackHandler.addEventListener('hardwareBackPress', pressBack);
    // Other bundles are only needed after the login, so updating them must not slow the login down.
    const login = addActivityListener(({ kind }) => {
      if (kind !== 'login') return;
      const manager = new BundleManager();
      manager.clearAppCatalog();
      whenIdle(() => manager.init().catch(() => {}));
    });
    // The customer may have paid in another app in the meantime.
    const returning = followReturns(renewSoon);
    // What was for tomorrow has been debited since.
    const stopDays = onNewDay(renewSoon);
    loadAppVersion().catch(() => {});
    void environment();
    return () => {
      backKey.remove();
      returning.remove();
      stopDays();
      login();
    };
  }, []);
  return null;
}

const styles = StyleSheet.create({ stage: { flex: 1, overflow: 'hidden' } });
