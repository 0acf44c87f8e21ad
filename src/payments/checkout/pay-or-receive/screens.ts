import { screensFor } from '@/core/bundles';

export const payOrReceiveScreens = screensFor(['in Brazil'], {
  PayOrReceiveInitial: () => import('./PayOrReceiveInitial'),

  PayOrReceiveReceiving: () => import('./asking/PayOrReceiveReceiving'),
  PayOrReceiveSelectAccount: () => import('./asking/PayOrReceiveSelectAccount'),
  PayOrReceiveSelectAccountPJ: () => import('./asking/PayOrReceiveSelectAccountPJ'),
  PayOrReceiveRequestDetail: () => import('./asking/PayOrReceiveRequestDetail'),

  PayOrReceiveRequests: () => import('./requests/PayOrReceiveRequests'),
  PayOrReceiveDetailItem: () => import('./requests/PayOrReceiveDetailItem'),
  PayOrReceivePayments: () => import('./requests/PayOrReceivePayments'),
  PayOrReceiveRename: () => import('./requests/PayOrReceiveRename'),

  PayOrReceiveScanner: () => import('./paying/PayOrReceiveScanner'),
  PayOrReceiveLink: () => import('./paying/PayOrReceiveLink'),
  PayOrReceiveCheckout: () => import('./paying/PayOrReceiveCheckout'),
  PayOrReceiveCardPayment: () => import('./paying/PayOrReceiveCardPayment'),
  PayOrReceivePayingSuccess: () => import('./paying/PayOrReceivePayingSuccess'),
});
