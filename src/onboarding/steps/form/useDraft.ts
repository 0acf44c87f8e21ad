import { useState } from 'react';

/** A form's values, which are all text, and the properties that connect a field with its value. */
export function useDraft<Draft extends { [Name in keyof Draft]: string }>(initial: Draft) {
  const [draft, setDraft] = useState(initial);
  const change = (next: Partial<Draft>) => setDraft((former) => ({ ...former, ...next }));
  const set = (name: keyof Draft) => (value: string) => change({ [name]: value } as Partial<Draft>);
  return {
    draft,
    change,
    typed: (name: keyof Draft & string) => ({ name, value: draft[name] as string, onChangeText: set(name) }),
    chosen: (name: keyof Draft & string) => ({ name, value: draft[name] as string, onSelect: set(name) }),
  };
}
