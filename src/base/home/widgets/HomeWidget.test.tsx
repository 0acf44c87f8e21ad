/*
 * Draws a column of made-up widgets as the home does, and checks when each one loads, what it
 * shows and when it reports back. A load needs three things in turn: a layout that gives the
 * widget's top, a `seenUntil` beyond that top, and a lazy mode that is off. The last test calls
 * the lazy queue directly. That queue belongs to its module and outlives a test, so a test that
 * turns a mode on also has to end it.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { KovError } from '@/core/errors';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { forgetAnswers } from '@/core/query/testing';
import { layOutAtOnce } from '@/journeys/testing';
import { defineWidget } from '@/journeys/widget';
import { HomeWidget } from './HomeWidget';
import { LazyRequestController, lazyWrapper } from './lazy';

layOutAtOnce();
beforeEach(() => forgetAnswers());

/**
 * Neither data nor an error ever arrives, so an available widget with this load can't report that
 * it's done.
 */
const never = () => new Promise<string>(() => {});
const widget = (id: string, load?: () => Promise<string>, more = {}) =>
  defineWidget<string>({ id, title: id, load, view: ({ data }) => <Text>{data ?? 'drawn'}</Text>, ...more });

function home(widgets: ReturnType<typeof widget>[], seenUntil = 800) {
  const done: string[] = [];
  const draw = (seenUntil: number) =>
    widgets.map((each) => (
      <HomeWidget
        key={each.id}
        widget={each}
        navigation={{} as Navigation}
        seenUntil={seenUntil}
        onDone={() => done.push(each.id)}
      />
    ));
  const { rerender } = render(draw(seenUntil));
  // The keys stay the same, so each widget keeps its state while the scroll position changes.
  return { done, look: (seenUntil: number) => rerender(draw(seenUntil)) };
}

test("a widget that is slow or fails doesn't delay others; each reports once that it's ready", async () => {
  const broken = widget('broken', async () => 'x', {
    view: () => {
      throw new Error('no such field');
    },
  });
  const failing = () => vi.fn().mockRejectedValueOnce(new KovError('down')).mockResolvedValue('back again');
  const { done } = home([
    widget('slow', never),
    widget('failing', failing()),
    widget('failing too', failing()),
    widget('untitled', () => Promise.reject(new Error('down')), { title: undefined }),
    broken,
    widget('fine', async () => 'here'),
    widget('still', undefined),
    widget('absent', never, { available: () => false }),
    widget('empty', async () => 'x', { isEmpty: () => true }),
  ]);
  await screen.findByText('here');
  // Sorted, because the order of arrival doesn't matter. Only `slow` is missing. `broken` counts
  // too, as reporting depends on its data and not on its view.
  await waitFor(() =>
    expect(done.sort()).toEqual(['absent', 'broken', 'empty', 'failing', 'failing too', 'fine', 'still', 'untitled']),
  );
  expect(screen.queryByText('absent')).toBeNull();
  expect(screen.queryByText('empty')).toBeNull();
  expect(screen.getByText('slow')).toBeTruthy();

  // These belong to `failing`, `failing too` and `broken`. `untitled` failed as well, but without
  // a title it draws nothing.
  const retries = screen.getAllByText('Tentar de novo');
  expect(retries).toHaveLength(3);
  fireEvent.click(retries[0]);
  await waitFor(() => expect(screen.getAllByText('back again')).toHaveLength(2));
  // This makes `fine` load again. `useOnce` remembers the first report, so the list stays at
  // eight.
  EventBus.publish(`${LIRRA_CONSTANTS.LOAD_WIDGET_DATA}fine`);
  await waitFor(() => expect(done).toHaveLength(8));
});

test('a widget is loaded when it becomes visible, and waits while the home is covered', async () => {
  const load = vi.fn(async () => 'here');
  const soon = () => new Promise((pass) => setTimeout(pass, 50));
  const { look } = home([widget('first', load)], 0);
  await soon();
  // Has to come before the scroll: a widget that becomes visible while the mode is off loads at
  // once.
  LazyRequestController.setLazyMode('HomeLazyMode', true);
  look(800);
  await soon();
  expect(load).not.toHaveBeenCalled();
  LazyRequestController.setLazyMode('HomeLazyMode', false);
  await screen.findByText('here');
  expect(load).toHaveBeenCalledOnce();
});

test('lazy loads wait while their mode is on, and run once and in order when it ends', () => {
  const seen: string[] = [];
  LazyRequestController.setLazyMode('HomeLazyMode', true);
  lazyWrapper(() => seen.push('balance'), 'HomeLazyMode');
  const takeBack = lazyWrapper(() => seen.push('cards'), 'HomeLazyMode');
  lazyWrapper(() => seen.push('loans'), 'HomeLazyMode');
  lazyWrapper(() => seen.push('other mode'), 'OtherMode');
  takeBack();
  expect(seen).toEqual(['other mode']);

  LazyRequestController.setLazyMode('HomeLazyMode', false);
  // The first call took the queue away before running it, so this one finds nothing to run.
  LazyRequestController.setLazyMode('HomeLazyMode', false);
  lazyWrapper(() => seen.push('later'), 'HomeLazyMode');
  expect(seen).toEqual(['other mode', 'balance', 'loans', 'later']);
});
