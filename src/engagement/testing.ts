import { onTestFinished, vi } from 'vitest';
import { mirvoConnect } from './engine';
import type { EngagementSession } from './session';

/** Looks often, and has patience with a busy machine. */
export const until = <T>(check: () => T) => vi.waitFor(check, { timeout: 15_000, interval: 5 });

export const untilConnected = (session: EngagementSession, connected = true) =>
  until(() => {
    if (session.connected !== connected) throw new Error(connected ? 'Not connected' : 'Still connected');
  });

/** The engine of the customer who is logged in, connected to the sandbox's broker until the test ends. */
export async function connectEngine(): Promise<EngagementSession> {
  const session = mirvoConnect(true);
  onTestFinished(() => session.close());
  await untilConnected(session);
  return session;
}
