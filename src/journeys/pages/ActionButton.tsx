import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { missingNeed } from '@/core/bundles';
import { type Navigation, type ScreenFor, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import type { Box } from '@/design-system/box';
import { Button } from '@/design-system/components/press/Button';

/** What helps the customer to go on. Only those who may use the screen that it `opens` see it. */
export type Action = { label: string; debounceTime?: number } & (
  | { onPress(): void; opens?: undefined }
  | { opens: ScreenFor; onPress?: undefined }
);

export function ActionButton({ opens, onPress, ...button }: Action & Pick<Box, 'style'>) {
  const navigation = useContext(NavigationContext) as unknown as Navigation;
  if (opens && missingNeed({ target: opens })) return null;
  const press = opens ? () => void open(screenRecord(opens), navigation) : onPress;
  return <Button {...button} kind="secondary" size="small" onPress={press} />;
}
