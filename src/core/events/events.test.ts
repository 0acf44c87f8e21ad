/*
 * Checks the order, isolation and removal of the bus's callbacks. Subscriptions live in the bus's
 * module and aren't cleared between tests, so each test uses topics of its own.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { EventBus } from '.';

afterEach(() => vi.restoreAllMocks());

describe('EventBus', () => {
  it('delivers an event published by a callback after the current one has reached everyone', () => {
    const seen: string[] = [];
    const first = {};
    EventBus.subscribe('END', first, () => {
      seen.push('first: end');
      EventBus.publish('START');
      EventBus.subscribe('START', 'latecomer', () => seen.push('latecomer: start'));
    });
    EventBus.subscribe('END', 'second', () => seen.push('second: end'));
    EventBus.subscribe('START', first, () => seen.push('first: start'));

    EventBus.publish('END');
    // The callbacks for START are listed when it is published, before the latecomer subscribes, so
    // that one misses it although delivery comes later.
    expect(seen).toEqual(['first: end', 'second: end', 'first: start']);
  });

  it('still calls the other callbacks if one fails', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const reached = vi.fn();
    EventBus.subscribe('FAILING', 'a', () => {
      throw new Error('broken');
    });
    EventBus.subscribe('FAILING', 'b', reached);
    EventBus.publish('FAILING', 1);
    // A second message shows that the failure hasn't left the bus in its delivering state, where
    // it would only queue messages.
    EventBus.publish('FAILING', 2);
    expect(reached.mock.calls).toEqual([[1], [2]]);
  });

  it("keeps one callback per owner, and an older unsubscribe function doesn't remove a newer callback", () => {
    const old = vi.fn();
    const current = vi.fn();
    const removeOld = EventBus.subscribe('ONE', 'screen', old);
    const remove = EventBus.subscribe('ONE', 'screen', current);
    // Removal compares callbacks: the owner now holds `current`, so this does nothing.
    removeOld();
    EventBus.publish('ONE');
    remove();
    EventBus.publish('ONE');
    expect(old).not.toHaveBeenCalled();
    expect(current).toHaveBeenCalledTimes(1);
  });

  it('skips a screen that was closed during the delivery', () => {
    const gone = vi.fn();
    // The host subscribed first and so runs first. The screen is already listed for this message,
    // but its callback is looked up again when its turn comes.
    EventBus.subscribe('CLOSE', 'host', () => EventBus.unsubscribe('CLOSE', 'screen'));
    EventBus.subscribe('CLOSE', 'screen', gone);
    EventBus.publish('CLOSE');
    expect(gone).not.toHaveBeenCalled();
  });
});
