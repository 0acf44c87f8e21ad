/*
 * Draws a full-width button whose press opens a sheet for a password, then passes the typed text
 * to the screen. One flag, `isOpen`, drives it: the button and the handle's
 * `onPressShowBottomSheet` set it, while entering or dismissing clears it.
 */
import { useState } from 'react';
import type { Box } from '@/design-system/box';
import type { FieldType } from '@/design-system/masks';
import { KovButton } from '../basics/KovButton';
import { type Held, useHandle } from '../held';
import { KovModalInput } from './KovModalInput';
import { passwordLabel } from './password-label';

export interface KovPasswordInputProps extends Box, Held<{ onPressShowBottomSheet(): void }> {
  /** Screens use one of these two. */
  onSubmit?(password: string): void;
  onPasswordButtonSubmit?(result: { senhaConta: string }): void;
  inputType?: FieldType;
  /** The button's label. */
  title?: string;
  disabled?: boolean;
}

/** A button that asks for the account's password before it confirms. */
export function KovPasswordInput(props: KovPasswordInputProps) {
  const { inputType = 'password6', title = 'CONFIRMAR', onSubmit, onPasswordButtonSubmit, children: _, ...rest } = props;
  const [isOpen, setIsOpen] = useState(false);
  const open = () => setIsOpen(true);
  useHandle(props, { onPressShowBottomSheet: open });

  function enter(senhaConta: string) {
    // Cleared first, so a callback that throws doesn't leave the flag set. Both callbacks are
    // called if a screen passes both.
    setIsOpen(false);
    onSubmit?.(senhaConta);
    onPasswordButtonSubmit?.({ senhaConta });
  }

  return (
    <>
      <KovButton {...rest} primary full title={title} onPress={open} />
      <KovModalInput
        inputModalVisible={isOpen}
        inputLabel={passwordLabel(inputType)}
        inputType={inputType}
        onEnterButton={enter}
        onDismissModal={() => setIsOpen(false)}
      />
    </>
  );
}
