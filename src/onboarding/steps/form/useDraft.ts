import { useState } from 'react';

/** What a form holds, all as texts, and the properties that tie a field to it. */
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
