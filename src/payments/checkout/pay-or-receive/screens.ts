/*
 * Maps each screen's name to a function that imports its module, so the module is requested when
 * that function is called and not when this table is read. The screens form three groups, each
 * with its own conditions for the customer, and are joined into one table. Moving a line to
 * another group changes who can open that screen.
 */
import { joinScreens, screensFor } from '@/core/bundles';

/** Requests can also be created before the login. Everybody in Brazil can pay them, except companies. */
export const payOrReceiveScreens = joinScreens(
  screensFor(['in Brazil', 'visitors too'], { PayOrReceiveInitial: () => import('./PayOrReceiveInitial') }),
  screensFor(['account in reais'], {
    // Managing requests needs an account in reais, since the money must arrive somewhere.
    PayOrReceiveReceiving: () => import('./asking/PayOrReceiveReceiving'),
    PayOrReceiveSelectAccount: () => import('./asking/PayOrReceiveSelectAccount'),
    PayOrReceiveSelectAccountPJ: () => import('./asking/PayOrReceiveSelectAccountPJ'),
    PayOrReceiveRequestDetail: () => import('./asking/PayOrReceiveRequestDetail'),

    PayOrReceiveRequests: () => import('./requests/PayOrReceiveRequests'),
    PayOrReceiveDetailItem: () => import('./requests/PayOrReceiveDetailItem'),
    PayOrReceivePayments: () => import('./requests/PayOrReceivePayments'),
    PayOrReceiveRename: () => import('./requests/PayOrReceiveRename'),
  }),
  screensFor(['in Brazil', 'person'], {
    PayOrReceiveScanner: () => import('./paying/PayOrReceiveScanner'),
    PayOrReceiveLink: () => import('./paying/PayOrReceiveLink'),
    PayOrReceiveCheckout: () => import('./paying/PayOrReceiveCheckout'),
    PayOrReceiveCardPayment: () => import('./paying/PayOrReceiveCardPayment'),
    PayOrReceivePayingSuccess: () => import('./paying/PayOrReceivePayingSuccess'),
  }),
);
