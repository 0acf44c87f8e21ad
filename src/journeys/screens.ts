import { screensFor } from '@/core/bundles';

/** Every bundle can show these screens without listing them. */
export const journeyScreens = screensFor('everybody', {
  CheckoutReceipt: () => import('./receipt/CheckoutReceipt'),
  DocumentPreviewScreen: () => import('./documents/DocumentPreviewScreen'),
  FrequentQuestions: () => import('./help/FrequentQuestions'),
  WebViewScreen: () => import('./pages/WebViewScreen'),
});
