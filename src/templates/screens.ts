import { screensFor } from '@/core/bundles';

/** Every bundle can show journeys on its own stack. */
export const templateScreens = screensFor('everybody', {
  Ostrel: () => import('./screen/Ostrel'),
  Base: () => import('./screen/Base'),
  OstrelRedirect: () => import('./screen/OstrelRedirect'),
  QRCodeReaderScreen: () => import('./screen/QRCodeReaderScreen'),
});
