import { screens } from '@/core/bundles';

/** The tasks' screens: the base bundle owns them, and the teen bundle shows them too. */
export const openingScreens = screens({
  // Offers, analysis and ending.
  ProductResumeScreen: () => import('./resume/ProductResumeScreen'),
  CreditCardOfferStep: () => import('./offers/CreditCardOfferStep'),
  FreeServices: () => import('./offers/FreeServices'),
  TaskInformationScreen: () => import('./notices/TaskInformationScreen'),
  PropEnviada: () => import('./notices/TaskInformationScreen'),
  ProposalUnderReview: () => import('./notices/TaskInformationScreen'),
  ProposalApproved: () => import('./notices/TaskInformationScreen'),
  ProposalRefused: () => import('./notices/TaskInformationScreen'),
  Final: () => import('./notices/TaskInformationScreen'),
  AccountDataScreen: () => import('./ending/AccountDataScreen'),
  OpenFinanceStep: () => import('./steps/open-finance/OpenFinanceStep'),
  AccountOpenedScreen: () => import('./ending/AccountOpenedScreen'),

  // Contacts and the phone's release.
  PhoneRegistrationScreen: () => import('./steps/phone/PhoneRegistrationScreen'),
  PhoneListScreen: () => import('./steps/phone/PhoneListScreen'),
  SMSReceived: () => import('./steps/phone/SMSReceived'),
  PhoneEntryScreen: () => import('./steps/phone/PhoneEntryScreen'),
  AskLocationPermission: () => import('./steps/phone/AskLocationPermission'),
  ErrorScreenCDCNC: () => import('./steps/phone/ErrorScreenCDCNC'),
  CheckData: () => import('./steps/phone/CheckData'),
  HolderSmsCodeScreen: () => import('./steps/phone/HolderSmsCodeScreen'),
  ContactByLinkScreen: () => import('./steps/phone/ContactByLinkScreen'),
  ActivationLinkScreen: () => import('./steps/phone/ActivationLinkScreen'),
  WhatsappOptInScreen: () => import('./steps/phone/WhatsappOptInScreen'),
  RegisterOptInWhatsapp: () => import('./steps/phone/RegisterOptInWhatsapp'),
  EmailRegistrationScreen: () => import('./steps/phone/EmailRegistrationScreen'),
  RepresentativeContactScreen: () => import('./steps/phone/RepresentativeContactScreen'),
  SecurityVerificationScreen: () => import('./steps/security/SecurityVerificationScreen'),
  SmsPhoneChoiceScreen: () => import('./steps/security/SmsPhoneChoiceScreen'),
  GuardianConsentStep: () => import('./steps/guardian/GuardianConsentStep'),
  DependentAuthorizationList: () => import('./steps/guardian/DependentAuthorizationList'),
  DependentAuthorization: () => import('./steps/guardian/DependentAuthorization'),

  // The person and the address.
  PersonalDataStep: () => import('./steps/personal/PersonalDataStep'),
  IdentityDocumentStep: () => import('./steps/personal/IdentityDocumentStep'),
  CepEntry: () => import('./steps/address/CepEntry'),
  AddressList: () => import('./steps/address/AddressList'),
  CardAddressForm: () => import('./steps/address/CardAddressForm'),
  OccupationStep: () => import('./steps/occupation/OccupationStep'),
  OccupationSummary: () => import('./steps/occupation/OccupationSummary'),
  IncomeProofStep: () => import('./steps/occupation/IncomeProofStep'),
  IncomeStep: () => import('./steps/occupation/IncomeStep'),
  RegisteredDataSummary: () => import('./steps/summary/RegisteredDataSummary'),
  CardNameStep: () => import('./steps/summary/CardNameStep'),

  // Documents, selfie and card.

  // Agreements and passwords.
});
