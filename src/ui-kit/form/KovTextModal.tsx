/*
 * Shows a dialog with an optional icon, a title, a text and one field, and reports how it ended.
 * `show` opens it through `KovModal` and gives `TextDialog` an `onEnd` that closes it.
 * `AskedValue` supplies the `enter` function for the confirm button and passes the text to
 * `onValue`; the cancel button and a close request both end in `onDismissModal`.
 */
import { Keyboard, View } from 'react-native';
import { NewsMark } from '@/design-system/components/icon/NewsMark';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovButton } from '../basics/KovButton';
import { KovIcon } from '../basics/KovIcon';
import { KovText } from '../basics/KovText';
import { KovModal } from '../overlays/KovModal';
import { AskedValue } from './AskedValue';
import type { TextEntryProps } from './text-entry';

export interface KovTextModalOptions extends TextEntryProps {
  title?: string;
  iconName?: string;
  smallIcon?: boolean;
  bodyText?: string;
  inputType?: TextEntryProps['type'];
  textLabel?: string;
  /** Shown if the customer confirms without typing anything. */
  requiredMessage?: string;
  cancelButtonText?: string;
  confirmButtonText?: string;
  onEnterButton?(text: string): void;
  onDismissModal?(): void;
}

const KovTextModalStyles = createStyles((tokens) => ({
  dialog: { padding: tokens.SizeSpaceLarge, gap: tokens.SizeSpaceRegular },
  mark: { alignSelf: 'center' },
  // Buttons with long labels wrap, so that they are below each other.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceSmall },
  button: { flexGrow: 1, maxWidth: '100%', paddingHorizontal: 14 },
}));

type Props = KovTextModalOptions & { onEnd(): void };

function TextDialog({ onEnd, title, iconName, smallIcon, bodyText, onEnterButton, onDismissModal, ...options }: Props) {
  // What remains in `field` goes to the text field. `type`, `label` and `requiredMsg` are set
  // after that spread, so `inputType`, `textLabel` and `requiredMessage` win over options with
  // those names.
  const { inputType, textLabel, requiredMessage, cancelButtonText, confirmButtonText, ...field } = options;
  const styles = useStyles(KovTextModalStyles);
  return (
    <View style={styles.dialog}>
      {iconName && (smallIcon ? <KovIcon name={iconName} size={32} /> : <NewsMark name={iconName} style={styles.mark} />)}
      <KovText alertTitle accessibilityRole="header">
        {title}
      </KovText>
      <KovText alertText>{bodyText}</KovText>
      <AskedValue
        {...field}
        type={inputType}
        label={textLabel}
        requiredMsg={requiredMessage}
        onValue={(text) => {
          // The dialog is closed before the callback, so anything the callback opens comes after
          // this one has been told to close.
          onEnd();
          onEnterButton?.(text);
        }}
        button={(enter) => (
          <View style={styles.buttons}>
            <KovButton
              secondary
              title={cancelButtonText ?? 'CANCELAR'}
              style={styles.button}
              onPress={() => {
                onEnd();
                onDismissModal?.();
              }}
            />
            <KovButton primary title={confirmButtonText ?? 'CONFIRMAR'} style={styles.button} onPress={enter} />
          </View>
        )}
      />
    </View>
  );
}

/** A dialog that asks for one value, usually a password. It closes when the customer confirms or cancels. */
export const KovTextModal = {
  show(options: KovTextModalOptions) {
    // `id` is only read when `close` is called, so `close` must not be called before `showModal`
    // has returned.
    const close = () => KovModal.closeModal(id);
    const id = KovModal.showModal(<TextDialog {...options} onEnd={close} />, {
      accessibilityLabel: [options.title, options.bodyText].filter(Boolean).join('. '),
      closeOnClick: Keyboard.dismiss,
      // Has to close the dialog itself, and then reports the same as the cancel button.
      customRequestClose() {
        close();
        options.onDismissModal?.();
      },
    });
  },
};
