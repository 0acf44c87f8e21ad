/*
 * Describes each way to confirm an identity by its texts, its icon and the function that pushes
 * its screen. RecoveryWays turns these objects into list entries and calls onPress with the
 * navigation and the parameters.
 */
import type { Navigation } from '@/core/navigation';
import type { PasswordParams } from '../client';

/** Opens the two ways to a new password. */
export const PasswordChangeNavigation = {
  openChangePasswordWithCard: (navigation: Navigation, params?: PasswordParams) =>
    navigation.push('ChangePasswordWithCard', params),
  openChangePasswordWithSMS: (navigation: Navigation, params?: PasswordParams) =>
    navigation.push('ChangePasswordWithSMS', params),
};

/**
 * Reads its function while the module loads, so PasswordChangeNavigation has to be defined above.
 */
export const recoverWithCard = {
  id: 'card',
  title: 'Utilizando o cartão',
  description: 'Com o cartão em mãos você altera a senha agora pelo aplicativo.',
  icon: 'credit-card',
  onPress: PasswordChangeNavigation.openChangePasswordWithCard,
};

export const recoverWithSMS = {
  id: 'sms',
  title: 'Via SMS',
  description: 'Altere a senha com código enviado para o número de celular cadastrado.',
  icon: 'message_bubble2',
  onPress: PasswordChangeNavigation.openChangePasswordWithSMS,
};
