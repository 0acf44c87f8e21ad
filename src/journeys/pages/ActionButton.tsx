import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { missingNeed } from '@/core/bundles';
import { type Navigation, pressBack, type ScreenFor, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import type { Box } from '@/design-system/box';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';

/** What helps the customer to go on. */
export interface Action {
  label: string;
  /** A screen. Customers who may not use it don't see the button. */
  opens?: ScreenFor;
  /** For anything else. By default it goes back, for example to change what was entered there. */
  onPress?(): void;
  debounceTime?: number;
}

export function ActionButton({
  opens,
  onPress = pressBack,
  isLink,
  ...button
}: Action & Pick<Box, 'style'> & { isLink?: boolean }) {
  const navigation = useContext(NavigationContext) as unknown as Navigation;
  if (opens && missingNeed({ target: opens })) return null;
  const press = opens ? () => void open(screenRecord(opens), navigation) : onPress;
  if (isLink) return <LinkNavigation {...button} size="small" accessibilityRole="button" onPress={press} />;
  return <Button {...button} kind="secondary" size="small" onPress={press} />;
}
