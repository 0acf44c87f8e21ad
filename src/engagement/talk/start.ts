/*
 * Reacts to the chat messages of a session outside the chat screens: it opens a chat that has
 * begun, shows a refusal, stores the rooms and confirms what arrives. The handlers for new chats
 * share the flag openBundleMirvo, which is set while the app waits for a chat to open; the first
 * outcome clears it. The protocol numbers in watchedIn keep this code from confirming messages
 * that a screen reports itself.
 */
import { screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { isYes } from '@/core/text';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { CHAT_HANDLED, CHAT_SENT, type EngagementSession, EXTRACTOR_PARAMS, perSession } from '../session';
import { FILE_STATUS, type Id, PROTOCOL_STATUS, ROLE } from '../session/chat-records';
import { digestOf } from './digest';
import { isOfBank, isReadable } from './read';

/** Protocol numbers of the chats on the screen. Those screens report themselves which messages have been read. */
export const watchedIn = perSession(() => new Set<string>());

const openChat = (protocol: Id) => open(screenRecord('chatMirvo', { protocol: String(protocol) }));

/**
 * enterRoom waits for the same condition, so a change here also changes when a new chat counts as
 * entered.
 */
export const hasBegun = (status: string) => status === PROTOCOL_STATUS.OPEN || status === PROTOCOL_STATUS.IN_PROGRESS;

/** The part of the chat that runs from the login on, even if no chat is on the screen. */
export function startChat(session: EngagementSession): void {
  const { params } = session;
  const digest = digestOf(session);

  session.on(CHAT_HANDLED.sessionStatus, ({ status, protocolNumber }) => {
    if (!params.openBundleMirvo || !hasBegun(status) || protocolNumber == null) return;
    // Cleared before opening, so that OPEN followed by IN_PROGRESS doesn't open the screen twice.
    params.openBundleMirvo = false;
    return openChat(protocolNumber);
  });

  session.on(CHAT_HANDLED.rooms, ({ chatBotRooms }) => {
    session.shared.chatBotRooms = chatBotRooms;
  });

  session.on(CHAT_HANDLED.newSession, ({ response }) => {
    // If a protocol was opened, the flag has to stay set, because the session status that follows
    // opens the screen.
    if (response?.openProtocol || !params.openBundleMirvo) return;
    params.openBundleMirvo = false;
    if (typeof response?.message === 'string') KovAlert.alert(response.message);
  });

  session.on(CHAT_HANDLED.message, (message) => {
    if (!isReadable(message) || !isOfBank(message)) return;
    const { ticket, messageID, protocolNumber } = message;
    digest.setTyping(protocolNumber, false);
    // The set holds strings, so a protocol number that arrives as a number has to be converted.
    if (watchedIn(session).has(String(protocolNumber))) return;
    session.publish(CHAT_SENT.messageStatus, { ticket, messageID, status: 'received' });
    digest.askAgain();
  });

  session.on(CHAT_HANDLED.messageStatus, ({ ticket, messageID, status = '', changerRole = '' }) => {
    const isEchoed = isYes(session.parameter(EXTRACTOR_PARAMS.SEND_STATUS));
    // Only the first step of the customer's own messages is echoed, not 'received' or 'read'.
    if (!isEchoed || changerRole.toUpperCase() !== ROLE.REQUESTER || status.toUpperCase() !== 'SENT') return;
    return session.pullTo(CHAT_SENT.statusEcho, { ticket: ticket as Id, messageID: messageID as Id, status });
  });

  session.on(CHAT_HANDLED.fileAvailable, ({ fileID, status }) => {
    if (!fileID || status === FILE_STATUS.READ || status === FILE_STATUS.VALID) return;
    session.publish(CHAT_SENT.fileStatus, { fileID, status: FILE_STATUS.RECEIVED });
  });
}
