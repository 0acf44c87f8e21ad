/*
 * Asks for a name in a bottom sheet. The form keeps the typed text in its own state and hands it
 * to `answer`, which closes the sheet and so settles the promise of `askName`.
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
}

/**
 * The text is trimmed before the check for emptiness, so " Casa " gives "Casa", while "   " gives
 * undefined, just like cancelling.
 */
function NameForm({ initial = '', maxLength, yes, answer }: Field & { answer(name?: string): void }) {
  const [name, setName] = useState(initial);
  return (
    <View style={{ gap: 8 }}>
      <TextField label="Nome" value={name} onChangeText={setName} maxLength={maxLength} style={{ marginBottom: 16 }} />
      <Button label={yes} width="auto" onPress={() => answer(name.trim() || undefined)} />
      <Button label="Cancelar" width="auto" kind="secondary" onPress={() => answer()} />
    </View>
  );
}

/** An empty name counts as none. */
export const askName = (sheet: SheetEntry, field: Field) =>
  inSheet<string>(sheet, (answer) => <NameForm {...field} answer={answer} />);
