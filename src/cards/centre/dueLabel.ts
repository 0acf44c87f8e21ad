import { DateUtil } from '@/core/date';
import { countOf } from '@/core/text';
import { KovUser } from '@/core/user';
import { defineTexts } from '../texts/defineTexts';

const translate = defineTexts({
  'cardCarousel.today': 'Vence hoje, {days}',
  'cardCarousel.days': 'Vence em {dayExpiryCount}, {invoiceDueDate}',
});

const DAY = 'YYYY-MM-DD';

/** The time left to pay an invoice, from its due date "YYYY-MM-DD". `date` is that day as "DD/MM". */
export function dueLabel(due?: string, today = DateUtil.format(KovUser.serverNow(), DAY)) {
  if (!due) return undefined;
  const days = Math.round((Date.parse(due) - Date.parse(today)) / 86_400_000);
  const date = DateUtil.formatDate(due, DAY, 'DD/MM');
  if (days < 0) return { date, label: date, isToday: false };
  const label = days
    ? translate('cardCarousel.days', { dayExpiryCount: countOf(days, 'dia'), invoiceDueDate: date })
    : translate('cardCarousel.today', { days: date });
  return { date, label, isToday: days === 0 };
}
