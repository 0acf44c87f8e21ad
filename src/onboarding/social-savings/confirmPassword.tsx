/*
 * Asks for the 6-digit password again in a bottom sheet and calls onConfirmed when it matches the
 * one chosen earlier. A wrong entry is refused in the field itself.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { takeSecret } from '@/core/user';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { SecretField, type SecretFieldHandle } from '@/journeys/secret/SecretField';
import { chosenPasswords } from '../guided/chosenPasswords';

/**
 * Opening and closing must use the same id, otherwise the sheet would stay open after a match.
 */
const SHEET = 'ModalSenhaFinal';
/**
 * The form hands over its values by field name, so the field and the submit handler share this
 * constant.
 */
const FIELD = 'password6FinalConfirm';
const WRONG = 'Verifique se sua senha está correta e tente novamente.';

/** The bank doesn't have the new password yet, so the app itself compares the two. */
export const confirmPassword = (onConfirmed: () => void) =>
  openBottomSheet({
    bottomSheetId: SHEET,
    title: 'Confirme com a senha que você criou',
    withoutHeaderMarginBottom: true,
    children: <FinalPassword onConfirmed={onConfirmed} />,
  });

function FinalPassword({ onConfirmed }: { onConfirmed(): void }) {
  const field = useRef<SecretFieldHandle>(null);
  function validarSenha(handle: string) {
    // The form value is a handle, which takeSecret turns into the password. After a mismatch, the
    // return skips the two lines below, so the sheet stays open for another try.
    if (takeSecret(handle) !== chosenPasswords.read(6)) return field.current?.refuse(WRONG);
    // The sheet is told to close before onConfirmed runs, so whatever follows doesn't start
    // beneath it.
    closeBottomSheet(SHEET);
    onConfirmed();
  }
  return (
    <ScreenForm onSubmit={(handles) => validarSenha(handles[FIELD])}>
      <View style={{ gap: 12, paddingTop: 12 }}>
        <SecretField ref={field} name={FIELD} label="Senha de 6 números" length={6} errors={{ empty: WRONG }} autoFocus />
        <Button label="CONFIRMAR" debounceTime={500} onPressFormBehavior="submit" />
      </View>
    </ScreenForm>
  );
}
