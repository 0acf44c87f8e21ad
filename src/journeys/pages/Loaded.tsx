import { type ReactElement, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { OwnMargins } from '@/design-system/components/screen/ScreenContainer';
import { createStyles, useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { AnswerNet } from './AnswerNet';
import { Emptiness, type Filled, type IsList, type WhenEmpty } from './emptiness';
import { failureMessage } from './failure';
import { Message } from './Message';

/** `'drawn'`: the content has something to say even without entries, so it gets the empty list. */
type ListEmpty = WhenEmpty | 'drawn';

type Shown<T, Empty> =
  IsList<T> extends true ? ([Empty] extends ['drawn'] ? T : T extends readonly (infer Entry)[] ? Filled<Entry> : T) : T;

/**
 * What an answer is drawn as. `plan && <Plan />` isn't allowed, because without a plan the screen would be blank. Null is for screens
 * that are only shown until there is an answer. Rows made from a list need `listIn`, which finds the list and asks for `empty`.
 */
export type Drawing<Rows = Filled<ReactNode>> = ReactElement | string | number | Rows | null;

/** If the screen says what it shows without entries, the rows needn't come directly from the list that was found. */
type RowsOf<T, Entry> =
  IsList<T> extends true ? Iterable<ReactNode> : unknown extends Entry ? Filled<ReactNode> : Iterable<ReactNode>;

interface Props<T, Empty, Entry> {
  /** The result of `useAnswer`. */
  query: { data: T | undefined; error: Error | null; refetch(): unknown };
  /** The rest of the screen is already there. */
  isPart?: boolean;
  /** Converts a failure into a text for the customer. */
  why?(error: Error): string;
  /** The second parameter is the list that `listIn` has found. */
  children(data: Shown<T, Empty>, list: Filled<Entry>): Drawing<RowsOf<T, Entry>>;
}

/** The screen is about a list that is only a part of the answer, or made from it. `empty` can then depend on the rest. */
interface ListWithin<T, Entry> {
  listIn(data: T): readonly Entry[] | undefined;
  empty: WhenEmpty | ((data: T) => WhenEmpty);
}

export type LoadedProps<T, Empty extends ListEmpty = ListEmpty, Entry = unknown> = Props<T, Empty, Entry> &
  (
    | ListWithin<T, Entry>
    // If the answer is a list, say what customers see when it's empty.
    | (IsList<T> extends true ? { listIn?: undefined; empty: Empty } : { listIn?: undefined; empty?: undefined })
  );

/** Shows data from a query: first a placeholder, then the content, or why there is none and what the customer can do. */
export function Loaded<T, Empty extends ListEmpty = ListEmpty, Entry = unknown>(props: LoadedProps<T, Empty, Entry>) {
  const { query, isPart = false, why, children, listIn, empty } = props;
  const { data, error, refetch } = query;
  if (data !== undefined) {
    const failure = (fault: Error, onRetry: () => void) => (
      <Message {...failureMessage({ error: fault, why, isPart, onRetry })} />
    );
    const draw = (): ReactNode => {
      const list = listIn ? (listIn(data) ?? []) : data;
      if (Array.isArray(list) && list.length === 0 && empty && empty !== 'drawn') {
        return <Emptiness empty={typeof empty === 'function' ? empty(data) : empty} />;
      }
      return children(data as Shown<T, Empty>, list as Filled<Entry>);
    };
    return (
      <AnswerNet query={query} failure={failure}>
        {draw}
      </AnswerNet>
    );
  }
  if (!error) return <Shapes isPart={isPart} />;
  return <Message {...failureMessage({ error, why, isPart, onRetry: refetch })} />;
}

function Shapes({ isPart }: { isPart: boolean }) {
  const hasMargins = useContext(OwnMargins) && !isPart;
  const styles = useStyles(ShapesStyles);
  return (
    <View
      role="progressbar"
      accessibilityLabel={inLanguage('Carregando', 'Loading')}
      style={[styles.shapes, hasMargins && styles.margins]}
    >
      <View style={styles.shape} />
      {!isPart && <View style={styles.shape} />}
    </View>
  );
}

const ShapesStyles = createStyles((tokens) => ({
  shapes: { gap: tokens.SizeSpaceSemiregular },
  margins: { margin: tokens.SizeSpaceRegular },
  shape: { height: 120, borderRadius: tokens.SizeBorderRadiusLarge, backgroundColor: tokens.ColorBackgroundPressed },
}));
