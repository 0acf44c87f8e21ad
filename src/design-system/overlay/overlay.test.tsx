/*
 * Runs the overlay stack and its host together in a simulated page and checks what the customer
 * would notice: which overlays are left, where the focus is, and who gets the back key. Tests open
 * and close entries through the stack, and the host redraws. Closing is in two steps: an entry
 * counts as closed at once, but stays drawn until `finishMotion` runs the callbacks that the
 * mocked `animate` has collected. The stack lives in its module and outlasts a test, so it has to
 * be emptied after each one.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { BackHandler, Keyboard, Pressable, Text } from 'react-native';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { closeOverlay, isOverlayOpen, type OverlayEntry, OverlayHost, openOverlay, untilUncovered } from '.';

/** Overlays stay in their closing animation until this is called. */
let finishMotion = () => {};
// Use the phone's version, which animates with `animate`.
vi.mock('./Appear', () => import('./Appear.tsx' as string));
// Each call wraps the earlier ones, and the chain is never reset. Running it again is harmless,
// because a layer's key is never reused and removing a missing key changes nothing.
vi.mock('../motion', () => ({
  animate: (_value: unknown, _toValue: number, then?: () => void) => {
    const before = finishMotion;
    finishMotion = () => {
      before();
      then?.();
    };
  },
}));

/** The back handler of the screen below, which only runs if no overlay handles the key. */
const screenBack = vi.fn(() => true);
const back = () => act(() => void fireEvent.keyDown(document.body, { key: 'Escape' }));
/**
 * Without an id in `entry`, the overlay is called "a" but its text is empty, so tests that search
 * for the text pass the id.
 */
const open = (entry: Partial<OverlayEntry>) => act(() => openOverlay({ id: 'a', content: <Text>{entry.id}</Text>, ...entry }));
/**
 * Closing overlays don't count, even while they are still drawn. The letters are in alphabetical
 * order, not in the order of the stack.
 */
const opened = () => ['a', 'b', 'c'].filter(isOverlayOpen).join('');

beforeEach(() => {
  // This has to be registered before any overlay opens, so that the host's listener is newer and
  // is asked first.
  BackHandler.addEventListener('hardwareBackPress', screenBack);
  render(
    <>
      <Pressable testID="opener" onPress={() => openOverlay({ id: 'a', content: <Pressable testID="inside" /> })} />
      <OverlayHost />
    </>,
  );
});

afterEach(() => {
  act(() => ['a', 'b', 'c'].forEach(closeOverlay));
  // This needs its own `act`: the effects that hand over the closing callbacks have only run once
  // the previous one has ended.
  act(() => finishMotion());
  cleanup();
  screenBack.mockClear();
});

it('shrinks to a point in whole pixels, because phones misread others', () => {
  open({ zoomsOutTo: { x: 10.5, y: 20.25 } });
  expect(screen.getByTestId('MODAL_CONTENT_VIEW_TEST_ID').style.transformOrigin).toBe('11px 20px');
});

describe('back key', () => {
  // Each row gives the options of "b", which lies on top of "a", then the ids that stay open and
  // the number of calls that reach the screen. An entry without `onBack` still uses up the key, so
  // both stay open. With "pass", the search goes on to "a", which closes and leaves "b".
  it.each<[string, Partial<OverlayEntry>, string, number]>([
    ['closes the top one', { onBack: 'close' }, 'a', 0],
    ["is ignored if the entry doesn't handle it", {}, 'ab', 0],
    ['calls the handler of the top one', { onBack: () => closeOverlay('a') }, 'b', 0],
    ['skips a toast and closes what is below', { onBack: 'pass' }, 'b', 0],
  ])('%s', (_, top, left, heardByScreen) => {
    open({ id: 'a', onBack: 'close' });
    open({ id: 'b', ...top });
    back();
    expect(opened()).toBe(left);
    expect(screenBack).toHaveBeenCalledTimes(heardByScreen);
  });

  it('only reaches the screen if nothing is open, and not through a second, accidental press', () => {
    open({ id: 'a', onBack: 'close' });
    open({ id: 'b', onBack: 'close' });
    back();
    // "b" is still the top layer while it closes, so it absorbs this press and "a" stays open.
    back();
    expect(opened()).toBe('a');
    act(() => finishMotion());
    expect(screen.queryByText('b')).toBeNull();
    back();
    act(() => finishMotion());
    expect(screen.queryByText('a')).toBeNull();
    expect(screenBack).not.toHaveBeenCalled();
    // With no layers left, the host has removed its listener, so the screen's own handler is
    // asked.
    back();
    expect(screenBack).toHaveBeenCalledTimes(1);
  });
});

/**
 * The host calls this as a hook in the component that draws the entry, so a new count redraws that
 * content.
 */
function useCount() {
  const [count, setCount] = useState(1);
  return { states: { count }, setStates: { setCount } };
}

describe('an entry', () => {
  it('reports opening and closing once, and can be opened again during its closing animation', () => {
    const told = { onOpen: vi.fn(), onClosed: vi.fn() };
    open({ id: 'a', ...told });
    open({ id: 'a', ...told, content: <Text>new</Text> });
    expect(screen.getByText('new')).toBeTruthy();
    act(() => closeOverlay('a'));
    act(() => closeOverlay('a'));
    expect([told.onOpen, told.onClosed].map((each) => each.mock.calls.length)).toEqual([1, 1]);
    // The closing layer isn't reused. A second one with the same id and a new key is added, so the
    // end of the old animation can't remove it.
    open({ id: 'a' });
    expect(opened()).toBe('a');
  });

  it('renders its content from its own state', () => {
    open({
      id: 'a',
      useStateHandler: useCount,
      content: ({ states, setStates }) => (
        <Text onPress={() => setStates.setCount(states.count + 1)}>{`${states.count} vez`}</Text>
      ),
    });
    act(() => screen.getByText('1 vez').click());
    expect(screen.getByText('2 vez')).toBeTruthy();
  });

  it('only closes when the customer taps outside if it allows that', () => {
    open({ id: 'a', onBackdrop: 'close' });
    open({ id: 'b' });
    // The backdrops come in the order of the stack, lowest first.
    const [besideA, besideB] = screen.getAllByTestId('MODAL_CHILDREN_BACKDROP_TEST_ID');
    act(() => besideB.click());
    expect(opened()).toBe('ab');
    act(() => besideA.click());
    expect(opened()).toBe('b');
  });
});

it('what the phone opens waits until the customer has closed the last message', async () => {
  const opened = vi.fn();
  open({ id: 'a' });
  // Closing "a" only ends the first wait. A pause follows, then the stack is checked again, so an
  // overlay that is open by then prolongs the wait.
  const waiting = untilUncovered().then(opened);
  act(() => closeOverlay('a'));
  open({ id: 'b' });
  await new Promise((next) => setTimeout(next, 100));
  expect(opened).not.toHaveBeenCalled();
  act(() => closeOverlay('b'));
  // This resolves only after `opened` has run, so the test would time out if the wait never ended.
  await waiting;
});

describe('focus', () => {
  const opener = () => screen.getByTestId('opener');

  it('moves into the overlay, stays there, and returns to what opened it', () => {
    const announcements = document.body.appendChild(document.createElement('div'));
    announcements.setAttribute('role', 'status');
    // `click()` alone doesn't move the focus, and the stack remembers whatever has it at the
    // moment of opening.
    opener().focus();
    act(() => opener().click());
    const content = screen.getByTestId('inside').parentElement;
    // There is no dialog role inside, so the content view itself gets the focus and not the button
    // in it.
    expect(document.activeElement).toBe(content);
    expect(opener().inert).toBe(true);
    expect(announcements.inert).toBeFalsy();

    act(() => closeOverlay('a'));
    expect(opener().inert).toBe(false);
    expect(document.activeElement).toBe(opener());
  });

  it('stays on the screen if a toast appears', () => {
    opener().focus();
    open({ id: 'b', backdrop: 'none' });
    expect(document.activeElement).toBe(opener());
    expect(opener().inert).toBeFalsy();
  });
});

it.each<[string, Partial<OverlayEntry>, number]>([
  ['closes for a sheet', { position: 'bottom' }, 1],
  ['stays open under a toast', { position: 'bottom', backdrop: 'none' }, 0],
  ['stays open under a loader', { keepsKeyboard: true }, 0],
])("the phone's keyboard %s", (_, entry, times) => {
  const dismiss = vi.spyOn(Keyboard, 'dismiss');
  open(entry);
  // An id that is already open only gets its entry replaced, before the keyboard is considered. So
  // the sheet's count is 1, not 2.
  open(entry); // new content for the same sheet, in which the customer may be typing
  expect(dismiss).toHaveBeenCalledTimes(times);
  dismiss.mockRestore();
});

// Both errors occur below the entry's own `OverlayNet`, since content functions are called inside
// a component there. It closes "b" by its id, which also calls `onClosed`.
it.each<[string, Partial<OverlayEntry>]>([
  ['contains an object instead of a text', { content: <Text>{{ html: 'Oferta' } as any}</Text> }],
  ['fails in its own function', { content: () => JSON.parse('<') }],
])('closes an entry that %s, but not the screen or the other entries', (_, entry) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const onClosed = vi.fn();
  open({ id: 'a' });
  open({ id: 'b', onClosed, ...entry });
  expect([opened(), onClosed.mock.calls.length]).toEqual(['a', 1]);
  expect(screen.getByTestId('opener')).toBeTruthy();
  expect(screen.getByText('a')).toBeTruthy();
});
