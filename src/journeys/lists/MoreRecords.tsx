import { View } from 'react-native';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovActivityIndicator } from '@/ui-kit/basics/KovActivityIndicator';
import type { Records } from './records';

export interface MoreTexts<Cursor> {
  label: string;
  /** Says what the following page holds, such as its month. */
  hintOf?(next: Cursor): string;
  /** Said when the page didn't come. */
  failed?: string;
}

/** The end of a list that isn't all there: a page is on its way, or can be asked for. */
export function MoreRecords<Cursor>({
  list,
  label,
  hintOf,
  failed = 'Não foi possível carregar. Tente de novo.',
}: MoreTexts<Cursor> & { list: Records<any, Cursor> }) {
  const styles = useStyles(MoreRecordsStyles);
  if (list.next === undefined) return null;
  const hint = list.hasMoreFailed ? failed : hintOf?.(list.next);
  return (
    <View style={styles.more}>
      {list.isLoadingMore ? (
        <KovActivityIndicator />
      ) : (
        <>
          <Button label={label} kind="secondary" size="small" debounceTime={0} onPress={list.loadMore} style={styles.button} />
          {hint && <Caption color={styles.soft}>{hint}</Caption>}
        </>
      )}
    </View>
  );
}

const MoreRecordsStyles = createStyles((tokens) => ({
  // As high with the spinner as with the button, so that the list doesn't jump.
  more: { alignItems: 'center', justifyContent: 'center', gap: tokens.SizeSpaceSmall, minHeight: 104 },
  button: { alignSelf: 'center' },
  soft: tokens.ColorTextSoft,
}));
