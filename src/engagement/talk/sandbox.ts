/*
 * Plays the service's side of the chat in the sandbox, so that the app can be used and tested
 * without a real one. Each listener hears one kind of message from the app, works on the desk of
 * the customer who sent it and replies with the messages that the app handles. The listeners keep
 * no state themselves: attendances, their messages and the contents of files belong to the desk. A
 * chat is first opened in a room, and later messages find it again by its ticket or protocol
 * number.
 */
import { attendant, type Desk, deskOf, digestLine, type Heard, isGoingOn, listen } from '@/sandbox';
import { type NewSession, SENT } from '../session/catalogue';
import { CHAT_HANDLED, CHAT_SENT } from '../session/chat-catalogue';
import { ASK_FOR_ROOMS, FILE_STATUS, isSame, PROTOCOL_STATUS, ROLE } from '../session/chat-records';
import { FRAUD_ROOM } from '../session/sandbox';
import type { BrokerMessage } from '../session/wire';

const { greet, indicatorsParams, reply } = attendant;

const ROOMS = [
  { cellSubject: 'Pix e transferências', room: { monit: 'aplicativo', cell: 'pix', team: 'geral' } },
  { cellSubject: 'Conta e senhas', room: { monit: 'aplicativo', cell: 'conta', team: 'geral' } },
  { cellSubject: 'Golpe ou fraude', room: FRAUD_ROOM },
];
/**
 * The refusal in openRoom spells this number out in words, so the two have to change together.
 */
const MOST_AT_ONCE = 3;
/**
 * Counted in characters of base64, not in bytes of the file. It's a multiple of four, so a full
 * part ends between two groups of base64.
 */
const PART = 65_536;

const atDesk = <P>(message: BrokerMessage<P>, hear: (payload: P, desk: Desk, answer: Heard<P>['reply']) => unknown) =>
  listen(message, (heard) => hear(heard.payload, deskOf(heard.bank, heard.customer), heard.reply));

function openRoom({ room }: NewSession, desk: Desk, answer: Heard<unknown>['reply']) {
  // Only attendances still going on count: with two of them a third is opened, with three the
  // request is refused. The refusal has no openProtocol, which is how the app recognises it.
  if (desk.all.filter(isGoingOn).length >= MOST_AT_ONCE) {
    const message = 'Você já tem três atendimentos em andamento. Encerre um deles para começar outro.';
    return answer(CHAT_HANDLED.newSession, { response: { message } });
  }
  // The room is recognised by its cell alone. An unknown cell still opens a chat, under the
  // general subject.
  const attendance = desk.open(ROOMS.find((known) => known.room.cell === room.cell)?.cellSubject ?? 'Atendimento geral');
  answer(CHAT_HANDLED.newSession, { response: { openProtocol: attendance.protocolNumber } });
  return greet(desk, attendance);
}

export const listeners = [
  listen(SENT.connect, (heard) => heard.reply(CHAT_HANDLED.indicators, { indicatorsParams })),
  atDesk(SENT.monitoration, (fields, _, answer) => {
    // The fields may come as one record or as a list; wrapping and flattening turns both into a
    // list.
    if ([fields].flat().some(({ name }) => name === ASK_FOR_ROOMS.name)) answer(CHAT_HANDLED.rooms, { chatBotRooms: ROOMS });
  }),
  atDesk(SENT.requestNewSession, openRoom),
  atDesk(SENT.openSession, openRoom),
  atDesk(SENT.inviteStatus, ({ status }, desk) => status === 'ACCEPTED' && greet(desk, desk.open('Atendimento geral'))),

  atDesk(CHAT_SENT.digest, ({ externalSearch, initialTimestamp }, { all }, answer) => {
    const lines = all.filter((attendance) => externalSearch || attendance.status !== PROTOCOL_STATUS.FINISHED).map(digestLine);
    answer(CHAT_HANDLED.digest, { attendance: lines.filter(({ statusTimestamp }) => statusTimestamp >= initialTimestamp) });
  }),
  atDesk(CHAT_SENT.refreshDigest, (_, { all }, answer) => answer(CHAT_HANDLED.digest, { attendance: all.map(digestLine) })),
  atDesk(CHAT_SENT.history, ({ protocolNumber }, desk, answer) => {
    const attendance = desk.find(protocolNumber);
    // An unknown protocol number gets no answer at all, so the app has to cope with silence.
    if (attendance) answer(CHAT_HANDLED.history, attendance);
  }),
  atDesk(CHAT_SENT.askOperator, ({ payload: { matricula } }, _, answer) =>
    answer(CHAT_HANDLED.operatorInfo, { payload: { matricula, nomeGuerra: 'ANA RIBEIRO' } }),
  ),

  atDesk(CHAT_SENT.sendText, (text, desk, answer) => {
    const { ticket, protocol, ...said } = text;
    const attendance = desk.find(ticket ?? protocol);
    // The whole text goes back, so that the app can tell by its senderMessageID which one failed.
    if (!attendance || !isGoingOn(attendance)) return answer(CHAT_HANDLED.sendTextFail, { event: text });
    const known = attendance.messages.find(({ senderMessageID }) => senderMessageID === text.senderMessageID);
    // A text that is sent again after a lost answer is recognised by the sender's id. It gets the
    // stored message back and isn't added twice.
    if (known) return answer(CHAT_HANDLED.message, known);
    const message = desk.say(attendance, desk.requester, said);
    const { messageID } = message;
    answer(CHAT_HANDLED.messageStatus, { ticket: attendance.ticket, messageID, status: 'SENT', changerRole: ROLE.REQUESTER });
    return reply(desk, attendance, message);
  }),
  atDesk(CHAT_SENT.messageStatus, ({ ticket, messageID, status }, desk) => {
    const message = desk.find(ticket)?.messages.find((known) => isSame(known.messageID, messageID));
    // A message that was read stays read, even if 'received' arrives later. A click is reported
    // the same way but isn't a status to keep.
    if (message && message.status !== 'read' && status !== 'clicked') message.status = status;
  }),
  atDesk(CHAT_SENT.rate, ({ protocolNumber, score }, desk) => {
    const attendance = desk.find(protocolNumber);
    // Rating finishes the attendance, so a second rating no longer finds it closed and changes
    // nothing.
    if (attendance?.status !== PROTOCOL_STATUS.CLOSED) return;
    attendance.score = score;
    desk.setStatus(attendance, PROTOCOL_STATUS.FINISHED);
  }),

  atDesk(CHAT_SENT.startUpload, ({ ticket, fileContent, name, mimeType }, desk, answer) => {
    const attendance = desk.find(ticket);
    const isTaken = attendance && isGoingOn(attendance) && fileContent.startsWith('base64,');
    if (!isTaken) return answer(CHAT_HANDLED.uploadCompleted, { name, status: 'INVALID' });
    // An upload has no id from the sender, so a repeated one is recognised by its name. The app
    // still gets its progress and completion, but no second message is added.
    const known = attendance.messages.find(({ file }) => file?.name === name);
    const file = known?.file ?? desk.keepFile(name, mimeType, fileContent.slice('base64,'.length));
    for (const percent of [50, 100]) answer(CHAT_HANDLED.uploadProgress, { fileID: file.fileID, percent });
    answer(CHAT_HANDLED.uploadCompleted, { name, status: FILE_STATUS.VALID });
    return known ?? reply(desk, attendance, desk.say(attendance, desk.requester, { file }));
  }),
  atDesk(CHAT_SENT.startDownload, ({ fileID, name }, { contents }, answer) => {
    const base64 = contents.get(fileID);
    if (!base64) return answer(CHAT_HANDLED.downloadCompleted, { fileID, name, error: 'NOT_FOUND' });
    for (let start = 0; start < base64.length; start += PART) {
      // The last part is usually shorter, hence the limit: for 100,000 characters, part 0 reports
      // 65.536 and part 1 would report 131.072 but reports 100.
      const percent = Math.min(100, ((start + PART) / base64.length) * 100);
      answer(CHAT_HANDLED.filePart, { fileID, partNumber: start / PART, content: base64.slice(start, start + PART), percent });
    }
    answer(CHAT_HANDLED.downloadCompleted, { fileID, name, base64 });
  }),
];
