import { render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, vi } from 'vitest';
import { BASE_BUNDLE, type Scenes } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { prepareStage, pushScreen, stack } from '@/journeys/flow/testing';
import '@/ui-kit/register';

/** For test files that use the finance manager's screens. The date is 20 May 2026. */
export function prepareManager(scenes: Scenes) {
  defineBundle({ name: BASE_BUNDLE, scenes: { Start: { screen: () => null }, ...scenes } });
  prepareStage(new Date(2026, 4, 20, 15));
  beforeEach(() => KovUser.clear());
}

export async function enter(route: string, params = {}) {
  render(<BundleStage />);
  await waitFor(() => expect(stack()).toEqual(['Start']));
  pushScreen(route, { animated: false, ...params });
}

export const gone = (text: string | RegExp) => waitFor(() => expect(screen.queryAllByText(text)).toEqual([]));

/** Returns a function that lists what has since been sent to an operation. */
export function overhear(bank: { handle(letter: any): unknown }) {
  const { mock } = vi.spyOn(bank, 'handle');
  return ({ path }: { path: string }) =>
    mock.calls.filter(([{ url }]) => new URL(url).pathname === path).map(([{ text }]) => JSON.parse(text));
}
