import { scopedStore } from '@/core/state';

const lastTimes = scopedStore('session', () => ({}) as Record<string, number | undefined>);

/** Holds back requests that were answered a short while ago. Every instance sees the same times. */
export class KovRequestTimer {
  shouldExecuteRequest = async (key: string, minutes: number): Promise<boolean> => {
    const last = lastTimes.getState()[key];
    if (last === undefined) return true;
    const passed = Date.now() - last;
    // A clock that was set back must not hold a request for ever.
    return passed < 0 || passed >= minutes * 60_000;
  };

  setRequestExecutionTimeStampForRequest = async (key: string): Promise<void> => {
    lastTimes.setState({ [key]: Date.now() });
  };
}
