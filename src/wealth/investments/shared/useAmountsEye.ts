import type { NavbarButton } from '@/design-system/components/bar/right-buttons';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';

/** The button of a bar that hides the amounts and shows them again, here and on the home alike. */
export function useAmountsEye(): NavbarButton {
  const isShown = useAmountsShown();
  return {
    iconProps: { name: isShown ? 'ui-visible' : 'ui-hidden' },
    accessibilityLabel: isShown ? 'Ocultar valores' : 'Mostrar valores',
    onPress: () => void showAmounts(!isShown),
  };
}
