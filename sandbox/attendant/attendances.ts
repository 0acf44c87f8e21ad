/*
 * Keeps the chats of sandbox customers and tells their phones about new messages and states.
 * `deskOf` binds a bank and a customer to records that both hold, so desks made separately for one
 * customer work on the same chats. `open`, `say` and `setStatus` change a chat and then notify
 * through the bank's broker, while the inner `create` and `write` stay silent. `digestLine`
 * condenses a chat into its line in a list.
 */
import { CHAT_HANDLED } from '@/engagement/session/chat-catalogue';
import {
  type Attendance,
  type ChatMessage,
  FILE_STATUS,
  type Id,
  isSame,
  PROTOCOL_STATUS,
  ROLE,
} from '@/engagement/session/chat-records';
import type { Bank } from '../bank/bank';
import type { Customer } from '../bank/customers';

export interface SampleAttendance {
  protocolNumber: string;
  ticket: string;
  cellSubject: string;
  status: string;
  messages: ChatMessage[];
  score?: number;
}

type Speaker = Pick<ChatMessage, 'senderRole' | 'sender'>;

export const ANA = { senderRole: ROLE.ATTENDANT, sender: { channel: 'PLT', id: 'F4815162' } };
export const BOT = { senderRole: ROLE.ATTENDANT, sender: { channel: 'PLT', id: 'E0000001' } };
export const SERVICE = { senderRole: ROLE.SYSTEM, sender: { channel: 'PLT', id: 'servico' } };

const DAY = 86_400_000;

/** A customer's chats at the engagement service. Every change is also sent to their phones. */
export function deskOf(bank: Bank, customer: Customer) {
  // One counter for the whole bank numbers chats, messages and files, so numbers don't repeat
  // between customers but have gaps within a chat.
  const counter = bank.records('attendance numbers', () => ({ last: 0 }));
  const contents = customer.records('chat files', () => new Map<string, string>());
  const requester = { senderRole: ROLE.REQUESTER, sender: { channel: 'QEL', id: customer.mainHolder.mci } };

  function create(cellSubject: string): SampleAttendance {
    // After 41 comes `000042`, which in 2026 gives the protocol `2026000042` and the ticket
    // `T000042`.
    const number = String(++counter.last).padStart(6, '0');
    const protocolNumber = `${bank.clock.now().getFullYear()}${number}`;
    return { protocolNumber, ticket: `T${number}`, cellSubject, status: PROTOCOL_STATUS.IN_PROGRESS, messages: [] };
  }

  function write(attendance: SampleAttendance, speaker: Speaker, said: Partial<ChatMessage>): ChatMessage {
    const { ticket, protocolNumber, messages } = attendance;
    const senderTimestamp = bank.clock.now().getTime();
    const messageID = ++counter.last;
    // The order of the spreads decides who wins: `said` may replace the timestamp, as the sample
    // chat does, but not the speaker, the ids or the customer.
    messages.push({
      senderTimestamp,
      ...said,
      ...speaker,
      messageID,
      ticket,
      protocolNumber,
      mci: customer.mainHolder.mci,
      status: said.status ?? 'sent',
    });
    return messages[messages.length - 1];
  }

  // Uses `write` rather than `say`, so that a chat of the past doesn't reach the phone as news.
  // Its lines lie a minute apart, beginning twelve days ago, and are all read.
  function earlier(): SampleAttendance[] {
    const attendance = { ...create('Cartões'), status: PROTOCOL_STATUS.FINISHED };
    const then = bank.clock.now().getTime() - 12 * DAY;
    const lines: [Speaker, string][] = [
      [requester, 'Vou viajar na semana que vem. Meu cartão funciona no exterior?'],
      [ANA, 'Funciona, sim! Basta ligar o <b>uso no exterior</b> nas opções do cartão.'],
      [requester, 'Consegui, obrigada.'],
      [ANA, 'Boa viagem! &#x2708;'],
    ];
    lines.forEach(
      ([speaker, content], minute) =>
        void write(attendance, speaker, { content, status: 'read', senderTimestamp: then + minute * 60_000 }),
    );
    return [attendance];
  }

  // Has to stand below `counter` and `requester`, which `earlier` uses as soon as the samples are
  // needed.
  const all = customer.records('attendances', () => (customer === bank.customers.marina ? earlier() : []));

  function setStatus(attendance: SampleAttendance, status: string) {
    attendance.status = status;
    bank.broker.tell(customer, CHAT_HANDLED.sessionStatus, {
      status,
      protocolNumber: attendance.protocolNumber,
      ticket: attendance.ticket,
    });
  }

  return {
    bank,
    customer,
    all,
    contents,
    requester,
    setStatus,
    find: (id?: Id) => all.find(({ ticket, protocolNumber }) => isSame(ticket, id) || isSame(protocolNumber, id)),
    open(cellSubject: string) {
      const attendance = create(cellSubject);
      all.push(attendance);
      // The status is already set. This call is for telling the phone, once the chat can be found
      // in `all`.
      setStatus(attendance, attendance.status);
      return attendance;
    },
    say(attendance: SampleAttendance, speaker: Speaker, said: Partial<ChatMessage>) {
      const message = write(attendance, speaker, said);
      bank.broker.tell(customer, CHAT_HANDLED.message, message);
      return message;
    },
    keepFile(name: string, mimeType: string, base64: string) {
      const fileID = `A${++counter.last}`;
      contents.set(fileID, base64);
      // The length is that of the decoded file, not of its text: `aGk=` has four characters but
      // counts 2 bytes.
      return { fileID, name, mimeType, length: Buffer.byteLength(base64, 'base64'), status: FILE_STATUS.VALID };
    },
  };
}

export type Desk = ReturnType<typeof deskOf>;

export const isGoingOn = ({ status }: SampleAttendance) => status === PROTOCOL_STATUS.IN_PROGRESS;

export function digestLine({ ticket, protocolNumber, cellSubject, status, messages }: SampleAttendance): Attendance {
  // The message with the survey link never stands as the last one, so a closed chat shows the
  // request for an opinion before it.
  const lastMessage = messages.findLast(({ senderMessageID }) => senderMessageID !== 'SATISFACTION_LINK_MESSAGE');
  // What the customer wrote doesn't count as unread, whatever its status.
  const unreadMessages = messages.filter((message) => message.senderRole !== ROLE.REQUESTER && message.status !== 'read').length;
  const statusTimestamp = lastMessage?.senderTimestamp ?? Date.now();
  return { sessionTicket: ticket, protocolNumber, cellSubject, status, statusTimestamp, lastMessage, unreadMessages };
}
