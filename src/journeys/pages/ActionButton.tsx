import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { type Navigation, type NavigationRecord, type ScreenFor, screenRecord } from '@/core/navigation';
import type { Box } from '@/design-system/box';
import { Button } from '@/design-system/components/press/Button';
import { openEntry } from '../entries/openEntry';
import { useEntries } from '../entries/useEntries';

/** What helps the customer to go on. Only those who can use what it `opens` see it. */
export type Action = { label: string; debounceTime?: number } & (
  | { onPress(): void; opens?: undefined }
  | { opens: ScreenFor | NavigationRecord; onPress?: undefined }
);

export function ActionButton({ opens, onPress, ...button }: Action & Pick<Box, 'style'>) {
  const navigation = useContext(NavigationContext) as unknown as Navigation;
  const target = typeof opens === 'string' ? screenRecord(opens) : opens;
  const isThere = useEntries([{ id: 'action', label: '', target }]).length > 0;
  return (
    isThere && <Button {...button} kind="secondary" size="small" onPress={onPress ?? (() => openEntry({ target }, navigation))} />
  );
}
