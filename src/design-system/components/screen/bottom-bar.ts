import { useId, useLayoutEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { create } from 'zustand';

/** The heights of the open screens' footers. The newest screen is the last one, and covers the others. */
const useBars = create<{ screen: string; height: number }[]>(() => []);

/** For a screen's footer. Returns its `onLayout`. */
export function useBottomBar() {
  const screen = useId();
  useLayoutEffect(() => {
    useBars.setState((bars) => [...bars, { screen, height: 0 }], true);
    return () => useBars.setState((bars) => bars.filter((bar) => bar.screen !== screen), true);
  }, [screen]);
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    useBars.setState((bars) => bars.map((bar) => (bar.screen === screen ? { screen, height: layout.height } : bar)), true);
}

/** How much of the current screen its footer takes, with the phone's own bar below. */
export const useBottomBarHeight = () => useBars((bars) => bars.at(-1)?.height ?? 0);
