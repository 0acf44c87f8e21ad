import { scopedStore } from '@/core/state';

const lastTimes = scopedStore('session', () => ({}) as Record<string, number | undefined>);

/** Limits how often something is requested. All instances share the stored times. */
export class KovRequestTimer {
  shouldExecuteRequest = async (key: string, minutes: number): Promise<boolean> => {
    const last = lastTimes.getState()[key];
    if (last === undefined) return true;
    const passed = Date.now() - last;
    // If the clock was set back, `passed` is negative. Without this, the request could be blocked for a very long time.
    return passed < 0 || passed >= minutes * 60_000;
  };

  setRequestExecutionTimeStampForRequest = async (key: string): Promise<void> => {
    lastTimes.setState({ [key]: Date.now() });
  };
}
