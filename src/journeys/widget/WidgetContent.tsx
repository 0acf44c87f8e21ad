import type { ReactNode } from 'react';
import { View } from 'react-native';
import { WidgetFailure } from './WidgetFailure';
import { WidgetNet } from './WidgetNet';
import { WidgetShape } from './WidgetShape';

interface Props<T> {
  /** What `useQuery` gives. */
  query: { data: T | undefined; error: Error | null; isFetching: boolean; refetch(): unknown };
  /** In place of the shape of a few lines. */
  shape?: ReactNode;
  children(data: T): ReactNode;
}

/** What came, the shape of what comes, or another try. */
export function WidgetContent<T>({ query, shape = <WidgetShape />, children }: Props<T>) {
  const { data, error, isFetching, refetch } = query;
  if (data !== undefined) return <WidgetNet>{children(data)}</WidgetNet>;
  if (error && !isFetching) return <WidgetFailure onRetry={refetch} />;
  // Nobody is told that something loads which still waits for its turn.
  return <View aria-hidden={!isFetching}>{shape}</View>;
}
