/*
 * Shows a password field and a button in a sheet. On submit, the form passes on the handle that
 * the field gave for `secret`, not the password, and this becomes the answer of the sheet.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { Button } from '@/design-system/components/press/Button';
import { inSheet } from '../asking/inSheet';
import { ScreenForm } from '../asking/ScreenForm';
import type { SecretQuestion } from './askSecret';
import { SecretField, type SecretFieldHandle } from './SecretField';

export const openSecretSheet = (question: SecretQuestion) =>
  inSheet<string>({ ...question, paragraph: question.text }, (answer) => <SecretForm {...question} onSecret={answer} />);

type FormProps = SecretQuestion & { onSecret(secret: string): void };

function SecretForm({ title, confirm = title, refusal, note, onSecret, ...field }: FormProps) {
  const input = useRef<SecretFieldHandle>(null);
  // The field's handle exists only after mounting, so an earlier refusal is shown from an effect.
  // It also puts the focus back into the field.
  useEffect(() => {
    if (refusal) input.current?.refuse(refusal);
  }, [refusal]);
  return (
    <ScreenForm onSubmit={({ secret }) => onSecret(secret)}>
      <View style={{ gap: 12 }}>
        {note}
        <SecretField ref={input} name="secret" accessibilityHint={field.text} {...field} autoFocus />
        <Button label={confirm} debounceTime={500} onPressFormBehavior="submit" />
      </View>
    </ScreenForm>
  );
}
