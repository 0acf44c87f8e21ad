import { DateUtil } from '@/core/date';
import { capitalizeWords } from '@/core/text';
import { KovUser } from '@/core/user';
import type { InboxMessage } from './InboxMessage';

/** Describes how long ago the date was. Weeks begin on Sunday. */
export function buildDateString(date: Date, today = KovUser.serverNow()): string {
  if (DateUtil.isSameDate(date, today)) return 'Hoje';
  if (date.getMonth() !== today.getMonth() || date.getFullYear() !== today.getFullYear()) {
    return `${capitalizeWords(DateUtil.getMonthName(date))}, ${date.getFullYear()}`;
  }
  const sunday = today.getDate() - today.getDay();
  return date.getDate() >= sunday && date.getDate() < sunday + 7 ? 'Esta Semana' : 'Este Mês';
}

/** The time for today's messages, the date for older ones, with its year if that has ended. */
export function whenOf({ date, hora }: Pick<InboxMessage, 'date' | 'hora'>, today = KovUser.serverNow()): string {
  if (DateUtil.isSameDate(date, today)) return hora;
  return DateUtil.format(date, date.getFullYear() === today.getFullYear() ? 'DD/MM' : 'DD/MM/YYYY');
}

interface MessageSection {
  key: string;
  title: string;
  data: InboxMessage[];
}

/** Groups the messages by date and keeps their order. */
export function buildNotificationsDataSource(messages: InboxMessage[]): MessageSection[] {
  const sections = new Map<string, MessageSection>();
  for (const message of messages) {
    const title = buildDateString(message.date).toUpperCase();
    const section = sections.get(title) ?? { key: title, title, data: [] };
    sections.set(title, section);
    section.data.push(message);
  }
  return [...sections.values()];
}
