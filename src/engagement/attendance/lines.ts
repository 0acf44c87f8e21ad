/*
 * Turns conversations of two different chats into one row shape, so that a list can mix, filter
 * and sort them without asking where a row came from. Each row carries its own open function,
 * which holds the route and the parameters of its chat. The prefix in the id keeps a debate and a
 * talk with the same number apart.
 */
import type { Navigation } from '@/core/navigation';
import { isNo } from '@/core/text';
import { formatText, summaryOf, TYPING_TEXT } from '../conversation/text';
import type { Debate } from '../debates/operations';
import { readMessage as readDebateMessage } from '../debates/read';
import { type Attendance, type ChatMessage, hasEnded, type Indicator } from '../session/chat-records';
import { getIndicatorByID, hasText, readMessage } from '../talk/read';

/** An entry of the list, for a conversation in either the newer chat or the older one. */
export interface AttendanceLine {
  id: string;
  title: string;
  protocol: string;
  text: string;
  time: number;
  unread: number;
  isClosed: boolean;
  open(navigation: Navigation): void;
}

export function lineOfDebate(debate: Debate): AttendanceLine {
  // Stays undefined for a debate without a last message, which then gets an empty text and the
  // time 0.
  const last = debate.ultimaMensagem && readDebateMessage(debate.ultimaMensagem);
  return {
    id: `debate ${debate.numeroSequencial}`,
    title: debate.nome,
    protocol: debate.numeroProtocolo,
    text: last ? summaryOf(last) : '',
    time: last?.time || 0,
    unread: debate.quantidadeMensagensNaoLidas,
    isClosed: isNo(debate.indicadorProtocoloAberto),
    open: (navigation) => navigation.navigate('ChatFaleCom', { debate, title: debate.nome }),
  };
}

function getLastMessageForDigestList({ lastMessage, messageText }: Attendance, indicators: Indicator[]): string {
  const last = lastMessage as ChatMessage | undefined; // the summary doesn't need the id and the time, which may be missing
  // A message without text gives an empty line here, and so does an empty summary. Both then fall
  // back to messageText.
  const line = last && hasText(last) ? summaryOf(readMessage(last, getIndicatorByID(indicators, last.indicatorID))) : '';
  return line || formatText(String(messageText ?? ''));
}

export function lineOfTalk(attendance: Attendance, indicators: Indicator[], isTyping?: boolean): AttendanceLine {
  // The number becomes a string once, because the id, the row and the route parameters share it.
  const protocol = String(attendance.protocolNumber);
  const title = String(attendance.cellSubject ?? 'Atendimento');
  return {
    id: `talk ${protocol}`,
    title,
    protocol,
    text: isTyping ? TYPING_TEXT : getLastMessageForDigestList(attendance, indicators),
    time: Number(attendance.statusTimestamp) || 0,
    unread: Number(attendance.unreadMessages) || 0,
    isClosed: hasEnded(attendance.status),
    open: (navigation) => navigation.navigate('chatMirvo', { protocol, title }),
  };
}

/**
 * Sorts a copy, since sort would reorder the caller's array in place. Newest first, so a row whose
 * missing time became 0 ends up behind the dated ones.
 */
export const orderAttendanceList = (lines: AttendanceLine[]) => [...lines].sort((a, b) => b.time - a.time);
