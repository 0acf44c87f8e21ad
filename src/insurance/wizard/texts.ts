import { entryOf, isRecord } from '@/templates';
import type { WizardComponent, WizardScreen } from './description';
import { idOfItem } from './values';

const PLACEHOLDER = /\{[\w.|]*\}/g;

const valueAt = (record: unknown, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (isRecord(value) ? (entryOf(value, key) ?? '') : ''), record);

/** Replaces each placeholder such as "{imovel.tipo}" with the value from the record, or with nothing if there is none. */
export function fillTemplateFields(text: string, data: Record<string, unknown> = {}): string {
  if (!text.match(PLACEHOLDER) || Object.keys(data).length === 0) return '';
  return text.replace(PLACEHOLDER, (found) => String(valueAt(data, found.slice(1, -1))));
}

const written = (text: string, data: Record<string, unknown>) =>
  text.match(PLACEHOLDER) ? fillTemplateFields(text, data) : text;

/** A screen as the customer reads it, with all placeholders filled in. */
export function writtenScreen(screen: WizardScreen, data: Record<string, unknown>): WizardScreen {
  function write<T extends object>(record: T, ...more: string[]): T {
    const texts = Object.entries(record).filter(
      ([name, text]) => typeof text === 'string' && ['title', 'subtitle', 'description', ...more].includes(name),
    );
    return { ...record, ...Object.fromEntries(texts.map(([name, text]) => [name, written(text, data)])) };
  }
  const writeComponent = ({ items, props, ...component }: WizardComponent): WizardComponent => ({
    ...(component.type === 'text' ? write(component, 'value') : write(component)),
    props: props && write(props),
    // The value of a choice isn't shown. It is sent as the insurer has written it.
    items: items?.map((item) =>
      component.type === 'listSimpleItem' ? write(item, 'value') : { ...write(item), value: idOfItem(item) },
    ),
  });
  return { ...write(screen), components: screen.components.map(writeComponent) };
}
