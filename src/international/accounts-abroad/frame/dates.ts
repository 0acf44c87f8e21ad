import { DateUtil } from '@/core/date';
import { abroad } from './store';

const write = (date: string | number, form: Intl.DateTimeFormatOptions, idioma = abroad.getState().idiomaSelecionado) =>
  new Intl.DateTimeFormat(idioma, form).format(DateUtil.newDate(date));

/**
 * "31 de dez. de 2026", or "Dec 31, 2026" in English. The month is written as a word, so that it can't be confused with the day.
 */
export const formatDay = (date: string | number, idioma?: string) =>
  write(date, { day: 'numeric', month: 'short', year: 'numeric' }, idioma);

/** For narrow columns: "31" and "dez". */
export const dayAndMonth = (date: string) => [write(date, { day: '2-digit' }), write(date, { month: 'short' }).replace('.', '')];
