/*
 * Maps the route names of the account-data steps to their screens, each imported on demand; the
 * error route borrows the guided error page.
 */
import { screensFor } from '@/core/bundles';

export const accountDataScreens = screensFor('everybody', {
  PasswordInfo: () => import('./PasswordInfo'),
  PasswordSixDigit: () => import('./PasswordSixDigit'),
  PasswordEightDigit: () => import('./PasswordEightDigit'),
  AccountTerms: () => import('./AccountTerms'),
  AccountDataInput: () => import('./AccountDataInput'),
  AccountDataError: () => import('../guided/ErrorPage'),
});
