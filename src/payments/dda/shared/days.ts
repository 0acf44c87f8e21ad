import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';

// Fields and rules work with "YYYY-MM-DD", which can be compared as it stands. The bank and the customer read "DD/MM/YYYY".

/** By the bank's clock. */
export const today = () => DateUtil.format(KovUser.serverNow(), 'YYYY-MM-DD');
export const writeDay = (day: string) => DateUtil.formatDate(day, 'YYYY-MM-DD', 'DD/MM/YYYY');
