/*
 * Draws the buttons that act on all selected messages at once. Number and handlers come from the
 * edition that the list passes in, so the footer has no state of its own and follows each change
 * of the selection.
 */
import { View } from 'react-native';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { createStyles, useStyles } from '@/design-system/theme';
import type { useBatchEdition } from './useBatchEdition';

/** Actions for the selected messages. Without a login they can't be deleted, because somebody else may be holding the phone. */
export function EditionFooter({ edition }: { edition: ReturnType<typeof useBatchEdition> }) {
  const styles = useStyles(EditionFooterStyles);
  // The labels name the number from two on: 3 gives "Excluir 3", while 1 and 0 give the plain
  // "Excluir".
  const count = edition.selectionCount;
  // Common to both buttons. With nothing selected they are disabled, so no change starts with an
  // empty list of codes from here.
  const button = { size: 'small', disabled: count === 0, style: styles.button } as const;
  return (
    <View style={styles.footer}>
      <Button
        {...button}
        kind="secondary"
        label={count > 1 ? `Marcar ${count} como lidas` : 'Marcar como lida'}
        onPress={edition.markAsReadSelectedMessages}
      />
      {KovUser.isUserLoggedIn() && (
        <Button
          {...button}
          kind="critical"
          label={count > 1 ? `Excluir ${count}` : 'Excluir'}
          onPress={edition.deleteSelectedMessages}
        />
      )}
    </View>
  );
}

/**
 * flexGrow lets "Marcar como lida" fill the row when the delete button is absent.
 */
const EditionFooterStyles = createStyles((tokens) => ({
  footer: {
    flexDirection: 'row',
    gap: tokens.SizeSpaceSmall,
    padding: tokens.SizeSpaceSemiregular,
    borderTopWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorBorderDefault,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  button: { flexGrow: 1 },
}));
