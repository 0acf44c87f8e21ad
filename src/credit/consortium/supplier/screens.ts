/*
 * Binds the route names of the supplier payment journey to the modules that draw them, as one
 * bundle. The steps pass these same names to goTo, finish and navigate, so a renamed key must
 * change there too. Each entry is a function that imports on demand, so the code of a screen is
 * not loaded along with this list.
 */
import { screensFor } from '@/core/bundles';

/**
 * Shared by two routes, since one module holds both document screens.
 */
const documents = () => import('./steps/SendDocuments');

export const supplierScreens = screensFor(['person', 'account in reais', 'adult'], {
  CreditLetterMenu: () => import('./CreditLetterMenu'),
  CreditLetterChoice: () => import('./steps/LetterChoice'),
  CreditLetterAssetValue: () => import('./steps/AssetValue'),
  CreditLetterFormEntrance: () => import('./steps/FormEntrance'),
  CreditLetterAddressSelection: () => import('./steps/AddressSelection'),
  CreditLetterAddressOutdated: () => import('./steps/AddressOutdated'),
  CreditLetterSellerAccount: () => import('./steps/SellerAccount'),
  CreditLetterSendDocuments: documents,
  // That screen is a named export, so it is wrapped to look like a module with a default export,
  // as the other loaders give.
  CreditLetterSendTypeDocuments: async () => ({ default: (await documents()).CreditLetterSendTypeDocuments }),
  CreditLetterSummary: () => import('./steps/Summary'),
  CreditLetterSuccess: () => import('./CreditLetterSuccess'),
  CreditLetterPayments: () => import('./follow-up/CreditLetterPayments'),
  CreditLetterPayment: () => import('./follow-up/CreditLetterPayment'),
  CreditLetterResendDocuments: () => import('./follow-up/ResendDocuments'),
  DocumentPreviewConsorcio: () => import('@/journeys/documents/DocumentPreviewScreen'),
});
