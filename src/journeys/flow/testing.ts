import { configure, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeAll, beforeEach, expect, vi } from 'vitest';
import { KovNavigation, type Navigation, unchecked } from '@/core/navigation';
import { layOutAtOnce } from '../testing';

/** For test files that navigate between real screens on a `BundleStage`. `today` sets the time at which each test begins. */
export function prepareStage(today?: Date) {
  layOutAtOnce();
  configure({ asyncUtilTimeout: 20_000 });
  vi.setConfig({ testTimeout: 90_000 });
  // The stage has animations and timers of its own, which would cause warnings about `act`.
  beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

  beforeEach(makeEveryPressCount);
  beforeEach(() => {
    if (!today) return;
    vi.useFakeTimers({ toFake: ['Date'], now: today, shouldAdvanceTime: true });
    return () => void vi.useRealTimers();
  });
}

/**
 * The app ignores presses in quick succession, so three seconds pass before each press. They don't pass whenever somebody looks at
 * the clock: React looks at it all the time, and would take a break after every component.
 */
function makeEveryPressCount() {
  const clock = performance; // a test may replace the global one
  const now = clock.now;
  let skipped = 0;
  const skip = () => {
    skipped += 3000;
  };
  clock.now = () => now.call(clock) + skipped;
  for (const press of ['click', 'keydown']) window.addEventListener(press, skip, true);
  return () => {
    clock.now = now;
    for (const press of ['click', 'keydown']) window.removeEventListener(press, skip, true);
  };
}

// Covered screens stay in the document, so the last match is the visible one.
export const see = (text: string | RegExp) => screen.findAllByText(text);
export const press = async (text: string | RegExp) => fireEvent.click((await see(text)).at(-1) as HTMLElement);
export const field = async (label: string | RegExp) => (await screen.findAllByLabelText(label)).at(-1) as HTMLElement;
/** For icons and other elements without a text. */
export const pressLabel = async (label: string | RegExp) => fireEvent.click(await field(label));
export const type = async (label: string | RegExp, value: string) => fireEvent.change(await field(label), { target: { value } });

/** Opens a screen on top, as a link would: its parameters aren't checked. */
export const pushScreen = (name: string, params?: object) => unchecked(KovNavigation.navigation as Navigation).push(name, params);

export const routes = () => KovNavigation.navigation?.getState().routes ?? [];
/** The names of the open screens. The visible one is the last. */
export const stack = () => routes().map(({ name }) => name);
export const screenNow = () => stack().at(-1);
export const seeStack = (...names: string[]) => waitFor(() => expect(stack()).toEqual(names));
export const seeScreen = (name: string) => waitFor(() => expect(screenNow()).toBe(name));
