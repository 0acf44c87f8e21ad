import { KovError } from '@/core/errors';
import { type BrokerMessage, CHAT_HANDLED, type EngagementSession, openSession, startNewProtocol } from '../session';
import { ASK_FOR_ROOMS, type ChatRoom } from '../session/chat-records';
import { NO_CONNECTION } from './buttons';
import { hasBegun } from './start';

const IM_ROOM_LIST_WAITING = 3000;
const SESSION_WAITING = 20_000;

/** Waits for the next message of this kind. Returns undefined if it doesn't come in time. */
function next<P>(session: EngagementSession, message: BrokerMessage<P>, within: number, fits = (_: P) => true) {
  return new Promise<P | undefined>((resolve) => {
    function end(payload?: P) {
      for (const stop of stops) stop();
      resolve(payload);
    }
    const stops = [session.on(message, (payload) => fits(payload) && end(payload)), session.after(within, end)];
  });
}

/**
 * The rooms for a new chat. If the service doesn't answer, those that it sent before, or else only the default room. Without a
 * connection, none.
 */
export async function waitRoomList(session?: EngagementSession): Promise<ChatRoom[]> {
  if (!session?.connected) return [];
  const answer = next(session, CHAT_HANDLED.rooms, IM_ROOM_LIST_WAITING);
  session.publishMonitoration([ASK_FOR_ROOMS]);
  await answer;
  const { chatBotRooms: rooms = [], configs } = session.shared;
  const room = configs?.defaultRoom;
  if (rooms.length > 0 || !room || Object.keys(room).length === 0) return rooms;
  return [{ room: { ...room, defaultRoom: true } }];
}

/**
 * Resolves when the chat opens or the service refuses it. In both cases the customer already sees what happened. `room` can also be
 * the key under which the service stores one.
 */
export async function enterRoom(session: EngagementSession, room: ChatRoom | string): Promise<void> {
  const answer = Promise.race([
    next(session, CHAT_HANDLED.sessionStatus, SESSION_WAITING, ({ status }) => hasBegun(status)),
    next(session, CHAT_HANDLED.newSession, SESSION_WAITING, ({ response }) => !response?.openProtocol),
  ]);
  const isAsked = typeof room === 'string' ? startNewProtocol(session, room) : openSession(session, room);
  if (!(await isAsked)) throw new KovError(NO_CONNECTION);
  if (await answer) return;
  // If the chat started later, it would open in the middle of something else.
  session.params.openBundleMirvo = false;
  throw new KovError('O atendimento ainda não respondeu. Se ele for aberto, vai aparecer na sua lista.');
}
