/*
 * Renders the root component for a customer who is already logged in and checks whether the
 * engagement service starts, when, and with which activities. The pilot check runs for real; only
 * the call that starts the service is mocked.
 */
import { render } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { reportActivity } from '@/core/ports';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { KovUser } from '@/core/user';
import { checkConnection } from '@/engagement';
import { startSandbox } from '@/sandbox';
import { LoginAppRoot } from './LoginAppRoot';

vi.mock('@/engagement', () => ({ checkConnection: vi.fn() }));

// In these rows the pilot for the platform decides for marina, whatever the parameter says, while
// for rafael the parameter decides.
test.each([
  ['marina', 'android', 'MIRVO_CHAT', undefined, true],
  ['marina', 'ios', 'MIRVO_CHAT', 'true', false],
  ['marina', 'ios', 'MIRVO_CHAT_IOS', 'false', true],
  ['rafael', 'android', 'OTHER', undefined, true],
  ['rafael', 'android', 'MIRVO_CHAT', 'false', false],
] as const)(
  'with %s on %s, the pilot %s and SHOW_MIRVO_NC %s, the engine runs: %s',
  async (name, platform, pilot, SHOW_MIRVO_NC, starts) => {
    KovUser.clear();
    vi.mocked(checkConnection).mockClear();
    await parameters.persistParameters({ SHOW_MIRVO_NC });
    await startSandbox({ platform }).logIn(name);
    Object.assign(KovUser.account ?? {}, { pilotList: [pilot] });
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    render(<LoginAppRoot>{null}</LoginAppRoot>);

    const home = { kind: 'screen', name: 'HomeTabContainer' } as const;
    reportActivity(home);
    expect(checkConnection).not.toHaveBeenCalled();
    // 2000 ms is more than the 1500 ms that the service leaves to the home. The imports after that
    // must settle too.
    await vi.advanceTimersByTimeAsync(2000);
    await vi.dynamicImportSettled();
    // A second screen gives the service another chance to start, so this catches both a double
    // start and a late one.
    reportActivity({ kind: 'screen', name: 'Balance' });
    await vi.advanceTimersByTimeAsync(2000);
    expect(vi.mocked(checkConnection).mock.calls.map(([, , missed]) => missed)).toEqual(starts ? [[home]] : []);
  },
);
