import { screens } from '@/core/bundles';

/** Every bundle shows these on its own stack, without listing them. */
export const journeyScreens = screens({
  CheckoutReceipt: () => import('./receipt/CheckoutReceipt'),
  DocumentPreviewScreen: () => import('./documents/DocumentPreviewScreen'),
  FrequentQuestions: () => import('./help/FrequentQuestions'),
  WebViewScreen: () => import('./pages/WebViewScreen'),
});
