/*
 * Asks for a name in a sheet. The form keeps the draft itself and only passes the result to
 * `answer`, which closes the sheet.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TextField } from '@/design-system/components/field/TextField';
import type { SheetEntry } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { inSheet } from './inSheet';

interface Field {
  initial?: string;
  maxLength: number;
  yes: string;
  /** The error message for an empty name. Without it, confirming an empty name closes the sheet. */
  missing?: string;
}

/**
 * Cancelling and confirming an empty name both answer undefined, so callers can't tell them apart.
 */
function NameForm({ initial = '', maxLength, yes, missing, answer }: Field & { answer(name?: string): void }) {
  const [name, setName] = useState(initial);
  // Spaces alone count as empty. With `missing` set, the error shows and the button is disabled
  // from the start if there is no initial name.
  const error = name.trim() === '' ? missing : undefined;
  return (
    <View style={{ gap: 8 }}>
      <TextField
        label="Nome"
        value={name}
        onChangeText={setName}
        maxLength={maxLength}
        error={error}
        style={{ marginBottom: 16 }}
      />
      <Button label={yes} disabled={error !== undefined} onPress={() => answer(name.trim() || undefined)} />
      <Button label="Cancelar" kind="secondary" onPress={() => answer()} />
    </View>
  );
}

/** An empty name counts as no answer. */
export const askName = (sheet: SheetEntry, field: Field) =>
  inSheet<string>(sheet, (answer) => <NameForm {...field} answer={answer} />);
