import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore, useStore } from 'zustand';
import { bringAhead } from '@/core/ports';
import type { Need } from '@/core/records';
import { untilLoaded, useAfter } from '@/core/state';

/** `Props` are the properties of the screen, so that `navigate` can check its parameters. */
export interface Scene<Props = any> {
  screen: Component<Props>;
  /** Loads the screen's code before the screen is opened. */
  load?(): Promise<void>;
  /** Who can use it. Everything that leads to the screen asks for this (`rights.ts`). */
  needs?: readonly Need[];
  /** Set when this screen only leads into a module: a bundle that is opened here starts in that module. */
  module?: string;
  /** The screen on which that module starts. By default its first one. */
  moduleScreen?: string;
  id?: string;
  name?: string;
  description?: string;
}
export type Scenes = Record<string, Scene>;

/** The result must be `any`: to find out its type, TypeScript would need that of `navigate`, which is based on the tables. */
type Component<Props> = (props: Props) => any;

interface ScreenCode {
  default: Component<any>;
  /** Starts loading the data that the screen shows first. If the bank answers quickly, the screen appears with its data. */
  askAhead?(props: any): Promise<unknown> | undefined;
}
type ScreenFile = () => Promise<ScreenCode>;
type SceneOf<File> = File extends () => Promise<{ default: Component<infer Props> }> ? Scene<Props> : never;

type ScenesOf<Files> = { [Name in keyof Files]: SceneOf<Files[Name]> };

/**
 * Declares screens by name, and who can use them. Each is a file with a default export, and its code loads when the screen is first
 * opened. "everybody" includes people who haven't logged in.
 */
export function screensFor<Files extends Record<string, ScreenFile>>(
  needed: readonly [Need, ...Need[]] | 'everybody',
  files: Files,
): ScenesOf<Files> {
  const needs = needed === 'everybody' ? [] : needed;
  const feature = Object.values(files);
  const scenes = Object.entries(files).map(([name, file]) => [name, loadedWhenOpened(file, needs, feature)]);
  return Object.fromEntries(scenes);
}

type NamesIn<Tables> = Tables extends unknown ? keyof Tables : never;
/** Combines the screens of several tables, which are passed as a union. */
export type Joined<Tables> = { [Name in NamesIn<Tables>]: Tables extends Record<Name, infer Found> ? Found : never };

/** Joins several tables into one. Spreading them would silently drop one of two screens with the same name. */
export function joinScreens<Tables extends Scenes[]>(...tables: Tables): Joined<Tables[number]> {
  const joined: Scenes = {};
  for (const [name, scene] of tables.flatMap(Object.entries)) {
    if (name in joined) throw new Error(`Two screens are named ${name}. Rename one, or give it to a module.`);
    joined[name] = scene;
  }
  return joined as Joined<Tables[number]>;
}

interface Code {
  Screen?: Component<any>;
  askAhead?: ScreenCode['askAhead'];
  /**
   * The first drawing of a screen is slow. It gets a task of its own, separate from the stack's, so that touches are handled in
   * between.
   */
  wasDrawn?: boolean;
  /** All screens of the same table, until the first one opens. */
  feature: ScreenFile[];
  load(): Promise<void>;
}

function loadedWhenOpened(file: ScreenFile, needs: readonly Need[], feature: ScreenFile[]): Scene {
  const code: Code = {
    feature,
    async load() {
      if (!code.Screen) ({ default: code.Screen, askAhead: code.askAhead } = await file());
    },
  };
  return { screen: (props) => <LateScreen code={code} props={props} />, load: code.load, needs };
}

/** React's own `lazy` always waits 300 ms before it shows a screen, even if the code is there sooner. */
function LateScreen({ code, props }: { code: Code; props: object }) {
  // State in a store is drawn together with its effects, so the screen asks the bank before the browser computes its layout. With
  // `useState` it would ask later.
  const [outcome] = useState(() =>
    createStore<{ Screen?: Component<any>; error?: unknown }>(() => ({ Screen: code.wasDrawn ? code.Screen : undefined })),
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
        // Without the timeout, React would do the slow first drawing together with the next urgent update, such as hiding the
        // loader.
        const draw = () => setTimeout(() => outcome.setState({ Screen: code.Screen }));
        const asked = code.askAhead?.(props);
        if (asked)
          void Promise.race([asked, pause(WAITS_FOR_ANSWER)]).then(draw, draw); // if it failed, the screen shows the failure itself
        else draw();
      },
      (error) => outcome.setState({ error: Object.assign(error, { arrival: untilLoaded(code.load) }) }),
    );
  }, [code, outcome, Screen]);
  // A browser loads the whole feature, because an order's result has to be there even if the connection breaks off after the order.
  useEffect(() => void bringAhead(code.feature.splice(0)), [code]);
  if (error) throw error;
  return Screen ? <Screen {...props} /> : <ScreenLoading />;
}

const WAITS_FOR_ANSWER = 150;
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

const LOADING_SHOWS_AFTER = 300;

/** Placeholder for a screen whose code is loading. It appears only after a delay, because most screens are there sooner. */
function ScreenLoading() {
  if (!useAfter(LOADING_SHOWS_AFTER)) return null;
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
