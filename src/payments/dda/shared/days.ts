import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';

// Fields and rules use "YYYY-MM-DD", which can be compared as text. The bank and the screens use "DD/MM/YYYY".

/** By the bank's clock. */
export const today = () => DateUtil.format(KovUser.serverNow(), 'YYYY-MM-DD');
export const writeDay = (day: string) => DateUtil.formatDate(day, 'YYYY-MM-DD', 'DD/MM/YYYY');
