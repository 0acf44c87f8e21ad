/*
 * Maps the route names of the Pix area to functions that import their screens, in three groups
 * with increasing requirements. Each module is loaded only when its function is called, so listing
 * a screen here doesn't load its code. joinScreens merges the groups into one export. Moving a
 * screen to another group changes what is required for it.
 */
import { joinScreens, screensFor } from '@/core/bundles';

export const pixScreens = joinScreens(
  screensFor(['account in reais'], {
    // Information and limits can be consulted without the "released phone" that the other groups
    // list.
    PixKnowMore: () => import('./hub/PixKnowMore'),
    ConsultLimits: () => import('./limits/ConsultLimits'),
  }),
  screensFor(['account in reais', 'released phone'], {
    // Route names are also used as plain text elsewhere, for example as targets of the sandbox's
    // operations and menu. Renaming a key here means changing those too.
    PixInitial: () => import('./hub/PixInitial'),
    PixReceivedRequests: () => import('./requests/received/PixReceivedRequests'),
    PixRequestMoneyDetailsReceivement: () => import('./requests/received/PixRequestMoneyDetailsReceivement'),
    PixRequestMoney: () => import('./requests/ask/PixRequestMoney'),
    PixRequestMoneyValue: () => import('./requests/ask/PixRequestMoneyValue'),
    PixRequestMoneyDependentQRCode: () => import('./requests/ask/PixRequestMoneyDependentQRCode'),
    PixLimitsChange: () => import('./limits/PixLimitsChange'),
    PixLimitsRequestResult: () => import('./limits/PixLimitsRequestResult'),
    PixNightTimeChange: () => import('./limits/night/PixNightTimeChange'),
    PixNightTimeSuccess: () => import('./limits/night/PixNightTimeSuccess'),
    PixPeriodicTransactions: () => import('./periodic/PixPeriodicTransactions'),
    PixScheduledSeries: () => import('./periodic/PixScheduledSeries'),
    PixNfc: () => import('./nfc/PixNfc'),
    PixPaymentCentral: () => import('./central/PixPaymentCentral'),
    PixReceiverIdentification: () => import('./central/PixReceiverIdentification'),
    PixRecentPayments: () => import('./payment/payee/known/PixRecentPayments'),
    PixPhoneSelection: () => import('./payment/payee/contacts/PixPhoneSelection'),
    PixFixContactInfo: () => import('./payment/payee/contacts/PixFixContactInfo'),
    // Its sibling QRCode is registered in scanScreens instead, for use before the login. A code
    // read there can be passed to this screen as the qrcode parameter.
    PixReadQRCode: () => import('./scan/PixReadQRCode'),
    PixPaymentValue: () => import('./payment/value/PixPaymentValue'),
    PixPaymentSummary: () => import('./payment/confirm/PixPaymentSummary'),
    PixRecurrent: () => import('./payment/recurrence/PixRecurrent'),
    PixPaymentConfirmation: () => import('./payment/result/PixPaymentConfirmation'),
  }),

  // Paying with the bank's money.
  screensFor(['account in reais', 'adult', 'released phone'], {
    CdcPixParcels: () => import('./payment/credit/CdcPixParcels'),
    // Loads the same module as CdcPixParcels, so a change to that component affects both routes.
    CdcPixAllParcels: () => import('./payment/credit/CdcPixParcels'),
    CdcDebitAuthorization: () => import('./payment/credit/CdcDebitAuthorization'),
    CdcGeneralClauses: () => import('./payment/credit/CdcGeneralClauses'),
    CdcPixConfirmation: () => import('./payment/credit/CdcPixConfirmation'),
    CdcPixInfo: () => import('./payment/credit/CdcPixInfo'),
    PixCardSelection: () => import('./payment/credit/card/PixCardSelection'),
    VipPixMoreDetails: () => import('./payment/credit/card/VipPixMoreDetails'),
  }),
);
