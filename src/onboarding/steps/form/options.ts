import { DateUtil } from '@/core/date';
import type { Option } from '@/design-system/components/choice/options';

/** Converts one of the bank's lists to options. */
export const optionsOf = <Entry>(entries: Entry[] = [], id: keyof Entry, label: keyof Entry): Option[] =>
  entries.map((entry) => ({ id: String(entry[id]), label: String(entry[label]) }));

/** The format in which the server sends these lists. */
export type Listed<Id extends string, Label extends string> = (Record<Id, number> & Record<Label, string>)[];

/** Converts a stored code to a form value. 0 means that nothing was chosen. */
export const idOf = (code?: number | string) => (Number(code) > 0 ? String(code) : '');

/** Converts a stored date to a form value. If it can't be read, the field is empty. */
export const dayOf = (date: string | number = '') => DateUtil.format(String(date));

export const codeOf = (id: string) => Number(id) || undefined;

export const YES_OR_NO = [
  { id: 'S', label: 'Sim' },
  { id: 'N', label: 'Não' },
];
