/*
 * Connects the screen names of the opening journey with the modules that implement them. Each
 * entry is a function around import(), so a module is loaded when its screen is requested and not
 * when this table is read. Task screens are registered for everybody and guardian screens for
 * customers only, and both sets are then joined into one export.
 */
import { joinScreens, screensFor } from '@/core/bundles';

/**
 * The keys are the route names, so renaming one also means changing whatever navigates to it or
 * compares route.name with it. The paths are written out in full because bundlers find the modules
 * behind import() by their literal text. Each module needs the screen as its default export, as
 * ProductResumeScreen has.
 */
const taskScreens = screensFor('everybody', {
  // Offers, analysis and end.
  ProductResumeScreen: () => import('./resume/ProductResumeScreen'),
  CreditCardOfferStep: () => import('./offers/CreditCardOfferStep'),
  FreeServices: () => import('./offers/FreeServices'),
  // This name and the five after PropEnviada's line and its neighbours, down to Final, share one
  // module. A change to that component therefore affects notices at quite different points, from a
  // sent proposal to a refused one.
  TaskInformationScreen: () => import('./notices/TaskInformationScreen'),
  PropEnviada: () => import('./notices/TaskInformationScreen'),
  ProposalUnderReview: () => import('./notices/TaskInformationScreen'),
  ProposalApproved: () => import('./notices/TaskInformationScreen'),
  ProposalRefused: () => import('./notices/TaskInformationScreen'),
  Final: () => import('./notices/TaskInformationScreen'),
  AccountDataScreen: () => import('./ending/AccountDataScreen'),
  OpenFinanceStep: () => import('./steps/open-finance/OpenFinanceStep'),
  AccountOpenedScreen: () => import('./ending/AccountOpenedScreen'),

  // Contact details and authorising the phone.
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
  // This step is open to everybody, unlike the two guardian screens at the end, which require a
  // customer.
  GuardianConsentStep: () => import('./steps/guardian/GuardianConsentStep'),

  // Personal data and address.
  PersonalDataStep: () => import('./steps/personal/PersonalDataStep'),
  IdentityDocumentStep: () => import('./steps/personal/IdentityDocumentStep'),
  CepEntry: () => import('./steps/address/CepEntry'),
  AddressList: () => import('./steps/address/AddressList'),
  CardAddressForm: () => import('./steps/address/CardAddressForm'),
  OccupationStep: () => import('./steps/occupation/OccupationStep'),
  OccupationSummary: () => import('./steps/occupation/OccupationSummary'),
  IncomeStep: () => import('./steps/occupation/IncomeStep'),
  RegisteredDataSummary: () => import('./steps/summary/RegisteredDataSummary'),
  CardNameStep: () => import('./steps/summary/CardNameStep'),

  // Documents, selfie and card.
  DocumentPhotosScreen: () => import('./steps/photos/PhotoScreen'),
  // All six photo entries, from DocumentPhotosScreen to CompanyAddressProofScreen, load the same
  // PhotoScreen. Another kind of photo needs its own name here but not necessarily its own module.
  RegisteredDocumentPhotoScreen: () => import('./steps/photos/PhotoScreen'),
  TeenDocumentPhotoScreen: () => import('./steps/photos/PhotoScreen'),
  IncomeProofScreen: () => import('./steps/photos/PhotoScreen'),
  ProofPhotoScreen: () => import('./steps/photos/PhotoScreen'),
  CompanyAddressProofScreen: () => import('./steps/photos/PhotoScreen'),
  SelfieGuidanceScreen: () => import('./steps/selfie/SelfieGuidanceScreen'),
  SkipDocumentScreen: () => import('./steps/required-documents/SkipDocumentScreen'),
  ReturnedDocumentsNoticeScreen: () => import('./steps/required-documents/ReturnedDocumentsNoticeScreen'),
  ReturnedDocumentsScreen: () => import('./steps/required-documents/ReturnedDocumentsScreen'),
  CardChoiceScreen: () => import('./steps/card-choice/CardChoiceScreen'),
  CardOfferScreen: () => import('./steps/card-choice/CardOfferScreen'),
  LumenoCreditLimitScreen: () => import('./steps/new-card/LumenoCreditLimitScreen'),
  VirtualCardPresentationStep: () => import('./steps/new-card/VirtualCardPresentationStep'),
  ShowLumenoE: () => import('./steps/new-card/ShowLumenoE'),
  CreditCardUnlockStep: () => import('./steps/new-card/CreditCardUnlockStep'),

  // Agreements and passwords.
  AccountPasswordScreen: () => import('./steps/passwords/AccountPasswordScreen'),
  PasswordCreationScreen: () => import('./steps/passwords/PasswordCreationScreen'),
  TermLinksScreen: () => import('./steps/agreements/TermLinksScreen'),
  // The same module is registered again below as TeenAccountPasswordScreen, so changes to it reach
  // both routes.
  AgreementDocumentsScreen: () => import('./steps/agreements/AgreementDocumentsScreen'),
  AgreementToSign: () => import('./steps/agreements/AgreementToSign'),
  TeenAccountPasswordScreen: () => import('./steps/agreements/AgreementDocumentsScreen'),
});

/** For adults who are responsible for a young applicant. Unlike applicants, they are customers. */
const guardianScreens = screensFor(['customer'], {
  // Registering these two apart from the task screens is what limits them to customers. Moving
  // them into the table above would open them to everybody.
  DependentAuthorizationList: () => import('./steps/guardian/DependentAuthorizationList'),
  DependentAuthorization: () => import('./steps/guardian/DependentAuthorization'),
});

/** The screens of the tasks. They belong to the base bundle, and are also used by the bundle for young customers. */
export const openingScreens = joinScreens(taskScreens, guardianScreens);
