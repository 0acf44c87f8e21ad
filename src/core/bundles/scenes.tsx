import { type ComponentType, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore, useStore } from 'zustand';

export interface Scene {
  screen: ComponentType<any>;
  /** Brings the screen's code ahead of its first opening. */
  load?(): Promise<void>;
  /** The module that this screen gives way to. A bundle that is opened here starts there at once. */
  module?: string;
  /** Where it starts there. Absent: on the module's first screen. */
  moduleScreen?: string;
  id?: string;
  name?: string;
  description?: string;
}
export type Scenes = Record<string, Scene>;

interface ScreenCode {
  default: ComponentType<any>;
  /** Asks the bank for what the screen shows first. What comes soon is drawn with the screen, not after it. */
  askAhead?(props: any): Promise<unknown> | undefined;
}
type ScreenFile = () => Promise<ScreenCode>;

/** A table of screens, each a file with a default export that loads when the screen is first opened. */
export function screens<Name extends string>(files: Record<Name, ScreenFile>): Record<Name, Scene> {
  const scenes = Object.entries<ScreenFile>(files).map(([name, file]) => [name, loadedWhenOpened(file)]);
  return Object.fromEntries(scenes);
}

/** Several tables as one. Spreading them would let a second screen of a name silently take the place of the first. */
export function joinScreens(...tables: Scenes[]): Scenes {
  const joined: Scenes = {};
  for (const [name, scene] of tables.flatMap(Object.entries)) {
    if (name in joined) throw new Error(`Two screens are named ${name}. Rename one, or give it to a module.`);
    joined[name] = scene;
  }
  return joined;
}

/** A screen's code, once it has come. */
interface Code {
  Screen?: ComponentType<any>;
  askAhead?: ScreenCode['askAhead'];
  /** A first drawing is slow. It gets a task of its own, after that of its stack, so that no finger waits for both. */
  wasDrawn?: boolean;
  load(): Promise<void>;
}

function loadedWhenOpened(file: ScreenFile): Scene {
  const code: Code = {
    async load() {
      if (!code.Screen) ({ default: code.Screen, askAhead: code.askAhead } = await file());
    },
  };
  return { screen: (props) => <LateScreen code={code} props={props} />, load: code.load };
}

/** React's own `lazy` would hold a screen back for 300 ms, however soon its code is there. */
function LateScreen({ code, props }: { code: Code; props: object }) {
  // What a store changes is drawn with its effects at once. So the screen asks the bank before the browser lays it out.
  const [outcome] = useState(() =>
    createStore<{ Screen?: ComponentType<any>; error?: unknown }>(() => ({ Screen: code.wasDrawn ? code.Screen : undefined })),
  );
  const { Screen, error } = useStore(outcome);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with what the screen is opened with
  useLayoutEffect(() => {
    if (Screen) {
      code.wasDrawn = true;
      return;
    }
    code.load().then(
      () => {
        // Else whatever is urgent, such as the loader that leaves, would take the first drawing into its own task.
        const draw = () => setTimeout(() => outcome.setState({ Screen: code.Screen }));
        const asked = code.askAhead?.(props);
        if (asked)
          void Promise.race([asked, pause(WAITS_FOR_ANSWER)]).then(draw, draw); // the screen itself tells what failed
        else draw();
      },
      (error) => outcome.setState({ error }), // whoever opens the screen again loads again
    );
  }, [code, outcome, Screen]);
  if (error) throw error;
  return Screen ? <Screen {...props} /> : <ScreenLoading />;
}

const WAITS_FOR_ANSWER = 150;
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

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
