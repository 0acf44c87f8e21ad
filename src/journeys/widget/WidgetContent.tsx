/*
 * Chooses what the body of a widget shows from the state of its query. Data comes first, even if
 * there is also an error, and is drawn inside `AnswerNet`, which receives the same query and the
 * same failure view. Without data, an error shows the message with a retry, and everything else
 * shows the placeholder.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';
import { AnswerNet } from '../pages/AnswerNet';
import { failureMessage } from '../pages/failure';
import { Message } from '../pages/Message';

interface Props<T> {
  /** The result of `useAnswer`. */
  query: { data: T | undefined; error: Error | null; isFetching: boolean; refetch(): unknown };
  /** Replaces the standard placeholder. */
  shape?: ReactNode;
  /**
   * Called only with loaded data, which can be null but not undefined.
   */
  children(data: T): ReactNode;
}

/** Shows the data, a placeholder while it is loading, or a button to try again. */
export function WidgetContent<T>({ query, shape = <WidgetShape />, children }: Props<T>) {
  const { data, error, isFetching, refetch } = query;
  const failure = (fault: Error, onRetry: () => unknown) => (
    <View style={{ marginTop: 8 }}>
      <Message {...failureMessage({ error: fault, isPart: true, title: 'Não foi possível carregar', onRetry })} />
    </View>
  );
  // Compares with undefined, because null, 0 or an empty list is a valid answer and mustn't look
  // like loading.
  if (data !== undefined) {
    return (
      <AnswerNet query={query} failure={failure}>
        {() => children(data)}
      </AnswerNet>
    );
  }
  // During a retry `isFetching` is true, so the placeholder takes the message's place until the
  // new attempt ends.
  if (error && !isFetching) return failure(error, refetch);
  // Screen readers shouldn't announce something as loading that hasn't started yet.
  return <View aria-hidden={!isFetching}>{shape}</View>;
}

function WidgetShape() {
  const styles = useStyles(WidgetShapeStyles);
  return (
    <View role="progressbar" accessibilityLabel="Carregando" style={styles.shape}>
      <View style={[styles.line, { width: '70%' }]} />
      <View style={styles.line} />
      <View style={[styles.line, { width: '85%' }]} />
    </View>
  );
}

const WidgetShapeStyles = createStyles((tokens) => ({
  shape: { gap: tokens.SizeSpaceRegular, paddingVertical: tokens.SizeSpaceRegular },
  line: { height: 14, borderRadius: 7, backgroundColor: tokens.ColorBackgroundLoading },
}));
