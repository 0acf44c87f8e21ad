/*
 * Names the further screens of the login and wraps each import in a function, so that a screen's
 * code isn't loaded together with this list.
 */
import { screensFor } from '@/core/bundles';

/** All screens of the login except the first one. */
export const loginScreens = screensFor('everybody', {
  NewAccount: () => import('./new-account/NewAccount'),
  LoginModal: () => import('./screen/LoginModal'),
  LoginCamera: () => import('./shortcuts/LoginCamera'),
  EnterPasswordPJ: () => import('./company/EnterPasswordPJ'),
  SafeModeLoginScreen: () => import('./safe-mode/SafeModeLoginScreen'),
  TouchIdAuthorization: () => import('./biometry/TouchIdAuthorization'),
});
