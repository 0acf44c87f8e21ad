/*
 * Shows one gallery page at a time inside a phone-sized frame, next to the list of pages. The page
 * name comes from the address, is turned into a lazily loaded component and is drawn by `Phone`,
 * together with the host for overlays. Choosing a page in the list changes the hash, which renders
 * the gallery again through the `hashchange` subscription. The width is kept as state here and
 * passed to both the list and the frame.
 */
import { type ComponentType, lazy, Suspense, useState, useSyncExternalStore } from 'react';
import { ScrollView, View } from 'react-native';
import { OverlayHost } from '../overlay';
import { changeTheme, useTokens } from '../theme';
import { Index } from './Index';
import { pages } from './pages';

/**
 * Lazy components by page name, kept outside of React. Calling `lazy` again on each render would
 * give a new component type each time, so the page would load again and lose its state.
 */
const drawn = new Map<string, ComponentType>();

/**
 * Returns undefined for a name that isn't in `pages`; `Phone` then draws an empty screen.
 */
function pageOf(name: string) {
  const page = pages.find((each) => each.name === name);
  if (page && !drawn.has(name)) drawn.set(name, lazy(page.load));
  return drawn.get(name);
}

/**
 * Defined at module level so that it stays the same function between renders. Otherwise
 * `useSyncExternalStore` would subscribe again after each render.
 */
function subscribe(listener: () => void) {
  window.addEventListener('hashchange', listener);
  return () => window.removeEventListener('hashchange', listener);
}

/** The hash names the page, as in "#Button". With "?page" the page is shown without the list, in the full width of the window. */
export function Gallery() {
  // Without a hash this is "", which matches no entry of the list.
  const name = useSyncExternalStore(subscribe, () => window.location.hash.slice(1));
  // The query is read once, since changing it in the address bar loads the whole document again.
  const [alone] = useState(() => new URLSearchParams(window.location.search));
  const [width, setWidth] = useState(390);
  const isAlone = alone.has('page');
  // `useState` is used here only for its initializer, which runs while the component mounts,
  // before `Phone` reads the tokens. An effect would run after the first drawing, in the wrong
  // theme.
  useState(() => changeTheme(alone.get('theme') ?? undefined));

  // `||` also skips empty texts: "?page" without a value falls back to the hash, and without a
  // hash to the first page.
  const phone = <Phone name={alone.get('page') || name || pages[0]?.name} />;
  if (isAlone) return <View style={wholeWindow}>{phone}</View>;
  return (
    <View style={[wholeWindow, { flexDirection: 'row', backgroundColor: '#DCE5E4' }]}>
      <Index current={name} width={width} onWidth={setWidth} />
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 }}>
        <View style={{ width, flex: 1, maxHeight: 844, borderRadius: 28, overflow: 'hidden' }}>{phone}</View>
      </View>
    </View>
  );
}

/**
 * The cast is needed because React Native's style types don't know `fixed`, which browsers do.
 */
const wholeWindow = { position: 'fixed', top: 0, right: 0, bottom: 0, left: 0 } as object;

/**
 * The page has its name as `key`, so switching pages starts with fresh state. While a page loads,
 * `Suspense` shows nothing, but the background and the overlay host are already there.
 */
function Phone({ name }: { name: string }) {
  const tokens = useTokens();
  const Page = pageOf(name);
  return (
    <View style={{ flex: 1, backgroundColor: tokens.ColorBackgroundDefault }}>
      <ScrollView style={{ flex: 1 }} contentContainerStyle={{ padding: 16, flexGrow: 1 }}>
        <Suspense>{Page && <Page key={name} />}</Suspense>
      </ScrollView>
      <OverlayHost />
    </View>
  );
}
