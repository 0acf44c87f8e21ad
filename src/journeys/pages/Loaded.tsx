import type { ReactNode } from 'react';
import { View } from 'react-native';
import { customerText } from '@/core/errors';
import { createStyles, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { wayToNewLogin } from '../task/expired';
import { Message } from './Message';

interface Props<T> {
  /** What `useQuery` gives. */
  query: { data: T | undefined; error: Error | null; refetch(): unknown };
  /** How many cards are on their way. */
  shapes?: number;
  /** The content is a list, which brings the screen's margins along. */
  isList?: boolean;
  /** Tells the customer what went wrong. */
  why?(error: Error): string;
  children(data: T): ReactNode;
}

export const tryAgain = () => inLanguage('Tentar de novo', 'Try again');

/** Server data on a screen: first the shape of what comes, then the content, or what went wrong and another try. */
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
