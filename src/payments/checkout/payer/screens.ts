/*
 * Maps the route names of the payer's checkout to loader functions, in groups that carry the
 * conditions handed to screensFor. The import() calls sit inside functions, so a screen's module
 * is not requested until its loader runs. joinScreens merges these groups with the card screens
 * into one export.
 */
import { joinScreens, screensFor } from '@/core/bundles';
import { paymentCardScreens } from '../cards/screens';

/** Part of the base bundle, because every bundle can open the checkout. */
export const checkoutPayerScreens = joinScreens(
  paymentCardScreens,
  screensFor(['account in reais', 'adult'], { FinancedPaymentSummary: () => import('./confirm/FinancedPaymentSummary') }),
  screensFor(['account in reais'], {
    DebitPaymentSummary: () => import('./confirm/DebitPaymentSummary'),
    PaymentDebitAccountSelection: () => import('./confirm/PaymentDebitAccountSelection'),
    // Second route name for the module above, so a change to that component affects both routes.
    AccountSelection: () => import('./confirm/PaymentDebitAccountSelection'),
  }),
  screensFor(['in Brazil'], {
    CheckoutPayment: () => import('./CheckoutPayment'),
    // Shares its component with CheckoutPayment, but the name matters: for this route useCheckout
    // keeps just solicitationNumber from the parameters.
    CheckoutPaymentLink: () => import('./CheckoutPayment'),

    CardPaymentSummary: () => import('./confirm/CardPaymentSummary'),
    PaymentCreditCardSelection: () => import('./confirm/PaymentCreditCardSelection'),
    PointsPaymentSummary: () => import('./confirm/PointsPaymentSummary'),

    CheckoutPixPaymentScreen: () => import('./pix/CheckoutPixPaymentScreen'),
    PaymentBitfy: () => import('./pix/PaymentBitfy'),
    BrandSelection: () => import('./BrandSelection'),
    OpenFinanceRedirectScreen: () => import('./OpenFinanceRedirectScreen'),

    CheckoutPaymentDetailsScreen: () => import('./result/CheckoutPaymentDetailsScreen'),
    CheckoutPaymentSuccess: () => import('./result/CheckoutPaymentSuccess'),
    PaymentReceipt: () => import('./result/PaymentReceipt'),
    CheckoutPixReceiptScreen: () => import('./result/PaymentReceipt'),
  }),
);
