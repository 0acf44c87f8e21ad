import type { Box } from '@/design-system/box';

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

/** The sheet's buttons and icon are red. */
export const isCritical = ({ theme }: SheetBody) => theme === 'critical' || theme === 'error';
