/*
 * Gives the setup screens a common frame: it waits for the query, hands the loaded options to the
 * caller's render function inside a form, and shows a submit button in the footer.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import type { Values } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Loaded } from '@/journeys/pages/Loaded';
import { NEXT } from '../constants';

interface Props<T> {
  title: string;
  /**
   * Taken from the props of `Loaded`, so that the query's type follows that component.
   */
  query: ComponentProps<typeof Loaded<T>>['query'];
  onSubmit(values: Values): void;
  children(options: T): ReactNode;
}

/** A form whose options have to be loaded. */
export function SetupFrame<T>({ title, query, onSubmit, children }: Props<T>) {
  // The button depends on the data, so nothing can be submitted before the fields exist.
  return (
    <ScreenContainer header={title} footer={query.data !== undefined && <Button label={NEXT} onPressFormBehavior="submit" />}>
      <Loaded<unknown> query={query}>{(options) => <ScreenForm onSubmit={onSubmit}>{children(options as T)}</ScreenForm>}</Loaded>
    </ScreenContainer>
  );
}
