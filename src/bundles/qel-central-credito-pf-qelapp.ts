/*
 * Joins 21 tables of credit screens into one business bundle, adds the renewable energy screens as
 * modules and chooses the opening screen from the parameters. The joined table serves callers that
 * name a screen directly, while the start function handles those that name the centre inside their
 * parameters.
 */
import { BUNDLES, joinScreens } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { accessibilityScreens } from '@/credit/accessibility/screens';
import { calculatorScreens } from '@/credit/calculator/screens';
import { centreScreens } from '@/credit/centre/screens';
import { chequeScreens } from '@/credit/cheques/screens';
import { contractingScreens } from '@/credit/contracting/screens';
import { contractScreens } from '@/credit/contracts/screens';
import { custodyScreens } from '@/credit/custody/screens';
import { destinationScreens } from '@/credit/destination/screens';
import { documentScreens } from '@/credit/documents/screens';
import { fgtsScreens } from '@/credit/fgts/screens';
import { financingBillScreens } from '@/credit/financing-bills/screens';
import { limitTransferScreens } from '@/credit/limit-transfer/screens';
import { loanScreens } from '@/credit/loans/screens';
import { modalityScreens, renewableEnergyModules } from '@/credit/modalities/screens';
import { payrollScreens } from '@/credit/payroll/screens';
import { portabilityScreens } from '@/credit/portability/screens';
import { renewalScreens } from '@/credit/renewal/screens';
import { repaymentScreens } from '@/credit/repayment/screens';
import { structuredScreens } from '@/credit/structured/screens';
import { textScreens } from '@/credit/texts/screens';
import { vehicleScreens } from '@/credit/vehicles/screens';

// biome-ignore format: one feature per line, so that several can be added without conflicts
const scenes = joinScreens(
  centreScreens,
  contractingScreens,
  accessibilityScreens,
  payrollScreens,
  structuredScreens,
  fgtsScreens,
  modalityScreens,
  limitTransferScreens,
  destinationScreens,
  calculatorScreens,
  chequeScreens,
  custodyScreens,
  documentScreens,
  textScreens,
  contractScreens,
  loanScreens,
  repaymentScreens,
  renewalScreens,
  portabilityScreens,
  financingBillScreens,
  vehicleScreens,
);

/**
 * Compared with what callers pass and also returned as the screen to open, so it must stay
 * identical to the name that they use.
 */
const CENTRE = 'CentralCreditAccountHolderLoanOptions';

/**
 * The start function looks one level down, at the screen inside the inner params. With { params: {
 * screen: CENTRE } } it returns the centre's name. With another screen name, or with no inner
 * params at all, it returns undefined and so makes no choice of its own. The optional chaining
 * keeps a call without inner params from throwing.
 */
export default defineBundle({
  name: BUNDLES.CREDITO,
  isBusiness: true,
  scenes,
  modules: renewableEnergyModules,
  // Other areas open "MyLoans" and pass the name of the centre in its parameters.
  start: (params) => (params.params?.screen === CENTRE ? CENTRE : undefined),
});
