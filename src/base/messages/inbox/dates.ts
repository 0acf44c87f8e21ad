import { DateUtil } from '@/core/date';
import { StringUtil } from '@/core/text';
import type { Message } from './Message';

/** How long ago, in the customer's words. A week begins on Sunday. */
export function buildDateString(date: Date, today = new Date()): string {
  if (DateUtil.isSameDate(date, today)) return 'Hoje';
  if (date.getMonth() !== today.getMonth() || date.getFullYear() !== today.getFullYear()) {
    return `${StringUtil.capitalizeWords(DateUtil.getMonthName(date))}, ${date.getFullYear()}`;
  }
  const sunday = today.getDate() - today.getDay();
  return date.getDate() >= sunday && date.getDate() < sunday + 7 ? 'Esta Semana' : 'Este Mês';
}

/** The hour of today's messages, the day of older ones. */
export const whenOf = ({ date, hora }: Pick<Message, 'date' | 'hora'>): string =>
  DateUtil.isSameDate(date, new Date()) ? hora : DateUtil.format(date, 'DD/MM');

interface MessageSection {
  key: string;
  title: string;
  data: Message[];
}

/** The messages by when they came, in their order. */
export function buildNotificationsDataSource(messages: Message[]): MessageSection[] {
  const sections = new Map<string, MessageSection>();
  for (const message of messages) {
    const title = buildDateString(message.date).toUpperCase();
    const section = sections.get(title) ?? { key: title, title, data: [] };
    sections.set(title, section);
    section.data.push(message);
  }
  return [...sections.values()];
}
