import { type ComponentProps, isValidElement, type ReactElement } from 'react';
import { Message } from './Message';

/**
 * What customers see if a list has no entries: a message, or another element, that says what will appear here and what they can do now.
 * Null if the rest of the screen says enough.
 */
export type WhenEmpty = ComponentProps<typeof Message> | ReactElement | null;

/** Replaces a list without entries. */
export function Emptiness({ empty }: { empty?: WhenEmpty }) {
  if (!empty || isValidElement(empty)) return empty ?? null;
  return <Message iconName="ui-information" {...empty} />;
}

/** What customers can do now also helps them if the bank refuses to tell whether they have any. */
export const nextStepOf = (empty?: WhenEmpty | ((data: never) => WhenEmpty)) =>
  empty && typeof empty === 'object' && 'action' in empty ? empty.action : undefined;
