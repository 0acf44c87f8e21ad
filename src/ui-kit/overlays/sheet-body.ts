import type { Box } from '@/design-system/box';

/** Properties that all bodies of a classic sheet accept. */
export interface SheetBody extends Box {
  title?: string;
  /** A few words above the title. */
  lead?: string;
  icon?: string;
  description?: string;
  /** Puts two buttons next to each other if there is enough space. */
  inline?: boolean;
  theme?: 'info' | 'critical' | 'error' | (string & {});
  is35Style?: boolean;
  primaryButtonTitle?: string;
  /** The old name of `primaryButtonTitle`. */
  buttonTitle?: string;
  secondaryButtonTitle?: string;
  secondaryButtonOnPress?(): void;
  /** What `KovBottomSheet` sets itself. */
  id?: string;
  dismissBottomSheet?(): void;
  onPressDismiss?(): void;
  notDismissable?: boolean;
  dismissableByButton?: boolean;
  closeLabel?: string;
}

/** For a red icon and red buttons. */
export const isCritical = ({ theme }: SheetBody) => theme === 'critical' || theme === 'error';
