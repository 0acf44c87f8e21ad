import type { ReactNode } from 'react';
import type { Telling } from '../task/run';
import { useErrorAlert } from '../task/useErrorAlert';
import { AnswerNet } from './AnswerNet';
import { Emptiness, nextStepOf, type WhenEmpty } from './emptiness';
import { failureMessage, withoutPart } from './failure';
import { Message } from './Message';
import { Shapes, type ShapesProps } from './Shapes';

export interface LoadedProps<T, Entry = unknown> extends ShapesProps {
  /** The result of `useAnswer`. */
  query: { data: T | undefined; error: Error | null; refetch(): unknown };
  /** For a part of the screen that no heading names: what customers read if it can't be loaded, such as "as coberturas". */
  what?: string;
  /** Converts a failure into a text for the customer. */
  why?(error: Error): string;
  /** Tells a failure in an alert instead, for example with `leave` if the screen is useless without the data. */
  alert?: Telling;
  /**
   * Drawn instead of the content if the answer is a list without entries. By default the content gets the empty list. If the bank refuses
   * the list, customers read its words instead, with the same button.
   */
  empty?: WhenEmpty | ((data: T) => WhenEmpty);
  /** If only a part of the answer is the list that the screen is about. The content gets it as second parameter. */
  listIn?(data: T): Entry[] | undefined;
  children(data: T, list: Entry[]): ReactNode;
}

/** Shows data from a query: first a placeholder, then the content, or why there is none and what the customer can do. */
export function Loaded<T, Entry = unknown>({
  query,
  shape,
  what,
  isPart = what !== undefined,
  why,
  alert,
  empty,
  listIn,
  children,
}: LoadedProps<T, Entry>) {
  const { data, error, refetch } = query;
  useErrorAlert(alert && error, alert);
  const told = { why, isPart, title: what && withoutPart(what) };
  if (data !== undefined) {
    const failure = (fault: Error, onRetry: () => void) => <Message {...failureMessage({ ...told, error: fault, onRetry })} />;
    const draw = () => {
      const list = listIn ? (listIn(data) ?? []) : data;
      if (empty !== undefined && Array.isArray(list) && list.length === 0) {
        return <Emptiness empty={typeof empty === 'function' ? empty(data) : empty} />;
      }
      return children(data, list as Entry[]);
    };
    return (
      <AnswerNet query={query} failure={failure}>
        {draw}
      </AnswerNet>
    );
  }
  if (!error || alert) return <Shapes shape={shape} isPart={isPart} />;
  return <Message {...failureMessage({ ...told, error, next: nextStepOf(empty), onRetry: refetch })} />;
}
