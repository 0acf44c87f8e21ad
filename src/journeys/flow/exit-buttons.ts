import { KovNavigation } from '@/core/navigation';
import type { HeaderButton } from '@/ui-kit/header/header-buttons';

// The cross in a header that leaves all of what the customer is in.

const exit = { imageName: 'close', accessibilityLabel: 'Sair' };

/** Closes that module, or the one in front. */
export const ModuleCloseButton = (module?: string): HeaderButton => ({
  ...exit,
  onPress: () => void KovNavigation.closeModule(module),
});

/** Where leaving may lose something: `showModal` asks the customer, and leaves. */
export const ExitModalButton = (showModal: () => void): HeaderButton => ({ ...exit, onPress: showModal });
