/*
 * Registers the screens of the car insurance module, and the two entries through which it is
 * opened from elsewhere. Each screen is a function with a dynamic import, so its code is loaded
 * only when that function is called. The keys are the names that other screens navigate to as
 * plain text, so renaming one means changing those calls too.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';
import { AUTO_MODULE } from './module';

/**
 * Shared by the driver questions and the questions about the former insurance, which differ in
 * their pages and not in their component.
 */
const questions = () => import('../quote/questions/QuestionsStep');

/** A module opens with its first screen. */
export const autoModules = {
  [AUTO_MODULE]: screensFor(['person', 'in Brazil', 'adult'], {
    // Must stay first, because the module opens with it.
    ContractTermScreen: () => import('./start/ContractTermScreen'),
    AutoContactScreen: () => import('./start/AutoContactScreen'),
    AutoContactListScreen: () => import('./start/AutoContactListScreen'),
    AutoVehicleScreen: () => import('./vehicle/AutoVehicleScreen'),
    SearchListScreen: () => import('./vehicle/SearchListScreen'),
    // The key differs from the file name, and navigation uses the key.
    DetailQuotationScene: () => import('./vehicle/AutoQuoteDataScreen'),
    AutoDriverScreen: questions,
    AddressSearchScreen: () => import('./driver/AddressSearchScreen'),
    SelectAddress: () => import('./driver/SelectAddress'),
    AutoCoveragesScreen: () => import('./plans/AutoCoveragesScreen'),
    AutoChassisScreen: () => import('./registration/AutoChassisScreen'),
    AutoPreviousInsuranceScreen: questions,
    AutoPaymentScreen: () => import('../quote/payment/PaymentStep'),
    AutoConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    AutoSuccessScreen: () => import('./hiring/AutoSuccessScreen'),
    InspectionPlacesScreen: () => import('./hiring/InspectionPlacesScreen'),
    AutoProposalDetailScreen: () => import('./AutoProposalDetailScreen'),
  }),
};

/**
 * The inspection places are not the first screen, so their entry is also given the screen name.
 */
const { ContractTermScreen, InspectionPlacesScreen } = autoModules[AUTO_MODULE];
export const autoEntry = {
  AutoInsuranceQuote: moduleEntry(AUTO_MODULE, ContractTermScreen),
  AutoInspectionPlaces: moduleEntry(AUTO_MODULE, InspectionPlacesScreen, 'InspectionPlacesScreen'),
};
