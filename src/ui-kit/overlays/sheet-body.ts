import type { Box } from '@/design-system/box';
import { KovColors } from '../theme/KovColors';

/** What all bodies of a classic sheet take. */
export interface SheetBody extends Box {
  title?: string;
  /** A few words above the title. */
  lead?: string;
  icon?: string;
  description?: string;
  /** Puts two buttons side by side where they fit. */
  inline?: boolean;
  theme?: 'info' | 'critical' | 'error' | (string & {});
  is35Style?: boolean;
  primaryButtonTitle?: string;
  /** The older name of `primaryButtonTitle`. */
  buttonTitle?: string;
  secondaryButtonTitle?: string;
  secondaryButtonOnPress?(): void;
  /** The rest comes from `KovBottomSheet`. */
  id?: string;
  dismissBottomSheet?(): void;
  onPressDismiss?(): void;
  notDismissable?: boolean;
  dismissableByButton?: boolean;
  closeLabel?: string;
}

/** The colours of a sheet's buttons, and the icon of a sheet that brings none. */
export function sheetTheme(name?: string) {
  const { KovYellow, KovBlue, PaleBlue, Red, RedSecondary, White } = KovColors;
  if (name !== 'critical' && name !== 'error') {
    return { primary: { background: KovYellow, text: KovBlue }, secondary: { background: PaleBlue, text: KovBlue }, icon: '' };
  }
  return {
    primary: { background: Red, text: White },
    secondary: { background: RedSecondary, text: Red },
    icon: name === 'error' ? 'ic-close-circle-solid' : '',
  };
}
