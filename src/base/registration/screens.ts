/*
 * Builds the table of registration screens, grouped by the customers they are meant for. Modules
 * are given as import functions, so listing a screen here doesn't load its code. Two screens are
 * taken out of their groups to receive an id, a name and a description, and then everything is
 * merged into one object.
 */
import { type Scene, screensFor } from '@/core/bundles';
import { SCREEN_FOR_REGISTRATION } from './SCREEN_FOR_REGISTRATION';

/**
 * ProfileMenu must not stay in forPersons: that group is spread after RegistrationRoutes below and
 * would replace the described entry with the plain one.
 */
const { ProfileMenu, ...forPersons } = screensFor(['person', 'in Brazil'], {
  ProfileMenu: () => import('./menu/RegistrationMenu'),
  MyPrivacyScreen: () => import('./privacy/MyPrivacyScreen'),
  PrivacyRequest: () => import('./privacy/PrivacyRequestScreen'),
  PrivacyRequests: () => import('./privacy/PrivacyRequestsScreen'),
  OppositionReview: () => import('./privacy/OppositionReviewScreen'),
});

const { ValidateAddressAutoRedirect, ...others } = screensFor(['in Brazil'], {
  ValidateAddressAutoRedirect: () => import('./addresses/ValidateAddressAutoRedirect'),
  RegistrationPersonalData: () => import('./personal-data/PersonalDataScreen'),
  RegistrationPersonalDataForm: () => import('./personal-data/PersonalDataForm'),
  RegistrationPhones: () => import('./contacts/PhonesScreen'),
  RegistrationEmails: () => import('./contacts/EmailsScreen'),
  RegistrationNewContact: () => import('./contacts/NewContactScreen'),
  RegistrationAddresses: () => import('./addresses/AddressListScreen'),
  CepSearchScreen: () => import('./addresses/CepSearchScreen'),
  CardInfos: () => import('./addresses/CardInfos'),
  AddressFeedback: () => import('./addresses/company/AddressFeedback'),
  AddressRefusalNotesScreen: () => import('./addresses/company/AddressRefusalNotesScreen'),
});

/**
 * With satisfies, the entries are checked as scenes while the object keeps its exact keys.
 */
const RegistrationRoutes = {
  ProfileMenu: { ...ProfileMenu, id: 'profileMenu', name: 'Meu Cadastro', description: 'Menu do Meu Cadastro' },
  ValidateAddressAutoRedirect: {
    ...ValidateAddressAutoRedirect,
    id: 'validateAddressAutoRedirect',
    name: 'Confirmando endereço',
    description: 'Aguardando confirmação de endereço',
  },
} satisfies Record<string, Scene>;

/**
 * The entry under SCREEN_FOR_REGISTRATION leads to the same menu, but without the id, name and
 * description.
 */
export const registrationScreens = {
  [SCREEN_FOR_REGISTRATION]: ProfileMenu,
  ...RegistrationRoutes,
  ...forPersons,
  ...others,
};
