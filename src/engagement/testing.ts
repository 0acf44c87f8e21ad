import { onTestFinished, vi } from 'vitest';
import { mirvoConnect } from './engine';
import type { EngagementSession } from './session';

/** Checks often. */
export const until = <T>(check: () => T) => vi.waitFor(check, { interval: 5 });

export const untilConnected = (session: EngagementSession, connected = true) =>
  until(() => {
    if (session.connected !== connected) throw new Error(connected ? 'Not connected' : 'Still connected');
  });

/** Starts the engine for the logged-in customer. It's connected to the sandbox's broker until the test ends. */
export async function connectEngine(): Promise<EngagementSession> {
  const session = mirvoConnect(true);
  onTestFinished(() => session.close());
  await untilConnected(session);
  return session;
}
