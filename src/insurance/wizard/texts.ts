import { entryOf, isRecord } from '@/templates';

const PLACEHOLDER = /\{[\w.|]*\}/g;

const valueAt = (record: unknown, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (isRecord(value) ? (entryOf(value, key) ?? '') : ''), record);

/** Fills each "{imovel.tipo}" with what the record holds there, and with nothing where it holds nothing. */
export function fillTemplateFields(text: string, data: Record<string, unknown> = {}): string {
  if (!text.match(PLACEHOLDER) || Object.keys(data).length === 0) return '';
  return text.replace(PLACEHOLDER, (found) => String(valueAt(data, found.slice(1, -1))));
}

/** A text of the wizard as the customer reads it. One without placeholders stays. */
export const written = (text = '', data: Record<string, unknown>) =>
  text.match(PLACEHOLDER) ? fillTemplateFields(text, data) : text;
