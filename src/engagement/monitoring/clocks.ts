import { type EngagementSession, EXTRACTOR_PARAMS, SENT, type Stop } from '../session';
import { isMonitored } from './audience';

const SHORTEST_PERIOD = 1000;

/** The time since then, for example "02:05" for two minutes and five seconds. */
export function getTimeDiff(since: number): string {
  const seconds = Math.max(0, Math.floor((Date.now() - since) / 1000));
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** Starts the heartbeat and the report of the session's length. Both only run while there is a connection. */
export function startClocks(session: EngagementSession, screenSince: () => number): void {
  const sessionTimeStamp = Date.now();
  let running: Stop[] = [];

  function repeat(parameter: string, job: () => void) {
    const period = Number(session.parameter(parameter));
    if (period > 0) running.push(session.every(Math.max(period, SHORTEST_PERIOD), job));
  }
  function beat() {
    const { appChannel = '', bundleName } = session.params;
    void session.pullTo(SENT.heartbeat, { channel: session.shared.channel ?? appChannel, origin: bundleName });
  }
  function sendSessionTime() {
    if (!isMonitored(session)) return;
    session.publishMonitoration([
      { name: 'sessao', value: getTimeDiff(sessionTimeStamp) },
      { name: 'screenTime', value: getTimeDiff(screenSince()) },
    ]);
  }

  session.onConnection((connected) => {
    for (const stop of running) stop();
    running = [];
    if (!connected) return;
    repeat(EXTRACTOR_PARAMS.HEARTBEAT_INTERVAL, beat);
    repeat(EXTRACTOR_PARAMS.SESSION_TIME_INTERVAL, sendSessionTime);
  });
}
