/*
 * Asks for a secret in a bottom sheet and hands the result to `onEnd` once the sheet is dismissed.
 * Submitting only stores the secret and closes the sheet, so both outcomes end in the same
 * callback.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { FormContext } from '@/design-system/form';
import { createForm } from '@/design-system/form/core';
import type { SecretQuestion } from './askSecret';
import { SecretField, type SecretFieldHandle } from './SecretField';

const bottomSheetId = 'secret';

export function openSecretSheet(question: SecretQuestion, onEnd: (secret?: string) => void) {
  // Stays undefined if the customer closes the sheet without submitting, which tells `onEnd` that
  // there is no secret.
  let given: string | undefined;
  const give = (secret: string) => {
    // Must be stored before closing, because `onDismiss` reads it.
    given = secret;
    closeBottomSheet(bottomSheetId);
  };
  openBottomSheet({
    bottomSheetId,
    title: question.title,
    paragraph: question.text,
    onDismiss: () => onEnd(given),
    children: <SecretForm {...question} onSecret={give} />,
  });
}

function SecretForm({ confirm = 'CONFIRMAR', refusal, onSecret, ...field }: SecretQuestion & { onSecret(secret: string): void }) {
  const [form] = useState(createForm);
  const input = useRef<SecretFieldHandle>(null);
  // The effect returns what `form.own` returns, which React takes as its cleanup.
  useEffect(() => form.own(() => ({ onSubmit: ({ secret }) => onSecret(secret) })), [form, onSecret]);
  useEffect(() => {
    if (refusal) input.current?.refuse(refusal);
  }, [refusal]);
  return (
    <FormContext value={form}>
      <View style={{ gap: 12 }}>
        <SecretField ref={input} name="secret" {...field} autoFocus />
        <Button label={confirm} width="auto" debounceTime={500} onPressFormBehavior="submit" />
      </View>
    </FormContext>
  );
}
