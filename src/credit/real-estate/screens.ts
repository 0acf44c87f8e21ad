/*
 * Maps the names that screens are opened by to functions that import their code, and hands the map
 * to `screensFor` with one list of requirements for the whole area. The keys are what
 * `navigation.navigate` is given, so a name changed here has to change in those calls too. The
 * imports sit inside functions, so listing a screen here doesn't load it.
 */
import { screensFor } from '@/core/bundles';

// These two screens are still opened under two different names.
const phases = () => import('./proposal/ProposalPhases');
/**
 * One function serves both names below, so the two can't come to load different code.
 */
const documents = () => import('./documents/ProposalDocuments');

/** The first one is the start of this area. */
export const realEstateScreens = screensFor(['person', 'account in reais', 'adult'], {
  RealEstateCredit: () => import('./RealEstateCredit'),
  ProposalPhases: phases,
  OmniProposalPhases: phases,
  AnalysisResult: () => import('./proposal/AnalysisResult'),
  CreditDataDetails: () => import('./analysis/CreditDataDetails'),
  PropertyContactForm: () => import('./property/PropertyContactForm'),
  Proponents: () => import('./proponents/Proponents'),
  ProponentDataForm: () => import('./proponents/ProponentDataForm'),
  NewProponent: () => import('./proponents/NewProponent'),
  ProposalDocuments: documents,
  ProposalDocumentStatus: documents,
  DeclarationsAndAuthorizations: () => import('./sending/DeclarationsAndAuthorizations'),
  // Opened by `DeclarationsAndAuthorizations` when the customer has conditions to accept, and
  // skipped otherwise.
  Authorization: () => import('./sending/Authorization'),
  // The key differs from the name of the file. `sendToAnalysis` navigates with exactly this
  // spelling, so changing it only here would break the last step of a proposal.
  OminiSendToAnalise: () => import('./sending/SendToAnalysis'),
  RealEstatePortability: () => import('./RealEstatePortability'),
  RealEstateContactSent: () => import('./RealEstateContactSent'),
  ZUDBuildProgress: () => import('./homes/ZUDBuildProgress'),
  ZUDFinancing: () => import('./homes/ZUDFinancing'),
  ZUDSimulation: () => import('./homes/ZUDSimulation'),
  RealEstateSimulation: () => import('./simulation/RealEstateSimulation'),
  RealEstateSimulations: () => import('./simulation/RealEstateSimulations'),
  SimulationLocation: () => import('./simulation/SimulationLocation'),
  // Last of the three simulation steps, after `RealEstateSimulation` and `SimulationLocation`,
  // which hand on the `userData` gathered so far.
  OPSimulationResults: () => import('./simulation/OPSimulationResults'),
  // Reached with `hiringData` both from a new suggestion and from an earlier simulation.
  HiringSuggestionDetail: () => import('./hiring/HiringSuggestionDetail'),
  HiringHome: () => import('./hiring/HiringHome'),
  HiringCreditAnalysis: () => import('./hiring/HiringCreditAnalysis'),
  CETHiring: () => import('./hiring/CETHiring'),
  CETComposition: () => import('./hiring/CETComposition'),
  FgtsUse: () => import('./fgts/FgtsUse'),
  FgtsMaritalStatusStep: () => import('./fgts/FgtsMaritalStatusStep'),
  FgtsAccountValues: () => import('./fgts/FgtsAccountValues'),
  FgtsWithdrawalSummary: () => import('./fgts/FgtsWithdrawalSummary'),
  RequestConfirmation: () => import('./fgts/RequestConfirmation'),
  FgtsUseResult: () => import('./fgts/FgtsUseResult'),
  DirectDebtRequestHome: () => import('./debit/DirectDebtRequestHome'),
  DirectDebtFluxSelection: () => import('./debit/DirectDebtFluxSelection'),
  DirectDebtOptionSelect: () => import('./debit/DirectDebtOptionSelect'),
  DirectDebtApplyOption: () => import('./debit/DirectDebtApplyOption'),
  DirectDebtVerifySolicitation: () => import('./debit/DirectDebtVerifySolicitation'),
  DirectDebtConfirmation: () => import('./debit/DirectDebtConfirmation'),
});
