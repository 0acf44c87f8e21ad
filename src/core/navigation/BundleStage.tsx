import { useEffect, useState } from 'react';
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

  const [isCovered, setCovered] = useState(false);

  // The kit has registered itself before anything is drawn.
  const { KovTheme, OverlayHost } = kit();
  return (
    <DeviceFrame>
      <KovTheme>
        <Phone />
        <View style={styles.stage} onStartShouldSetResponderCapture={noticePress}>
          {/* Android's screen reader would else go on reading under an open alert. */}
          <View style={styles.stage} importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}>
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
          </View>
          <BundleContext.Provider value={front}>
            <OverlayHost onCover={setCovered} />
          </BundleContext.Provider>
        </View>
      </KovTheme>
    </DeviceFrame>
  );
}

function noticePress() {
  reportActivity({ kind: 'press' });
  return false;
}

const whenIdle: (task: () => void) => void = globalThis.requestIdleCallback ?? setTimeout;

/** What the stage hears from the phone. Drawn first, so that overlays ask for the back key after it and get it before. */
function Phone() {
  useEffect(() => {
    const backKey = BackHandler.addEventListener('hardwareBackPress', pressBack);
    // Nobody opens other bundles before the login, so they don't slow it down.
    const login = addActivityListener(({ kind }) => {
      if (kind === 'login') whenIdle(() => new BundleManager().init().catch(() => {}));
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
