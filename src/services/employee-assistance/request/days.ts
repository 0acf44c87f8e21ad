import { DateUtil } from '@/core/date';
import { DAY } from '../rules';

const FIELD = 'YYYY-MM-DD';

/** A day as the calendar takes it, and back. */
export const toField = (day?: string) => (day ? DateUtil.formatDate(day, DAY, FIELD) : undefined);
export const fromField = (day: string) => DateUtil.formatDate(day, FIELD, DAY);
