import type { ComponentProps, ReactNode } from 'react';
import { Button } from '@/design-system/components/press/Button';
import type { Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { TaskScreen } from '../../core/TaskScreen';

type Frame = Pick<ComponentProps<typeof TaskScreen>, 'task' | 'title' | 'text' | 'asksToLeave' | 'children'>;

interface Props extends Frame {
  button?: string;
  /** A second button below the main one. */
  other?: { label: string; onPress(): unknown };
  onSubmit(values: Values): unknown;
}

/** A task with a form. */
export function FormStep({ button = 'Continuar', other, onSubmit, children, ...frame }: Props) {
  const footer = (
    <>
      <Button label={button} debounceTime={500} onPressFormBehavior="submit" />
      {other && <Button label={other.label} kind="transparent" onPress={() => void other.onPress()} />}
    </>
  );
  return (
    <TaskScreen {...frame} footer={footer}>
      <ScreenForm onSubmit={onSubmit}>{children}</ScreenForm>
    </TaskScreen>
  );
}

interface LoadedProps<T> {
  task: Frame['task'];
  query: ComponentProps<typeof Loaded<T>>['query'];
  /** Another way to continue, if the data can't be loaded. */
  instead?: Props['other'];
  /** Renders the whole screen. */
  children(data: T): ReactNode;
}

/**
 * A task whose form needs data from the bank. Until they have loaded, only the layout is shown, so that the customer can leave.
 */
export function LoadedStep<T>({ task, query, instead, children }: LoadedProps<T>) {
  if (query.data !== undefined) return children(query.data);
  const way = query.error && instead;
  return (
    <TaskScreen task={task} footer={way && <Button label={way.label} kind="transparent" onPress={() => void way.onPress()} />}>
      <Loaded<unknown> query={query}>{() => null}</Loaded>
    </TaskScreen>
  );
}
