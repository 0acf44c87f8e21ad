/*
 * Builds the header buttons that the remittance screens share.
 */
import { KovBundleNavigation } from '@/core/bundles';

/** Closes the whole bundle. */
export const closeButton = {
  iconProps: { name: 'ui-close' },
  accessibilityLabel: 'Voltar para o Menu',
  onPress: () => void KovBundleNavigation.closeBundle(),
};

/**
 * The caller decides what opens, so the button knows no screen.
 */
export const settingsButton = (onPress: () => void) => ({
  iconProps: { name: 'ui-settings' },
  accessibilityLabel: 'Voltar para o filtro',
  onPress,
});
