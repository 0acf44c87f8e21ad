import { create } from 'zustand';
import { momentOf } from '@/core/date';
import { shift } from '@/core/date/shift';
import { KovUser } from '@/core/user';
import { tellUnread } from '../conversation/unread';
import { CHAT_HANDLED, CHAT_SENT, perSession, type Stop } from '../session';
import { type Attendance, hasEnded, type Id, type Indicator, isSame, listOf } from '../session/chat-records';

const DIGEST_NO_RESPONSE_WAITING = 8000;

export interface Digest {
  attendance: Attendance[];
  /** The protocol numbers of chats in which someone at the bank is typing. */
  typing: Record<string, boolean | undefined>;
  /** The state of the last request. */
  request?: 'waiting' | 'answered' | 'unanswered';
  indicators: Indicator[];
}

/** The customer's chats, updated with every message from the service. */
export const digestOf = perSession((session) => {
  const digest = create<Digest>(() => ({ attendance: [], typing: {}, indicators: [] }));
  const askAgain = () => session.publish(CHAT_SENT.refreshDigest);
  const findBy = (key: 'protocolNumber' | 'sessionTicket', wanted?: Id) =>
    digest.getState().attendance.find((chat) => isSame(chat[key], wanted));
  let stopWaiting: Stop | undefined;
  let closedProtocolsAsked = false;

  function take(told: Attendance[], known = digest.getState().attendance) {
    const others = known.filter((old) => !told.some((it) => isSame(it.protocolNumber, old.protocolNumber)));
    const attendance = [...told, ...others];
    digest.setState({ attendance });
    tellUnread({ talks: attendance.reduce((sum, { unreadMessages }) => sum + (Number(unreadMessages) || 0), 0) });
  }

  function setTyping(protocol: unknown, isTyping: boolean) {
    digest.setState(({ typing }) => ({ typing: { ...typing, [String(protocol)]: isTyping } }));
  }

  /** `externalSearch` also includes chats closed in the last six months. */
  function requestDigestAttendances(externalSearch = closedProtocolsAsked) {
    closedProtocolsAsked ||= externalSearch;
    const now = KovUser.serverNow();
    const [initialTimestamp, finalTimestamp] = [shift(now, -6, 'M'), now].map(momentOf);
    const giveUp = () => digest.setState({ request: 'unanswered' });
    digest.setState({ request: 'waiting' });
    stopWaiting?.();
    stopWaiting = session.after(DIGEST_NO_RESPONSE_WAITING, giveUp);
    void session.pullTo(CHAT_SENT.digest, { role: 'REQUESTER', initialTimestamp, finalTimestamp, externalSearch });
  }

  session.onConnection((connected) => (connected ? requestDigestAttendances() : digest.setState({ typing: {} })));
  session.on(CHAT_HANDLED.indicators, ({ indicatorsParams }) => digest.setState({ indicators: listOf(indicatorsParams) }));
  session.on(CHAT_HANDLED.digest, ({ attendance }) => {
    if (!Array.isArray(attendance)) return;
    stopWaiting?.();
    // The answer always contains the open chats, but not always those that have ended. An open one that's missing has ended while
    // the phone was offline.
    const ended = digest.getState().attendance.filter(({ status }) => hasEnded(status));
    take(attendance, ended);
    digest.setState({ request: 'answered' });
  });
  session.on(CHAT_HANDLED.sessionStatus, ({ protocolNumber, status, ticket }) => {
    if (protocolNumber == null) return;
    const known = findBy('protocolNumber', protocolNumber);
    const sessionTicket = ticket ?? known?.sessionTicket;
    setTyping(protocolNumber, false);
    // A new chat is added immediately, because texts can't be sent without its ticket. The digest then tells the rest about it.
    take([{ ...known, protocolNumber, status, sessionTicket, statusTimestamp: Date.now() }]);
    if (!known) askAgain();
  });
  session.on(CHAT_HANDLED.typingStatus, ({ ticket, typing, user }) => {
    const known = findBy('sessionTicket', ticket);
    if (known && !isSame(user?.id, session.shared.id)) setTyping(known.protocolNumber, typing === true);
  });

  return Object.assign(digest, { requestDigestAttendances, askAgain, findBy, setTyping });
});
