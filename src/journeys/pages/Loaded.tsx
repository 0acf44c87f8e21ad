import type { ReactNode } from 'react';
import { View } from 'react-native';
import { customerText } from '@/core/errors';
import { createStyles, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { wayToNewLogin } from '../task/expired';
import { AnswerNet } from './AnswerNet';
import { Message } from './Message';

interface Props<T> {
  /** The result of `useAnswer`. */
  query: { data: T | undefined; error: Error | null; refetch(): unknown };
  /** Number of cards in the loading placeholder. */
  shapes?: number;
  /** Set it if the content is a list, which has its own margins. */
  isList?: boolean;
  /** Converts a failure into a text for the customer. */
  why?(error: Error): string;
  children(data: T): ReactNode;
}

export const tryAgain = () => inLanguage('Tentar de novo', 'Try again');

/** Shows data from a query: first a placeholder, then the content, or an error with a button to try again. */
export function Loaded<T>({ query, shapes = 2, isList = false, why = customerText, children }: Props<T>) {
  const { data, error, refetch } = query;
  if (data !== undefined) {
    const failure = (fault: Error, drawAgain: () => void) => (
      <Failure error={fault} why={why} onRetry={() => Promise.resolve(refetch()).finally(drawAgain)} />
    );
    return (
      <AnswerNet answer={data} failure={failure}>
        <Drawn data={data}>{children}</Drawn>
      </AnswerNet>
    );
  }
  if (!error) return <Shapes count={shapes} isList={isList} />;
  return <Failure error={error} why={why} onRetry={refetch} />;
}

const Drawn = <T,>({ data, children }: { data: T; children(data: T): ReactNode }) => children(data);

function Failure({ error, why, onRetry }: { error: Error; why(error: Error): string; onRetry(): unknown }) {
  const logInAgain = wayToNewLogin(error);
  const action = logInAgain
    ? { label: inLanguage('Entrar de novo', 'Log in again'), onPress: logInAgain }
    : { label: tryAgain(), onPress: () => void onRetry() };
  const title = inLanguage('Não foi possível carregar', 'This could not be loaded');
  return <Message iconName="ui-warning" title={title} text={why(error)} action={action} />;
}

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
