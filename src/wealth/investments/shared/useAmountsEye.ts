import type { NavbarButton } from '@/design-system/components/bar/right-buttons';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';

/** The header button that hides or shows all amounts, also on the home screen. */
export function useAmountsEye(): NavbarButton {
  const isShown = useAmountsShown();
  return {
    iconProps: { name: isShown ? 'ui-visible' : 'ui-hidden' },
    accessibilityLabel: isShown ? 'Ocultar valores' : 'Mostrar valores',
    onPress: () => void showAmounts(!isShown),
  };
}
