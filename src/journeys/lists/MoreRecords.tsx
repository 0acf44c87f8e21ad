import { View } from 'react-native';
import { customerText } from '@/core/errors';
import { Button } from '@/design-system/components/press/Button';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovActivityIndicator } from '@/ui-kit/basics/KovActivityIndicator';
import { isRefusedQuestion } from '../task/refused';
import type { Records } from './records';

export interface MoreTexts<Cursor> {
  label: string;
  /** Describes the content of the next page, such as its month. */
  hintOf?(next: Cursor): string;
  /** Shown if the next page couldn't be loaded, unless the bank has said why. */
  failed?: string;
}

/** The end of a list with further pages: a spinner, or a button that loads the next page. */
export function MoreRecords<Cursor>({
  list,
  label,
  hintOf,
  failed = 'Não foi possível carregar. Tente de novo.',
}: MoreTexts<Cursor> & { list: Records<any, Cursor> }) {
  const styles = useStyles(MoreRecordsStyles);
  if (list.next === undefined) return null;
  const whyFailed = isRefusedQuestion(list.error) ? customerText(list.error) : failed;
  const hint = list.hasMoreFailed ? whyFailed : hintOf?.(list.next);
  return (
    <View style={styles.more}>
      {list.isLoadingMore ? (
        <KovActivityIndicator />
      ) : (
        <>
          <Button label={label} kind="secondary" size="small" debounceTime={0} onPress={list.loadMore} style={styles.button} />
          {hint && <Caption soft>{hint}</Caption>}
        </>
      )}
    </View>
  );
}

const MoreRecordsStyles = createStyles((tokens) => ({
  // Equally high with spinner and button, so that the list doesn't jump.
  more: { alignItems: 'center', justifyContent: 'center', gap: tokens.SizeSpaceSmall, minHeight: 104 },
  button: { alignSelf: 'center' },
}));
