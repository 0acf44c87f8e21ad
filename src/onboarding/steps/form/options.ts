import type { Option } from '@/design-system/components/choice/options';

/** The entries of one of the bank's lists as options. One without a code or a name isn't offered. */
export const optionsOf = <Entry>(entries: Entry[] | undefined, id: keyof Entry, label: keyof Entry): Option[] =>
  (entries ?? [])
    .filter((entry) => entry[id] && entry[label])
    .map((entry) => ({ id: String(entry[id]), label: String(entry[label]) }));

/** Such a list as the server sends it. */
export type Listed<Id extends string, Label extends string> = (Record<Id, number> & Record<Label, string>)[];

/** A stored code as a form holds it: 0 is no choice. */
export const idOf = (code?: number | string) => (Number(code) > 0 ? String(code) : '');

export const codeOf = (id: string) => Number(id) || undefined;

export const YES_OR_NO = [
  { id: 'S', label: 'Sim' },
  { id: 'N', label: 'Não' },
];
