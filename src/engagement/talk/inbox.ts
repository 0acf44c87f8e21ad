import type { ConversationStore } from '../conversation/conversation';
import type { Mark, ShownMessage } from '../conversation/message';
import { advance, change, merge, withoutMessage } from '../conversation/messages';
import { CHAT_HANDLED, CHAT_SENT, type EngagementSession } from '../session';
import { type ChatMessage, type FileRecord, type Indicator, isSame } from '../session/chat-records';
import { indicatorClickAction } from './buttons';
import { digestOf } from './digest';
import { operatorsOf } from './operators';
import { getIndicatorByID, isOfBank, isReadable, isRemoval, markOf, readMessage } from './read';
import { isSurvey, isSurveyLink, surveyIndicator } from './survey';

/** Adds what the service sends to a chat: messages, their status and their authors. */
export function inboxFor(session: EngagementSession, state: ConversationStore) {
  /** Keyed by `fileID`. To download a file, the service wants its original record back. */
  const files = new Map<string, FileRecord>();
  /** Only messages from the bank. */
  const unread = new Map<string, ChatMessage>();
  const reported = new Set<string>();
  /** A message's status may arrive before the message. */
  const early = new Map<string, string[]>();
  const operators = operatorsOf(session);
  const links: ChatMessage[] = [];
  /** Messages with indicators, by their ids. They are drawn again when the service sends indicators later, or changes them. */
  const indicated = new Map<string, ChatMessage>();
  let survey: ChatMessage | undefined;

  const find = (test: (message: ShownMessage) => boolean) => state.getState().messages.find(test);
  const read = (wire: ChatMessage, indicator?: Indicator) =>
    readMessage(wire, indicator, (action) => void indicatorClickAction(session, wire, action));
  const setMark = (id: string, mark: Mark) => state.edit((messages) => advance(messages, id, mark));

  function draw(wires: ChatMessage[]) {
    const { indicators } = digestOf(session).getState();
    const drawn = wires
      .filter((wire) => !isSurvey(wire))
      .map((wire): ShownMessage => read(wire, getIndicatorByID(indicators, wire.indicatorID)));
    if (survey) drawn.push({ ...read(survey, surveyIndicator(indicators, survey, links[0])), staysLast: true });
    const hidden = survey ? links.map((link) => read(link).id) : [];
    state.edit((messages) => hidden.reduce(withoutMessage, merge(messages, drawn)));
  }

  function take(told: ChatMessage[]) {
    const arrived = told.filter(isReadable);
    for (const wire of arrived) {
      if (wire.file) files.set(wire.file.fileID, wire.file);
      if (isOfBank(wire) && markOf(wire.status) !== 'read') unread.set(String(wire.messageID), wire);
      if (isOfBank(wire)) operators.doOperatorInfo(String(wire.sender?.id));
      if (wire.indicatorID) indicated.set(String(wire.messageID), wire);
      if (isSurveyLink(wire)) links.push(wire);
      if (isSurvey(wire)) survey ??= wire;
    }
    draw(arrived);
    for (const [reference, statuses] of [...early]) {
      early.delete(reference);
      for (const status of statuses) onReceiveStatus(reference, status);
    }
  }

  function onReceiveStatus(reference: string, status: string) {
    const message = find((known) => isSame(known.reference, reference) || known.id === reference);
    if (!message) early.set(reference, [...(early.get(reference) ?? []), status]);
    else if (isRemoval(status)) state.edit((messages) => change(messages, message.id, () => ({ isRemoved: true })));
    else if (message.from === 'customer') setMark(message.id, markOf(status));
  }

  session.on(CHAT_HANDLED.messageStatus, (event) => {
    const { messageID, status } = event.payload ?? event;
    if (messageID != null && status) onReceiveStatus(String(messageID), status);
  });
  /** A message may arrive while the bank is still uploading its file. Drawing it again then downloads the file. */
  function updateFileStatus(fileID: string, status: string): ShownMessage | undefined {
    const record = files.get(fileID);
    const message = fileID ? find(({ file }) => file?.fileID === fileID) : undefined;
    if (record) files.set(fileID, { ...record, status });
    if (message && record?.status !== status) state.edit((messages) => change(messages, message.id, () => ({})));
    return message;
  }

  session.on(CHAT_HANDLED.fileAvailable, ({ fileID, status }) => void updateFileStatus(fileID, status));
  session.on(CHAT_HANDLED.fileStatus, ({ fileID, status }) => {
    const message = updateFileStatus(fileID, status);
    if (message && isRemoval(status)) state.edit((messages) => withoutMessage(messages, message.id));
    else if (message?.from === 'customer') setMark(message.id, markOf(status));
  });

  session.onClose(
    digestOf(session).subscribe(({ indicators }, before) => {
      if (indicators === before.indicators) return;
      // Messages that have been removed stay away.
      draw([...indicated.values()].filter((wire) => find(({ id }) => id === read(wire).id)));
    }),
  );
  state.setState({ people: operators.getState() });
  session.onClose(operators.subscribe((people) => state.setState({ people })));

  return {
    files,
    take,
    /** Tells the service, once per message, that it has arrived and that it has been read. */
    report(status: 'received' | 'read') {
      for (const [id, { ticket, messageID }] of unread) {
        if (status === 'read') unread.delete(id);
        if (reported.has(`${id} ${status}`) || !session.connected) continue;
        reported.add(`${id} ${status}`);
        session.publish(CHAT_SENT.messageStatus, { ticket, messageID, status });
      }
    },
  };
}
