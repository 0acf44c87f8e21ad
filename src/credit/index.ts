// For use by other areas. Everything exported here becomes part of their bundles.

export { needsClauses } from './authorisation/clauses';
export { DebitAuthorization } from './authorisation/DebitAuthorization';
export { type DebitFlags, type Debits, debitFlagsOf } from './authorisation/debits';
export { GeneralClauses } from './authorisation/GeneralClauses';
export { getAdhesionContractStatus } from './authorisation/operations';
export { beginConsumerCredit } from './consumer/flow';
export { InstalmentChoice } from './consumer/InstalmentChoice';
export { owesRefundAdvance } from './contracts/refund-advance';
export { getQueryLimits, type Limits } from './lines/operations';
export { describeDeadline, type Figures, type TermFigures } from './shared/figures';
export { joinLines } from './shared/joinLines';
export { default as TextReader } from './texts/CheckSimulationInfo';
export { type AboutInfo, contractTexts } from './texts/lineTexts';
export { getAboutInfoV2 } from './texts/operations';
/**
 * Imports the widget when it is called, not when this index is loaded. A plain export like those
 * above would put the widget and all it imports into the bundle of every area that uses anything
 * from here. Callers have to await it, and a failed import rejects the promise they get.
 */
export const loadLoanWidget = async () => (await import('./loans/widget/widget')).loanWidget;
