import { entryOf, isRecord } from '@/templates';

const PLACEHOLDER = /\{[\w.|]*\}/g;

const valueAt = (record: unknown, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (isRecord(value) ? (entryOf(value, key) ?? '') : ''), record);

/** Replaces each placeholder such as "{imovel.tipo}" with the value from the record, or with nothing if there is none. */
export function fillTemplateFields(text: string, data: Record<string, unknown> = {}): string {
  if (!text.match(PLACEHOLDER) || Object.keys(data).length === 0) return '';
  return text.replace(PLACEHOLDER, (found) => String(valueAt(data, found.slice(1, -1))));
}

/** Fills in the placeholders of one of the wizard's texts. */
export const written = (text = '', data: Record<string, unknown>) =>
  text.match(PLACEHOLDER) ? fillTemplateFields(text, data) : text;
