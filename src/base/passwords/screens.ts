import { screensFor } from '@/core/bundles';

const form = () => import('./PasswordFormScreen');
const result = () => import('./PasswordResultScreen');

export const passwordScreens = screensFor('everybody', {
  PasswordCentralScreen: () => import('./PasswordCentralScreen'),

  RegisterPassword4Digits: form,
  ChangePassword4Digits: form,
  ChangePassword6Digits: form,
  ChangePasswordPJ: form,
  UnlockPassword4Digits: form,
  UnlockPassword6Digits: form,
  UnlockPassword8Digits: form,
  LockPassword4Digits: form,
  LockPassword8Digits: form,
  RequestSyllabicPassword: form,

  ForgotPassword: () => import('./forgotten/ForgotPassword'),
  ChangePasswordWithCard: () => import('./forgotten/ChangePasswordWithCard'),
  ChangePasswordWithSMS: () => import('./forgotten/ChangePasswordWithSMS'),
  NewPassword: form,

  // For users of a company.
  BlockedPasswordMessage: () => import('./company/BlockedPasswordMessage'),
  PasswordRecover: () => import('./company/PasswordRecover'),
  RegisterPasswordPJLastDigits: () => import('./company/RegisterPasswordPJLastDigits'),

  SuccessfulPassword: result,
  PasswordChanged6Digits: result,
  ATMConfirmation: result,
});
