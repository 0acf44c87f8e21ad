import { KovNavigation } from '@/core/navigation';
import type { HeaderButton } from '@/ui-kit/header/header-buttons';

// The cross in the header, which closes the whole journey.

const exit = { imageName: 'close', accessibilityLabel: 'Sair' };

/** Closes the given module, by default the one in front. */
export const ModuleCloseButton = (module?: string): HeaderButton => ({
  ...exit,
  onPress: () => void KovNavigation.closeModule(module),
});

/** For journeys in which leaving could lose something: `showModal` has to ask the customer and then close it. */
export const ExitModalButton = (showModal: () => void): HeaderButton => ({ ...exit, onPress: showModal });
