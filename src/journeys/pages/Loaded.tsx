import type { ReactNode } from 'react';
import { View } from 'react-native';
import { customerText } from '@/core/errors';
import { createStyles, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { wayToNewLogin } from '../task/expired';
import { Message } from './Message';

interface Props<T> {
  /** The result of `useQuery`. */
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
  if (query.data !== undefined) return children(query.data);
  if (!query.error) return <Shapes count={shapes} isList={isList} />;
  const logInAgain = wayToNewLogin(query.error);
  const action = logInAgain
    ? { label: inLanguage('Entrar de novo', 'Log in again'), onPress: logInAgain }
    : { label: tryAgain(), onPress: () => void query.refetch() };
  const title = inLanguage('Não foi possível carregar', 'This could not be loaded');
  return <Message iconName="ui-warning" title={title} text={why(query.error)} action={action} />;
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
