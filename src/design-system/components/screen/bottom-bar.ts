import { createContext, useContext, useId, useLayoutEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { create } from 'zustand';

/** The bars at the bottom of all open screens, such as footers and tabs. Those of the newest screen are the last ones. */
const useBars = create<{ bar: string; screen: string; height: number }[]>(() => []);

/** The screen to which the bars inside belong. */
export const BarsOf = createContext('');

/** For a bar at the bottom of a screen. With its `onLayout`, short messages appear above it. */
export function useBottomBar() {
  const bar = useId();
  const screen = useContext(BarsOf) || bar;
  useLayoutEffect(() => {
    useBars.setState((bars) => [...bars, { bar, screen, height: 0 }], true);
    return () => useBars.setState((bars) => bars.filter((each) => each.bar !== bar), true);
  }, [bar, screen]);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    useBars.setState((bars) => bars.map((each) => (each.bar === bar ? { ...each, height: layout.height } : each)), true);
  return { screen, onLayout };
}

/** How much all bars of the current screen take together. */
export const useBottomBarHeight = () =>
  useBars((bars) => bars.reduce((sum, { screen, height }) => sum + (screen === bars.at(-1)?.screen ? height : 0), 0));
