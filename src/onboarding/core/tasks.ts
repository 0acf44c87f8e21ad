/*
 * Links the codes that the server uses for tasks to the screens that carry them out. A code from
 * the server's list selects an entry, its screen opens, and `useTask` there receives the entry's
 * `property`, or an empty object if there is none. The same code goes back to the server when the
 * task is marked as done, so a changed number breaks both directions. `satisfies` checks the
 * entries without widening the table, so a mistyped key such as `TASKS.INCOMES` doesn't compile,
 * while `TASKS.INCOME.code` does.
 */
import type { ScreenName } from '@/core/navigation';
import { type Step, showing } from '@/journeys/flow/steps';

/**
 * `name` must be a known screen, so renaming a screen shows up here as a type error. `property` is
 * optional and distinguishes tasks on a shared screen: 120 and 121 both open
 * `PhoneRegistrationScreen`, but only 120 passes `asksEmail`. Tasks may also share a screen
 * without it, as 209 and 153 do with `IncomeStep`, and then only the code tells them apart. The
 * type accepts any number as `code`, so the compiler doesn't notice if two entries have the same
 * one. Compare a new code with the whole table, since some lie outside the range of their group,
 * such as 9 and 209.
 */
export type Task = Pick<Step<unknown>, 'property'> & { name: ScreenName; code: number };

/**
 * Maps the server's tasks to their screens. The order doesn't matter here, since the server decides it. A screen can be used for
 * several tasks, which then differ in `property`.
 */
export const TASKS = {
  // Start, offers, analysis and end: 100 to 119.
  PRODUCT_RESUME: { code: 100, name: 'ProductResumeScreen' },
  CARD_OFFER: { code: 102, name: 'CreditCardOfferStep' },
  FREE_SERVICES: { code: 103, name: 'FreeServices' },
  OPEN_FINANCE: { code: 104, name: 'OpenFinanceStep' },
  PROPOSAL_SENT: { code: 110, name: 'PropEnviada' },
  UNDER_REVIEW: { code: 111, name: 'ProposalUnderReview' },
  PROPOSAL_APPROVED: { code: 112, name: 'ProposalApproved' },
  PROPOSAL_REFUSED: { code: 113, name: 'ProposalRefused' },
  ACCOUNT_DATA: { code: 117, name: 'AccountDataScreen' },
  CARD_ISSUED: { code: 118, name: 'Final' },
  ACCOUNT_OPENED: { code: 119, name: 'AccountOpenedScreen' },

  // Contact details and authorising the phone: 120 to 139.
  CONTACT: { code: 120, ...showing('PhoneRegistrationScreen', { asksEmail: true }) },
  PHONE: { code: 121, name: 'PhoneRegistrationScreen' },
  PHONE_LIST: { code: 122, name: 'PhoneListScreen' },
  PHONE_ENTRY: { code: 123, name: 'PhoneEntryScreen' },
  HOLDER_SMS: { code: 124, name: 'HolderSmsCodeScreen' },
  CONTACT_BY_LINK: { code: 125, name: 'ContactByLinkScreen' },
  ACTIVATION_LINK: { code: 126, name: 'ActivationLinkScreen' },
  WHATSAPP_OPT_IN: { code: 127, name: 'WhatsappOptInScreen' },
  EMAIL: { code: 128, name: 'EmailRegistrationScreen' },
  REPRESENTATIVE_CONTACT: { code: 129, name: 'RepresentativeContactScreen' },
  SECURITY_VERIFICATION: { code: 130, name: 'SecurityVerificationScreen' },
  GUARDIAN_CONSENT: { code: 131, name: 'GuardianConsentStep' },

  // Personal data and address: 140 to 159, 9 and 209.
  PERSONAL_DATA: { code: 140, name: 'PersonalDataStep' },
  ADDITIONAL_DATA: { code: 141, ...showing('PersonalDataStep', { isAdditional: true }) },
  IDENTITY_DOCUMENT: { code: 142, name: 'IdentityDocumentStep' },
  ADDRESS: { code: 9, name: 'CepEntry' },
  ADDRESS_LIST: { code: 143, name: 'AddressList' },
  VALID_ADDRESS: { code: 144, ...showing('AddressList', { source: 'valid' }) },
  DELIVERY_ADDRESS: { code: 145, ...showing('AddressList', { source: 'delivery' }) },
  OCCUPATION: { code: 150, name: 'OccupationStep' },
  OCCUPATION_SUMMARY: { code: 151, name: 'OccupationSummary' },
  INCOME_PROOF: { code: 152, name: 'IncomeProofScreen' },
  INCOME: { code: 209, name: 'IncomeStep' },
  INCOME_UPDATE: { code: 153, name: 'IncomeStep' },
  DATA_SUMMARY: { code: 154, name: 'RegisteredDataSummary' },
  CARD_NAME: { code: 155, name: 'CardNameStep' },

  // Documents, selfie and card: 160 to 189.
  RETURNED_DOCUMENTS_NOTICE: { code: 160, name: 'ReturnedDocumentsNoticeScreen' },
  RETURNED_DOCUMENTS: { code: 161, name: 'ReturnedDocumentsScreen' },
  DOCUMENT_PHOTOS: { code: 162, name: 'DocumentPhotosScreen' },
  REGISTERED_DOCUMENT_PHOTOS: { code: 163, name: 'RegisteredDocumentPhotoScreen' },
  YOUTH_DOCUMENT_PHOTO: { code: 164, name: 'TeenDocumentPhotoScreen' },
  SELFIE: { code: 165, name: 'SelfieGuidanceScreen' },
  SKIP_DOCUMENT: { code: 166, name: 'SkipDocumentScreen' },
  ADDRESS_PROOF: { code: 168, name: 'ProofPhotoScreen' },
  COMPANY_ADDRESS_PROOF: { code: 169, name: 'CompanyAddressProofScreen' },
  CARD_CHOICE: { code: 180, name: 'CardChoiceScreen' },
  CARD_LIMIT: { code: 181, name: 'LumenoCreditLimitScreen' },
  VIRTUAL_CARD: { code: 182, name: 'VirtualCardPresentationStep' },
  CARD_UNLOCK: { code: 183, name: 'CreditCardUnlockStep' },
  BENEFIT_PACKAGE: { code: 184, name: 'BenefitPackagesScreen' },

  // Agreements and passwords: 190 to 208, 68 and 171.
  LOGIN_PASSWORD: { code: 171, name: 'AccountPasswordScreen' },
  NON_HOLDER_PASSWORD: { code: 68, name: 'AccountPasswordScreen' },
  CARD_PASSWORD: { code: 190, ...showing('AccountPasswordScreen', { digits: 6 }) },
  TERM_LINKS: { code: 191, name: 'TermLinksScreen' },
  AGREEMENTS: { code: 192, name: 'AgreementDocumentsScreen' },
  YOUTH_AGREEMENTS: { code: 193, name: 'TeenAccountPasswordScreen' },

  // Companies: 270 to 299, 45 and 91.
  COMPANY_ENTRY: { code: 288, name: 'OnboardingPJ' },
  COMPANY_ANALYSIS: { code: 270, name: 'Tracking' },
  // This task has no screen of its own. The account is created by the first screen that needs it.
  COMPANY_ACCOUNT: { code: 91, name: 'BenefitPackagesScreen' },
  TERMINAL_PASSWORD: { code: 272, name: 'TerminalPasswordScreen' },
  COMPANY_KEY: { code: 45, name: 'CompanyKeyScreen' },
  COMPANY_CONFIRMATION: { code: 273, name: 'CompanyConfirmationScreen' },
  COMPANY_OPENED: { code: 274, name: 'Tracking' },
  PORTAL_SMS: { code: 280, name: 'PortalSmsConfirmationScreen' },
  PORTAL_REGISTRATION: { code: 281, name: 'PortalRegistrationScreen' },
  PORTAL_CONCLUSION: { code: 282, name: 'PortalConclusionScreen' },
} satisfies Record<string, Task>;
