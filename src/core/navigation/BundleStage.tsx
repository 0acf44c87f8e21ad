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
import { DeviceFrame } from '@/core/device';
import { whenIdle } from '@/core/events';
import { addActivityListener, kit, reportActivity } from '@/core/ports';
import { pressBack } from './backKey';
import { BundleContext } from './KovNavigationManager';
import { Layer } from './Layer';

interface Props {
  /** The bundle at the bottom. */
  bundle?: string;
  /** What the phone starts it with. */
  [start: string]: unknown;
}

/** All that the customer sees: the running bundles, one above the other, and what the kit lays over them. */
export function BundleStage({ bundle: bottom = BASE_BUNDLE, rootTag, ...start }: Props) {
  useState(() => runningBundles().length || BundleManager.openBundle(bottom, start));
  const running = useRunningBundles();
  const front = running.at(-1);
  const [arrived, setArrived] = useState<RunningBundle>();
  const [drawn, setDrawn] = useState(running);
  const opened = running.filter((bundle) => !drawn.includes(bundle));
  if (opened.length) setDrawn([...drawn, ...opened]);

  // The kit has registered itself before anything is drawn.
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

/** Apart from the stage, so that a loader or an alert that comes and goes doesn't draw all stacks anew. */
function UnderOverlays({ front, children }: { front?: RunningBundle; children: ReactNode }) {
  const [isCovered, setCovered] = useState(false);
  const { OverlayHost } = kit();
  return (
    <View style={styles.stage} onStartShouldSetResponderCapture={noticePress}>
      {/* Android's screen reader would else go on reading under an open alert. */}
      <View style={styles.stage} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}>
        {children}
      </View>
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

/** What the stage hears from the phone. Drawn first, so that overlays ask for the back key after it and get it before. */
function Phone() {
  useEffect(() => {
    const backKey = BackHandler.addEventListener('hardwareBackPress', pressBack);
    // Nobody opens other bundles before the login, so they don't slow it down.
    const login = addActivityListener(({ kind }) => {
      if (kind !== 'login') return;
      const manager = new BundleManager();
      manager.clearAppCatalog();
      whenIdle(() => manager.init().catch(() => {}));
    });
    loadAppVersion().catch(() => {});
    void environment();
    return () => {
      backKey.remove();
      login();
    };
  }, []);
  return null;
}

const styles = StyleSheet.create({ stage: { flex: 1, overflow: 'hidden' } });
