import { View } from 'react-native';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import type { FieldType } from '@/design-system/masks';
import { KovButton } from '../basics/KovButton';
import { AskedValue } from './AskedValue';
import { isSecret } from './keyboardFor';

interface ValueQuestion {
  label: string;
  type: FieldType;
  buttonLabel?: string;
  /** The sheet stays open until `close` is called. */
  onValue(text: string): void;
  /** Called when the sheet has closed, whoever closed it. */
  onClosed(): void;
}

let opened = 0;

/** Asks for a single value, usually a password, in a sheet. Returns a function that closes it. */
export function openValueSheet({ label, type, buttonLabel = 'CONFIRMAR', onValue, onClosed }: ValueQuestion) {
  opened += 1;
  const bottomSheetId = `value ${opened}`;
  let isOpen = true;
  openBottomSheet({
    bottomSheetId,
    title: isSecret(type) ? 'Confirme com sua senha' : 'Preencha para continuar',
    onDismiss() {
      isOpen = false;
      onClosed();
    },
    children: (
      <View style={{ gap: 12 }}>
        <AskedValue
          label={label}
          type={type}
          onValue={onValue}
          button={(enter) => <KovButton primary title={buttonLabel} onPress={enter} />}
        />
      </View>
    ),
  });
  return () => {
    if (isOpen) closeBottomSheet(bottomSheetId);
  };
}
