import { configure, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeAll, beforeEach, expect, vi } from 'vitest';
import { KovNavigation } from '@/core/navigation';
import { layOutAtOnce } from '../testing';

/** For a test file that walks through whole screens on a `BundleStage`. With `today` each test begins at that moment. */
export function prepareStage(today?: Date) {
  layOutAtOnce();
  configure({ asyncUtilTimeout: 20_000 });
  vi.setConfig({ testTimeout: 90_000 });
  // The stage moves by itself here.
  beforeAll(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

  let time = performance.now();
  beforeEach(() => {
    vi.spyOn(performance, 'now').mockImplementation(() => (time += 3000)); // nobody presses in a hurry
    if (!today) return;
    vi.useFakeTimers({ toFake: ['Date'], now: today, shouldAdvanceTime: true });
    return () => void vi.useRealTimers();
  });
}

// Screens that lie below stay in the page: of several matches the last is the one in front.
export const see = (text: string | RegExp) => screen.findAllByText(text);
export const press = async (text: string | RegExp) => fireEvent.click((await see(text)).at(-1) as HTMLElement);
export const field = async (label: string | RegExp) => (await screen.findAllByLabelText(label)).at(-1) as HTMLElement;
export const type = async (label: string | RegExp, value: string) => fireEvent.change(await field(label), { target: { value } });

export const routes = () => KovNavigation.navigation?.getState().routes ?? [];
/** The names of the screens, the one in front last. */
export const stack = () => routes().map(({ name }) => name);
export const screenNow = () => stack().at(-1);
export const seeStack = (...names: string[]) => waitFor(() => expect(stack()).toEqual(names));
export const seeScreen = (name: string) => waitFor(() => expect(screenNow()).toBe(name));
