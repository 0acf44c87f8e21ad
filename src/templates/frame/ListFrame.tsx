/*
 * Puts rows into a scrolling list inside a `Frame`. The screen's head and `above` form the list's
 * header and `below` its footer, so they move with the rows. Each row gets its own `Net`, so a row
 * that fails to draw leaves the others standing.
 */
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { List } from '@/design-system/components/line/List';
import { createStyles, useStyles } from '@/design-system/theme';
import { Net } from '../items/Net';
import { Frame, type FrameProps } from './Frame';
import { ScreenHead } from './ScreenHead';

interface Props<T> extends Pick<FrameProps, 'footerLines'> {
  rows: T[];
  /**
   * Called while the `Net` around the row is still being created. Errors are caught if they come
   * from the components it returns, not from the function itself, so reading doubtful data belongs
   * in those components.
   */
  renderRow(row: T, index: number): ReactElement;
  /** Draws all rows as a single card. */
  isCard?: boolean;
  /** `above` and `below` scroll with the rows. */
  above?: ReactNode;
  /**
   * Anything falsy leaves out the footer together with its margin.
   */
  below?: ReactNode;
  testID?: string;
}

/** A frame for long lists. Rows outside of the screen are removed, so they must not have state of their own. */
export function ListFrame<T>({ rows, renderRow, isCard, above, below, footerLines, testID }: Props<T>) {
  const styles = useStyles(ListFrameStyles);
  // Keys are positions, so after a change of `rows` a place can show another row. With `isCard`,
  // rows get no wrapper and no gap, because the caller draws the card around them.
  return (
    <Frame isList footerLines={footerLines}>
      <List
        focusable
        testID={testID}
        data={rows}
        keyExtractor={(_, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        contentContainerStyle={styles.content}
        ListHeaderComponent={
          <View style={styles.above}>
            <ScreenHead />
            {above}
          </View>
        }
        ListFooterComponent={below ? <View style={styles.below}>{below}</View> : null}
        renderItem={({ item, index }) => (
          <Net description={item}>
            {isCard ? renderRow(item, index) : <View style={styles.row}>{renderRow(item, index)}</View>}
          </Net>
        )}
      />
    </Frame>
  );
}

/**
 * `paddingTop` takes precedence over the general `padding` at the top edge.
 */
const ListFrameStyles = createStyles((tokens) => ({
  content: { padding: tokens.SizeSpaceRegular, paddingTop: tokens.SizeSpaceSmall },
  above: { gap: tokens.SizeSpaceSemiregular, marginBottom: tokens.SizeSpaceSemiregular },
  row: { gap: tokens.SizeSpaceSmall, marginBottom: tokens.SizeSpaceSemiregular },
  below: { gap: tokens.SizeSpaceSemiregular, marginTop: tokens.SizeSpaceSemiregular },
}));
