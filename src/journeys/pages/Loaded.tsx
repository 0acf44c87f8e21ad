import type { ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { AnswerNet } from './AnswerNet';
import { failureMessage } from './failure';
import { Message } from './Message';

interface Props<T> {
  /** The result of `useAnswer`. */
  query: { data: T | undefined; error: Error | null; refetch(): unknown };
  /** The rest of the screen is already there. */
  isPart?: boolean;
  /** Number of cards in the loading placeholder. */
  shapes?: number;
  /** Set it if the content is a list, which has its own margins. */
  isList?: boolean;
  /** Converts a failure into a text for the customer. */
  why?(error: Error): string;
  children(data: T): ReactNode;
}

/** Shows data from a query: first a placeholder, then the content, or why there is none and what the customer can do. */
export function Loaded<T>({ query, isPart = false, shapes = isPart ? 1 : 2, isList = false, why, children }: Props<T>) {
  const { data, error, refetch } = query;
  if (data !== undefined) {
    const failure = (fault: Error, drawAgain: () => void) => (
      <Message {...failureMessage({ error: fault, why, isPart, onRetry: () => Promise.resolve(refetch()).finally(drawAgain) })} />
    );
    return (
      <AnswerNet answer={data} failure={failure}>
        <Drawn data={data}>{children}</Drawn>
      </AnswerNet>
    );
  }
  if (!error) return <Shapes count={shapes} isList={isList} />;
  return <Message {...failureMessage({ error, why, isPart, onRetry: refetch })} />;
}

const Drawn = <T,>({ data, children }: { data: T; children(data: T): ReactNode }) => children(data);

const places = ['first', 'second', 'third', 'fourth', 'fifth'];

function Shapes({ count, isList }: { count: number; isList: boolean }) {
  const styles = useStyles(ShapesStyles);
  return (
    <View
      role="progressbar"
      accessibilityLabel={inLanguage('Carregando', 'Loading')}
      style={[styles.shapes, isList && styles.margins]}
    >
      {places.slice(0, count).map((place) => (
        <View key={place} style={styles.shape} />
      ))}
    </View>
  );
}

const ShapesStyles = createStyles((tokens) => ({
  shapes: { gap: tokens.SizeSpaceSemiregular },
  margins: { margin: tokens.SizeSpaceRegular },
  shape: { height: 120, borderRadius: tokens.SizeBorderRadiusLarge, backgroundColor: tokens.ColorBackgroundPressed },
}));
