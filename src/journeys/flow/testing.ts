import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, vi } from 'vitest';
import { DynamicRoutes } from '@/core/bundles';
import { KovNavigation, type Navigation, pressBack, unchecked } from '@/core/navigation';
import { closeOverlay, openLayers } from '@/design-system/overlay/stack';
import { layOutAtOnce } from '../testing';
import { isOutOfReach, isOutOfSight } from './testing-reach';

/** For test files that navigate between real screens on a `BundleStage`. `today` sets the time at which each test begins. */
export function prepareStage(today?: Date) {
  layOutAtOnce();

  beforeEach(() => {
    // What the last test left open would cover the screens of the next one.
    for (const { entry } of openLayers()) closeOverlay(entry.id);
    // Many tests have screens of other bundles in the base bundle. The warning about that would cover the screens.
    vi.spyOn(DynamicRoutes, 'showRouteConflictErrorIfNonProd').mockResolvedValue();
  });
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

/** For the test's report, with the page's content. */
const failure = (message: string) => Object.assign(new Error(message), { name: 'TestingLibraryElementError' });

/** Waits until the customer sees this text. Returns all elements that have it. */
export const see = (text: string | RegExp) =>
  waitFor(() => {
    const seen = screen.getAllByText(text).filter((element) => !isOutOfSight(element));
    if (seen.length > 0) return seen;
    throw failure(`Nobody can see ${text}, because it's only on a covered screen`);
  });

/** Waits until the customer can reach such an element, which must be enabled if `isPressed`. Of several, this is the last one. */
async function reach(find: () => HTMLElement[], isPressed = false): Promise<HTMLElement> {
  function inReach() {
    const found = find().findLast((element) => !isOutOfReach(element));
    if (isPressed && found?.closest('[aria-disabled="true"]')) throw failure('Nobody can press this, because it stays disabled');
    if (found) return found;
    const overlays = screen.queryAllByTestId('MODAL_CONTENT_VIEW_TEST_ID').map(({ textContent }) => `"${textContent}"`);
    throw failure(`Nobody can reach this, because it's covered by ${overlays.join(' and ') || 'another screen'}`);
  }
  // The screen may change between the end of the waiting and the press.
  for (;;) {
    const found = await waitFor(inReach);
    if (found.isConnected && !isOutOfReach(found)) return found;
  }
}

export const field = (label: string | RegExp) => reach(() => screen.getAllByLabelText(label));
export const press = async (text: string | RegExp) => fireEvent.click(await reach(() => screen.getAllByText(text), true));
/** Confirms a password that has been typed, whatever the button says. */
export const pressEnter = async (label: string | RegExp = /^Senha /) => fireEvent.keyDown(await field(label), { key: 'Enter' });
/** For icons and other elements without a text. */
export const pressLabel = async (label: string | RegExp) =>
  fireEvent.click(await reach(() => screen.getAllByLabelText(label), true));
export const type = async (label: string | RegExp, value: string) => fireEvent.change(await field(label), { target: { value } });

/** Opens a screen on top, as a link would: its parameters aren't checked. */
export const pushScreen = (name: string, params?: object) => unchecked(KovNavigation.navigation as Navigation).push(name, params);

export const routes = () => KovNavigation.navigation?.getState().routes ?? [];
/** The names of the open screens. The visible one is the last. */
export const stack = () => routes().map(({ name }) => name);
export const screenNow = () => stack().at(-1);
export const seeStack = (...names: string[]) => waitFor(() => expect(stack()).toEqual(names));
export const seeScreen = (name: string) => waitFor(() => expect(screenNow()).toBe(name));

/** Goes back with the phone's key, until this screen is in front. */
export async function goBackTo(name: string) {
  for (let before = screenNow(); before !== name; before = screenNow()) {
    pressBack();
    await waitFor(() => expect(screenNow()).not.toBe(before));
  }
}
