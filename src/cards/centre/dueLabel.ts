import { DateUtil } from '@/core/date';
import { countOf } from '@/core/text';
import { today } from '@/design-system/calendar/months';
import { defineTexts } from '../texts/defineTexts';

const translate = defineTexts({
  'cardCarousel.today': 'Vence hoje, {days}',
  'cardCarousel.days': 'Vence em {dayExpiryCount}, {invoiceDueDate}',
});

/** The time left to pay an invoice, from its due date "YYYY-MM-DD". `date` is that day as "DD/MM". */
export function dueLabel(due?: string, now = today()) {
  if (!due) return undefined;
  const days = Math.round((Date.parse(due) - Date.parse(now)) / 86_400_000);
  const date = DateUtil.format(due, 'DD/MM');
  if (days < 0) return { date, label: date, isToday: false };
  const label = days
    ? translate('cardCarousel.days', { dayExpiryCount: countOf(days, 'dia'), invoiceDueDate: date })
    : translate('cardCarousel.today', { days: date });
  return { date, label, isToday: days === 0 };
}
