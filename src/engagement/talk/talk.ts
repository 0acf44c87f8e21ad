/*
 * Keeps one conversation per protocol for a session, and ties its state to the events of the chat
 * service. A text or file is first added to the state and then delivered; its mark changes when
 * delivery fails, when an upload ends or when a confirmation takes too long. History, messages and
 * status events are compared with the protocol before they change the state. The ticket that
 * sending and typing need is shared by the inner functions, and may come from the digest, the
 * history or a status event. `watch` marks the chat as open, which allows read reports and loading
 * after a reconnection.
 */
import { AppState } from 'react-native';
import { KovError } from '@/core/errors';
import { showToast } from '@/design-system/components/overlay/showToast';
import { type Conversation, conversationState, ENDED } from '../conversation/conversation';
import { type ChatFile, type Mark, ownMessage, type ShownMessage } from '../conversation/message';
import { advance, changeFile, markSending } from '../conversation/messages';
import { CHAT_HANDLED, CHAT_SENT, type EngagementSession, isSwitchedOn, PLAIN_PARAMS, perSession, type Stop } from '../session';
import { type Id, isConcluded, isSame, PROTOCOL_STATUS, type RoomSchedule } from '../session/chat-records';
import { NO_CONNECTION } from './buttons';
import { digestOf } from './digest';
import { downloadsFor } from './downloads';
import { inboxFor } from './inbox';
import { idOfUpload } from './read';
import { watchedIn } from './start';
import { uploadsOf } from './uploads';

/** How long to wait for an answer, or for the confirmation of a text. */
const PATIENCE = 15_000;

const talksOf = perSession(() => new Map<string, Conversation>());

/** Chats are kept as long as the session, including drafts and messages that are still being sent. */
export function talkOf(session: EngagementSession, protocol: string): Conversation {
  const talks = talksOf(session);
  const talk = talks.get(protocol) ?? overEngagement(session, protocol);
  // `overEngagement` registers handlers on the session each time it runs, so a protocol must keep
  // its first conversation.
  talks.set(protocol, talk);
  return talk;
}

function overEngagement(session: EngagementSession, protocol: string): Conversation {
  const digest = digestOf(session);
  const watched = watchedIn(session);
  const state = conversationState({ protocol });
  const inbox = inboxFor(session, state);
  // Stays undefined while the digest doesn't know the protocol. Until a ticket arrives, texts and
  // files fail at once and typing isn't published.
  let ticket = digest.findBy('protocolNumber', protocol)?.sessionTicket;
  let roomSchedule: RoomSchedule | undefined;
  let stopWaiting: Stop | undefined;
  let isWriting = false;

  const setMark = ({ id }: ShownMessage, mark: Mark) => state.edit((messages) => advance(messages, id, mark));
  const report = () => watched.has(protocol) && inbox.report(AppState.currentState === 'active' ? 'read' : 'received');

  // CLOSED is tested first, so it asks for feedback whatever `isConcluded` says about it. A status
  // that isn't concluded or released may bring a new ticket; without one, the current ticket
  // stays.
  function follow(status: string, newTicket?: Id) {
    if (status === PROTOCOL_STATUS.CLOSED) state.setState({ showFeedback: true, closingText: undefined });
    else if (isConcluded(status)) state.setState({ showFeedback: false, closingText: ENDED });
    else if (status !== PROTOCOL_STATUS.RELEASED) ticket = newTicket ?? ticket;
    // Has to run after the ticket was updated, because files can't be attached without one. Only
    // an explicit `false` in `fileAttacher` turns attaching off.
    state.setState({
      canAttach: ticket !== undefined && session.params.fileAttacher !== false,
      canAnswer: isSwitchedOn(session.shared, PLAIN_PARAMS.ANSWER_MESSAGE),
    });
  }

  // Gives up when the request can't leave, or when no history has come within `PATIENCE`. While
  // offline it only connects; the connection handler then loads again if the chat is still
  // watched.
  async function load() {
    const giveUp = () => state.setState({ error: new KovError(NO_CONNECTION) });
    state.setState({ error: undefined, isOffline: !session.connected });
    // Without this, the timer of an earlier load could show an error while the new request still
    // has time left.
    stopWaiting?.();
    stopWaiting = session.after(PATIENCE, giveUp);
    if (!session.connected) session.connect();
    else if (!(await session.pullTo(CHAT_SENT.history, { protocolNumber: protocol }))) giveUp();
  }

  /** If the message has been confirmed by then, it keeps its mark. */
  const awaitConfirmation = (message: ShownMessage) => session.after(PATIENCE, () => setMark(message, 'fail'));

  async function sendText(message: ShownMessage) {
    const { id: senderMessageID, text: content, time: senderTimestamp, answers: parentMessageID } = message;
    const text = { ticket, senderMessageID, content, senderTimestamp, parentMessageID };
    const hasLeft = ticket !== undefined && (await session.pullTo(CHAT_SENT.sendText, text));
    if (hasLeft) awaitConfirmation(message);
    else setMark(message, 'fail');
  }

  // The message must already be in the list, because marks and file changes find it by its id.
  function deliver(message: ShownMessage) {
    const { id, file } = message;
    if (!file) return void sendText(message);
    if (ticket === undefined) return setMark(message, 'fail');
    const show = (changes: Partial<ChatFile>) => state.edit((messages) => changeFile(messages, id, changes));
    function onEnd(mark: Mark) {
      show({ progress: 0 });
      if (mark) setMark(message, mark);
      else awaitConfirmation(message);
    }
    uploadsOf(session)({ ticket, file, show, onEnd });
  }

  // Publishes changes only. Without a ticket `isWriting` isn't touched, so a later call can still
  // publish.
  function setTyping(typing: boolean) {
    if (typing === isWriting || ticket === undefined) return;
    isWriting = typing;
    session.publish(CHAT_SENT.typing, { ticket, typing });
  }

  session.on(CHAT_HANDLED.history, (history) => {
    if (!isSame(history.protocolNumber, protocol) || !Array.isArray(history.messages)) return;
    stopWaiting?.();
    ({ roomSchedule } = history);
    // A known ticket is kept here, but `follow` may still replace it if the status allows that.
    ticket ??= history.ticket;
    inbox.take(history.messages);
    follow(history.status, history.ticket);
    state.setState({ isLoadingMessages: false, error: undefined });
    report();
  });
  session.on(CHAT_HANDLED.message, (message) => {
    if (!isSame(message.protocolNumber, protocol)) return;
    inbox.take([message]);
    report();
  });
  session.on(CHAT_HANDLED.sendTextFail, ({ event: { senderMessageID: id, content: text, parentMessageID, ...sent } }) => {
    // A text sent by a button isn't in the list yet.
    if (isSame(sent.protocol, protocol) && typeof text === 'string' && !state.getState().messages.some((it) => it.id === id)) {
      // Added under the event's id, so that the edit below finds the text and marks it as failed.
      state.add({ ...ownMessage({ text }), id, answers: parentMessageID });
    }
    state.edit((messages) => advance(messages, id, 'fail'));
  });
  session.on(CHAT_HANDLED.sessionStatus, (event) => isSame(event.protocolNumber, protocol) && follow(event.status, event.ticket));
  session.on(CHAT_HANDLED.typingStatus, ({ ticket: writing }) => {
    // The open chat may have moved to a ticket that the phone hasn't heard of yet.
    if (watched.has(protocol) && !digest.findBy('sessionTicket', writing)) digest.askAgain();
  });
  session.onConnection((connected) => (connected && watched.has(protocol) ? load() : state.setState({ isOffline: !connected })));
  session.onClose(
    digest.subscribe(({ typing }) => {
      // The digest may learn the ticket after the conversation was created. A known ticket isn't
      // overwritten.
      ticket ??= digest.findBy('protocolNumber', protocol)?.sessionTicket;
      state.setState({ isTyping: typing[protocol] });
    }),
  );

  return {
    state,
    load,
    setTyping,
    ...downloadsFor(session, state, inbox.files),
    get fileSize() {
      return session.params.fileSize;
    },
    watch() {
      watched.add(protocol);
      void load();
      // Messages that came in the background are reported as read when the app becomes active
      // again, without waiting for a new one.
      const following = AppState.addEventListener('change', report);
      return () => {
        watched.delete(protocol);
        following?.remove();
        setTyping(false);
        digest.askAgain();
      };
    },
    send: (text, answered) => deliver(state.add(ownMessage({ text }, answered))),
    attach: (file, answered) => deliver(state.add({ ...ownMessage({ text: '', file }, answered), id: idOfUpload(file.name) })),
    resend(message) {
      // Has to come before the delivery, which marks a file as failed at once if there's no
      // ticket; the other way round, that mark would be overwritten.
      state.edit((messages) => markSending(messages, message.id));
      deliver(message);
    },
    outOfScheduleNotice: () =>
      roomSchedule?.isRequestOutOfSchedule && roomSchedule.allowAttendanceOutOfSchedule ? roomSchedule.message : undefined,
    // A score that can't be sent throws before the status changes. Without a score, the chat is
    // finished even if the request didn't leave, and no thanks are shown.
    async rate(score) {
      const hasLeft = await session.pullTo(CHAT_SENT.rate, { protocolNumber: protocol, score });
      if (score && !hasLeft) throw new KovError(NO_CONNECTION);
      follow(PROTOCOL_STATUS.FINISHED);
      if (score) showToast({ message: 'Obrigado pela sua avaliação!' });
    },
  };
}
