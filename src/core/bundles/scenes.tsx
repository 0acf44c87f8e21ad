import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export interface Scene {
  screen: ComponentType<any>;
  id?: string;
  name?: string;
  description?: string;
}
export type Scenes = Record<string, Scene>;

type ScreenFile = () => Promise<{ default: ComponentType<any> }>;

/** A table of screens, each a file with a default export that loads when the screen is first opened. */
export function screens<Name extends string>(files: Record<Name, ScreenFile>): Record<Name, Scene> {
  const scenes = Object.entries<ScreenFile>(files).map(([name, file]) => [name, { screen: loadedWhenOpened(file) }]);
  return Object.fromEntries(scenes);
}

function loadedWhenOpened(file: ScreenFile): ComponentType<any> {
  let Screen: ComponentType<any>;
  const prepare = () => {
    Screen = lazy(() =>
      file().catch((error) => {
        prepare(); // React keeps a failure: the next try needs a new component
        throw error;
      }),
    );
  };
  prepare();
  return (props) => (
    <Suspense fallback={<ScreenLoading />}>
      <Screen {...props} />
    </Suspense>
  );
}

const LOADING_SHOWS_AFTER = 300;

/** The shape of a screen to come. Most are there before it shows. */
function ScreenLoading() {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), LOADING_SHOWS_AFTER);
    return () => clearTimeout(timer);
  }, []);
  if (!shown) return null;
  return (
    <View style={styles.page} role="progressbar" accessibilityLabel="Carregando">
      <View style={[styles.shape, styles.title]} />
      <View style={[styles.shape, styles.card]} />
      <View style={[styles.shape, styles.card]} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16, paddingTop: 88, gap: 12 },
  shape: { backgroundColor: '#E3E9E8', borderRadius: 20 },
  title: { width: '60%', height: 32, borderRadius: 14, marginBottom: 12 },
  card: { height: 120 },
});
