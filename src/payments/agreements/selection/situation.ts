import { optional } from '@/core/query';
import { ACQUIRING_CODE, AVAILABLE_CODE, CONTRACTED_CODE, IN_PREPARATION, PENDING_SECOND_SIGNATURE } from '../constants';
import { contractIn } from '../journey';
import {
  type ActiveCovenants,
  type ContractNumbers,
  checkContractWithPendingSignature,
  consultarPropostaContratacaoServico,
  getActiveCovenants,
  getAgreementsStatus,
  type PendingContract,
  type Proposal,
  type Version,
  validateBillingClient,
} from '../operations';
import { ALL_PRODUCTS, PRODUCTS, type Product, type ProductStates } from '../products';
import { proposedProducts } from '../proposal';
import { loadTerms } from '../signature/terms';
import { type Fees, loadFees } from './fees';

export interface Answers {
  proposal: Proposal;
  pending: PendingContract;
  states: ProductStates;
  covenants: ActiveCovenants;
}

/** The company's situation, which decides what it can choose. */
export interface Situation {
  contracted: Product[];
  /** Products that can be chosen. */
  offered: Product[];
  /** Products of the last proposal. */
  proposed: Product[];
  pendingRestrictionIndicator: boolean;
  /** Why a new proposal isn't possible at the moment. */
  stop?: 'second signature' | 'inconsistency' | 'in contracting';
  /** Version 2 has no button once slips, a payment product and deposits have been contracted. */
  hasGoOnButton: boolean;
  /** The last proposal, if it can still be changed or signed. */
  covenantContractingProposalNumber?: number;
  /** A contract that waits for its second signature. */
  contract?: ContractNumbers;
  /** Whether the last proposal can be replaced by another one. Once somebody has signed it, it can't. */
  mayStartAnew: boolean;
}

export function situationOf({ proposal, pending, states, covenants }: Answers, version: Version): Situation {
  const stateOf = (product: Product) => states[PRODUCTS[product].state];
  const owned: Partial<Record<Product, boolean>> = {
    employeePayment: covenants.possuiPgtoSalarios,
    miscellaneousPayment: covenants.possuiPgtoDiversos,
  };
  const contracted = ALL_PRODUCTS.filter((product) => owned[product] || stateOf(product) === CONTRACTED_CODE);
  const has = (product: Product) => contracted.includes(product);
  const hasPayment = has('employeePayment') || has('miscellaneousPayment');
  const isAvailableNewPayment = hasPayment && stateOf('newPayment') === AVAILABLE_CODE;
  const pendingRestrictionIndicator = pending.restricaoPendente === true;
  const proposed = proposedProducts(proposal, version);

  const state = proposal.codigoTipoEstadoProposta;
  // A contract that the bank keeps in any other state may have been signed once.
  const contract = state === undefined || state === IN_PREPARATION ? undefined : contractIn(pending);
  // Proposals with the new payment products are never continued.
  const isExistingProductsInconsistency = proposed.some((product) => product === 'newPayment' || has(product));
  const isInContracting = (product: Product) => stateOf(product) === ACQUIRING_CODE && (product !== 'newPayment' || hasPayment);

  function stop(): Situation['stop'] {
    // This has to come first. Otherwise contracts with the new payment products could never get their second signature.
    if (contract) return 'second signature';
    if (isExistingProductsInconsistency) return 'inconsistency';
    return version === 'later' && ALL_PRODUCTS.some(isInContracting) ? 'in contracting' : undefined;
  }
  function isOffered(product: Product) {
    if (product === 'newPayment') return isAvailableNewPayment;
    return !has(product) && !(product === 'bill' && pendingRestrictionIndicator);
  }

  return {
    contracted,
    offered: ALL_PRODUCTS.filter(isOffered),
    proposed,
    pendingRestrictionIndicator,
    stop: stop(),
    hasGoOnButton: version === 'base' || !(has('bill') && hasPayment && has('deposit')),
    covenantContractingProposalNumber:
      state === IN_PREPARATION || contract ? proposal.numeroPropostaContratacaoConvenio : undefined,
    contract,
    mayStartAnew: state !== PENDING_SECOND_SIGNATURE,
  };
}

export interface Offer extends Situation {
  fees: Partial<Record<Product, Fees>>;
  /** Whoever has signed the contract first can't sign it a second time. */
  awaitsColleague: boolean;
  /** The bank may still refuse to let the company issue slips. */
  mayLackBill: boolean;
}

/** With `startsAnew`, the last proposal is ignored. */
export async function loadOffer(version: Version, startsAnew = false): Promise<Offer> {
  const proposal = startsAnew ? {} : await consultarPropostaContratacaoServico[version]();
  const [pending, states, covenants, mayIssueSlips] = await Promise.all([
    checkContractWithPendingSignature[version](),
    getAgreementsStatus(),
    getActiveCovenants(),
    // Version 2 returns restrictions together with the pending contract.
    version === 'base' && validateBillingClient(),
  ]);
  const mayLackBill = version === 'base' && mayIssueSlips === false;
  const situation = situationOf({ proposal, pending, states, covenants }, version);
  const terms = situation.stop === 'second signature' ? await optional(loadTerms(situation.contract)) : undefined;
  const awaitsColleague = terms?.userWithoutAccess === true;
  return { ...situation, awaitsColleague, mayLackBill, fees: situation.stop ? {} : await loadFees(situation.offered, version) };
}
