import { type ComponentProps, isValidElement, type ReactElement } from 'react';
import { inLanguage } from '@/design-system/translations/language';
import { Message } from './Message';

/**
 * What customers see if a list has no entries:
 *
 * - a message, or another element, that says what will appear here and what they can do now.
 * - `'never'`: there are always some, for example months or kinds of documents to choose from. If the bank sends none after all,
 *   customers read that nothing is available now.
 * - `'left out'`: nothing, because the rest of the screen says enough without the list.
 */
export type WhenEmpty = ComponentProps<typeof Message> | ReactElement | 'never' | 'left out';

/** A list that has at least one entry. What `map` makes of it has as many. */
export interface Filled<T> extends Array<T> {
  0: T;
  map<U>(change: (entry: T, place: number, all: T[]) => U): Filled<U>;
}

/** Whether an answer is a list that can be empty. Several answers that were requested together are no such list. */
export type IsList<T> = 0 extends 1 & T
  ? false
  : [T] extends [readonly [unknown, ...unknown[]]]
    ? false
    : [T] extends [readonly unknown[]]
      ? true
      : false;

/** Replaces a list without entries. */
export function Emptiness({ empty }: { empty: WhenEmpty | undefined }) {
  if (empty === undefined || empty === 'left out') return null;
  if (isValidElement(empty)) return empty;
  return <Message iconName="ui-information" {...(empty === 'never' ? unavailable() : empty)} />;
}

const unavailable = () => ({
  title: inLanguage('Não há nada disponível agora', 'Nothing is available right now'),
  text: inLanguage('Volte mais tarde para continuar.', 'Come back later to go on.'),
});
