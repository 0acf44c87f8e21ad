import { readRecord } from '@/core/publisher';
import { SENT } from './catalogue';
import { EXTRACTOR_PARAMS, MIRVO_SERVICES } from './constants';
import type { EngagementSession } from './EngagementSession';
import type { Room } from './operations';

/**
 * Requests a chat in a room. The chat screen opens when the service reports that the chat has started. Returns false if the
 * request couldn't be sent.
 */
export async function openSession(session: EngagementSession, configuration?: { room: Room }): Promise<boolean> {
  const byOrvik = session.parameter(EXTRACTOR_PARAMS.OPEN_SESSION_TYPE) === MIRVO_SERVICES.ORVIK_COORDINATOR;
  const room = configuration?.room;
  session.params.openBundleMirvo = true;
  const left =
    room && (await session.pullTo(byOrvik ? SENT.requestNewSession : SENT.openSession, { room, openMoreActiveProtocols: true }));
  if (!left) session.params.openBundleMirvo = false;
  return Boolean(left);
}

/** Requests a chat in a room that the service stores under a key. */
export async function startNewProtocol(session: EngagementSession, key = 'default'): Promise<boolean> {
  const rooms = readRecord<Record<string, { room: Room }>>(session.parameter(EXTRACTOR_PARAMS.OPEN_SESSION));
  return rooms ? openSession(session, rooms[key]?.room ? rooms[key] : rooms.default) : false;
}
